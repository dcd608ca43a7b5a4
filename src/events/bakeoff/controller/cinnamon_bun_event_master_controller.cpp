/*
 * Ties the running event to its scene. SetupController registers the event with the notice board,
 * adds the text commands and subscribes to observed interactions and to claimed deliveries;
 * CleanupController takes the event off the board under the same ID. The board receives callbacks
 * instead of finished objects, so the stub and the panel are built when it asks for them. The stub
 * is kept in _stubView so that a claimed delivery can update its alert.
 */
#include "events/bakeoff/controller/cinnamon_bun_event_master_controller.h"

#include "app/commands/command_manager.h"
#include "economy/model/i_reward_manager.h"
#include "engine/core/log/log.h"
#include "events/bakeoff/controller/cinnamon_bun_event.h"
#include "events/bakeoff/controller/cinnamon_bun_event_notice_board_panel_controller.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"

CinnamonBunEventMasterController::CinnamonBunEventMasterController(Container& container, CinnamonBunEvent& event)
    : _container(container), _event(event), _noticeBoard(container.Get<INoticeBoardController>()) {}

void CinnamonBunEventMasterController::SetupController() {
  JoinNoticeBoard();
  AddCommands();
  _container.Get<InteractionEventManager>()
      .OnEventObserved.Add<&CinnamonBunEventMasterController::HandleInteractionEvent>(*this);
  _event.OnTimedRewardClaimed.Add<&CinnamonBunEventMasterController::HandleGiveCinnamon>(*this);
}

void CinnamonBunEventMasterController::JoinNoticeBoard() {
  const auto createStub = [this](auto created) {
    _stubView = _container.Get<INoticeBoardStubView::Factory>()();
    created(_stubView);
  };
  // The event hears of the opening before the panel is made, so the panel's constructor already
  // sees whatever that changed.
  const auto createWindow = [this](auto created) {
    _event.HandleWindowOpened();
    created(_container.Make<CinnamonBunEventNoticeBoardPanelController>(_event));
  };
  // The alert is handed over as a function, so an answer reflects the event at the time of asking
  // and not at registration.
  _noticeBoard.RegisterEvent(_event.UniqueID(), _event.Priority, {*this, createStub}, {*this, createWindow},
                             [this] { return _event.ShouldShowAlert(); });
}

void CinnamonBunEventMasterController::AddCommands() {
  // This goes straight to the reward manager, so the delivery timer and the delivery sequence stay
  // as they are.
  const auto giveCinnamon = [this](const auto&, const Callback<>& onComplete) {
    _container.Get<IRewardManager>().GiveReward(RewardTypes::Item, _event.DeliveryIngredientID(), 100);
    onComplete();
  };
  const auto givePoints = [this](const std::vector<std::string>& words, const Callback<>& onComplete) {
    if (const auto points = words.size() > 1 ? ParseInt(words[1]) : std::nullopt) _event.AddEventPoints(*points);
    onComplete();
  };
  const auto printStatus = [this](const auto&, const Callback<>& onComplete) {
    Log::Warning(Format("Player points: {0}", {_event.EventPoints()}));
    Log::Warning(Format("Chaser points: {0}", {_event.TobinCurrentScore()}));
    onComplete();
  };
  auto& commands = _container.Get<CommandManager>();
  commands.AddCommand(*this, "givecinnamon", giveCinnamon, "Gives 100 cinnamon. Usage: givecinnamon");
  commands.AddCommand(*this, "givebakeoffpoints", givePoints, "Gives 500 bakeoff points. Usage: givebakeoffpoints");
  commands.AddCommand(*this, "printbakeoffstatus", printStatus,
                      "Prints various abkeoff stats. Usage: printbakeoffstatus");
}

void CinnamonBunEventMasterController::HandleInteractionEvent(std::string_view interactionID, int32_t) {
  // The level is the zero-based place in the list sorted by score: with scores 10, 20 and 30,
  // baking the treat worth 20 logs itemLevel 1.
  const std::vector<EventActionScore> rows = _event.ScoresByLevel();
  for (int32_t level = 0; level < std::ssize(rows); ++level)
    if (InteractionIDs::KITCHEN_BAKE_COMPLETE_TREATID(rows[level].ItemID) == interactionID)
      _event.LogEventActionAnalytic("bake", {{"itemLevel", ToText(level)}});
}

void CinnamonBunEventMasterController::HandleGiveCinnamon() {
  // The stub is null until the board has asked for it. A claim restarts the delivery timer, which
  // may have been the reason for the alert, so the state is worked out anew.
  if (_stubView) _stubView->ShowAlert(_event.ShouldShowAlert());
}

// The callbacks given at registration capture this controller, so the board must let go of them
// when it ends.
void CinnamonBunEventMasterController::CleanupController() { _noticeBoard.DeregisterEvent(_event.UniqueID()); }
