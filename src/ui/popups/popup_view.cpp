/*
 * Fills the message dialog with title, text, picture and buttons. Every button made by AddButton
 * first asks for the dialog to be closed and then runs its own callback. What the calls show
 * depends on their order: the picture may be found by the title, and the buttons' guard depends on
 * the cross.
 */
#include "ui/popups/popup_view.h"

#include <algorithm>

#include "engine/core/data/enums.h"
#include "ui/buttons/refuses_tapping_on.h"

void PopupView::OnCreate() {
  PopupBaseView::OnCreate();
  _commonButon->OnButtonTap.Add(*this, [this](IButtonView&) { OnCloseActionCalled(); });
}

void PopupView::SetTitle(const std::string& title) {
  _titleText->SetKeyAndUpdate(title);
  _titleSign->SetActive(title.empty());
}

void PopupView::SetMessage(const std::string& message, bool skipLocalisation) {
  if (skipLocalisation)
    _dialogText->SetTextExplicit(message);
  else
    _dialogText->SetKeyAndUpdate(message);
}

// The proposal stands on the right, and "CANCEL" on the left.
void PopupView::AddButtons(const std::vector<PopupButton>& buttons) {
  std::vector<PopupButton> shown = buttons;
  if (!shown.empty() && shown.back().ButtonText == "CANCEL") std::ranges::reverse(shown);
  // Compares addresses, so the loop must go by reference. {"OK", "CANCEL"} was turned round to
  // {"CANCEL", "OK"}, and "OK" gets the proposal's look.
  for (const PopupButton& button : shown) AddButton(button, &button == &shown.back() ? _proposalButton : _button);
  // A lone one beside the cross is another way to put the window away.
  const bool onlyCloses = shown.size() < 2 && _closeButton->Owner().IsActiveSelf();
  // One button beside a visible cross switches the guard off; the same button without a cross
  // keeps it, being the only answer.
  _buttonPanel->Get<RefusesTappingOn>()->SetEnabled(!onlyCloses);
}

void PopupView::AddCurrencyButton(const PopupButton& button) {
  AddButton(button, _proposalButton).UpdateToCurrencyType(button.ButtonText);
}

void PopupView::AddCloseButton(Callback<> onCloseAction) { AddButton({"Close", std::move(onCloseAction)}, _button); }

TextButtonView& PopupView::AddButton(const PopupButton& button, const Template& look) {
  _buttonPanel->SetActive(true);
  TextButtonView& view = *look.Copy(*_buttonPanel).Get<TextButtonView>();
  if (button.SkipLocalisation)
    view.SetTextExplicit(button.ButtonText);
  else
    view.UpdateText(button.ButtonText);
  // The button is held by copy, because the list it came from is gone when the tap comes.
  view.OnButtonTap.Add(*this, [this, button](IButtonView&) {
    OnCloseRequested();
    button.OnClickCallback();
  });
  return view;
}

void PopupView::UpdateCloseButton(const std::string& text) {
  _commonButon->SetVisible(true);
  _commonButon->SetTextExplicit(text);
}

// Without a picture a dog looks in.
void PopupView::DisplayPopupImg(PopupImg img) {
  Handle<Object> picture = _pictures->Find(NameOf(img));
  // The enum's name is tried first, then the title's key; if neither has a picture, _guest is
  // shown.
  if (!picture && !_titleText->Key.empty()) picture = _pictures->Find(_titleText->Key);
  _pictures->SetActive(static_cast<bool>(picture));
  _guest->SetActive(!picture);
  if (picture) picture->SetActive(true);
}
