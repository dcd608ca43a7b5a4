/*
 * Plays the bun race through the interface: its start, deliveries, baking, feeding, tiers, the
 * pass, and the end with its last offer. The fixture loads a saved game and begins a run, so a
 * test starts inside one, and the race is looked up by the id stored then. Tests mix taps on the
 * screen with direct changes to points, gems and clock, then check both the windows and the saved
 * game. Popups take turns, so many steps close or await one window before the next can come.
 */
#include "app/state/game_server_data.h"
#include "content/tables/database_manager.h"
#include "dogs/controller/life/dog_list_controller.h"
#include "dogs/model/dog_interaction_manager.h"
#include "dogs/view/dog/dog_view.h"
#include "economy/model/i_reward_manager.h"
#include "events/bakeoff/controller/cinnamon_bun_event.h"
#include "events/core/lt_event_stat_block.h"
#include "quests/model/letters/i_quest_manager.h"
#include "shop/model/shop_manager.h"
#include "tests/game/events/event_fixture.h"
#include "tests/game/numbers.h"
#include "tutorial/view/interfaces/i_guidance_target.h"
#include "ui/hud/input_controller.h"
#include "ui/items/inventory_item_view.h"
#include "ui/popups/popup_visit.h"
#include "ui/scenes/i_scene_loader.h"
#include "world/view/interfaces/i_camera_dragger.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;
using testing::SizeIs;

const std::string Cinnamon = "INGREDIENT_CINNAMON", Pack = "BUNDLE_CINNAMON", Offer = "EndPurchaseUI/Stage/Panel/";
constexpr int32_t PassPrice = 80;

class BakeOffTest : public EventTest {
 protected:
  BakeOffTest() : EventTest({"BakeOff"}) {
    Play("step 50", "clock 2026-05-20T10:00");  // between two runs
    Play("load tests/data/games/kitchen.json", "load tests/data/games/mack.json");
    BeginRun();
  }
  void LookIntoTheShop() {  // whoever waits comes after it
    auto& router = Get<InputController>();
    router.TriggerButton(ButtonIDs::SHOP);
    Play("seconds 0.7");
    router.CloseAllMenus();
    Play("seconds 0.7");
  }
  // The start popup may still be waiting for its turn a second after the event starts; a trip to
  // the shop then brings it out. ID is set first because Race finds the run by it.
  void BeginRun() {
    ID = Play("event BakeOff");
    Play("seconds 1");
    if (!IsShown("BakeOffStartPopup")) LookIntoTheShop();
    Play("until BakeOffStartPopup", "seconds 0.5");
    Press("BakeOffStartPopup/Stage/Panel/Buttons/AcceptButton");
    while (IsShown("PopupBundleCanvas")) CloseWindow();  // the offer that comes after it
  }

  // Looked up anew on each call, so it follows ID; a reference kept from before another BeginRun
  // doesn't.
  CinnamonBunEvent& Race() const { return Running<CinnamonBunEvent>(ID); }
  static GameServerData& Saved() { return Get<GameServerData>(); }
  static int32_t Gems() { return Saved().Currencies.HardCurrency(); }
  static int32_t Count(const std::string& item) { return Saved().Inventory.GetItemCount(item); }

  // Gives "x,y" in whole pixels, the form that tap, press and move take. Depth is dropped, as only
  // x and y go to the camera.
  static std::string OnScreen(Vector3 world) {
    const Vector2 pixel = Get<ICameraDragger>().WorldToScreenPosition(Vector2(world));
    return Format("{0},{1}", {RoundToInt(pixel.x), RoundToInt(pixel.y)});
  }
  void Press(const std::string& path) { Play("tap " + path, "seconds 0.8"); }
  // Finds the target by its guidance id, which must be registered and in view, so the tap needs no
  // scene path.
  void PressTarget(const std::string& id) {
    Press(OnScreen(Get<IGuidanceTargetRegistry>().GetGuidanceByID(id)->GetTransform().Position()));
  }
  // Buttons go by their order in the panel. In these tests 1 buys the pass when the gems suffice,
  // and 0 leads to the shop when they don't.
  void Answer(std::size_t button) {
    Press(OnScreen(Scenes::FindObject("ButtonPanel")->Children().at(button)->Position()));
  }
  // The words are read before the first tap, so the result holds what he says first and not the
  // lines that follow. Three taps at most keep an avatar that won't leave from hanging the test.
  std::string HearTobin() {
    const std::string said = Play("until GuidanceAvatarUI", "seconds 3", "tree GuidanceAvatarUI");
    for (int32_t taps = 0; taps < 3 && IsShown("GuidanceAvatarUI"); ++taps) Press("540,1500");
    return said;
  }
  // The object and its part must both exist; a part that is there but switched off gives false.
  static bool Shows(const char* name, const char* part) { return Scenes::FindObject(name)->Find(part)->IsActive(); }
  void CloseWindow() { Play("key Escape", "seconds 1"); }

  std::string ID;
};

TEST_F(BakeOffTest, IsPlayedFromItsStartToTheNextRun) {
  // The baking time is pinned to 2700 seconds so that the clock jump of the same length below
  // finishes the bun whatever the tables say.
  UseNumbers(&DatabaseManager::Recipes, &Recipe::Timer, {{"RECIPE_BUN_PRIZE", 2700}});
  Press("BakeOffButton");
  EXPECT_THAT(HearTobin(), HasSubstr("The Bun Race is on"));
  CloseWindow();  // the page of help
  EXPECT_EQ(Count(Cinnamon), 4);
  EXPECT_THAT(Play("text BakeOffPanel/Delivery/Next/Time"), HasSubstr("29"));
  EXPECT_THAT(Play("tree BakeOffPanel/Delivery"), HasSubstr("CINNAMONx3")) << "the next one";
  EXPECT_TRUE(Get<IQuestManager>().GetPreloadedQuestByID("BakeOff"));
  // No tier has been reached yet, so this tap must claim nothing.
  Press("Tier0/Free");
  EXPECT_FALSE(Race().IsRewardClaimed(0));
  CloseWindow();

  for (const char* ingredient : {"INGREDIENT_BASIC_T0", "INGREDIENT_APPLE"}) Saved().Inventory.AddItem(ingredient, 2);
  Get<InputController>().TriggerButton(ButtonIDs::KITCHEN);
  Play("until KitchenUI", "seconds 0.6");
  EXPECT_EQ(Play("text RECIPE_BUN_PLAIN/EventPoints/Text"), "+5");
  for (int32_t taps = 0; taps < 2; ++taps) PressTarget("KITCHEN_RECIPE_RECIPE_BUN_PRIZE");  // had for nothing, chosen
  PressTarget("KITCHEN_BAKE");
  Play("clock +2700", "seconds 1");
  PressTarget("KITCHEN_CLOSE");
  EXPECT_THAT(Analytics("\"bake\""), SizeIs(1));

  // 130 of the 148 points checked below come from here. The total must end between 140 and 280, so
  // that the first tier is ready and the second isn't.
  Play("command givebakeoffpoints 130", "command givebakeoffpoints", "visit DOG001");
  // The cast to a reference throws when the dog has another kind of view, which ends the test here
  // and not at a later tap.
  auto& mack = dynamic_cast<DogView&>(*Get<DogListController>().GetDogController("DOG001")->DogViewInteract());
  Play("until " + mack.Owner().Path() + "/Bubble/Shown/Pop/Cloud/EventFood");
  Press("FoodButton");
  const Vector3 bun =
      Scenes::FindObject("DogInventoryUI")->GetInChildren<InventoryItemView>()->Owner().Position();  // the first
  const Vector2 muzzle(mack.GetInteractPos());
  // The bun is pulled up by 150 before it goes to the dog's mouth, and the pauses between the
  // steps give the game frames to follow the finger.
  Play("press " + OnScreen(bun), "move " + OnScreen(bun + Vector3{0, 150, 0}));
  for (const std::string step : {"move ", "move ", "release "})
    Play(step + OnScreen({muzzle.x, muzzle.y, 0}), "seconds 0.3");
  EXPECT_EQ(Race().EventPoints(), 148);
  EXPECT_TRUE(IsShown("BakeOffAmount"));
  EXPECT_THAT(Analytics("\"feed\""), SizeIs(1));

  // The trip to the studio and back must leave the points alone, hence 148 is checked again there
  // and on the panel at home.
  Play("load tests/data/games/studio.json", "stream boss", "onair");
  EXPECT_EQ(Race().EventPoints(), 148);
  Get<ISceneLoader>().LoadSceneAsync("GameScene");
  Play("enter");
  ComeBackAfter(TimeSpan::FromHours(1));
  // Taken after the return and before any claim, so the differences below come from the race
  // alone.
  const int32_t coins = Saved().Currencies.SoftCurrency(), gems = Gems();
  Play("seconds 4");
  CloseWindow();  // an offer of the shop
  EXPECT_TRUE(Shows("BakeOffButton", "Alert"));
  Press("BakeOffButton");
  Play("seconds 0.5");
  // One is left of the first four after baking, and the delivery that fell due meanwhile adds
  // three.
  EXPECT_EQ(Count(Cinnamon), 1 + 3);
  EXPECT_EQ(Play("text Tier1/Points/Text"), "148/280");
  EXPECT_TRUE(Shows("Tier0", "Free/Ready"));
  // The second tap must pay nothing: the coins rise by 150 once.
  Press("Tier0/Free");
  Press("Tier0/Free");
  EXPECT_EQ(Saved().Currencies.SoftCurrency(), coins + 150);
  EXPECT_TRUE(Shows("Tier0", "Free/Collected"));

  Press("BakeOffPanel/PassButton");
  Press("PassPurchaseUI/Stage/Panel/BuyButton");
  Answer(1);
  // Buying the pass pays at once for tiers already reached: 80 gems go and the first tier's 5 come
  // back.
  EXPECT_EQ(Gems(), gems - PassPrice + 5);
  EXPECT_THAT(HearTobin(), HasSubstr("golden spoon"));
  EXPECT_TRUE(Shows("Tier0", "Pass/Collected"));

  // With the end, everything that belongs to the race has to go: button, cinnamon, quest, recipe,
  // shop pack and the dog's wish.
  Play("endevent BakeOff");
  EXPECT_THAT(HearTobin(), HasSubstr("I won by a crumb"));
  EXPECT_FALSE(IsShown("BakeOffButton") || IsShown("BakeOffPanel"));
  EXPECT_EQ(Count(Cinnamon), 0);
  EXPECT_FALSE(Get<IQuestManager>().GetPreloadedQuestByID("BakeOff"));
  EXPECT_FALSE(Saved().RecipeData.IsRecipeUnlocked("RECIPE_BUN_PLAIN"));
  EXPECT_FALSE(Get<ShopManager>().IsActive(Pack));
  EXPECT_FALSE(Saved().DogData.GetDog("DOG001")->ShouldShowEventFoodDesireDisplay);

  // ID now names the second run, so these checks read the new race, which must inherit neither
  // points nor pass.
  BeginRun();
  EXPECT_EQ(Race().EventPoints(), 0);
  EXPECT_FALSE(Race().ZurudePassPurchased());
}

TEST_F(BakeOffTest, PromisesNoCinnamonForAfterItsEnd) {
  Press("BakeOffButton");
  HearTobin();
  CloseWindow();  // the page of help
  EXPECT_TRUE(Shows("BakeOffPanel", "Delivery/Next"));
  // Jumps to one hour before the end. The whole jump brings a single delivery of three, and since
  // none can follow in the hour that is left, the panel must change from the next delivery to the
  // last.
  Play(Format("clock +{0}", {ToInt(Race().GetRemainingTime().TotalSeconds()) - 3600}), "seconds 2");
  EXPECT_EQ(Count(Cinnamon), 4 + 3);
  EXPECT_FALSE(Shows("BakeOffPanel", "Delivery/Next"));
  EXPECT_TRUE(Shows("BakeOffPanel", "Delivery/Last"));
}

TEST_F(BakeOffTest, ItsEndTakesTheQuestionForThePassAndTheKitchensCinnamonOffTheScreen) {
  Press("BakeOffButton");
  HearTobin();
  CloseWindow();  // the page of help
  Press("BakeOffPanel/PassButton");
  Press("PassPurchaseUI/Stage/Panel/BuyButton");
  ASSERT_TRUE(IsShown("PopupCanvas"));
  Play("endevent BakeOff");
  // Checked before the two seconds that the popup is given to close, so the pack has to leave the
  // shelf with the end itself.
  EXPECT_EQ(Get<ShopManager>().GetCountForPack(Pack), -1) << "sold to somebody who loses it at once";
  Play("seconds 2");
  EXPECT_FALSE(IsShown("PopupCanvas"));
  HearTobin();

  BeginRun();
  Press("BakeOffButton");
  HearTobin();
  CloseWindow();
  Get<InputController>().TriggerButton(ButtonIDs::KITCHEN);
  Play("until KitchenUI", "seconds 0.6");
  for (int32_t taps = 0; taps < 2; ++taps) PressTarget("KITCHEN_RECIPE_RECIPE_BUN_PLAIN");
  // With this recipe chosen the button brings up a question instead of baking. The end must remove
  // the question and the kitchen beneath it.
  Press("BakeButton");
  ASSERT_TRUE(IsShown("PopupItemCanvas"));
  Play("endevent BakeOff", "seconds 2");
  EXPECT_FALSE(IsShown("PopupItemCanvas") || IsShown("KitchenUI"));
}

TEST_F(BakeOffTest, ItsSeasonAndMusicComeWithItsStartAndLastUntilTheSceneEnds) {
  // Ends the fixture's run and empties the saved game, so that only the event started by command
  // can bring a season or music.
  Play("endevent BakeOff", "load {}", "command startevent Autumn CinnamonBunEvent events", "seconds 0.5");
  ReadJson(R"({"EventSeason": 2})", Running<CinnamonBunEvent>("Autumn"));
  const auto isDressed = [this] {
    return std::pair(Get<AtmosphericController>().CurrentSeason() == Seasons::Autumn,
                     Play("seconds 4", "sounds").find("event:/Music/Event") != std::string::npos);
  };
  EXPECT_EQ(isDressed(), std::pair(false, false));
  // The event wasn't under way half a second after the command, but is 700 seconds later. It is
  // stopped before the second look, which shows that season and music outlast it within the scene.
  Play("clock +700", "seconds 0.5", "command stopevent Autumn");
  EXPECT_EQ(isDressed(), std::pair(true, true));
}

TEST_F(BakeOffTest, PointsTiersAndTheRaceAreCountedByTheRules) {
  CinnamonBunEvent& race = Race();
  // A reference into the shared stat block: each value set here counts for the race at once, and
  // the last one stays for the reward below.
  float& bonus = Get<LTEventStatBlock>().PointGainMultiplier;
  // Fractions round up: 10 points with a bonus of 0.05 make 10.5 and count as 11. A score of 0
  // gains 1 as soon as there is a bonus, and nothing without one.
  for (const auto& [buff, score, gain] :
       {std::tuple{0.f, 10, 10}, {0.05f, 10, 11}, {1.f, 10, 20}, {0.5f, 0, 1}, {0.f, 0, 0}}) {
    bonus = buff;
    EXPECT_EQ(race.GetGainForScore({"", "", score}), gain) << buff;
  }
  bonus = 0.05f;
  Get<IRewardManager>().GiveReward(RewardTypes::EventRelated, "EVENT_POINT", 10);
  EXPECT_EQ(race.EventPoints(), 10) << "a reward isn't rounded up";

  // Tiers lie 140 points apart: 210 is halfway from the first to the second, 1680 completes the
  // twelfth, whose index is 11, and more points change nothing. Completing the eleventh wins the
  // twelfth as well, so at 1610 node 10 is the highest completed but twelve are won.
  for (const auto& [points, current, reached, won, progress] : {std::tuple{0, 0, -1, 0, 0.f},
                                                                {210, 1, 0, 1, 0.5f},
                                                                {1610, 11, 10, 12, 0.5f},
                                                                {1680, 11, 11, 12, 0.f},
                                                                {5000, 11, 11, 12, 0.f}}) {
    race.SetEventPoints(points);
    EXPECT_EQ(std::tuple(race.CurrentNode(), race.HighestCompletedNode(), race.CountWon(), race.ProgressToNextNode()),
              std::tuple(current, reached, won, progress));
  }
  // The race still has 5000 points, so it isn't for lack of them that these fail: -1 and 12 lie
  // outside the twelve tiers, and the bonus reward needs the pass.
  EXPECT_FALSE(race.ClaimReward(-1, {}, true) || race.ClaimReward(12, {}, true) || race.ClaimBonusReward(0, {}, true));

  Play("clock +86500");  // Tobin has 120
  // Turns notice times from seconds into whole hours, negative for what is overdue. Rounding
  // swallows the odd 100 seconds of the jump: -86500 / 3600 is -24.03 and gives -24.
  const auto notices = [&](int32_t points) {
    race.SetEventPoints(points);
    std::vector<int32_t> hours;
    for (const NotificationData& notice : race.GetNextNotification()) hours.push_back(RoundToInt(notice.Time / 3600.0));
    return hours;
  };
  EXPECT_THAT(notices(240), ElementsAre(24, -24)) << "an overdue delivery is announced too";
  EXPECT_THAT(notices(100), ElementsAre(-24));
  // Claimed twice in a row a day late, the cinnamon still comes to the four of a first visit, so a
  // repeated claim adds nothing.
  race.ClaimCinnamon();
  race.ClaimCinnamon();
  EXPECT_EQ(Count(Cinnamon), 4);
  EXPECT_THAT(notices(121), SizeIs(1)) << "he is past before there is cinnamon to answer with";

  // Together with the first jump this makes 1208500 seconds, just short of fourteen days, so once
  // the cinnamon is claimed nothing is left to announce.
  Play("clock +1122000");
  race.ClaimCinnamon();
  EXPECT_THAT(notices(0), IsEmpty()) << "the next delivery would come after the end";
}

TEST_F(BakeOffTest, TheOfferComesTwiceOnTheWayAndWaitsThroughOneTripToTheShop) {
  Race().SetEventPoints(500);  // three tiers, and on the way to the fourth
  const auto prizes = [] { return Scenes::FindObject(Offer + "Prizes")->Children().size(); };
  // The days add up: the visits fall 7.1, 7.2 and 13.2 days after the start. Empty words mean that
  // no offer may come, as on the second visit, so soon after the first offer.
  for (const auto& [days, words] : {std::pair{7.1, "lower row"}, {0.1, ""}, {6., "cleared soon"}}) {
    ComeBackAfter(TimeSpan::FromDays(days));
    Play("seconds 1");
    while (IsShown("PopupBundleCanvas")) CloseWindow();  // the shop's offer has its turn first
    ASSERT_EQ(IsShown("EndPurchaseUI"), *words != 0) << days;
    if (!*words) continue;
    EXPECT_THAT(Play("text " + Offer + "Words/Message"), HasSubstr(words));
    EXPECT_EQ(prizes(), 4) << "with the tier in progress";
  }
  // One gem too few, so the purchase below has to lead to the shop.
  Saved().Currencies.SetHardCurrency(PassPrice - 1);
  Play("endevent BakeOff", "seconds 2");
  LookIntoTheShop();
  // While the race ran, the tier in progress was shown among the prizes; after the end it can't be
  // completed any more, and three remain.
  EXPECT_EQ(prizes(), 3) << "the fourth is lost";
  Press(Offer + "BuyButton");
  Answer(0);
  EXPECT_EQ(Get<InputController>().CurrentUI, ButtonIDs::SHOP);

  // Sets the gems and reports a pack as bought, without going through the shop's own windows. The
  // offer may return only when the gems cover the pass.
  const auto offersAfterPurchase = [this](int32_t gems) {
    Saved().Currencies.SetHardCurrency(gems);
    Get<ShopManager>().OnPackPurchased(*Get<ShopManager>().GetShopPack("SCPACK_001"));
    Play("seconds 0.6");
    return IsShown("EndPurchaseUI");
  };
  EXPECT_FALSE(offersAfterPurchase(PassPrice - 1));
  // Bought twice with enough gems, since a second pack must not drive the offer away.
  EXPECT_TRUE(offersAfterPurchase(PassPrice) && offersAfterPurchase(PassPrice));
  GameCurrencies& purse = Saved().Currencies;
  // A full purse shows whether rewards are cut off at the cap: the 600 coins have to come on top
  // of it.
  purse.SetSoftCurrency(purse.SoftCurrencyCap());
  Press(Offer + "BuyButton");
  Answer(1);
  EXPECT_EQ(Gems(), 5) << "of the first tier";
  EXPECT_EQ(purse.SoftCurrency(), purse.SoftCurrencyCap() + 600) << "of the third, though the purse was full";
  EXPECT_FALSE(IsShown("EndPurchaseUI")) << "it was there only once";
  // Five seconds would be enough for Tobin to appear, but he must wait until the menus are closed.
  Play("seconds 5");
  EXPECT_FALSE(IsShown("GuidanceAvatarUI")) << "the shop is open";
  Get<InputController>().CloseAllMenus();
  Play("until GuidanceAvatarUI");
}

TEST_F(BakeOffTest, EachRunBeginsWithItsPopupWhichWaitsForAVisitThatHasTimeForIt) {
  Play("endevent BakeOff");
  PopupVisit another;
  // A visit that does nothing but take the turn, so the start popup finds no room and has to wait.
  another.Begin(Get<Visitors>(), {Get<Visitors>(), [] {}});
  ID = Play("event BakeOff");
  Play("seconds 2");
  ASSERT_FALSE(IsShown("BakeOffStartPopup"));
  // The first return brings the popup that was held back. Once it has been accepted, the second
  // return must not show it again.
  for (const bool isDue : {true, false}) {
    ComeBackAfter(TimeSpan());
    Play("seconds 2");
    EXPECT_EQ(IsShown("BakeOffStartPopup"), isDue);
    if (isDue) Press("BakeOffStartPopup/Stage/Panel/Buttons/AcceptButton");
  }
}

TEST_F(BakeOffTest, AnOfferThatWaitedInVainComesOnTheNextArrival) {
  Race().SetEventPoints(300);
  ComeBackAfter(TimeSpan::FromDays(7.1));
  PopupVisit another;
  // This visit takes the turn in which the offer would have come. The offer must not count as
  // made, so a return with no time passed brings it.
  another.Begin(Get<Visitors>(), {Get<Visitors>(), [] {}}, Visitors::Turn::Awaited);
  Play("seconds 2");
  ASSERT_FALSE(IsShown("EndPurchaseUI"));
  ComeBackAfter(TimeSpan());
  Play("until EndPurchaseUI");
}

TEST_F(BakeOffTest, WhoComesBackInTheNextRunIsPaidForTheOldOneAndFindsTheNewOneWhole) {
  // The dog already has the outfit, so its tier has to pay gems instead.
  Saved().DogData.AddDogSkin("DOG001", "Hat03");  // the last tier's
  Play("endevent BakeOff");
  HearTobin();
  BeginRun();
  // Marks one pack of the new run as bought. The shelf holds two, so one must be left after a
  // return, and two again once the following run has begun.
  Saved().GameplayData.SkusPurchased.Increment(Pack, 1);
  ComeBackAfter(TimeSpan());
  Play("seconds 0.5");
  EXPECT_EQ(Get<ShopManager>().GetCountForPack(Pack), 1) << "a return doesn't fill the shelf again";

  // 1540 points complete eleven tiers of 140, and the twelfth is won with them; hence the 20 gems
  // for the hat in the sum below.
  Race().SetEventPoints(1540);  // the tier before the last
  const int32_t gems = Gems();
  // After 29 days the old run is over and another is on, so this return both pays for the one and
  // starts the other.
  ComeBackAfter(TimeSpan::FromDays(29));
  Play("seconds 2");
  EXPECT_EQ(Gems(), gems + 4 + 8 + 20) << "with gems for the hat";
  ASSERT_THAT(RunningIDs(), ElementsAre(Not(ID)));
  EXPECT_EQ(Get<ShopManager>().GetCountForPack(Pack), 2);
}

TEST_F(BakeOffTest, GemsStandInForAnOutfitThatItsDogGetsElsewhereDuringTheRace) {
  // Asks the race each time, because the kind of the last prize depends on the dog's outfits and
  // on what has been claimed.
  const auto lastPrize = [this] { return Race().Rewards().back().Reward.RewardType; };
  Race().SetEventPoints(1680);
  Race().ClaimReward(11, {}, true);
  ASSERT_TRUE(Saved().DogData.DoesDogHaveSkin("DOG001", "Hat03"));
  ComeBackAfter(TimeSpan());
  EXPECT_EQ(lastPrize(), RewardTypes::DogSkin) << "what was won here stays as it was";

  // Forgetting the claim while the dog keeps the hat makes it look as if it had come from
  // elsewhere, and the prize turns into gems.
  Race().SaveData().ClaimedRewards.clear();
  Saved().DogData.AddDogSkin("DOG001", "Hat03");  // from the lucky dig
  EXPECT_EQ(lastPrize(), RewardTypes::HC);
  const int32_t gems = Gems();
  Race().ClaimReward(11, {}, true);
  EXPECT_EQ(Gems(), gems + 20);
  // A claim for gems has to stay one after a return, just as the claimed outfit stayed an outfit
  // above.
  ComeBackAfter(TimeSpan());
  EXPECT_EQ(lastPrize(), RewardTypes::HC);
}

// The race and the lucky dig have something else for whoever has an outfit; nobody else asks. The thanks to those who
// played before the game came out are too old to count.
TEST_F(BakeOffTest, NoOutfitIsPromisedToSomebodyWhoIsSureToHaveIt) {
  const auto& tables = Get<DatabaseManager>();
  std::vector<std::string> gifts;
  // Keeps outfits alone. Other rewards may be given any number of times, so their ids would only
  // spoil the search for doubles.
  const auto add = [&gifts](const std::vector<RewardBundleItem>& rewards) {
    for (const RewardBundleItem& reward : rewards)
      if (reward.RewardType == RewardTypes::DogSkin) gifts.push_back(reward.ItemID);
  };
  for (const auto* bundle : tables.RewardBundles.GetAllItemsSynchronous())
    if (bundle->ID != "BETA_REWARDS") add(bundle->Payload);
  for (const auto* letter : tables.BespokeEmailEntries.GetAllItemsSynchronous()) add(letter->Rewards);
  ASSERT_THAT(gifts, Not(IsEmpty()));
  // Sorting puts equal ids side by side, which adjacent_find needs to find an outfit given twice.
  std::ranges::sort(gifts);
  const auto twice = std::ranges::adjacent_find(gifts);
  // The message is built only when the check fails, and then there is a double to name; at the end
  // iterator it is never read.
  EXPECT_EQ(twice, gifts.end()) << *twice;

  const auto expectNew = [&gifts](const std::string& id) { EXPECT_THAT(gifts, Not(testing::Contains(id))); };
  // Ids of prizes that aren't outfits pass by themselves, as the list holds outfits only.
  for (const EventRewardTier& tier : Race().Rewards()) {
    expectNew(tier.Reward.ItemID);
    expectNew(tier.BonusReward.ItemID);
  }
  for (const auto* hole : tables.LuckyDiggingRewards.GetAllItemsSynchronous()) expectNew(hole->RewardID);
}

TEST_F(BakeOffTest, AfterAWrongClocksEndItGoesOnWithTheSpoonThatWasBoughtMeanwhile) {
  // Moves the clock while the game is open, without a restart, so the race sees its end and its
  // return in the running scene.
  const auto turnClock = [this](int32_t days) {
    DateTime::SetUtcNow(DateTime::UtcNow() + TimeSpan::FromDays(days));
    Play("seconds 2");
  };
  // Each trip may bring an offer of the shop first. Five trips bound the loop, and if the race's
  // offer still hasn't come, the next press fails the test.
  const auto awaitOffer = [this] {
    for (int32_t visits = 0; visits < 5 && !IsShown("EndPurchaseUI"); ++visits) {  // the shop's have their turns
      LookIntoTheShop();
      while (IsShown("PopupBundleCanvas")) CloseWindow();
    }
  };
  // Two tiers are complete at 300 points, so there is something to offer when twenty days carry
  // the clock past the end.
  Race().SetEventPoints(300);
  turnClock(20);
  awaitOffer();
  Press(Offer + "BuyButton");
  ASSERT_TRUE(IsShown("PopupCanvas"));
  turnClock(-20);
  EXPECT_FALSE(IsShown("EndPurchaseUI") || IsShown("PopupCanvas")) << "now the race sells it itself";

  // The second time the pass is really bought before the clock goes back. The purchase has to
  // survive in the run that is on again, with the first tier's bonus marked as paid.
  turnClock(20);
  awaitOffer();
  Press(Offer + "BuyButton");
  Answer(1);
  HearTobin();
  turnClock(-20);
  EXPECT_TRUE(Race().ZurudePassPurchased());
  EXPECT_TRUE(Race().IsBonusRewardClaimed(0)) << "or it would be paid twice";
  // The second tier gives cinnamon, which isn't paid after an end, so it must stay open for
  // claiming now that the race goes on.
  EXPECT_FALSE(Race().IsRewardClaimed(1)) << "its cinnamon hasn't been handed out";
}

TEST_F(BakeOffTest, WhoComesBackWhenTheScheduleHasForgottenTheRunIsPaidAllTheSame) {
  // Exactly the first tier, worth 150 coins.
  Race().SetEventPoints(140);
  const int32_t coins = Saved().Currencies.SoftCurrency();
  ComeBackAfter(TimeSpan::FromDays(308));
  EXPECT_EQ(Saved().Currencies.SoftCurrency(), coins + 150);
}

TEST_F(BakeOffTest, WhatIsOnlyForTheRaceIsNotHandedOutAfterIt) {
  Race().SetEventPoints(420);  // coins, cinnamon and extra points for buns
  std::vector<RewardTypes> given;
  Get<IRewardManager>().OnRewardBundleItemBeginGiven.Add(
      Race(), [&](const RewardBundleItem& reward) { given.push_back(reward.RewardType); });
  // The listener is added before the end, because the payment happens within it. Of the three
  // tiers reached only the coins may be given; cinnamon and extra points are useless without a
  // race.
  Play("endevent BakeOff");
  EXPECT_THAT(given, ElementsAre(RewardTypes::SC));
}

TEST_F(BakeOffTest, WhoIsLiveAtItsEndHearsAtHomeHowItWent) {
  Play("load tests/data/games/dogs.json", "load tests/data/games/studio.json", "stream boss", "onair");
  Play("endevent BakeOff", "seconds 2");
  // The run can still be looked up after its end. It leaves the list only when Tobin has told the
  // outcome at home.
  EXPECT_THAT(Race().GetNextNotification(), IsEmpty());
  Get<ISceneLoader>().LoadSceneAsync("GameScene");
  Play("enter");
  EXPECT_THAT(HearTobin(), HasSubstr("I won by a crumb"));
  EXPECT_THAT(RunningIDs(), IsEmpty());
}

TEST_F(BakeOffTest, ItsEndIsToldAtOnceThoughSomebodyHasJustBeenThere) {
  // Two complete tiers bring up the offer, and Tobin speaks only after it has been closed.
  Race().SetEventPoints(300);
  Play("endevent BakeOff", "until EndPurchaseUI 5", "seconds 1");
  Press(Offer + "CloseButton");
  EXPECT_THAT(HearTobin(), HasSubstr("I won by a crumb"));
}

TEST_F(BakeOffTest, ItsEndIsToldWhenTheShopHasBeenClosed) {
  Race().SetEventPoints(300);
  Get<InputController>().TriggerButton(ButtonIDs::SHOP);
  // Five seconds pass with the shop open to show that the offer really waits and isn't merely
  // slow.
  Play("seconds 0.7", "endevent BakeOff", "seconds 5");
  EXPECT_FALSE(IsShown("EndPurchaseUI"));
  Get<InputController>().CloseAllMenus();
  Play("until EndPurchaseUI 5");
}

TEST_F(BakeOffTest, ItsEndIsToldToWhoeverComesBackFromTheShopWithoutTheGems) {
  Race().SetEventPoints(300);
  Saved().Currencies.SetHardCurrency(0);
  Play("endevent BakeOff", "until EndPurchaseUI 5", "seconds 1");
  Press(Offer + "BuyButton");
  // Without gems this answer opens the shop, and Tobin has to keep silent until it is closed.
  Answer(0);
  Play("seconds 5");
  ASSERT_EQ(Get<InputController>().CurrentUI, ButtonIDs::SHOP);
  EXPECT_FALSE(IsShown("GuidanceAvatarUI"));
  Get<InputController>().CloseAllMenus();
  EXPECT_THAT(HearTobin(), HasSubstr("I won by a crumb"));
}

TEST_F(BakeOffTest, ARunPaysBeforeItLeavesTheSavedGameAndOneWithoutATuningDoesNoHarm) {
  Race().SetEventPoints(140);
  const int32_t coins = Saved().Currencies.SoftCurrency();
  Play("endevent BakeOff");
  // Checked before Tobin is heard: the coins come with the end itself and don't depend on his
  // words being read.
  EXPECT_EQ(Saved().Currencies.SoftCurrency(), coins + 150);
  HearTobin();

  // Race finds the run by this id, which must match the name given to the command below.
  ID = "Empty";
  Play("command startevent Empty CinnamonBunEvent events", "seconds 0.5", "clock +700", "seconds 1");
  LookIntoTheShop();
  while (IsShown("PopupBundleCanvas") || IsShown("BakeOffStartPopup")) CloseWindow();
  Press("BakeOffButton");
  HearTobin();
  // The status is printed after the end and before the stop, so that the command too meets a run
  // without a tuning.
  Play("clock +3700", "seconds 1", "command printbakeoffstatus", "command stopevent Empty", "seconds 2");
  EXPECT_EQ(Race().SaveData().DeliveredSequence, 1);
  EXPECT_FALSE(IsShown("BakeOffButton"));
}

}  // namespace
