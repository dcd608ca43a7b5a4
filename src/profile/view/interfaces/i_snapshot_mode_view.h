#pragma once
#include "engine/scene/files/references.h"
#include "ui/i_view.h"

struct ISnapshotModeView : virtual IView, virtual ICloseRequester {
  Event<> OnFrameSnapshotButtonTapped;
  Event<Vector2, Vector2> OnSetSnapshotFrameData;  // the frame's upper left corner and its size, in the world
  Event<> OnSanctuarySnapshotButtonTapped;

  virtual void HideBG() = 0;
  virtual void ShowBG() = 0;
  virtual void SetLogoActive(const Rect& picture) = 0;  // in a corner of this part of the world
  virtual void HideLogo() = 0;
  // The same photo twice, of which the player's switch chooses one. 0: framed; else the whole zone.
  virtual void ShowResultDialog(SpriteRef plain, SpriteRef withLogo, int32_t imgType) = 0;
};
