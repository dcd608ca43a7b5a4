/*
 * Shows one option's text and, when its button is clicked, hands the whole pair to the stored
 * callback, so the receiver gets the key as well.
 */
#include "ui/options/select_option_list_item_view.h"

#include "engine/scene/drawing/label.h"
#include "engine/scene/widgets/button.h"

void SelectOptionListItemView::Initialise(Container&) {
  Owner().Find("SelectButton")->Get<Button>()->Clicked.Add<&SelectOptionListItemView::SelectObject>(*this);
}

void SelectOptionListItemView::RenderSelection(SelectOption selectionItem, OnOptionSelectedHandler onSelectionAction) {
  _selectionItem = std::move(selectionItem);
  _onSelectionAction = std::move(onSelectionAction);
  Owner().Find("SelectionNameText")->Get<Label>()->SetText(_selectionItem.second);
}
