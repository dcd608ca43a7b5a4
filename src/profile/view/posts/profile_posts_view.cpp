/*
 * Builds the scrolling list of posts and finds entries by story ID for the owner. Taps and filter
 * choices are passed on as events; the owner is expected to reset the list and add the stories
 * again.
 */
#include "profile/view/posts/profile_posts_view.h"

#include <algorithm>

void ProfilePostsView::Initialise(Container&) {
  _selection->Chosen.Add(*this, [this](int32_t option) { OnDogSelectRequested(option); });
}

void ProfilePostsView::ResetPostView() {
  // The handles are dropped together with the objects they point to, so that no lookup meets an
  // entry of the old list.
  _storyViews.clear();
  _posts->DestroyChildren();
  // A scroll still gliding would carry the new list away from its start.
  _scroll->Stop();
  _scroll->ScrollToStart();
  _noPosts->SetActive(true);
}

void ProfilePostsView::CreateStoryElement(const StoryElement& story) {
  DogStoryView& view = GetContainer().Get<DogStoryView::Factory>().Create(*_posts, story);
  view.OnLargePostRequested.Add(*this, [this](const StoryElement& tapped) { OnLargePostRequested(tapped); });
  _storyViews.push_back(&view);
  _noPosts->SetActive(false);
}

void ProfilePostsView::RefeshPost(const StoryElement& story) {
  for (const auto& view : _storyViews)
    if (view->StoryID() == story.ID) view->SetElements(story);
}

void ProfilePostsView::SetGuidanceTarget(std::string_view storyID) {
  // An ID that isn't in the list leaves the guidance target as it was.
  if (const auto view = FindStory(storyID)) _guidanceTarget.Copy(view->Owner());
}

Handle<IButtonView> ProfilePostsView::GetStoryButton(std::string_view storyID) const {
  const auto view = FindStory(storyID);
  return view ? view->GetButtonView() : nullptr;
}

Vector3 ProfilePostsView::GetStoryViewPos(std::string_view storyID) const {
  const auto view = FindStory(storyID);
  // An unknown ID gives the zero vector, which a caller can't tell from an entry that really lies
  // there.
  return view ? view->Owner().Position() : Vector3();
}

Handle<DogStoryView> ProfilePostsView::FindStory(std::string_view storyID) const {
  const auto found = std::ranges::find_if(_storyViews, [&](const auto& view) { return view->StoryID() == storyID; });
  return found == _storyViews.end() ? nullptr : *found;
}
