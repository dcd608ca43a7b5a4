/*
 * Builds the event path of a dog's sound from a breed and an action. ActionOf groups many
 * animations under few actions, and PathOf adds the breed, which is "Generic" for everything but a
 * known dog's greeting.
 */
#include "app/audio/dog_sounds.h"

#include <algorithm>

#include "content/rows/dogs/dog_animations.h"

namespace {

std::string_view ActionOf(DogAnimations animation) {
  using enum DogAnimations;
  switch (animation) {
    case LieSideSleep:
    case LieFrontSleep:
      return "Sleeping";
    case LieFrontIdle:
    case LieSideIdle:
    case SitFrontIdle:
    case StandFrontIdle:
    case StandSideIdle:
      return "Idle";
    case LieFrontHappy:
    case LieSideHappy:
    case SitFrontHappy:
    case StandFrontHappy:
    case StandSideHappy:
    case ItemHover:
    case PettingMinigameSuccess:
      return "Panting";
    case StandFrontUnhappy:
    case SitFrontUnhappy:
      return "Whine";
    case ItemEat:
      return "Eat";
    case ItemPlay:
    case ItemToy:
      return "Play";
    case Greet:
      return "Bark";
    case StandSideWalk:
    case StandFrontWalk:
      return "Walking_Floor";
    case SitFrontCurious:
    case StandFrontCurious:
      return "Sniffing";
    // An animation without a sound gives an empty action, which PathOf turns into an empty path.
    default:
      return {};
  }
}

}  // namespace

std::string DogSounds::PathOf(std::string_view dogID, DogAnimations animation) const {
  const std::string_view action = ActionOf(animation);
  if (dogID.empty() || action.empty()) return {};
  const auto bark = std::ranges::find(_barks, dogID, &Bark::DogID);
  // A dog that isn't in the list still barks, as "event:/DogSFX/Generic/Bark". Asleep, even a
  // listed one gets "event:/DogSFX/Generic/Sleeping".
  const std::string breed = animation == DogAnimations::Greet && bark != _barks.end() ? bark->Breed : "Generic";
  return "event:/DogSFX/" + breed + "/" + std::string(action);
}
