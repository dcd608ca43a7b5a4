/*
 * Builds the option list anew on each RenderList, with a copy of the row template for each option.
 * Initialise must run first, as it finds the title and the scroll area used there. Picking an
 * option only calls the callback and doesn't close the list.
 */
#include "ui/options/select_option_list_view.h"

#include "engine/scene/widgets/scroll_area.h"
#include "ui/buttons/i_button_view.h"
#include "ui/elements/localised_text.h"
#include "ui/options/select_option_list_item_view.h"

void SelectOptionListView::Initialise(Container&) {
  _titleText = Owner().Find("MainWindow/TitleText")->Get<LocalisedText>();
  _objectScrollView = Owner().Find("MainWindow/OptionScrollView")->Get<ScrollArea>();
  Owner().Find("MainWindow/CloseButton")->Get<IButtonView>()->OnButtonTap.Add(*this, [this](IButtonView&) {
    OnCloseRequested();
  });
}

void SelectOptionListView::RenderList(std::string_view title, const std::vector<SelectOption>& items,
                                      OnOptionSelectedHandler selectionAction) {
  _titleText->SetTextExplicit(title);
  Object& content = _objectScrollView->Content->Owner();
  // Without this, the rows of an earlier call would stay above the new ones.
  content.DestroyChildren();
  for (const SelectOption& item : items)
    _row.Copy(content).Get<SelectOptionListItemView>()->RenderSelection(item, selectionAction);
  _objectScrollView->ScrollToStart();
}
