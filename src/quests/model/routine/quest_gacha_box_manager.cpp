/*
 * Keeps the current reward box and its stars in the saved computer data. Claimed letters of
 * routine quests add stars; claiming the box gives its reward and then selects the next one, which
 * starts without stars. The number of boxes generated so far decides whether that comes from the
 * fixed list or from a weighted draw over the box table. Two console commands set the stars or the
 * box directly.
 */
#include "quests/model/routine/quest_gacha_box_manager.h"

#include <algorithm>

#include "app/commands/command_manager.h"
#include "app/commands/command_words.h"
#include "app/state/game_server_data.h"
#include "content/tables/database_manager.h"
#include "economy/model/i_reward_manager.h"
#include "quests/model/letters/email_claim_manager.h"
#include "quests/model/tasks/task_manager.h"
#include "quests/model/unlock_manager.h"
#include "utility/values/random_extensions.h"

namespace {

constexpr std::string_view BundlePrefix = "BUNDLE_";  // such a box holds the bundle that the rest of its ID names

}  // namespace

QuestGachaBoxManager::QuestGachaBoxManager(Container& container)
    : _rewardManager(container.Get<IRewardManager>()),
      _taskManager(container.Get<TaskManager>()),
      _computerData(container.Get<GameServerData>().ComputerData),
      _databaseManager(container.Get<DatabaseManager>()),
      _unlockManager(container.Get<UnlockManager>()) {
  container.Get<EmailClaimManager>().OnEntryClaimed.Add<&QuestGachaBoxManager::HandleEntryClaimed>(*this);
  auto& commands = container.Get<CommandManager>();
  commands.AddCommand(*this, "setqueststars", std::bind_front(&QuestGachaBoxManager::SetQuestStars, this),
                      "Sets the number of collected quest stars\nsetQuestStars <star count>");
  commands.AddCommand(*this, "setquestgacha", std::bind_front(&QuestGachaBoxManager::SetQuestGacha, this),
                      "Sets the current gacha box for the quest system\nsetQuestGacha <boxID>");
}

void QuestGachaBoxManager::Initialize() {
  // A saved box is kept along with its stars. A save with no box and a count of 0 gets
  // "BUNDLE_WoodGachaBox01", and the count becomes 1.
  if (CurrentBoxID().empty()) RandomSelectBox();
}

bool QuestGachaBoxManager::IsQuestGachaUnlocked() const { return _unlockManager.IsUnlocked("QUEST_GACHA", false); }
const std::string& QuestGachaBoxManager::CurrentBoxID() const { return _computerData.CurrentBoxID; }
int32_t QuestGachaBoxManager::CurrentStars() const { return _computerData.RewardBoxStars; }
int32_t QuestGachaBoxManager::BoxesGenerated() const { return _computerData.RewardBoxesGenerated; }

Maybe<const MaterialGachaBoxData> QuestGachaBoxManager::GetCurrentBox() const {
  return _databaseManager.MaterialGachaBoxData.GetItemSynchronous(CurrentBoxID());
}

// The task must still be in the TaskManager when the claim is reported, since its difficulty sets
// the number of stars; without it none are given.
void QuestGachaBoxManager::HandleEntryClaimed(const QuestInstance& quest, const EmailEntry& entry) {
  const auto task = _taskManager.GetTaskInstance(entry.TaskID);
  if (!task || quest.Type != QuestType::Routine || !IsQuestGachaUnlocked()) return;
  // Difficulty 0 to 2 earns 1 to 3 stars: 4 stars and a task of difficulty 2 make 7. The 1.0 makes
  // the sum a double, so it cannot overflow an int32_t before ToInt converts it.
  _computerData.RewardBoxStars = ToInt(1.0 + CurrentStars() + task->Difficulty);
  OnBoxChanged();
}

// A box whose ID is not in the table has no star requirement to meet and so cannot be claimed.
bool QuestGachaBoxManager::CanClaimBox() const {
  const auto box = GetCurrentBox();
  return box && CurrentStars() >= box->StarsRequired;
}

RewardBundleItem QuestGachaBoxManager::GetReward() const {
  const std::string& id = CurrentBoxID();
  // "BUNDLE_WoodGachaBox01" gives the bundle "WoodGachaBox01", while "SILVER_CHEST" is given whole
  // as a material gacha. An ID shorter than the prefix is no problem, as substr stops at its end.
  if (EqualsIgnoreCase(id.substr(0, BundlePrefix.size()), BundlePrefix))
    return {id.substr(BundlePrefix.size()), 1, RewardTypes::Bundle};
  return {id, 1, RewardTypes::MaterialGacha};
}

void QuestGachaBoxManager::ClaimBox() {
  const RewardDisplayParams chest{
      .DisplayType = RewardDisplayTypes::PARCEL, .TargetID = "Chest_SkeletonData", .SkinID = "Wood"};
  // Read before RandomSelectBox below, which replaces the ID that the reward is made from.
  const RewardBundleItem reward = GetReward();
  if (reward.RewardType == RewardTypes::Bundle)
    _rewardManager.GiveReward(reward, chest);
  else
    _rewardManager.GiveReward(reward);
  RandomSelectBox();
}

void QuestGachaBoxManager::RandomSelectBox() {
  // Stars beyond what the old box asked for are not carried over.
  _computerData.RewardBoxStars = 0;
  // Counts 0 to 3 index the fixed list, so 2 gives "GOLD_CHEST"; from 4 on the draw decides. A
  // negative count becomes a huge size_t and goes to the draw too.
  if (const auto next = static_cast<std::size_t>(BoxesGenerated()); next < ForcedBoxList.size())
    return SelectBox(ForcedBoxList[next]);
  auto boxes = _databaseManager.MaterialGachaBoxData.GetAllItemsSynchronous();
  if (boxes.empty()) return Log::Warning("Tried to select box from empty box list");
  // A weight of 0 or less keeps a box out of the draw, though the fixed list can still name it.
  std::erase_if(boxes, [](const auto* box) { return box->QuestPickWeight <= 0; });
  if (boxes.empty()) return OnBoxChanged();  // it stays, without its stars
  Random fresh;
  SelectBox(RandomExtensions::WeightedRandom(fresh, boxes, &MaterialGachaBoxData::QuestPickWeight)->ID);
}

void QuestGachaBoxManager::SelectBox(std::string_view id) {
  _computerData.CurrentBoxID = id;
  _computerData.RewardBoxesGenerated = ToInt(BoxesGenerated() + 1.0);
  OnBoxChanged();
}

void QuestGachaBoxManager::SetQuestStars(const std::vector<std::string>& words, const Callback<>& onDone) {
  _computerData.RewardBoxStars = CommandWords::Whole(words, 1);
  OnBoxChanged();
  onDone();
}

// Changes the ID alone: the stars and the count of generated boxes stay, and the ID is not looked
// up in the table.
void QuestGachaBoxManager::SetQuestGacha(const std::vector<std::string>& words, const Callback<>& onDone) {
  _computerData.CurrentBoxID = CommandWords::Word(words, 1);
  OnBoxChanged();
  onDone();
}
