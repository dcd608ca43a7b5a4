#pragma once
#include <memory>
#include <span>

#include "content/rows/quests/quest_instance.h"
#include "engine/core/run/container.h"
#include "engine/core/run/event.h"
#include "quests/model/letters/email_entry.h"

class EmailEntryManager;
class InteractionEventManager;
class IRewardManager;
class RoutineQuestManager;

// What happens when the player answers an e-mail: it is completed, reported and paid, once.
//
//   _emailClaimManager.ClaimAndCompleteEntry(_questInstance, _currentEmailEntry);
class EmailClaimManager : public Tracked {
 public:
  explicit EmailClaimManager(Container& container);

  Event<const QuestInstance&, const EmailEntry&> OnEntryClaimed;  // after the rewards

  // Does nothing for an entry that is complete.
  void ClaimAndCompleteEntry(std::shared_ptr<QuestInstance> quest, std::shared_ptr<EmailEntry> entry);
  void GiveEmailReward(std::span<RewardBundleItem> rewards, bool buffed);  // each keeps the amount that was paid

 private:
  EmailEntryManager& _emailEntryManager;
  RoutineQuestManager& _routineQuestManager;
  InteractionEventManager& _eventManager;
  IRewardManager& _rewardManager;
};
