/*
 * Plays the checklist's window and its button by taps, from the first goal collected to the last.
 * The single test is one continuous story: purse, collected goals and button carry over from step
 * to step and through restarts, so its parts cannot be reordered.
 */
#include "quests/view/checklist/milestone_checklist_view.h"
#include "tests/game/quests/windows/computer_fixture.h"
#include "ui/hud/button_manager.h"

namespace {

using testing::Each;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::Not;

class ChecklistWindow : public QuestWindowTest {
 protected:
  static Handle<Object> Button() { return Scenes::FindObject("GameButtonPanelUI")->FindDeep("MilestoneHUD"); }
  // Needs the button to exist, as the handle is followed without a check.
  static bool IsMarked() { return Button()->Find("Badge")->IsActive(); }
  static std::string States() {  // locked, current, met, paid
    std::string states;
    // Reads what is drawn, not the model. The checks go from paid to met to faded, and the first
    // that fits decides.
    for (const auto& row : Shown("MilestoneChecklistDisplayUI").GetAllInChildren<MilestoneChecklistView>()) {
      const Object& parts = row->Owner();
      states += parts.Find("Collected")->IsActive()  ? '$'
                : parts.Find("Waiting")->IsActive()  ? '!'
                : parts.Get<AlphaGroup>()->Alpha < 1 ? '-'
                                                     : '>';
    }
    return states;
  }
};

TEST_F(ChecklistWindow, GoalsAreCollectedOnceAndTheButtonGoesWithTheLast) {
  Play("enter");
  EXPECT_FALSE(Button());
  Get<ButtonManager>().UnlockButton(ButtonIDs::MILESTONECHECKLIST, true);
  Play("frames 2");
  EXPECT_TRUE(IsMarked());
  LoadVillage();
  Tap("MilestoneHUD");
  EXPECT_EQ(States(), "!>-----");
  EXPECT_THAT(TextsIn(Shown("MilestoneChecklistDisplayUI")), Each(Not(HasSubstr("_"))));
  // DOG2 is not met yet, so its tap must pay nothing, and the second tap on OPENCHECKLIST must not
  // pay again: 5 in all.
  for (const char* goal : {"DOG2", "OPENCHECKLIST", "OPENCHECKLIST"}) Tap(goal, 0.4);
  EXPECT_EQ(States(), "$>-----");
  EXPECT_EQ(Purse().HardCurrency(), 5);
  // The mark stays while the window is open and goes when it is closed.
  EXPECT_TRUE(IsMarked());
  Tap("MainPanel/CloseButton");
  EXPECT_FALSE(IsMarked());

  Restart();
  Play("enter", "command adddog DOG006", "command adddog DOG002");
  for (const char* id : {"TUTORIAL_LIVESTREAM_IN_GAME", "TUTORIAL_CRAFTING_HURRY", "FLAVOURS_FEED", "COLORS_FEED"})
    Get<GameServerData>().TutorialData.CompletedTutorials.push_back(id);
  Tap("MilestoneHUD");
  EXPECT_EQ(States(), "$!!!!!!");
  EXPECT_THAT(Get<GameServerData>().TutorialData.ActiveTutorials, ElementsAre("TUTORIAL_MILESTONECHECKLIST"));
  Play("follow TUTORIAL_MILESTONECHECKLIST");
  EXPECT_TRUE(Scenes::Find("PopupCertificateUI"));
  Play("key Escape", "seconds 1");
  for (const char* goal : {"DOG2", "HOSTLIVESTREAM", "MAKEFURNITURE", "DOG3", "BAKEFLAVOR", "BAKECOLOR"})
    Tap(goal, 0.4);
  // Six more goals at 5 each make 30, with the first 5 that is 35.
  EXPECT_EQ(Purse().HardCurrency(), 35);
  Play("key Escape", "seconds 0.8");
  EXPECT_FALSE(Button());
  // The button must not come back from the save either.
  Restart();
  Play("enter");
  EXPECT_FALSE(Button());
}

}  // namespace
