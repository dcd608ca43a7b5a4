#pragma once
#include <array>

#include "engine/scene/drawing/alpha_group.h"
#include "engine/scene/drawing/graphic.h"
#include "stories/view/interfaces/i_yarn_button_view.h"
#include "ui/buttons/text_button_view.h"

// An option of a story, or the developers' way to skip one: the children "Text", "Image" and "Outline", which shrink a
// little under a finger and fade together.
class YarnButtonView : public TextButtonView,
                       public virtual IYarnButtonView,
                       public IPressHandler,
                       public IHoverHandler {
 public:
  int32_t ButtonIndexGetter() const override { return _buttonIndex; }
  void SetButtonOptionIndex(int32_t index) override { _buttonIndex = index; }

  void SetVisible(bool isVisible) override;
  Task PopIn() override;  // ends a fade that is under way
  Task Fade(bool fadeIn) override;

  void Initialise(Container& container) override;
  void OnUpdate() override;

 protected:
  void OnPointerClick() override;

 private:
  void OnPress(Touch&) override { _pressed = true; }
  void OnRelease(Touch&) override { _pressed = false; }
  void OnEnter(Touch&) override { _hovering = true; }
  void OnLeave(Touch&) override { _hovering = false; }
  void SetAlpha(float alpha);

  std::array<Handle<Graphic>, 3> _parts;  // the text first
  Handle<AlphaGroup> _portrait;           // if it has one: fades with them
  int32_t _buttonIndex = 0;
  uint32_t _popIns = 0;
  bool _tappable = false, _fading = false, _hovering = false, _pressed = false;
  DESCRIBE_MORE(TextButtonView, _portrait)
};
