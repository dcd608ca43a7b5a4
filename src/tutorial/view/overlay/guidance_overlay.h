#pragma once
#include <optional>
#include <string>
#include <vector>

#include "engine/core/values/curve.h"
#include "engine/scene/drawing/canvas.h"
#include "tutorial/view/interfaces/i_guidance_target.h"

// What the hand and the blackout share: each stays with the first of its targets that can be seen, chooses anew when
// targets have stopped coming and going, and glides to a new one.
class GuidanceOverlay : public Component {
 public:
  Curve LerpCurve;

  bool IsAtRest() const { return !_recheckTime && !_glideTime; }

  void Initialise(Container& container) override;
  void OnLateUpdate() override;

 protected:
  virtual void Recheck() = 0;
  virtual void Place() = 0;
  void RecheckSoon();

  // Its number in the list, or the list's size.
  template <class Target>
  static std::size_t FirstShown(const std::vector<std::string>& ids, const ITargetRegistry<Target>& registry) {
    const auto isShown = [&](const std::string& id) { return IsValid(registry.GetGuidanceByID(id)); };
    return std::ranges::find_if(ids, isShown) - ids.begin();
  }
  template <class Target>
  static bool IsValid(const Handle<Target>& target) {
    return target && target->IsActiveInHierarchy();
  }

  void BeginGlide(const Handle<Object>& from);  // without one, from where the last glide began
  float GlideShare();                           // of the way; 1 when it is over
  bool IsGliding() const { return _glideTime.has_value(); }
  Vector2 OnCanvas(Vector2 world) const { return _canvas->Owner().ToLocal(world); }

  static float TurnOf(Vector2 up);                           // degrees, of something whose top points that way
  static float TurnTowards(float from, float to, float by);  // the shorter way round

  Handle<Canvas> _canvas;
  Vector2 _glideStart;  // on the canvas

 private:
  std::optional<double> _recheckTime, _glideTime;
  DESCRIBE(LerpCurve)
};
