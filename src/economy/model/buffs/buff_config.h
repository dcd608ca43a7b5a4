#pragma once
#include <cstdint>
#include <string>

#include "engine/core/data/described.h"
#include "ui/theme/themed_settings.h"

class Container;

// One kind of timed bonus: while it runs, its amounts are added to the buff fields of some service.
class BuffConfig {
 public:
  virtual ~BuffConfig() = default;

  std::string BuffID;  // also the key of its name
  ThemePicture Icon;
  bool AllowVerticalStacking = true;  // given again it runs twice; or else it runs longer

  std::string Description() const { return BuffID + "_DESC"; }  // a text key

  bool StartBuff(Container& scene) const { return AddAmounts(scene, 1); }  // false: there was nothing to add to
  void StopBuff(Container& scene, bool hasAdded) const { AddAmounts(scene, hasAdded ? -1 : 0); }

 private:
  virtual bool AddAmounts(Container& scene, int32_t times) const = 0;
  DESCRIBE(BuffID, Icon, AllowVerticalStacking)
};
