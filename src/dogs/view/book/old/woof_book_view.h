#pragma once
#include "dogs/view/interfaces/i_woof_book_view.h"
#include "ui/buttons/button_view.h"

// The older dog book and its buttons. Its pages are views of their own.
// Nothing in the game uses it yet.
class WoofBookView : public Component, public virtual IWoofBookView {
 public:
  IButtonView& ProfileButton() const override { return *_profileTabButton; }
  IButtonView& NextPageButton() const override { return *_nextPageButton; }
  IButtonView& GalleryButton() const override { return *_galleryTabButton; }
  IButtonView& PreviousPageButton() const override { return *_previousPageButton; }
  void DestroySelf() override;

  void Initialise(Container& container) override;

 private:
  void SelectTab(const IButtonView& chosen) const;

  Handle<ButtonView> _profileTabButton, _galleryTabButton, _nextPageButton, _previousPageButton;
  DESCRIBE(_profileTabButton, _galleryTabButton, _nextPageButton, _previousPageButton)
};
