/*
 * Runs photo mode from the window's side. While it is open the main camera draws with a mask of
 * its own, and the former mask is put back on closing. Taps go out as events; finished photos come
 * back through ShowResultDialog, which keeps both versions so that the logo switch can change
 * between them without a new photo.
 */
#include "profile/view/photo/snapshot_mode_view.h"

#include "app/audio/i_audio_interface.h"
#include "content/texts/i_localisation_manager.h"
#include "engine/scene/drawing/canvas.h"
#include "engine/scene/layout/rect_transform.h"
#include "profile/view/share/fit_picture.h"

void SnapshotModeView::Initialise(Container& container) {
  _closeButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnCloseRequested(); });
  _frameSnapshotButton->OnButtonTap.Add<&SnapshotModeView::ReportFrame>(*this);
  _sanctuarySnapshotButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnSanctuarySnapshotButtonTapped(); });
  _resultCloseButton->OnButtonTap.Add<&SnapshotModeView::CloseResultDialog>(*this);
  _nativeShareView = &container.Get<NativeShareView::Factory>().Create(*_shareButtonNode);
  _nativeShareView->OnWithLogoChanged.Add<&SnapshotModeView::ShowChosenPhoto>(*this);
  _shareDialog->SetActive(false);
}

void SnapshotModeView::OnStart() {
  _mainCamera = Camera::Main();
  _prevCullingMask = std::exchange(_mainCamera->Layers, _snapshotModeCullingMask);
  _displayView->CreateAvatarIfMade();  // its pictures take some frames, a photo none
}

void SnapshotModeView::ReportFrame(IButtonView&) {
  // The size is in the canvas's units, so it is scaled to match the position, which is in the
  // world's. Listeners need both before the tap is reported.
  OnSetSnapshotFrameData(_snapshotFrame->Owner().Position(),
                         _snapshotFrame->SizeDelta() * Canvas::Of(Owner())->Scale());
  OnFrameSnapshotButtonTapped();
}

void SnapshotModeView::SetLogoActive(const Rect& picture) {
  _logo->SetActive(true);
  _displayView->CreateAvatarIfMade();
  // The smaller limit wins: a picture of 1000 by 500 allows 440 and 300, so the logo becomes 300
  // wide.
  const float width = std::min(0.44f * picture.width, 0.6f * picture.height);
  // Divided by the canvas's scale as well, since the logo inherits it: 300 wide from a size of 150
  // under a scale of 2 gives 1.
  _logo->SetLocalScale(width / _logo->GetRect()->Size().x / Canvas::Of(Owner())->Scale());
  _logo->SetPosition(Vector2{picture.MaxX(), picture.y});
}

void SnapshotModeView::ShowResultDialog(SpriteRef plain, SpriteRef withLogo, int32_t imgType) {
  _plainPhoto = std::move(plain);
  _photoWithLogo = std::move(withLogo);
  _shareDialog->SetActive(true);
  GetContainer().Get<IAudioInterface>().PlayOneShot("event:/SFX/UI/Shutter");
  // No picture is passed yet; ShowChosenPhoto supplies it right after, and again whenever the
  // switch changes.
  _nativeShareView->SetShareContent(
      NativeShareView::MakeShareText(GetContainer().Get<ILocalisationManager>().GetString(_sharePostHeader), _shareLink,
                                     _shareTopics),
      Sharingtype::ReadImage, imgType != 0 ? SharingImgType::FullZone : SharingImgType::Custom, nullptr);
  ShowChosenPhoto();
  _nativeShareView->ShowShareButton(true);
}

void SnapshotModeView::ShowChosenPhoto() {
  const SpriteRef& chosen = _nativeShareView->CheckIfShareWithLogo() ? _photoWithLogo : _plainPhoto;
  FitPicture(*_resultImage, chosen, _resultRoom);
  _nativeShareView->ChangeShareImage(chosen);
}

void SnapshotModeView::CloseResultDialog(IButtonView&) {
  _shareDialog->SetActive(false);
  _nativeShareView->ResetState();
  // Lets go of both photos, which would otherwise be held until the next result.
  _plainPhoto = _photoWithLogo = nullptr;
}

void SnapshotModeView::DestroySelf() {
  RestoreCullingMask();
  Owner().Destroy();
}

void SnapshotModeView::RestoreCullingMask() {
  // Emptying the handle makes this work once: DestroySelf and OnDestroy both come here, and before
  // OnStart there is nothing to restore.
  if (const Handle<Camera> camera = std::exchange(_mainCamera, nullptr)) camera->Layers = _prevCullingMask;
}
