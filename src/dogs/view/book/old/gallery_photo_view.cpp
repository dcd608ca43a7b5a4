/*
 * Shows a gallery photo's lock and, for a newly unlocked one, waits for the tap before fading the
 * picture in. HandleUnlockTap and the waiting task meet only in _tapped.
 */
#include "dogs/view/book/old/gallery_photo_view.h"

#include "engine/core/log/log.h"
#include "ui/animated/ui_unlock_fader.h"

void GalleryPhotoView::Initialise(Container&) {
  _unlockButton->OnButtonTap.Add(*this, [this](IButtonView&) { HandleUnlockTap(); });
}

void GalleryPhotoView::LockElement(bool lockElement) {
  _lockImage->Owner().SetActive(lockElement);
  if (!lockElement) return;
  _lockImage->SetAlpha(1);
  _image->SetAlpha(0);
}

Task GalleryPhotoView::ShowUnlockAnimation(bool performUnlock) {
  if (!performUnlock) co_return;
  // After an earlier tap the button stays away and the fade starts without waiting.
  _unlockButton->SetVisible(!_tapped);
  _image->SetAlpha(0);
  while (!_tapped) co_await NextFrame();
  co_await _image->Owner().Get<UIUnlockFader>()->FadeAnimation(false);
}

void GalleryPhotoView::HandleUnlockTap() {
  Log::Plain("Reveal tapped");
  _tapped = true;
  _unlockButton->SetVisible(false);
  StoryUnlocked();
}
