#pragma once
#include <optional>

#include "engine/scene/files/references.h"
#include "events/common/controller/festive_event.h"
#include "events/jigsaw/model/jigsaw_and_raffle_save_data.h"
#include "events/jigsaw/model/jigsaw_and_raffle_tuning_data.h"
#include "shop/model/events/shop_event_overrides.h"

class EventTodoController;
class RaffleManager;

// A to-do list earns coupons, which uncover a picture cell by cell or buy tickets of a raffle. The n-th cell that is
// bought pays the n-th reward, whichever cell it is; some rewards bring a story. Cells count row by row from the top
// left.
class JigsawAndRaffleEvent : public FestiveEvent<JigsawAndRaffleTuningData, JigsawAndRaffleSaveData>,
                             public IProvideEventTodoData {
 public:
  static constexpr const char *DefaultGuidanceAvatarID = "AVATAR_JIGSAW_TUTORIAL",
                              *DefaultGuidanceEndAvatarID = "AVATAR_JIGSAW_GENERIC_END",
                              *DefaultEventRaffleUIScene = "EventRaffleUI", *DefaultEventTodosUIScene = "EventTodosUI";

  // What its scene file says. A name that has a default gets it when it is left empty.
  std::string GuidanceAvatarID, EventRaffleUIScene, EventTodosUIScene;
  SpriteRef JigsawImage, JigsawCurrencySprite;
  std::vector<SpriteRef> JigsawCoverArray;
  Color CurrencyColor{0, 0, 0, 1}, CurrencyAvailableColor{0, 1, 0, 1}, CurrencyUnavailableColor{1, 0, 0, 1},
      CellDivisionColor{1, 1, 1, 1};
  Vector2Int JigsawSegments{5, 4};
  std::vector<int32_t> JigsawCellCosts;
  std::string DogBlogReward, DogBlogRewardBundle;  // the post of the finished picture

  int32_t CellCount() const { return JigsawSegments.x * JigsawSegments.y; }
  const std::vector<RewardBundleItem>& ActualCellRewards() const;
  Maybe<const RewardBundleItem> GetReward(int32_t index) const;  // none beyond the last
  Maybe<const RewardBundleItem> FinalReward() const;
  static RewardBundleItem GetFallbackReward(int32_t index);  // what could stand in for an outfit; cells don't use it
  bool CanAffordJigsawCell() const;
  bool AreTicketsNeeded() const;  // coupons still have a use

  bool HasYarns() const { return !TuningData().JigsawTuningData.YarnLookupForRewardIndex.empty(); }
  Maybe<const RewardYarn> NextUnplayedStory() const;
  int32_t RewardsUntilYarn() const;  // cells to buy before it can be played; -1 without one

  bool IsRaffleDisabled() const { return TuningData().RaffleTuningData.Disabled; }
  DateTime GetRaffleStartTime() const;
  bool HasRaffleStarted() const { return GetRaffleStartTime() <= _timeManager->GetTime(); }
  void ShowRaffle();

  const EventTodoListConfig& GetEventTodoListConfig() const override { return TuningData().EventTodoListTuningData; }
  EventTodoListSaveData& GetEventTodoListSaveData() const override { return SaveData().TodoSave; }
  int32_t GetToDoHCRefreshCostForTimeRemaining(TimeSpan remaining) const;
  void ShowTodos();

  void SetAttentionBadgeStatusUnseen() { SaveData().JigsawData.HasSeenAttentionBadgeForCurrentState = false; }
  bool DoShowEventBoardAlert() const override;
  std::vector<NotificationData> GetNextNotification() override;

  const Tracked& Run() const { return _run.value(); }  // an owner for what lasts while the event runs in this scene

  void Initialise(Container& container) override;
  void LoadFromServerData(std::string_view data, Callback<> onComplete) override;
  void InitialiseFresh(Callback<> onComplete) override;
  void ForceEnd(Callback<> onComplete) override;
  void OnDestroy() override { CloseWindows(); }

 private:
  struct Running : Tracked {};

  void RepairRaffleData();
  void FirstEnterState(LTEventState state, Callback<> onComplete) override;
  void RecordFallbacks();

  void AwakeState(LTEventState state) override;
  void JoinScene();
  void RegisterOnBoard();
  void AwardCoupons(int32_t tokens);
  void LeaveScene();
  void CloseWindows();
  void Finish();

  bool ShouldShowEventEndGuidance = true;
  std::string GuidanceEndAvatarID;
  std::vector<std::string> _todoRefreshNotificationLocStringIDs;
  float ToDoHCRefreshCostPerHour = 0;
  std::vector<RewardBundleItem> CellRewards;

  Maybe<RaffleManager> _raffleManager;
  Maybe<EventTodoController> _todoController;
  ShopEventOverrides _shopOverrides;
  std::optional<Running> _run;
  Handle<ControllerBase> _raffleWindow;

  DESCRIBE_MORE(FestiveEvent, GuidanceAvatarID, ShouldShowEventEndGuidance, GuidanceEndAvatarID, EventRaffleUIScene,
                EventTodosUIScene, _todoRefreshNotificationLocStringIDs, ToDoHCRefreshCostPerHour, JigsawImage,
                JigsawCoverArray, JigsawCurrencySprite, CurrencyColor, CurrencyAvailableColor, CurrencyUnavailableColor,
                CellDivisionColor, JigsawSegments, JigsawCellCosts, CellRewards, DogBlogReward, DogBlogRewardBundle)
};
