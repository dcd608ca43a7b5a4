/*
 * Declares the view of a single parcel, which it shares with others and can't change. Its look is
 * worked out again at each late update, so a setter needs no redraw of its own. A tap on the
 * button leaves as an event, and the listener does the collecting.
 */
#pragma once
#include <functional>
#include <memory>

#include "economy/model/donations/donation_package_data.h"
#include "engine/scene/drawing/image.h"
#include "ui/i_view.h"

class ButtonView;
class Label;
class TimeManager;

// One of the day's parcels: on its way with a countdown, ready, or collected. Its children are "Timer",
// "Timer/Text", "Image" and "CollectButton".
class DailyPackageView : public Component, public virtual IView {
 public:
  using Parcel = std::shared_ptr<const DonationPackageData>;
  using Factory = std::function<Handle<DailyPackageView>(Parcel parcel, Object& parent)>;

  Event<const DonationPackageData&> OnCollectRequested;

  // Shows at the next OnLateUpdate. A null parcel, or one with an empty RewardID, counts as
  // collected.
  void SetParcel(Parcel parcel) { _parcel = std::move(parcel); }
  void CollectReady();
  void Collected();
  void DestroySelf() override { Owner().Destroy(); }

  void Initialise(Container& container) override;
  void OnLateUpdate() override;

 private:
  void ShowState(const SpriteRef& background, bool hasTimer, bool hasButton);

  SpriteRef _backgroundWaiting, _backgroundReady, _backgroundCollected, _collected;
  Parcel _parcel;
  Maybe<TimeManager> _timeManager;
  Handle<Image> _background, _image;
  Handle<Object> _timer;
  Handle<Label> _timerText;
  Handle<ButtonView> _collectButton;
  // Just the pictures are described; Initialise looks up the widgets by their names.
  DESCRIBE(_backgroundWaiting, _backgroundReady, _backgroundCollected, _collected)
};
