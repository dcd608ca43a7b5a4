/*
 * Fills the book's list in three rounds: dogs in the world, locked dogs that their chapter rewards
 * can bring, and blank places for the rest of the description table. The reward bundles are loaded
 * before the first card, because the second round reads them synchronously. The number of blanks
 * needs the table's size, which is fetched last. Requests from the cards are passed on to the
 * owner with their dog.
 */
#include "dogs/controller/book/woof_book_select_controller.h"

#include "content/tables/database_manager.h"
#include "dogs/model/dogs_list.h"
#include "dogs/view/interfaces/i_woof_book_select_view.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"
#include "tutorial/controller/guidance/guidance_controller.h"
#include "ui/i_popup_controller.h"
#include "ui/scenes/i_scene_loader.h"

WoofBookSelectController::WoofBookSelectController(Container& container, const DogsList& dogModels)
    : _sceneLoader(container.Get<ISceneLoader>()),
      _dogModels(dogModels),
      _databaseManager(container.Get<DatabaseManager>()),
      _guidanceController(container.Get<GuidanceController>()),
      _questManager(container.Get<InteractionEventManager>()),
      _popupController(container.Get<IPopupController>()) {}

void WoofBookSelectController::SetupViews() {
  _sceneLoader.LoadUIAsync<IWoofBookSelectView>(UIScene::WoofBookSelectUI, "WoofBookSelectUI",
                                                {*this, [this](const auto& view) { OnViewLoaded(view); }}, true);
}

void WoofBookSelectController::OnViewLoaded(const Handle<IWoofBookSelectView>& view) {
  if (!view) {
    // The owner may be waiting for the loading to end, so that is reported even when there is
    // nothing to show.
    OnLoadingComplete();
    return OnCloseRequested();
  }
  _view = view;
  view->OnCloseRequested.Add<&WoofBookSelectController::BubbleUpOnCloseRequested>(*this);
  view->OnVisitorsTabSelected.Add<&WoofBookSelectController::HandleOnVisitorsTabSelected>(*this);
  view->OnFriendshipRequested.Add(*this, [this](DogModel& dog) { OnFriendshipRequested(dog); });
  view->OnWardrobeRequested.Add(*this, [this](DogModel& dog) { OnWardrobeRequested(dog); });
  view->OnDetailRequested.Add(*this, [this](DogModel& dog) { OnDetailRequested(dog); });
  view->OnGuidanceRequested.Add(*this, [this] { _guidanceController.ShowGuidance(GuidanceID); });
  // AddCards must not run earlier: a bundle that can't be read is skipped, and its locked dog
  // would get no card.
  _databaseManager.RewardBundles.EnsureAssetLoaded({*this, [this] { AddCards(); }});
}

void WoofBookSelectController::AddCards() {
  int32_t cards = 0;
  // Shared by all dogs of the loop, so a friend whom two of them can bring gets one card, after
  // the first.
  std::set<std::string> lockedDogs;
  for (const std::shared_ptr<DogModel>& dog : _dogModels) {
    if (dog->UnlockState != DogUnlockStates::InWorld || !dog->Description) continue;
    _view->AddDog(*dog);
    ++cards;
    AddFriendsOf(*dog, lockedDogs);
  }
  cards += static_cast<int32_t>(lockedDogs.size());
  _questManager.ObserveInteraction(InteractionIDs::BUTTON_TAP_WOOFBOOK, 1);
  // With 10 descriptions, 4 dogs in the world and 2 locked friends, cards is 6 and 10 - 6 = 4
  // blank places follow.
  _databaseManager.DogDescriptions.GetCountAsync({*this, [this, cards](int32_t all) { AddUnknownDogs(all - cards); }});
  OnLoadingComplete();
}

// A chapter whose dog has never come can be claimed again.
void WoofBookSelectController::AddFriendsOf(DogModel& dog, std::set<std::string>& lockedDogs) {
  for (const DogDescription::LevelReward& reward : dog.Description->ChapterRewardBundleIDs) {
    const auto bundle = _databaseManager.RewardBundles.GetItemSynchronous(reward.RewardBundle);
    if (!bundle) continue;
    for (const RewardBundleItem& item : bundle->Payload) {
      if (item.RewardType != RewardTypes::Dog || _dogModels.HasDog(item.ItemID)) continue;
      // Comes before the check for duplicates, so each dog that can bring this friend gets its
      // level back, not only the one that shows the card.
      std::erase(dog.CollectedLevelRewards, reward.Level);
      if (lockedDogs.insert(item.ItemID).second) _view->AddLockedDog(dog, item.ItemID, reward.Level);
    }
  }
}

void WoofBookSelectController::AddUnknownDogs(int32_t count) {
  // A count of zero or less adds nothing.
  for (int32_t i = 0; i < count; ++i) _view->AddLockedDog();
}

Handle<IGuidableObject> WoofBookSelectController::GetDogSummaryView(std::string_view dogID) const {
  // Null until the view has loaded, and again after the clean-up.
  return _view ? _view->GetDogView(dogID) : nullptr;
}

void WoofBookSelectController::HandleOnVisitorsTabSelected() {
  // The first tap sets the flag and OKAY clears it; taps in between open no second dialog.
  if (std::exchange(_popupRequested, true)) return;
  _popupController.ShowDialog({.Title = "COMING_SOON_TITLE",
                               .Message = "COMING_SOON_DESC",
                               .Buttons = {{"OKAY", {*this, [this] { _popupRequested = false; }}}}});
}

void WoofBookSelectController::BubbleUpOnCloseRequested() {
  // The view is let go before the owner hears of the request, not when the owner destroys this
  // controller.
  CleanupViews();
  OnCloseRequested();
}

void WoofBookSelectController::CleanupViews() {
  _sceneLoader.UnloadUIAsync(UIScene::WoofBookSelectUI, std::exchange(_view, nullptr));
}
