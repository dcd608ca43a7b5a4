#pragma once
#include <string>
#include <vector>

#include "engine/scene/drawing/camera.h"
#include "profile/view/faces/avatar_display_view.h"
#include "profile/view/interfaces/i_snapshot_mode_view.h"
#include "profile/view/share/native_share_view.h"

// Photo mode's window: the frame and its buttons, the logo that only photos show, and the dialog with the result.
// While it is open the camera shows neither the HUD nor the dogs' bubbles and the room's signs.
class SnapshotModeView : public Component, public virtual ISnapshotModeView {
 public:
  void HideBG() override { SetBGActive(false); }
  void ShowBG() override { SetBGActive(true); }
  void SetBGActive(bool isActive) { _bg->SetActive(isActive); }
  void SetLogoActive(const Rect& picture) override;
  void HideLogo() override { _logo->SetActive(false); }
  void ShowResultDialog(SpriteRef plain, SpriteRef withLogo, int32_t imgType) override;
  void DestroySelf() override;

  void Initialise(Container& container) override;
  void OnStart() override;
  void OnDestroy() override { RestoreCullingMask(); }

 private:
  void ReportFrame(IButtonView&);
  void ShowChosenPhoto();
  void CloseResultDialog(IButtonView&);
  void RestoreCullingMask();

  Handle<Camera> _mainCamera;  // while it has our mask
  SortingLayers _prevCullingMask;
  Handle<NativeShareView> _nativeShareView;
  SpriteRef _plainPhoto, _photoWithLogo;

  SortingLayers _snapshotModeCullingMask;
  Handle<RectTransform> _snapshotFrame;
  Handle<ButtonView> _closeButton, _frameSnapshotButton, _sanctuarySnapshotButton, _resultCloseButton;
  Handle<Object> _bg, _logo, _shareDialog, _shareButtonNode;
  Handle<AvatarDisplayView> _displayView;
  Handle<Image> _resultImage;
  Vector2 _resultRoom;
  std::string _sharePostHeader, _shareLink;  // a key, and an address
  std::vector<std::string> _shareTopics;
  DESCRIBE(_snapshotModeCullingMask, _snapshotFrame, _closeButton, _frameSnapshotButton, _sanctuarySnapshotButton,
           _resultCloseButton, _bg, _logo, _shareDialog, _shareButtonNode, _displayView, _resultImage, _resultRoom,
           _sharePostHeader, _shareLink, _shareTopics)
};
