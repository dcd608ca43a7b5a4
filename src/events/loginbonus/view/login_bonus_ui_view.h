/*
 * A popup that lends out its content object as a parent and makes its inherited close button
 * visible on request.
 */
#pragma once
#include "events/loginbonus/view/interfaces/i_login_bonus_ui_view.h"
#include "ui/popups/popup_base_view.h"

class LoginBonusUIView : public PopupBaseView, public virtual ILoginBonusUIView {
 public:
  Object& GetContentParent() const override { return *_content; }
  void ShowCloseButton() override { _closeButton->SetVisible(true); }

 private:
  Handle<Object> _content;
  DESCRIBE_MORE(PopupBaseView, _content)
};
