#pragma once
#include "app/controllers/controller_base.h"
#include "engine/scene/files/references.h"
#include "profile/model/photo_plan.h"

class Camera;
class ISceneLoader;
class ZoneController;
struct ISnapshotModeView;

// Photo mode, which the HUD opens: renders what lies in the player's frame, or the whole zone, at a size of its own.
class SnapshotController : public ControllerBase {
 public:
  explicit SnapshotController(Container& container);

  Event<> OnLoadingComplete;

  void CaptureFramedImage(Vector2 framePosition, Vector2 frameSize);
  void CaptureFullSanctuaryImage();
  void CaptureImage(const PhotoPlan& plan);

  // For developers.
  void CaptureFullscreenImage();
  void CaptureTargetImage();
  static void TestDisplaySprite(SpriteRef sprite);  // above the world, until it is tapped

 protected:
  void SetupViews() override;
  void CleanupViews() override;

 private:
  void OnViewLoaded(const Handle<ISnapshotModeView>& view);
  void HandleSetSnapshotFrameData(Vector2 framePosition, Vector2 frameSize);

  ZoneController& _zoneController;
  ISceneLoader& _sceneLoader;
  Handle<ISnapshotModeView> _view;
  Handle<Camera> _mainCamera;
  Vector2 _framePosition, _frameSize;
  int32_t _imgType = 0;
};
