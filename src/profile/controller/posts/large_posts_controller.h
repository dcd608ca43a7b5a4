#pragma once
#include <functional>

#include "engine/core/values/values.h"
#include "profile/view/interfaces/i_large_posts_view.h"
#include "ui/window_controller.h"

class GameServerData;
class ILocalisationManager;
class IRewardManager;
class InteractionEventManager;
struct StoryElement;

// The post viewer: walks through all posts in the order of their stories. Writing one brings followers.
class LargePostsController : public WindowController<ILargePostsView> {
 public:
  using Factory = std::function<std::shared_ptr<LargePostsController>(const StoryElement&)>;

  LargePostsController(Container& container, const StoryElement& story);

  Event<const StoryElement&> OnRefreshPost;  // one that has been written, and the one shown last

  void AniShowPost(Vector3 from) { _tmpPostPos = from; }  // before the window is there

 private:
  void Fill(ILargePostsView& view) override;
  int32_t PostCount() const;
  StoryElement& Story() const;
  void ShowPost();
  void Move(bool next);
  void WritePost();
  void AnnounceFollowers();
  void Close() override;
  void Unload();

  InteractionEventManager& _questManager;
  GameServerData& _gameServerData;
  IRewardManager& _rewardController;
  ILocalisationManager& _localisationManager;

  int32_t currentIndex = 0;
  Vector3 _tmpPostPos;
};
