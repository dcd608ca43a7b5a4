#pragma once
#include <cstdint>
#include <string>

#include "content/tables/database_record.h"
#include "engine/core/values/date_time.h"

// A row of the schedule: one run of an event. Its ID stands for this run only.
struct LTEventScheduleData : DatabaseRecord {
  std::string LTEventConfigID;  // the event's scene
  std::string LTEventBundleID;
  std::string LTEventTuningData;       // JSON
  std::string StartNotificationLocID;  // a text key, or none
  std::string UnlockReqID;             // what the player must have before it starts, or nothing
  DateTime PreStartTime, StartTime, EndTime;

  const std::string& LTEventID() const { return ID; }
  int64_t GetStartUnixTimestamp() const { return startUnixTimestamp; }
  void SetStartUnixTimestamp(int64_t seconds) { preStartUnixTimestamp = startUnixTimestamp = seconds; }
  void SetEndUnixTimestamp(int64_t seconds) { endUnixTimestamp = seconds; }

  void AfterLoad() {  // and after setting a stamp
    PreStartTime = DateTime::FromUnixSeconds(preStartUnixTimestamp);
    StartTime = DateTime::FromUnixSeconds(startUnixTimestamp);
    EndTime = DateTime::FromUnixSeconds(endUnixTimestamp);
  }

 private:
  int64_t preStartUnixTimestamp = 0, startUnixTimestamp = 0, endUnixTimestamp = 0;
  DESCRIBE_MORE(DatabaseRecord, LTEventConfigID, LTEventBundleID, LTEventTuningData, StartNotificationLocID,
                UnlockReqID, preStartUnixTimestamp, startUnixTimestamp, endUnixTimestamp)
};
