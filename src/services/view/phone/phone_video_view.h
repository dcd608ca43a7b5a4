#pragma once
#include "engine/motion/skeleton_view.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/widgets/button.h"
#include "services/view/phone/phone_part_view.h"

class Sounds;

// The clip that stands in for an advertisement: a dog that walks by, a countdown and a cross. The game is silent.
class PhoneVideoView : public PhonePartView {
 public:
  PhoneVideoView() : PhonePartView(&PhoneScreen::OnVideoChanged) {}

 private:
  void Connect(Container& container) override;
  bool Show() override;
  void Begin(double seconds);
  void ShowDog(std::shared_ptr<const Figure> figure);

  Handle<Button> _clip, _close;
  Handle<Label> _countdown;
  Handle<SkeletonView> _dog;
  std::string _dogID;
  Maybe<Sounds> _sounds;
  std::optional<double> _seconds;  // of the clip that is playing
  DESCRIBE(_clip, _close, _countdown, _dog, _dogID)
};
