/*
 * Runs an event made of a jigsaw, a raffle and a to-do list. Loading brings names and saved raffle
 * counts into shape, FirstEnterState does what belongs to a run once, and AwakeState either joins
 * the scene's board, shop and to-do list or leaves them. _run marks a joined scene and owns its
 * coupon subscription. The rest answers questions from the tuning and the save, such as what a
 * cell pays or whether the board shows an alert.
 */
#include "events/jigsaw/controller/jigsaw_and_raffle_event.h"

#include "app/state/game_server_data.h"
#include "content/texts/i_localisation_manager.h"
#include "engine/core/log/log.h"
#include "events/core/lt_event_stat_block.h"
#include "events/jigsaw/controller/jigsaw_event_window_controller.h"
#include "events/jigsaw/controller/raffle_view_controller.h"
#include "events/jigsaw/controller/todos/event_todo_controller.h"
#include "events/jigsaw/model/raffle_manager.h"
#include "events/noticeboard/controller/i_notice_board_controller.h"
#include "shop/model/shop_manager.h"

namespace {

void SetIfEmpty(std::string& name, const char* usual) {
  if (name.empty()) name = usual;
}

}  // namespace

// --- loading

void JigsawAndRaffleEvent::Initialise(Container& container) {
  LTEvent::Initialise(container);
  // Names that the scene has set stay; only empty ones get the usual value.
  SetIfEmpty(GuidanceAvatarID, DefaultGuidanceAvatarID);
  SetIfEmpty(GuidanceEndAvatarID, DefaultGuidanceEndAvatarID);
  SetIfEmpty(EventRaffleUIScene, DefaultEventRaffleUIScene);
  SetIfEmpty(EventTodosUIScene, DefaultEventTodosUIScene);
  SetIfEmpty(DogBlogRewardBundle, "storyimages");
  for (RewardBundleItem& reward : CellRewards) reward.AfterLoad();  // a scene file only sets the fields

  _raffleManager = &container.Get<RaffleManager>();
  _todoController = &container.Get<EventTodoController>();
  _raffleManager->OnItemRaffled.Add(*this,
                                    [this](int32_t, const RewardBundleItem&) { LogEventActionAnalytic("spin"); });
  container.Get<EventTodoListManager>().OnClaimableUpdated.Add<&JigsawAndRaffleEvent::SetAttentionBadgeStatusUnseen>(
      *this);
}

void JigsawAndRaffleEvent::LoadFromServerData(std::string_view data, Callback<> onComplete) {
  // The base gets an empty callback, so that the caller's runs only after the repair.
  LTEvent::LoadFromServerData(data, {});
  RepairRaffleData();
  onComplete();
}

void JigsawAndRaffleEvent::InitialiseFresh(Callback<> onComplete) {
  LTEvent::InitialiseFresh({});
  RepairRaffleData();
  onComplete();
}

void JigsawAndRaffleEvent::RepairRaffleData() {
  std::vector<int32_t>& counts = SaveData().RaffleData.CollectedRewards;
  // Gives each raffle item a count, new ones at 0, and never shortens the list. With 3 counts and
  // 5 items it grows to 5; with 6 counts and 5 items it stays at 6.
  counts.resize(std::max(counts.size(), TuningData().RaffleTuningData.Items.size()));
}

// --- once in a run

void JigsawAndRaffleEvent::FirstEnterState(LTEventState state, Callback<> onComplete) {
  if (state == LTEventState::Started) {
    BeginRun();
    RecordFallbacks();
  }
  onComplete();
}

// Stores one flag for each tuned reward, in their order: true for a dog skin that is already
// unlocked or pending. It is taken as the run starts, so skins won later in the run don't alter
// it.
void JigsawAndRaffleEvent::RecordFallbacks() {
  const DogData& dogs = GetContainer().Get<GameServerData>().DogData;
  std::deque<bool> tiers;
  for (const RewardBundleItem& reward : TuningData().JigsawTuningData.CollectionRewards)
    tiers.push_back(reward.RewardType == RewardTypes::DogSkin && dogs.IsUnlockedOrPending(reward.ItemID));
  SaveData().SetRewardTiersToFallback(std::move(tiers));
}

// --- in every scene

void JigsawAndRaffleEvent::AwakeState(LTEventState state) {
  Log::Plain("Activating JigsawAndRaffle event");
  // Needed before either branch, since joining and leaving both hand these overrides to the shop.
  _shopOverrides.LoadFromTuningData(TuningData());
  // Every state but Started takes the leaving path, PreStarted included.
  state == LTEventState::Started ? JoinScene() : LeaveScene();
  if (state == LTEventState::Ended) Finish();
}

void JigsawAndRaffleEvent::JoinScene() {
  _run.emplace();
  RegisterOnBoard();
  if (ShopManager& shop = GetContainer().Get<ShopManager>(); shop.SetupComplete())
    shop.LoadOverrides(_shopOverrides, false);
  // Only a raffle that was opened before is activated here; a new one waits for ShowRaffle.
  if (SaveData().RaffleData.HasOpenedRaffle) _raffleManager->Activate(false);
  _todoController->OnCurrencyAwarded.Add(*_run, [this](int32_t tokens) { AwardCoupons(tokens); });
  _todoController->Activate(UniqueID());
  SetUpScene();
}

void JigsawAndRaffleEvent::RegisterOnBoard() {
  const auto createStub = [this](auto created) {
    Log::Plain("Building Stub. Factory:" + ConfigID());
    created(GetContainer().Get<INoticeBoardStubView::Factory>()());
  };
  const auto createWindow = [this](auto created) {
    HandleWindowOpened();
    created(GetContainer().Make<JigsawEventWindowController>());
  };
  // The board keeps these callbacks for later. If it asks for the alert after the event has gone,
  // the handle makes the answer no.
  GetContainer().Get<INoticeBoardController>().RegisterEvent(
      UniqueID(), Priority, {*this, createStub}, {*this, createWindow},
      [self = Handle(this)] { return self && self->DoShowEventBoardAlert(); });
}

void JigsawAndRaffleEvent::AwardCoupons(int32_t tokens) {
  // With a multiplier of 0.25, 10 tokens give 1.25 * 10 = 12.5, and 12 are added. The fraction is
  // dropped, not carried over.
  const float gain = (1 + GetContainer().Get<LTEventStatBlock>().PointGainMultiplier) * static_cast<float>(tokens);
  SaveData().SetEventCurrency(SaveData().EventCurrency() + std::trunc(gain));
}

void JigsawAndRaffleEvent::LeaveScene() {
  CloseWindows();
  _raffleManager->Deactivate();
  _todoController->Deactivate();
  if (ShopManager& shop = GetContainer().Get<ShopManager>(); shop.SetupComplete()) shop.UnloadOverrides(_shopOverrides);
  // _run is empty if this scene was never joined, and then there is nothing to deregister.
  if (_run) GetContainer().Get<INoticeBoardController>().DeregisterEvent(UniqueID());
  _run.reset();
}

void JigsawAndRaffleEvent::Finish() {
  const bool hasGuides = static_cast<bool>(GetContainer().Find<GuidanceController>());
  Log::Plain(std::string("Cleaning up Jigsaw event ") + (hasGuides ? "with guidance" : "no guidance"));
  if (ShouldShowEventEndGuidance) LetGuideSpeak(GuidanceEndAvatarID, {}, Visitors::Turn::Usual);
  Complete();
}

void JigsawAndRaffleEvent::ForceEnd(Callback<> onComplete) {
  // The caller hears back half a second of real time later, not within this call.
  Frame::Tasks().After(*this, RealSeconds(0.5), [onComplete] { onComplete(); });
}

// --- windows

void JigsawAndRaffleEvent::ShowRaffle() {
  // A window that is still open is kept. A closed one may still be noted here, because closing
  // destroys it without emptying the field.
  if (_raffleWindow && !_raffleWindow->IsDestroyed()) return;
  // True for the first opening only, as far as the save knows.
  _raffleManager->Activate(!SaveData().RaffleData.HasOpenedRaffle);
  const auto window = GetContainer().Make<RaffleViewController>();
  _raffleWindow = window.get();
  window->OnCloseRequested.Add<&ControllerBase::Destroy>(*window);
  GetContainer().Get<IMasterGameController>().InitialiseChildController(*window);
}

void JigsawAndRaffleEvent::ShowTodos() { _todoController->ShowTodos(); }

void JigsawAndRaffleEvent::CloseWindows() {
  CloseStartPopup();
  // The field is emptied before Destroy, so nothing that runs during it finds the old window
  // there.
  if (_raffleWindow) std::exchange(_raffleWindow, nullptr)->Destroy();
}

// --- rules

const std::vector<RewardBundleItem>& JigsawAndRaffleEvent::ActualCellRewards() const {
  const std::vector<RewardBundleItem>& tuned = TuningData().JigsawTuningData.CollectionRewards;
  // Tuned rewards count only as a full set. With 25 cells, a list of 24 is ignored and the scene's
  // own rewards are used.
  return std::ssize(tuned) == CellCount() ? tuned : CellRewards;
}

Maybe<const RewardBundleItem> JigsawAndRaffleEvent::GetReward(int32_t index) const {
  return index >= 0 && index < std::ssize(ActualCellRewards()) ? &ActualCellRewards()[index] : nullptr;
}

Maybe<const RewardBundleItem> JigsawAndRaffleEvent::FinalReward() const {
  return ActualCellRewards().empty() ? nullptr : &ActualCellRewards().back();
}

RewardBundleItem JigsawAndRaffleEvent::GetFallbackReward(int32_t index) {
  // Up to index 10 the amount is 10, from 11 to 20 it is 15, and from 21 on it is 20.
  return {"", index <= 10 ? 10 : index <= 20 ? 15 : 20, RewardTypes::HC};
}

bool JigsawAndRaffleEvent::CanAffordJigsawCell() const {
  const std::deque<bool>& collected = SaveData().JigsawData.CollectedCells;
  // Without a list of cells nothing counts as affordable, however many coupons there are.
  if (collected.empty()) return false;
  // A cell beyond the end of the collected list counts as open.
  for (std::size_t cell = 0; cell < JigsawCellCosts.size(); ++cell)
    if ((cell >= collected.size() || !collected[cell]) && JigsawCellCosts[cell] <= SaveData().CouponsCollected())
      return true;
  return false;
}

bool JigsawAndRaffleEvent::AreTicketsNeeded() const {
  return !IsRaffleDisabled() || SaveData().JigsawData.CollectedCellCount() < CellCount();
}

// Goes by reward index and not by the order of the stories, so the result is the unplayed story
// that comes earliest on the jigsaw.
Maybe<const RewardYarn> JigsawAndRaffleEvent::NextUnplayedStory() const {
  const std::vector<RewardYarn>& stories = TuningData().JigsawTuningData.YarnLookupForRewardIndex;
  for (int32_t index = 0; index < std::ssize(ActualCellRewards()); ++index) {
    const auto story = std::ranges::find(stories, index, &RewardYarn::RewardIndex);
    if (story != stories.end() && !SaveData().IsYarnCompleted(story->YarnStartNode)) return &*story;
  }
  return nullptr;
}

int32_t JigsawAndRaffleEvent::RewardsUntilYarn() const {
  const auto story = NextUnplayedStory();
  // A story at index 4 needs five cells: with 3 collected, 4 - 3 + 1 = 2 are missing. With 6 the
  // sum is -1, which max lifts to 0 (ready), because -1 stands for no story left.
  return story ? std::max(0, story->RewardIndex - SaveData().JigsawData.CollectedCellCount() + 1) : -1;
}

// Whoever joins late still has its last day.
DateTime JigsawAndRaffleEvent::GetRaffleStartTime() const {
  // With a delay of 3 days and an end on day 10, joining on day 1 gives day 4, while joining on
  // day 8 gives day 9 instead of 11.
  return std::min(SaveData().PlayerStartEventTime.DateTime() + _raffleManager->RaffleStartDelay(),
                  GetEndTime() - TimeSpan::FromDays(1));
}

int32_t JigsawAndRaffleEvent::GetToDoHCRefreshCostForTimeRemaining(TimeSpan remaining) const {
  // At 10 an hour, 2.5 hours cost 25. The clamp asks for at least 1 and works on the double, so a
  // huge value can't overflow in the cast.
  return static_cast<int32_t>(std::clamp<double>(remaining.TotalHours() * ToDoHCRefreshCostPerHour, 1, INT32_MAX));
}

bool JigsawAndRaffleEvent::DoShowEventBoardAlert() const {
  const JigsawData& jigsaw = SaveData().JigsawData;
  // A badge that was seen outweighs every reason below until the flag is reset.
  if (jigsaw.HasSeenAttentionBadgeForCurrentState) return false;
  // Only 0 means that a story is ready; -1, for none left, raises no alert.
  return RewardsUntilYarn() == 0 || CanAffordJigsawCell() || !jigsaw.HasOpenedTodo ||
         (HasRaffleStarted() && _raffleManager->ShouldShowRaffleAttention());
}

std::vector<NotificationData> JigsawAndRaffleEvent::GetNextNotification() {
  const std::vector<std::string>& keys = _todoRefreshNotificationLocStringIDs;
  const DateTime refresh = GetContainer().Get<EventTodoListManager>().GetSoonestRefreshTime();
  // A refresh that comes at or after the end isn't announced. The check for keys also keeps the
  // random pick below from an empty list.
  if (refresh >= GetEndTime() || keys.empty()) return {};
  const std::string& key = keys[Random::Shared().Next(static_cast<int32_t>(keys.size()))];
  // Time is a span in seconds from now, not a point in time.
  return {{.Time = static_cast<int32_t>((refresh - _timeManager->GetTime()).TotalSeconds()),
           .Message = GetContainer().Get<ILocalisationManager>().GetString(key)}};
}
