#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "content/rows/quests/email_chain.h"
#include "engine/core/run/callback.h"
#include "engine/core/run/container.h"
#include "engine/core/run/event.h"
#include "quests/model/letters/email_entry.h"
#include "quests/model/tasks/task_instance.h"

class DatabaseManager;
class EmailEntryManager;
class TaskGenerator;
class TaskManager;

// The conversations on the computer, and how far each has come. What is looked for and isn't there is null.
//
//   _claims.ClaimAndCompleteEntry(quest, _chains.GetCurrentEntryForChain(quest->ChainID));
//   _chains.ActivateNextEntry(quest->ChainID);
class EmailChainManager : public Tracked {
 public:
  explicit EmailChainManager(Container& container);

  // Nothing in the game raises these yet.
  Event<> OnEmailAdded;
  Event<const EmailChain&, const EmailEntry&> OnEmailRequirementAdded;

  std::shared_ptr<EmailChain> GetEmailChain(std::string_view emailChainID) const;
  void AddChain(std::shared_ptr<EmailChain> chain);
  bool RemoveEmail(std::string_view emailChainID);  // with its entries and their tasks

  // Begins a written conversation, whose first entry runs its lines. One that is under way is left as it is.
  void LoadBespokeEmailChain(std::string id, Callback<std::shared_ptr<EmailChain>> callback = {});
  // Moves on by one entry and runs its lines. At the last entry nothing happens, and onComplete doesn't come.
  void ActivateNextEntry(std::string_view emailChainID, Callback<> onComplete = {});

  std::shared_ptr<EmailEntry> GetEmailEntry(std::string_view id) const;
  std::shared_ptr<EmailEntry> GetCurrentEntryForChain(std::string_view chainID) const;
  std::shared_ptr<TaskInstance> GetCurrentTaskForChain(std::string_view chainID) const;
  std::vector<RewardBundleItem> GetCurrentRewardForChain(std::string_view chainID) const;
  bool IsEmailChainCompleted(std::string_view chainID) const;  // its last entry has been claimed

  bool CheckAllEmailsForAlert() const;  // something can be answered, or is unread
  bool CheckAnyEmailUnread() const;
  void MarkAllChainsRead();

 private:
  std::shared_ptr<EmailChain> BeginChain(std::string_view id);
  bool PopulateBespokeChildren(const EmailChain& chain);

  std::vector<std::shared_ptr<EmailChain>>& _chains;
  DatabaseManager& _databaseManager;
  TaskManager& _taskManager;
  TaskGenerator& _taskGenerator;
  EmailEntryManager& _emailEntryManager;
};
