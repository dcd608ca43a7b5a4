/*
 * Drives the coupon window with scripted taps and checks the dialogs, purse, request log and
 * analytics file that result. A code travels from the text field to the test backend as a redeem
 * request, and the answer comes back as a dialog; gems follow once that dialog has been tapped
 * away. Faults added to the backend change or delay its answers, so they must be in place before
 * the code is submitted.
 */
#include "engine/outside/files.h"
#include "engine/outside/phone/local/local_analytics_service.h"
#include "tests/game/economy/shown_rewards_fixture.h"

namespace {

using namespace testing;

const std::string Window = "CouponWindowView/Stage/Window/", Redeem = "*/coupon/redeem";

class Coupons : public ShownRewardsTest {
 protected:
  Coupons() { Enter(); }

  // The window must already be open. Ctrl+A selects whatever an earlier code left in the field, so
  // that typing replaces it; without it a second code in the same window would be added to the
  // first.
  void Submit(const std::string& code) {
    Play("tap " + Window + "Entry/CodeField", "key Ctrl+A", "type " + code, "tap " + Window + "Entry/SubmitButton",
         "seconds 0.8");
  }
  Backend& Server() { return *Game->GetBackend(); }
  std::ptrdiff_t Sent() {
    return std::ranges::count_if(Server().Requests(), [](const auto& sent) { return sent.Path.ends_with("redeem"); });
  }
  static Texts Dialog() { return TextsIn("PopupCanvas"); }
};

TEST_F(Coupons, AGoodCodeIsPaidByPostOnceItsDialogIsClosed) {
  const int32_t gems = Purse().HardCurrency();
  Play("coupon", "tap " + Window + "Entry/SubmitButton", "seconds 0.8");
  // Submitting the empty field must not reach the backend at all.
  EXPECT_EQ(Sent(), 0);

  Submit("slowwalks");
  EXPECT_FALSE(IsShown("CouponWindowView"));
  EXPECT_THAT(Dialog(), Contains("Well, look at that"));
  // Nothing is paid while the first dialog is open. The ten gems arrive after it is tapped away,
  // with the thanks in a dialog of their own.
  EXPECT_EQ(Purse().HardCurrency(), gems);

  TapDialogAway();
  Play("seconds 2");
  EXPECT_THAT(Dialog(), Contains(HasSubstr("Samira says thank you")));
  EXPECT_THAT(TextsIn(SmallRewards), ElementsAre("+10"));
  EXPECT_EQ(Gems(), ToText(gems + 10));

  TapDialogAway();
  Play("coupon");
  // Capitals don't make it a new code: the same letters are answered as one already used.
  Submit("SLOWWALKS");
  EXPECT_THAT(Dialog(), Contains("All gone"));
}

TEST_F(Coupons, TheFirstErrorChoosesTheDialogAndTheWindowCanBeClosedAgain) {
  // The pair {50, 49} shows that order counts: 49 alone gives "Never seen it", but with 50 ahead
  // of it the text for 50 wins. 77 gets the general text, and a failed status needs no error list.
  const std::pair<Backend::Fault, std::string> cases[] = {{{.Errors = {42}}, "Codes only work online"},
                                                          {{.Errors = {49}}, "Never seen it"},
                                                          {{.Errors = {50, 49}}, "Past its best"},
                                                          {{.Errors = {77}}, "That didn’t work"},
                                                          {{.Status = 500}, "No connection"}};
  Play("coupon");
  for (auto [fault, text] : cases) {
    fault.Requests = Redeem;
    Server().Add(fault);
    Submit("BISCUIT");
    EXPECT_THAT(Dialog(), Contains(HasSubstr(text)));
    EXPECT_TRUE(IsShown("PopupCanvas/MainContent/PopupWindow/Pictures")) << text;
    TapDialogAway();
    EXPECT_THAT(Dialog(), IsEmpty());
    // Each case must meet its own fault only, so the last one is cleared before the next is added.
    Server().ClearFaults();
  }
  Play("tap " + Window + "CloseButton", "seconds 0.8");
  EXPECT_FALSE(IsShown("CouponWindowView"));
}

TEST_F(Coupons, EachOfTwoAnswersKeepsItsCodeAndTheLateOneNeedsNoWindow) {
  // Both answers are held back. The waits up to the close button come to 0.8 + 0.8 + 0.6 = 2.2
  // seconds, less than the delay of 4, so both requests are still open when it is tapped.
  Server().Add({.Requests = Redeem, .Times = 2, .Delay = 4});
  Play("coupon");
  Submit("BISCUIT");
  Submit("NONSENSE");
  Play("tap " + Window + "CloseButton", "seconds 0.6");
  EXPECT_TRUE(IsShown("CouponWindowView")) << "not while an answer is awaited";

  Play("seconds 4");
  EXPECT_THAT(Dialog(), Contains("Well, look at that"));
  TapDialogAway();
  Play("until PopupCanvas");
  EXPECT_THAT(Dialog(), Contains("Never seen it"));
  // The accepted code is logged and the refused one isn't, which would fail if the second
  // submission overwrote the code that the first answer belongs to. A file that can't be read
  // becomes empty text and fails here too.
  EXPECT_THAT(Files::Read(LocalAnalyticsService::Path()).value_or(""),
              AllOf(HasSubstr("BISCUIT"), Not(HasSubstr("NONSENSE"))));
}

TEST_F(Coupons, TheServersFirstLetterComesOnTheNextDayAndOnlyOnce) {
  Purse().SetSoftCurrency(0);
  // 90000 seconds are 25 hours, so the date changes whatever the time of day at the start.
  Play("step 100", "clock +90000");
  SecondsUntil([] { return IsShown("PopupCanvas"); }, 35);
  Play("seconds 2");
  EXPECT_THAT(Dialog(), Contains(HasSubstr("Percy left this on the step")));
  EXPECT_THAT(TextsIn(SmallRewards + "/OverDialogs"), ElementsAre("+150"));
  EXPECT_EQ(Coins(), "150");

  Restart();
  // After the restart the test waits the same 35 seconds as above, so a second letter would have
  // had time to show.
  Play("enter", "step 100", "seconds 35");
  EXPECT_THAT(Dialog(), IsEmpty());
  EXPECT_EQ(Coins(), "150");
}

}  // namespace
