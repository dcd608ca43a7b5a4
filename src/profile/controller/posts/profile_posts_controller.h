#pragma once
#include <functional>

#include "profile/controller/posts/large_posts_controller.h"

struct IProfilePostsView;

// The list of posts, the newest first; a tap opens one in the viewer.
class ProfilePostsController : public ControllerBase {
 public:
  using Factory = std::function<std::shared_ptr<ProfilePostsController>()>;

  explicit ProfilePostsController(Container& container);

  Event<> OnUpdatePostsRequested;  // the viewer has closed

  void RegisterView(Handle<IProfilePostsView> postsView);
  void Cleanup();  // once the window is out of sight

 private:
  void ShowPosts(int32_t option);
  void OpenPost(const StoryElement& story);
  void ClosePost();

  GameServerData& _gameServerData;
  ILocalisationManager& _localisationManager;
  LargePostsController::Factory& _largePostsFactory;

  Handle<IProfilePostsView> _postsView;
  std::vector<std::string> _dogIDs;  // of the filter's options after the first
  std::shared_ptr<LargePostsController> _largePostsController;
};
