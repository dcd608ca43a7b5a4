/*
 * Flies a collected item to a button of the HUD and then destroys it. SetElements scatters the
 * start, fills in the item and starts the subclass's Animate, which mixes tweens with waits and
 * leaves the last stretch to FlyToButton. The target is worked out anew at each step of a flight.
 */
#include "world/view/spots/collect/collect_animation_view.h"

#include "engine/core/values/random.h"
#include "engine/motion/tween.h"
#include "engine/scene/drawing/camera.h"
#include "tutorial/view/interfaces/i_guidance_target.h"

namespace {

float Draw(int32_t from, int32_t end) { return static_cast<float>(Random::Looks().Range(from, end)); }
Vector2 Scatter(int32_t reach) { return {Draw(-reach, reach), Draw(-reach, reach)}; }

}  // namespace

void CollectAnimationView::SetElements(const InventoryItem& item) {
  Owner().SetLocalPosition(Scatter(50));
  _itemView->SetItemInformation(item);
  Start(Animate());
}

Task KitchenCollectAnimationView::Animate() {
  Object& treat = Owner();
  const Wait end = Seconds(4.5);
  treat.SetLocalScale(0);
  Tween::Scale(treat, 1, 0.3f, Ease::OutElastic);
  co_await Seconds(0.2);
  Tween::Move(treat, Vector2(treat.Position()) + Vector2{0, Draw(200, 300)}, 0.5f, Ease::InBack);
  // The hop takes 0.5 seconds: the swelling begins just before it ends, at 0.4, and the shrinking
  // just after, at 0.55.
  Tween::Scale(treat, 1.3f, 0.2f, Ease::OutCubic).After(0.4f);
  Tween::Scale(treat, 1, 0.3f, Ease::InCubic).After(0.55f);
  co_await Seconds(0.5);
  _particle->Play();
  co_await Seconds(0.6);
  co_await FlyToButton(0.5f);
  // The steps so far take about 0.2 + 0.5 + 0.6 + 0.5 = 1.8 seconds; the hidden treat stays until
  // this wait is over too.
  co_await end;
  treat.Destroy();
}

Task WorkshopCollectAnimationView::Animate() {
  const Wait end = Seconds(6);
  Tween::Scale(Owner(), 0.5f, 1, Ease::OutBack);
  // The offset is drawn once, as the lambda is made. Drawn inside it, the target would jump at
  // each step.
  FlyTo([aside = Scatter(100)] { return Camera::Main()->View().ViewportToScreen({0.5f, 0.5f}) + aside; }, 1);
  co_await Seconds(1);
  _particle->Play();
  co_await Seconds(2);
  co_await FlyToButton(1);
  co_await end;
  Owner().Destroy();
}

Task CollectAnimationView::FlyToButton(float seconds) {
  FlyTo([this] { return ButtonOnScreen(); }, seconds);
  // Move and shrinking last equally long, so waiting for one is enough before the item is hidden.
  co_await Tween::Scale(Owner(), 0.1f, seconds, Ease::InBack);
  Owner().SetActive(false);
}

void CollectAnimationView::FlyTo(std::function<Vector2()> screenPoint, float seconds) {
  const auto move = [this, from = Vector2(Owner().Position()), screenPoint = std::move(screenPoint)](float share) {
    Owner().SetPosition(Tween::Between(from, Camera::Main()->View().ScreenToWorld(screenPoint()), share));
  };
  Tween::Run(*this, seconds, move, Ease::InBack);
}

Vector2 CollectAnimationView::ButtonOnScreen() const {
  const CameraView& view = Camera::Main()->View();
  const Handle<IGuidanceTarget> button = GetContainer().Get<IGuidanceTargetRegistry>().GetGuidanceByID(_button);
  // With no such button registered it flies to a fixed share of the screen; 0.5 and 0.5 would be
  // the middle.
  return button ? view.WorldToScreen(button->GetTransform().Position()) : view.ViewportToScreen(_withoutButton);
}
