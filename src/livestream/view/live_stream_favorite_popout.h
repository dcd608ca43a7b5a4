#pragma once
#include "engine/motion/clip_player.h"
#include "engine/scene/drawing/image.h"

// The picture of a favourite that pops out where it was hit. Its clip ends it.
//
//   popout->SetIcon(sprite);
//   popout->Play();
class LiveStreamFavoritePopout : public Component {
 public:
  void SetIcon(SpriteRef sprite) { _iconRenderer->SetPicture(std::move(sprite)); }
  void Play() { _animation->Play("BonusPopout"); }

  void DisableSelf() { Owner().SetActive(false); }
  void DestroySelf() { Owner().Destroy(); }

 private:
  Handle<Image> _iconRenderer;
  Handle<ClipPlayer> _animation;
  DESCRIBE(_iconRenderer, _animation)
  CALLABLE(&LiveStreamFavoritePopout::DisableSelf, &LiveStreamFavoritePopout::DestroySelf)
};
