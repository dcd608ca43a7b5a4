#pragma once
#include <functional>
#include <string>

#include "content/rows/rewards/reward_types.h"
#include "ui/scenes/i_scene_loader.h"

class InfoPopupRequestBus;

// Opens one popup when the bus asks for its kind of reward, and closes it again. It lives as long as the scene.
// While its popup comes or goes, requests are dropped; while it is open, they fill it anew.
class InfoControllerByID : public Tracked {
 public:
  virtual ~InfoControllerByID() = default;

  Event<> OnViewClosed;  // its scene has gone

  virtual void ShowView(const std::string& id);
  void HideView();

 protected:
  InfoControllerByID(Container& container, UIScene ui, std::string objectPath);

  virtual bool Answers(RewardTypes type) const = 0;
  virtual void HandleIDRequested(const std::string& id, RewardTypes type);

  template <class View>
  void Open(std::function<void(View&)> fill) {
    if (std::exchange(_loadInProgress, true)) return;
    const auto show = [this, fill](Handle<View> view) {
      Adopt(view, view);
      if (view) fill(*view);
    };
    _sceneLoader.LoadUIAsync<View>(_ui, _objectPath, {*this, show}, true);
  }

  InfoPopupRequestBus& _hook;

 private:
  void Adopt(Handle<IView> view, Handle<ICloseRequester> closeRequester);
  void Unload();

  ISceneLoader& _sceneLoader;
  const UIScene _ui;
  const std::string _objectPath;
  bool _loadInProgress = false;
  Handle<IView> _view;
};
