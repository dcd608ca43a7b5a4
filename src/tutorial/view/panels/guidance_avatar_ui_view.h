#pragma once
#include <optional>

#include "engine/scene/drawing/image.h"
#include "tutorial/view/interfaces/i_guidance_avatar_ui_view.h"
#include "ui/buttons/button_view.h"
#include "ui/elements/localised_text.h"
#include "ui/i_hud_panel_close_view.h"

struct GuidanceItem;

// A guide who slides in at the left or right and speaks from a bubble; a tap anywhere brings the next line. The
// bubble's holder is shown mirrored, so the scene file mirrors what lies in it once more.
class GuidanceAvatarUIView : public Component, public virtual IGuidanceAvatarUIView, public virtual IHUDPanelCloseView {
 public:
  void SetGuidance(const GuidanceData& guidance) override;
  bool ShowNextPanel() override;  // does nothing before the line can be read
  void CloseAction(Callback<> callback) override;

  void OnCreate() override;

 private:
  Task Enter();
  void ShowPanel();
  void ShowSpeaker(const GuidanceItem& item, SpriteRef picture);
  void TakeSide(bool isRight);
  Task AnimateIn();

  Handle<ButtonView> BlockerPanel;
  Handle<Object> AvatarHolder, _textHolder, _leftTail, _rightTail;
  Handle<LocalisedText> GuidanceText;
  Handle<Image> AvatarImage, AvatarImageRight;
  float _offscreenX = 0, _textX = 0;  // of the two holders, for a guide at the left; negated at the right

  Maybe<const GuidanceData> _guidance;
  std::size_t _panelNum = 0;
  std::optional<bool> _isRight;
  TaskRun _entrance;
  bool _canTapToEnd = false, _isCalled = false;
  DESCRIBE(BlockerPanel, AvatarHolder, GuidanceText, AvatarImage, AvatarImageRight, _textHolder, _leftTail, _rightTail,
           _offscreenX, _textX)
};
