/*
 * Fills the debug menu's window with buttons and version texts for its controller. Initialise
 * finds the parts by their paths and must run before the other methods, which use them unchecked.
 * Taps that should close the window only raise OnCloseRequested; closing is left to the listener.
 */
#include "debug/view/menu/debug_menu_view.h"

#include "engine/scene/drawing/label.h"
#include "ui/buttons/text_button_view.h"
#include "ui/elements/localised_text.h"

void DebugMenuView::Initialise(Container&) {
  // Paths must match the layout's object names exactly, as the results are dereferenced at once.
  const Object& window = *Owner().Find("SafeArea/DebugWindow");
  _buttonsPanel = window.Find("Scroll View/Viewport/Content");
  _titleText = window.Find("TitleText")->Get<LocalisedText>();
  _versionText = window.Find("VersionText")->Get<Label>();
  _dlcUrlText = window.Find("DLCUrlText")->Get<Label>();
  // A tap on the panel behind the window closes it just like the button.
  for (const Handle<Object>& closer : {window.Find("CloseButton"), Owner().Find("BlockerPanel")})
    closer->Get<IButtonView>()->OnButtonTap.Add(*this, [this](IButtonView&) { OnCloseRequested(); });
}

void DebugMenuView::AddMenuButton(const std::string& buttonText, std::function<bool()> onClickAction) {
  TextButtonView& button = GetContainer().Get<ButtonView::Factory>().CreateTextButton(
      buttonText, *_buttonsPanel, ButtonView::Factory::Wording::AsGiven);
  button.Owner().Name = buttonText;
  button.OnButtonTap.Add(*this, [this, action = std::move(onClickAction)](IButtonView&) {
    // The action runs to its end before the close is requested.
    if (action()) OnCloseRequested();
  });
}

void DebugMenuView::ShowVersionText(const std::string& versionText, const std::string& dlcUrl, uint32_t userID) {
  // Set as finished text and not as a key to translate: user 42 reads "Debug.  UserID:42".
  _titleText->SetTextExplicit(Format("Debug.  UserID:{0}", {userID}));
  _versionText->SetText(Format("Version:{0}", {versionText}));
  _dlcUrlText->SetText(Format("DLC:{0}", {dlcUrl}));
}
