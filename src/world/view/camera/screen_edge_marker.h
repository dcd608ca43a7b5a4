#pragma once
#include "engine/core/run/event.h"
#include "engine/scene/drawing/camera.h"
#include "engine/scene/files/references.h"

// Keeps an icon or a bubble at what it belongs to, and at the screen's edge while that is out of sight, at one size
// whatever the zoom. It is placed after the camera has moved. At the right edge it is mirrored, so its picture lies
// to the right of its object's place.
//
//   <object name="Bubble"><ScreenEdgeMarker Subject="" Anchor="Head" SideLift="-83.5"/> ... </object>
class ScreenEdgeMarker : public Component {
 public:
  enum class Side : int32_t { OnScreen, Below, Above, Left, Right };
  struct Placement {
    Side Where;
    float Distance;  // from the anchor: sideways, or up and down when it is below or above
  };

  Handle<Object> Subject;       // whose place says whether it is in sight
  Vector2 SubjectOffset;        // counts for that, but not for the edge that it goes to
  Handle<Object> Anchor;        // where it stands in sight; none: at the subject
  float SideLift = 0;           // at the sides, from a third of the way down the lower half; in its own size
  float DepthFactor = 0.001f;   // of two at the upper or lower edge, the one for the nearer thing is in front
  float SideDepthFactor = 0;    // the same at the sides
  bool IsBoundToScreen = true;  // false: it only keeps its size

  Event<Placement> OnPlaced;  // each frame

  bool IsOnScreen() const;
  int32_t IsAboveOrBelowCamera() const;  // -1 in the lowest fifth and below, 1 in the highest and above; 0 beside
  void PositionAttention();

  void OnLateUpdate() override { PositionAttention(); }

 private:
  DESCRIBE(Subject, SubjectOffset, Anchor, SideLift, DepthFactor, SideDepthFactor, IsBoundToScreen)
};
