/*
 * Lists the active quests and reports interactions that may move them on. A quest's line is put
 * together from the quest itself, the current entry of its chain and its loaded task.
 */
#include "engine/core/log/errors.h"
#include "engine/scene/objects/scene.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/letters/email_chain_manager.h"
#include "quests/model/letters/i_quest_manager.h"
#include "tools/drive/script.h"

namespace {

std::string ListQuests(const Words&) {
  Container& scene = Scenes::Current().GetContainer();
  std::string text;
  for (const auto& quest : scene.Get<IQuestManager>().ActiveQuests()) {
    text += quest->ID + " from " + quest->CharID;
    // A quest without a current entry is still listed, only without the entry's ID and rewards; a
    // missing task is left out likewise.
    if (const auto entry = scene.Get<EmailChainManager>().GetCurrentEntryForChain(quest->ChainID)) {
      text += " at " + entry->EmailEntryID;
      for (const RewardBundleItem& reward : entry->Rewards) text += " " + reward.ToString();
    }
    // With 2 of 5 PET_ANY observed, this adds " for PET_ANY 2/5".
    if (const auto task = scene.Get<IQuestManager>().GetTaskForLoadedQuest(quest->ID))
      text += Format(" for {0} {1}/{2}", {task->EventID, task->ObservedCount, task->EventCount});
    text += "\n";
  }
  return text;
}

void ReportDeed(const Words& words) {
  // The count may be left out: PET_ANY alone reports 1, PET_ANY 5 reports 5, and PET_ANY x is
  // refused before anything is reported.
  const auto count = words.size() > 1 ? ParseInt(words[1]) : 1;
  if (!count) throw InvalidOperationError(words[1] + " is no number");
  Scenes::Current().GetContainer().Get<InteractionEventManager>().ObserveInteraction(words[0], *count);
}

void AddQuestLines(Script& script) {
  script.Add("quests", "", "the quests under way, with what they pay and what they wait for", ListQuests);
  script.Add("deed", "ID [COUNT]", "reports an interaction as if the player had done it: PET_ANY 5", ReportDeed);
}
const Script::Lines questLines(AddQuestLines);

}  // namespace
