#pragma once
#include <cstdint>
#include <vector>

#include "app/state/data_bucket_base.h"
#include "economy/model/inventory_item.h"
#include "utility/serializable/serializable_date_time.h"

// The player's live streams.
struct LiveStreamData : DataBucketBase {
  bool LoadTutorialScene = false;  // the next stream is the tutorial's
  float PreviousPowerLevel = 0;
  float TotalCollectedLoyalty = 0;             // towards the power level
  SerializableDateTime FirstDoubleInCooldown;  // rewards can be doubled so many times from then on
  int32_t DoublesInCooldown = 0;

  // What the stream that is being played comes to if the program ends before the player has left it: the items that
  // they brought, or what they have won.
  struct Outcome {
    std::vector<InventoryItem> Items;
    int32_t Level = 0;  // of the sanctuary; 0: as it is
    float PowerLevel = 0;
    bool IsWon = false;
    DESCRIBE(Items, Level, PowerLevel, IsWon)
  };
  Outcome IfCutOff;
  bool DoSanityCheckXP = false;  // once in this run

  void Clear() override;
  DESCRIBE(LoadTutorialScene, PreviousPowerLevel, TotalCollectedLoyalty, FirstDoubleInCooldown, DoublesInCooldown,
           IfCutOff)
};
