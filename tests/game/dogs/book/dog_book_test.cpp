/*
 * Walks through the dog book as a player does, from the list of cards to a dog's profile,
 * friendship path and wardrobe. Most steps are taps, and they are judged by the windows shown, the
 * deeds reported and the dog's model. Several tests change the model directly before a page is
 * opened or its tab is tapped again, because that is when the page reads it.
 */
#include "content/tables/database_manager.h"
#include "dogs/controller/book/woof_book_detail_controller.h"
#include "dogs/controller/book/woof_book_master_controller.h"
#include "dogs/view/book/list/dog_locked_summary_view.h"
#include "engine/outside/device.h"
#include "tests/game/dogs/book/dog_book_fixture.h"
#include "tutorial/view/targets/target_registry.h"

namespace {

using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;

constexpr const char *Cards = "ListPanel/Viewport/Content", *Locked = "DogLockedSummary";

class DogBook : public DogBookTest {
 protected:
  // Gives an empty string when no target has that name, so that a comparison fails with a message
  // instead of a crash.
  static std::string PointedAt(std::string_view target) {
    const auto found = Get<ITargetRegistry<IGuidanceTarget>>().GetGuidanceByID(target);
    return found ? found->GetTransform().Path() : "";
  }
  // The figure hangs two levels below the heart it stands on, so the name found is one like
  // "Heart3".
  static std::string FigureIsOn() { return Shown("DogHolder").Parent()->Parent()->Name; }
};

TEST_F(DogBook, AfterAStoryTheDogWalksOnAndWhatIsClaimedUncoveredAndPutOnIsKept) {
  // Mack has finished three stories, owns Hat02 without wearing it, and has one favorite waiting
  // to be uncovered. The test changes each of these by a tap and looks for it again after the
  // restart.
  Play(R"(load {"GameplayData": {"ActiveButtons": 1073741823}, "DogData": {"ActiveDogs": {"_items": [
    {"ID": "DOG001", "UnlockState": 2, "Level": {"_d": 3}, "_currentPosition": {"x": 7, "y": 6}, "SkinNames": ["01"],
     "CompletedQuestYarns": ["MackC0P0", "MackC1P1", "MackC1P2"], "UnlockedSkins": ["Hat02"],
     "_favUnlocks": [{"FavID": "toy_fav", "UnlockStage": 1}]}]}}})",
       "visit DOG001");
  TapBubble(Mack);
  Play("until WoofBookDetailUI 30", "seconds 1");
  const Vector3 start = Shown("Heart2/DogPosition").Position();
  EXPECT_NEAR(Shown("DogHolder").Position().x, start.x, 1);
  Play("seconds 4");
  EXPECT_EQ(FigureIsOn(), "Heart3");
  // At first only x had to be near Heart2; now that the walk is over, the whole position must be
  // that of Heart3.
  EXPECT_EQ(Shown("DogHolder").Position(), Shown("Heart3/DogPosition").Position());
  EXPECT_THAT(Play("sounds"), HasSubstr("Confetti"));

  Tap("Heart2");
  Tap("TabView/Profile");
  Tap("BasicInfoPanel/Breed");
  EXPECT_THAT(Play("text Breed/Unlocked"), HasSubstr("Cocker Spaniel"));
  Tap("GeneralInfo/WardrobeButton");
  Tap("ButtonsPanel/Head");
  Tap("DogPanel/Next");
  Tap("AccessoryUI/Stage/MainPanel/BackButton");
  Play("drag 540,500 540,900 1", "seconds 1");
  Tap("Favorites/toy_fav");
  EXPECT_TRUE(Shows("Favorites/toy_fav", "Unlocked/Picture"));

  Restart();
  Play("enter", "seconds 1");
  EXPECT_FALSE(IsOpen(UIScene::WoofBookDetailUI));
  // Each value goes back to a tap above: Heart2 gave reward 2, the breed and the favorite were
  // uncovered, and the wardrobe put on Hat02. Neck02 wasn't among the skins that were loaded.
  EXPECT_THAT(Dog(Mack).CollectedLevelRewards, ElementsAre(2));
  EXPECT_THAT(Dog(Mack).UnlockedSkins, Contains("Neck02"));
  EXPECT_EQ(Dog(Mack).UnlockedBreed, UnlockStages::Displayed);
  EXPECT_EQ(Dog(Mack).GetUnlockStageForFavID("toy_fav"), UnlockStages::Displayed);
  EXPECT_THAT(Dog(Mack).SkinNames, Contains("Hat02"));
}

TEST_F(DogBook, TheListHasAPlaceForEveryDogAndGivesBackAChapterWhoseDogNeverCame) {
  LoadAlbum();
  Dog(Mack).CollectedLevelRewards = {1, 3, 5};  // the third brought Bagel, the fifth nobody
  Tap("WoofBookButton");
  EXPECT_THAT(TakeDeeds(), ElementsAre("BUTTON_TAP_WOOF_BOOK", "BUTTON_TAP_WOOFBOOK"));
  EXPECT_THAT(Dog(Mack).CollectedLevelRewards, ElementsAre(1, 3));
  // One card for each dog in the table, locked unless the dog has moved in. Bagel is DOG006 but
  // stands at index 3, so the number in an ID says nothing about its place.
  std::vector<std::string> expected(Get<DatabaseManager>().DogDescriptions.Count(), Locked);
  expected[0] = Mack;
  expected[3] = Bagel;
  EXPECT_EQ(NamesIn(Cards), expected);
  EXPECT_EQ(Play("text DOG001/Photo/Name"), "Mack");
  // Bagel has nothing to wear yet. The button comes with his first gift, as the next test shows.
  EXPECT_FALSE(Shows(Bagel, "Buttons/WardrobeButton"));
  EXPECT_THAT(PointedAt("WOOFBOOK_SELECT_FIRST"), HasSubstr("DOG001/Buttons/FriendshipButton"));

  Tap("DOG001/Buttons/FriendshipButton");
  EXPECT_THAT(TakeDeeds(), ElementsAre("BUTTON_TAP_DOG_SUMMARY_WOOF_BOOK_DETAIL_FRIENDSHIP", "WOOFBOOK_PROFILE_TAB_ANY",
                                       "WOOFBOOK_DETAIL_TAB_DOG001", "BUTTON_TAP_DOG_SUMMARY"));
  Tap("HeaderPanel/BackButton");
  Tap("DOG001/Photo");
  Play("key Escape", "seconds 0.7");
  // Opening the pages and leaving them again claims nothing, so the badge for the waiting gifts
  // has to stay.
  EXPECT_TRUE(Shows("DOG001/Buttons/FriendshipButton", "Badge"));
  EXPECT_FALSE(Shows("DOG001/Buttons/DetailButton", "Badge"));

  // The second round shows that the tab answers again after its popup was closed. The button is
  // taken by position, whatever its name.
  for (int round = 0; round < 2; ++round) {
    Tap("TabView/Visitors");
    ASSERT_TRUE(IsOpen(UIScene::PopupUI));
    Tap(Shown("ButtonPanel").Children().front()->Path());
  }
}

TEST_F(DogBook, ABadgeGoesWithWhatItStandsFor) {
  LoadAlbum();
  // Two things to fetch, one for each badge: a finished story whose gift waits at Heart1, and a
  // breed ready to be uncovered.
  Dog(Bagel).CompletedQuestYarns.emplace_back("BagelC1P1");
  Dog(Bagel).UnlockedBreed = UnlockStages::Hidden;
  Tap("WoofBookButton");
  const auto areOnCard = [] {
    return std::pair(Shows("DOG006/Buttons/DetailButton", "Badge"), Shows("DOG006/Buttons/FriendshipButton", "Badge"));
  };
  EXPECT_EQ(areOnCard(), std::pair(true, true));
  Tap("DOG006/Buttons/FriendshipButton");
  // Profile comes first and friendship second, as with the card's buttons, so that the pairs can
  // be compared directly.
  const auto areOnTabs = [] {
    return std::pair(Shows("TabView/Profile", "Badge"), Shows("TabView/Friendship", "Badge"));
  };
  EXPECT_EQ(areOnTabs(), std::pair(true, true));
  Tap("Heart1");
  EXPECT_EQ(areOnTabs(), std::pair(true, false));
  Tap("TabView/Profile");
  Tap("BasicInfoPanel/Breed");
  EXPECT_EQ(areOnTabs(), std::pair(false, false));
  Tap("HeaderPanel/BackButton");
  EXPECT_EQ(areOnCard(), std::pair(false, false));
  EXPECT_TRUE(Shows(Bagel, "Buttons/WardrobeButton")) << "his gift is something to wear";
}

TEST_F(DogBook, ALockedCardSaysHowFarTheDogWhoKnowsItHasGot) {
  LoadAlbum();
  Tap("WoofBookButton");
  DogDescription row;
  ReadJson(R"({"WoofbookDog": "Bagel_Dog", "_xpGainPerLevel": [100, 200, 300, 400]})", row);
  // The bar follows the count: 540/600 is 0.9, and a goal of 0 counts as reached, with a full bar
  // for 0/0. Once the goal is reached the message changes as well. The last case differs from the
  // second only in the dog, yet shows 0.7 and no count.
  const struct {
    const char* id;
    int32_t level, xp, chapter;
    float bar;
    const char *count, *message;
  } cases[] = {{Bagel, 3, 40, 3, 0.9f, "540/600", "Become closer friends with Bagel"},
               {Bagel, 1, 0, 3, 0, "0/600", "Become closer friends with Bagel"},
               {Bagel, 4, 0, 3, 1, "600/600", "Waiting for you in Bagel’s journey"},
               {Bagel, 1, 0, 0, 1, "0/0", "Waiting for you in Bagel’s journey"},
               {Mack, 1, 0, 3, 0.7f, "", "Become closer friends with Mack"}};
  // One card serves all the cases, so SetXpToUnlock must replace everything that the case before
  // has left on it.
  Object& card = *Shown(Cards).Children().back();
  for (const auto& [id, level, xp, chapter, bar, count, message] : cases) {
    DogModel dog;
    dog.ID = id;
    dog.Description = &row;
    dog.Level = level;
    dog.LevelXP = xp;
    card.Get<DogLockedSummaryView>()->SetXpToUnlock(dog, "DOG002", chapter);
    EXPECT_FLOAT_EQ(card.Find("XpToUnlock/Bar")->Get<ProgressBar>()->Value(), bar);
    EXPECT_EQ(card.Find("XpToUnlock/Bar/Count")->Get<Label>()->Text(), count);
    EXPECT_EQ(card.Find("XpToUnlock/Description")->Get<Label>()->Text(), message);
  }
}

TEST_F(DogBook, ItOpensWhereItIsAskedToAlsoWhileItIsClosing) {
  LoadAlbum();
  // No such dog exists, so the list opens instead of a page about nobody.
  Open(WoofBookPages::Profile, "DOG404");
  EXPECT_TRUE(IsOpen(UIScene::WoofBookSelectUI));
  EXPECT_FALSE(IsOpen(UIScene::WoofBookDetailUI));

  Open(WoofBookPages::Wardrobe, Mack);  // the router closes the list first
  EXPECT_TRUE(IsOpen(UIScene::AccessoryUI));
  TakeDeeds();
  Tap("AccessoryUI/Stage/MainPanel/BackButton");
  EXPECT_THAT(TakeDeeds(), ElementsAre("BUTTON_TAP_ACCESSORIES"));
  EXPECT_FALSE(IsOpen(UIScene::AccessoryUI));
  EXPECT_EQ(std::ssize(NamesIn(Cards)), Get<DatabaseManager>().DogDescriptions.Count());

  Open(WoofBookPages::Friendship, Bagel);
  EXPECT_FALSE(IsOpen(UIScene::WoofBookSelectUI));
  EXPECT_EQ(Play("text Info/Name"), "Bagel");
  // The fact isn't on the open page, so the guide points to the tab that leads there. Once the
  // profile is open, the same target gives the fact itself.
  EXPECT_THAT(PointedAt("DETAIL_SEX"), HasSubstr("TabView/Profile"));
  Tap("TabView/Profile");
  for (const char* target : {"DETAIL_SEX", "DETAIL_ADOPT_DATE", "DETAIL_COAT", "DETAIL_BREED"})
    EXPECT_THAT(PointedAt(target), HasSubstr("BasicInfoPanel")) << target;
  EXPECT_THAT(PointedAt("WOOFBOOK_BACK"), HasSubstr("BackButton"));
  Tap("HeaderPanel/BackButton");
  EXPECT_TRUE(IsOpen(UIScene::WoofBookSelectUI));
  Tap("HeaderPanel/GuidanceButton");
  EXPECT_TRUE(IsOpen(UIScene::GuidanceUI));
}

TEST_F(DogBook, OnlyWhatIsCoveredCanBeUncovered) {
  LoadAlbum();
  Dog(Mack).UnlockedDogCoat = UnlockStages::Locked;
  Open(WoofBookPages::Profile, Mack);
  EXPECT_EQ(Play("text Adoptaversiry/Unlocked"), "5/12/26");
  TakeDeeds();
  for (const char* fact : {"Coat", "Sex", "Breed", "Breed"}) Tap(std::string("BasicInfoPanel/") + fact);
  // Four taps, two deeds: the locked coat and the sex report nothing, the breed reports both
  // times. The coat must still be locked afterwards.
  EXPECT_THAT(TakeDeeds(), ElementsAre("BUTTON_TAP_DOG_BREED", "BUTTON_TAP_DOG_BREED"));
  EXPECT_EQ(Dog(Mack).UnlockedDogCoat, UnlockStages::Locked);

  Play("drag 540,500 540,900 1", "seconds 1");
  Tap("Favorites/color_fav");
  EXPECT_EQ(Dog(Mack).GetUnlockStageForFavID("color_fav"), UnlockStages::Locked);
  EXPECT_TRUE(Shows("Favorites/flav_fav", "Unlocked/Picture"));  // an item, where the treat is a category
  EXPECT_TRUE(Shows("Favorites/food_fav", "Unlocked/Picture"));
  EXPECT_FALSE(Shows("ProfilePage", "Visit/Button"));

  // The model only points to its description, so a changed copy can be slipped in without touching
  // the table. The copy lives in this test: the pointer has to be put back before the end, and so
  // does the browser, whose replacement writes to a local string.
  DogDescription sponsored = *Dog(Mack).Description;
  sponsored.VisitSanctuaryPage = "https://example.org/mack";
  sponsored.SponsoredDog = true;
  const auto own = std::exchange(Dog(Mack).Description, &sponsored);
  std::string visited;
  const auto browser = std::exchange(Device::Current().Browser, [&](const std::string& address) { visited = address; });
  // Tapping the tab again makes the page read the new description.
  Tap("TabView/Profile");
  Play("drag 540,450 540,1450", "seconds 2");
  Tap("Visit/Button");
  EXPECT_EQ(visited, sponsored.VisitSanctuaryPage);
  EXPECT_TRUE(Shows("RealLife", "Snapshot/Sponsored"));
  Device::Current().Browser = browser;
  Dog(Mack).Description = own;
}

TEST_F(DogBook, ThePathWindsDownThePageAndAGiftWaitsForItsStory) {
  LoadAlbum();
  // Without this story the path stops at Heart4, although the experience already reaches beyond
  // it.
  std::erase(Dog(Mack).CompletedQuestYarns, "MackC2P1");
  Open(WoofBookPages::Friendship, Mack);
  // Rows of four, with every second one reversed, so that the path winds: 1 2 3 4, then 8 7 6 5,
  // then 9. Bagel's six hearts further down give 1 2 3 4, then two fillers, 6 and 5; the fillers
  // keep Heart5 right under Heart4.
  EXPECT_THAT(NamesIn("FriendshipPage/Path"),
              ElementsAre("Heart1", "Heart2", "Heart3", "Heart4", "Heart8", "Heart7", "Heart6", "Heart5", "Heart9"));
  EXPECT_EQ(FigureIsOn(), "Heart4");
  EXPECT_EQ(ImageAt("Heart3/PathRight/Fill").Amount, 1);
  EXPECT_EQ(ImageAt("Heart4/PathRightCurved/Fill").Amount, 0);
  EXPECT_TRUE(Shows("Heart5", "PathLeft") && Shows("Heart8", "PathLeftCurved"));
  EXPECT_FALSE(Shows("Heart9", "PathRight"));
  EXPECT_FLOAT_EQ(ImageAt("Heart6/Backing/Fill").Amount, 21000 / static_cast<float>(Dog(Mack).CurrentLevelXPLimit()));
  EXPECT_FALSE(Shows("Heart1", "Gift/Reward"));

  // Hearts 5 and 6 aren't due yet, and the second tap on Heart4 must not add its reward twice. The
  // direct call shows that the controller refuses gift 5 itself and doesn't rely on the view for
  // it.
  for (const char* heart : {"Heart5", "Heart6", "Heart4", "Heart4"}) Tap(heart);
  Get<WoofBookMasterController>().GetChildController<WoofBookDetailController>()->HandleCollectRewardRequested(5);
  EXPECT_THAT(Dog(Mack).CollectedLevelRewards, ElementsAre(1, 3, 4));
  EXPECT_TRUE(Shows("Heart5", "Gift/Reward"));
  EXPECT_FALSE(Shows("Heart4", "Gift/Reward"));

  Dog(Mack).SetQuestYarnCompleted("MackC2P1");
  Tap("TabView/Friendship");
  Play("seconds 1.8");  // around the bend
  // The walk follows the curve and not the straight line between the hearts, so halfway the figure
  // is more than 30 to the right of its goal.
  EXPECT_GT(Shown("DogHolder").Position().x, Shown("Heart5").Position().x + 30);
  EXPECT_EQ(ImageAt("Heart4/PathRightCurved/Fill").Amount, 1);
  Tap("TabView/Profile");  // in mid-walk
  Tap("TabView/Friendship");
  // An interrupted walk isn't taken up again: the figure simply stands at its end.
  EXPECT_EQ(Shown("DogHolder").Position(), Shown("Heart5/DogPosition").Position());

  Open(WoofBookPages::Friendship, Bagel);
  EXPECT_THAT(NamesIn("FriendshipPage/Path"),
              ElementsAre("Heart1", "Heart2", "Heart3", "Heart4", "Filler", "Filler", "Heart6", "Heart5"));
  EXPECT_THAT(Play("text Info/NextLevelText"), HasSubstr("Until the next story: <color=#F26E79ff>0"));  // it waits
  EXPECT_EQ(ImageAt("LoyaltyHeart/Fill").Amount, 1);

  // With no story left there is nothing to count towards, so the text changes and the heart stays
  // full.
  for (const DogYarn* story : Dog(Mack).GetAllStoryYarns()) Dog(Mack).SetQuestYarnCompleted(story->ID);
  Open(WoofBookPages::Friendship, Mack);
  EXPECT_EQ(Play("text Info/NextLevelText"), " Every story is told");
  EXPECT_EQ(ImageAt("LoyaltyHeart/Fill").Amount, 1);
}

}  // namespace
