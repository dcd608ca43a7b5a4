/*
 * Keeps the chains of emails and takes them through their entries one at a time. A chain holds
 * only the IDs of its entries and the position reached; the entries are with the entry manager and
 * their tasks with the task manager, so the queries go from chain to current entry to task or
 * reward. Whatever activates an entry waits for the task tables first.
 */
#include "quests/model/letters/email_chain_manager.h"

#include <algorithm>

#include "app/state/game_server_data.h"
#include "content/tables/database_manager.h"
#include "engine/core/log/log.h"
#include "quests/model/generation/task_generator.h"
#include "quests/model/letters/email_entry_manager.h"
#include "quests/model/tasks/task_manager.h"

EmailChainManager::EmailChainManager(Container& container)
    : _chains(container.Get<GameServerData>().ComputerData.EmailChains),
      _databaseManager(container.Get<DatabaseManager>()),
      _taskManager(container.Get<TaskManager>()),
      _taskGenerator(container.Get<TaskGenerator>()),
      _emailEntryManager(container.Get<EmailEntryManager>()) {}

std::shared_ptr<EmailChain> EmailChainManager::GetEmailChain(std::string_view emailChainID) const {
  const auto found = std::ranges::find(_chains, emailChainID, &EmailChain::ID);
  return found == _chains.end() ? nullptr : *found;
}

// Doesn't look for a chain with the same ID, so the caller has to; BeginChain does it before it
// adds one.
void EmailChainManager::AddChain(std::shared_ptr<EmailChain> chain) { _chains.push_back(std::move(chain)); }

bool EmailChainManager::RemoveEmail(std::string_view emailChainID) {
  const auto chain = GetEmailChain(emailChainID);
  if (!chain) return false;
  // The local pointer keeps the chain alive after it has left the list, so its entry IDs can still
  // be read below.
  std::erase(_chains, chain);
  for (const std::string& entryID : chain->EmailEntries) _emailEntryManager.RemoveEntry(entryID, true);
  return true;
}

// --- An entry arrives only when its lines can attach a task on the spot: until then it could be answered without.

void EmailChainManager::LoadBespokeEmailChain(std::string id, Callback<std::shared_ptr<EmailChain>> callback) {
  _taskGenerator.LoadTables({*this, [=, this] { callback(BeginChain(id)); }});
}

std::shared_ptr<EmailChain> EmailChainManager::BeginChain(std::string_view id) {
  // A chain that is already under way comes back as it is, so loading it twice doesn't start it
  // over.
  if (auto active = GetEmailChain(id)) return active;
  const auto row = _databaseManager.BespokeEmailChains.GetItemSynchronous(id);
  if (!row) return nullptr;
  // A copy, so that progress and the read mark change this chain and not the table's row.
  const auto chain = std::make_shared<EmailChain>(*row);
  // Added before its entries, because RemoveEmail can only undo a chain that it finds in the list.
  AddChain(chain);
  if (PopulateBespokeChildren(*chain)) return chain;
  RemoveEmail(id);
  return nullptr;
}

bool EmailChainManager::PopulateBespokeChildren(const EmailChain& chain) {
  for (const std::string& entryID : chain.EmailEntries) {
    if (!_emailEntryManager.GetOrLoadEntry(entryID)) return false;
    // Comparing addresses picks out the first position itself, even if the same ID stood in the
    // chain again. The first entry is activated before the later ones are loaded; should one of
    // those fail, the caller takes the whole chain back.
    if (&entryID == &chain.EmailEntries.front()) _emailEntryManager.ActivateEntry(entryID);
  }
  return true;
}

void EmailChainManager::ActivateNextEntry(std::string_view emailChainID, Callback<> onComplete) {
  const auto chain = GetEmailChain(emailChainID);
  // With three entries the last position is 2, and from there nothing more happens: onComplete
  // isn't called either.
  if (!chain || chain->LastActivatedPosition() >= chain->EntryCount() - 1) return;
  // The target is fixed when the call is made. Two calls at position 0 both aim for 1; once the
  // tables are there the first moves to 1, and the second finds 1 reached and stops instead of
  // going on to 2. The lower limit of 0 keeps the target a valid index.
  const auto activate = [=, this, next = std::max(chain->LastActivatedPosition() + 1, 0)] {
    if (chain->LastActivatedPosition() >= next) return;  // it was asked twice
    // The position moves first, so that CurrentEntryID in the next line names the new entry.
    chain->SetLastActivatedPosition(next);
    _emailEntryManager.ActivateEntry(chain->CurrentEntryID(), onComplete);
  };
  _taskGenerator.LoadTables({*this, activate});
}

// --- how far they have come

std::shared_ptr<EmailEntry> EmailChainManager::GetEmailEntry(std::string_view id) const {
  return _emailEntryManager.GetEntry(id);
}

std::shared_ptr<EmailEntry> EmailChainManager::GetCurrentEntryForChain(std::string_view chainID) const {
  const auto chain = GetEmailChain(chainID);
  if (!chain) return nullptr;
  // An empty chain has no current entry to ask for, so it is sorted out before CurrentEntryID is
  // called.
  if (chain->EntryCount() > 0) return GetEmailEntry(chain->CurrentEntryID());
  Log::Plain("#Emails# no entries");
  return nullptr;
}

std::shared_ptr<TaskInstance> EmailChainManager::GetCurrentTaskForChain(std::string_view chainID) const {
  const auto entry = GetCurrentEntryForChain(chainID);
  return entry ? _taskManager.GetTaskInstance(entry->TaskID) : nullptr;
}

std::vector<RewardBundleItem> EmailChainManager::GetCurrentRewardForChain(std::string_view chainID) const {
  const auto entry = GetCurrentEntryForChain(chainID);
  return entry ? entry->Rewards : std::vector<RewardBundleItem>();
}

bool EmailChainManager::IsEmailChainCompleted(std::string_view chainID) const {
  const auto chain = GetEmailChain(chainID);
  if (!chain) Log::Warning("Chain " + std::string(chainID) + " is null");
  // Only the last entry counts: it must have been activated and be complete. A chain without
  // entries is not completed either, as it has no last entry to show.
  if (!chain || chain->LastActivatedPosition() != chain->EntryCount() - 1) return false;
  const auto last = GetCurrentEntryForChain(chainID);
  return last && last->Complete;
}

bool EmailChainManager::CheckAllEmailsForAlert() const {
  const auto canBeAnswered = [this](const auto& chain) {
    return chain->EntryCount() > 0 && _emailEntryManager.CheckIfEmailTaskComplete(chain->CurrentEntryID());
  };
  // Unread chains are looked at only when no current entry has its task complete; either is enough
  // for an alert.
  return std::ranges::any_of(_chains, canBeAnswered) || CheckAnyEmailUnread();
}

// Without any chains all_of is true, so nothing counts as unread.
bool EmailChainManager::CheckAnyEmailUnread() const { return !std::ranges::all_of(_chains, &EmailChain::IsRead); }

void EmailChainManager::MarkAllChainsRead() {
  // This settles only half of the alert: a chain whose current task is complete still raises it.
  for (const auto& chain : _chains) chain->IsRead = true;
}
