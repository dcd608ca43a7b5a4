#pragma once
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "content/rows/quests/task_type_data.h"
#include "content/tables/database_table.h"

// A piece of the e-mail of a generated quest, and whom it suits.
struct IQuestTextSegment {
  std::string Text;  // a text key
  std::vector<std::string> Personalities, Formalities;
};

// What such an e-mail asks for.
struct QuestTextBody : IQuestTextSegment {
  std::string TaskTypeID;  // the interaction ID of the task's type
  DESCRIBE_AS("_text", Text, "_personalities", Personalities, "_formalities", Formalities, "_taskTypeID", TaskTypeID)
};

// How such an e-mail begins or ends.
struct QuestTextAffix : IQuestTextSegment {
  TaskContext Context = TaskContext::Dog;

  void AfterLoad();

 private:
  std::string _contextString;
  DESCRIBE_AS("_text", Text, "_personalities", Personalities, "_formalities", Formalities, "_contextString",
              _contextString)
};

// The pieces of which the e-mails of generated quests are put together. It loads like a table, and
// every answer keeps the order of the file. What it hands out stays valid until it is read again.
class QuestTextDataBlob : public DatabaseTableBase {
 public:
  using Tags = std::span<const std::string>;
  using Bodies = std::vector<const QuestTextBody*>;
  using Affixes = std::vector<const QuestTextAffix*>;

  using DatabaseTableBase::DatabaseTableBase;
  explicit QuestTextDataBlob(std::string_view json);               // for tools, as is the next
  static QuestTextDataBlob FromFile(const std::string& jsonPath);  // a file that isn't there gives no pieces

  // Unlike a table it keeps the pieces of a file that doesn't call itself valid, and this reads such a file anew.
  void EnsureLoaded(Callback<> onLoaded = {});

  int32_t Count() const override { return static_cast<int32_t>(_texts.Bodies.size()); }
  Bodies GetBodiesForTaskType(std::string_view taskTypeID) const;
  // Of the pieces for this task, those that suit the sender in one way at least.
  Bodies GetBodyTextFor(std::string_view taskTypeID, Tags personalities, Tags formalities) const;
  // All pieces for this context, and of those for any the ones that suit the sender.
  Affixes GetPrefixTextFor(TaskContext context, Tags personalities, Tags formalities) const;
  Affixes GetSuffixTextFor(TaskContext context, Tags personalities, Tags formalities) const;

  // The tags in use, each once: in all pieces, or in the bodies for one task.
  std::vector<std::string> GetAllStoredPersonalities() const;
  std::vector<std::string> GetAllStoredFormalities() const;
  std::vector<std::string> GetPersonalitiesForTaskType(std::string_view taskTypeID) const;
  std::vector<std::string> GetFormalitiesForTaskType(std::string_view taskTypeID) const;

 private:
  struct Texts {
    std::vector<QuestTextBody> Bodies;
    std::vector<QuestTextAffix> Prefixes, Suffixes;
    bool DataValid = false;
    DESCRIBE_AS("bodyTexts", Bodies, "prefixTexts", Prefixes, "suffixTexts", Suffixes, "DataValid", DataValid)
  };

  bool ReadRows(std::string_view text, std::size_t leastRows) override;
  std::vector<const IQuestTextSegment*> AllPieces() const;

  Texts _texts;
};
