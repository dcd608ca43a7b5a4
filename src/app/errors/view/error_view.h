/*
 * Declares the window that implements IErrorView on top of the basic window. Its panels, labels
 * and buttons are handles, each of which is also listed in DESCRIBE_MORE.
 */
#pragma once
#include "app/errors/view/interfaces/i_error_view.h"
#include "engine/scene/drawing/label.h"
#include "ui/popups/basic_window_view.h"

// Tells players that something went wrong, and developers what.
class ErrorView : public BasicWindowView, public virtual IErrorView {
 public:
  // The last call of this or ShowError decides which panel is seen.
  void ShowFriendlyMessage() override;
  void ShowError(std::string_view errorMessage, std::string_view stackTrace) override;
  void ShowUserID(uint32_t userID) override;
  void ShowClipboardButton(bool enabled) override;
  void ShowSupportButton(bool enabled) override;
  void ShowVersion(std::string_view version, std::string_view dlcVersion) override;
  // Not in IErrorView, so it can't be called through the interface.
  void CopyText() const;  // the message with its trace, to the clipboard

  // Until this has run, taps on the buttons raise no events.
  void OnCreate() override;

 private:
  Handle<Object> _errorPanel, _friendlyPanel;
  Handle<Label> _errorText, _versionText, _dlcText, _userIDText;
  Handle<ButtonView> _copyButton, _contactSupportButton;
  DESCRIBE_MORE(BasicWindowView, _errorPanel, _friendlyPanel, _errorText, _versionText, _dlcText, _userIDText,
                _copyButton, _contactSupportButton)
};
