#pragma once
#include <vector>

#include "economy/view/interfaces/i_reward_item_side_view.h"

class Script;

// Opens the window of small rewards in the sanctuary and lets a notice of each kind slide in. They stay until they
// are tapped or allowed to go.
std::vector<Handle<IRewardItemSideView>> ShowSampleNotices(Script& script);
