#pragma once
#include <cstdint>
#include <string>

#include "utility/serializable/serializable_date_time.h"

class BuffConfig;
class Container;

// A timed bonus that the player has been given. The BuffManager keeps the list of them and their times.
class BuffInstance {
 public:
  std::string BuffID;
  SerializableDateTime ExpireTime;  // zero: it hasn't begun
  int32_t Duration = 0;             // seconds in all, with every extension
  Maybe<const BuffConfig> Buff;     // once it has been started

  void StartBuff(const BuffConfig& config, Container& scene);  // adds its amounts there
  void StopBuff();                                             // takes off what it has added, and no more

 private:
  Handle<Container> _scene;
  bool _hasAdded = false;
  DESCRIBE(BuffID, ExpireTime, Duration)
};
