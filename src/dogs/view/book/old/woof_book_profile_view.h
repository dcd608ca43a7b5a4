#pragma once
#include "dogs/view/interfaces/i_woof_book_view.h"
#include "engine/scene/drawing/image.h"

// The profile page of the older dog book. Only its picture follows the dog; its texts are those of the scene.
// Nothing in the game uses it yet.
class WoofBookProfileView : public Component, public virtual IWoofBookProfileView {
 public:
  Handle<DogModel> Dog;

  void ShowProfileWindow() override { Owner().SetActive(true); }
  void HideProfileWindow() override { Owner().SetActive(false); }
  void DisplayDog(Handle<DogModel> dog) override;
  void DestroySelf() override { Owner().Destroy(); }

 private:
  Handle<Image> _profilePicImage;
  DESCRIBE(_profilePicImage)
};
