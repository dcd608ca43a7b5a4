/*
 * Holds a counter shared by players and the two replies that carry such counters. ReadReply calls
 * PublicCounterData's own Read, while the list is filled by ReadJson from its described members.
 */
#pragma once
#include <cstdint>
#include <map>
#include <string>
#include <string_view>

#include "platform/constants.h"
#include "platform/records/returned_data.h"

// A number to which all players add.
struct PublicCounter {
  std::string counter_key;
  int32_t counter_value = 0;
  int64_t created_on = 0;
  int32_t id = 0;

  DESCRIBE(counter_key, counter_value, created_on, id)
};

struct PublicCounterData : ReturnedData {
  static constexpr int32_t UnreadableError = Constants::ERROR_UNKNOWN;
  PublicCounter Counter;

  void Read(std::string_view json);  // throws InvalidDataError
};

struct PublicCountersListData : ReturnedData {
  bool success = false;
  std::string message;
  // GetCounterValue searches by this map's key and doesn't look at the counter_key inside.
  std::map<std::string, PublicCounter> counters;

  int32_t GetCounterValue(const std::string& counterKey) const;  // 0 for one that isn't there

  DESCRIBE_MORE(ReturnedData, success, message, counters)
};
