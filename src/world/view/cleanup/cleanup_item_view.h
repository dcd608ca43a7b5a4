#pragma once
#include <vector>

#include "engine/motion/clip_player.h"
#include "engine/motion/particle_view.h"
#include "engine/scene/drawing/sprite_view.h"
#include "engine/scene/touch/touch.h"
#include "world/view/cleanup/cleanup_item_view_base.h"

struct IAudioInterface;

struct TapAction {
  Actions Event;
  float Delay = 0;  // seconds until the next tap counts; after the last, until the mess is clean
  DESCRIBE(Event, Delay)
};

// A mess that takes some taps. Its picture is the child "Sprite"; its template says what each tap does:
//
//   <TapActions Event="CleanupItemView.SetSprite(furniture:mess_pile-half); CleanupItemView.PlayParticle(Dust)"
//               Delay="0.2"/>
class CleanupItemView : public CleanupItemViewBase, public IClickHandler {
 public:
  std::vector<TapAction> TapActions;

  void SetSprite(SpriteRef sprite) { _sprite->Picture = std::move(sprite); }
  void PlaySound(std::string sound);
  void PlayParticle(Handle<ParticleView> system) { system->Play(); }
  void PlayAnimation(std::string clip) { Owner().Get<ClipPlayer>()->Play(clip); }
  void CallOnCleanedUp();

  void Initialise(Container& container) override;
  void OnStart() override;
  void OnClick(Touch& touch) override;

 protected:
  Handle<SpriteView> _sprite;
  bool _destroying = false;

 private:
  Maybe<IAudioInterface> _audioInterface;
  std::size_t _tapCount = 0;
  double _nextTapTime = 0;
  bool _isClean = false;

  DESCRIBE(TapActions)
  CALLABLE(&CleanupItemView::SetSprite, &CleanupItemView::PlaySound, &CleanupItemView::PlayParticle,
           &CleanupItemView::PlayAnimation, &CleanupItemView::CallOnCleanedUp)
};
