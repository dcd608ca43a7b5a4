#pragma once
#include <string>

#include "stories/stage/view/interfaces/i_actor_views.h"

// The stage: it makes the actors and has the light. An actor is handed over when it has its pictures, and also when
// they can't be had.
struct IDogInteractionWorldView : virtual IView {
  virtual void AddSprite(const std::string& id, const std::string& spriteBundleID, const std::string& spriteName,
                         Vector2 spritePosition, float spriteScale, float spriteAlpha,
                         Callback<IYarnSpriteView&> onCompleteAction) = 0;
  virtual void AddSpine(const std::string& id, const std::string& spineBundleID, const std::string& spineName,
                        Vector2 spinePosition, float spineScale,
                        Callback<IYarnSpineView&> onCompleteAction) = 0;  // hidden
  virtual void AddNPC(const std::string& id, const YarnNPC& yarnNPC, Vector2 position, float scale,
                      Callback<IYarnNPCView&> onCompleteAction) = 0;
  virtual Task FadeLight(Color fadeColour, float fadeTime) = 0;
};

struct IDogInteractionCameraView : virtual IView {
  virtual Task Shake() = 0;
  virtual Task MoveToPosition(Vector2 position, float speed) = 0;         // in so many seconds
  virtual Task Zoom(Vector2 position, float zoomLevel, float timer) = 0;  // the level is half the height that it shows
};

struct IDogInteractionBackgroundView : virtual IView {
  Event<IDogInteractionBackgroundView&> OnLoadingComplete;  // also when the picture couldn't be had

  virtual Task SetBackground(std::string bundleId, std::string spriteName) = 0;
  virtual void SetPosition(Vector2 position) = 0;
};

struct IGodRayView : virtual IView {
  virtual Task PerformGodRay() = 0;
  virtual void SetParent(Object& parent) = 0;
};
