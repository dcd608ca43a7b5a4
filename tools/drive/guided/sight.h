#pragma once
#include <vector>

#include "engine/core/run/container.h"
#include "engine/scene/objects/scene.h"

class DogController;
struct IDogView;

// What a player sees at a glance. Places are in the world.
namespace Sight {

template <class Service>
Maybe<Service> Find() {
  return Scenes::Current().GetContainer().Find<Service>();
}

bool IsPlayable();                                 // a scene of the game has loaded
std::vector<const DogController*> Dogs();          // those that have moved in
bool IsDogAt(Vector2 place, const IDogView& dog);  // itself, not its bubble
Vector2 BodyOf(const IDogView& dog);  // its middle, or a part that looks out from behind furniture and bubbles
Vector2 BodyOf(const DogController& dog);
bool IsWorldAt(Vector2 place);  // on the screen, and under no window

}  // namespace Sight
