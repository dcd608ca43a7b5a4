#pragma once
#include "engine/scene/layout/rect_transform.h"
#include "ui/buttons/button_view.h"
#include "ui/items/picker/i_item_selection_window_view.h"

// A slot that can stand in the ring of an ItemSelectionWindowView.
// Nothing in the game uses it yet.
class RingItemView : public ButtonView, public IItemView {
 public:
  void SetParent(Object& parent) override { Owner().SetParent(parent, Object::Keep::LocalPlace); }
  void SetSiblingIndex(int32_t index) override { Owner().SetSiblingIndex(index); }
  void SetImageSize(int32_t size) override {
    Owner().SetLocalScale(static_cast<float>(size) / Owner().GetRect()->Size().x);
  }
  void SetPosition(Vector3 position) override { Owner().SetLocalPosition(position); }
  using ButtonView::SetPosition;

  void OnCreate() override {
    ButtonView::OnCreate();
    OnButtonTap.Add(*this, [this](IButtonView&) { ItemClickedHandle(); });
  }
  DESCRIBE_MORE(ButtonView)
};
