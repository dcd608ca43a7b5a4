#pragma once
#include <optional>

#include "economy/model/rewards/i_reward_handler.h"
#include "events/bakeoff/model/cinnamon_bun_save_data.h"
#include "events/bakeoff/model/i_cinnamon_model_data.h"
#include "events/common/controller/festive_event.h"
#include "shop/model/events/shop_event_overrides.h"

class DogModel;
class InventoryItem;
struct ILeftPanelButton;
struct IRecipeStub;
struct Recipe;

// The bake-off. Cinnamon is delivered by the clock, buns that the dogs are given earn points, and points climb a track
// of rewards, along which Tobin runs by the clock too. The zurude pass adds a second reward to every tier.
//
// Its end has three steps: by the clock it IsOver; once the player is in the sanctuary, it MayEndHere; then it is
// Ended: what was won is paid, it leaves the scene, and Tobin tells how the race went.
//
// Its rules are in cinnamon_bun_event_rules.cpp; how it joins and leaves a scene is in cinnamon_bun_event.cpp.
class CinnamonBunEvent : public FestiveEvent<CinnamonBunTuningData, CinnamonBunSaveData>,
                         public ICinnamonModelData,
                         public IRewardHandler {
 public:
  std::string FirstQuestID;
  std::string GuidanceAvatarID = "AVATAR_CINNAMON_BUN_TUTORIAL";
  const std::string& GetMilestoneUnlockedByEvent() const { return _milestoneUnlockedByEvent; }
  const std::string& DeliveryIngredientID() const { return _deliveryIngredientID; }

  const ConfigurationDetails& Configuration() const override { return TuningData().Configuration; }
  DateTime GetStartTime() const override { return LTEvent::GetStartTime(); }
  DateTime GetEndTime() const override { return LTEvent::GetEndTime(); }
  bool IsEventActive() const override { return LTEvent::IsEventActive(); }
  bool IsStarted() const override { return _isStarted; }
  bool ZurudePassPurchased() const override { return SaveData().ZurudePassPurchased; }

  // Points.
  int32_t EventPoints() const override { return SaveData().EventPoints; }
  void SetEventPoints(int32_t points);
  void AddEventPoints(int32_t gain) { SetEventPoints(ToInt(static_cast<double>(EventPoints()) + gain)); }
  std::vector<EventActionScore> ScoresByLevel() const;  // the least valuable treat first
  int32_t GetGainForScore(const EventActionScore& row) const;
  bool TryHandleReward(const RewardBundleItem& rewardItem,
                       const std::optional<RewardDisplayParams>& rewardDisplayParams,
                       const Callback<>& onRewardedCallback) override;

  // The track.
  const std::vector<EventRewardTier>& Rewards() const override { return TuningData().Rewards; }
  Maybe<const EventRewardTier> GetClampedNode(int32_t index) const;
  int32_t CurrentNode() const override { return std::min(CountReached(), LastNode()); }
  int32_t HighestCompletedNode() const override { return CountReached() - 1; }
  int32_t FirstUnclaimedNode() const override;
  float ProgressToNextNode() const override;
  bool AllRewardsCompleted() const override { return CurrentNode() >= LastNode(); }
  bool IsOver() const { return GetRemainingTime() <= TimeSpan(); }  // by the clock
  // The tiers that are paid at the end: whoever is on the way to the last one gets that too.
  int32_t CountWon() const { return AllRewardsCompleted() ? LastNode() + 1 : CurrentNode(); }

  // Its rewards.
  bool IsRewardClaimed(int32_t tier) const override { return IsMarked(SaveData().ClaimedRewards, tier); }
  bool IsBonusRewardClaimed(int32_t tier) const override { return IsMarked(SaveData().ClaimedBonusRewards, tier); }
  bool HasUnclaimedRewards() const override;
  bool ClaimReward(int32_t tier, Vector3 positionOverride, bool supressChests) override;
  bool ClaimBonusReward(int32_t tier, Vector3 positionOverride, bool supressChests);
  void GiveAllOutstandingRewards();

  // The race.
  int32_t GetMaxEventScore() const;
  float FractionOfTimeElapsed() const override;
  int32_t TobinCurrentScore() const;
  int32_t GetSecondsUntilTobinOvertakes() const;  // -1 when he has, or never will

  // Deliveries.
  TimeSpan TimeTillNextDelivery() const override;
  int32_t NextDeliveryAmount() const override;
  void ClaimCinnamon() override;

  // What asks for the player.
  bool ShowAlert() const override;
  bool ShouldShowAlert() const { return ShowAlert(); }
  bool DoShowEventBoardAlert() const override { return _isStarted && !SaveData().OpenedMenu; }
  std::vector<NotificationData> GetNextNotification() override;

  void ShowEventPanel();
  void ShowEndEventPurchase(std::string messageKey, Callback<> onClosed = {}, Callback<> onShown = {});
  void ForceEnd(Callback<> onComplete) override;

  void OnUpdate() override;
  void OnDestroy() override;

 private:
  // Rules.
  void HandleItemGiven(DogModel& dog, const InventoryItem& item, float loyaltyGain);
  float PointFactor() const;
  void ShowGain(int32_t gain, Vector2 at) const;
  int32_t LastNode() const { return static_cast<int32_t>(Rewards().size()) - 1; }
  int32_t CountReached() const;
  bool IsMarked(const std::deque<bool>& marks, int32_t tier) const;
  void SizeClaims();
  bool MarkClaimed(std::deque<bool>& claims, int32_t tier);
  void Pay(const RewardBundleItem& reward, Vector3 positionOverride, bool supressChests) const;
  bool IsTooLateFor(const RewardBundleItem& reward) const;
  void ApplyFallbacks();
  Maybe<const DeliverySequenceStep> CurrentDelivery() const;

  // States.
  void FirstEnterState(LTEventState state, Callback<> onComplete) override;
  void AwakeState(LTEventState state) override;
  bool MayEndHere() const override;
  void ShowFoodDesires(bool areShown) const;

  // In each scene from the start on.
  void StartEvent();
  void AddHudButton();
  void OpenShopAndKitchen();
  IRecipeStub& CreateRecipeCard(const Recipe& recipe, Object& parent) const;
  void RemoveIngredient() const;
  void CheckPassOffers();

  // The end.
  void EndEvent(Callback<> onComplete);
  Task RunEndSteps(Callback<> onComplete);
  void LeaveScene();
  void CloseShopAndKitchen();
  void ShowVerdict(const Callback<>& onComplete);

  std::string _pointsID = "EVENT_POINT";
  std::string _buffToEnd = "BUFF_DoubleCinnamonPoints";
  std::string _milestoneUnlockedByEvent;  // from the first opening of its window on
  std::vector<std::string> _unlockedRecipeIDs;
  std::string _deliveryIngredientID;
  std::vector<std::string> _tobinLeadingNotificationLocIDs, _deliveryReadyNotificationLocIDs;
  std::string AvatarWin = "AVATAR_CINNAMON_EVENT_WIN", AvatarLose = "AVATAR_CINNAMON_EVENT_LOSE";

  bool _isStarted = false, _ending = false;
  mutable bool _hasWarnedOfDeliveries = false;
  Handle<ILeftPanelButton> _leftPanelButton;
  Handle<ControllerBase> _masterController, _endPurchaseController;
  ShopEventOverrides _shopOverrides;
  DESCRIBE_MORE(FestiveEvent, _pointsID, _buffToEnd, _milestoneUnlockedByEvent, FirstQuestID, _unlockedRecipeIDs,
                _deliveryIngredientID, GuidanceAvatarID, _tobinLeadingNotificationLocIDs,
                _deliveryReadyNotificationLocIDs, AvatarWin, AvatarLose)
};
