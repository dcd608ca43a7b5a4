/*
 * Holds the event's rules for points, reward tiers, the race against Tobin, deliveries and
 * notifications. Fed items and point rewards raise the score, and the score decides how many tiers
 * are reached. Claims are marked in the save data before they are paid, so a tier pays each of its
 * two rewards once. Tobin's score is not stored but worked out from the clock, as is the wait for
 * the next delivery. Several methods read the tiers by index and rely on them being in ascending
 * order of ScoreToClaim.
 */
#include "app/state/game_server_data.h"
#include "content/texts/i_localisation_manager.h"
#include "dogs/model/dog_model.h"
#include "economy/model/i_reward_manager.h"
#include "economy/model/inventory_item.h"
#include "engine/core/log/log.h"
#include "engine/scene/drawing/camera.h"
#include "events/bakeoff/controller/cinnamon_bun_event.h"
#include "events/bakeoff/view/interfaces/i_left_panel_button.h"
#include "events/core/lt_event_stat_block.h"
#include "utility/collections/list_extensions.h"
#include "world/model/map_manager.h"

namespace {

constexpr float PointsIntensity = 20;
constexpr int32_t DefaultDeliverySeconds = 3600;

// Both limits are inclusive: a tier at 400 gives 10, one at 401 or 1300 gives 15, and one at 1301
// gives 20.
RewardBundleItem FallbackFor(const EventRewardTier& tier) {
  return {"", tier.ScoreToClaim <= 400 ? 10 : tier.ScoreToClaim <= 1300 ? 15 : 20, RewardTypes::HC};
}

}  // namespace

// --- points

void CinnamonBunEvent::SetEventPoints(int32_t points) {
  SaveData().EventPoints = points;
  // Raised after the total is stored, so that listeners read the new one.
  OnPointsUpdated();
}

// An item's index in this list serves as its level in the analytics, so a changed score in the
// tuning data can shift the levels.
std::vector<EventActionScore> CinnamonBunEvent::ScoresByLevel() const {
  std::vector<EventActionScore> rows;
  for (const EventActionScore& row : TuningData().ActionScores)  // equals keep their order
    rows.insert(std::ranges::upper_bound(rows, row.Score, {}, &EventActionScore::Score), row);
  return rows;
}

float CinnamonBunEvent::PointFactor() const { return 1 + GetContainer().Get<LTEventStatBlock>().PointGainMultiplier; }

// A buff is always worth a point.
int32_t CinnamonBunEvent::GetGainForScore(const EventActionScore& row) const {
  const int32_t gain = ToInt(PointFactor() * static_cast<float>(row.Score));
  // A small buff can vanish in the conversion: a score of 10 at a factor of 1.02 makes 10.2, and
  // if that becomes 10 the gain is raised to 11.
  return gain == row.Score && PointFactor() > 1 ? ToInt(gain + 1.0) : gain;
}

void CinnamonBunEvent::HandleItemGiven(DogModel& dog, const InventoryItem& item, float) {
  const std::vector<EventActionScore> rows = ScoresByLevel();
  const auto row = std::ranges::find(rows, item.ID, &EventActionScore::ItemID);
  if (row == rows.end()) return;
  // The node has to be read before the points are added, or the comparison below could not tell
  // that this item moved the player on.
  const int32_t gain = GetGainForScore(*row), nodeBefore = CurrentNode();
  AddEventPoints(gain);
  if (CurrentNode() != nodeBefore) LogEventActionAnalytic("feed", {{"itemLevel", ToText(row - rows.begin())}});
  if (_leftPanelButton) ShowGain(gain, GetContainer().Get<MapManager>().GetWorldPosition(dog.CurrentPosition()));
}

bool CinnamonBunEvent::TryHandleReward(const RewardBundleItem& rewardItem,
                                       const std::optional<RewardDisplayParams>& rewardDisplayParams,
                                       const Callback<>& onRewardedCallback) {
  // Anything but this event's points is declined with the callback uncalled, so the caller can
  // still deal with it.
  if (rewardItem.RewardType != RewardTypes::EventRelated || rewardItem.ItemID != _pointsID) return false;
  const int32_t gain = ToInt(PointFactor() * static_cast<float>(rewardItem.ItemCount));
  AddEventPoints(gain);
  const bool isShown = !rewardDisplayParams || rewardDisplayParams->DisplayType != RewardDisplayTypes::NONE;
  // The button may be absent; the points are added all the same and only the particles are left
  // out.
  if (isShown && _leftPanelButton) ShowGain(gain, Vector2(Camera::Main()->Owner().Position()));
  onRewardedCallback();
  return true;
}

void CinnamonBunEvent::ShowGain(int32_t gain, Vector2 at) const {
  _leftPanelButton->PlayPointsParticles(PointsIntensity, gain, {at.x, at.y, 0});
}

// --- the track

int32_t CinnamonBunEvent::CountReached() const {
  // The index of the first tier still ahead equals the number reached: with tiers at 100, 200 and
  // 400, 250 points give 2. A score that equals the threshold counts as reached.
  const auto isAhead = [this](const EventRewardTier& tier) { return EventPoints() < tier.ScoreToClaim; };
  return static_cast<int32_t>(std::ranges::find_if(Rewards(), isAhead) - Rewards().begin());
}

Maybe<const EventRewardTier> CinnamonBunEvent::GetClampedNode(int32_t index) const {
  return Rewards().empty() ? nullptr : &Rewards()[std::clamp(index, 0, LastNode())];
}

int32_t CinnamonBunEvent::FirstUnclaimedNode() const {
  // The last tier isn't tested, as it is the answer either way, so the result alone doesn't prove
  // that it is unclaimed.
  for (int32_t tier = 0; tier < LastNode(); ++tier)
    if (!IsRewardClaimed(tier)) return tier;
  return LastNode();
}

float CinnamonBunEvent::ProgressToNextNode() const {
  const int32_t next = CountReached();
  // With all tiers reached there is no next one to measure against, and Rewards()[next] would be
  // out of range.
  if (next > LastNode()) return 0;
  const float from = next == 0 ? 0 : static_cast<float>(Rewards()[next - 1].ScoreToClaim);
  const float way = static_cast<float>(Rewards()[next].ScoreToClaim) - from;
  // With tiers at 100, 200 and 400, 250 points are 50 of the 200 between the last two, so 0.25.
  // Two tiers at the same score would make way zero, hence the test before dividing.
  return way > 0 ? (static_cast<float>(EventPoints()) - from) / way : 0;
}

// --- its rewards

bool CinnamonBunEvent::IsMarked(const std::deque<bool>& marks, int32_t tier) const {
  // The saved marks may be shorter than the tier list; a tier beyond their end counts as unmarked.
  return tier >= 0 && tier <= LastNode() && tier < std::ssize(marks) && marks[tier];
}

bool CinnamonBunEvent::HasUnclaimedRewards() const {
  // Only completed tiers are looked at, and a bonus counts only with the pass, so a player without
  // it isn't alerted to something that can't be claimed.
  for (int32_t tier = HighestCompletedNode(); tier >= 0; --tier)
    if (!IsRewardClaimed(tier) || (ZurudePassPurchased() && !IsBonusRewardClaimed(tier))) return true;
  return false;
}

void CinnamonBunEvent::SizeClaims() {
  // The lists only grow here, so existing marks are kept and new tiers start unclaimed.
  for (std::deque<bool>* claims : {&SaveData().ClaimedRewards, &SaveData().ClaimedBonusRewards})
    if (claims->size() < Rewards().size()) claims->resize(Rewards().size());
}

// The list passed in must be one of the two in the save data, since SizeClaims grows only those
// and the write below relies on it.
bool CinnamonBunEvent::MarkClaimed(std::deque<bool>& claims, int32_t tier) {
  if (tier < 0 || tier > LastNode() || IsMarked(claims, tier)) return false;
  SizeClaims();
  claims[tier] = true;
  return true;
}

// Doesn't check the score, so callers must know that the tier is reached. Marking comes before
// paying, so a listener that claims the same tier again gets false and no second reward.
bool CinnamonBunEvent::ClaimReward(int32_t tier, Vector3 positionOverride, bool supressChests) {
  if (!MarkClaimed(SaveData().ClaimedRewards, tier)) return false;
  Pay(Rewards()[tier].Reward, positionOverride, supressChests);
  OnRewardClaimed(tier);
  LogEventMilestoneAnalytic(tier);
  if (tier == LastNode()) LogEventCompleteAnalytic();
  return true;
}

bool CinnamonBunEvent::ClaimBonusReward(int32_t tier, Vector3 positionOverride, bool supressChests) {
  // The pass is tested first, so that a refused bonus isn't marked and can still be claimed once
  // the pass is bought.
  if (!ZurudePassPurchased() || !MarkClaimed(SaveData().ClaimedBonusRewards, tier)) return false;
  Pay(Rewards()[tier].BonusReward, positionOverride, supressChests);
  OnRewardClaimed(tier);
  LogEventActionAnalytic("collect pass reward", {{"tier", ToText(tier)}});
  return true;
}

void CinnamonBunEvent::Pay(const RewardBundleItem& reward, Vector3 positionOverride, bool supressChests) const {
  // A tier may have no reward in a row; the claim is still marked and announced by the caller.
  if (!EventRewardTier::Exists(reward)) return;
  auto& rewardManager = GetContainer().Get<IRewardManager>();
  // Unless chests are suppressed, this type goes out without display settings, so the position
  // override doesn't apply to it.
  if (reward.RewardType == RewardTypes::MaterialGacha && !supressChests) return rewardManager.GiveReward(reward);
  // A zero vector means that no position was given, which is what GiveAllOutstandingRewards
  // passes.
  RewardDisplayParams display{.ShouldOverridePosition = positionOverride != Vector3(),
                              .OverridePosition = positionOverride};
  if (reward.RewardType == RewardTypes::Bundle) {
    display.DisplayType = RewardDisplayTypes::PARCEL;
    display.TargetID = "Event Parcel_SkeletonData";
    display.SkinID = "04";
  }
  rewardManager.GiveReward(reward, display);
}

// After the race what is only for it would be taken back at once. It waits in case a wrong clock is put right.
bool CinnamonBunEvent::IsTooLateFor(const RewardBundleItem& reward) const {
  return IsOver() && (reward.ItemID == _deliveryIngredientID || reward.ItemID == _buffToEnd);
}

void CinnamonBunEvent::GiveAllOutstandingRewards() {
  // Tiers already marked are refused by the claim methods, as are bonuses without the pass, so a
  // repeated call pays only what is left.
  for (int32_t tier = 0, count = CountWon(); tier < count; ++tier) {
    if (!IsTooLateFor(Rewards()[tier].Reward)) ClaimReward(tier, {}, true);
    if (!IsTooLateFor(Rewards()[tier].BonusReward)) ClaimBonusReward(tier, {}, true);
  }
}

// Gems stand in for an outfit that its dog has got elsewhere. What has been claimed stays as it was paid.
void CinnamonBunEvent::ApplyFallbacks() {
  const DogData& dogs = GetContainer().Get<GameServerData>().DogData;
  const auto apply = [&](RewardBundleItem EventRewardTier::* row, const std::deque<bool>& claims,
                         std::deque<bool>& marks, std::string_view warning) {
    // The marks are saved apart from the claims, so a tier once switched to gems is switched again
    // when the tuning data is loaded afresh.
    marks.resize(Rewards().size());
    for (int32_t index = 0; index <= LastNode(); ++index) {
      EventRewardTier& tier = TuningData().Rewards[index];
      RewardBundleItem& reward = tier.*row;
      if (reward.RewardType != RewardTypes::DogSkin) continue;
      // Claimed tiers are left out because claiming the outfit unlocks it, which would otherwise
      // look like having got it elsewhere.
      if (!IsMarked(claims, index) && dogs.IsUnlockedOrPending(reward.ItemID)) marks[index] = true;
      if (!marks[index]) continue;
      reward = FallbackFor(tier);
      Log::Warning(Format(warning, {index}));
    }
  };
  CinnamonBunSaveData& save = SaveData();
  apply(&EventRewardTier::Reward, save.ClaimedRewards, save.RewardTiersToFallback, "Fallback reward for tier: {0}");
  apply(&EventRewardTier::BonusReward, save.ClaimedBonusRewards, save.BonusRewardTiersToFallback,
        "Fallback bonus reward for tier: {0}");
}

// --- the race

int32_t CinnamonBunEvent::GetMaxEventScore() const {
  return Rewards().empty() ? 0 : std::ranges::max_element(Rewards(), {}, &EventRewardTier::ScoreToClaim)->ScoreToClaim;
}

// He starts with the player, at the pace of a whole run; so who comes late sees him jump to the goal at the end.
float CinnamonBunEvent::FractionOfTimeElapsed() const {
  const DateTime now = _timeManager->GetTime();
  // The second test also keeps an event without length from dividing by zero below.
  if (now >= GetEndTime() || GetEndTime() <= GetStartTime()) return 1;
  // In a ten-day event, a player who starts on day 4 has Tobin at 0.5 on day 9; at the end the
  // line above makes it 1.
  return static_cast<float>((now - SaveData().PlayerStartEventTime.DateTime()).TotalHours() /
                            (GetEndTime() - GetStartTime()).TotalHours());
}

int32_t CinnamonBunEvent::TobinCurrentScore() const {
  const auto most = static_cast<float>(GetMaxEventScore());
  return ToInt(std::min(FractionOfTimeElapsed() * most, most));
}

int32_t CinnamonBunEvent::GetSecondsUntilTobinOvertakes() const {
  const int32_t most = GetMaxEventScore(), tobin = TobinCurrentScore();
  // No overtaking is due once the player has the top score or Tobin is level or ahead; -1 stands
  // for that.
  if (EventPoints() >= most || FractionOfTimeElapsed() >= 1 || tobin >= EventPoints()) return -1;
  const float lead = static_cast<float>(EventPoints() - tobin) / static_cast<float>(most);
  // Tobin needs the whole event for the top score, so a lead of 100 out of 1000 in a ten-day event
  // lasts a tenth of it, 86400 seconds.
  const int32_t seconds = ToInt((GetEndTime() - GetStartTime()).TotalSeconds() * lead);
  return _timeManager->GetTime().AddSeconds(seconds) < GetEndTime() ? seconds : -1;
}

// --- deliveries

Maybe<const DeliverySequenceStep> CinnamonBunEvent::CurrentDelivery() const {
  const std::vector<DeliverySequenceStep>& steps = TuningData().DeliverySequence;
  // Past the end the last step repeats: with 3 steps and 7 deliveries claimed, index 2 is used.
  if (!steps.empty()) return &steps[std::clamp<std::ptrdiff_t>(SaveData().DeliveredSequence, 0, std::ssize(steps) - 1)];
  // This is asked for repeatedly, so the flag keeps the warning to one per event object.
  if (!std::exchange(_hasWarnedOfDeliveries, true))
    Log::Warning("Unable to find CinnamonBun Event DeliverySequence data");
  return nullptr;
}

TimeSpan CinnamonBunEvent::TimeTillNextDelivery() const {
  const auto step = CurrentDelivery();
  // Zero or less means that the delivery is ready, and the value goes on falling until it is
  // claimed.
  return SaveData().LastDeliveryClaimedAt.DateTime().AddSeconds(step ? step->Cooldown : DefaultDeliverySeconds) -
         _timeManager->GetTime();
}

int32_t CinnamonBunEvent::NextDeliveryAmount() const {
  const auto step = CurrentDelivery();
  return step ? step->IngredientCount : 0;
}

// The step is counted first: the reward's save and whoever listens must see the next one.
void CinnamonBunEvent::ClaimCinnamon() {
  if (TimeTillNextDelivery() > TimeSpan()) return;
  // Read before the count goes up, or the player would be given the next step's amount.
  const int32_t amount = NextDeliveryAmount();
  SaveData().LastDeliveryClaimedAt = _timeManager->GetTime();
  ++SaveData().DeliveredSequence;
  GetContainer().Get<IRewardManager>().GiveReward(RewardTypes::Item, _deliveryIngredientID, amount);
  OnTimedRewardClaimed();
  // The count has already gone up, so the first claim is logged as 1.
  LogEventActionAnalytic("cinnamon claim", {{"deliveryIndex", ToText(SaveData().DeliveredSequence)}});
}

// --- what asks for the player

bool CinnamonBunEvent::ShowAlert() const {
  return !SaveData().OpenedMenu || TimeTillNextDelivery() <= TimeSpan() || HasUnclaimedRewards();
}

std::vector<NotificationData> CinnamonBunEvent::GetNextNotification() {
  std::vector<NotificationData> notifications;
  const auto add = [&](int32_t seconds, const std::vector<std::string>& keys) {
    if (keys.empty()) return;
    notifications.push_back(
        {seconds, GetContainer().Get<ILocalisationManager>().GetString(ListExtensions::RandomItem(keys))});
  };
  const int32_t overtaking = GetSecondsUntilTobinOvertakes(), delivery = ToInt(TimeTillNextDelivery().TotalSeconds());
  // Tobin's message is added only if a delivery falls due before he overtakes.
  if (overtaking > 0 && delivery < overtaking) add(overtaking, _tobinLeadingNotificationLocIDs);
  // An overdue delivery is compared as zero, so it still counts while the event has time left.
  if (std::max(delivery, 0) < GetRemainingTime().TotalSeconds()) add(delivery, _deliveryReadyNotificationLocIDs);
  return notifications;
}
