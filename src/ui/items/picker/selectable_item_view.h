/*
 * Declares the row that ItemSelectView copies for each item. SetItem fills it and remembers the
 * item, and the buttons wired in OnCreate pass that item on through the events of
 * ISelectableItemView. The two marks are switched separately and don't depend on the count.
 */
#pragma once
#include "ui/buttons/button_view.h"
#include "ui/elements/localised_text.h"
#include "ui/items/picker/i_item_select_view.h"
#include "ui/slots/item_slot.h"

// A row of the picker: the item, and a button that takes it or, where there is none, buys one.
class SelectableItemView : public Component, public ISelectableItemView {
 public:
  void SetItem(const DogItem& item, int32_t count);

  void SetDesired(bool isDesired) override { _desiredMark->SetActive(isDesired); }
  void SetFavourite(bool isFavourite) override { _favouriteMark->SetActive(isFavourite); }
  void SetParent(Object& parent) override { Owner().SetParent(parent, Object::Keep::LocalPlace); }
  Handle<IGuidanceTargetCore> GetGuidanceTarget() const override {
    return Owner().GetInChildren<IGuidanceTargetCore>();
  }
  void DestroySelf() override { Owner().Destroy(); }

  void OnCreate() override;

 private:
  Handle<ItemSlot> _itemView;
  Handle<LocalisedText> _name;
  Handle<ButtonView> _selectButton, _buyButton;
  Handle<Object> _desiredMark, _favouriteMark;

  // Points to the caller's item, not to a copy, so that item has to outlive the row's use.
  Maybe<const DogItem> _item;
  DESCRIBE(_itemView, _name, _selectButton, _buyButton, _desiredMark, _favouriteMark)
};
