#pragma once
#include <vector>

#include "engine/scene/drawing/image.h"

// A row of stars, of which the first few are filled: the images under its descendant "FilledStars".
//
//   <dogStars name="Rating"/>
//   _rating->SetStarsActive(3);
// Nothing in the game uses it yet.
class DogStarDisplayView : public Component {
 public:
  void SetStarsActive(int32_t numStarsToShow);

 private:
  Handle<Object> _filledStarsParent;
  std::vector<Handle<Image>> _filledStars;
};
