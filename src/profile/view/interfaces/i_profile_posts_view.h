#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "profile/model/story_element.h"
#include "ui/buttons/i_button_view.h"
#include "ui/i_view.h"

struct IProfilePostsView : virtual IView {
  Event<const StoryElement&> OnLargePostRequested;
  Event<int32_t> OnDogSelectRequested;  // the option's number

  virtual void CreateStoryElement(const StoryElement& story) = 0;  // after the others
  virtual void CreateDogSelect(const std::vector<std::string>& dogNames) = 0;
  virtual void ResetPostView() = 0;
  virtual Handle<IButtonView> GetStoryButton(std::string_view storyID) const = 0;
  virtual Vector3 GetStoryViewPos(std::string_view storyID) const = 0;  // zero for one that isn't listed
  virtual void ResetSelection() = 0;
  virtual void RefeshPost(const StoryElement& story) = 0;
  virtual void SetGuidanceTarget(std::string_view storyID) = 0;  // the post at which the hand may point
};
