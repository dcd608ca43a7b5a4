#pragma once
#include "dogs/model/dog_story_element.h"
#include "engine/core/run/event.h"
#include "engine/scene/drawing/image.h"
#include "ui/buttons/button_view.h"
#include "ui/widgets/stub_factory.h"

class DogModel;

// The photo of a piece of a dog's story, or a lock in its place. The picture is in the dog's own bundle.
// Nothing in the game uses it yet.
class WoofBookGalleryItemView : public Component {
 public:
  using Factory = StubFactory<WoofBookGalleryItemView>;

  Event<const DogStoryElement&> OnStoryTapped;

  void SetElements(const DogModel& dog, const DogStoryElement& element) { ShowElement(dog, element); }
  void ShowElement(const DogModel& dog, const DogStoryElement& element);

  void Initialise(Container& container) override;

 private:
  DogStoryElement _storyElement;
  Handle<Image> _photo, _unlockImage;
  Handle<ButtonView> _buttonView;
  DESCRIBE(_photo, _unlockImage, _buttonView)
};
