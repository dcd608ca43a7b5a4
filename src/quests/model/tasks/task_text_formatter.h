#pragma once
#include <memory>
#include <string>
#include <string_view>

#include "engine/core/run/callback.h"
#include "engine/core/run/container.h"

class DatabaseManager;
class DogItemManager;
class GameServerData;
class ILocalisationManager;
class QuestCharacter;
struct TaskInstance;

// Fills in what a text leaves open about a task: how many, for which dog, of what, and who asks.
//
//   _formatter.DescribeTask(task, sender, {*this, [this](std::string text) { _subject->SetText(text); }});
class TaskTextFormatter : public Tracked {
 public:
  static constexpr std::string_view NUMBER_REPLACE = "[N]", SANC_NAME_REPLACE = "[SANC_NAME]", NAME_REPLACE = "[CHR]",
                                    DOG_REPLACE = "[DOG]", TARGET_REPLACE = "[TRG]";

  explicit TaskTextFormatter(Container& container);

  // textID is a key, or the text itself when preLocalised. Without a task nothing is filled in. Sender and task
  // are read inside the call and needn't outlive it.
  void FormatText(std::string_view textID, Maybe<const QuestCharacter> character, Maybe<const TaskInstance> task,
                  Callback<std::string> callback, bool preLocalised = false);

  // What the task asks for, in the words of its type. There is no answer without such a type.
  void DescribeTask(std::shared_ptr<const TaskInstance> task, Maybe<const QuestCharacter> character,
                    Callback<std::string> callback);

  // As the player reads it: a written sender's name is a key, a generated one's stands as it is.
  std::string GetSenderName(const QuestCharacter& character) const;

 private:
  void FormatSender(std::string& text, Maybe<const QuestCharacter> character) const;
  void AquireAndFormatDogStrings(std::string text, const TaskInstance& task, Callback<std::string> callback);
  void AquireAndFormatItemStrings(std::string text, const TaskInstance& task, Callback<std::string> callback);

  DogItemManager& _dogItemManager;
  DatabaseManager& _databaseManager;
  ILocalisationManager& _localisationManager;
  GameServerData& _gameServerData;
};
