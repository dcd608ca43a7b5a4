/*
 * Gives quest tests short names for the managers and a way to play quests without opening the
 * computer. Answer does the newest letter's task as one deed, claims the letter, then ends the
 * quest or activates the next letter; Finish repeats this until the quest is gone.
 */
#pragma once
#include "content/tables/database_manager.h"
#include "quests/model/letters/email_chain_manager.h"
#include "quests/model/letters/email_claim_manager.h"
#include "quests/model/letters/i_quest_manager.h"
#include "tests/game/dogs/dog_life_fixture.h"

// The quests of the real game, answered without the computer.
class QuestTest : public DogLifeTest {
 protected:
  void LoadVillage() {
    LoadGame("mack");
    LoadGame("village");
  }

  static ComputerData& Saved() { return Get<GameServerData>().ComputerData; }
  static DatabaseManager& Tables() { return Get<DatabaseManager>(); }
  static IQuestManager& Quests() { return Get<IQuestManager>(); }
  static EmailChainManager& Chains() { return Get<EmailChainManager>(); }
  // Wraps bare rows in the envelope that ReadText is given elsewhere, so callers pass just objects
  // separated by commas.
  static void SetRows(DatabaseTableBase& table, const std::string& rows) {
    table.ReadText(R"({"DataValid": true, "_items": [)" + rows + "]}");
  }

  // Returns copies of the IDs, so a caller can delete quests while it loops over them.
  static std::vector<std::string> QuestIDs() {
    std::vector<std::string> ids;
    for (const auto& quest : Quests().ActiveQuests()) ids.push_back(quest->ID);
    return ids;
  }
  // Sizes cannot be negative, so a sum of zero proves that all five lists are empty.
  static std::size_t SavedRecords() {
    return Saved().QuestInstances.size() + Saved().EmailChains.size() + Saved().EmailEntries.size() +
           Saved().ActiveTasks.size() + Saved().GeneratedCharacters.size();
  }

  // Does what the newest letter asks, claims it and goes on to the next, or ends the quest.
  static void Answer(const std::string& questID) {
    const auto quest = Quests().GetPreloadedQuestByID(questID);
    ASSERT_TRUE(quest) << questID;
    // A letter without a task goes straight to the claim.
    if (const auto task = Quests().GetTaskForLoadedQuest(questID))
      Get<InteractionEventManager>().ObserveInteraction(task->EventID, task->EventCount);
    Get<EmailClaimManager>().ClaimAndCompleteEntry(quest, Chains().GetCurrentEntryForChain(quest->ChainID));
    if (Chains().IsEmailChainCompleted(quest->ChainID))
      Quests().DeleteQuest(questID, true);
    else
      Chains().ActivateNextEntry(quest->ChainID);
  }
  static void Finish(const std::string& questID) {
    // The limit of ten ends the loop even if a quest never finishes.
    for (int letters = 0; letters < 10 && Quests().GetPreloadedQuestByID(questID); ++letters) Answer(questID);
  }
};
