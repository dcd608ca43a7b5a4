#pragma once
#include "engine/core/data/described.h"
#include "engine/scene/objects/component.h"

// Lets a gift that can be claimed bob and rock.
class CollectIconWiggleView : public Component {
 public:
  void StartAnimation() { _animate = true; }
  void Reset();

  void OnUpdate() override;

 private:
  float _posAmplitude = 10, _posFrequency = 1.5f;  // half swings a second
  float _rotAmplitude = 15, _rotFrequency = 2;
  Vector2 _startPos;
  bool _animate = false;
  DESCRIBE_AS("posAmplitude", _posAmplitude, "posFrequency", _posFrequency, "rotAmplitude", _rotAmplitude,
              "rotFrequency", _rotFrequency, "startPos", _startPos)
};
