/*
 * Settles an answered e-mail: its completion lines are started, the claim is reported, the rewards
 * are paid, and only then do listeners hear of it. The entry's own Complete flag is what stops a
 * second payment.
 */
#include "quests/model/letters/email_claim_manager.h"

#include "economy/model/i_reward_manager.h"
#include "engine/core/log/log.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"
#include "quests/model/letters/email_entry_manager.h"
#include "quests/model/routine/routine_quest_manager.h"

EmailClaimManager::EmailClaimManager(Container& container)
    : _emailEntryManager(container.Get<EmailEntryManager>()),
      _routineQuestManager(container.Get<RoutineQuestManager>()),
      _eventManager(container.Get<InteractionEventManager>()),
      _rewardManager(container.Get<IRewardManager>()) {}

void EmailClaimManager::ClaimAndCompleteEntry(std::shared_ptr<QuestInstance> quest, std::shared_ptr<EmailEntry> entry) {
  // Set before anything else runs, so a claim that comes in again from a completion line or a
  // listener returns here.
  if (std::exchange(entry->Complete, true)) return;
  _emailEntryManager.CompleteEntry(entry->EmailEntryID);
  if (entry->IsTaskConnected()) _eventManager.ObserveInteraction(InteractionIDs::EMAIL_TASK_CLAIMED, 1);
  GiveEmailReward(entry->Rewards, quest->Type == QuestType::Routine);
  OnEntryClaimed(*quest, *entry);
}

void EmailClaimManager::GiveEmailReward(std::span<RewardBundleItem> rewards, bool buffed) {
  _eventManager.ObserveInteraction(InteractionIDs::QUEST_COMPLETED_ANY, 1);
  for (RewardBundleItem& reward : rewards) {
    Log::Plain("#Reward# giving rewards from computer controller");
    // Written through the span into the entry itself, so a second buffed call with the same
    // rewards would start from the buffed amount.
    if (buffed) reward.ItemCount = _routineQuestManager.GetBuffedAmount(reward.ItemCount);
    _rewardManager.GiveReward(reward, RewardDisplayParams::DefaultParams());
  }
}
