#include "ui/popups/popup_view.h"

#include "engine/core/enums.h"
#include "ui/buttons/text_button_view.h"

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

void PopupView::AddButtons(const std::vector<PopupButton>& buttons) {
  for (const PopupButton& button : buttons) {
    const bool isProposal = &button == &buttons.back();
    const Object& copy = (isProposal ? _proposalButton : _button).Copy(*_buttonPanel);
    const Handle<TextButtonView> view = copy.Get<TextButtonView>();
    view->UpdateText(button.ButtonText);
    view->OnButtonTap.Add(*this, [this, button](IButtonView&) {
      OnCloseRequested();
      button.OnClickCallback();
    });
  }
  _buttonPanel->SetActive(!buttons.empty());
}

// Not every one has a picture.
void PopupView::DisplayPopupImg(PopupImg img) {
  const Handle<Object> picture = _pictures->Find(NameOf(img));
  _pictures->SetActive(static_cast<bool>(picture));
  if (picture) picture->SetActive(true);
}
