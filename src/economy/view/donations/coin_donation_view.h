/*
 * Declares the popup of the donation box, driven from outside through ICoinDonationView: calls
 * come in to choose a page, show rates and counts and switch buttons on or off, and requests go
 * out as that interface's events. The scene's parts are kept as handles, and beside them just two
 * flags are kept as state, so what is on screen mostly lives in the widgets themselves.
 */
#pragma once
#include "economy/view/interfaces/i_coin_donation_view.h"
#include "engine/scene/drawing/label.h"
#include "ui/elements/localised_text.h"
#include "ui/popups/popup_base_view.h"

// The donation box with its count, and below it either the ways to collect or the rate's own page.
class CoinDonationView : public PopupBaseView, public virtual ICoinDonationView {
 public:
  void SetWindow(DonationWindow window) override;
  void SetHCCost(int32_t cost) override;
  void SetNoDonationDisplay() override;
  void SetDonationCappedDisplay() override;
  // Goes straight through the handle, so _btnGoShop has to be set before this is called.
  void HideShopButton() override { _btnGoShop->SetVisible(false); }
  void ExtraSucceeded(int32_t extraTime) override;
  void UpdateCoinRate(double rate, float multiplier, int32_t round) override;
  void ActiveCollectButton(bool active) override;
  void ActiveMultiplyButtons(bool btnx2Active, bool btnx3Active) override;
  void ActiveDoubleButtons(bool canDouble) override;
  void UpdateAccumulatedCoin(int32_t coins) override;
  void SlowUpdateExtraCoin(int32_t from, int32_t to, Callback<> callback) override;

  void OnCreate() override;

 private:
  void ShowPicture(const Handle<Object>& picture);
  void ShowCoinsOnce();
  void ShowCount(int32_t coins);
  void ShowBig(std::string_view text, float size, const Color& color);
  void Say(std::string_view key);
  // A coroutine can outlive the call that starts it, so it takes its arguments by value. A
  // reference here could dangle after the first wait.
  Task CountUp(int32_t from, int32_t to, Callback<> callback);

  Handle<Object> _collectWindow, _rateBuffWindow, _imgNone, _imgOriginal, _imgExtra, _btnsParent, _extraFX;
  Handle<Label> _txtCoinRate, _txtCoinRound, _txtBuffLabel, _txtBuffTimer, _txtAccumulated, _txtHCCost;
  Handle<LocalisedText> _txtDialog, _txtOnlyCollect, _txtMultiCollect, _txtAdX2, _txtHCX3;
  Handle<ButtonView> _btnCollect, _btnAdX2, _btnHCX3, _btnGoShop, _btnRateDouble, _btnRateDoubleHC, _btnRateClose;
  Handle<Object> _inactiveBtnAdX2, _inactiveBtnHCX3, _btnRateInDoubled, _btnRateInDoubledHC;  // greyed copies
  bool _isShown = false, _isShownCollect = false;  // the empty or capped display; that of the coins
  // Names all the handles above but not the two flags, which start as false and change only while
  // the view runs.
  DESCRIBE_MORE(PopupBaseView, _collectWindow, _rateBuffWindow, _imgNone, _imgOriginal, _imgExtra, _btnsParent,
                _extraFX, _txtCoinRate, _txtCoinRound, _txtBuffLabel, _txtBuffTimer, _txtAccumulated, _txtHCCost,
                _txtDialog, _txtOnlyCollect, _txtMultiCollect, _txtAdX2, _txtHCX3, _btnCollect, _btnAdX2, _btnHCX3,
                _btnGoShop, _btnRateDouble, _btnRateDoubleHC, _btnRateClose, _inactiveBtnAdX2, _inactiveBtnHCX3,
                _btnRateInDoubled, _btnRateInDoubledHC)
};
