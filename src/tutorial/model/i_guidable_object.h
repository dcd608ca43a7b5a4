#pragma once
#include <string>

#include "engine/core/run/lifetime.h"

// A place that guidance finds by its id.
struct IGuidanceTargetCore {
  virtual ~IGuidanceTargetCore() = default;
  virtual std::string ID() const = 0;
  virtual IGuidanceTargetCore& OverrideID(std::string newID) = 0;  // Register has to follow
  virtual void Register() = 0;                                     // throws when it is registered already
};

// A view that can be pointed at:
//
//   row->GetGuidanceTarget()->OverrideID(GuidanceTargetID(GuidanceTargetName::MESSAGE, chain.ID)).Register();
struct IGuidableObject {
  virtual ~IGuidableObject() = default;
  virtual Handle<IGuidanceTargetCore> GetGuidanceTarget() const = 0;
};
