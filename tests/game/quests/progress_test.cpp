/*
 * Plays the real game to test two kinds of progress: a box that fills with stars as requests are
 * finished, and a checklist whose goals are met one after another. The box tests finish quests or
 * set stars by command, then compare the manager's state, the rewards paid out and what the widget
 * draws. The checklist test turns the state of every goal into one character, so a whole list is
 * compared as a single string. Each test loads or enters a game before it asks a manager about it.
 */
#include "economy/model/i_reward_manager.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/files/scene_files.h"
#include "quests/model/progress/milestone_checklist_manager.h"
#include "quests/model/routine/quest_gacha_box_manager.h"
#include "tests/game/quests/quest_fixture.h"
#include "ui/hud/hud_features.h"
#include "ui/slots/item_slot.h"

namespace {

using testing::ElementsAre;

class StarBox : public QuestTest {
 protected:
  static QuestGachaBoxManager& Box() { return Get<QuestGachaBoxManager>(); }

  // Copies the canvas, a page and the widget into one another, so the box can be looked at without
  // opening the computer. The widget belongs to the current scene, so a test that loads another
  // game builds a new one afterwards.
  Object& ShowWidget() {
    Object& canvas = Template(Get<SceneFiles>(), "windowCanvas").Copy(*Scenes::Current().Find("ItemSlots"));
    Object& widget =
        Template(Get<SceneFiles>(), "emailGachaBox").Copy(Template(Get<SceneFiles>(), "page").Copy(canvas));
    Play("seconds 0.5");
    return widget;
  }
};

TEST_F(StarBox, OnlyRequestsBringStarsAndOnlyOnceItIsOpen) {
  LoadGame("mack");
  EXPECT_EQ(Box().CurrentBoxID(), "BUNDLE_WoodGachaBox01");
  Play("command loadquest DailyTaskMessage");
  Finish("DailyTaskMessage");
  LoadGame("village");
  Finish("StoryPostman");
  EXPECT_EQ(Box().CurrentStars(), 0);

  // The count stood at zero, so the three stars come from this one request; a story finished just
  // before has added none.
  Play("command attachcustomtask ForcedBake_1 2 PET_ANY 1");
  Finish("ForcedBake");
  EXPECT_EQ(Box().CurrentStars(), 3);
  // With the other quests gone and their chains marked read, no waiting letter can raise the
  // alert. ForcedTidy then fills the box, and the full box is the one reason left.
  for (const std::string& quest : QuestIDs())
    if (quest != "ForcedTidy") Quests().DeleteQuest(quest, true);
  Chains().MarkAllChainsRead();
  EXPECT_FALSE(Get<HudFeatures>().IsAlertDue(ButtonIDs::COMPUTER));
  Finish("ForcedTidy");
  EXPECT_TRUE(Get<HudFeatures>().IsAlertDue(ButtonIDs::COMPUTER)) << "for the full box alone";

  // A full box must survive the restart as the same box: still claimable, and still counted as the
  // first one generated.
  Restart();
  Play("enter");
  EXPECT_TRUE(Box().CanClaimBox());
  EXPECT_EQ(Box().BoxesGenerated(), 1);
}

TEST_F(StarBox, FourBoxesAreFixedAndTheRestGoByWeight) {
  Play("enter");
  std::vector<std::string> paid;
  Get<IRewardManager>().OnRewardBundleItemBeginGiven.Add(*this, [&](const RewardBundleItem& item) {
    if (item.RewardType == RewardTypes::Bundle || item.RewardType == RewardTypes::MaterialGacha)
      paid.push_back(item.ItemID);
  });
  // The stars are set once, yet four claims in a row are expected to pay, and the surplus over a
  // box's size is not carried on to the next.
  Play("command setqueststars 7");
  for (int boxes = 0; boxes < 4; ++boxes) Box().ClaimBox();
  EXPECT_THAT(paid, ElementsAre("WoodGachaBox01", "SILVER_CHEST", "GOLD_CHEST", "PLAT_CHEST"));
  EXPECT_EQ(Box().CurrentStars(), 0);

  // The weights add up to 4, so A should get a quarter of 2000 draws, which is 500. The spread of
  // such a count is about 19, so a margin of 80 hardly ever fails by chance. B has no weight and
  // must not come up at all.
  SetRows(Tables().MaterialGachaBoxData,
          R"({"ID": "A", "QuestPickWeight": 1}, {"ID": "B"}, {"ID": "C", "QuestPickWeight": 3})");
  std::map<std::string, int> drawn;
  for (int boxes = 0; boxes < 2000; ++boxes) {
    Box().RandomSelectBox();
    ++drawn[Box().CurrentBoxID()];
  }
  EXPECT_NEAR(drawn["A"], 500, 80);
  EXPECT_EQ(drawn["B"], 0);

  // No row has a weight now, so there is nothing to draw from and the box chosen before has to
  // stay.
  SetRows(Tables().MaterialGachaBoxData, R"({"ID": "A"}, {"ID": "B"})");
  Play("command setquestgacha B");
  Box().RandomSelectBox();
  EXPECT_EQ(Box().CurrentBoxID(), "B");
}

TEST_F(StarBox, TheWidgetFollowsTheBoxAndOpensItOnceItIsFull) {
  Play("enter");
  Object& locked = ShowWidget();
  EXPECT_TRUE(locked.Find("Locked")->IsActive());
  EXPECT_FALSE(locked.Find("Unlocked")->IsActive());

  LoadGame("village");
  Object& plate = *ShowWidget().Find("Unlocked/Plate");
  // Describes the plate in one string: the name, a '*' for each star with full alpha and a '.' for
  // each paler one, then " open" if the claim button is active. Three stars out of four read
  // "Wooden chest ***.".
  const auto shown = [&] {
    std::string text = Play("frames 1", "text " + plate.Path() + "/Name") + " ";
    for (const auto& star : plate.Find("Stars")->GetAllInChildren<Image>()) text += star->Tint.a == 1 ? '*' : '.';
    return text + (plate.Find("ClaimButton")->IsActive() ? " open" : "");
  };
  Play("command setqueststars 3");
  EXPECT_EQ(shown(), "Wooden chest ***.");
  // With NONE as the box, full stars alone must not bring up the claim button; it returns when the
  // box is named again.
  Play("command setqueststars 7", "command setquestgacha BUNDLE_WoodGachaBox01", "command setquestgacha NONE");
  EXPECT_EQ(shown(), "Wooden chest ****");
  Play("command setquestgacha BUNDLE_WoodGachaBox01");
  EXPECT_EQ(shown(), "Wooden chest **** open");
  const Vector2 chest = Script::PlaceOf(plate.Parent()->GetInChildren<ItemSlot>()->Owner());
  Play(Format("press {0},{1}", {chest.x, chest.y}), "until PopupInfoBundleView", "release 0,0");
  EXPECT_THAT(Play("tree PopupInfoBundleView"), testing::HasSubstr("80")) << "it holds coins, too";
  Play("key Escape", "seconds 1");
  Play("tap " + plate.Path() + "/ClaimButton");
  EXPECT_EQ(shown(), "Silver chest ......");
}

class Checklist : public QuestTest {
 protected:
  static MilestoneChecklistManager& Goals() { return Get<MilestoneChecklistManager>(); }
  // The number of the state picks the character from the literal, so the enum's order has to match
  // the legend. If the states are reordered, the letters change their meaning without any compile
  // error.
  static std::string States() {  // locked, current, met, paid
    std::string states;
    for (const auto& node : Goals().Checklist()) states += "->!$"[static_cast<int>(node->GetState())];
    return states;
  }
};

TEST_F(Checklist, GoalsAreMetInOrderAndTheMarkWaitsForTheNextDeed) {
  Play("enter");
  EXPECT_EQ(States(), "!>-----");
  std::vector<bool> marks;
  Goals().OnReadyToCollectStateChanged.Add(*this, [&](bool isReady) { marks.push_back(isReady); });
  GameServerData& game = Get<GameServerData>();
  // The reward is written straight into the save, past the manager, so the mark still stands until
  // the next deed makes the manager look again.
  game.CollectedMilestoneChecklistRewards = {"OPENCHECKLIST"};
  EXPECT_TRUE(Goals().ReadyToCollect());

  // Later goals are fulfilled here before their turn, but stay locked while the second is open.
  // DOG006 meets that one, and a single deed then carries the list on to the sixth. The last stays
  // locked although COLORS_FEED is done, because FLAVOURS_FEED is still lacking.
  game.TutorialData.CompletedTutorials = {"TUTORIAL_LIVESTREAM_IN_GAME", "TUTORIAL_CRAFTING_HURRY", "COLORS_FEED"};
  Play("command adddog DOG002", "deed ANYTHING");
  EXPECT_EQ(States(), "!>-----");
  Play("command adddog DOG006", "deed ANYTHING");
  EXPECT_EQ(States(), "!!!!!>-");
  EXPECT_THAT(marks, ElementsAre(false, true));

  Play(R"(load {"TutorialData": {"CompletedTutorials": ["TUTORIAL_LIVESTREAM_IN_GAME", "TUTORIAL_CRAFTING_HURRY",)"
       R"( "FLAVOURS_FEED", "COLORS_FEED", "COLLECT_DONATIONS"]}})");
  EXPECT_EQ(States(), "$!!!!!!");
  // Complete means that every goal is met; collected also needs their IDs in the saved list.
  EXPECT_TRUE(Goals().ChecklistComplete());
  EXPECT_FALSE(Goals().IsChecklistCollected());
  for (const auto& node : Goals().Checklist()) game.CollectedMilestoneChecklistRewards.push_back(node->ID);
  EXPECT_TRUE(Goals().IsChecklistCollected());
}

}  // namespace
