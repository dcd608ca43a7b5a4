#pragma once
#include "dogs/model/fav_unlock_stages.h"
#include "engine/core/run/event.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/touch/touch.h"
#include "ui/elements/localised_text.h"

// One thing that a dog likes, as a stamp in its profile: locked, wrapped, or there to be seen.
class WoofBookFavoriteDisplay : public Component, public IClickHandler {
 public:
  Event<> OnClicked;
  Actions OnDisplayedEvent;

  void SetLocked(UnlockStages status);
  void UpdateLockedState(UnlockStages status);  // of one that is in sight: being displayed counts twice
  void SetMainImage(SpriteRef sprite);
  void SetName(std::string_view key) { _name->SetKeyAndUpdate(key); }

 private:
  void OnClick(Touch&) override { OnClicked(); }

  Handle<Image> _mainImage;
  Handle<LocalisedText> _name;
  Handle<Object> _lockedDisplay, _unlockedDisplay, _hiddenDisplay;
  DESCRIBE(_mainImage, _name, _lockedDisplay, _unlockedDisplay, _hiddenDisplay, OnDisplayedEvent)
};
