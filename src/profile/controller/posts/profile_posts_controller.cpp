/*
 * Fills the profile's list of posts, filters it by dog, and opens a tapped post in a large viewer
 * of its own. RegisterView has to come before anything else, since the other methods work on the
 * view it stores. While the viewer is open it reports posts to refresh; when it closes, it is
 * destroyed and the owner is told.
 */
#include "profile/controller/posts/profile_posts_controller.h"

#include "app/state/game_server_data.h"
#include "content/texts/i_localisation_manager.h"
#include "profile/model/posts.h"
#include "profile/view/interfaces/i_profile_posts_view.h"

ProfilePostsController::ProfilePostsController(Container& container)
    : _gameServerData(container.Get<GameServerData>()),
      _localisationManager(container.Get<ILocalisationManager>()),
      _largePostsFactory(container.Get<LargePostsController::Factory>()) {
  Posts::RemoveDuplicates(_gameServerData.ProfileData);
}

void ProfilePostsController::RegisterView(Handle<IProfilePostsView> postsView) {
  _postsView = postsView;
  postsView->OnLargePostRequested.Add<&ProfilePostsController::OpenPost>(*this);
  postsView->OnDogSelectRequested.Add<&ProfilePostsController::ShowPosts>(*this);
  std::vector<std::string> options{_localisationManager.GetString("PROFILE_ALL_POSTS")};
  for (const auto& dog : _gameServerData.DogData.ActiveDogs) {
    // Both lists grow together, but the options already hold the entry for all posts, so option n
    // belongs to _dogIDs[n - 1].
    _dogIDs.push_back(dog->ID);
    options.push_back(_localisationManager.GetString(dog->ID) + " #");
  }
  postsView->CreateDogSelect(options);
  ShowPosts(0);
}

void ProfilePostsController::ShowPosts(int32_t option) {
  const auto& stories = _gameServerData.ProfileData.UnlockedStories;
  _postsView->ResetPostView();
  // The list is walked from its end to put the latest entry on top: stories A, B, C are created as
  // C, B, A. Option 2 keeps only those whose dog is _dogIDs.at(1).
  for (auto story = stories.rbegin(); story != stories.rend(); ++story)
    if (option == 0 || Posts::DogOf(*story) == _dogIDs.at(option - 1)) _postsView->CreateStoryElement(*story);
  // The target is the first story of the whole list, whichever filter is chosen; front() needs the
  // check for an empty list.
  if (!stories.empty()) _postsView->SetGuidanceTarget(stories.front().ID);
}

void ProfilePostsController::OpenPost(const StoryElement& story) {
  // One viewer at a time: further taps do nothing until ClosePost has emptied the member.
  if (_largePostsController) return;
  _largePostsController = _largePostsFactory(story);
  // The start position and the listeners are set before the child is initialised, so that they are
  // in place when its window fills.
  _largePostsController->AniShowPost(_postsView->GetStoryViewPos(story.ID));
  _largePostsController->OnRefreshPost.Add(*this, [this](const StoryElement& post) { _postsView->RefeshPost(post); });
  _largePostsController->OnCloseRequested.Add<&ProfilePostsController::ClosePost>(*this);
  InitialiseChildController(*_largePostsController);
}

void ProfilePostsController::ClosePost() {
  // Emptied first, so that OpenPost can create a new viewer; the temporary keeps the old one alive
  // through Destroy.
  std::exchange(_largePostsController, nullptr)->Destroy();
  OnUpdatePostsRequested();
}

void ProfilePostsController::Cleanup() {
  if (_postsView) _postsView->DestroySelf();
}
