/*
 * Answers questions about the current scene by looking up services in its container and by probing
 * what a touch at a place would hit.
 */
#include "tools/drive/guided/sight.h"

#include "app/roof/program.h"
#include "app/startup/startable_manager.h"
#include "dogs/controller/life/dog_list_controller.h"
#include "dogs/view/interfaces/i_dog_view_interact.h"
#include "engine/scene/touch/touch.h"
#include "tools/drive/guided/finger.h"

namespace Sight {

bool IsPlayable() {
  if (Scenes::IsChanging() || Scenes::Find(Program::FirstScene)) return false;
  return Find<StartableManager>()->IsGameStarted();
}

std::vector<const DogController*> Dogs() {
  std::vector<const DogController*> dogs;
  if (const auto list = Find<DogListController>())
    for (const auto& dog : list->CurrentDogs)
      if (dog->DogViewInteract()) dogs.push_back(dog.get());
  return dogs;
}

bool IsDogAt(Vector2 place, const IDogView& dog) {
  return Touches::FindHandler<IClickHandler>(Touches::Find(place).Get()).Get() == &dog.GetTransform();
}

// Tries twenty places within the bounds, the middle first, and takes the first where a touch
// reaches the dog. With x from 2 to 6, a row tries 4, 3.2, 4.8, 2.6 and 5.4.
Vector2 BodyOf(const IDogView& dog) {
  const auto bounds = dog.GetBounds();
  if (!bounds) return dog.GetTransform().Position();
  const auto [low, high] = *bounds;
  for (const float up : {0.5f, 0.7f, 0.3f, 0.85f})
    for (const float across : {0.5f, 0.3f, 0.7f, 0.15f, 0.85f}) {
      const Vector2 place{std::lerp(low.x, high.x, across), std::lerp(low.y, high.y, up)};
      if (IsDogAt(place, dog)) return place;
    }
  // No probe reached the dog, so the middle is given, though a touch there hits something else.
  return Lerp(low, high, 0.5f);
}
Vector2 BodyOf(const DogController& dog) { return BodyOf(*dog.DogViewInteract()); }

bool IsWorldAt(Vector2 place) {
  const Handle<Object> hit = Touches::Find(place);
  return Finger::IsOnScreen(place) && (!hit || Finger::IsInWorld(*hit));
}

}  // namespace Sight
