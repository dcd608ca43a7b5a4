/*
 * Runs the computer window: a list of rows for the active quests, one open conversation at a time,
 * and the dialogs that sell a refresh. Filling subscribes to quest and view events, rebuilds the
 * rows and then follows the parameters the window was opened with. Taps on rows lead to a
 * conversation, and closing it rebuilds the list. Refreshes run in the routine quest manager and
 * come back through a callback that rebuilds the list too. Rows are kept in one vector, and its
 * order is what the view lays out.
 */
#include "quests/controller/computer/computer_controller.h"

#include "app/audio/i_audio_interface.h"
#include "app/state/game_server_data.h"
#include "app/time/time_manager.h"
#include "content/rows/items/shop_pack_definition.h"
#include "engine/core/log/log.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"
#include "quests/model/letters/email_chain_manager.h"
#include "quests/model/letters/i_quest_manager.h"
#include "quests/model/routine/routine_quest_manager.h"
#include "services/model/videos/rewarded_video_manager.h"
#include "tutorial/controller/guidance/guidance_controller.h"
#include "ui/popups/popup_controller.h"

ComputerController::ComputerController(Container& container)
    : WindowController(container, UIScene::ComputerUI, "ComputerCanvas"),
      _gameServerData(container.Get<GameServerData>()),
      _emailManager(container.Get<EmailChainManager>()),
      _questManager(container.Get<IQuestManager>()),
      _timeManager(container.Get<TimeManager>()),
      _popupController(container.Get<PopupController>()),
      _eventManager(container.Get<InteractionEventManager>()),
      _guidanceController(container.Get<GuidanceController>()),
      _routineQuestManager(container.Get<RoutineQuestManager>()),
      _rewardedVideoManager(container.Get<RewardedVideoManager>()),
      _audioInterface(container.Get<IAudioInterface>()) {}

// --- the window

void ComputerController::SetupController() {
  _emailManager.OnEmailAdded.Add(*this, [this] { _alertUnread = true; });
}

void ComputerController::Fill(IComputerView& view) {
  _questManager.OnQuestAdded.Add<&ComputerController::AddRow>(*this);
  _questManager.OnQuestRemoved.Add<&ComputerController::RemoveRow>(*this);
  view.OnEmailTypeChanged.Add<&ComputerController::CheckForBadges>(*this);
  view.OnToDoTapped.Add(*this, [this](const std::string& emailChainID) {
    if (const Handle<IEmailView> row = FindRow(emailChainID)) HandleEmailTapped(*row);
  });
  RefreshEmailViews();
  // Cleared after the rebuild, whose badge check still reads it: a letter that came before this
  // fill still lights the badge.
  _alertUnread = false;
  // Must follow the rebuild, since a conversation is looked up among the rows. The exchange
  // empties the parameters, so the next opening doesn't jump to the same letter again.
  FollowOpenParams(std::exchange(_openParams, {}));
  view.OnGuidanceRequested.Add(*this, [this] { _guidanceController.ShowGuidance("WINDOW_MESSAGES"); });
}

void ComputerController::FollowOpenParams(const ContextualOpenParams& openParams) {
  if (openParams.SubMenu == "COMPUTER_DAILY_QUESTS")
    _view->OpenToDos();
  else if (openParams.SubMenu == "COMPUTER_INBOX")
    _view->OpenEmails();
  else
    return;
  // Reached just for the two known submenus: an ItemID that comes with another SubMenu is ignored.
  if (!openParams.ItemID.empty()) OpenEmailChain(openParams.ItemID);
}

// An open conversation goes with the window.
void ComputerController::CleanupViews() {
  // The callback is empty, unlike in CloseEmailChain: the list needs no rebuild when the whole
  // window goes.
  if (_view) _view->ChainHolderMoveOut({});
  WindowController::CleanupViews();
}

// --- the list

void ComputerController::RefreshEmailViews() {
  if (!_view) return;
  // The member is emptied before the first row is destroyed, so whatever runs meanwhile can't find
  // a dying row in it.
  for (const Handle<IEmailView>& row : std::exchange(_emailViews, {})) row->DestroySelf();
  _listedRoutineIDs = _routineQuestManager.CurrentQuestIDs();
  if (_routineQuestManager.QuestsActive() && !_routineQuestManager.IsTimeForANewQuest()) AddPlaceholder();

  const auto quests = _questManager.ActiveQuests();
  // One pass for each type groups the rows and keeps the manager's order within a group: Story A,
  // Routine B, Event C, Routine D are listed as B, D, A, C. A quest of another type would get no
  // row here.
  for (const QuestType type : {QuestType::Routine, QuestType::Story, QuestType::Event})
    for (const auto& quest : quests)
      if (quest->Type == type) AddRow(quest);
  _view->UpdateEmailViewPositions(_emailViews);
  // Checked before the chains are marked read, so the badge reflects their state from before this
  // listing.
  CheckForBadges();
  _emailManager.MarkAllChainsRead();
}

void ComputerController::AddPlaceholder() {
  // A null quest makes the row a placeholder. It has no chain, which is why FindRow tests for one
  // before it compares IDs.
  IEmailView& row = *_emailViews.emplace_back(_view->CreateEmailView(nullptr));
  // NextQuestTime is a span and the row wants a moment: at time 1000 with 300 to go, the timer
  // ends at 1300.
  row.SetPlaceholderTimer(_timeManager.GetTime() + _routineQuestManager.NextQuestTime());
  row.OnRefreshTapedHandler.Add<&ComputerController::HandlePlaceholderRefreshTapped>(*this);
  row.OnPlaceHolderExpiredHandler.Add<&ComputerController::HandlePlaceholderExpired>(*this);
}

// Appends without sorting: a quest that arrives through OnQuestAdded stands last, whatever its
// type, until the next rebuild groups it.
void ComputerController::AddRow(const std::shared_ptr<QuestInstance>& quest) {
  IEmailView& row = *_emailViews.emplace_back(_view->CreateEmailView(quest));
  row.OnEmailTappedHandler.Add<&ComputerController::HandleEmailTapped>(*this);
  row.OnRefreshTapedHandler.Add<&ComputerController::RefreshEmailHandler>(*this);
}

void ComputerController::RemoveRow(const std::shared_ptr<QuestInstance>& quest) {
  // A copy of the handle, since the row must still be reachable after it has left the vector. A
  // quest without a row is ignored.
  const Handle<IEmailView> row = FindRow(quest->ChainID);
  if (!row) return;
  std::erase(_emailViews, row);
  row->DestroySelf();
  _view->UpdateEmailViewPositions(_emailViews);  // its card among the tasks goes too
}

Handle<IEmailView> ComputerController::FindRow(std::string_view emailChainID) const {
  for (const Handle<IEmailView>& row : _emailViews) {
    if (!row->GetEmailChain() || row->EmailChainID() != emailChainID) continue;
    Log::Plain(Format("Found open EmailID:{0}", {emailChainID}));
    return row;
  }
  for (const Handle<IEmailView>& row : _emailViews) Log::Plain("Found incorrect View:" + row->EmailChainID());
  return nullptr;
}

// A slot that is due may stay empty for long, and rows that are rebuilt every frame can't be tapped.
void ComputerController::HandlePlaceholderExpired() {
  // Compares the slots with what they held at the last rebuild: while the IDs are the same, an
  // expiry that is reported again changes nothing. RefreshEmailViews takes the new snapshot.
  if (_routineQuestManager.CurrentQuestIDs() != _listedRoutineIDs) RefreshEmailViews();
}

bool ComputerController::AlertRequired() const { return _emailManager.CheckAllEmailsForAlert(); }

void ComputerController::CheckForBadges() { _view->SetStoryBadge(AlertRequired() || _alertUnread); }

// --- a conversation

void ComputerController::HandleEmailTapped(IEmailView& row) {
  _audioInterface.PlayOneShot("event:/SFX/UI/NewMessage");
  OpenEmailChain(row.GetQuestInstance());
}

void ComputerController::OpenEmailChain(std::string_view emailChainID) {
  if (const Handle<IEmailView> row = FindRow(emailChainID)) OpenEmailChain(row->GetQuestInstance());
}

void ComputerController::OpenEmailChain(std::shared_ptr<QuestInstance> questInstance) {
  // A second request is dropped, not queued, until CloseEmailChain has cleared the handle. If no
  // view gets created the handle stays null, and a later tap can try again.
  if (_emailChainView || !_view) return;
  _emailChainView = _view->CreateEmailChainView(questInstance);
  if (!_emailChainView) return;
  _emailChainView->OnDeleteRequested.Add<&ComputerController::EndQuest>(*this);
  _emailChainView->OnCloseRequested.Add<&ComputerController::CloseEmailChain>(*this);
  _emailChainView->SetupView();
  _eventManager.ObserveInteraction(InteractionIDs::OPEN_EMAIL(questInstance->ChainID), 1);
  _eventManager.ObserveInteraction(InteractionIDs::MESSAGE_TAPPED, 1);
}

void ComputerController::UpdateEmailChainView(Maybe<const EmailChain> emailChain) {
  // The chain just decides whether to act: the open panel reads its entries anew, whichever chain
  // was passed.
  if (emailChain && _emailChainView) _emailChainView->ReadDatabaseEntries();
}

void ComputerController::EndQuest(IEmailChainView& panel) {
  // Deleted first, so that the state saved next no longer holds the quest.
  _questManager.DeleteQuest(panel.GetQuest()->ID, true);
  _gameServerData.SaveState(false);
}

void ComputerController::CloseEmailChain() {
  const auto showList = [this] {
    // Runs when the panel has moved out. The handle is cleared before the panel is destroyed,
    // which lets OpenEmailChain accept the next conversation.
    std::exchange(_emailChainView, nullptr)->DestroySelf();
    RefreshEmailViews();
  };
  _view->ChainHolderMoveOut({*this, showList});
}

// --- other requests. What has been paid for is delivered also when the computer has closed meanwhile.

void ComputerController::RefreshEmailHandler(std::shared_ptr<QuestInstance> quest) {
  Log::Plain("#Emails# refreshing quest and emails");
  _isFillOffered = false;  // after too few gems that dialog has gone without an answer
  const Callback<> done(*this, [this] {
    Log::Plain("#Emails# refreshing finished");
    RefreshEmailViews();
  });
  RoutineQuestManager& routine = _routineQuestManager;
  const auto ask = [&](CurrencyType type, int32_t price, auto refresh) {
    // Tied to the routine manager and not to this controller, so the refresh doesn't depend on the
    // window. The copies matter too: the lambda runs after this method has returned, and its quest
    // pointer keeps the record alive. Just the redraw in done belongs to this controller.
    _popupController.ShowConfirmAsk("REFRESH_QUEST", "REFRESH_QUEST_DESC", type, price,
                                    {routine, [=, &routine] { (routine.*refresh)(quest->ID, done); }});
  };
  // The cheapest way wins: free, then an ad, then gems. A quest that could be skipped by an ad
  // costs gems while no video is available.
  if (routine.IsQuestSkipFree(quest->ID))
    ask(CurrencyType::Free, 0, &RoutineQuestManager::RefreshQuest);
  else if (routine.IsQuestSkipAd(quest->ID) && _rewardedVideoManager.IsVideoAvailable())
    ask(CurrencyType::Ad, 1, &RoutineQuestManager::RefreshQuestAdWatch);
  else
    ask(CurrencyType::HC, routine.GetRefreshHCCost(quest->ID), &RoutineQuestManager::RefreshQuest);
}

void ComputerController::HandlePlaceholderRefreshTapped(std::shared_ptr<QuestInstance>) {
  const Callback<> answered(*this, [this] { _isFillOffered = false; });
  const Callback<> done(*this, [this] { RefreshEmailViews(); });
  const auto fill = [answered, done, &routine = _routineQuestManager] {
    answered();
    routine.RefreshCompletedQuest(done);
  };
  // Asked once, so that currency and price always match: an ad counts 1, gems cost
  // REFRESH_HC_COST.
  const bool hasVideo = _rewardedVideoManager.IsVideoAvailable();
  // Set before the dialog is shown, so that an answer given during the call isn't overwritten.
  _isFillOffered = true;
  _popupController.ShowConfirmAsk(
      "REFRESH_QUEST", "REFRESH_QUESTS_DESC", hasVideo ? CurrencyType::Ad : CurrencyType::HC,
      hasVideo ? 1 : RoutineQuestManager::REFRESH_HC_COST, {_routineQuestManager, fill}, {}, answered);
}

// Nobody pays for a request that has come by itself.
void ComputerController::UpdateController() {
  // Withdraws just the placeholder's offer, and once: RefreshEmailHandler lowers the flag, so its
  // own dialog stays when a new quest falls due.
  if (!_isFillOffered || !_routineQuestManager.IsTimeForANewQuest()) return;
  _isFillOffered = false;
  _popupController.WithdrawConfirmAsk();
}
