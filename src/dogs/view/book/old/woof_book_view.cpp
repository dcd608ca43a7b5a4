/*
 * Marks the tapped one of the two tabs as selected, and unloads the book's scene when it is to go.
 */
#include "dogs/view/book/old/woof_book_view.h"

#include "dogs/view/book/detail/woof_book_tab.h"
#include "ui/scenes/i_scene_loader.h"

void WoofBookView::Initialise(Container&) {
  for (const auto& tab : {_profileTabButton, _galleryTabButton})
    tab->OnButtonTap.Add(*this, [this](IButtonView& chosen) { SelectTab(chosen); });
}

void WoofBookView::SelectTab(const IButtonView& chosen) const {
  // Compares addresses, so the tapped tab is selected and the other is deselected in the same
  // pass.
  for (const auto& tab : {_profileTabButton, _galleryTabButton})
    tab->Owner().Get<WoofBookTab>()->SetSelected(tab.Get() == &chosen);
}

void WoofBookView::DestroySelf() { GetContainer().Get<ISceneLoader>().UnloadUIAsync(UIScene::WoofBookUI, this); }
