#pragma once
#include <vector>

#include "engine/scene/drawing/sprite_view.h"
#include "engine/scene/files/references.h"
#include "engine/scene/touch/touch_box.h"
#include "world/view/interfaces/i_zone_view.h"
#include "world/view/zone/chunked_picture.h"
#include "world/view/zone/zone_parallax_view.h"

// The zone on the screen: its background with what only daylight or the night shows, and the strips behind and
// before it. All else that belongs to the zone lies below it in the scene: furniture, action spots, dogs.
class ZoneView : public Component, public virtual IZoneView {
 public:
  void SetZoneData(const ZoneDefinition& zone, Callback<> onComplete) override;
  void SetBackgroundImage(const std::string& bundleId, const std::string& spriteName, Callback<> onComplete) override;
  void HideForegroundItems(bool isHidden) override;
  Rect GetCameraBounds() const override { return _cameraBounds; }

 private:
  void HandleChunkLoaded(const ZoneDefinition& zone, const Callback<>& onComplete);
  void ShowZone(const ZoneDefinition& zone);
  void SetCameraDraggerRect(Vector2 backgroundSize);

  Vector2 _offset;                      // of the background's lower left corner
  Handle<SpriteView> _backgroundImage;  // of a zone that isn't cut into pieces
  Handle<ChunkedPicture> _background, _sun, _night;
  Handle<TouchBox> _backgroundCollider;  // where the camera can be dragged
  int32_t _loadedChunks = 0;
  Rect _cameraBounds;
  std::vector<Handle<ZoneParallaxView>> _parallaxViews;
  DESCRIBE(_background, _backgroundImage, _sun, _night, _backgroundCollider)
};
