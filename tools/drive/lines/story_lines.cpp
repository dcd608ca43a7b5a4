#include "content/tables/database_manager.h"
#include "stories/controller/yarn_player.h"
#include "tools/drive/audience.h"
#include "tools/drive/script.h"
#include "tools/drive/stand_in_stories.h"

namespace {

bool RequestStory(const Words& words, const std::optional<StandInStories>& standIns) {
  Container& scene = Scenes::Current().GetContainer();
  YarnPlayer& player = scene.Get<YarnPlayer>();
  // One word is the ID of a DogYarn row; more are a script, its scene and perhaps an event.
  if (words.size() == 1) {
    const auto row = scene.Get<DatabaseManager>().DogYarns.GetItemSynchronous(words[0]);
    if (!row) throw InvalidOperationError("DogYarn has no such row");
    return player.PlayYarn(row->ID, row->DogID);
  }
  const bool isStandIn = standIns && standIns->ScriptWith(words[1]) == words[0];
  return player.PlayYarnForEvent(words.size() > 2 ? words[2] : "", isStandIn ? standIns->BundleID() : "stories",
                                 words[0], words[1]);
}

void AddStoryLines(Script& script) {
  const auto standIns = std::make_shared<std::optional<StandInStories>>();
  script.Add("stories", "real|short|FOLDER",
             "what dogs tell from now on: the packed stories, ones that close at once, or those of a folder",
             [standIns](const Words& words) {
               if (words[0] == "real") return standIns->reset();
               standIns->emplace(words[0] == "short" ? "" : words.From(0));
             });
  script.Add("story", "ID|SCRIPT [SCENE] [EVENT]",
             "leaves the sanctuary for a row of DogYarn, or a scene without a dog",
             [&script, standIns](const Words& words) {
               // A refused story has no stage to wait for, so the command ends here.
               if (!RequestStory(words, *standIns)) throw InvalidOperationError("It was refused");
               Audience(script).WaitForStage();
             });
  script.Add("listen", "[choice]",
             "plays on until the story waits for a tap or a choice, or for a choice alone, and says what it shows",
             [&script](const Words& words) {
               return words.empty() ? Audience(script).Listen() : Audience(script).ListenUntilAChoice();
             });
  script.Add("tell", "[CHOICES] [PICTURES]",
             "plays back to the sanctuary and says what was told; `tell 21 a/b` takes option 2, then 1s, and writes "
             "a/b-01.png ...",
             [&script](const Words& words) {
               // The text is kept until the end, because enter has to run between the story's last
               // words and the command's return.
               const std::string told =
                   Audience(script, words.empty() ? "" : words[0], words.size() > 1 ? words[1] : "").HearOut();
               script.Do("enter");
               return told;
             });
}

const Script::Lines storyLines(AddStoryLines);

}  // namespace
