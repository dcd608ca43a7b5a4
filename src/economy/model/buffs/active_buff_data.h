#pragma once
#include <memory>
#include <vector>

#include "app/state/data_bucket_base.h"
#include "economy/model/buffs/buff_instance.h"

// The running buffs, in the order in which they began.
struct ActiveBuffData : DataBucketBase {
  SerializableDateTime LastPlayedTime;  // what came after it is replayed at the next start
  std::vector<std::shared_ptr<BuffInstance>> ActiveBuffs;

  void Clear() override;
  void AfterLoad() { std::erase(ActiveBuffs, nullptr); }
  DESCRIBE(LastPlayedTime, ActiveBuffs)
};
