/*
 * Checks how the shop's purchases, confirmations and offers share the screen with other popups.
 * Orders go through BuyPack or PurchaseMissingItem, whose callbacks write into one list of answers
 * that TakeAnswers empties. Offers, prompts and the visits made by the tests wait for their turn
 * at the shared Visitors, which weighs urgency, rest and open windows. Windows come and go over
 * several frames, so a test lets time pass, often with Settle, before it looks; steps without such
 * a wait are there to meet a window or a visit halfway.
 */
#include "dogs/model/dog_item_manager.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/widgets/scroll_area.h"
#include "shop/controller/offers/forced_bundle_popup_controller.h"
#include "shop/model/i_item_purchase_manager.h"
#include "shop/model/i_shop_pack_purchase_controller.h"
#include "shop/view/interfaces/i_popup_bundle_confirm.h"
#include "tests/game/economy/is_shown.h"
#include "tests/game/shop/pack_fixture.h"
#include "tutorial/controller/guidance/guidance_controller.h"
#include "ui/hud/input_controller.h"
#include "ui/hud/section/i_extensible_hud_section_data.h"
#include "ui/popups/popup_controller.h"
#include "ui/popups/popup_visit.h"

using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;

namespace {

class ShopControllersTest : public PackTest {
 protected:
  ShopControllersTest() {
    LoadGame("mack");
    LoadGame("shop");
    UsePrices();
    Play("seconds 1.1");
  }

  static bool IsOpen(std::string_view window) { return static_cast<bool>(Scenes::Find(window)); }
  static InputController& Router() { return Get<InputController>(); }
  void Settle() { Play("seconds 0.9"); }
  // Closing a window lets the next visitor in without the usual rest, so this round trip spares a
  // test the long wait between two popups.
  void LookIntoTheShop() {
    Router().TriggerButton(ButtonIDs::SHOP);
    Settle();
    Router().CloseAllMenus();
    Settle();
  }
  Texts TakeAnswers() { return std::exchange(_answers, {}); }

  void Order(std::string_view id) {
    // A refusal without a reason is noted as a bare "no". The callback may run long after the
    // call, when the player has decided on a confirmation.
    const auto note = [this](bool isBought, const std::string& reason) {
      _answers.push_back(isBought ? "bought" : "no" + reason);
    };
    Get<IShopPackPurchaseController>().BuyPack(Shop().GetInstanceForID(id), note, true);
  }
  // Needs an id whose order opens the given window. The reference holds for as long as that window
  // stays.
  IPopupBundleConfirm& Confirmation(std::string_view id, std::string_view window = "PopupPackConfirmUI") {
    Order(id);
    Settle();
    return *Scenes::Find(window)->GetInRoots<IPopupBundleConfirm>();
  }

  void OfferItem(std::string_view id, int32_t count) {
    const auto note = [this](Maybe<const DogItem> item, int32_t bought) {
      _answers.push_back(Format("{0} x{1}", {item ? item->ID : "nothing", bought}));
    };
    Get<IItemPurchaseManager>().PurchaseMissingItem(*Get<DogItemManager>().GetItem(id), count, note);
    Settle();
  }
  static Object& Part(const std::string& popup, const std::string& name) {
    return *Script::FindShown(popup).FindDeep(name);
  }
  void Tap(const Object& button) {
    const Vector2 place = Script::PlaceOf(button);
    Play(Format("tap {0},{1}", {RoundToInt(place.x), RoundToInt(place.y)}));
  }
  void TapDialogButton(int32_t index) { Tap(*Part("PopupCanvas", "ButtonPanel").Children().at(index)); }
  void Dismiss(const std::string& popup) {
    Tap(Part(popup, "CloseButton"));
    Play("seconds 1.2");
  }

  // Whether the shop's list stands so that the whole card is seen.
  bool ComesIntoSight(const std::string& card) {
    Play("seconds 1.5");
    if (!IsShown(card)) return false;
    Object& shown = Script::FindShown(card);
    // The content moves inside its parent, so the parent's bounds are the visible part of the
    // list. Top and bottom of the card must both lie within them; the width is not compared.
    const auto view = shown.GetInParents<ScrollArea>()->Content->Parent()->WorldBounds();
    const auto bounds = shown.GetRect()->WorldBounds();
    return bounds.MaxY() <= view.MaxY() && bounds.y >= view.y;
  }

  static Texts SideButtons() {
    Texts ids;
    for (const ExtensibleHUDElementData& element : Get<IExtensibleHUDSectionData>().GetElements())
      if (Shop().GetShopPack(element.ID)) ids.push_back(element.ID);
    return ids;
  }

 private:
  Texts _answers;
};

TEST_F(ShopControllersTest, TooFewCoinsShowOneDialogHoweverTheLastOneEnded) {
  SetMoney(0, 0);
  // The two orders come without a frame in between, yet one tap on button 0 has to leave no dialog
  // behind. The third order shows that the way a dialog ended does not block the next, and each
  // order gets its own "no".
  Order("SURPRISE_SHED");
  Order("SURPRISE_SHED");
  Settle();
  TapDialogButton(0);  // to the donations
  Settle();
  EXPECT_FALSE(IsOpen("PopupUI"));
  Order("SURPRISE_SHED");
  Settle();
  TapDialogButton(1);
  Settle();
  EXPECT_TRUE(ComesIntoSight("SCPACK_001"));
  EXPECT_THAT(TakeAnswers(), ElementsAre("no", "no", "no"));
}

TEST_F(ShopControllersTest, GemsAreSpentOnlyOnConfirmationAndOneThatIsLeavingBlocksNothing) {
  IPopupBundleConfirm& popup = Confirmation("BUNDLE_BAKER");
  // While the confirmation of BUNDLE_BAKER is open, neither order is answered. The next order
  // comes in the same frame as the request to close, when that window is still leaving.
  Order("BUNDLE_NAP");
  EXPECT_THAT(TakeAnswers(), IsEmpty());
  popup.OnCloseRequested();
  Order("BUNDLE_NAP");
  Settle();
  EXPECT_THAT(TakeAnswers(), ElementsAre("no", "no"));
  EXPECT_EQ(Gems(), 400);

  Confirmation("BUNDLE_NAP").OnBuyRequested();
  Settle();
  EXPECT_THAT(TakeAnswers(), ElementsAre("bought"));
  EXPECT_EQ(Gems(), 375);
  EXPECT_FALSE(IsOpen("PopupPackConfirmUI"));
}

TEST_F(ShopControllersTest, CoinsThatWouldntFitAreNotSoldAndTooFewGemsLeadToTheShop) {
  // Room for 299 coins is too little for this pack, so the 20 gems must stay. The confirmation
  // remains open after the refusal; with room made but 19 gems, the same popup then fails on the
  // price.
  SetMoney(Saved().Currencies.SoftCurrencyCap() - 299, 20);
  IPopupBundleConfirm& popup = Confirmation("SCPACK_001");
  popup.OnBuyRequested();
  Settle();
  EXPECT_EQ(Gems(), 20);
  Dismiss("PopupCanvas");

  SetMoney(0, 19);
  popup.OnBuyRequested();
  Settle();
  TapDialogButton(0);
  Settle();
  EXPECT_TRUE(ComesIntoSight("HCPACK_WELCOME"));
  EXPECT_FALSE(IsOpen("PopupPackConfirmUI"));
  EXPECT_THAT(TakeAnswers(), testing::Each("no"));
}

TEST_F(ShopControllersTest, AChestsConfirmationStaysAndAnswersOnceMoreWhenItGoes) {
  IPopupBundleConfirm& popup = Confirmation("GACHAPACK_SILVER", "PopupInfoMaterialGacha");
  popup.OnBuyRequested();
  Settle();
  ASSERT_TRUE(IsOpen("PopupInfoMaterialGacha"));
  // For this window a purchase is not the end: it stays, and closing it calls the same callback
  // again with a refusal. That later "no" does not undo the "bought".
  popup.OnCloseRequested();
  Settle();
  EXPECT_THAT(TakeAnswers(), ElementsAre("bought", "no"));
  EXPECT_FALSE(IsOpen("PopupInfoMaterialGacha"));
}

TEST_F(ShopControllersTest, AnOfferPopsUpLeavesItsButtonAndExpires) {
  SetLevel(11);
  Settle();
  ASSERT_TRUE(IsOpen("PopupBundleUI"));
  Dismiss("PopupBundleCanvas");
  EXPECT_FALSE(IsOpen("PopupBundleUI"));

  Restart();
  Play("enter", "seconds 2");
  EXPECT_FALSE(IsOpen("PopupBundleUI")) << "it pops up once";
  EXPECT_THAT(SideButtons(), ElementsAre("BUNDLE_TREASURE"));
  // Without gems the purchase ends in a dialog, whose button 0 leads to the shop. The offer has to
  // close on the way, or it would cover the gem packs.
  SetMoney(0, 0);
  Play("tap LeftButtons/PackSideButton", "until PopupBundleCanvas");
  Confirmation("BUNDLE_TREASURE").OnBuyRequested();
  Settle();
  TapDialogButton(0);
  Settle();
  EXPECT_TRUE(IsOpen("ShopUI") && !IsOpen("PopupBundleUI")) << "nothing hides the gems";

  PassMinutes(48 * 60);
  Play("seconds 1.1");
  EXPECT_THAT(SideButtons(), testing::Not(testing::Contains("BUNDLE_TREASURE")));
  EXPECT_EQ(Buy("BUNDLE_TREASURE"), "PACK_NOT_ON_OFFER");
}

TEST_F(ShopControllersTest, DuringALessonAnOfferComesOnlyAtATapOnItsButton) {
  Play("tutorial TUTORIAL_SELECT_WARDROBE");
  SetLevel(11);
  Settle();
  EXPECT_FALSE(IsOpen("PopupBundleUI"));
  // A tap on the button is the player's own wish, so the lesson does not hold it back. It also
  // counts as the showing, and nothing pops up after the deed below.
  Play("tap LeftButtons/PackSideButton", "until PopupBundleCanvas", "seconds 1");
  Dismiss("PopupBundleCanvas");
  Play("deed BUTTON_TAP_ACCESSORIES", "seconds 1");
  EXPECT_FALSE(IsOpen("PopupBundleUI")) << "nor a second time";
}

TEST_F(ShopControllersTest, AnOfferWhoseTurnDidNotComeHasItInTheNextScene) {
  PopupVisit another;
  another.Begin(Get<Visitors>(), {*this, [] {}});
  SetLevel(11);
  Settle();
  EXPECT_THAT(SideButtons(), ElementsAre("BUNDLE_TREASURE"));
  EXPECT_FALSE(IsOpen("PopupBundleUI"));
  // The turn comes free just before the scene goes, too late for the offer here. As it has not
  // been shown, it is still due after the restart.
  another.End();
  Restart();
  Play("enter", "seconds 4");
  ASSERT_TRUE(IsOpen("PopupBundleUI"));
  Restart();
  Play("enter", "seconds 4");
  EXPECT_FALSE(IsOpen("PopupBundleUI")) << "it pops up once";
}

TEST_F(ShopControllersTest, AnOfferThatWaitsOutlastsTheShopAndNoneOutlastsItsPack) {
  PopupVisit another;
  another.Begin(Get<Visitors>(), {*this, [] {}});
  SetLevel(11);
  Settle();
  Router().TriggerButton(ButtonIDs::SHOP);
  another.End();
  Settle();
  EXPECT_FALSE(IsOpen("PopupBundleUI"));
  Router().CloseAllMenus();
  Settle();
  ASSERT_TRUE(IsOpen("PopupBundleUI"));

  Confirmation("BUNDLE_TREASURE");
  ASSERT_TRUE(IsOpen("PopupPackConfirmUI"));
  // The offer and its confirmation both depend on the pack. When the shop refreshes without it
  // they close, and the pending order is answered with "no".
  Shop().DeactivateShopPack("BUNDLE_TREASURE");
  Shop().ForceRefresh();
  Settle();
  EXPECT_FALSE(IsOpen("PopupBundleUI") || IsOpen("PopupPackConfirmUI"));
  EXPECT_THAT(TakeAnswers(), ElementsAre("no"));
}

TEST_F(ShopControllersTest, LeavingWhileAnOffersButtonIsOnItsWayIsNoError) {
  SetLevel(11);
  Settle();
  ASSERT_THAT(SideButtons(), ElementsAre("BUNDLE_TREASURE"));
  Get<IExtensibleHUDSectionData>().RemoveElement("");  // builds the column anew
  Play("restart");
  EXPECT_FALSE(Log->Contains(LogLevel::Error, "Side Button"));
}

TEST_F(ShopControllersTest, AnOfferTheQuestionForAReviewAndAGuideTakeTurns) {
  auto& popups = Get<PopupController>();
  Saved().SanctuaryData.Reviewed = false;
  Dog("DOG001").SetQuestYarnCompleted("MackC2P1");
  // Setting the last time to the minimum makes the question due again. A result of true means that
  // it was accepted, not that it is on the screen.
  const auto ask = [&] {
    Saved().SanctuaryData.LastPromptTime = DateTime::MinValue();
    EXPECT_TRUE(popups.ShowReviewPrompt());
    Settle();
  };
  SetLevel(11);
  Settle();
  ask();
  EXPECT_TRUE(IsOpen("PopupBundleUI") && !IsOpen("PopupUI"));
  EXPECT_TRUE(popups.IsPromptDue(PopupController::PROMPT_DELAY_HOURS)) << "lost, if a story comes before its turn";
  Dismiss("PopupBundleCanvas");
  LookIntoTheShop();
  EXPECT_TRUE(IsOpen("PopupUI") && !IsOpen("PopupBundleUI"));

  Play("command startbundle BUNDLE_WELCOME");
  Settle();
  EXPECT_FALSE(IsOpen("PopupBundleUI"));
  TapDialogButton(0);
  LookIntoTheShop();
  EXPECT_TRUE(IsOpen("PopupBundleUI") && !IsOpen("PopupUI"));

  ask();
  Router().TriggerButton(ButtonIDs::SHOP);  // which closes the offer
  Play("seconds 1.5");
  EXPECT_FALSE(IsOpen("PopupUI")) << "while the player is in a window";
  Router().CloseAllMenus();
  Play("seconds 1.5");
  EXPECT_TRUE(IsOpen("PopupUI"));
  // Announced and withdrawn before it could come, so it must be passed over when its turn arrives.
  Shop().OnRotatingPopupDisplay("BUNDLE_TREASURE");
  Shop().DeactivateShopPack("BUNDLE_TREASURE");  // before its turn
  TapDialogButton(0);
  LookIntoTheShop();
  EXPECT_FALSE(IsOpen("PopupUI") || IsOpen("PopupBundleUI"));

  // The guide holds the turn as well: even a visit to the shop does not let the offer in until the
  // avatar has been closed.
  Get<GuidanceController>().ShowGuidanceAvatar("AVATAR_KITCHEN");
  Settle();
  Shop().OnRotatingPopupDisplay("BUNDLE_WELCOME");
  LookIntoTheShop();
  EXPECT_FALSE(IsOpen("PopupBundleUI"));
  Get<GuidanceController>().CloseAvatar();
  Settle();
  EXPECT_TRUE(IsOpen("PopupBundleUI"));
}

TEST_F(ShopControllersTest, WhoeverComesUnaskedLeavesThePlayerTimeBeforeTheNext) {
  Texts came;
  PopupVisit gift, offer, event, dog;
  const auto announce = [&](PopupVisit& visit, const char* name, bool isAwaited) {
    visit.Begin(Get<Visitors>(), {*this, [&came, name] { came.emplace_back(name); }},
                isAwaited ? Visitors::Turn::Awaited : Visitors::Turn::Usual);
  };
  // The gift comes first as nobody is before it. When it ends, the dog overtakes offer and event
  // because it is awaited, and without a rest; the offer then precedes the event, as it began
  // earlier.
  announce(gift, "gift", false);
  announce(offer, "offer", false);
  announce(event, "event", false);
  announce(dog, "dog", true);
  gift.End();
  Settle();
  EXPECT_THAT(came, ElementsAre("gift", "dog")) << "who is awaited needn't wait";
  dog.End();
  Play("seconds 5");
  EXPECT_THAT(came, SizeIs(2));
  // Nobody comes while the shop is open, but closing it cuts the rest short, so the offer is let
  // in during the 0.9 seconds of Settle.
  Router().TriggerButton(ButtonIDs::SHOP);
  Play("seconds 5");
  EXPECT_THAT(came, SizeIs(2));
  Router().CloseAllMenus();
  Settle();
  EXPECT_THAT(came, ElementsAre("gift", "dog", "offer"));
  offer.End();
  Play("step 300", Format("seconds {0}", {Visitors::REST_AFTER_VISIT - 5}));
  EXPECT_THAT(came, SizeIs(3));
  Play("seconds 6");
  EXPECT_THAT(came, ElementsAre("gift", "dog", "offer", "event")) << "nobody is forgotten";
}

TEST_F(ShopControllersTest, NobodyCutsAGestureShortAndOnlyWhoIsAwaitedComesIntoTheDogBook) {
  Texts came;
  PopupVisit offer, dog;
  // The finger stays down until the release, and before that neither visit may come, awaited or
  // not. With the dog book open the awaited one does, while the offer waits for the menus to
  // close.
  Play("press 540,1000");
  offer.Begin(Get<Visitors>(), {*this, [&] { came.emplace_back("offer"); }});
  dog.Begin(Get<Visitors>(), {*this, [&] { came.emplace_back("dog"); }}, Visitors::Turn::Awaited);
  Settle();
  EXPECT_THAT(came, IsEmpty());
  Router().TriggerButton(ButtonIDs::WOOF_BOOK);
  Play("release 540,1000");
  Settle();
  dog.End();
  Settle();
  EXPECT_THAT(came, ElementsAre("dog"));
  Router().CloseAllMenus();
  Settle();
  EXPECT_THAT(came, ElementsAre("dog", "offer"));
}

TEST_F(ShopControllersTest, WhoeverHasNothingToShowDoesNotCountAsAVisit) {
  Texts came;
  PopupVisit nobody, gift;
  bool areKept = true;
  // Holds both visits back until they are queued together. The first ends within its own coming;
  // if that counted as a visit, the gift would have to wait out the rest and miss the Settle
  // below.
  Get<Visitors>().KeepWaitingWhile(*this, [&] { return areKept; });
  nobody.Begin(Get<Visitors>(), {*this, [&] { nobody.End(); }});
  gift.Begin(Get<Visitors>(), {*this, [&] { came.emplace_back("gift"); }});
  areKept = false;
  Settle();
  EXPECT_THAT(came, ElementsAre("gift"));
}

TEST_F(ShopControllersTest, NobodySlipsInBetweenTwoLessons) {
  bool hasCome = false, isTaught = true;
  PopupVisit dog;
  Get<Visitors>().KeepWaitingWhile(*this, [&] { return isTaught; });
  Settle();
  // The gap between the lessons lasts for no frame. Begin falls right into it and still must not
  // let the dog in, so the coming cannot happen inside Begin itself.
  isTaught = false;
  dog.Begin(Get<Visitors>(), {*this, [&] { hasCome = true; }}, Visitors::Turn::Awaited);
  isTaught = true;
  Settle();
  EXPECT_FALSE(hasCome);
  isTaught = false;
  Settle();
  EXPECT_TRUE(hasCome);
}

TEST_F(ShopControllersTest, WhoeverFailsLetsTheNextOneIn) {
  Play("expect stumbled");
  bool hasCome = false;
  PopupVisit offer, dog;
  offer.Begin(Get<Visitors>(), {*this, [] { throw std::runtime_error("stumbled"); }});
  dog.Begin(Get<Visitors>(), {*this, [&] { hasCome = true; }}, Visitors::Turn::Awaited);
  Settle();
  EXPECT_TRUE(hasCome);
  EXPECT_THAT(TakeExceptions(), ElementsAre(testing::HasSubstr("stumbled")));
}

TEST_F(ShopControllersTest, NobodyComesUnaskedWhileTheTreatsOrTheGiftCodesAreOpen) {
  const std::function<void()> windows[] = {[] { Router().TriggerButton(ButtonIDs::FOOD_INVENTORY); },
                                           [this] { Play("coupon"); }};
  for (const auto& open : windows) {
    open();
    Settle();
    bool hasCome = false;
    // Made anew in each round. Its turn has to end with its scope, or the dog of the second round
    // would find it taken.
    PopupVisit dog;
    dog.Begin(Get<Visitors>(), {*this, [&] { hasCome = true; }}, Visitors::Turn::Awaited);
    Settle();
    EXPECT_FALSE(hasCome);
    Play("key Escape");
    Settle();
    EXPECT_TRUE(hasCome);
  }
}

TEST_F(ShopControllersTest, AnOfferThatThePlayerAsksForComesBeforeThoseThatWait) {
  PopupVisit gift;
  // End before the first Begin does no harm, and a visit can begin again after it has ended. After
  // the loop the gift holds the turn.
  for (int32_t times = 0; times < 2; ++times) {
    gift.End();
    gift.Begin(Get<Visitors>(), {*this, [] {}});
  }
  SetLevel(11);
  Settle();
  gift.End();
  Settle();
  ASSERT_FALSE(IsOpen("PopupBundleUI"));
  // The offer was still waiting out the rest after the gift; a call on the player's behalf skips
  // that rest.
  Get<ForcedBundlePopupController>().ShowBundlePopup(Shop().GetInstanceForID("BUNDLE_TREASURE"));
  Settle();
  EXPECT_TRUE(IsOpen("PopupBundleUI"));
}

TEST_F(ShopControllersTest, OffersWaitForTheSceneAndTheSecondHasOnlyItsButton) {
  const std::string offer = "'PopupType': 1, 'Count': 2, 'InPopupPrefabID': 'CurrencyPackPopupView'";
  const std::string button = ", 'ButtonPrefabID': 'DefaultPackSideButton'";
  UsePacks({Row("ONE", offer + button), Row("TWO", offer + button), Row("BARE", offer)});
  Settle();
  EXPECT_EQ(Stock().BundlePopState.Count(), 3);
  EXPECT_THAT(SideButtons(), ElementsAre("ONE", "TWO"));
  // One purchase takes the button away although Count allows two, and TWO does not pop up later
  // when ONE is closed.
  Buy("TWO");
  EXPECT_THAT(SideButtons(), ElementsAre("ONE"));
  Get<ForcedBundlePopupController>().ClosePopup();
  Settle();
  EXPECT_FALSE(IsOpen("PopupBundleUI"));

  Stock().BundlePopState.Clear();
  const auto anew = Scenes::Current().GetContainer().Make<ForcedBundlePopupController>();
  // A new controller counts from the start: 61 ticks must do nothing, and the 62nd records the
  // three offers.
  for (int32_t tick = 0; tick < 61; ++tick) anew->Tick();
  EXPECT_FALSE(Stock().BundlePopState.Any());
  anew->Tick();
  EXPECT_EQ(Stock().BundlePopState.Count(), 3);
}

TEST_F(ShopControllersTest, TheWindowListsTheDaysPicksAndTheNextDayNewOnes) {
  const std::string pack =
      "'RewardTypeString': 'Bundle', 'PackGroup': 'rotation', 'RotationGroup': 1, "
      "'InShopPrefabID': 'BundlePackShopView', 'RewardID': '" +
      Shop().GetShopPack("BUNDLE_BAKER")->RewardID + "'";
  const auto visit = [this] {
    Play("tap ShopButton", "until ShopUI", "seconds 1");
    Texts listed;
    for (const Object* card : Script::FindShown("Limited/Entries").Children()) listed.push_back(card->Name);
    Play("key Escape", "seconds 1.2");
    return listed;
  };
  UsePacks({Row("TODAY", pack), Row("TOMORROW", pack)});
  EXPECT_THAT(visit(), ElementsAre("TODAY"));
  Shop().DeactivateShopPack("TODAY");  // which leaves the draw no choice
  // A pick stands for its day even when its pack is no longer active. 23 hours and 61 minutes then
  // make the next draw due, and the time played in the visit is enough to run it.
  PassMinutes(23 * 60);
  RunChecks();
  EXPECT_EQ(Shop().GetRotatingPacks().GetValue("1"), "TODAY");
  PassMinutes(61);
  EXPECT_THAT(visit(), ElementsAre("TOMORROW"));
}

TEST_F(ShopControllersTest, TheWindowFollowsTheLastWishEvenWhileItComesOrGoes) {
  Router().TriggerButton(ButtonIDs::SHOP);
  // EXIT comes before the window has opened and must stop it from still arriving. Further down
  // SHOP comes while it is closing and must bring it back.
  Router().TriggerButton(ButtonIDs::EXIT);
  Settle();
  EXPECT_FALSE(IsOpen("ShopUI"));
  Router().TriggerButton(ButtonIDs::SHOP);
  Settle();
  Router().TriggerButton(ButtonIDs::EXIT);
  Router().TriggerButton(ButtonIDs::SHOP);
  Settle();
  EXPECT_TRUE(IsOpen("ShopUI"));
  EXPECT_EQ(Router().CurrentUI, ButtonIDs::SHOP);
}

TEST_F(ShopControllersTest, AMissingItemIsBoughtForItsCoinsOnceTheDialogHasGone) {
  DogItem both = *Get<DogItemManager>().GetItem("MATERIAL_WOOD");
  // A copy under its own ID leaves the wood as it is. At 10 coins or 2 gems apiece, 3 pieces are
  // offered for 30SC or 6HC.
  both.ID = "BOTH";
  both.DefaultCostSC = 10;
  both.DefaultCostHC = 2;
  Get<DogItemManager>().AddDebugItem(both);
  SetMoney(55, 0);
  OfferItem("BOTH", 3);
  EXPECT_EQ(Part("PopupCanvas", "ButtonPanel").Children().back()->GetInChildren<Label>()->Text(), "Buy: 30SC 6HC ");
  TapDialogButton(2);
  // Nothing is paid at the tap itself; 55 - 30 = 25 shows once the dialog has gone.
  EXPECT_EQ(Coins(), 55);
  Settle();
  EXPECT_EQ(Coins(), 25);
  EXPECT_EQ(Saved().Inventory.GetItemCount("BOTH"), 3);

  OfferItem("BOTH", 3);
  // 25 coins are left for a price of 30, so this leads to a second dialog. The pause lets the
  // first one go before a button of the second is tapped.
  TapDialogButton(2);
  Play("seconds 1.5");
  TapDialogButton(1);  // too few coins: to the shop
  Settle();
  EXPECT_EQ(Coins(), 25);
  EXPECT_EQ(Router().CurrentUI, ButtonIDs::SHOP);

  SetMoney(500, 0);
  // Four are asked for and one is reported: the answer tells what was bought, not what was wanted.
  OfferItem("TOY_BALL_T0", 4);
  TapDialogButton(2);
  Settle();
  EXPECT_THAT(TakeAnswers(), ElementsAre("BOTH x3", "nothing x0", "TOY_BALL_T0 x1"));
}

}  // namespace
