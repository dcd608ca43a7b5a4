/*
 * Labels a category's button with its type and sends that type on when tapped.
 */
#include "world/view/furniture_list/furniture_list_category_view.h"

#include "ui/buttons/i_button_view.h"

void FurnitureListCategoryView::Initialise(Container&) {
  _typeText = Owner().Find("Text")->Get<Label>();
  _activeImage = Owner().Find("Image")->Get<Image>();
  Owner().Get<IButtonView>()->OnButtonTap.Add(*this, [this](IButtonView&) { OnSortTypeRequested(_buttonType); });
}

void FurnitureListCategoryView::SetElements(std::string buttonType) {
  // The tap handler reads this field when tapped, so a later call changes what is sent.
  _buttonType = std::move(buttonType);
  _typeText->SetText(_buttonType);
}
