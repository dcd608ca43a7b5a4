/*
 * Plays hasty tapping against the running game and checks that it spends no currency, changes no
 * setting and answers no question that the player had no time to read. A table of questions feeds
 * one parameterised test, while the other cases need a course of their own. The usual pattern is
 * to bring the game to a window, note a balance, tap too early or too often, and compare. Many
 * cases then wait and tap once more on purpose, which proves that the button works and that only
 * the haste was ignored.
 */
#include "app/state/game_server_data.h"
#include "platform/accounts/player_account_manager.h"
#include "tests/game/game_fixture.h"
#include "tests/game/numbers.h"
#include "tools/drive/guided/finger.h"
#include "ui/i_popup_controller.h"

namespace {

// Somebody who taps on at one place, several times a second, as everybody does.
class TappingOnTest : public GameTest {
 protected:
  void EnterGrownSanctuary() {
    // The price is pinned to 18 so that the sums below don't change with the shop's own numbers.
    UseNumbers(&DatabaseManager::ShopPacks, &ShopPackDefinition::NonIAPCost, {{"GACHAPACK_SILVER", 18}});
    Play("step 50", "load tests/data/games/level_15.json", R"(load {"SanctuaryData":{"Reviewed":true}})", "enter",
         "goon", "key Escape", "seconds 1");
    // Consent starts from a known no, so an accidental yes in the Sharing question would show as a
    // change.
    Get<PlayerAccountManager>().SetAllowDataSharing(false);
  }
  static GameServerData& Saved() { return Get<GameServerData>(); }
  static bool IsShown(const std::string& path) {
    const Handle<Object> object = Scenes::FindObject(path);
    // A path that leads to nothing counts as not shown, so callers can ask about windows that were
    // never opened or are already gone.
    return object && object->IsActive();
  }
};

// One row of the table below: the way is played line by line, then the button is tapped on, and at
// the end the named window must be showing and exactly the given gems must be gone.
struct Question {
  // Becomes part of the test's name, so it has to be unique and made of letters, digits or
  // underscores.
  const char* Name;
  std::vector<std::string> Way;  // to what leads to it
  const char* From;              // is tapped, and tapped on
  const char* Shown;             // in the end
  int32_t Gems = 0;              // that the first tap spends
};

class QuestionTest : public TappingOnTest, public testing::WithParamInterface<Question> {};

TEST_P(QuestionTest, IsntAnsweredByWhoTapsOn) {
  const Question& question = GetParam();
  EnterGrownSanctuary();
  for (const std::string& line : question.Way) Play(line);
  // Read after the way has been played, so that whatever the way itself spends isn't counted
  // against the tapping.
  const int32_t gems = Saved().Currencies.HardCurrency();
  const bool shares = Get<PlayerAccountManager>().AllowDataSharing();
  Play(Format("tapon {0} 18 0.35 100", {question.From}));
  EXPECT_TRUE(IsShown(question.Shown));
  // The sum must match exactly. For the chest it is 18, the price of one; 36 would mean that a
  // later tap had bought a second.
  EXPECT_EQ(gems - Saved().Currencies.HardCurrency(), question.Gems);
  EXPECT_EQ(Get<PlayerAccountManager>().AllowDataSharing(), shares);
}

// Takes away all items and whatever is in the oven, so that baking starts without ingredients.
// This and the next constant must stay above the table, which copies them when it is initialised
// in order of definition.
const std::string EmptyLarder = R"(load {"Inventory":{"_items":[]},"RecipeData":{"OvenQueueItems":[]}})";
// Drags the list of settings upwards to its title, which brings the lower buttons within reach.
const std::string Settings = "drag UserSettings/Buttons SettingsUI/Stage/MainPanel/TitleText 1";
// A row without a number at the end must cost nothing. Erasing and Countdown share their way, but
// the second goes one confirmation further and taps on the last button before the data is lost.
const Question Questions[] = {
    {"Offer", {"tap PackSideButton", "seconds 2"}, "BuyButton", "PopupItemCanvas"},
    {"Chest", {"buy GACHAPACK_SILVER", "seconds 1"}, "Window/Buttons/BuyButton", "PopupInfoMaterialGacha", 18},
    {"Baking",
     {EmptyLarder, "enter", "seconds 1", "hud KITCHEN", "seconds 1", "tap MakeRecipeButton", "seconds 1"},
     "BakeButton",
     "PopupItemCanvas"},
    {"Digging",
     {"load tests/data/games/shop.json", "seconds 10", "look DigEntrance 768", "seconds 1", "tap DigEntrance/Display",
      "until LuckyDigUI", "seconds 2", "tap FreeDigButton", "seconds 8", "until LuckyDigUI/Panel/Window 30",
      "seconds 2"},
     "PaidDigButton",
     "LuckyDigUI",
     5},
    {"Erasing",
     {"hud SETTINGS", "seconds 1", Settings, "seconds 1", "tap DeleteData", "seconds 1"},
     "Panel1/Buttons/DeleteButton",
     "SettingsUI"},
    {"Countdown",
     {"hud SETTINGS", "seconds 1", Settings, "seconds 1", "tap DeleteData", "seconds 1",
      "tap Panel1/Buttons/DeleteButton", "seconds 1"},
     "EraseButton",
     "SettingsUI"},
    {"Sharing",
     {"hud SETTINGS", "seconds 1", Settings, "seconds 1", "drag 540,700 540,770 1", "seconds 1"},
     "ManagePrivacyConsent",
     "ManagePrivacyUI"},
    {"Accounts",
     {"logout", "until LoginUIView/Content/Window/Choose", "seconds 1", "tap LoginButton", "seconds 1"},
     "RecoverButton",
     "LoginUIView/Content/Window/Accounts"}};
// Names each case after its row, as in All/QuestionTest.IsntAnsweredByWhoTapsOn/Chest, instead of
// by a number.
INSTANTIATE_TEST_SUITE_P(All, QuestionTest, testing::ValuesIn(Questions),
                         [](const auto& info) { return info.param.Name; });

TEST_F(TappingOnTest, TheTermsAreAcceptedOnlyByWhoHasSeenThem) {
  Play("until LoginUIView/Content/Window/Terms", "frames 60");
  // The first run only serves to learn where the button will be. After the restart that point is
  // tapped before the terms are there, which a tap by name couldn't do.
  const Vector2 place = Script::PlaceOf("GDPRButton");
  Restart();
  Play(Format("tapon {0},{1} 6 0.15", {place.x, place.y}));
  EXPECT_TRUE(IsShown("LoginUIView/Content/Window/Terms"));
  Play("seconds 1", "tap GDPRButton", "seconds 1");
  EXPECT_FALSE(IsShown("LoginUIView"));
}

TEST_F(TappingOnTest, WhoMissedAButtonIsHeardAsSoonAsTheyAimBetter) {
  Play("enter", "logout", "until LoginUIView/Content/Window/Choose", "seconds 1");
  const Vector2 place = Script::PlaceOf("LoginButton");
  // The first tap lands 75 away from the button's middle and misses. It mustn't start a wait that
  // would swallow the good tap 0.4 s later.
  Play(Format("tap {0},{1}", {place.x, place.y + 75}), "seconds 0.4", "tap LoginButton", "seconds 1");
  EXPECT_TRUE(IsShown("LoginUIView/Content/Window/Recover"));
}

TEST_F(TappingOnTest, AListThatHasOnlyJustComeIsntAnsweredByAnotherFinger) {
  // The last tap comes as soon as the list is there, and at another place than the button that
  // opened it, so a guard against repeated taps at one point wouldn't be enough. The same tap
  // works a second later.
  Play("enter", "logout", "until LoginUIView/Content/Window/Choose", "seconds 1", "tap LoginButton", "seconds 1",
       "tap RecoverButton", "until LoginUIView/Content/Window/Accounts", "tap Account/Updated", "seconds 1");
  EXPECT_TRUE(IsShown("LoginUIView/Content/Window/Accounts"));
  Play("tap Account/Updated", "seconds 1");
  EXPECT_FALSE(IsShown("LoginUIView/Content/Window/Accounts"));
}

TEST_F(TappingOnTest, AQuestionThatHasOnlyJustComeHearsNobody) {
  EnterGrownSanctuary();
  const int32_t gems = Saved().Currencies.HardCurrency();
  // There is no pause between the window's arrival and the tap, so the gems must stay. After a
  // second the same tap costs 18.
  Play("buy GACHAPACK_SILVER", "until PopupInfoMaterialGacha", "tap Window/Buttons/BuyButton");
  EXPECT_EQ(Saved().Currencies.HardCurrency(), gems);
  Play("seconds 1", "tap Window/Buttons/BuyButton", "seconds 1");
  EXPECT_EQ(Saved().Currencies.HardCurrency(), gems - 18);
}

TEST_F(TappingOnTest, WhoTapsAWindowAwayBuysNothingForCoinsThatLayBelowIt) {
  EnterGrownSanctuary();
  for (const auto& [window, list, price] :
       {std::tuple("SHOP", "ShopUI/Stage/Window/Special", "FURNITURE_Special_Radio2x1/BuyButton"),
        std::tuple("WORKSHOP", "Book/Content/Page/ScrollView", "RECIPE_SOFA_GARDENBENCH4X2/LockedPanel/BuyButton")}) {
    SCOPED_TRACE(window);
    Play(std::string("hud ") + window, "seconds 1");
    // Without the button in view its place would mean nothing, so the test stops here if scrolling
    // fails.
    ASSERT_TRUE(Finger(*Player).ScrollTo(&Script::FindShown(price), Script::FindShown(list)));
    Play("seconds 1");
    // The place is kept as a point because a tap on a point hits whatever lies on top: first the
    // window that opens over the list, later the price below it.
    const Vector2 at = Script::PlaceOf(price);
    const std::string place = Format("{0},{1}", {at.x, at.y});
    const int32_t coins = Saved().Currencies.SoftCurrency();
    Play("buy SKIN_BAGEL_JUMPER", "seconds 1", "tap " + place, "key Escape", "seconds 0.4",
         "tapon " + place + " 0.4 0.2");
    EXPECT_EQ(Saved().Currencies.SoftCurrency(), coins);
    Play("seconds 1", "tap " + place, "seconds 1");
    // Prices for coins aren't pinned here, so it is only checked that something was spent.
    EXPECT_LT(Saved().Currencies.SoftCurrency(), coins);
    // Closes the window so that the next round starts from the sanctuary.
    Play("key Escape", "seconds 1");
  }
}

TEST_F(TappingOnTest, WhoPressesAButtonBeforeItCanBeAnsweredDoesntAnswerItByLettingGo) {
  EnterGrownSanctuary();
  // The press begins 4.5 s after the confirmation and ends at 5.3 s. What counts is when it began,
  // so letting go later doesn't answer.
  Play("hud SETTINGS", "seconds 1", ::Settings, "seconds 1", "tap DeleteData", "seconds 1",
       "tap Panel1/Buttons/DeleteButton", "seconds 4.5", "press EraseButton", "seconds 0.8", "release EraseButton",
       "seconds 1");
  EXPECT_FALSE(IsShown("PopupCanvas"));
  Play("tap EraseButton", "seconds 1");
  EXPECT_TRUE(IsShown("PopupCanvas"));  // tells that the game is erased
}

TEST_F(TappingOnTest, AQuestionThatComesWhereTheHandPointsIsntAnsweredForIt) {
  EnterGrownSanctuary();
  Play(EmptyLarder, "enter", "seconds 1", "hud KITCHEN", "seconds 1", "tap MakeRecipeButton", "seconds 1",
       "point KITCHEN_BAKE tap", "seconds 1");
  // Taken before the popup covers the button, since the tapping has to go on where the hand was
  // pointing.
  const Vector2 place = Script::PlaceOf("BakeButton");
  const int32_t gems = Saved().Currencies.HardCurrency();
  Play("missing INGREDIENT_CARROT", "frames 2", Format("tapon {0},{1} 0.3 0.05", {place.x, place.y}), "seconds 1");
  EXPECT_TRUE(IsShown("PopupItemCanvas"));
  EXPECT_EQ(Saved().Currencies.HardCurrency(), gems);
}

TEST_F(TappingOnTest, ALetterIsPutAwayOnlyByWhoHasSeenTheAnswer) {
  EnterGrownSanctuary();
  // The tapping on the reply mustn't reach as far as putting the letter away: the delete button
  // still has to be there for the last tap, which leads back to the desk.
  Play("command loadquest MackC1P1Email1", "frames 10", "hud COMPUTER", "seconds 1", "tap EmailView(MackC1P1Email1)",
       "seconds 1", "tapon ReplyButton 3", "seconds 1");
  Play("tap BottomSection/DeleteButton", "seconds 1");
  EXPECT_TRUE(IsShown("ComputerCanvas/Stage/MainPanel/Desk"));
}

TEST_F(TappingOnTest, ATapTooManyAfterAChestsCardsDoesntBuyTheNextOne) {
  EnterGrownSanctuary();
  Play("buy GACHAPACK_SILVER", "seconds 2");
  const Vector2 price = Script::PlaceOf("Window/Buttons/BuyButton");
  const std::string tap = Format("tap {0},{1}", {price.x, price.y});
  for (const double pause : {0.6, 1.}) {
    SCOPED_TRACE(pause);
    const int32_t gems = Saved().Currencies.HardCurrency();
    // The first tap buys the chest and the following ones put its cards away. The pause must be
    // long enough for the cards to appear, or the loop would end after the purchase.
    do Play(tap, "seconds " + ToText(pause));
    while (IsShown("RewardBigCanvas"));
    // This is the tap too many: it falls where the price is again, just after the last card has
    // gone. One chest of 18 must remain the whole cost.
    Play(tap, "seconds 1.5");
    EXPECT_EQ(Saved().Currencies.HardCurrency(), gems - 18);
  }
}

TEST_F(TappingOnTest, WindowsThatOnlyTellSomethingAreTappedAway) {
  EnterGrownSanctuary();
  int32_t read = 0;
  // Three notices wait at once, each with a single harmless button, so going on tapping at one
  // place may close them all.
  for (int32_t i = 0; i < 3; ++i)
    Get<IPopupController>().ShowDialog({.Title = "COMING_SOON_TITLE", .Buttons = {{"OKAY", {*Game, [&] { ++read; }}}}});
  Play("seconds 1", "tapon PopupWindow/ContentWindow/ButtonPanel 3");
  EXPECT_EQ(read, 3);
}

TEST_F(TappingOnTest, WhatCanOnlyBeAnsweredWaitsUntilItHasBeenRead) {
  EnterGrownSanctuary();
  bool isAnswered = false;
  // Without a close button the dialog can't be dismissed, only answered, so its button ignores a
  // tap that comes with its arrival.
  Get<IPopupController>().ShowDialog({.Title = "UPDATE_DATA_SCHEMA_TITLE",
                                      .Buttons = {{"RESET", {*Game, [&] { isAnswered = true; }}}},
                                      .ShowCloseButton = false});
  Play("until PopupCanvas", "tap PopupWindow/ContentWindow/ButtonPanel");
  EXPECT_FALSE(isAnswered);
  Play("seconds 1", "tap PopupWindow/ContentWindow/ButtonPanel");
  EXPECT_TRUE(isAnswered);
}

}  // namespace
