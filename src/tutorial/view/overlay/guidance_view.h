#pragma once
#include "engine/draw/draw_list.h"
#include "engine/scene/files/references.h"
#include "tutorial/view/overlay/guidance_overlay.h"

class IGuidanceTargetManager;
struct ICameraDragger;
struct Touch;

// The guiding hand. It lies just above the window that it points into, and is turned as its target is. To something
// that is out of sight it points from the edge of the screen or of the list; what lies behind a button it brings into
// view, once. While something else covers its target, nobody sees it. A pointer's template has the fingertip at its
// origin, pointing down. Notices leave room for it.
class GuidanceView : public GuidanceOverlay {
 public:
  Handle<IGuidanceTarget> PointedAt() const;  // null while no hand is seen
  Vector2 Fingertip() const { return _currentTarget->GetTransform().Position() + _aside; }  // in the world
  GuidanceType Gesture() const { return _currentType; }

  void Initialise(Container& container) override;
  void OnCreate() override;
  void OnUpdate() override;

 private:
  struct Pose {
    Vector2 position;  // on the canvas
    float degrees;
    float nod;  // how far the hand has drawn back
    bool isAtEdge = false;
  };

  void HandleTargetsChanged(const std::vector<std::string>& ids, const std::vector<GuidanceType>& types);
  bool IsPointedAt(const Touch& touch) const;
  void Recheck() override;
  void PointAt(const std::string& id, GuidanceType type);
  void RemovePointer();
  const Template& TemplateOf(GuidanceType type) const;

  bool IsShown() const;
  void Place() override;
  void AvoidObstacles(const Object& target, bool isInWorld, const std::optional<Rect>& list);
  Handle<Object> FindInterfaceAtHand(const Pose& pose) const;
  void StepAside(const Object& target);
  void SetOrder(DrawOrder order);
  Pose Destination(const Object& target, bool isInWorld, const std::optional<Rect>& list) const;
  void Move(const Pose& destination);
  void KeepFree(const Pose& destination);
  void MakeWayForStrokes();
  void BringIntoView(const Object& target);

  Template tapGuidancePrefab, dragGuidancePrefab, rubGuidancePrefab;

  Maybe<IGuidanceTargetManager> _manager;
  Maybe<IGuidanceTargetRegistry> _registry;
  Maybe<ICameraDragger> _cameraDragger;
  DrawOrder _defaultOrder;
  Handle<Object> _spawnedGuidance;           // of the target's kind
  Handle<Object> _spawnedOffscreenGuidance;  // points from the edge, and does the gliding
  Handle<Object> _currentGuidance;           // whichever was placed last
  Handle<Object> _room;                      // for the hand and what it points at
  Handle<IGuidanceTarget> _currentTarget;
  std::string _targetString;
  Handle<IGuidanceTarget> _shownPlace;  // in the world, where the hand has taken the player since it was last cleared
  GuidanceType _currentType = GuidanceType::TAP;
  bool _isCovered = false;  // by a window
  bool _isAtEdge = false;
  Vector2 _aside;  // of the target's own place, in the world: something stands before it
  double _nextLook = 0, _lastPress = 0, _strokedUntil = 0;
  DESCRIBE_MORE(GuidanceOverlay, tapGuidancePrefab, dragGuidancePrefab, rubGuidancePrefab, _room)
};
