/*
 * Collects what the dogs have waiting for the keeper. Crates come first, then for each dog from
 * the nearest a gift in the book or the bubble over its head. A call does at most one of these and
 * returns true when it did, so the rest waits for later calls.
 */
#include "tools/drive/keeper/activities/friendships.h"

#include <algorithm>

#include "dogs/controller/life/dog_controller.h"
#include "dogs/model/dog_model.h"
#include "engine/core/data/text.h"

bool Friendships::Do() {
  if (_visit.Guided.OpenCrate()) return true;
  const auto dogs = _visit.DogsFromNearest();
  return std::ranges::any_of(dogs, [this](auto dog) { return FetchGift(dog->Dog()) || AnswerBubble(*dog); });
}

// Loyalty comes back into the bubble every minute, and hides the wishes: it is left there unless it is worth a tap.
bool Friendships::AnswerBubble(const DogController& dog) {
  constexpr float WorthATap = 150;
  const DogModel& model = dog.Dog();
  const bool hasStory = model.CurrentDesire() == DogDesireState::WantsStory;
  // An amount of 149 stays in the bubble and 150 is collected. A desire that the tutorial forces
  // is answered at any amount.
  const bool hasLoyalty =
      model.CurrentDesire() == DogDesireState::CollectLoyalty &&
      (model.AccumulatedLoyaltyToClaim >= WorthATap || model.TutorialForcedDesire() != DogDesireState::None);
  const std::string deed = (hasStory ? "hear the story of " : "collect the loyalty of ") + dog.ID();
  if (model.InteractionDisabled() || !(hasStory || hasLoyalty) || _visit.IsPutOff(deed)) return false;
  _visit.Say(deed);
  // Put off before the walk, so that a bubble which can't be reached or doesn't react won't take
  // the next turn as well.
  _visit.PutOff(deed);
  if (_visit.GoTo(dog)) _visit.Guided.TapBubble(dog);
  return true;
}

bool Friendships::FetchGift(const DogModel& dog) {
  const auto& gifts = dog.Description->ChapterRewardBundleIDs;
  const auto gift =
      std::ranges::find_if(gifts, [&](const auto& one) { return dog.IsRewardAvailableForClaim(one.Level); });
  if (gift == gifts.end()) return false;
  _visit.Say("take a gift of " + dog.ID);
  if (_visit.Tap("WoofBookButton") && _visit.Tap(dog.ID + "/Buttons/FriendshipButton")) {
    // The dog's page has just been opened, and the heart is looked up on it. A gift of level 3 is
    // at Path/Heart3.
    _visit.Pause();
    _visit.Tap(Format("Path/Heart{0}", {gift->Level}));
  }
  return true;
}
