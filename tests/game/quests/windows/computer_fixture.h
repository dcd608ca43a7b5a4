/*
 * Adds to the quest fixture what tests of the quest windows share: taps that wait for the screen
 * to settle, names of the rows and their parts, and the visible texts as lists. Most helpers look
 * at what is on screen, while DoTask goes past it and reports a deed directly.
 */
#pragma once
#include "engine/scene/drawing/label.h"
#include "quests/model/routine/routine_quest_manager.h"
#include "quests/view/computer/email_view.h"
#include "tests/game/quests/quest_fixture.h"
#include "ui/hud/input_controller.h"
#include "ui/scenes/i_scene_loader.h"

// The windows of the quests, played by touches.
class QuestWindowTest : public QuestTest {
 protected:
  using Texts = std::vector<std::string>;

  void Tap(const std::string& path, double seconds = 0.8) { Play("tap " + path, Format("seconds {0}", {seconds})); }
  static Object& Shown(const std::string& path) { return Script::FindShown(path); }
  static bool IsOpen(UIScene ui) { return Get<ISceneLoader>().IsUILoaded(ui); }
  // Skips hidden and empty labels and trims the rest, so a test lists just the words a player
  // could read.
  static Texts TextsIn(const Object& object) {
    Texts texts;
    for (const auto& label : object.GetAllInChildren<Label>())
      if (label->Owner().IsActive() && !label->Text().empty()) texts.emplace_back(Trim(label->Text()));
    return texts;
  }

  static auto& Purse() { return Get<GameServerData>().Currencies; }
  static RoutineQuestManager& Routine() { return Get<RoutineQuestManager>(); }
  // The quest must still be loaded, since its pointer is followed unchecked. Row and Part depend
  // on this too, so they cannot be used once the quest has ended.
  static std::string ChainOf(const std::string& questID) { return Quests().GetPreloadedQuestByID(questID)->ChainID; }
  static std::string Row(const std::string& questID) { return "EmailView(" + ChainOf(questID) + ")"; }
  static std::string Part(const std::string& questID, const std::string& part) {
    return Row(questID) + "/Card/Request/" + part;
  }
  static bool Shows(const std::string& questID, const std::string& part) {
    return Shown(Row(questID)).Find("Card/Request/" + part)->IsActive();
  }
  // From the top; the placeholder is "...".
  static Texts Rows() {
    Texts rows;
    for (const auto& row : Shown("ComputerCanvas").GetAllInChildren<EmailView>())
      if (row->IsActive()) rows.push_back(row->GetQuestInstance() ? row->GetQuestInstance()->ID : "...");
    return rows;
  }
  static Texts Bubbles() { return TextsIn(Shown("Messages")); }
  static Texts Actions() { return TextsIn(Shown("BottomSection")); }

  // Reports the whole count at once but claims nothing; the reply is left to the test.
  static void DoTask(const std::string& questID) {
    const auto task = Quests().GetTaskForLoadedQuest(questID);
    Get<InteractionEventManager>().ObserveInteraction(task->EventID, task->EventCount);
  }
  // From the list and back to it.
  void Reply(const std::string& questID) {
    Tap(Row(questID));
    Tap("ReplyButton", 0.4);
    Tap("TopSection/CloseButton", 0.4);
  }
  // Whatever a test reads after this has come through the save.
  void Reopen() {
    Restart();
    Play("enter");
    Tap("ComputerButton");
  }
};
