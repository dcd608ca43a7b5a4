#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "content/tables/database_record.h"

// How a level card presents an unlock.
enum class UnlockDisplayTypes : int32_t { None, Workshop, Kitchen, CoinCap, Shop, Item, ItemChance };

struct UnlockData {
  std::string ID;
  UnlockDisplayTypes DisplayType = UnlockDisplayTypes::None;

  void AfterLoad();
  const std::string& UnlockTypeString() const { return _unlockTypeString; }

 private:
  std::string _unlockTypeString;
  DESCRIBE_AS("ID", ID, "UnlockTypeString", _unlockTypeString)
};

// What reaching a milestone opens. Its ID is the milestone's.
struct MilestoneToUnlocks : DatabaseRecord {
  std::string UnlockString;                // a text key: how one gets there
  std::vector<std::string> UnlockReplace;  // for that text's {0}, {1} ...
  std::vector<UnlockData> Unlocks;
  DESCRIBE_MORE(DatabaseRecord, UnlockString, UnlockReplace, Unlocks)
};
