#pragma once
#include <vector>

#include "content/rows/rewards/reward_bundle_item.h"

class Object;
class Script;

// A scrolling grid over the sanctuary, to see and to measure slots in.

Object& OpenSlotGallery();  // empty, in place of an open one; answers with the grid
void CloseSlotGallery();

// A reward for each row of the table for that kind; frames run until it is loaded.
std::vector<RewardBundleItem> AllRewardsOf(Script& script, RewardTypes type);
