/*
 * Plays the lesson SECOND_DOG from a save in which a gift is waiting, until the second dog is in
 * the world. The fixture loads that save, and a test then follows the hand, takes the gift by
 * command or lets a visit come in between. Bounded loops of single acts take the place of
 * FinishTutorial here, so that a test decides which kinds of help the player may use.
 */
#include "tests/game/dogs/dog_life_fixture.h"
#include "tools/drive/guided/guided_player.h"
#include "ui/popups/popup_visit.h"

using namespace testing;

namespace {

constexpr const char* Bagel = "DOG006";

// Mack has told his fourth story, and its gift, Bagel, was left in the dog book.
class SecondDogTest : public DogLifeTest {
 protected:
  SecondDogTest() { LoadGift(); }

  void LoadGift() {
    // Level 4 with only the rewards 1, 2 and 3 collected leaves the fourth open, which the hand
    // later takes as WOOFBOOK_GIFT_4.
    Play("tutorials on",
         R"(load {"GameplayData": {"ActiveButtons": 1073741823}, "ZoneData": {"CurrentZone": "ZONE_INDOOR"},
      "TutorialData": {"CompletedTutorials": ["START"], "ActiveTutorials": ["SECOND_DOG"]},
      "DogData": {"ActiveDogs": {"_items": [{"ID": "DOG001", "UnlockState": 2, "Level": {"_d": 4}, "CurrentZone": "ZONE_INDOOR",
        "_currentPosition": {"x": 9, "y": 7}, "CollectedLevelRewards": [1, 2, 3],
        "CompletedQuestYarns": ["MackC0P0", "MackC1P1", "MackC1P2", "MackC1P3", "MackC1P4"]}]}}})");
  }

  static bool IsLearnt() { return Scenes::App().Get<GameServerData>().TutorialData.IsCompleted("SECOND_DOG"); }

  // Touches nothing but what the hand points at.
  std::vector<std::string> FollowHandAlone() {
    GuidedPlayer player(*Player);
    std::vector<std::string> deeds;
    // An act repeated directly after itself is noted once.
    player.OnActing.Add(*this, [&](const std::string& deed) {
      if (deeds.empty() || deeds.back() != deed) deeds.push_back(deed);
    });
    // The limit of 150 rounds lets a hand that leads nowhere fail the test instead of hanging it.
    for (int32_t i = 0; i < 150 && !IsLearnt(); ++i) {
      // The || stops at the first act that works, so each round does one thing: the story first,
      // then an open window, and the hand only when neither is there.
      player.HearStory() || player.AnswerWindow() || player.FollowHand();
      Play("seconds 0.7");
    }
    return deeds;
  }
};

TEST_F(SecondDogTest, TheHandLeadsFromTheDogBookToTheCrateAlsoAfterARestart) {
  Play("seconds 20");
  Restart();
  Play("tutorials on", "enter");
  EXPECT_THAT(FollowHandAlone(), IsSupersetOf({"tap HUD_WOOFBOOK_BUTTON", "tap WOOFBOOK_SELECT_FIRST",
                                               "tap WOOFBOOK_GIFT_4", "tap HUD_CLOSE_BUTTON", "tap DOG_CRATE"}));
  EXPECT_TRUE(IsLearnt());
  EXPECT_EQ(Dog(Bagel).UnlockState, DogUnlockStates::InWorld);
}

TEST_F(SecondDogTest, HeMovesIntoTheHouseThoughHisGiftWasTakenInTheGarden) {
  for (const char* wayHome : {"tap ZoneView/DoorHouse", "seconds 20"}) {  // before he has come, or as the hand shows
    SCOPED_TRACE(wayHome);
    Play(R"(load {"ZoneData": {"CurrentZone": "ZONE_GARDEN"}})", "command givereward DOG006 Dog 1", wayHome);
    FollowHandAlone();
    const auto bagel = Scenes::App().Get<GameServerData>().DogData.GetDog(Bagel);
    EXPECT_EQ(bagel->UnlockState, DogUnlockStates::InWorld);
    EXPECT_EQ(bagel->CurrentZone, "ZONE_INDOOR");
    // Back to the untouched gift, so that the second way home doesn't find the dog already moved
    // in.
    LoadGift();
  }
}

TEST_F(SecondDogTest, TheGuideWaitsUntilWhoeverCameMeanwhileHasGone) {
  PopupVisit visit;
  // The visit holds the guide back even after 20 seconds; the lesson stays at its waiting step
  // until End is called.
  visit.Begin(Get<Visitors>(), {});
  Play("seconds 20");
  EXPECT_EQ(Play("tutorial"), "SECOND_DOG: Let others finish");
  visit.End();
  EXPECT_THAT(Play("until GuidanceAvatarUI", "seconds 2", "text Bubble/Text"), HasSubstr("heart number four"));
}

TEST_F(SecondDogTest, WhoFindsBagelAloneSeesNoGuide) {
  Play("log", "command givereward DOG006 Dog 1", "seconds 2", "enter");
  GuidedPlayer player(*Player);
  // FollowHand is left out, so what ends the lesson is the player's own finding and not the hand.
  for (int32_t i = 0; i < 20 && !IsLearnt(); ++i)
    if (player.HearStory() || player.CloseWindow() || player.OpenCrate()) Play("seconds 0.7");
  EXPECT_TRUE(IsLearnt());
  EXPECT_THAT(Play("log"), Not(AnyOf(HasSubstr(":Take the gift"), HasSubstr(":Open the crate"))));
}

}  // namespace
