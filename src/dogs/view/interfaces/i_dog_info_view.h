#pragma once
#include "engine/core/run/callback.h"
#include "ui/i_view.h"

class DogModel;
class Object;
class RectTransform;

// The card that tells how one dog is doing. It asks to be closed when the dog has walked out of sight.
struct IDogInfoView : virtual IView, virtual ICloseRequester {
  Event<DogModel&> OnWardrobeRequested, OnDetailsRequested, OnFriendshipRequested;

  virtual void DisplayInfomation(Handle<DogModel> dog) = 0;  // nothing happens for none, or for the one that it shows
  virtual void KeepClearOf(Handle<Object> dogsFeet,
                           Handle<RectTransform> wish) = 0;         // the wish is inactive without one
  virtual void Close(Callback<Handle<IDogInfoView>> callback) = 0;  // it unloads its own scene, and answers after that
};
