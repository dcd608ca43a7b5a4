#pragma once
#include <memory>
#include <string_view>
#include <vector>

#include "economy/model/buffs/buff_config.h"

// All buffs there are, from settings/buffs.json. It stands in the app's container.
class BuffDatabase {
 public:
  using Configs = std::vector<std::shared_ptr<const BuffConfig>>;
  explicit BuffDatabase(Container& container);

  Maybe<const BuffConfig> GetBuffConfig(std::string_view buffID) const;
  const Configs& GetAllBuffConfigs() const { return _buffConfigs; }

 private:
  Configs _buffConfigs;
};
