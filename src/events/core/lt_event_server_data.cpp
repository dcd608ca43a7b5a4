/*
 * Empties both lists and sets Cleared, since running events would otherwise write themselves back
 * in before the next save.
 */
#include "events/core/lt_event_server_data.h"

void LTEventServerData::Clear() {
  SerializedData.clear();
  Ended.clear();
  Cleared = true;
}
