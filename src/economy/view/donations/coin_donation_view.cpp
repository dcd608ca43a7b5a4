/*
 * Drives the donation window: it passes button taps on and switches between displays for no coins,
 * too many coins, a running amount and a multiplied one. Each display is put together from small
 * helpers that set picture, number, dialogue and buttons. Two flags make sure that the standing
 * parts of the first three are set up once, while the amount itself may be updated again and
 * again.
 */
#include "economy/view/donations/coin_donation_view.h"

#include "content/texts/i_localisation_manager.h"
#include "content/texts/shown_number.h"
#include "engine/core/run/clock.h"

namespace {
constexpr float CountSize = 96, CappedSize = 65;
constexpr Color Brown{0.5019608f, 0.21568628f, 0.050980393f, 1}, Red{1, 0, 0, 1};
}  // namespace

void CoinDonationView::OnCreate() {
  PopupBaseView::OnCreate();
  _btnCollect->OnButtonTap.Add(*this, [this](IButtonView&) { OnCollectRequested(); });
  _btnAdX2->OnButtonTap.Add(*this, [this](IButtonView&) { OnAdX2Requested(); });
  _btnHCX3->OnButtonTap.Add(*this, [this](IButtonView&) { OnHCX3Requested(); });
  _btnGoShop->OnButtonTap.Add(*this, [this](IButtonView&) { OnGoShopRequested(); });
  _btnRateClose->OnButtonTap.Add(*this, [this](IButtonView&) { CallActionAfterAnimation(); });
  _txtAdX2->SetKeyAndUpdate("VIDEO_BOOST_MULTIPLIER", {2});
  _txtHCX3->SetKeyAndUpdate("VIDEO_BOOST_MULTIPLIER", {3});
}

void CoinDonationView::SetWindow(DonationWindow window) {
  _collectWindow->SetActive(window != DonationWindow::Rate);
  _rateBuffWindow->SetActive(window == DonationWindow::Rate);
  if (window == DonationWindow::CollectWithoutShop) HideShopButton();
}

void CoinDonationView::SetHCCost(int32_t cost) { _txtHCCost->SetText(ShownNumber(cost)); }

void CoinDonationView::UpdateCoinRate(double rate, float multiplier, int32_t round) {
  const auto& texts = GetContainer().Get<ILocalisationManager>();
  // With a multiplier of 0 nothing is added after the rate.
  const std::string times = multiplier != 0 ? "x " + ShownNumber(multiplier) : "";
  _txtCoinRate->SetText(Format(texts.GetString("DONATION_RATE"), {ShownNumber(rate)}) + times);
  _txtCoinRound->SetText(Format(texts.GetString("DONATION_ROUND"), {round}));
}

// --- the displays

void CoinDonationView::SetNoDonationDisplay() {
  // Shared with SetDonationCappedDisplay: whichever of the two comes first stays, and later calls
  // of either do nothing.
  if (std::exchange(_isShown, true)) return;
  ShowPicture(_imgNone);
  ShowCount(0);
  Say("DONATION_TOO_SOON");
  ActiveCollectButton(false);
  _btnGoShop->SetVisible(true);
}

void CoinDonationView::SetDonationCappedDisplay() {
  if (std::exchange(_isShown, true)) return;
  ShowPicture(_imgExtra);
  ShowBig(GetContainer().Get<ILocalisationManager>().GetString("DONATION_TOO_MUCH"), CappedSize, Red);
  _txtCoinRate->SetText("@ -- ");
  _txtCoinRound->SetText(" / --");
  ActiveDoubleButtons(false);
  _txtBuffLabel->SetText("--");
  _txtBuffTimer->SetText("--");
  Say("DONATION_SPEND_MORE");
  ActiveCollectButton(false);
  _btnGoShop->SetVisible(true);
}

void CoinDonationView::UpdateAccumulatedCoin(int32_t coins) {
  ShowCoinsOnce();
  ShowCount(coins);
  Say("DONATION_BOOST");
}

void CoinDonationView::ShowCoinsOnce() {
  // Has a flag of its own, so the first coins still replace a display without coins and bring the
  // collect button back.
  if (std::exchange(_isShownCollect, true)) return;
  ShowPicture(_imgOriginal);
  ActiveCollectButton(true);
}

void CoinDonationView::ExtraSucceeded(int32_t extraTime) {
  ShowPicture(_imgExtra);
  _btnsParent->SetActive(false);
  Say("DONATION_MULTIPLIED");
  _txtOnlyCollect->Owner().SetActive(false);
  _txtMultiCollect->Owner().SetActive(true);
  _txtMultiCollect->SetKeyAndUpdate("DONATION_MULTICOLLECT", {extraTime});
}

void CoinDonationView::SlowUpdateExtraCoin(int32_t from, int32_t to, Callback<> callback) {
  // Does nothing if coins were shown before, so the picture and the hidden buttons from
  // ExtraSucceeded stay as they are.
  ShowCoinsOnce();
  Start(CountUp(from, to, std::move(callback)));
}

Task CoinDonationView::CountUp(int32_t from, int32_t to, Callback<> callback) {
  for (const double start = Clock::Time(); Clock::Time() - start < 1;) {
    // From 100 to 300, a quarter of a second in, this shows 150.
    ShowCount(RoundToInt(from + (to - from) * (Clock::Time() - start)));
    co_await NextFrame();
  }
  // The last count in the loop falls short of the full second, so the exact amount is written
  // here, before the callback runs.
  ShowCount(to);
  callback();
  _extraFX->SetActive(true);
}

// --- their parts

void CoinDonationView::ShowPicture(const Handle<Object>& picture) {
  // Handles are compared, so the argument has to be one of these three; another would hide them
  // all.
  for (const Handle<Object>& each : {_imgNone, _imgOriginal, _imgExtra}) each->SetActive(each == picture);
}

void CoinDonationView::ShowCount(int32_t coins) { ShowBig(ShownNumber(coins), CountSize, Brown); }

void CoinDonationView::ShowBig(std::string_view text, float size, const Color& color) {
  _txtAccumulated->Size = size;
  _txtAccumulated->Tint = color;
  _txtAccumulated->SetText(text);
}

void CoinDonationView::Say(std::string_view key) {
  // UpdateAccumulatedCoin comes by here with each new amount; the text is set anew only when the
  // key changes.
  if (_txtDialog->Key != key) _txtDialog->SetKeyAndUpdate(key);
}

void CoinDonationView::ActiveCollectButton(bool active) {
  _btnCollect->SetVisible(active);
  _btnsParent->SetActive(active);
}

void CoinDonationView::ActiveMultiplyButtons(bool btnx2Active, bool btnx3Active) {
  _btnAdX2->SetVisible(btnx2Active);
  // Each button has an inactive twin that takes its place, so one of the two is shown.
  _inactiveBtnAdX2->SetActive(!btnx2Active);
  _btnHCX3->SetVisible(btnx3Active);
  _inactiveBtnHCX3->SetActive(!btnx3Active);
}

void CoinDonationView::ActiveDoubleButtons(bool canDouble) {
  _btnRateDouble->SetVisible(canDouble);
  _btnRateDoubleHC->SetVisible(canDouble);
  _btnRateInDoubled->SetActive(!canDouble);
  _btnRateInDoubledHC->SetActive(!canDouble);
}
