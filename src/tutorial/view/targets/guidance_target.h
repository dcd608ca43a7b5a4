#pragma once
#include "tutorial/view/targets/registered_target.h"

// Where the guiding hand points: the tip of its finger comes to this object's place. It must be hidden, not merely
// clear, while its control can't be touched. A fixed name stands in the scene file, a composed one is given by code:
//
//   <GuidanceTarget EnumID="KITCHEN_BAKE" AutoRegister="true"/>
//   _target->OverrideID(GuidanceTargetID(GuidanceTargetName::KITCHEN_RECIPE, chain.ID)).Register();
class GuidanceTarget : public RegisteredTarget<IGuidanceTarget> {
 public:
  GuidanceTargetName EnumID{};
  std::string Which;  // composes the id in a scene file

  GuidanceTarget& OverrideID(std::string newID) override;  // a registered one leaves the registry first

 private:
  std::string DefaultID() const override { return Which.empty() ? NameOf(EnumID) : GuidanceTargetID(EnumID, Which); }
  DESCRIBE(EnumID, Which, AutoRegister)
};
