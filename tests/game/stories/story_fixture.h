#pragma once
#include "app/state/game_local_data.h"
#include "app/state/game_server_data.h"
#include "engine/outside/files.h"
#include "quests/model/interaction_event_manager.h"
#include "tests/game/game_fixture.h"

// Stories in the real game, in long frames. Mack has moved in and told two.
class StoryTest : public GameTest, public Tracked {
 protected:
  StoryTest() {
    Play("step 100", "load tests/data/games/mack.json");
    Scenes::OnLoaded.Add(*this, [this](Scene& scene) {
      if (scene.Name() != "DogInteractionScene") return;
      scene.GetContainer().Get<InteractionEventManager>().OnEventObserved.Add(
          *this, [this](std::string_view id, int32_t) { Deeds.emplace_back(id); });
    });
  }

  // The script Own stands in for the game's stories; it isn't checked.
  void Write(const std::string& script) {
    Files::Write(Folder + "/stories/Own.story", script);
    Play("stories " + (Stories = Folder + "/stories"));
  }
  // These lines, as Mack's next story.
  void BeginStory(const std::string& lines) {
    Write("scene MackC1P2\n  " + Replace(lines, "\n", "\n  ") + "\n  [CloseDialogue]\n");
    Play("story MackC1P2");
  }

  static GameServerData& State() { return Get<GameServerData>(); }
  static DogModel& Dog(std::string_view id = "DOG001") { return *Existing(State().DogData.GetDog(id).get()); }

  std::vector<std::string> Logged(LogLevel level) const {
    std::vector<std::string> texts;
    for (const LogLine& line : Log->Lines())
      if (line.level == level) texts.push_back(line.text);
    return texts;
  }
  // What scripts have said with Debug().
  std::vector<std::string> Said() const {
    constexpr std::string_view Before = "#YARN# <color=cyan>", After = "</color>";
    std::vector<std::string> said;
    for (const std::string& text : Logged(LogLevel::Plain))
      if (text.starts_with(Before))
        said.push_back(text.substr(Before.size(), text.size() - Before.size() - After.size()));
    return said;
  }

  std::vector<std::string> Deeds;  // reported on the stage
};
