#pragma once
#include <vector>

#include "content/rows/rewards/reward_bundle_item.h"
#include "engine/scene/files/references.h"

// A slot for each of some rewards, in whatever row or grid it names.
//
//   <row name="Prizes"><MultiRewardDisplay _parent="Prizes"/></row>
class MultiRewardDisplay : public Component {
 public:
  // In place of those before. A reward without an id, such as coins, gets the name of its type for one.
  void DisplayRewards(std::vector<RewardBundleItem> rewards, bool hideQuants);

 private:
  Handle<Object> _parent;
  DESCRIBE(_parent)
};
