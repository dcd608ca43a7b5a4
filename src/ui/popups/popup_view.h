/*
 * Declares the message dialog that PopupController fills through IPopupView. Buttons are copied
 * from two templates into one panel, while the closing itself comes from PopupBaseView.
 */
#pragma once
#include "engine/scene/drawing/image.h"
#include "ui/buttons/text_button_view.h"
#include "ui/elements/localised_text.h"
#include "ui/popups/i_popup_view.h"
#include "ui/popups/popup_base_view.h"

// The message dialog. Its pictures are called as in PopupImg, or after the title of the dialog they belong to.
class PopupView : public PopupBaseView, public virtual IPopupView {
 public:
  void SetTitle(const std::string& title) override;
  void SetMessage(const std::string& message, bool skipLocalisation) override;
  void AddButtons(const std::vector<PopupButton>& buttons) override;
  void AddCurrencyButton(const PopupButton& button) override;
  void AddCloseButton(Callback<> onCloseAction) override;
  void UpdateCloseButton(const std::string& text) override;
  void DisplayPopupImg(PopupImg img) override;
  // To be called before AddButtons, which reads whether the cross is active.
  void ShowCloseButton(bool show) override { _closeButton->SetVisible(show); }
  void SetBlockerAlpha(float alpha) override { _blockerImage->SetAlpha(alpha); }

  void OnCreate() override;

 private:
  // Switches the panel on and returns the new button, so that AddCurrencyButton can turn it into a
  // cost.
  TextButtonView& AddButton(const PopupButton& button, const Template& look);

  Handle<TextButtonView> _commonButon;
  Handle<LocalisedText> _titleText, _dialogText;
  Handle<Object> _titleSign;  // in place of a title
  // _pictures and _guest take turns: DisplayPopupImg shows exactly one of them.
  Handle<Object> _pictures, _guest, _buttonPanel;
  Handle<Image> _blockerImage;
  // _proposalButton is for the rightmost button and for costs, _button for the rest.
  Template _button, _proposalButton;
  DESCRIBE_MORE(PopupBaseView, _commonButon, _titleText, _dialogText, _titleSign, _pictures, _guest, _buttonPanel,
                _blockerImage, _button, _proposalButton)
};
