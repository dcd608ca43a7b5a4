#pragma once
#include "engine/scene/drawing/label.h"
#include "ui/buttons/button_view.h"

// A small sign in the world that says how long an upgrade still takes.
// Nothing in the game uses it yet.
class UpgradeTimerUIView : public Component {
 public:
  Event<> OnButtonTap;

  void SetVisible(bool isVisible) { Owner().SetActive(isVisible); }
  void SetTimerText(std::string_view timerText) { _upgradeTimeText->SetText(timerText); }

  void Initialise(Container&) override {
    _button->OnButtonTap.Add(*this, [this](IButtonView&) { OnButtonTap(); });
  }

 private:
  Handle<ButtonView> _button;
  Handle<Label> _upgradeTimeText;
  DESCRIBE(_button, _upgradeTimeText)
};
