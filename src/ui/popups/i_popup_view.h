#pragma once
#include "ui/i_view.h"
#include "ui/popups/popup_dialog.h"

struct IPopupViewSimple : virtual IView, virtual ICloseRequester {};

// A message dialog.
struct IPopupView : virtual IPopupViewSimple {
  virtual void SetTitle(const std::string& title) = 0;  // a key, or nothing
  virtual void SetMessage(const std::string& message, bool skipLocalisation) = 0;
  virtual void AddButtons(const std::vector<PopupButton>& buttons) = 0;  // from the left; the last one is the proposal
  virtual void AddCurrencyButton(const PopupButton& button) = 0;         // its text is a cost
  virtual void AddCloseButton(Callback<> onCloseAction) = 0;
  virtual void UpdateCloseButton(const std::string& text) = 0;  // shows a wide one below, with this text as it stands
  virtual void DisplayPopupImg(PopupImg img) = 0;
  virtual void ShowCloseButton(bool show) = 0;
  virtual void SetBlockerAlpha(float alpha) = 0;  // of what dims all behind it
};
