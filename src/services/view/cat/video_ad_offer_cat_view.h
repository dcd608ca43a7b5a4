/*
 * Declares the cat and the factory that copies it from a template and gives it its callbacks. The
 * cat reports a tap and the dropped gift through those, and its wish to be removed through
 * OnCloseRequested. The described fields come from the template; the others are the state of one
 * visit.
 */
#pragma once
#include <string>

#include "engine/core/values/curve.h"
#include "engine/motion/skeleton_view.h"
#include "engine/scene/touch/touch.h"
#include "services/view/interfaces/i_video_ad_offer_cat_view.h"

struct IZoneView;

// The visiting cat: it walks through the zone in a straight line, and over the desk rather than around it.
class VideoAdOfferCatView : public Component, public IClickHandler, public virtual IVideoAdOfferCatView {
 public:
  void SetCallbacks(Callback<> onTap, Callback<> onRewardDropped);

  // With a gift it presents and runs off; without one it walks on and can be tapped again.
  void AnimateOut(bool giveGift) override;
  void SetPosition(Vector2 position) override { Owner().SetPosition(Vector3{position.x, position.y, 0}); }
  void SetClimbsDesk(bool climbs) override { _climbsDesk = climbs; }
  Vector2 GetPosition() const override { return Vector2(Owner().Position()); }
  Vector2 GetRewardPosition() const override { return Vector2(GiftOrigin->Position()); }
  void DestroySelf() override { Owner().Destroy(); }

  void Initialise(Container& container) override;
  void OnStart() override;
  void OnUpdate() override;

 private:
  // The cat stands still in Wait and Present.
  enum class CatState : int32_t { Patrol, Wait, Present, Leave };

  void ShowFigure(std::shared_ptr<const Figure> figure);
  void SetState(CatState state);
  void Patrol();
  void OnClick(Touch& touch) override;
  Task LeaveSequence();
  void Run();
  bool IsOnMap() const;

  Handle<SkeletonView> SkeletonAnimation;
  std::string WalkAnimation = "Walk", IdleAnimation = "Idle", PresentAnimation = "Present", RunAnimation = "Run";
  Handle<Object> GiftOrigin;
  Curve DeskBoostCurve;  // its height over the stretch of the desk, both from 0 to 1
  // By default the desk reaches from x = 1250 to 1550.
  float _deskBoostAmount = 130, _deskBoostMargin = 300, _deskBoostDistance = 1250;  // height, length and left end
  // 1 for right, -1 for left. It is a factor of the speed, so 0 would stop the cat.
  int32_t _moveDirection = 1;
  float _moveSpeed = 350, _runSpeed = 1000;

  // Set by Initialise, and needed from the first step on.
  Maybe<IZoneView> _zoneView;
  Callback<> _onTap, _onRewardDropped;
  CatState _catState = CatState::Patrol;
  // Once it has arrived, this stays true.
  bool _climbsDesk = false, _hasArrivedOnMap = false;
  // Taken in OnStart; its height is the ground level for climbing, so place the cat before that.
  Vector2 _startPosition;

  DESCRIBE(SkeletonAnimation, WalkAnimation, IdleAnimation, PresentAnimation, RunAnimation, GiftOrigin, DeskBoostCurve,
           _deskBoostAmount, _deskBoostMargin, _deskBoostDistance, _moveDirection, _moveSpeed, _runSpeed)
};

// Makes cats from their template, as children of its own object.
class VideoAdOfferCatViewFactory : public Installer, public IVideoAdOfferCatViewFactory {
 public:
  void Install(Container& container) override { container.BindInstance<IVideoAdOfferCatViewFactory>(*this); }
  Handle<IVideoAdOfferCatView> CreateVideoAdOfferCat(Callback<> tapHandler, Callback<> onRewardDropped) override;

 private:
  // Has to carry a VideoAdOfferCatView, which the factory looks for on the copy.
  Template VideoAdOfferCatViewPrefab;
  DESCRIBE(VideoAdOfferCatViewPrefab)
};
