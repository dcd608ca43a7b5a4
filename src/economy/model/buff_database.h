#pragma once
#include <algorithm>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/lifetime.h"
#include "engine/scene/files/references.h"

// One kind of timed bonus.
struct BuffConfig {
  virtual ~BuffConfig() = default;
  std::string BuffID;
  SpriteRef Icon;
  std::string Description() const { return BuffID + "_DESC"; }  // a text key
};

// All kinds there are. Looked for with Find: without it no id is a buff.
struct BuffDatabase {
  std::vector<std::shared_ptr<BuffConfig>> BuffConfigs;

  Maybe<const BuffConfig> GetBuffConfig(std::string_view buffID) const {
    const auto found = std::ranges::find(BuffConfigs, buffID, &BuffConfig::BuffID);
    return found == BuffConfigs.end() ? nullptr : found->get();
  }
};
