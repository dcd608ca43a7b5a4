#pragma once
#include "engine/scene/drawing/image.h"
#include "ui/buttons/button_view.h"
#include "ui/items/latest_request.h"
#include "ui/widgets/stub_factory.h"

class DogModel;

// A button with one dog's head, or an empty place.
class DogSelectView : public Component {
 public:
  using Factory = StubFactory<DogSelectView>;

  Event<Handle<DogModel>> OnDogSelectRequested;

  void SetElements(Handle<DogModel> dog);
  void SetActiveButton(const Handle<DogModel>& dog);  // stands out if that is its own

  void Initialise(Container& container) override;

 private:
  Handle<DogModel> _dog;
  LatestRequest _request;

  Handle<Image> _background, _icon, _iconEmpty;
  Handle<ButtonView> _selectButton;
  DESCRIBE(_background, _icon, _iconEmpty, _selectButton)
};
