/*
 * Runs an event in which shop bundles earn points and points open a ladder of rewards. While it is
 * started it is joined to the shop: it listens for bundles, switches bonus points on and loads its
 * shop overrides. A bundle that lifts the points over a rung also schedules the claim window,
 * which is a scene of its own. At the end, the rungs still affordable are claimed, the window is
 * closed and the event completes.
 */
#include "events/zurudebonus/controller/zurude_bonus_event_config.h"

#include "app/commands/command_manager.h"
#include "app/state/game_server_data.h"
#include "economy/model/i_reward_manager.h"
#include "events/zurudebonus/controller/zurude_bonus_reward.h"
#include "shop/model/events/zurude_bonus_manager.h"
#include "shop/model/shop_manager.h"
#include "shop/model/shop_pack_purchase_manager.h"
#include "ui/scenes/i_scene_loader.h"

namespace {
constexpr std::string_view Command = "givezurudepoints";
}

void ZurudeBonusEventConfig::AwakeState(LTEventState state) {
  std::deque<bool>& purchased = SaveData().PurchasedRewards;
  // Only ever grows: 3 saved flags and 5 rewards give two new false ones, while 5 flags and 3
  // rewards stay 5. Claims can therefore index it by any rung.
  purchased.resize(std::max(purchased.size(), TuningData().Rewards.size()));
  if (!GetContainer().Get<ShopManager>().SetupComplete()) return;  // even its end waits for a scene with a shop

  state == LTEventState::Started ? JoinShop() : LeaveShop();
  if (state != LTEventState::Ended) return;
  // Hands out what the player has earned but not claimed, from the first rung on. If claims cost
  // points, each one leaves less for the rungs after it.
  for (int32_t index = 0; index < GetClaimableItemCount(); ++index) TryPurchaseClaimableItem(index);
  _scheduledOpening.Stop();
  CloseClaimPanel();
  Complete();
}

void ZurudeBonusEventConfig::JoinShop() {
  // AwakeState may come here again in the same state; the flag keeps the handlers from being added
  // twice.
  if (std::exchange(_isInShop, true)) return;
  auto& purchases = GetContainer().Get<ShopPackPurchaseManager>();
  purchases.OnShopPackPurchaseSuccessful.Add<&ZurudeBonusEventConfig::HandleBundleGiven>(*this);
  auto& bonus = GetContainer().Get<ZurudeBonusManager>();
  bonus.AreBonusPointsEnabled = true;
  bonus.EndTime = GetEndTime();
  bonus.OnBonusUIRequested.Add<&ZurudeBonusEventConfig::OpenClaimPanel>(*this);
  AddCommand();
  _shopOverrides.LoadFromTuningData(TuningData());
  GetContainer().Get<ShopManager>().LoadOverrides(_shopOverrides, false);
}

// Undoes JoinShop step by step and does nothing if the shop was never joined, so any state other
// than Started may call it.
void ZurudeBonusEventConfig::LeaveShop() {
  if (!std::exchange(_isInShop, false)) return;
  auto& purchases = GetContainer().Get<ShopPackPurchaseManager>();
  purchases.OnShopPackPurchaseSuccessful.Remove<&ZurudeBonusEventConfig::HandleBundleGiven>(*this);
  auto& bonus = GetContainer().Get<ZurudeBonusManager>();
  bonus.AreBonusPointsEnabled = false;
  bonus.OnBonusUIRequested.Remove<&ZurudeBonusEventConfig::OpenClaimPanel>(*this);
  RemoveCommand();
  GetContainer().Get<ShopManager>().UnloadOverrides(_shopOverrides);
}

void ZurudeBonusEventConfig::AddCommand() {
  const auto give = [this](const std::vector<std::string>& words, const Callback<>& onComplete) {
    // A missing or unreadable amount adds nothing, but the command still completes.
    if (const auto amount = words.size() > 1 ? ParseInt(words[1]) : std::nullopt) AddPoints(*amount);
    onComplete();
  };
  _commandManager = &GetContainer().Get<CommandManager>();
  _commandManager->AddCommand(*this, Command, give, "givezurudepoints <amount>");
}

void ZurudeBonusEventConfig::RemoveCommand() {
  if (_commandManager) std::exchange(_commandManager, nullptr)->RemoveCommand(Command);
}

// --- points

int32_t ZurudeBonusEventConfig::Points() const { return GetContainer().Get<GameServerData>().Currencies.ZurudePoints; }

void ZurudeBonusEventConfig::AddPoints(int32_t points) {
  // Read before the change, so that listeners get both the old and the new amount.
  const float before = EventCurrency();
  auto& game = GetContainer().Get<GameServerData>();
  // Added as doubles, because the sum of two large ints could overflow before ToInt sees it.
  game.Currencies.ZurudePoints = ToInt(static_cast<double>(Points()) + points);
  game.SaveState(false);
  OnCurrencyQuantUpdated(before, EventCurrency());
}

void ZurudeBonusEventConfig::HandleBundleGiven(const ShopPackDefinition& pack) {
  const int32_t points = GetContainer().Get<ZurudeBonusManager>().GetPointsForShopPack(&pack);
  // Has to be asked before the points are added. With 80 points, a bundle of 30 and a rung at 100,
  // 80 < 100 <= 110 holds; afterwards 110 < 100 would not. A second bundle during the wait does
  // not start another one.
  if (CheckIfTokensWillMakeItemClaimable(points) && !_scheduledOpening.IsRunning())
    _scheduledOpening = Start(OpenClaimPanelLater());
  AddPoints(points);
}

bool ZurudeBonusEventConfig::CheckIfTokensWillMakeItemClaimable(int32_t tokens) const {
  // Widened to 64 bits so that points + tokens cannot overflow.
  const int64_t points = Points();
  return std::ranges::any_of(TuningData().Rewards, [=](const EventReward& rung) {
    return points < rung.Cost && rung.Cost <= points + tokens;
  });
}

// --- the ladder

std::vector<std::unique_ptr<IClaimableReward>> ZurudeBonusEventConfig::GetClaimableItems() const {
  std::vector<std::unique_ptr<IClaimableReward>> rungs;
  for (int32_t index = 0; index < GetClaimableItemCount(); ++index)
    rungs.push_back(std::make_unique<ZurudeBonusReward>(*this, index));
  return rungs;
}

bool ZurudeBonusEventConfig::CanPurchaseClaimableItem(int32_t index) const {
  // The range is checked first, since the index goes straight into Rewards below.
  if (index < 0 || index >= GetClaimableItemCount()) return false;
  return !IsClaimableItemSoldout(index) && Points() >= TuningData().Rewards[index].Cost;
}

bool ZurudeBonusEventConfig::TryPurchaseClaimableItem(int32_t index) {
  if (!CanPurchaseClaimableItem(index)) return false;
  ClaimReward(index);
  return true;
}

// Price and rung count here and now: a reward may report itself late, never, or once for each thing in it.
void ZurudeBonusEventConfig::ClaimReward(int32_t index) {
  const EventReward& rung = TuningData().Rewards[index];
  LogEventMilestoneAnalytic(index);
  // Marked before the points change and the reward is given, so whatever those calls set off
  // already finds the rung taken.
  SaveData().PurchasedRewards[index] = true;
  if (SubtractSpentPoints) AddPoints(-rung.Cost);
  GetContainer().Get<IRewardManager>().GiveReward(rung.Reward, RewardDisplayParams::DefaultParams());
  OnClaimableItemUpdated(index);
}

// --- the window

Task ZurudeBonusEventConfig::OpenClaimPanelLater() {
  co_await Seconds(_secondsBeforePanelOpen);
  _scheduledOpening = {};  // this is it, and not to be stopped
  OpenClaimPanel();
}

void ZurudeBonusEventConfig::OpenClaimPanel() {
  // Opening by hand replaces a scheduled opening, which would otherwise follow a moment later.
  _scheduledOpening.Stop();
  // Set as soon as loading begins, so a second request while the scene is on its way is ignored.
  if (std::exchange(_sceneOpen, true)) return;
  GetContainer().Get<ISceneLoader>().LoadSceneAdditiveAsync<ICloseRequester>(
      {.SceneName = "ZurudeBonusUI", .ParentContract = UniqueID()},
      {*this, [this](auto view, auto scene) { TakeClaimPanel(view, scene); }});
}

void ZurudeBonusEventConfig::TakeClaimPanel(const Handle<ICloseRequester>& view, const Handle<Scene>& scene) {
  _scene = scene;
  // If loading failed the flag drops back to false, and the window can be asked for again.
  _sceneOpen = static_cast<bool>(scene);
  // The scene is stored above even when it is unwanted, because CloseClaimPanel needs it to
  // unload.
  if (!view || !_isInShop) return CloseClaimPanel();  // the event has ended meanwhile
  view->OnCloseRequested.Add<&ZurudeBonusEventConfig::CloseClaimPanel>(*this);
}

void ZurudeBonusEventConfig::CloseClaimPanel() {
  // Also the case while the scene is still loading; TakeClaimPanel then closes it on arrival if
  // the shop has been left.
  if (!_scene) return;
  // The handle is emptied at once so that a second close cannot unload twice, but _sceneOpen stays
  // true until the unloading is done, which holds back a new opening until then.
  GetContainer().Get<ISceneLoader>().UnloadScene(*std::exchange(_scene, nullptr),
                                                 {*this, [this] { _sceneOpen = false; }});
}
