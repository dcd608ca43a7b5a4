#pragma once
#include "dogs/view/dog/dog_view.h"

// A dog on a story's stage, where there is no grid. With its toy it counts as one among the actors, and its paws keep
// step with whatever moves it. A scene has such dogs when its factory says _dogView="dogViewStage".
class DogViewStage : public DogView {
 public:
  void SetGridPosition(Vector2Int) override {}
  void SetOrder(int32_t order) override { _group->Order = order; }
  void SetAnimation(DogAnimations animation, bool loop, bool immediate, Callback<DogAnimations> callback = {}) override;
  void RunShortAudio(DogAnimations animation) override;  // at home dogs bark by turns, here whenever it is written

  void OnCreate() override;
  void OnLateUpdate() override;

 protected:
  std::string RigBundle() const override { return DogView::RigBundle() + "_stage"; }  // painted twice as large

 private:
  void KeepStep();
  void StayInTheWings();

  Handle<SortingGroup> _group;
  Vector2 _lastPlace;
  DESCRIBE_MORE(DogView, _group)
};
