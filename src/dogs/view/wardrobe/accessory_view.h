#pragma once

#include "dogs/view/interfaces/i_accessory_view.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"
#include "ui/popups/popup_base_view.h"

struct IDogView;

// The wardrobe: the dog before a mirror, between two arrows that go through its necks, heads or bodies.
class AccessoryView : public PopupBaseView, public virtual IAccessoryView {
 public:
  enum class SkinType : int32_t { Neck, Head, Body };
  void OnSortTypeRequested(SkinType type);

  void SetUpDogCanvas(DogModel& dog) override;
  void UpdateViewSkin() override;
  void ChangeItemNumber(std::string_view text) override { _itemNumber->SetText(text); }

  void Initialise(Container& container) override;
  void OnStart() override { OnSortTypeRequested(SkinType::Neck); }

 private:
  Handle<Object> _dogDisplay;
  Handle<ClipPlayer> _changeAnimation;
  Handle<Label> _title, _itemNumber;
  Handle<ButtonView> _randomiseButton, _nextButton, _previousButton, _guidanceButton;
  Handle<ButtonView> _neckButton, _headButton, _bodyButton;  // the chosen one shows its own Image and its "Outline"

  Handle<IDogView> _dogView;
  DESCRIBE_MORE(PopupBaseView, _dogDisplay, _changeAnimation, _title, _itemNumber, _randomiseButton, _nextButton,
                _previousButton, _guidanceButton, _neckButton, _headButton, _bodyButton)
};
