/*
 * Declares how an older dog book is driven: a window that hands out its buttons, a profile, a
 * gallery, and single photos in it. The profile and the gallery are shown, hidden and given their
 * dog separately, so choosing a dog does not by itself ask for a window to open. In the gallery
 * the order matters: the dog is set first, then the photos are created, each with its index.
 */
#pragma once
#include <cstdint>

#include "engine/core/run/task.h"
#include "engine/scene/files/references.h"
#include "ui/buttons/i_button_view.h"
#include "ui/i_view.h"

class DogModel;

// The older dog book: one window with a profile and a gallery.

struct IWoofBookView : virtual IView, virtual ICloseRequester {
  virtual IButtonView& ProfileButton() const = 0;
  virtual IButtonView& NextPageButton() const = 0;
  virtual IButtonView& GalleryButton() const = 0;
  virtual IButtonView& PreviousPageButton() const = 0;
};

struct IWoofBookProfileView : virtual IView {
  virtual void ShowProfileWindow() = 0;
  virtual void HideProfileWindow() = 0;
  virtual void DisplayDog(Handle<DogModel> dog) = 0;
};

struct IWoofBookGalleryView : virtual IView {
  virtual void ShowGalleryWindow() = 0;
  virtual void HideGalleryWindow() = 0;
  virtual void CreateGalleryPhoto(SpriteRef sprite, int32_t index) = 0;  // after SetDog
  virtual void RemovePhotos() = 0;
  virtual void SetDog(Handle<DogModel> dogModel) = 0;
};

struct IGalleryPhotoView : virtual IView {
  Event<> StoryUnlocked;

  virtual void SetParent(Object& parent) = 0;
  virtual void SetIndex(int32_t index) = 0;
  virtual Task ShowUnlockAnimation(bool performUnlock) = 0;  // waits for a tap, then lets the photo appear
  virtual void LockElement(bool lockElement) = 0;
};
