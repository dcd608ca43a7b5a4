#pragma once
#include "engine/scene/files/references.h"
#include "engine/scene/layout/rect_transform.h"
#include "tutorial/view/targets/registered_target.h"

// A rectangle that the blackout can leave in the light; without a picture of its own the hole is soft and round.
//
//   <object stretch="-40"><GuidanceBlackoutTarget _enumID="LS_TIMER" _autoRegister="true"/></object>
class GuidanceBlackoutTarget : public RegisteredTarget<IGuidanceBlackoutTarget> {
 public:
  GuidanceBlackoutTarget& OverrideID(std::string newID) override;  // throws when it is registered

  RectTransform& GetRectTransform() const override { return *Existing(Owner().GetRect()); }
  const SpriteRef& GetMaskSprite() const override { return _maskSprite; }
  float GetMaskPixelsPerUnit() const override { return _maskPixelsPerUnit; }
  const SpriteRef& GetOutlineSprite() const override { return _outlineSprite; }
  float GetOutlinePixelsPerUnit() const override { return _outlinePixelsPerUnit; }

 private:
  std::string DefaultID() const override { return _enumID; }

  std::string _enumID;  // of GuidanceBlackoutTargetName
  SpriteRef _maskSprite, _outlineSprite;
  float _maskPixelsPerUnit = 1, _outlinePixelsPerUnit = 1;
  DESCRIBE_AS("_enumID", _enumID, "_autoRegister", AutoRegister, "_maskSprite", _maskSprite, "_maskPixelsPerUnit",
              _maskPixelsPerUnit, "_outlineSprite", _outlineSprite, "_outlinePixelsPerUnit", _outlinePixelsPerUnit)
};
