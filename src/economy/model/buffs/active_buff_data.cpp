#include "economy/model/buffs/active_buff_data.h"

void ActiveBuffData::Clear() {
  LastPlayedTime = SerializableDateTime();
  ActiveBuffs.clear();
}
