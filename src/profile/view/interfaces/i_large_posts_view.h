#pragma once
#include <string_view>

#include "engine/core/run/callback.h"
#include "engine/core/values/values.h"
#include "profile/model/story_element.h"
#include "ui/i_view.h"

struct ILargePostsView : virtual IView, virtual ICloseRequester {
  Event<bool> OnNextRequested;  // false: the previous one
  Event<> OnWritePostRequested;

  virtual void SetShareCallback(Callback<> onShared, Callback<> onFailed) = 0;
  virtual void ShowPost(const StoryElement& story) = 0;
  virtual void AniShowPost(Vector3 from) = 0;  // the card grows out of this place of the world
  virtual void ShowNext(bool show) = 0;
  virtual void ShowPrevious(bool show) = 0;
  virtual void HideShareButton() = 0;  // says that the post has been shared
  virtual void DisplayFailedToShare(std::string_view info) = 0;
  virtual void AniClosePost(Callback<> callback) = 0;  // and goes back there
};
