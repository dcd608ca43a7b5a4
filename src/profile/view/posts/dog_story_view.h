/*
 * Declares a list entry that keeps its own copy of a story. SetElements replaces the copy and
 * redraws, while RefreshPost redraws from the copy already held.
 */
#pragma once
#include "engine/scene/drawing/image.h"
#include "profile/model/story_element.h"
#include "ui/buttons/button_view.h"
#include "ui/items/latest_request.h"
#include "ui/widgets/stub_factory.h"

// One post of the list: its picture, or a blank sheet until it has been written.
class DogStoryView : public Component {
 public:
  using Factory = StubFactory<DogStoryView>;

  Event<const StoryElement&> OnLargePostRequested;

  void SetElements(const StoryElement& story);
  void RefreshPost();
  const std::string& StoryID() const { return _story.ID; }
  Handle<IButtonView> GetButtonView() const { return _enlargeButton; }

  void Initialise(Container& container) override;

 private:
  void ShowPicture(const SpriteRef& picture) const;

  StoryElement _story;
  // Begun anew by each RefreshPost, so that an entry given another story doesn't end up with the
  // earlier one's thumbnail.
  LatestRequest _request;

  Handle<Image> _image;
  Handle<Object> _unlockImage, _placeholderImage;
  Handle<ButtonView> _enlargeButton;
  DESCRIBE(_image, _unlockImage, _placeholderImage, _enlargeButton)
};
