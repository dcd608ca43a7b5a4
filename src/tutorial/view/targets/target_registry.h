/*
 * Keeps one target for each id and announces changes through the interface's hooks. Registering
 * hands the target this registry and locks it; being removed or replaced flags it as deregistered,
 * which unlocks it. The hooks run after the map has changed, so a lookup from them finds the new
 * state.
 */
#pragma once
#include <map>
#include <string>

#include "engine/core/log/log.h"
#include "tutorial/view/interfaces/i_guidance_target.h"

class Container;

template <class Target>
class TargetRegistry : public Tracked, public ITargetRegistry<Target> {
 public:
  using ITargetRegistry<Target>::DeregisterGuidance, ITargetRegistry<Target>::GetGuidanceByID;

  void RegisterGuidance(Target& guidanceTarget) override {
    const std::string id = guidanceTarget.ID();
    if (const Handle<Target> before = GetGuidanceByID(id)) {
      before->FlagDeregisterred();
      if (_warnsOfOverwriting)
        Log::Warning("YO, somethings gone weird, overwriting previous guidance registry key " + id);
    }
    // Must come after the flagging above: a target that already holds this id is unlocked there
    // and locked again here.
    guidanceTarget.SetRegistryAndFlagRegisterred(*this);
    _targets[id] = &guidanceTarget;
    this->OnRegistryChanged();
    this->OnTargetRegistered(id);
  }

  void DeregisterGuidance(std::string_view iD) override {
    const auto found = _targets.find(iD);
    if (found == _targets.end()) return;
    // Taken out before the target and the hooks are told, so one that registers again in response
    // isn't erased. The extracted entry also keeps the key alive for the last hook.
    const auto entry = _targets.extract(found);
    if (entry.mapped()) entry.mapped()->FlagDeregisterred();
    this->OnRegistryChanged();
    this->OnTargetDeregistered(entry.key());
  }

  Handle<Target> GetGuidanceByID(std::string_view iD) const override {
    const auto found = _targets.find(iD);
    return found == _targets.end() ? nullptr : found->second;
  }

 protected:
  explicit TargetRegistry(bool warnsOfOverwriting) : _warnsOfOverwriting(warnsOfOverwriting) {}

 private:
  std::map<std::string, Handle<Target>, std::less<>> _targets;
  bool _warnsOfOverwriting;
};

// Lists and dogs take ids over from each other all the time, so only a verbose log mentions it.
class GuidanceTargetRegistry : public TargetRegistry<IGuidanceTarget> {
 public:
  explicit GuidanceTargetRegistry(Container& container);
};

class GuidanceBlackoutTargetRegistry : public TargetRegistry<IGuidanceBlackoutTarget> {
 public:
  GuidanceBlackoutTargetRegistry() : TargetRegistry(true) {}
};
