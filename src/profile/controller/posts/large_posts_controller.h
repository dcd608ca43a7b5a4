#pragma once
#include <string>

#include "app/controllers/controller_base.h"
#include "engine/core/values/values.h"

class GameServerData;
class ILocalisationManager;
class IRewardManager;
class ISceneLoader;
class InteractionEventManager;
struct ILargePostsView;
struct StoryElement;

// The post viewer: walks through all posts in the order of their stories. Writing one brings followers.
class LargePostsController : public ControllerBase {
 public:
  struct Factory : std::function<std::shared_ptr<LargePostsController>(const StoryElement&)> {
    using function::function;
  };

  LargePostsController(Container& container, const StoryElement& story);

  Event<const StoryElement&> OnRefreshPost;  // one that has been written, and the one shown last

  void AniShowPost(Vector3 from) { _tmpPostPos = from; }  // before the window is there

 protected:
  void SetupViews() override;
  void CleanupViews() override;

 private:
  void OnViewLoaded(const Handle<ILargePostsView>& view);
  int32_t PostCount() const;
  StoryElement& Story() const;
  void ShowPost();
  void Move(bool next);
  void WritePost();
  void AnnounceFollowers();
  void Close();
  void Unload();

  ISceneLoader& _sceneLoader;
  InteractionEventManager& _questManager;
  GameServerData& _gameServerData;
  IRewardManager& _rewardController;
  ILocalisationManager& _localisationManager;

  Handle<ILargePostsView> _largePostsView;
  int32_t currentIndex = 0;
  Vector3 _tmpPostPos;
};
