/*
 * Declares a card that shows one dog and reports what the player wants to see of it. The card
 * opens no page itself: its three events hand the shown dog to whoever listens. ShowDog must come
 * first, as the taps and the updates work on the model it stores.
 */
#pragma once
#include <vector>

#include "dogs/view/loyalty/static_dog_loyalty_view.h"
#include "engine/scene/drawing/image.h"
#include "tutorial/view/targets/guidance_target.h"
#include "ui/buttons/button_view.h"
#include "ui/elements/localised_text.h"
#include "ui/widgets/badge_view.h"
#include "ui/widgets/stub_factory.h"

// A dog's card in the dog book's list: its photo, its heart, and the ways to its pages.
class DogSummaryView : public Component, public virtual IView, public IGuidableObject {
 public:
  using Factory = StubFactory<DogSummaryView>;

  Event<DogModel&> OnFriendshipRequested, OnWardrobeRequested, OnDetailRequested;

  void ShowDog(DogModel& dog);
  // Lets the list give this target another ID from outside, as it does for the first card.
  Handle<IGuidanceTargetCore> GetGuidanceTarget() const override { return _guidanceTarget.Get(); }

  void Initialise(Container& container) override;
  void OnUpdate() override;

 private:
  // How a photo is stuck in; neighbours differ.
  struct Mount {
    Color Backdrop, Tape;
    float Tilt = 0;
    DESCRIBE(Backdrop, Tape, Tilt)
  };
  // Changes only the two tints and the photo's tilt.
  void ShowMount(const Mount& mount) const;
  // Raises one of the three events with the current dog, or nothing while there is none.
  void Request(Event<DogModel&>& request);

  // Null until ShowDog.
  Handle<DogModel> _dogModel;
  Handle<LocalisedText> _nameText;
  Handle<Object> _photo;
  Handle<Image> _dogPortrait, _backdrop, _tape;
  // May be empty; the card then keeps the look it has.
  std::vector<Mount> _mounts;
  Handle<StaticDogLoyaltyView> _loyaltyDisplay;
  Handle<ButtonView> _wardrobeButton, _friendshipButton, _detailButton;
  Handle<BadgeView> _wardrobeBadgeIcon, _friendshipBadgeIcon, _detailBadgeIcon;
  Handle<GuidanceTarget> _guidanceTarget;
  DESCRIBE(_nameText, _photo, _dogPortrait, _backdrop, _tape, _mounts, _loyaltyDisplay, _wardrobeButton,
           _friendshipButton, _detailButton, _wardrobeBadgeIcon, _friendshipBadgeIcon, _detailBadgeIcon,
           _guidanceTarget)
};
