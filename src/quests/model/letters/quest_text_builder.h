#pragma once
#include <cstdint>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "content/rows/quests/quest_character.h"
#include "content/rows/quests/task_type_data.h"
#include "engine/core/run/container.h"

class ILocalisationManager;
class QuestTextDataBlob;

// Chooses the pieces of a generated letter, and joins the pieces of any letter in its sender's manner. The tokens
// that are left are the TaskTextFormatter's.
//
//   _formatter.FormatText(_builder.LocaliseQuestText(entry.TextIDs, sender), &sender, task, show, true);
class QuestTextBuilder : public Tracked {
 public:
  explicit QuestTextBuilder(Container& container);
  QuestTextBuilder(const QuestTextDataBlob& blob, const ILocalisationManager& localisationManager)
      : _blob(blob), _localisationManager(localisationManager) {}

  // The keys of greeting, request and farewell, the same for one seed; none where the catalogue lacks one of them.
  std::optional<std::vector<std::string>> BuildText(const QuestCharacter& character, TaskContext context,
                                                    std::string_view questTypeID, int32_t seed) const;
  std::string LocaliseQuestText(std::span<const std::string> keys, const QuestCharacter& character) const;

 private:
  const QuestTextDataBlob& _blob;
  const ILocalisationManager& _localisationManager;
};
