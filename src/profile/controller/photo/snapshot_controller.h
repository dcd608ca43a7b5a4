#pragma once
#include "engine/scene/files/references.h"
#include "profile/model/photo_plan.h"
#include "profile/view/interfaces/i_snapshot_mode_view.h"
#include "ui/window_controller.h"

class Camera;
class ZoneController;

// Photo mode, which the HUD opens: renders what lies in the player's frame, or the whole zone, at a size of its own.
class SnapshotController : public WindowController<ISnapshotModeView> {
 public:
  explicit SnapshotController(Container& container);

  void CaptureFramedImage(Vector2 framePosition, Vector2 frameSize);
  void CaptureFullSanctuaryImage();
  void CaptureImage(const PhotoPlan& plan);

  // For developers.
  void CaptureFullscreenImage();
  void CaptureTargetImage();
  static void TestDisplaySprite(SpriteRef sprite);  // above the world, until it is tapped

 private:
  void Fill(ISnapshotModeView& view) override;
  void HandleSetSnapshotFrameData(Vector2 framePosition, Vector2 frameSize);

  ZoneController& _zoneController;
  Handle<Camera> _mainCamera;
  Vector2 _framePosition, _frameSize;
  int32_t _imgType = 0;
};
