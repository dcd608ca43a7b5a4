/*
 * Reads a single counter from a reply that names it by its own key, and looks up values in a list
 * of counters.
 */
#include "platform/records/public_counter.h"

#include <algorithm>

#include "engine/core/data/document.h"
#include "engine/core/data/json.h"

// The counter stands under its own key, beside the errors.
void PublicCounterData::Read(std::string_view json) {
  const Document reply = ReadDocument(json);
  const auto name = std::ranges::find_if(reply.Names(), [](const std::string& member) { return member != "errors"; });
  // A reply with nothing but errors leaves Counter as it was.
  if (name != reply.Names().end()) ReadJson(reply[*name].ToJson(), Counter);
}

int32_t PublicCountersListData::GetCounterValue(const std::string& counterKey) const {
  const auto counter = counters.find(counterKey);
  return counter == counters.end() ? 0 : counter->second.counter_value;
}
