/*
 * Leads from a first question to a second whose delete button stays locked during a countdown.
 * OnUpdate runs the clock and ShowCountdown derives all that is seen from it; Confirm checks the
 * lock again before it raises the request.
 */
#include "profile/view/settings/delete_data_ui_view.h"

#include "engine/core/run/clock.h"
#include "engine/scene/widgets/button.h"
#include "ui/buttons/refuses_tapping_on.h"

void DeleteDataUIView::OnCreate() {
  PopupBaseView::OnCreate();
  _panel1->SetActive(true);
  _panel2->SetActive(false);
  _panel1ButtonDelete->OnButtonTap.Add<&DeleteDataUIView::ShowSecondPanel>(*this);
  _panel1ButtonCancel->OnButtonTap.Add<&DeleteDataUIView::Cancel>(*this);
  _panel2ButtonDelete->OnButtonTap.Add<&DeleteDataUIView::Confirm>(*this);
  _panel2ButtonCancel->OnButtonTap.Add<&DeleteDataUIView::Cancel>(*this);
}

void DeleteDataUIView::ShowSecondPanel(IButtonView&) {
  _panel1->SetActive(false);
  _panel2->SetActive(true);
  // 4.999 is cut to 4 and shown as 4 + 1 = 5; a full 5 would show 6.
  _countdownSecsRemaining = _secondsBeforeDeleteAvailable - 0.001f;  // so that it begins with 5, not 6
  ShowCountdown();
}

void DeleteDataUIView::OnUpdate() {
  // Also returns while the first panel is up, since the countdown starts out at 0.
  if (IsUnlocked()) return;
  _countdownSecsRemaining -= Clock::Delta();
  ShowCountdown();
}

void DeleteDataUIView::ShowCountdown() {
  // Once time is up this would still read 1, but the next line hides it.
  _panel2CountdownText->SetText(std::to_string(static_cast<int32_t>(_countdownSecsRemaining) + 1));
  _panel2CountdownText->Owner().SetActive(!IsUnlocked());
  _panel2DeleteText->SetActive(IsUnlocked());
  _panel2ButtonDeleteBG->Tint = IsUnlocked() ? _deleteButtonUnlocked : _deleteButtonLocked;
  _panel2ButtonDelete->Owner().Get<RefusesTappingOn>()->SetEnabled(IsUnlocked());  // it is new only then
}

void DeleteDataUIView::Confirm(IButtonView&) {
  // The lock is tested first, so an early tap doesn't set the flag and use up the one
  // confirmation.
  if (!IsUnlocked() || std::exchange(_deleteConfirmed, true)) return;
  _panel2ButtonCancel->Owner().Get<Button>()->SetUsable(false);
  OnConfirmDeleteTapped();
}

void DeleteDataUIView::Cancel(IButtonView&) {
  if (!_deleteConfirmed) OnCloseRequested();
}
