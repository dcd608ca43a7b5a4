#pragma once
#include "dogs/model/fav_unlock_stages.h"
#include "engine/scene/drawing/image.h"
#include "ui/buttons/button_view.h"

// One fact of a dog's profile: under a lock, under a cover that waits for a tap, or written down.
class WoofBookFactView : public Component {
 public:
  Event<> OnRevealTapped;  // from the moment it is covered, so also once it is written down

  void Display(UnlockStages stage);  // an unknown one shows nothing
  void WriteDown();                  // displays it, letter by letter if it was covered
  Object& Content() const { return *_unlocked; }

  void Initialise(Container& container) override;

 private:
  Handle<Image> _image;
  Handle<Object> _locked, _hidden, _unlocked;
  bool _takesTaps = false;
  DESCRIBE(_image, _locked, _hidden, _unlocked)
};
