/*
 * Leads a stream through entering, warm-up, play and end, and throws when one of these steps comes
 * out of turn. Alongside, it keeps IfCutOff in the save up to date with what the player is due if
 * the program stops: first the price they paid, then the prizes for the stars reached, and nothing
 * after a failure or once they have left. SettleCutOffStream pays out what was found there,
 * through the same Pay as an ordinary win.
 */
#include "livestream/model/live_stream_manager.h"

#include "app/state/game_server_data.h"
#include "app/state/persistence_manager.h"
#include "app/time/time_manager.h"
#include "content/tables/constants_manager.h"
#include "economy/model/inventory_manager.h"
#include "livestream/model/play/live_stream_reward_calculator.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"
#include "services/model/achievements/leaderboard_manager.h"

namespace {

std::vector<InventoryItem> PriceOf(const LiveStreamDataInstance& stream) {
  std::vector<InventoryItem> items;
  // The quantity comes from the config and not from the chosen item: two toys at 3 per slot cost 3
  // of each. Selected must be filled by now, as value() throws without it.
  for (const InventoryItem& toy : stream.Selected.value().SelectedToys)
    items.push_back(toy.WithQuantity(stream.Config.ItemsRequiredPerToySlot));
  for (const InventoryItem& treat : stream.Selected->SelectedFood)
    items.push_back(treat.WithQuantity(stream.Config.ItemsRequiredPerFoodSlot));
  return items;
}

}  // namespace

LiveStreamManager::LiveStreamManager(Container& container)
    : _persister(container.Get<LiveStreamScenePersister>()),
      _gameServerData(container.Get<GameServerData>()),
      _inventory(container.Get<InventoryManager>()),
      _leaderboardManager(container.Get<LeaderboardManager>()),
      _persistenceManager(container.Get<PersistenceManager>()),
      _interactionEvents(container.Get<InteractionEventManager>()),
      _timeManager(container.Get<TimeManager>()),
      _constants(container.Get<ConstantsManager>()) {}

void LiveStreamManager::EnterStream(LiveStreamRef stream) {
  if (_isStreamRunning) throw InvalidOperationError("Tried to queue stream while stream running");
  // Worked out before anything changes, so a stream without a selection throws while the inventory
  // and the flags are still as they were.
  const std::vector<InventoryItem> price = PriceOf(*stream);
  SetLiveStreamInstance(stream);
  _isStreamQueued = true;
  _warmedUp = false;
  _inventory.RemoveItems(price);
  // The items have just left the inventory, so they are noted here to be given back if the stream
  // is cut off.
  _gameServerData.LiveStreamData.IfCutOff = {.Items = price};
  OnStreamEntering(stream);
}

void LiveStreamManager::WarmupStream() {
  if (_isStreamQueued) throw InvalidOperationError("Tried to warmup stream while stream queued");
  if (_isStreamRunning) throw InvalidOperationError("Tried to warmup stream while stream running");
  _warmedUp = true;
  // The price is saved before listeners hear that the stream is ready.
  KeepPrice();
  OnStreamReady(LiveStreamInstance());
}

void LiveStreamManager::KeepPrice() {
  _gameServerData.LiveStreamData.IfCutOff = {.Items = PriceOf(Current())};
  _gameServerData.SaveState(false);
}

void LiveStreamManager::StartStream() {
  if (_isStreamRunning) throw InvalidOperationError("Stream already running");
  if (!_warmedUp) throw InvalidOperationError("Stream must be warmed up before starting");
  if (_isStreamQueued) throw InvalidOperationError("Tried to start stream while stream queued");
  // A warm-up is good for one start; the next stream needs its own.
  _warmedUp = false;
  _isStreamRunning = true;
  OnStreamStarted(LiveStreamInstance());
}

void LiveStreamManager::KeepWin(const LiveStreamResult& result) {
  std::vector<InventoryItem> firstChoices;
  // The player hasn't chosen yet, so the first item of each prize stands in for their choice. This
  // relies on each prize having at least one.
  for (const RewardedThread& prize : DrawPrizes(result)) firstChoices.push_back(prize.Items.front());
  _gameServerData.LiveStreamData.IfCutOff = OutcomeOf(result, std::move(firstChoices));
  _persistenceManager.SaveGame();  // a star is worth more than the next save of the loop
}

void LiveStreamManager::EndStream(const LiveStreamResult& result) {
  const LiveStreamDataInstance& stream = *result.Instance;
  // The score is reported for failed streams as well.
  _leaderboardManager.ReportScore(
      stream.IsBoss ? LeaderboardManager::LIVESTREAM_LEADERBOARD_ID : LeaderboardManager::DONATION_LEADERBOARD_ID,
      ToInt(result.Score));
  // Cleared before OnStreamEnded, because EnterStream and WarmupStream throw while a stream runs.
  _isStreamRunning = false;
  // The outcome is saved before the listeners show it. For a failed stream it is empty, which also
  // ends the claim to the price.
  KeepWin(result);
  OnStreamEnded(result, DrawPrizes(result));
  ReportEnd(result);
}

// The same at each call. A failed stream has its first prizes drawn too: the player sees what they have missed.
std::vector<RewardedThread> LiveStreamManager::DrawPrizes(const LiveStreamResult& result) const {
  const LiveStreamDataInstance& stream = *result.Instance;
  const int32_t performance = std::max(result.GetPerformance(), 1);
  return LiveStreamRewardCalculator(_inventory)
      .GetRewardsForStreamCompletion(stream.RewardPool, performance, stream.Seed);
}

void LiveStreamManager::ReportEnd(const LiveStreamResult& result) {
  using namespace InteractionIDs;
  const bool isBoss = result.Instance->IsBoss;
  _interactionEvents.ObserveInteraction(LIVESTREAM_ENDED_ANY, 1);
  // A won boss stream is observed three times, as any, as boss and as boss success; a lost one
  // only the first two.
  _interactionEvents.ObserveInteraction(isBoss ? LIVESTREAM_ENDED_BOSS : LIVESTREAM_ENDED_GRIND, 1);
  if (result.Success())
    _interactionEvents.ObserveInteraction(isBoss ? LIVESTREAM_SUCCESS_BOSS : LIVESTREAM_SUCCESS_GRIND, 1);
}

// Pays what the player has chosen. IfCutOff still holds the saved win afterwards, so ExitStream
// has to follow to empty it.
void LiveStreamManager::GiveRewards(const LiveStreamResult& result, std::vector<InventoryItem> items) {
  Pay(OutcomeOf(result, std::move(items)));
}

LiveStreamData::Outcome LiveStreamManager::OutcomeOf(const LiveStreamResult& result,
                                                     std::vector<InventoryItem> items) const {
  // An empty outcome has no items and level 0, so Pay changes nothing with it.
  if (!result.Success()) return {};
  std::erase_if(items, std::mem_fn(&InventoryItem::IsEmpty));
  if (_doDoubleRewards)
    for (InventoryItem& item : items) item.Quantity *= 2;
  // A boss won at level 3 leads to 4, while a grind stream leaves the level alone.
  const int32_t nextLevel = result.Instance->IsBoss ? result.Instance->Level + 1 : 0;
  return {.Items = std::move(items), .Level = nextLevel, .PowerLevel = result.PowerLevel, .IsWon = true};
}

void LiveStreamManager::Pay(const LiveStreamData::Outcome& outcome) {
  _inventory.AddItems(outcome.Items);
  if (outcome.IsWon) SetLoadTutorialScene(false);
  // The level can only rise here. With the sanctuary at 4, an outcome of 4 or 0 stops at this line
  // with its items already added.
  if (outcome.Level <= _gameServerData.SanctuaryData.Level) return;
  _gameServerData.LiveStreamData.PreviousPowerLevel = outcome.PowerLevel;
  _gameServerData.SanctuaryData.Level = outcome.Level;
}

void LiveStreamManager::ExitStream() {
  _isStreamQueued = false;
  _gameServerData.LiveStreamData.IfCutOff = {};
  OnStreamExiting(LiveStreamInstance());
}

bool LiveStreamManager::SettleCutOffStream() {
  // Takes the outcome out of the data before paying, so a second call finds nothing. A returned
  // price gives false, as only a win sets IsWon.
  const LiveStreamData::Outcome outcome = std::exchange(_gameServerData.LiveStreamData.IfCutOff, {});
  Pay(outcome);
  return outcome.IsWon;
}

bool LiveStreamManager::CanDoubleRewards() const {
  // The minimum level holds for grind streams only, but the limit on doubles below applies to
  // bosses too.
  if (!Current().IsBoss && Current().Level < _constants.Game.LSMinLevelForGrindDouble) return false;
  const auto doubles = static_cast<float>(_gameServerData.LiveStreamData.DoublesInCooldown);
  return IsDoubleWindowOver() || doubles < _constants.Game.LSMaxDoublesInGrindCooldown;
}

void LiveStreamManager::DoubleRewards() {
  LiveStreamData& saved = _gameServerData.LiveStreamData;
  // The first double after the window has passed opens a new one, and the count goes from 0 to 1.
  if (IsDoubleWindowOver()) {
    saved.FirstDoubleInCooldown = _timeManager.GetTime();
    saved.DoublesInCooldown = 0;
  }
  ++saved.DoublesInCooldown;
  _doDoubleRewards = true;
  // A win that is already saved was built before the flag was set, so its items are doubled here.
  // Those that go through GiveRewards are doubled in OutcomeOf.
  for (InventoryItem& item : saved.IfCutOff.Items) item.Quantity *= 2;
  _gameServerData.SaveState(false);
}

bool LiveStreamManager::IsDoubleWindowOver() const {
  const DateTime start = _gameServerData.LiveStreamData.FirstDoubleInCooldown;
  // A window of 60 minutes that began at 12:00 is still open at 13:00 exactly and over after that.
  return _timeManager.GetTime() > start.AddMinutes(_constants.Game.LSDoubleCooldownM);
}

bool LiveStreamManager::LoadTutorialScene() const { return _gameServerData.LiveStreamData.LoadTutorialScene; }

void LiveStreamManager::SetLoadTutorialScene(bool loads) { _gameServerData.LiveStreamData.LoadTutorialScene = loads; }
