/*
 * Implements a tab as a component whose parts come from the template. Taps on its button are
 * passed on as OnStubTapped, and the board's side sets its priority, place, alert and active
 * picture.
 */
#pragma once
#include "engine/scene/drawing/image.h"
#include "events/noticeboard/view/interfaces/i_notice_board_stub_view.h"
#include "ui/buttons/button_view.h"
#include "ui/widgets/badge_view.h"

// An event's tab. It serves as it is; an event's template only gives it a picture:
//
//   <noticeBoardStub picture="events:tab-jigsaw"/>
class NoticeBoardStubBase : public Component, public virtual INoticeBoardStubView {
 public:
  // Only stores the number; the board reads it when the tab is added, so a later change does not
  // move the tab.
  void SetPriority(int32_t priority) override { _priority = priority; }
  int32_t GetPriority() const override { return _priority; }
  void SetParent(Object& stubHolder) override { Owner().SetParent(stubHolder, Object::Keep::LocalPlace); }
  void SetSiblingIndex(int32_t index) override { Owner().SetSiblingIndex(index); }
  void ShowAlert(bool isShown) override { alertBadge->ToggleVisible(isShown); }
  void ShowActive(bool isActive) override { image->SetPicture(isActive ? activeSprite : inactiveSprite); }
  void DestroySelf() override { Owner().Destroy(); }

  void OnCreate() override {
    // A tab without a button is allowed and simply reports no taps. The badge and the image are
    // used unchecked, so the template must supply both.
    if (_buttonView) _buttonView->OnButtonTap.Add(*this, [this](IButtonView&) { OnStubTapped(); });
  }

 private:
  Handle<ButtonView> _buttonView;
  Handle<BadgeView> alertBadge;
  SpriteRef activeSprite, inactiveSprite;
  Handle<Image> image;

  int32_t _priority = 0;
  DESCRIBE(_buttonView, alertBadge, activeSprite, inactiveSprite, image)
};
