#pragma once
#include "profile/view/faces/face_view.h"
#include "profile/view/interfaces/i_random_portrait.h"
#include "ui/widgets/stub_factory.h"

// The face of somebody who has no picture. The template fills its parent:
//
//   <randomPortrait name="Portrait"/>      _portrait->CreatePortraitFromSeed(seed);
class RandomPortraitFromSeed : public FaceView, public IRandomPortrait {
 public:
  using Factory = StubFactory<RandomPortraitFromSeed>;

  bool AutoInit = false;  // begins with any face

  void CreatePortraitFromSeed(int32_t seed) override;
  void OnCreate() override;

 private:
  DESCRIBE(AutoInit)
};
