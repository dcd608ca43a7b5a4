#pragma once
#include <functional>

#include "economy/view/interfaces/i_item_fly_view.h"
#include "engine/motion/particle_view.h"

class IconLocator;

// A stream of coins or gems from a place in the world to where this view stands on its canvas. The more there are
// the denser it is; the longer the way, the longer they take.
//
//   _fly->Owner().SetActive(true);
//   _fly->SetPositions(mess.Position());
//   _fly->DefineProperties(amount);
//   _fly->Play();
class ItemFlyView : public Component, public virtual IItemFlyView {
 public:
  using Factory = std::function<Handle<ItemFlyView>()>;

  bool DoDestroySelf = true;  // five seconds after it has appeared

  void SetPositions(Vector3 origin);
  void DefineProperties(int32_t count);
  void DefineProperties(RewardTypes itemType, int32_t count) override;
  void Play() { _particle->Play(); }
  ParticleView& Particle() const { return *_particle; }
  void DestroySelf() override { Owner().Destroy(); }

  void Initialise(Container& container) override;
  void OnStart() override;
  void OnEnable() override;
  void OnDisable() override;

 private:
  static constexpr float BaseLifetime = 0.65f, LifetimePerDistance = 0.0025f;
  static constexpr int32_t MostPerSecond = 100;

  Task DestroyLater();

  float _baseLifetime = BaseLifetime, lifetimePerDistance = LifetimePerDistance;
  Curve _lifetimePerDistanceCurve = Curve::Constant(1);
  Handle<ParticleView> _particle;

  Maybe<IconLocator> _iconLocator;
  float _distance = 0;  // on the canvas, so that the camera's zoom doesn't count
  uint64_t _hiddenInFrame = 0;
  DESCRIBE(DoDestroySelf, _baseLifetime, lifetimePerDistance, _lifetimePerDistanceCurve, _particle)
};
