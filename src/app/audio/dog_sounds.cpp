#include "app/audio/dog_sounds.h"

#include <unordered_map>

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
    default:
      return {};
  }
}

std::string_view BreedOf(std::string_view dogID) {
  static const std::unordered_map<std::string_view, std::string_view> breeds = {
      {"DOG001", "CockerSpaniel"}, {"DOG002", "Husky"},  {"DOG003", "Shihtzu"},   {"DOG004", "GreatPyrenees"},
      {"DOG005", "BassetHound"},   {"DOG006", "Beagle"}, {"DOG007", "CattleDog"}, {"DOG008", "Dachshund"},
      {"DOG009", "RottWieler"},    {"DOG0010", "Pug"}};
  const auto found = breeds.find(dogID);
  return found == breeds.end() ? "Generic" : found->second;
}

}  // namespace

// Only barks differ from breed to breed.
std::string DogSoundPath(std::string_view dogID, DogAnimations animation) {
  const std::string_view action = ActionOf(animation);
  if (dogID.empty() || action.empty()) return {};
  const std::string_view breed = animation == DogAnimations::Greet ? BreedOf(dogID) : "Generic";
  return "event:/DogSFX/" + std::string(breed) + "/" + std::string(action);
}
