#pragma once
#include "dogs/view/interfaces/i_dog_info_view.h"
#include "dogs/view/loyalty/static_dog_loyalty_per_min_view.h"
#include "dogs/view/loyalty/static_dog_loyalty_view.h"
#include "dogs/view/needs/dog_needs_component_view.h"
#include "engine/motion/clip_player.h"
#include "engine/scene/layout/rect_transform.h"
#include "ui/buttons/button_view.h"
#include "ui/hud/window_back_key.h"

// A dog's card: portrait, loyalty, needs, and three ways into the dog book. It hangs at the top of the screen, and
// lies just over the drawer while its dog is at the back of the room.
class DogInfoView : public WindowBackKey, public virtual IDogInfoView {
 public:
  float LoyaltyThreshold1 = 20, LoyaltyThreshold2 = 40;  // a minute; from there on hearts rise, and sparkle

  void DisplayInfomation(Handle<DogModel> dog) override;
  void KeepClearOf(Handle<Object> dogsFeet, Handle<RectTransform> wish) override;
  void Close(Callback<Handle<IDogInfoView>> callback) override;
  void DestroySelf() override;
  bool TriggerBackButton() override;  // closes it

  void Initialise(Container& container) override;
  void OnLateUpdate() override;

 private:
  void ShowPortrait();
  void HandleOnLoyaltyChanged(float loyalty);
  bool IsDogInSight() const;
  void ChoosePlace();
  bool WouldHideWish() const;
  Vector2 Place() const;
  Task UnloadLater(Callback<Handle<IDogInfoView>> callback);

  Handle<Image> _portraitImg;
  Handle<Label> _nameText;
  Handle<StaticDogLoyaltyPerMinView> _loyaltyPerMin;
  Handle<StaticDogLoyaltyView> _loyalty;
  Handle<DogNeedsComponentView> _dataView;
  Handle<ClipPlayer> _crtClip;
  Handle<Object> _loyaltyAnimation1, _loyaltyAnimation2;
  Handle<ButtonView> _wardrobeButton, _friendshipButton, _detailsButton;
  Handle<RectTransform> _card, _upperPlace, _lowerPlace;  // of one parent, with their pivots at the top

  Handle<DogModel> _dogModel;
  Handle<Object> _dogsFeet;
  Handle<RectTransform> _wish;
  bool _active = false, _isLow = false, _wasInSight = false;
  DESCRIBE(LoyaltyThreshold1, LoyaltyThreshold2, _portraitImg, _nameText, _loyaltyPerMin, _loyalty, _dataView, _crtClip,
           _loyaltyAnimation1, _loyaltyAnimation2, _wardrobeButton, _friendshipButton, _detailsButton, _card,
           _upperPlace, _lowerPlace)
};
