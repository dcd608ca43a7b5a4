#pragma once
#include <cstdint>
#include <string>
#include <string_view>

#include "tutorial/model/i_guidable_object.h"
#include "tutorial/view/interfaces/i_guidance_text_ui_view.h"
#include "ui/i_hud_panel_close_view.h"

class DogModel;

// The dog book's list. Cards stand in the order in which they are added.
struct IWoofBookSelectView : virtual IHUDPanelCloseView, virtual ICloseRequester, virtual IGuidanceRequester {
  Event<> OnVisitorsTabSelected;
  Event<DogModel&> OnFriendshipRequested, OnWardrobeRequested, OnDetailRequested;

  virtual void AddDog(DogModel& dog) = 0;  // once for each
  virtual void AddLockedDog() = 0;         // of whom nothing is known
  virtual void AddLockedDog(const DogModel& dog, const std::string& dogToUnlock, int32_t chapterUnlcokedAt) = 0;
  virtual Handle<IGuidableObject> GetDogView(std::string_view dogID) const = 0;  // its card, if it has one
};
