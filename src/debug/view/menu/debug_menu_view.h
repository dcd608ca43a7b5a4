/*
 * Holds a debug menu's handles to its button panel, title and two labels; callers hand it a
 * caption with an action, or the version details to show.
 */
#pragma once
#include "debug/view/interfaces/i_debug_menu_view.h"
#include "engine/scene/objects/object.h"

class Label;
class LocalisedText;

class DebugMenuView : public Component, public virtual IDebugMenuView {
 public:
  void AddMenuButton(const std::string& buttonText, std::function<bool()> onClickAction) override;
  void ShowVersionText(const std::string& versionText, const std::string& dlcUrl, uint32_t userID) override;

  void Initialise(Container& container) override;

 private:
  Handle<Object> _buttonsPanel;
  Handle<LocalisedText> _titleText;
  Handle<Label> _versionText, _dlcUrlText;
};
