/*
 * Shows the bake-off's progress in the HUD from a model that it looks up in the container and then
 * polls. Initialise has to run before the first update, because OnUpdate reads the model without a
 * check.
 */
#pragma once
#include "economy/view/currencies/item_fly_view.h"
#include "engine/core/values/curve.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"
#include "events/bakeoff/model/i_cinnamon_model_data.h"
#include "events/bakeoff/view/interfaces/i_left_panel_button.h"
#include "events/common/view/common_left_panel_button.h"

// The bake-off in the HUD: a ring that fills towards the next tier, and stays full while a reward waits.
class CinnamonLeftButton : public CommonLeftPanelButton, public virtual ILeftPanelButton {
 public:
  void PlayPointsParticles(float intensity, int32_t amount, Vector3 position) override;

  void Initialise(Container& container) override { _modelData = &container.Get<ICinnamonModelData>(); }
  void OnUpdate() override;

 private:
  void ShowAlertAndTime();
  Task ShowAmount(int32_t amount, Vector3 position);

  Handle<Image> _fillImage;
  Handle<ItemFlyView> _itemFlyView;  // optional
  Template _amountPopup;
  // The popup's scale over its life, read from 0 up to 1.
  Curve AmountScaleCurve;
  Handle<Object> _badge;
  Handle<Label> _timerLabel;  // optional

  Maybe<ICinnamonModelData> _modelData;
  // Seconds until the badge and time are refreshed; zero makes the first update do it at once.
  float _limiter = 0;
  DESCRIBE_MORE(CommonLeftPanelButton, _fillImage, _itemFlyView, _amountPopup, AmountScaleCurve, _badge, _timerLabel)
};
