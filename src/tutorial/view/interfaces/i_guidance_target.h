#pragma once
#include <string_view>

#include "engine/core/run/event.h"
#include "tutorial/model/guidance_target_name.h"
#include "tutorial/model/i_guidable_object.h"

class Object;
class RectTransform;
struct SpriteRef;

// The targets of one kind that a scene has just now, by their ids. Of two with one id the later wins.
template <class Target>
struct ITargetRegistry {
  virtual ~ITargetRegistry() = default;

  Event<> OnRegistryChanged;
  Event<std::string_view> OnTargetRegistered, OnTargetDeregistered;

  virtual void RegisterGuidance(Target& guidanceTarget) = 0;
  virtual void DeregisterGuidance(std::string_view iD) = 0;
  void DeregisterGuidance(const Handle<Target>& guidance) {
    if (guidance) DeregisterGuidance(guidance->ID());
  }
  virtual Handle<Target> GetGuidanceByID(std::string_view iD) const = 0;
  Handle<Target> GetGuidanceByID(GuidanceTargetName name) const { return GetGuidanceByID(NameOf(name)); }
};

// A target as its registry sees it.
template <class Target>
struct IRegisteredTarget : IGuidanceTargetCore {
  virtual bool IsActiveInHierarchy() const = 0;
  virtual Object& GetTransform() const = 0;
  virtual void SetRegistryAndFlagRegisterred(ITargetRegistry<Target>& guidanceTargetRegistry) = 0;
  virtual void FlagDeregisterred() = 0;
};

// Of the hand: a point.
struct IGuidanceTarget : IRegisteredTarget<IGuidanceTarget> {};
using IGuidanceTargetRegistry = ITargetRegistry<IGuidanceTarget>;

// Of the blackout: a rectangle, and the shape of the hole around it.
struct IGuidanceBlackoutTarget : IRegisteredTarget<IGuidanceBlackoutTarget> {
  virtual RectTransform& GetRectTransform() const = 0;
  virtual const SpriteRef& GetMaskSprite() const = 0;
  virtual float GetMaskPixelsPerUnit() const = 0;  // more makes its corners smaller
  virtual const SpriteRef& GetOutlineSprite() const = 0;
  virtual float GetOutlinePixelsPerUnit() const = 0;
};
using IGuidanceBlackoutTargetRegistry = ITargetRegistry<IGuidanceBlackoutTarget>;
