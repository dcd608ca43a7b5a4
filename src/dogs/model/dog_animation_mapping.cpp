/*
 * Translates DogAnimations values in two directions that aren't each other's inverse. Map looks a
 * value up in a fixed table and returns the rig's name, while GetAnimation parses the name of the
 * enumerator itself. Both fall back on LieFrontSleep, but only GetAnimation logs a warning.
 */
#include "dogs/model/dog_animation_mapping.h"

#include <algorithm>
#include <string>
#include <utility>

#include "engine/core/data/enums.h"
#include "engine/core/log/log.h"

namespace {

using enum DogAnimations;
using RigName = std::pair<DogAnimations, std::string_view>;

// Rows are found by value, so their order is free. The rig's names can't be worked out from the
// enumerators: StandFrontWalk is "Stand_Front/Run" and Custom_Dig is "Custom/Dig". A new animation
// needs a row here, or it shows as sleep.
constexpr RigName RigNames[] = {
    {LieSideSleep, "Lie_Side/Sleep"},
    {LieFrontSleep, "Lie_Front/Sleep"},
    {LieFrontIdle, "Lie_Front/Idle"},
    {LieSideIdle, "Lie_Side/Idle"},
    {SitFrontIdle, "Sit_Front/Idle"},
    {StandFrontIdle, "Stand_Front/Idle"},
    {StandSideIdle, "Stand_Side/Idle"},
    {LieFrontHappy, "Lie_Front/Happy"},
    {LieSideHappy, "Lie_Side/Happy"},
    {SitFrontHappy, "Sit_Front/Happy"},
    {StandFrontHappy, "Stand_Front/Happy"},
    {StandSideHappy, "Stand_Side/Happy"},
    {StandFrontUnhappy, "Stand_Front/Unhappy"},
    {SitFrontUnhappy, "Sit_Front/Unhappy"},
    {ItemPre, "Item/Pre"},
    {ItemEat, "Item/Eat"},
    {ItemHover, "Item/Hover"},
    {ItemHoverToPlay, "Item/Hover_To_Play"},
    {ItemPlay, "Item/Play"},
    {ItemToy, "Item/Toy"},
    {ItemDecline, "Item/Decline"},
    {ItemEatA, "Item/Eat_A"},
    {ItemEatB, "Item/Eat_B"},
    {ItemEatC, "Item/Eat_C"},
    {PettingMinigamePre, "Petting_Minigame/Pre"},
    {PettingMinigameFail, "Petting_Minigame/Fail"},
    {PettingMinigamePostFail, "Petting_Minigame/Post_Fail"},
    {PettingMinigameSuccess, "Petting_Minigame/Success"},
    {PettingMinigamePostSuccess, "Petting_Minigame/Post_Success"},
    {GreetPre, "Greet/Pre"},
    {Greet, "Greet/Greet"},
    {StandFrontSurprised, "Stand_Front/Surprised"},
    {SitFrontSurprised, "Sit_Front/Surprised"},
    {StandFrontExcited, "Stand_Front/Excited"},
    {StandSideWalk, "Stand_Side/Walk"},
    {StandFrontWalk, "Stand_Front/Run"},
    {SitFrontCurious, "Sit_Front/Curious"},
    {StandFrontCurious, "Stand_Front/Curious"},
    {Custom_1, "Custom/Custom_1"},
    {Custom_2, "Custom/Custom_2"},
    {Custom_3, "Custom/Custom_3"},
    {Custom_4, "Custom/Custom_4"},
    {Custom_5, "Custom/Custom_5"},
    {Custom_6, "Custom/Custom_6"},
    {Custom_7, "Custom/Custom_7"},
    {Custom_Dig, "Custom/Dig"},
    {Custom_Sniff, "Custom/Sniff"},
};

}  // namespace

// The row for LieFrontSleep must stay in the table: without it the fallback would call itself
// without end. The views returned point to string literals, so callers may keep them.
std::string_view DogAnimationMapping::Map(DogAnimations animation) {
  const auto found = std::ranges::find(RigNames, animation, &RigName::first);
  return found == std::end(RigNames) ? Map(LieFrontSleep) : found->second;
}

DogAnimations DogAnimationMapping::GetAnimation(std::string_view animationName) {
  // A name that can't be parsed, such as a misspelt one in a story, is logged and replaced, so the
  // caller still gets a value that Map can translate.
  if (const auto animation = ParseEnum<DogAnimations>(animationName)) return *animation;
  Log::Warning("Unable to find DogAnimation " + std::string(animationName));
  return LieFrontSleep;
}
