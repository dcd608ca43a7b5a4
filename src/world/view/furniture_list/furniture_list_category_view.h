#pragma once
#include <string>

#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"
#include "ui/widgets/stub_factory.h"

// A button that asks for one category of furniture by its name, for lists that have no tabs.
//
//   FurnitureListCategoryView::Factory(_categoryTemplate).Create(*_row, "Sofa").OnSortTypeRequested.Add(...);
// Nothing in the game uses it yet.
class FurnitureListCategoryView : public Component {
 public:
  using Factory = StubFactory<FurnitureListCategoryView>;

  Event<const std::string&> OnSortTypeRequested;

  void SetElements(std::string buttonType);
  void SetActiveButton(std::string_view buttonType) { _activeImage->SetEnabled(buttonType == _buttonType); }

  void Initialise(Container& container) override;

 private:
  std::string _buttonType;
  Handle<Label> _typeText;
  Handle<Image> _activeImage;
};
