#pragma once
#include <string>
#include <vector>

#include "engine/motion/clip_player.h"
#include "engine/scene/drawing/image.h"

class InventoryItem;

// A face on the launch screen that shows how much it likes an item.
class LiveStreamReactionDisplay : public Component {
 public:
  void React(const InventoryItem& item);

 protected:
  virtual int32_t Liking(const InventoryItem& item,
                         int32_t reactions) const = 0;  // below 1: none; may be more than all

  Handle<Image> _image;

 private:
  Handle<ClipPlayer> _animation;
  Handle<Image> _emojiImage;
  std::vector<SpriteRef> _animationSprites;
  std::vector<std::string> _animationNames{"NPCDisplayGood", "NPCDisplayGreat", "NPCDisplayFantastic"};
  DESCRIBE(_image, _animation, _emojiImage, _animationSprites, _animationNames)
};
