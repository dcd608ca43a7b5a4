#include <set>

#include "app/state/persistence_manager.h"
#include "content/stories/tutorial_ids.h"
#include "tests/game/dogs/dog_life_fixture.h"
#include "tools/drive/guided/guided_player.h"
#include "tutorial/controller/guidance/guidance_controller.h"
#include "tutorial/model/i_guidance_target_manager.h"

using namespace testing;

namespace {

// A new game, played by one who does what it shows.
class NewPlayer : public DogLifeTest {
 protected:
  NewPlayer() { Play("stories real", "tutorials on", "enter"); }

  static GameServerData& Saved() { return Scenes::App().Get<GameServerData>(); }
  static const DogModel& Mack() { return *Saved().DogData.GetDog("DOG001"); }
  static bool HasLearnt(std::string_view id) { return Saved().TutorialData.IsCompleted(id); }

  void Follow(const std::string& tutorialID) {
    while (KillsAtEveryStep && !HasLearnt(tutorialID)) {
      GuidedPlayer(*Player).PlayUntil([&] { return HasLearnt(tutorialID) || IsAtNewStep(); });
      Kill();
    }
    GuidedPlayer(*Player).FinishTutorial(tutorialID);
  }

  // Hours of care and the streams of six levels are left out.
  void FollowLaterTutorials() {
    Follow("TUTORIAL_LEVELUP_PART2");                           // with Bagel and the first stream on the way
    if (Saved().SanctuaryData.Level == 1) Play("stream boss");  // a win counts only when its summary is left
    Follow("TUTORIAL_CRAFTING_HURRY");
    EXPECT_EQ(Saved().SanctuaryData.Level, 2);
    Play("befriend DOG006");
    Follow("TUTORIAL_SELECT_WARDROBE");
    Play("befriend DOG006");
    Follow("FLAVOURS_FEED");
    Play("command setlevel 5");
    Follow("COLORS_FEED");
    Play("command setlevel 8", "stream boss", "follow TUTORIAL_LS_SKIP");
    GuidedPlayer(*Player).PlayUntil([] { return static_cast<bool>(Finger::FindReachable("MilestoneHUD")); });
    Play("tap MilestoneHUD", "follow TUTORIAL_MILESTONECHECKLIST");
    EXPECT_TRUE(Scenes::Find("PopupCertificateUI"));
    for (const std::string_view id : TutorialIDs) EXPECT_NE(HasLearnt(id), id.starts_with("TUTORIAL_FILL_")) << id;
  }

  bool KillsAtEveryStep = false;

 private:
  bool IsAtNewStep() {
    if (Scenes::IsChanging() || Scenes::Current().Name() == "DogInteractionScene") return false;
    return _steps.insert(Play("tutorial")).second;
  }

  // In the background, where the game has last been saved.
  void Kill() {
    Play("focus off");
    Scenes::App().Get<PersistenceManager>().DisableSave(*this);
    Restart();
    Play("stories real", "tutorials on", "enter", "seconds 1", "nod", "seconds 1");
    ExpectWordsForHand();
  }

  // Whoever comes back has forgotten what it is for.
  void ExpectWordsForHand() {
    const auto hand = Scenes::Current().GetContainer().Find<IGuidanceTargetManager>();
    const auto guidance = Scenes::Current().GetContainer().Find<GuidanceController>();
    if (hand && hand->IsHandVisible) EXPECT_TRUE(guidance->IsTextVisible()) << Play("tutorial");
  }

  std::set<std::string> _steps;
};

TEST_F(NewPlayer, IsLedFromTheNameToTheCertificate) {
  Follow("COLLECT_DONATIONS");
  EXPECT_EQ(Saved().ZoneData.CurrentZone, "ZONE_INDOOR");
  EXPECT_TRUE(Saved().ComputerData.RoutineQuestData.QuestsActive);
  EXPECT_FALSE(Mack().LoyaltyAccumDisabled);
  FollowLaterTutorials();
  EXPECT_THAT(Warnings(), IsEmpty());
}

TEST_F(NewPlayer, GoesOnAfterAKillAtEveryStepAndGetsNothingTwice) {
  KillsAtEveryStep = true;
  Follow("TUTORIAL_REPLY_MESSAGE_2");
  EXPECT_EQ(Mack().Level.Value(), 4);
  EXPECT_EQ(Saved().FurnitureInventory.GetCount("Wall_Shiba_Small"), 1);
  EXPECT_EQ(Saved().Inventory.GetItemCount("INGREDIENT_CARROT"), 5);
}

// It takes long, so only .ci/run plays it.
TEST_F(NewPlayer, DISABLED_GoesOnAfterAKillAtEveryLaterStep) {
  Follow("COLLECT_DONATIONS");
  KillsAtEveryStep = true;
  FollowLaterTutorials();
}

}  // namespace
