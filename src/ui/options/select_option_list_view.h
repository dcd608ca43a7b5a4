/*
 * Declares the window behind ISelectOptionListView. Initialise looks up the title and the scroll
 * area by their paths, while the template for the rows is a described field.
 */
#pragma once
#include "engine/scene/files/references.h"
#include "ui/options/i_select_option_list_view.h"

class LocalisedText;
class ScrollArea;

class SelectOptionListView : public Component, public virtual ISelectOptionListView {
 public:
  void RenderList(std::string_view title, const std::vector<SelectOption>& items,
                  OnOptionSelectedHandler selectionAction) override;

  void Initialise(Container& container) override;

 private:
  Template _row;
  Handle<LocalisedText> _titleText;
  Handle<ScrollArea> _objectScrollView;
  DESCRIBE(_row)
};
