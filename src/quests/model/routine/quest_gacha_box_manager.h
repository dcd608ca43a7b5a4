#pragma once
#include <array>
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "content/rows/rewards/material_gacha_box_data.h"
#include "content/rows/rewards/reward_bundle_item.h"
#include "engine/core/run/callback.h"
#include "engine/core/run/container.h"
#include "engine/core/run/event.h"

struct ComputerData;
class DatabaseManager;
struct EmailEntry;
class IRewardManager;
class QuestInstance;
class TaskManager;
class UnlockManager;

// The chest on the computer, which answered requests fill with stars.
//
//   _boxManager.OnBoxChanged.Add<&EmailGachaBoxDisplay::Draw>(*this);
//   if (_boxManager.CanClaimBox()) _boxManager.ClaimBox();
class QuestGachaBoxManager : public Tracked {
 public:
  // Every player's first boxes; later ones are drawn by weight.
  static constexpr std::array<std::string_view, 4> ForcedBoxList = {"BUNDLE_WoodGachaBox01", "SILVER_CHEST",
                                                                    "GOLD_CHEST", "PLAT_CHEST"};

  explicit QuestGachaBoxManager(Container& container);

  Event<> OnBoxChanged;  // the box, or its stars

  void Initialize();  // once the saved game is in place

  bool IsQuestGachaUnlocked() const;
  const std::string& CurrentBoxID() const;
  int32_t CurrentStars() const;  // may be more than the box asks for
  int32_t BoxesGenerated() const;
  Maybe<const MaterialGachaBoxData> GetCurrentBox() const;

  RewardBundleItem GetReward() const;  // what it is opened as

  bool CanClaimBox() const;
  void ClaimBox();  // whether it is full or not
  void RandomSelectBox();

 private:
  void HandleEntryClaimed(const QuestInstance& quest, const EmailEntry& entry);
  void SelectBox(std::string_view id);
  void SetQuestStars(const std::vector<std::string>& words, const Callback<>& onDone);
  void SetQuestGacha(const std::vector<std::string>& words, const Callback<>& onDone);

  IRewardManager& _rewardManager;
  TaskManager& _taskManager;
  ComputerData& _computerData;
  DatabaseManager& _databaseManager;
  UnlockManager& _unlockManager;
};
