#pragma once
#include <cstdint>
#include <string>

#include "content/rows/rewards/reward_types.h"
#include "engine/scene/drawing/image.h"

struct DogItem;

// What a story gives and unlocks, flown in on a done panel that fills this object. Each task lasts until its panel has
// gone.
class StoryGifts : public Component {
 public:
  Task ShowReward(RewardTypes type, std::string rewardID, int32_t amount);  // items, furniture and skins; no others
  Task ShowUnlock(std::string animationID);

 private:
  struct Gift {
    std::string Title = {};
    std::string IconBundle = {}, IconName = {};
    int32_t Clip = -1;  // a toy's
    Maybe<const DogItem> Item = nullptr;
  };

  Task ShowItem(std::string itemID, int32_t amount);
  Task ShowFurniture(std::string furnitureID, int32_t amount);
  Task ShowSkin(std::string dogAndSkin);
  Task Present(Gift gift, int32_t clipWithoutIcon);
  float FlyIn(const Gift& gift, SpriteRef icon);
  std::string Title(const std::string& nameKey, int32_t amount) const;

  Handle<Image> _shade;  // over the stage, so that a gift stands out against the dogs
  DESCRIBE(_shade)
};
