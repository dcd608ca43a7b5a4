#pragma once
#include <cstdint>
#include <string>

#include "engine/core/run/callback.h"
#include "engine/core/run/task.h"
#include "engine/core/values/values.h"
#include "ui/i_view.h"

class Object;
struct YarnNPC;

// What a story puts on the stage under a name of its own. Places are the stage's, and `speed` is in seconds. A flip
// lasts whatever the scale.
struct IYarnActorView : virtual IView {
  std::string ID;

  virtual void SetParent(Object& parent) = 0;
  virtual Task SetPosition(Vector2 position, float speed) = 0;
  virtual Task SetScale(float scale, float speed) = 0;
};

struct IYarnSpriteView : virtual IYarnActorView {
  virtual Task SetAlpha(float alpha, float speed) = 0;
  virtual void FlipSprite() = 0;
  virtual void OrderSprite(int32_t order) = 0;
  virtual void SetSpriteMaterial(const std::string& bundleID, const std::string& materialID) = 0;
};

struct IYarnSpineView : virtual IYarnActorView {
  virtual void SetSkin(const std::string& skinID) = 0;
  virtual Task SetPositionScale(Vector2 position, float scale, float speed) = 0;
  virtual float SetAnimation(const std::string& animationName, bool loop) = 0;  // the seconds of one round, or 0
  virtual void FlipSpine() = 0;
  virtual void OrderSpine(const std::string& spineOrder) = 0;
  virtual void SetActive(bool active) = 0;
};

struct IYarnNPCView : virtual IYarnActorView {
  virtual void OrderNPC(int32_t order) = 0;  // the face takes the next one
  virtual void SetPose(const YarnNPC& yarnNPC, Callback<> onLoadedCallback) = 0;
  virtual Task ScaleNPC(float scale, float time) = 0;  // slows down at the end
  virtual void FlipNPC() = 0;
};

// Where the actors of one kind lie in the scene.
struct IYarnHolderView : virtual IView {
  virtual Object& GetTransform() const = 0;
};
struct IYarnSpriteHolderView : virtual IYarnHolderView {};
struct IYarnSpineHolderView : virtual IYarnHolderView {};
struct IYarnNPCHolderView : virtual IYarnHolderView {};
