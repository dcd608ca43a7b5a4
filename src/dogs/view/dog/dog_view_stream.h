#pragma once
#include "dogs/view/dog/dog_view.h"
#include "dogs/view/needs/dog_favorite_popup_view.h"

// A dog in the live stream. It shows no wishes and takes no taps, and in place of what it gains the pictures of its
// favourites pop out around it. A scene has such dogs when its factory says _dogView="dogViewStream".
class DogViewStream : public DogView {
 public:
  void PlayCrit(const std::vector<FavoriteMapItem>& crit) override { _popupView->ProcessCrits(crit); }

 protected:
  void OnPointerClick() override {}
  void CheckBubbleDisplayState() override {}
  void SetBubbleShow(const Handle<Object>&) override {}
  void PlayAffectionValueTextAnimation(float, const std::vector<FavoriteMapItem>&) override {}

 private:
  Handle<DogFavoritePopupView> _popupView;
  DESCRIBE_MORE(DogView, _popupView)
};
