/*
 * Sells the picture's cells and keeps the board's view in step with the save data. It works on the
 * event's own save data by reference, so nothing has to be copied back when the window closes.
 * SetupViews must make the view before SetViewParent fills it and starts to listen. From then on a
 * tap can spend coupons, uncover a cell, give a reward and start a story.
 */
#include "events/jigsaw/controller/jigsaw_event_window_controller.h"

#include "app/commands/command_manager.h"
#include "app/state/game_server_data.h"
#include "economy/model/i_reward_manager.h"
#include "engine/core/log/log.h"
#include "events/jigsaw/controller/jigsaw_and_raffle_event.h"
#include "events/jigsaw/controller/todos/event_todo_controller.h"
#include "stories/controller/yarn_player.h"
#include "tutorial/controller/guidance/guidance_controller.h"
#include "ui/hud/input_controller.h"

JigsawEventWindowController::JigsawEventWindowController(Container& container)
    : _container(container), _event(container.Get<JigsawAndRaffleEvent>()), _saveData(_event.SaveData()) {
  std::deque<bool>& cells = _saveData.JigsawData.CollectedCells;
  // Saved cells that don't match the board's size are dropped, and the purchases with them: 20
  // saved flags on a board of 6 by 4 become 24 covered cells.
  if (std::ssize(cells) != _event.CellCount()) cells.assign(_event.CellCount(), false);
}

// The commands outlast the window.
void JigsawEventWindowController::SetupController() {
  CommandManager& commands = _container.Get<CommandManager>();
  const auto add = [&](std::string_view name, std::string_view help, float (*change)(float coupons)) {
    // Holds the save data and not the window, which may be gone when the command runs. HasCommand
    // keeps a second window from adding it again.
    const auto run = [&save = _saveData, change](const auto&, const Callback<>& onComplete) {
      save.SetEventCurrency(change(save.EventCurrency()));
      onComplete();
    };
    if (!commands.HasCommand(name)) commands.AddCommand(_event.Run(), name, run, help);
  };
  add("resettickets", "Resets tickets to 0. Usage: resettickets", [](float) { return 0.f; });
  add("givetickets", "Gives 100 tickets. Usage: givetickets", [](float coupons) { return coupons + 100; });
}

void JigsawEventWindowController::SetupViews() {
  _view = _container.Get<IJigsawNoticeBoardWindowView::Factory>()();
  int32_t& shown = _saveData.JigsawData.TutorialStepsShown;
  if (shown != JigsawData::NothingShown) return;
  // The callback belongs to the event, so the step can still be recorded after the window has
  // closed. Until it has run, a new window shows the guidance again.
  _container.Get<GuidanceController>().ShowGuidanceAvatar(_event.GuidanceAvatarID,
                                                          {_event, [&shown] { shown = JigsawData::BoardExplained; }});
}

void JigsawEventWindowController::SetViewParent(Object& parent) {
  _view->SetParent(parent);
  _view->SetJigsaw({.Size = _event.JigsawSegments,
                    .CellCosts = _event.JigsawCellCosts,
                    .CollectedCells = &_saveData.JigsawData.CollectedCells,
                    .AvailableCurrency = _saveData.CouponsCollected(),
                    .CurrencySprite = _event.JigsawCurrencySprite,
                    .Picture = _event.JigsawImage,
                    .Covers = _event.JigsawCoverArray,
                    .AvailableColor = _event.CurrencyAvailableColor,
                    .UnavailableColor = _event.CurrencyUnavailableColor,
                    .DividerColor = _event.CellDivisionColor});
  _view->SetRaffleStartTime(_event.GetRaffleStartTime());
  _view->SetRaffleDisabled(_event.IsRaffleDisabled());
  _view->SetEventComplete(!_event.AreTicketsNeeded());
  if (const auto last = _event.FinalReward()) _view->SetFinalReward(*last);
  ListenToView();
  UpdateJigsawView(false);
  _saveData.OnCurrencyQuantUpdated.Add<&JigsawEventWindowController::HandleCouponQuantityChanged>(*this);
  _saveData.JigsawData.HasSeenAttentionBadgeForCurrentState = true;
}

void JigsawEventWindowController::ListenToView() {
  _view->OnJigsawCellTapped.Add<&JigsawEventWindowController::HandleOnJigsawCellTapped>(*this);
  _view->GotoEarnCouponsDisplay.Add<&JigsawEventWindowController::EarnCoupons>(*this);
  _view->GotoRaffleDisplay.Add(*this, [this] { _event.ShowRaffle(); });
  _view->OnPlayStoryButtonTapped.Add<&JigsawEventWindowController::PlayNextStory>(*this);
  _view->OnShareButtonTapped.Add<&JigsawEventWindowController::Share>(*this);
  _view->HasSharedJigsaw.Add(*this, [this](bool& isShared) {
    isShared = _container.Get<GameServerData>().ProfileData.IsStoryElementAdded(_event.DogBlogReward);
  });
}

void JigsawEventWindowController::UpdateJigsawView(bool animateCells) {
  // Also the index of the next reward, as rewards go by order of purchase: with 7 of 20 cells
  // bought the view gets reward 7, counted from 0, and 13 cells left.
  const int32_t bought = _saveData.JigsawData.CollectedCellCount();
  _view->UpdateAvailableCurrency(_saveData.CouponsCollected(), _event.GetReward(bought), animateCells,
                                 _event.CellCount() - bought);
  _view->UpdateNextYarnDisplay(_event.HasYarns(), _event.RewardsUntilYarn());
}

void JigsawEventWindowController::HandleCouponQuantityChanged(float from, float to) {
  if (to > from) _saveData.RaffleData.HasSeenAttentionBadgeForCurrentState = false;
  UpdateJigsawView(false);
}

// --- taps

void JigsawEventWindowController::HandleOnJigsawCellTapped(int32_t cell, Vector3 position) {
  // A cell without an entry in the costs is free. Further down, at() checks the index before
  // Uncover uses it unchecked.
  const int32_t cost = cell < std::ssize(_event.JigsawCellCosts) ? _event.JigsawCellCosts[cell] : 0;
  if (_saveData.CouponsCollected() >= cost && !_saveData.JigsawData.CollectedCells.at(cell)) {
    _saveData.SetCouponsCollected(_saveData.CouponsCollected() - cost);
    Uncover(cell, position);
    // Asked after Uncover, so that the cell just bought counts. 0 means a story can be played now;
    // -1 starts nothing.
    if (_event.RewardsUntilYarn() == 0) PlayNextStory();
  }
  UpdateJigsawView(true);
}

void JigsawEventWindowController::Uncover(int32_t cell, Vector3 position) {
  // Counted before the cell is marked, which makes it the reward's index: the first purchase gets
  // reward 0, the twentieth reward 19.
  const int32_t milestone = _saveData.JigsawData.CollectedCellCount();
  _saveData.JigsawData.CollectedCells[cell] = true;
  _event.LogEventMilestoneAnalytic(milestone);
  if (const auto reward = _event.GetReward(milestone))
    _container.Get<IRewardManager>().GiveReward(
        *reward, RewardDisplayParams{.ShouldOverridePosition = true, .OverridePosition = position});

  // Completion goes by the number of rewards, not of cells: with 20 of them it comes when
  // milestone is 19. The to-do button stays while coupons still have a use.
  if (milestone + 1 != std::ssize(_event.ActualCellRewards())) return;
  _event.LogEventCompleteAnalytic();
  if (_event.AreTicketsNeeded()) return;
  _container.Get<EventTodoController>().HideLeftButton();
  _view->SetEventComplete(true);
}

void JigsawEventWindowController::PlayNextStory() {
  const auto story = _event.NextUnplayedStory();
  if (!story) return Log::Warning("Controller tried to play a yarn when there wasn't one, and this shouldn't happen");
  _container.Get<YarnPlayer>().PlayYarnForEvent(_event.UniqueID(), story->YarnBundleID, story->YarnFileName,
                                                story->YarnStartNode);
}

void JigsawEventWindowController::EarnCoupons() {
  int32_t& shown = _saveData.JigsawData.TutorialStepsShown;
  if (shown == JigsawData::BoardExplained) shown = JigsawData::TodosOpened;
  _event.ShowTodos();
}

void JigsawEventWindowController::Share() {
  PlayerProfileData& profile = _container.Get<GameServerData>().ProfileData;
  // On false the window stays open with the view's feedback; otherwise it asks to be closed before
  // the profile is opened.
  if (!profile.UnlockEventStoryElement(_event.DogBlogReward, _event.DogBlogRewardBundle)) {
    _view->ShareFeedback();
    return UpdateJigsawView(false);
  }
  OnCloseRequested();
  _container.Get<InputController>().TriggerButton(ButtonIDs::PROFILE);
}

void JigsawEventWindowController::CleanupViews() {
  if (_view) _view->DestroySelf();
}
