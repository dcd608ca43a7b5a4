#pragma once
#include <string_view>

#include "engine/motion/particle_view.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"
#include "ui/animated/scale_in_out_view.h"
#include "ui/elements/localised_text.h"

struct IAudioInterface;

// The heart that pops up over a dog when its loyalty is collected: it fills, counts the gain, and is glad when full.
//
//   _heart->SetLoyalty(40, 100);
//   _heart->ShowFor(1.5f, {*this, [this] { _heart->UpdateLoyalty(40, 55, 100); }});
class LoyaltyView : public ScaleInOutView {
 public:
  Handle<LocalisedText> Title;
  Handle<Label> HeartText;
  Handle<Object> Heart;
  Handle<Image> HeartFill, LoyaltyFullImage;
  Handle<ParticleView> LoyaltyFullSystem;
  Curve HeartFillCurve, HeartBumpCurve = Curve::Constant(1);
  float LoyaltyTarget = 0;  // to which it fills; a fill that runs follows it
  float MaxLoyalty = 100;   // only for trying it out

  void SetTitle(std::string_view key) { Title->SetKeyAndUpdate(key); }
  void SetLoyalty(float value, float max);  // not while it pops in or out
  void UpdateLoyalty(float from, float to, float max);
  void TestLoyaltyChange() { UpdateLoyalty(_lastLoyalty, LoyaltyTarget, MaxLoyalty); }

  void Initialise(Container& container) override;

 private:
  Task Fill(float from, float max);
  void ShowGain(float from, float share, float max);
  void Celebrate();

  Maybe<IAudioInterface> _audioInterface;
  float _animationTime = 1;  // of a fill
  float _lastLoyalty = 0;
  TaskRun _fill;
  DESCRIBE_MORE(ScaleInOutView, Title, HeartText, Heart, HeartFill, LoyaltyFullImage, LoyaltyFullSystem, HeartFillCurve,
                HeartBumpCurve, MaxLoyalty, _animationTime)
};
