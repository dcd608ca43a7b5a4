#pragma once
#include <string>

#include "ui/animated/scale_in_out_view.h"
#include "ui/animated/spine_ui_view.h"
#include "ui/buttons/button_view.h"

// The HUD's way to the stream: under a lock until the feature is open, and calling once the boss stream is within
// reach. It is redrawn at its start, at unlocks and with its border; a change of power waits for one of these.
class LiveStreamButtonView : public ButtonView {
 public:
  bool ShowBorder() const { return _showBorder; }
  void SetShowBorder(bool showBorder);
  const std::string& Animation() const { return _animation; }

  void SetEnabled(bool isEnabled) override { _disabled = !isEnabled; }
  void SetSprite(SpriteRef) override {}
  SpriteRef GetSprite() const override { return {}; }
  void SetChildIconSprite(SpriteRef) override {}
  SpriteRef GetIconSprite() const override { return {}; }
  Handle<IGuidanceTargetCore> GetGuidanceTarget() const override { return nullptr; }

  void OnStart() override;

 private:
  void Redraw();
  void OnPointerClick() override;

  Handle<SpineUIView> _spineView;
  std::string _unlockID;
  Handle<ScaleInOutView> _lockedPopup;

  bool _locked = false, _disabled = false, _notificationActive = false, _showBorder = false;
  std::string _animation;
  DESCRIBE_MORE(ButtonView, _spineView, _unlockID, _lockedPopup)
};
