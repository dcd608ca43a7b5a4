#pragma once
#include <string>
#include <vector>

#include "app/state/data_bucket_base.h"

// A running limited-time event as it is stored.
struct LTEventServerDataStore {
  std::string LTEventUniqueID, LTEventConfigID, LTEventBundleID;
  std::string Data;  // the event's own, as JSON
  DESCRIBE(LTEventUniqueID, LTEventConfigID, LTEventBundleID, Data)
};

// The running events. Before every save they write themselves in here.
struct LTEventServerData : DataBucketBase {
  std::vector<LTEventServerDataStore> SerializedData;
  std::vector<LTEventServerDataStore> Ended;  // the latest: they go on as they were if the clock had been ahead
  bool Cleared = false;                       // the events that still run are left out of the next save

  void Clear() override;
  DESCRIBE_AS("serializedData", SerializedData, "Cleared", Cleared, "ended", Ended)
};
