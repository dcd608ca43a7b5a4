#pragma once
#include <deque>

#include "dogs/view/interfaces/i_dog_view_factory.h"
#include "engine/core/log/errors.h"
#include "stories/view/interfaces/i_dog_interaction_view.h"

// The mocks of this folder stand in for views and for the scene loader, so that a controller can be driven without a
// scene. They show nothing, keep what they are given and answer at once. The game doesn't link them.
//
//   container.Bind<DogViewMockFactory, IDogViewFactory>();
class DogViewMock : public Tracked, public virtual IDogView {
 public:
  void SetDog(const DogModel& dog);  // and it has loaded
  void TriggerOnTapDown() { OnDogClick(*this); }

  const std::string& GetDogID() const override;
  bool IsInYarn() const override { return _isInYarn; }
  void SetIsInYarn(bool isInYarn) override { _isInYarn = isInYarn; }

  void SetAnimation(DogAnimations, bool, bool, Callback<DogAnimations>) override {
    throw NotImplementedError(__func__);
  }
  void QueueAnimation(DogAnimations) override {}
  std::vector<std::string> GetValidAnimations() const override { return {}; }
  bool SetAnimationFlipped(bool) override { return false; }
  void SetAnimationItem(const InventoryItem&) override {}
  void ChangeSkin(std::string_view, bool) override {}
  void ReloadSkeleton() override {}

  Object& GetTransform() const override { throw NotImplementedError(__func__); }
  void SetParent(Object&) override {}
  void SetViewPosition(Vector2) override {}
  Task SetViewScale(Vector2, float) override { co_return; }
  void SetOrder(int32_t) override {}
  Vector2 GetDogHeadBonePosition() const override { return {}; }
  std::optional<std::array<Vector2, 2>> GetBounds() const override { return std::nullopt; }

  void EnableTaps(bool) override {}
  void OpenDogInfo() override {}
  Handle<IGuidanceTargetCore> GetGuidanceTarget() const override { return nullptr; }

 private:
  Maybe<const DogModel> _dog;
  bool _isInYarn = false;
};

// Its views have loaded before anybody could listen, and last as long as it does.
class DogViewMockFactory : public IDogViewFactory {
 public:
  Handle<IDogView> CreateDogView(DogModel& dog) override;
  Handle<IDogView> CreateDogViewCanvas(DogModel& dog) override { return CreateDogView(dog); }
  Handle<IDogCrateView> CreateDogCrateView(DogModel&) override { return nullptr; }

 private:
  std::deque<DogViewMock> _views;
};

class DogInteractionViewMock : public Tracked, public virtual IDogInteractionView {
 public:
  Maybe<const DogModel> Dog;

  void SetDog(const DogModel& dog) override { Dog = &dog; }
  void SetStoryDebug(std::string_view) override {}
};
