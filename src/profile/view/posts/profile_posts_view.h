/*
 * Declares the list view, which holds a handle to each entry it creates and raises its events in
 * place of theirs. Lookups go through FindStory, so a story can be found only between its
 * CreateStoryElement and the next ResetPostView.
 */
#pragma once
#include "engine/scene/widgets/drop_down.h"
#include "engine/scene/widgets/scroll_area.h"
#include "profile/view/interfaces/i_profile_posts_view.h"
#include "profile/view/posts/dog_story_view.h"

// The list of posts, with a filter by dog.
class ProfilePostsView : public Component, public virtual IProfilePostsView {
 public:
  using Factory = StubFactory<ProfilePostsView>;

  void CreateStoryElement(const StoryElement& story) override;
  void CreateDogSelect(const std::vector<std::string>& dogNames) override { _selection->SetOptions(dogNames); }
  void ResetPostView() override;
  Handle<IButtonView> GetStoryButton(std::string_view storyID) const override;
  Vector3 GetStoryViewPos(std::string_view storyID) const override;
  // Option 0 is the first of the names last given to CreateDogSelect.
  void ResetSelection() override { _selection->SetValue(0); }
  void RefeshPost(const StoryElement& story) override;
  void SetGuidanceTarget(std::string_view storyID) override;

  void DestroySelf() override { Owner().Destroy(); }
  void Initialise(Container& container) override;

 private:
  // Searches from the front and gives the first match, or null when there is none; callers test
  // for null.
  Handle<DogStoryView> FindStory(std::string_view storyID) const;

  // In order of creation. Emptied by ResetPostView along with the children of _posts.
  std::vector<Handle<DogStoryView>> _storyViews;

  Handle<ScrollArea> _scroll;
  Handle<Object> _posts, _noPosts;
  Handle<DropDown> _selection;
  Template _guidanceTarget;
  DESCRIBE(_scroll, _posts, _noPosts, _selection, _guidanceTarget)
};
