#include "profile/controller/photo/snapshot_controller.h"

#include "engine/draw/kept_texture.h"
#include "engine/scene/drawing/canvas.h"
#include "engine/scene/drawing/display.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/layout/rect_transform.h"
#include "engine/scene/widgets/button.h"
#include "profile/view/interfaces/i_snapshot_mode_view.h"
#include "ui/scenes/i_scene_loader.h"
#include "world/controller/zone/zone_controller.h"

SnapshotController::SnapshotController(Container& container)
    : _zoneController(container.Get<ZoneController>()), _sceneLoader(container.Get<ISceneLoader>()) {}

void SnapshotController::SetupViews() {
  _sceneLoader.LoadUIAsync<ISnapshotModeView>(UIScene::SnapshotModeUI, "SnapshotModeUI",
                                              {*this, [this](const auto& view) { OnViewLoaded(view); }}, true);
}

void SnapshotController::OnViewLoaded(const Handle<ISnapshotModeView>& view) {
  if (!view) return;  // the HUD closes a window whose view is missing
  _mainCamera = Camera::Main();
  _view = view;
  view->OnCloseRequested.Add(*this, [this] { OnCloseRequested(); });
  view->OnFrameSnapshotButtonTapped.Add(*this, [this] { CaptureFramedImage(_framePosition, _frameSize); });
  view->OnSanctuarySnapshotButtonTapped.Add<&SnapshotController::CaptureFullSanctuaryImage>(*this);
  view->OnSetSnapshotFrameData.Add<&SnapshotController::HandleSetSnapshotFrameData>(*this);
  OnLoadingComplete();
}

void SnapshotController::HandleSetSnapshotFrameData(Vector2 framePosition, Vector2 frameSize) {
  _framePosition = framePosition;
  _frameSize = frameSize;
}

void SnapshotController::CaptureFramedImage(Vector2 framePosition, Vector2 frameSize) {
  _imgType = 0;
  CaptureImage(PhotoPlan::OfFrame(framePosition, frameSize));
}

void SnapshotController::CaptureFullSanctuaryImage() {
  _imgType = 1;
  CaptureImage(PhotoPlan::OfZone(_zoneController.GetCameraBounds()));
}

void SnapshotController::CaptureImage(const PhotoPlan& plan) {
  CameraView camera = _mainCamera->View();
  camera.Position = plan.CameraPosition;
  camera.Size = plan.OrthographicSize;
  camera.Screen = plan.ImageSize;
  camera.Layers &= ~(1 << SortingLayer::Overlay);  // whatever notice or dialog is passing by
  _view->HideBG();
  _view->SetLogoActive(camera.World());
  Picture photo = Camera::Capture(camera, plan.Pixels());
  photo.MakeOpaque();
  _view->ShowBG();
  _view->HideLogo();
  _view->ShowResultDialog(Sprite::Of(std::make_shared<KeptTexture>(std::move(photo)), 1, {0, 0}), _imgType);
}

void SnapshotController::CleanupViews() {
  _sceneLoader.UnloadUIAsync(UIScene::SnapshotModeUI, std::exchange(_view, nullptr));
}

// --- for developers

void SnapshotController::CaptureFullscreenImage() {
  const CameraView& camera = _mainCamera->View();
  CaptureImage({camera.Position, Display::Size(), camera.Size});
}

void SnapshotController::CaptureTargetImage() {
  const CameraView& camera = _mainCamera->View();
  CaptureImage({camera.Position, {1024, 1024}, 0.8f * camera.Size * camera.Aspect()});
}

void SnapshotController::TestDisplaySprite(SpriteRef sprite) {
  Object& canvas = Object::Create("Snapshot Test Canvas", Scenes::Current());
  canvas.Add<Canvas>().Layer = SortingLayer::Named("UIOverlay");
  Object& shown = Object::Create("Image", canvas);
  shown.Add<RectTransform>();
  shown.SetLocalScale(10);
  auto& image = shown.Add<Image>();
  image.KeepsAspect = true;
  image.SetPicture(std::move(sprite));
  shown.Add<Button>().Clicked.Add(canvas, [&canvas] { canvas.Destroy(); });
}
