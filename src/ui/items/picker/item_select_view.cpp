/*
 * Fills the picker's list by copying the row template for each item. Given a key, it looks the
 * item up first and returns no row when there is none.
 */
#include "ui/items/picker/item_select_view.h"

#include "dogs/model/dog_item_manager.h"
#include "ui/items/picker/selectable_item_view.h"

Handle<ISelectableItemView> ItemSelectView::CreateItemView(const DogItem& item, int32_t itemCount) {
  // Nothing here shows the note again once a row exists.
  _emptyNote->SetActive(false);
  const Handle<SelectableItemView> row = _row.Copy(*_list).Get<SelectableItemView>();
  row->SetItem(item, itemCount);
  return row;
}

Handle<ISelectableItemView> ItemSelectView::CreateItemView(const std::string& itemKey, int32_t itemCount) {
  const Maybe<const DogItem> item = GetContainer().Get<DogItemManager>().GetItem(itemKey);
  return item ? CreateItemView(*item, itemCount) : nullptr;
}
