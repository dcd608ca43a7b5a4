#pragma once
#include <string>

#include "engine/core/log/errors.h"
#include "engine/scene/objects/object.h"
#include "tutorial/view/interfaces/i_guidance_target.h"

// What the targets of the hand and of the blackout share. One that has been registered leaves the registry when its
// object is hidden, and comes back with it. In a scene without a registry it does nothing.
template <class Target>
class RegisteredTarget : public Component, public Target {
 public:
  bool AutoRegister = false;  // whenever its object is shown, from the first time on

  std::string ID() const override { return _id.empty() ? DefaultID() : _id; }

  void Register() override {
    if (_locked) throw InvalidOperationError(std::string(LockedText) + ".");
    _locked = true;
    if (_registry) _registry->RegisterGuidance(*this);
  }

  void Deregister() {
    if (!_registry) _locked = false;
    if (!_locked) return;
    const std::string id = ID();
    const Handle<Target> holder = _registry->GetGuidanceByID(id);  // none when this one has just been destroyed
    if (!holder || holder.Get() == this) _registry->DeregisterGuidance(id);
  }

  bool IsActiveInHierarchy() const override { return IsAlive() && Owner().IsActive(); }
  Object& GetTransform() const override { return Owner(); }

  void SetRegistryAndFlagRegisterred(ITargetRegistry<Target>& guidanceTargetRegistry) override {
    _registry = &guidanceTargetRegistry;
    _locked = true;
    _deregisterred = false;
  }
  void FlagDeregisterred() override {
    _locked = false;
    _deregisterred = true;
  }

  void Initialise(Container& container) override { _registry = container.Find<ITargetRegistry<Target>>().Get(); }
  void OnEnable() override {
    if (_registry && !_locked && (AutoRegister || _deregisterred)) Register();
  }
  void OnDisable() override { Deregister(); }

 protected:
  static constexpr std::string_view LockedText =
      "This object has already been registered automatically with the previous ID and thus the ID cannot be changed";

  virtual std::string DefaultID() const = 0;

  std::string _id;       // given by code
  bool _locked = false;  // from Register until the registry lets it go

 private:
  Handle<ITargetRegistry<Target>> _registry;
  bool _deregisterred = false;
};
