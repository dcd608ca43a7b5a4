/*
 * Puts the data into one line of text; with a DogID, only that and the yarn are named.
 */
#include "app/state/custom_yarn_data.h"

std::string CustomYarnData::ToString() const {
  if (!DogID.empty()) return "Yarn:" + YarnID + ", DogID:" + DogID;
  return "Yarn:" + YarnID + ", Node:" + NodeID + ", AssetBundle:" + AssetBundleID + ", Event:" + EventUniqueID;
}
