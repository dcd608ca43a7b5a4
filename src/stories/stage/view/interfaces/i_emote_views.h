#pragma once
#include <string>

#include "engine/core/run/callback.h"
#include "engine/core/run/task.h"
#include "engine/core/values/values.h"
#include "ui/i_view.h"

class Object;

// A heart, a question mark or the like over somebody's head. Its scale is 0 until it plays, and then 100.
struct IEmoteView : virtual IView {
  Event<bool> EmoteLoaded;  // whether it has its skeleton

  virtual void LoadEmote() = 0;
  virtual Task PlayEmote(std::string animationID, bool loop, bool flip) = 0;  // one round, or until it is gone
  virtual bool IsLooping() const = 0;
  virtual void SetParent(Object& parent) = 0;
  virtual void SetPosition(Vector2 position) = 0;
  virtual const std::string& GetEmoteID() const = 0;
  virtual void Flip() = 0;
  virtual Task Scale(float scaleSize, float time) = 0;
  virtual Vector2 GetScale() const = 0;
};

// All emotes of the stage. Of several with one ID the oldest is meant.
struct IEmoteHolderView : virtual IView {
  // Lasts one round, after which only a looping one stays.
  virtual Task PlayEmote(std::string emoteID, Vector2 position, std::string animationID, bool loop,
                         Callback<> onLoadCompleted) = 0;
  virtual void StopEmote(const std::string& emoteID) = 0;
  virtual void FlipEmote(const std::string& emoteID) = 0;
  virtual Task ScaleEmote(std::string emoteID, float scaleSize, float time) = 0;
};
