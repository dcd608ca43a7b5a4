/*
 * Loads the claim window and plays the claim in it. Loading is asynchronous, so TakeView carries
 * on from there: it puts a calendar panel into the window and starts the sequence. The panel's
 * request goes out as OnCollectRewardRequested, and the sequence's end brings any guidance and the
 * close button.
 */
#include "events/loginbonus/controller/login_bonus_view_controller.h"

#include "events/loginbonus/controller/login_bonus_event.h"
#include "events/loginbonus/controller/login_bonus_panel_view_controller.h"
#include "tutorial/controller/guidance/guidance_controller.h"
#include "ui/scenes/i_scene_loader.h"

LoginBonusViewController::LoginBonusViewController(Container& container, LoginBonusEvent& event)
    : _container(container), _sceneLoader(container.Get<ISceneLoader>()), _event(event) {}

void LoginBonusViewController::SetupViews() {
  _sceneLoader.LoadUIAsync<ILoginBonusUIView>(UIScene::LoginBonusUI, "LoginBonusUI",
                                              {*this, [this](auto view) { TakeView(view); }}, true);
}

void LoginBonusViewController::TakeView(Handle<ILoginBonusUIView> view) {
  // Without a view there is no close button, so the request goes out from here and the owner can
  // end its visit.
  if (!view) return OnCloseRequested();
  _view = std::move(view);
  _view->OnCloseRequested.Add(*this, [this] { OnCloseRequested(); });
  const auto panel = _container.Make<LoginBonusPanelViewController>(_event);
  _panelController = panel.get();
  // Must come before SetViewParent, which uses the view made in the panel's set-up.
  InitialiseChildController(*panel);
  panel->SetViewParent(_view->GetContentParent());
  panel->OnRequestCollectReward.Add(*this, [this](int32_t) { OnCollectRewardRequested(); });
  panel->OnRewardSequenceFinished.Add<&LoginBonusViewController::HandleRewardSequenceFinished>(*this);
  // Started last, when the handlers are in place. The count of collected days is also the index of
  // the next gift.
  panel->RunClaimRewardSequence(_event.SaveData().DaysCollected);
}

std::optional<RewardDisplayParams> LoginBonusViewController::GetRewardDisplayParamsForIndex(int32_t index) const {
  if (!_panelController || !_panelController->ViewIsShowing()) return std::nullopt;
  return RewardDisplayParams{.ShouldOverridePosition = true,
                             .OverridePosition = _panelController->GetRewardPosition(index)};
}

void LoginBonusViewController::HandleRewardSequenceFinished() {
  if (!GuidanceID.empty()) _container.Get<GuidanceController>().ShowGuidanceAvatar(GuidanceID);
  _view->ShowCloseButton();
}

void LoginBonusViewController::CleanupViews() { _sceneLoader.UnloadUIAsync(UIScene::LoginBonusUI, _view); }
