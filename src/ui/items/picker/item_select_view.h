/*
 * Declares the picker's window and the factory that copies it from a template under a given
 * parent. Callers see only IItemSelectView, through which they add rows one at a time; each row is
 * a copy of _row placed in _list.
 */
#pragma once
#include "ui/items/picker/i_item_select_view.h"
#include "ui/popups/popup_base_view.h"

// The picker's window: a list with a row for each item.
class ItemSelectView : public PopupBaseView, public IItemSelectView {
 public:
  class Factory : public IItemSelectViewFactory {
   public:
    explicit Factory(Template window) : _window(std::move(window)) {}
    Handle<IItemSelectView> Create(Object& parent) const override {
      return _window.Copy(parent).Get<IItemSelectView>();
    }

   private:
    Template _window;
  };

  Handle<ISelectableItemView> CreateItemView(const DogItem& item, int32_t itemCount) override;
  Handle<ISelectableItemView> CreateItemView(const std::string& itemKey, int32_t itemCount) override;
  void DestroySelf() override { Owner().Destroy(); }

 private:
  Template _row;
  Handle<Object> _list, _emptyNote;
  DESCRIBE_MORE(PopupBaseView, _row, _list, _emptyNote)
};
