/*
 * Shows one dog's profile or friendship page and pays out its level rewards. The opening
 * parameters are stored until the view has loaded, then used once by ShowDogDetail; the same
 * method later switches an open window to another dog. Taps and shown pages are reported to the
 * interaction manager on the way. Closing is a request to the owner, raised when the view has
 * finished moving out.
 */
#include "dogs/controller/book/woof_book_detail_controller.h"

#include "dogs/controller/book/woof_book_pages.h"
#include "dogs/model/dog_model.h"
#include "dogs/view/interfaces/i_woof_book_detail_view.h"
#include "economy/model/i_reward_manager.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"
#include "tutorial/controller/guidance/guidance_controller.h"
#include "ui/scenes/i_scene_loader.h"

WoofBookDetailController::WoofBookDetailController(Container& container, DogModel& dogModel)
    : _dogModel(&dogModel),
      _sceneLoader(container.Get<ISceneLoader>()),
      _questManager(container.Get<InteractionEventManager>()),
      _rewardManager(container.Get<IRewardManager>()),
      _guidanceController(container.Get<GuidanceController>()),
      _wardrobe(container, *this) {}

void WoofBookDetailController::SetOpenParams(const ContextualOpenParams& openParams) {
  _openParams = openParams;
  // The tap is reported here, before the window loads; an empty sub-menu counts as
  // WOOF_BOOK_DETAIL.
  const std::string subMenu = openParams.SubMenu.empty() ? "WOOF_BOOK_DETAIL" : openParams.SubMenu;
  _questManager.ObserveInteraction(InteractionIDs::BUTTON_TAP_WOOFBOOK_SUBMENU(subMenu), 1);
}

void WoofBookDetailController::SetupViews() {
  _sceneLoader.LoadUIAsync<IWoofBookDetailView>(UIScene::WoofBookDetailUI, "WoofBookDetailUI",
                                                {*this, [this](const auto& view) { OnViewLoaded(view); }}, true);
}

void WoofBookDetailController::OnViewLoaded(const Handle<IWoofBookDetailView>& view) {
  if (!view) {
    // A failed load also ends the loading, so that whoever waits for it goes on; then the window
    // asks to be closed.
    OnLoadingComplete();
    return OnCloseRequested();
  }
  _view = view;
  view->OnCloseRequested.Add<&WoofBookDetailController::HandleCloseButton>(*this);
  view->OnWardrobeButtonPressed.Add<&WoofBookDetailController::OpenWardrobe>(*this);
  view->OnFriendshipTabChosen.Add(*this, [this] {  // as by the list's button for it
    _questManager.ObserveInteraction(InteractionIDs::BUTTON_TAP_WOOFBOOK_SUBMENU(WoofBookPages::Friendship), 1);
  });
  view->OnCollectRewardRequested.Add<&WoofBookDetailController::HandleCollectRewardRequested>(*this);
  view->OnGuidanceRequested.Add(*this, [this] { _guidanceController.ShowGuidance(GuidanceID()); });
  ShowDogDetail(_dogModel, _openParams);
  _questManager.ObserveInteraction(InteractionIDs::BUTTON_TAP_DOG_SUMMARY, 1);
  OnLoadingComplete();
}

void WoofBookDetailController::ShowDogDetail(Handle<DogModel> dogModel, ContextualOpenParams openParams) {
  // Parameters serve one showing only. The argument is a copy, so clearing the field leaves it
  // whole even when OnViewLoaded passes the field itself.
  _openParams = {};
  if (!dogModel || !_view) return;
  _dogModel = dogModel;
  // Only the sub-sub-menu picks the page; any value but Friendship gives the profile.
  if (openParams.SubSubMenu == WoofBookPages::Friendship)
    _view->ShowDogFriendship(dogModel);
  else
    _view->ShowDogDetail(dogModel);
  _questManager.ObserveInteraction(InteractionIDs::WOOFBOOK_DETAIL_TAB, 1);
  _questManager.ObserveInteraction(InteractionIDs::WOOFBOOK_DETAIL_TAB_ID(dogModel->ID), 1);
}

std::string_view WoofBookDetailController::GuidanceID() const {
  // Follows the tab that is open now; with no view it is the detail text.
  return _view && _view->IsFriendshipTab() ? "WINDOW_WOOFBOOK_FRIENDSHIP" : "WINDOW_WOOFBOOK_DETAIL";
}

void WoofBookDetailController::HandleCollectRewardRequested(int32_t level) {
  if (!_dogModel || !_dogModel->IsRewardAvailableForClaim(level)) return;
  // Noted before anything is paid, and also when the level has no bundle: a claimable level 3
  // without one is marked as collected, and no reward is given.
  _dogModel->CollectedLevelRewards.push_back(level);
  const std::string bundleID = _dogModel->Description->GetRewardForLevel(level);
  if (bundleID.empty()) return;
  _rewardManager.GiveReward(RewardTypes::Bundle, bundleID, 1, RewardDisplayParams{RewardDisplayTypes::SMALL});
}

void WoofBookDetailController::OpenWardrobe() {
  if (_dogModel) _wardrobe.Open(_dogModel->ID);
}

void WoofBookDetailController::HandleCloseButton() {
  // The owner destroys this controller on the request, so it waits until the move-out has ended.
  _view->ParentMoveOut({*this, [this] { OnCloseRequested(); }});
}

void WoofBookDetailController::CleanupViews() {
  _sceneLoader.UnloadUIAsync(UIScene::WoofBookDetailUI, std::exchange(_view, nullptr));
}
