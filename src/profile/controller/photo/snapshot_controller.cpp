/*
 * Takes photos of the sanctuary, either of a frame that the player has placed or of the whole
 * zone. Each way makes a PhotoPlan with position, image size and camera size, and CaptureImage
 * renders it twice, without and with the logo, for the result dialog. The main camera is fetched
 * in Fill, so nothing can be captured before that.
 */
#include "profile/controller/photo/snapshot_controller.h"

#include "engine/draw/kept_texture.h"
#include "engine/scene/drawing/canvas.h"
#include "engine/scene/drawing/display.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/layout/rect_transform.h"
#include "engine/scene/widgets/button.h"
#include "world/controller/zone/zone_controller.h"

SnapshotController::SnapshotController(Container& container)
    : WindowController(container, UIScene::SnapshotModeUI, "SnapshotModeUI"),
      _zoneController(container.Get<ZoneController>()) {}

void SnapshotController::Fill(ISnapshotModeView& view) {
  _mainCamera = Camera::Main();
  view.OnFrameSnapshotButtonTapped.Add(*this, [this] { CaptureFramedImage(_framePosition, _frameSize); });
  view.OnSanctuarySnapshotButtonTapped.Add<&SnapshotController::CaptureFullSanctuaryImage>(*this);
  view.OnSetSnapshotFrameData.Add<&SnapshotController::HandleSetSnapshotFrameData>(*this);
}

// Only remembers the frame. The button's handler reads the latest values at the tap.
void SnapshotController::HandleSetSnapshotFrameData(Vector2 framePosition, Vector2 frameSize) {
  _framePosition = framePosition;
  _frameSize = frameSize;
}

void SnapshotController::CaptureFramedImage(Vector2 framePosition, Vector2 frameSize) {
  // Set before CaptureImage, which passes it to the dialog: 0 for a frame, 1 for the whole zone.
  _imgType = 0;
  CaptureImage(PhotoPlan::OfFrame(framePosition, frameSize));
}

void SnapshotController::CaptureFullSanctuaryImage() {
  _imgType = 1;
  CaptureImage(PhotoPlan::OfZone(_zoneController.GetCameraBounds()));
}

void SnapshotController::CaptureImage(const PhotoPlan& plan) {
  // A copy, so the changes below don't move or resize the player's own camera.
  CameraView camera = _mainCamera->View();
  camera.Position = plan.CameraPosition;
  camera.Size = plan.OrthographicSize;
  camera.Screen = plan.ImageSize;
  camera.Layers &= ~(1 << SortingLayer::Overlay);  // whatever notice or dialog is passing by
  const auto photograph = [&] {
    Picture photo = Camera::Capture(camera, plan.Pixels());
    photo.MakeOpaque();
    return Sprite::Of(std::make_shared<KeptTexture>(std::move(photo)), 1, {0, 0});
  };
  // The order matters: the background is hidden for both photos, and the logo appears only after
  // the plain one is taken. Both are put back before the dialog opens.
  _view->HideBG();
  const SpriteRef plain = photograph();
  _view->SetLogoActive(camera.World());
  const SpriteRef withLogo = photograph();
  _view->ShowBG();
  _view->HideLogo();
  _view->ShowResultDialog(plain, withLogo, _imgType);
}

// --- for developers

void SnapshotController::CaptureFullscreenImage() {
  const CameraView& camera = _mainCamera->View();
  CaptureImage({camera.Position, Display::Size(), camera.Size});
}

void SnapshotController::CaptureTargetImage() {
  const CameraView& camera = _mainCamera->View();
  // A square picture as wide as 80% of the screen: size 5 at aspect 2 gives 0.8 * 5 * 2 = 8,
  // against 10 for the full width.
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
  // A tap on the picture removes the test canvas again.
  shown.Add<Button>().Clicked.Add(canvas, [&canvas] { canvas.Destroy(); });
}
