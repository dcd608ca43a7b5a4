#pragma once
#include <string>

#include "content/rows/rarities.h"
#include "content/rows/rewards/reward_types.h"

// What item slots, cards and reward presentations show of a row, whatever its table.
class IDisplayableData {
 public:
  virtual ~IDisplayableData() = default;
  virtual std::string GetID() const = 0;
  virtual std::string GetNameID() const = 0;  // a text key
  virtual std::string GetIconName() const = 0;
  virtual std::string GetIconBundle() const = 0;
  virtual RewardTypes RewardType() const = 0;  // the kind of reward that the row stands for
  virtual Rarities GetRarity() const = 0;
};
