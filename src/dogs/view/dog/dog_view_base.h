#pragma once
#include "dogs/view/interfaces/i_dog_view.h"
#include "engine/scene/files/references.h"
#include "engine/scene/touch/touch.h"
#include "tutorial/view/targets/guidance_target.h"

class PlayedAnimation;
class Skeleton;
class SkeletonView;
class SpineBundleLoader;
class ToyWorldView;
struct IAudioInterface;
struct ICameraDragger;

// What every view of a dog does: it loads the rig from the dog's bundle into its child "DogSkeletonAnimation",
// dresses and moves it, puts a toy in its mouth, and tells of fingers on it. The dog comes from the view's container.
class DogViewBase : public Component,
                    public virtual IDogView,
                    public IClickHandler,
                    public IPressHandler,
                    public IDragHandler {
 public:
  static constexpr float ScrollToDogSpeed = 500;
  static constexpr std::string_view ToyAttachSlot = "ToyAttach";  // and the bone of that name

  const std::string& GetDogID() const override;
  Handle<IGuidanceTargetCore> GetGuidanceTarget() const override;
  bool IsInYarn() const override { return _isInYarn; }
  void SetIsInYarn(bool isInYarn) override { _isInYarn = isInYarn; }
  void DestroySelf() override;

  void SetAnimation(DogAnimations animation, bool loop, bool immediate, Callback<DogAnimations> callback = {}) override;
  void QueueAnimation(DogAnimations animation) override;
  std::vector<std::string> GetValidAnimations() const override;
  float GetAnimationPlayTime(std::string_view name) const;  // 0 for one that the rig lacks
  virtual std::string_view GetAnimationName() const;
  bool SetAnimationFlipped(bool isFlipped) override;
  Maybe<Skeleton> SkeletonInstance() const;  // none until it is loaded

  void SetAnimationItem(const InventoryItem& item) override;
  void ChangeSkin(std::string_view skinID, bool defaultSkin) override;
  void ReloadSkeleton() override;

  Object& GetTransform() const override { return Owner(); }
  void SetParent(Object& parent) override { Owner().SetParent(parent, Object::Keep::LocalPlace); }
  void SetViewPosition(Vector2 position) override;
  Task SetViewScale(Vector2 targetScale, float scaleTime) override;
  void SetOrder(int32_t order) override;
  Vector2 GetDogHeadBonePosition() const override;
  std::optional<std::array<Vector2, 2>> GetBounds() const override;

  void EnableTaps(bool isEnabled) override { _tapsDisabled = !isEnabled; }
  void OpenDogInfo() override;
  void TriggerDogClick(IDogView& view);

  // For buttons of a template.
  void OnDetailsReq() { OnDetailsRequested(); }
  void OnWardrobeReq() { OnWardrobeRequested(); }
  void OnFriendshipReq() { OnFriendshipRequested(); }

  void Initialise(Container& container) override;
  void OnCreate() override;
  void OnStart() override;

 protected:
  virtual std::string RigBundle() const;
  virtual void HandleOnSkeletonLoaded();
  virtual void OnPointerClick();

  Handle<DogModel> _dog;
  Handle<SkeletonView> _dogSkeletonAnimation;
  Maybe<IAudioInterface> _audioInterface;

 private:
  Maybe<PlayedAnimation> PlayByName(std::string_view name, bool loop, bool immediate);
  bool AskFor(std::string_view name);

  void OnClick(Touch& touch) override;
  void OnPress(Touch&) override {}
  void OnRelease(Touch& touch) override { OnDogTapUp(*this, touch); }
  void OnBeginDrag(Touch& touch) override;
  void OnDrag(Touch& touch) override { OnDragEvent(*this, touch); }

  Maybe<SpineBundleLoader> _spineBundleLoader;
  Maybe<ICameraDragger> _cameraDragger;
  std::string _animation;  // the last one asked for
  bool _tapsDisabled = false, _isInYarn = false;
  Handle<GuidanceTarget> _guidanceTarget;
  Template _toyTemplate;
  Handle<ToyWorldView> _toy;

  DESCRIBE(_guidanceTarget, _toyTemplate)
  CALLABLE(&DogViewBase::OnDetailsReq, &DogViewBase::OnWardrobeReq, &DogViewBase::OnFriendshipReq)
};
