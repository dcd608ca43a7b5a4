/*
 * Lets a script find dogs and touch them. A dog is looked up by its id in the current scene, its
 * place in the world becomes a pixel, and the touch is then played as a line of text through
 * script.Do, just as if it had been typed. Only `visit` goes past the screen and moves the camera
 * itself.
 */
#include <cmath>
#include <numbers>

#include "dogs/controller/life/dog_list_controller.h"
#include "dogs/model/dog_model.h"
#include "dogs/view/interfaces/i_dog_view_interact.h"
#include "engine/core/data/enums.h"
#include "engine/core/data/type_name.h"
#include "engine/core/log/errors.h"
#include "engine/scene/objects/scene.h"
#include "tools/drive/script.h"
#include "world/view/interfaces/i_camera_dragger.h"

namespace {

// Asked anew each time, because the container goes with its scene.
template <class Service>
Service& Get() {
  return Scenes::Current().GetContainer().Get<Service>();
}

// Throws for an unknown dog as well as for one without a view, so callers can use the reference at
// once.
IDogViewInteract& ViewOf(const std::string& dogID) {
  const Handle<DogController> dog = Get<DogListController>().GetDogController(dogID);
  if (!dog || !dog->DogViewInteract()) throw InvalidOperationError("There is no such dog to be seen");
  return *dog->DogViewInteract();
}

// The middle between the two corners, so 0,0 and 4,2 give 2,1. A view without bounds is touched at
// its own position.
Vector2 BodyOf(const IDogView& view) {
  const auto bounds = view.GetBounds();
  return bounds ? Lerp((*bounds)[0], (*bounds)[1], 0.5f) : Vector2(view.GetTransform().Position());
}

// Whole pixels in the form that the touch lines read: 100.4 and 20.6 become "100,21".
std::string OnScreen(Vector2 world) {
  const Vector2 pixel = Get<ICameraDragger>().WorldToScreenPosition(world);
  return Format("{0},{1}", {RoundToInt(pixel.x), RoundToInt(pixel.y)});
}

std::string Describe(const DogController& controller) {
  const DogModel& dog = controller.Dog();
  // Without a behaviour only the id and the unlock state are told, as the rest is read from the
  // behaviour and the view.
  if (!controller.Behaviour()) return dog.ID + " " + NameOf(dog.UnlockState);
  const IDogBehaviour& behaviour = *controller.Behaviour();
  return Format(
      "{0} {1} {2} cell {3},{4} piece {5} body {6} reach {7}",
      {dog.ID, ReadableName(typeid(behaviour).name()), NameOf(dog.CurrentDesire()), dog.CurrentGridPosition().x,
       dog.CurrentGridPosition().y, dog.FurnitureInstanceID.Value(), OnScreen(BodyOf(*controller.DogViewInteract())),
       OnScreen(controller.DogViewInteract()->GetInteractPos())});
}

// To and fro three times a second, following the dog when the camera moves, until it leaves with its scene.
void Pet(Script& script, const Handle<IDogViewInteract>& dog, double seconds) {
  // Reach is how far the hand goes to either side, in world units. Pace is in radians a second:
  // three full turns, so the hand is first at its far right after a twelfth of a second.
  constexpr double Reach = 100, Pace = 3 * 2 * std::numbers::pi;
  std::string place;
  const auto rub = [&](const std::string& how, double time) {
    // Worked out anew for each move. Once the dog is gone the last pixel is kept, so that the
    // release still has a place.
    if (dog) place = OnScreen(BodyOf(*dog) + Vector2{static_cast<float>(Reach * std::sin(Pace * time)), 0});
    script.Do(how + place);
  };
  rub("press ", 0);
  for (double time = script.Step(); time < seconds && dog; time += script.Step()) rub("move ", time);
  // Comes even when the dog has left early, or the finger would stay down for the lines that
  // follow.
  rub("release ", seconds);
}

void AddDogLines(Script& script) {
  script.Add("dogs", "", "what each dog does and wants, and where on the screen it is touched and handed things",
             [](const Words&) {
               std::vector<std::string> lines;
               for (const auto& dog : Get<DogListController>().CurrentDogs) lines.push_back(Describe(*dog));
               return Join(lines, "\n");
             });
  script.Add("visit", "DOG", "moves the camera to a dog", [&script](const Words& words) {
    constexpr float AtOnce = 1e9f;
    Get<ICameraDragger>().MoveToPoint(ViewOf(words[0]).GetTransform().Position(), AtOnce);
    script.RunSeconds(0.1);
  });
  script.Add("greet", "DOG", "taps a dog on the screen",
             [&script](const Words& words) { return script.Do("tap " + OnScreen(BodyOf(ViewOf(words[0])))); });
  script.Add("pet", "DOG [S]", "rubs a dog on the screen for S seconds (2)",
             [&script](const Words& words) { Pet(script, &ViewOf(words[0]), words.Number(1, 2)); });
}

// Nothing here calls AddDogLines by name: this object hands it over when it is constructed at the
// start.
const Script::Lines dogLines(AddDogLines);

}  // namespace
