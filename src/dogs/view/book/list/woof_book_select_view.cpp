/*
 * Builds the dog book's list from two factories, one for known dogs and one for those still to
 * come. Each known dog gets one card, kept by its ID, whose requests are passed on as the page's
 * own events. Initialise must run before dogs are added, as it fetches the factories.
 */
#include "dogs/view/book/list/woof_book_select_view.h"

#include "dogs/model/dog_model.h"
#include "tutorial/model/guidance_target_name.h"

namespace {

constexpr int32_t DogsTab = 0, VisitorsTab = 1;

}  // namespace

void WoofBookSelectView::Initialise(Container& container) {
  _dogSummaryViewFactory = &container.Get<DogSummaryView::Factory>();
  _dogLockedFactory = &container.Get<DogLockedSummaryView::Factory>();
  _guidanceButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnGuidanceRequested(); });
}

// The visitors have no page yet, so the dogs' tab stays in front.
void WoofBookSelectView::OnCreate() {
  _tabPanel->SelectedViewOf(DogsTab);
  _tabPanel->GetTab(VisitorsTab)->Get<ButtonView>()->OnButtonTap.Add(*this, [this](IButtonView&) {
    OnVisitorsTabSelected();
  });
}

void WoofBookSelectView::AddDog(DogModel& dog) {
  // A dog added twice keeps its first card and its handlers.
  if (_summaryViews.contains(dog.ID)) return;
  DogSummaryView& card = _dogSummaryViewFactory->Create(*_listPanel);
  // The flag is touched only for a dog that is in the world, so others added earlier don't use up
  // the tutorials' target.
  if (dog.UnlockState == DogUnlockStates::InWorld && !std::exchange(_hasFirstCard, true))
    card.GetGuidanceTarget()->OverrideID(NameOf(GuidanceTargetName::WOOFBOOK_SELECT_FIRST)).Register();
  card.ShowDog(dog);
  card.OnFriendshipRequested.Add(*this, [this](DogModel& chosen) { OnFriendshipRequested(chosen); });
  card.OnWardrobeRequested.Add(*this, [this](DogModel& chosen) { OnWardrobeRequested(chosen); });
  card.OnDetailRequested.Add(*this, [this](DogModel& chosen) { OnDetailRequested(chosen); });
  _summaryViews[dog.ID] = &card;
}

void WoofBookSelectView::AddLockedDog() { _dogLockedFactory->Create(*_listPanel); }

void WoofBookSelectView::AddLockedDog(const DogModel& dog, const std::string& dogToUnlock, int32_t chapterUnlcokedAt) {
  _dogLockedFactory->Create(*_listPanel).SetXpToUnlock(dog, dogToUnlock, chapterUnlcokedAt);
}

Handle<IGuidableObject> WoofBookSelectView::GetDogView(std::string_view dogID) const {
  // The map's transparent comparison finds a string_view without building a string. An ID without
  // a card gives null.
  const auto found = _summaryViews.find(dogID);
  return found == _summaryViews.end() ? nullptr : found->second.Get();
}
