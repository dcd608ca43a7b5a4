#pragma once
#include <string>

#include "engine/motion/clip_player.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/objects/object.h"

// The picture of a favourite that pops out where it was hit. Its clip ends it.
//
//   popout->PlayFor("flavor", "FLAV_CHICKEN");
class LiveStreamFavoritePopout : public Component {
 public:
  // Plays once the picture has come; ends unseen when the value names nothing.
  void PlayFor(const std::string& key, const std::string& value);

  void SetIcon(SpriteRef sprite) { _iconRenderer->SetPicture(std::move(sprite)); }
  void Play() { _animation->Play("BonusPopout"); }
  void DisableSelf() { Owner().SetActive(false); }
  void DestroySelf() { Owner().Destroy(); }

 private:
  void PlayWithIcon(std::string_view bundle, std::string_view sprite);

  Handle<Image> _iconRenderer;
  Handle<ClipPlayer> _animation;
  DESCRIBE(_iconRenderer, _animation)
  CALLABLE(&LiveStreamFavoritePopout::DisableSelf, &LiveStreamFavoritePopout::DestroySelf)
};
