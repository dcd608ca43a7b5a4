#pragma once
#include <string_view>
#include <vector>

#include "dogs/view/interfaces/i_dog_view.h"

class RectTransform;
struct FavoriteMapItem;

// How a dog in the world answers the player: its bubble, its sounds, and what shows that it liked something.
struct IDogViewInteract : virtual IDogView {
  Event<> OnMoveToDogRequested;  // its bubble was tapped at the screen's edge

  virtual void SetTouchable(bool isTouchable) = 0;  // when not, touches pass through the dog and its bubble
  virtual Vector3 GetInteractPos() const = 0;       // where items are held out to it

  virtual bool HideBubble() const = 0;
  virtual void SetHideBubble(bool hideBubble) = 0;
  virtual Handle<RectTransform> GetThoughtBubble() const = 0;
  virtual Handle<RectTransform> GetAffectionUIRect() = 0;

  virtual void FocusDog() = 0;                            // no new wish is shown until UnFocus
  virtual void ZoomToDog(Callback<> onZoomComplete) = 0;  // these two call back at once; the camera stays
  virtual void UnFocus(Callback<> onZoomComplete) = 0;
  virtual void UpdateTimer(std::string_view timeString) = 0;

  virtual void RunShortAudio(DogAnimations animation) = 0;
  virtual void PlayEmoteAt(std::string_view emoteName) = 0;  // "Nothanks", "Dislike", "Happy_1" to "Happy_3"
  virtual void PlayPettingTutorial() = 0;
  virtual void SetDuringPettingParticlesRate(float rate) = 0;  // a second; none at 0
  virtual void ShowStroke(float share, float seconds) = 0;     // a hand that fills; it stays so long
  virtual void PlayAffectionGainParticles(float strength) = 0;
  virtual void PlayCrit(const std::vector<FavoriteMapItem>& crit) = 0;
  virtual void PlayLoyaltyCollectionAnimation(float from, float to, float max) = 0;
  virtual void ForcePlayItemDisplay(const InventoryItem& item) = 0;  // before the model knows of the toy
};
