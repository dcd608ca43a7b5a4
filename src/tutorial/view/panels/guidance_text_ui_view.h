#pragma once
#include <string>

#include "engine/motion/clip_player.h"
#include "engine/motion/tween.h"
#include "engine/scene/layout/rect_transform.h"
#include "tutorial/view/interfaces/i_guidance_text_ui_view.h"
#include "ui/buttons/button_view.h"
#include "ui/elements/localised_text.h"

// The line of help. Only its two buttons take touches: one opens the page, the other tucks the panel away.
class GuidanceTextUIView : public Component, public virtual IGuidanceTextUIView {
 public:
  void SetGuidance(Maybe<const GuidanceData> guidance) override;
  const std::string& ShownID() const { return _guidanceID; }

  void OnCreate() override;
  void OnLateUpdate() override;

 private:
  void ToggleMinimised(IButtonView& button);

  Handle<LocalisedText> GuidanceText;
  Handle<ButtonView> GuidanceButton, _minimiseButton;
  Handle<ClipPlayer> _anim;
  Handle<RectTransform> _slot, _backing;
  Vector2 _posMax{429, -236}, _posMin{-378, -236};

  std::string _guidanceID;  // empty while it is hidden
  bool _minimised = false;
  TweenRun _slide;
  DESCRIBE(GuidanceText, GuidanceButton, _minimiseButton, _anim, _slot, _backing, _posMax, _posMin)
};
