#pragma once
#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"

class DogModel;

// A dog's heart in a window: the stories that it has told since it came, how far it is to the next level, and whether
// a story waits. It follows the dog that it is given.
class StaticDogLoyaltyView : public Component {
 public:
  Handle<Image> HeartFill, LoyaltyFullImage;
  Handle<Label> HeartText;

  void SetDog(DogModel& dog);
  void UpdateDisplay();

 private:
  void HandleXPChanged(int32_t, int32_t) { UpdateDisplay(); }
  void HandleStoryChanged(bool, bool) { UpdateDisplay(); }  // a level won at one go leaves the XP at 0

  Handle<DogModel> _dogModel;
  DESCRIBE(HeartFill, LoyaltyFullImage, HeartText)
};
