#pragma once
#include <array>

#include "engine/scene/objects/object.h"

// Up to three stars that grow when they appear, or a bar in their place. Its template is "starBar".
// Nothing in the game uses it yet.
class StarProgressBar : public Component {
 public:
  int32_t starLevel = 0;
  float xPfill = 0;  // of the bar, 0 to 1
  bool displayStars = true;
  float maxSize = 1, growFactor = 2;  // a star's scale, and what it gains in a second

  void SetDisplay();  // after a change of the fields; no star begins to grow

  void Initialise(Container& container) override;
  void OnUpdate() override;
  void OnDisable() override;

 private:
  std::array<Handle<Object>, 3> _stars;
  std::optional<int32_t> _growing;  // so many of them; decided in the first frame of each showing
  DESCRIBE(starLevel, xPfill, displayStars, maxSize, growFactor)
};
