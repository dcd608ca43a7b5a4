#pragma once
#include "dogs/view/dog/dog_view_base.h"

// A dog inside a window, such as the wardrobe. It stands on its own origin, never carries a toy, and is glad when it is
// tapped.
//
//   _dogView = _dogViewFactory.CreateDogViewCanvas(dog);
//   _dogView->SetParent(*_dogAnchor);
class DogViewCanvas : public DogViewBase {
 public:
  void SetAnimationItem(const InventoryItem&) override {}
  void ReloadSkeleton() override;
  std::string_view GetAnimationName() const override;

 protected:
  void OnPointerClick() override;

 private:
  void RemoveAllToyAttachments();
  DESCRIBE_MORE(DogViewBase)
};
