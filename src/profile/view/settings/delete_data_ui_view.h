/*
 * Declares the two-step popup, whose state is a countdown and a flag. The countdown starts when
 * the second panel opens and decides what that panel shows; the flag is set by the first valid
 * confirmation and from then on blocks both buttons.
 */
#pragma once
#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"
#include "profile/view/interfaces/i_delete_data_ui_view.h"
#include "ui/popups/popup_base_view.h"

// Two questions before an account is erased. The second can be answered with yes only after a countdown.
class DeleteDataUIView : public PopupBaseView, public virtual IDeleteDataUIView {
 public:
  void OnCreate() override;
  void OnUpdate() override;

 private:
  void ShowSecondPanel(IButtonView&);
  void ShowCountdown();
  // True before the second panel has opened as well, so it means that no countdown is running, not
  // that the second question has been reached.
  bool IsUnlocked() const { return _countdownSecsRemaining <= 0; }
  void Confirm(IButtonView&);
  void Cancel(IButtonView&);

  float _countdownSecsRemaining = 0;
  // Not reset here: a popup that has confirmed can't be confirmed again or cancelled.
  bool _deleteConfirmed = false;

  float _secondsBeforeDeleteAvailable = 5;
  Handle<Object> _panel1, _panel2, _panel2DeleteText;
  Handle<ButtonView> _panel1ButtonDelete, _panel1ButtonCancel, _panel2ButtonDelete, _panel2ButtonCancel;
  Handle<Image> _panel2ButtonDeleteBG;
  Handle<Label> _panel2CountdownText;
  Color _deleteButtonLocked, _deleteButtonUnlocked;
  DESCRIBE_MORE(PopupBaseView, _secondsBeforeDeleteAvailable, _panel1, _panel2, _panel2DeleteText, _panel1ButtonDelete,
                _panel1ButtonCancel, _panel2ButtonDelete, _panel2ButtonCancel, _panel2ButtonDeleteBG,
                _panel2CountdownText, _deleteButtonLocked, _deleteButtonUnlocked)
};
