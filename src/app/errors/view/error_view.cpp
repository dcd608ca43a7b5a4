/*
 * Fills the error window. ShowFriendlyMessage and ShowError each switch one panel on and the other
 * off, and taps on the two buttons are passed on as events, for a listener to act on.
 */
#include "app/errors/view/error_view.h"

#include "engine/core/data/text.h"
#include "engine/outside/clipboard.h"

void ErrorView::OnCreate() {
  BasicWindowView::OnCreate();
  _copyButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnCopyRequested(); });
  _contactSupportButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnContactSupportRequested(); });
}

void ErrorView::ShowFriendlyMessage() {
  _errorPanel->SetActive(false);
  _friendlyPanel->SetActive(true);
}

void ErrorView::ShowError(std::string_view errorMessage, std::string_view stackTrace) {
  _errorPanel->SetActive(true);
  _friendlyPanel->SetActive(false);
  // The message stands on the first line and the trace below it.
  _errorText->SetText(Format("{0}\n{1}", {errorMessage, stackTrace}));
}

void ErrorView::ShowUserID(uint32_t userID) { _userIDText->SetText("UserID:" + ToText(userID)); }
void ErrorView::ShowClipboardButton(bool enabled) { _copyButton->SetVisible(enabled); }
void ErrorView::ShowSupportButton(bool enabled) { _contactSupportButton->SetVisible(enabled); }
// Takes whatever the label holds, so ShowError has to come first. ShowFriendlyMessage hides that
// text but doesn't clear it.
void ErrorView::CopyText() const { Clipboard::SetText(_errorText->Text()); }

void ErrorView::ShowVersion(std::string_view version, std::string_view dlcVersion) {
  _versionText->SetText(Format("Version:{0}", {version}));
  _dlcText->SetText(Format("DLC:{0}", {dlcVersion}));
}
