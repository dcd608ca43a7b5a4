/*
 * Puts each live stream field back to its default, DoSanityCheckXP included, which isn't
 * described.
 */
#include "livestream/model/live_stream_data.h"

void LiveStreamData::Clear() {
  LoadTutorialScene = false;
  PreviousPowerLevel = 0;
  TotalCollectedLoyalty = 0;
  FirstDoubleInCooldown = SerializableDateTime();
  DoublesInCooldown = 0;
  IfCutOff = {};
  DoSanityCheckXP = false;
}
