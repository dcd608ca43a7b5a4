#include "app/state/game_server_data.h"
#include "engine/scene/drawing/camera.h"
#include "engine/scene/layout/rect_transform.h"
#include "platform/accounts/player_account_manager.h"
#include "tests/game/game_fixture.h"
#include "tools/drive/guided/finger.h"
#include "ui/i_popup_controller.h"

namespace {

// Somebody who taps on at one place, several times a second, as everybody does.
class TappingOnTest : public GameTest {
 protected:
  void EnterGrownSanctuary() {
    Play("step 50", "load tests/data/games/level_15.json", R"(load {"SanctuaryData":{"Reviewed":true}})", "enter",
         "goon", "key Escape", "seconds 1");
    Get<PlayerAccountManager>().SetAllowDataSharing(false);
  }
  static GameServerData& Saved() { return Get<GameServerData>(); }
  static bool IsShown(const std::string& path) {
    const Handle<Object> object = Scenes::FindObject(path);
    return object && object->IsActive();
  }
};

struct Question {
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
  const int32_t gems = Saved().Currencies.HardCurrency();
  const bool shares = Get<PlayerAccountManager>().AllowDataSharing();
  Play(Format("tapon {0} 18 0.35 100", {question.From}));
  EXPECT_TRUE(IsShown(question.Shown));
  EXPECT_EQ(gems - Saved().Currencies.HardCurrency(), question.Gems);
  EXPECT_EQ(Get<PlayerAccountManager>().AllowDataSharing(), shares);
}

const std::string EmptyLarder = R"(load {"Inventory":{"_items":[]},"RecipeData":{"OvenQueueItems":[]}})";
const std::string Settings = "drag UserSettings/Buttons SettingsUI/Stage/MainPanel/TitleText 1";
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
INSTANTIATE_TEST_SUITE_P(All, QuestionTest, testing::ValuesIn(Questions),
                         [](const auto& info) { return info.param.Name; });

TEST_F(TappingOnTest, TheTermsAreAcceptedOnlyByWhoHasSeenThem) {
  Play("until LoginUIView/Content/Window/Terms", "frames 60");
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
  Play(Format("tap {0},{1}", {place.x, place.y + 75}), "seconds 0.4", "tap LoginButton", "seconds 1");
  EXPECT_TRUE(IsShown("LoginUIView/Content/Window/Recover"));
}

TEST_F(TappingOnTest, AnotherPageOfTheSameWindowComesUpBesideTheLastTap) {
  Play("enter", "logout", "until LoginUIView/Content/Window/Choose", "seconds 1");
  const Vector2 place = Script::PlaceOf("LoginButton");
  Play("tap LoginButton", "seconds 0.5");
  EXPECT_GT(std::abs(Script::PlaceOf("RecoverButton").y - place.y), 180);
}

TEST_F(TappingOnTest, AListThatHasOnlyJustComeIsntAnsweredByAnotherFinger) {
  Play("enter", "logout", "until LoginUIView/Content/Window/Choose", "seconds 1", "tap LoginButton", "seconds 1",
       "tap RecoverButton", "until LoginUIView/Content/Window/Accounts", "tap Account/Updated", "seconds 1");
  EXPECT_TRUE(IsShown("LoginUIView/Content/Window/Accounts"));
  Play("tap Account/Updated", "seconds 1");
  EXPECT_FALSE(IsShown("LoginUIView/Content/Window/Accounts"));
}

TEST_F(TappingOnTest, WhoCameBeforeTheQuestionCouldBeReadDoesntAnswerItByGoingOn) {
  EnterGrownSanctuary();
  const int32_t gems = Saved().Currencies.HardCurrency();
  Play("buy GACHAPACK_SILVER", "until PopupInfoMaterialGacha", "tapon Window/Buttons/BuyButton 3");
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
    ASSERT_TRUE(Finger(*Player).ScrollTo(&Script::FindShown(price), Script::FindShown(list)));
    Play("seconds 1");
    const Vector2 at = Script::PlaceOf(price);
    const std::string place = Format("{0},{1}", {at.x, at.y});
    const int32_t coins = Saved().Currencies.SoftCurrency();
    Play("buy SKIN_BAGEL_JUMPER", "seconds 1", "tap " + place, "key Escape", "seconds 0.4",
         "tapon " + place + " 0.4 0.2");
    EXPECT_EQ(Saved().Currencies.SoftCurrency(), coins);
    Play("seconds 1", "tap " + place, "seconds 1");
    EXPECT_LT(Saved().Currencies.SoftCurrency(), coins);
    Play("key Escape", "seconds 1");
  }
}

TEST_F(TappingOnTest, APriceThatIsAskedForOnceMoreIsHeardAtOnceUnlessTheOfferHasOnlyJustCome) {
  EnterGrownSanctuary();
  Play("tap PackSideButton", "until PopupBundleCanvas", "frames 6", "tap BuyButton", "seconds 1");
  EXPECT_FALSE(IsShown("PopupItemCanvas"));
  Play("key Escape", "seconds 1", "hud SHOP", "seconds 1");
  const std::string price = "SKIN_BAGEL_JUMPER/BuyButton";
  ASSERT_TRUE(Finger(*Player).ScrollTo(&Script::FindShown(price), Script::FindShown("ShopUI/Stage/Window/Special")));
  Play("seconds 1");
  const Vector2 at = Script::PlaceOf(price);
  const std::string tap = Format("tap {0},{1}", {at.x, at.y});
  Play(tap, "seconds 1", tap, "key Escape", "seconds 0.5", tap, "seconds 1");
  EXPECT_TRUE(IsShown("PopupConfirmDogSkinBuyView"));
}

TEST_F(TappingOnTest, WhoPressesAButtonBeforeItCanBeAnsweredDoesntAnswerItByLettingGo) {
  EnterGrownSanctuary();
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
  const Vector2 place = Script::PlaceOf("BakeButton");
  const int32_t gems = Saved().Currencies.HardCurrency();
  Play("missing INGREDIENT_CARROT", "frames 2", Format("tapon {0},{1} 0.3 0.05", {place.x, place.y}), "seconds 1");
  EXPECT_TRUE(IsShown("PopupItemCanvas"));
  EXPECT_EQ(Saved().Currencies.HardCurrency(), gems);
}

TEST_F(TappingOnTest, ALetterIsPutAwayOnlyByWhoHasSeenTheAnswer) {
  EnterGrownSanctuary();
  Play("command loadquest MackC1P1Email1", "frames 10", "hud COMPUTER", "seconds 1", "tap EmailView(MackC1P1Email1)",
       "seconds 1", "tapon ReplyButton 3", "seconds 1");
  Play("tap BottomSection/DeleteButton", "seconds 1");
  EXPECT_TRUE(IsShown("ComputerCanvas/Stage/MainPanel/Desk"));
}

TEST_F(TappingOnTest, AnAnswerComesUpBesideWhereThePlayerHasTapped) {
  EnterGrownSanctuary();
  const std::string answer = "Window/Buttons/BuyButton";
  Play("buy GACHAPACK_SILVER", "seconds 1");
  const Vector2 usual = Script::PlaceOf(answer);
  for (const auto& taps : {std::vector{-100.f}, {0.f}, {100.f}, {0.f, -380.f}}) {
    SCOPED_TRACE(testing::PrintToString(taps));
    Play("key Escape", "seconds 1");
    for (const float beside : taps) Play(Format("tap {0},{1}", {usual.x, usual.y + beside}), "seconds 0.2");
    Play("key Escape", "seconds 0.5", "buy GACHAPACK_SILVER", "seconds 1");
    for (const float beside : taps) EXPECT_GT(std::abs(Script::PlaceOf(answer).y - usual.y - beside), 180);
    const Rect window = Script::FindShown("Stage/Window").GetRect()->WorldBounds();
    const Rect screen = Camera::Main()->View().World();
    EXPECT_TRUE(screen.Contains({window.x, window.y}) && screen.Contains({window.MaxX(), window.MaxY()}));
  }
  Play("key Escape", "seconds 2", "buy GACHAPACK_SILVER", "seconds 1");
  EXPECT_EQ(Script::PlaceOf(answer), usual) << "nobody is tapping any more";
  Play("key Escape", "seconds 2", "buy GACHAPACK_SILVER", "seconds 0.3", "tap " + answer, "key Escape", "seconds 0.5",
       "buy GACHAPACK_SILVER", "seconds 1");
  EXPECT_EQ(Script::PlaceOf(answer), usual) << "the tap was for this very answer";
}

TEST_F(TappingOnTest, TheNextChestsPriceComesUpBesideWhereTheCardsWereTappedAway) {
  EnterGrownSanctuary();
  const std::string price = "Window/Buttons/BuyButton";
  Play("buy GACHAPACK_SILVER", "seconds 1");
  const Vector2 place = Script::PlaceOf(price);
  Play("tap " + price, "seconds 1", Format("tapon {0},{1} 12 0.6", {place.x, place.y}));
  EXPECT_FALSE(IsShown("RewardBigCanvas"));
  const int32_t gems = Saved().Currencies.HardCurrency();
  Play("tap " + price, "seconds 1");
  EXPECT_EQ(Saved().Currencies.HardCurrency(), gems - 18);
}

TEST_F(TappingOnTest, WhoClosesAPopupIsHeardAtThePriceThatLayBelow) {
  EnterGrownSanctuary();
  Play("hud WORKSHOP", "seconds 1");
  const std::string price = "RECIPE_SOFA_GARDENBENCH4X2/LockedPanel/BuyButton";
  ASSERT_TRUE(Finger(*Player).ScrollTo(&Script::FindShown(price), Script::FindShown("Book/Content/Page/ScrollView")));
  const int32_t coins = Saved().Currencies.SoftCurrency();
  Play("drag 300,1000 300,1200 0.8", "seconds 1", "tap HurryItemButton", "seconds 1", "tap ContentWindow/CloseButton",
       "seconds 0.65", "tap " + price, "seconds 1");
  EXPECT_LT(Saved().Currencies.SoftCurrency(), coins);
}

TEST_F(TappingOnTest, WhoHasBoughtCoinsIsHeardAtTheNextPrice) {
  EnterGrownSanctuary();
  Play("hud SHOP", "seconds 1", "tap Tabs/CurrencyTab", "seconds 1", "tap SCPACK_001/BuyButton", "seconds 0.6",
       "tap HCButton", "seconds 0.6");
  const int32_t gems = Saved().Currencies.HardCurrency();
  Play("tap HCPACK_SAVINGS/BuyButton", "seconds 0.6", "tap HCPACK_SAVINGS/BuyButton", "seconds 1");
  EXPECT_EQ(Saved().Currencies.HardCurrency(), gems + 30);  // twice as many the first time
}

TEST_F(TappingOnTest, WhoHasTakenAGiftIsHeardAtThePriceBesideIt) {
  EnterGrownSanctuary();
  Play("hud SHOP", "seconds 1", "tap Tabs/CurrencyTab", "seconds 1");
  const Vector2 gift = Script::PlaceOf("HCPACK_WELCOME/BuyButton"), price = Script::PlaceOf("HCPACK_SAVINGS/BuyButton");
  const auto tapTowards = [&](float way) {  // with a thumb that hardly moves
    Play(Format("tap {0},{1}", {Lerp(gift.x, price.x, way), gift.y}), "seconds 0.4");
  };
  const int32_t gems = Saved().Currencies.HardCurrency(), coins = Saved().Currencies.SoftCurrency();
  tapTowards(0.35f);
  EXPECT_GT(Saved().Currencies.HardCurrency(), gems);
  tapTowards(0.65f);
  EXPECT_EQ(Saved().Currencies.SoftCurrency(), coins - 500);
}

TEST_F(TappingOnTest, WindowsThatOnlyTellSomethingAreTappedAway) {
  EnterGrownSanctuary();
  int32_t read = 0;
  for (int32_t i = 0; i < 3; ++i)
    Get<IPopupController>().ShowDialog({.Title = "COMING_SOON_TITLE", .Buttons = {{"OKAY", {*Game, [&] { ++read; }}}}});
  Play("seconds 1", "tapon PopupWindow/ContentWindow/ButtonPanel 3");
  EXPECT_EQ(read, 3);
}

TEST_F(TappingOnTest, AHelpPageStaysForAMomentButDoesntHoldUpWhoTapsOn) {
  EnterGrownSanctuary();
  const std::string anywhere = "tapon 540,200 ";
  Play(anywhere + "1 0.3", "guidance page WINDOW_DOG_LOYALTY", "until GuidanceUI", anywhere + "0.9 0.3");
  EXPECT_TRUE(IsShown("GuidanceUI"));
  Play(anywhere + "0.6 0.3", "seconds 0.5");
  EXPECT_FALSE(IsShown("GuidanceUI"));
}

TEST_F(TappingOnTest, WhatCanOnlyBeAnsweredWaitsUntilItHasBeenRead) {
  EnterGrownSanctuary();
  bool isAnswered = false;
  Get<IPopupController>().ShowDialog({.Title = "UPDATE_DATA_SCHEMA_TITLE",
                                      .Buttons = {{"RESET", {*Game, [&] { isAnswered = true; }}}},
                                      .ShowCloseButton = false});
  Play("until PopupCanvas", "tapon PopupWindow/ContentWindow/ButtonPanel 3");
  EXPECT_FALSE(isAnswered);
  Play("seconds 1", "tap PopupWindow/ContentWindow/ButtonPanel");
  EXPECT_TRUE(isAnswered);
}

}  // namespace
