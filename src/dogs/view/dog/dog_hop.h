#pragma once
#include "engine/scene/objects/component.h"

struct IDogView;

// On a dog's figure. When the dog is put somewhere close by, on a sofa or off it, the figure follows in a little hop.
// Only the picture is late: the dog is there at once.
class DogHop : public Component {
 public:
  void OnCreate() override;
  void OnEnable() override;

 private:
  void Follow();

  Handle<IDogView> _dog;
  Vector2 _lastPlace;
  Vector2 _takeOff;     // from where the dog is
  float _progress = 1;  // of the hop
  DESCRIBE()
};
