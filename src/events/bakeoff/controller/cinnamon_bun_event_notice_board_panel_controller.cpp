/*
 * Runs the event's panel on the notice board and the pass window opened from it. SetupViews
 * creates the view, and SetViewParent then fills it, plays the introduction if it is due and
 * connects the view's requests, so it must come second. Collecting goes to the event's claim
 * methods, and buying goes through _purchase, which reports back to HandlePassPurchased or
 * GoToShop. The panel keeps no progress of its own: what was opened, claimed or bought lives in
 * the event's save data.
 */
#include "events/bakeoff/controller/cinnamon_bun_event_notice_board_panel_controller.h"

#include "engine/core/log/log.h"
#include "events/bakeoff/controller/cinnamon_bun_event.h"
#include "quests/model/letters/i_quest_manager.h"
#include "quests/model/unlock_manager.h"
#include "tutorial/controller/guidance/guidance_controller.h"

namespace {

using Controller = CinnamonBunEventNoticeBoardPanelController;

constexpr std::string_view HelpID = "WINDOW_CINNAMON_BUN", DefaultIntroductionID = "AVATAR_CINNAMON_BUN_TUTORIAL";

}  // namespace

Controller::CinnamonBunEventNoticeBoardPanelController(Container& container, CinnamonBunEvent& event)
    : _container(container),
      _event(event),
      _guidance(container.Get<GuidanceController>()),
      _passWindow(container.Get<ISceneLoader>(), "PassPurchaseUI", event.EventContractName()),
      _purchase(container, event) {
  Log::Plain(Format("Got SaveData with OpenedMenu={0}", {event.SaveData().OpenedMenu}));
}

void Controller::SetupController() {
  // The event counts the delivery step before it raises this, so the icon moves on to the next
  // amount.
  _event.OnTimedRewardClaimed.Add<&Controller::UpdateNextDeliveryItemDisplay>(*this);
}

void Controller::SetupViews() { _view = _container.Get<ICinnamonBunNoticeBoardPanelView::Factory>()(); }

void Controller::SetViewParent(Object& parent) {
  _view->DisplayInfo(_event);
  _view->SetParent(parent);
  _view->SetEndTime(_event.GetEndTime());
  UpdateNextDeliveryItemDisplay();
  TriggerTutorial();
  _view->OnGuidanceRequested.Add<&Controller::ShowHelp>(*this);
  _view->OnCollectRequested.Add<&Controller::Collect>(*this);
  _view->OnPassRequested.Add<&Controller::OpenPassWindow>(*this);
}

void Controller::UpdateNextDeliveryItemDisplay() {
  _view->SetDeliveryIcon({_event.DeliveryIngredientID(), _event.NextDeliveryAmount(), RewardTypes::Item});
}

void Controller::TriggerTutorial() {
  // The flag is set only in the finish callback, so an introduction that was broken off plays
  // again at the next opening.
  if (_event.SaveData().OpenedMenu) return;
  _container.Get<UnlockManager>().UnlockMilestoneTemp(_event.GetMilestoneUnlockedByEvent());
  const Callback<> finish(*this, [this] {
    _event.SaveData().OpenedMenu = true;
    ShowHelp();
    _container.Get<IQuestManager>().LoadBespokeQuest(_event.FirstQuestID);
  });
  const std::string_view introduction = _event.GuidanceAvatarID;
  _guidance.ShowGuidanceAvatar(introduction.empty() ? DefaultIntroductionID : introduction, finish);
}

void Controller::ShowHelp() { _guidance.ShowGuidance(HelpID); }

void Controller::Collect(int32_t tier, Vector3 freePosition, Vector3 bonusPosition) {
  // The event's claim methods don't compare points with the tier's score, so it has to happen
  // here: 399 points don't collect a tier at 400.
  if (_event.EventPoints() < _event.Rewards().at(tier).ScoreToClaim) return;
  _event.ClaimReward(tier, freePosition, false);
  // Each claim refuses what is already marked, and this one also refuses without the pass. A tier
  // collected before the pass was bought therefore pays only its bonus now.
  _event.ClaimBonusReward(tier, bonusPosition, false);
}

// --- the pass

void Controller::OpenPassWindow() {
  // The way to the shop needs the scene's InputController, so without one the window stays shut.
  if (ZurudePassPurchase::IsPossibleIn(_container))
    _passWindow.Open({*this, [this](auto view) { TakePassView(view); }});
}

void Controller::TakePassView(const Handle<IPassPurchaseView>& view) {
  if (!view) return _passWindow.Close();
  view->OnCloseRequested.Add(*this, [this] { _passWindow.Close(); });
  view->OnPurchasePassRequested.Add(*this, [this] {
    _purchase.Request("Purchased Zurude Pass", {*this, [this] { HandlePassPurchased(); }},
                      {*this, [this] { GoToShop(); }});
  });
  view->SetInformation(_purchase.Price(), _event.ZurudePassPurchased());
}

void Controller::HandlePassPurchased() {
  // The purchase has just paid out the outstanding tiers, so the panel under the window has to be
  // redrawn too.
  _view->RefreshVisuals();
  UpdateNextDeliveryItemDisplay();
  _passWindow.Close();
  _guidance.ShowGuidanceAvatar("HC_PURCHASE_CINNAMONBUNEVENT_ZURUDEPASS");
}

void Controller::GoToShop() {
  // Without this handle _purchase could be destroyed along with the controller before the shop is
  // opened.
  const auto alive = shared_from_this();  // the board ends this controller as it closes
  OnCloseRequested();
  _purchase.OpenShop();
}

void Controller::CleanupViews() {
  _passWindow.Close();
  // The member is cleared before the view is destroyed, so a repeated cleanup finds null and does
  // nothing.
  if (_view) std::exchange(_view, nullptr)->DestroySelf();
}
