/*
 * Declares a slot that keeps its item, the quantity asked for and whether it is selected, and
 * derives its look from these. The quantity has to be set before an item, because the count is
 * shown against it. Wiggling depends on both emptiness and selection, so changes to either go
 * through the setters.
 */
#pragma once
#include <string>

#include "economy/model/inventory_item.h"
#include "engine/motion/clip_player.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/layout/rect_transform.h"
#include "tutorial/view/targets/guidance_target.h"
#include "ui/buttons/button_view.h"
#include "ui/slots/item_slot.h"
#include "ui/widgets/stub_factory.h"

// One slot of the launch screen. While it is empty and not the one being filled, it wiggles now and then.
class LiveStreamLaunchItemChoiceView : public Component {
 public:
  using Factory = StubFactory<LiveStreamLaunchItemChoiceView>;

  Event<> OnButtonTap;

  // Refers to the slot's own item, so it changes with the next SetItemInformation.
  const InventoryItem& Item() const { return _item; }
  bool IsEmpty() const { return _item.IsEmpty(); }
  RectTransform& RectTransorm() const { return *Existing(Owner().GetRect()); }

  void SetItemQuantity(int32_t quantity);  // that it asks for; shows it empty
  void SetItemInformation(const InventoryItem& item);
  // Selecting ends the wiggle; deselecting starts it again only if the slot is still empty.
  void SetSelected(bool isSelected);
  // SetItemInformation hides this target while the slot holds an item.
  void SetGuidanceTarget(std::string id) { _guidanceTarget->OverrideID(std::move(id)).Register(); }
  void SetInactive();
  void Shake();
  void StopShake();

  void OnCreate() override;
  void OnUpdate() override;

 private:
  void ShowCount(int32_t count);
  Task ShakeNowAndThen();

  Color _filled, _empty;
  Handle<Label> _itemNumberText;
  Handle<ItemSlot> _itemView;
  Handle<Object> _noItemSelected, _selectedImg;
  Handle<ButtonView> _buttonView;
  Handle<Image> _background, _border, _cross;
  Handle<ClipPlayer> _animation;
  Handle<GuidanceTarget> _guidanceTarget;
  // The widest swing is intensity times range: 0.7 * 0.2 = 0.14 radians, about 8 degrees. The
  // decay time is a divisor and must not be 0.
  float _shakeDecayTime = 1, _shakeIntensity = 0.7f, _shakeRange = 0.2f, _shakeSpeed = 50.265484f;

  // Kept so that a slot that loses its item can show 0 of the same number again.
  int32_t _requiredQuantity = 0;
  InventoryItem _item;
  bool _selected = false;
  // While the intensity is above 0, OnUpdate turns the picture.
  float originRotation = 0, _tempShakeIntensity = 0;
  TaskRun _shaking;
  DESCRIBE(_filled, _empty, _itemNumberText, _itemView, _noItemSelected, _selectedImg, _buttonView, _background,
           _border, _cross, _animation, _guidanceTarget, _shakeDecayTime, _shakeIntensity, _shakeRange, _shakeSpeed)
  CALLABLE(&LiveStreamLaunchItemChoiceView::Shake, &LiveStreamLaunchItemChoiceView::StopShake,
           &LiveStreamLaunchItemChoiceView::SetInactive)
};
