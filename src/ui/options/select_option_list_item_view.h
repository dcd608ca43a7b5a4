/*
 * Declares a row that keeps its own option and callback; RenderSelection sets both, and
 * SelectObject, bound to the button, uses them.
 */
#pragma once
#include "engine/scene/objects/object.h"
#include "ui/options/i_select_option_list_view.h"

// One row of the option list.
class SelectOptionListItemView : public Component {
 public:
  void RenderSelection(SelectOption selectionItem, OnOptionSelectedHandler onSelectionAction);
  void SelectObject() { _onSelectionAction(_selectionItem); }

  void Initialise(Container& container) override;

 private:
  SelectOption _selectionItem;
  OnOptionSelectedHandler _onSelectionAction;
};
