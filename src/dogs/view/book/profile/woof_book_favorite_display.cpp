/*
 * Shows a favourite's stage by switching between three objects, and raises OnDisplayedEvent when
 * it can be seen.
 */
#include "dogs/view/book/profile/woof_book_favorite_display.h"

void WoofBookFavoriteDisplay::SetLocked(UnlockStages status) {
  // A stage outside this range leaves the stamp as it was.
  if (status < UnlockStages::Locked || status > UnlockStages::Displayed) return;
  _lockedDisplay->SetActive(status == UnlockStages::Locked);
  _hiddenDisplay->SetActive(status == UnlockStages::Hidden);
  _unlockedDisplay->SetActive(status == UnlockStages::Displayed);
  if (status == UnlockStages::Displayed) OnDisplayedEvent();
}

void WoofBookFavoriteDisplay::UpdateLockedState(UnlockStages status) {
  SetLocked(status);
  // SetLocked has already raised it once, so uncovering raises it twice and a first display once.
  if (status == UnlockStages::Displayed) OnDisplayedEvent();
}

void WoofBookFavoriteDisplay::SetMainImage(SpriteRef sprite) {
  if (_mainImage && sprite) _mainImage->SetPicture(std::move(sprite));
}
