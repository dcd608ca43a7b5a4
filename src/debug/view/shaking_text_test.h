#pragma once
#include <vector>

#include "engine/scene/drawing/label.h"

// A trial of moving letters: what stands between <Shake> and </Shake> in the label beside it trembles, until the label
// gets another text.
class ShakingTextTest : public Component {
 public:
  void OnCreate() override;
  void OnStart() override;

 private:
  struct VertexAnim {
    int32_t letter;
    float angleRange, jitterRange, speed;
  };
  Task Animate();
  void ReadText();
  int32_t CountLetters(std::string_view text);
  void Shake(const VertexAnim& anim);

  float AngleMultiplier = 1, SpeedMultiplier = 1, JitterMultiplier = 1;

  Handle<Label> _text;
  bool _hasTextChanged = true;
  std::string _knownText;
  std::vector<VertexAnim> _shaking;
  int32_t _loopCount = 0;
  DESCRIBE(AngleMultiplier, SpeedMultiplier, JitterMultiplier)
};
