/*
 * Fills stars by alpha alone: the images are looked up on the first call and kept, so later calls
 * only retint them.
 */
#include "dogs/view/info/dog_star_display_view.h"

void DogStarDisplayView::SetStarsActive(int32_t numStarsToShow) {
  if (!_filledStarsParent) {
    _filledStarsParent = Owner().FindDeep("FilledStars");
    _filledStars = _filledStarsParent->GetAllInChildren<Image>();
  }
  for (int32_t i = 0; i < std::ssize(_filledStars); ++i) _filledStars[i]->Tint.a = i < numStarsToShow ? 1 : 0;
}
