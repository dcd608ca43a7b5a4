#pragma once
#include <cstdint>

#include "engine/core/run/callback.h"
#include "tutorial/view/interfaces/i_guidance_text_ui_view.h"

class DogModel;

enum class WoofBookTabs : int32_t { Profile, Friendship };

// A dog's own pages in the dog book.
struct IWoofBookDetailView : virtual IView, virtual ICloseRequester, virtual IGuidanceRequester {
  Event<> OnWardrobeButtonPressed;
  Event<> OnFriendshipTabChosen;
  Event<int32_t> OnCollectRewardRequested;  // the chapter's level

  virtual void ParentMoveOut(Callback<> callback) = 0;
  // Without a dog these two turn the page for the one that is shown.
  virtual void ShowDogDetail(Handle<DogModel> dog) = 0;
  virtual void ShowDogFriendship(Handle<DogModel> dog) = 0;
  virtual bool IsFriendshipTab() const = 0;
};

struct IWoofBookDetailPanelFriendship : virtual IView {
  Event<int32_t> OnCollectRewardRequested;
};
