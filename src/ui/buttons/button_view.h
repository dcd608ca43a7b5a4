#pragma once
#include <string>

#include "ui/buttons/button_view_limited.h"
#include "ui/buttons/i_button_view.h"
#include "ui/i_view.h"

struct IAudioInterface;

// The game's button: the engine's does the looks, this one the taps and their sound.
//
//   <primaryButton name="BakeButton" text="KITCHEN_BAKE"><ButtonView/></primaryButton>
//   _bakeButton->OnButtonTap.Add<&KitchenView::Bake>(*this);
class ButtonView : public ButtonViewLimited, public virtual IButtonView, public virtual IView {
 public:
  std::string ButtonTag;  // for whoever gave it

  void SetVisible(bool activeState) override { Owner().SetActive(activeState); }
  bool GetVisibleState() const override { return Owner().IsActiveSelf(); }
  void SetEnabled(bool isEnabled) override { ButtonViewLimited::SetEnabled(isEnabled); }
  void SetSprite(SpriteRef sprite) override;
  SpriteRef GetSprite() const override;
  void SetChildIconSprite(SpriteRef sprite) override;
  SpriteRef GetIconSprite() const override;
  void SetPosition(const Object& transform) override { Owner().SetPosition(transform.Position()); }
  Object& GetTransform() const override { return Owner(); }
  void DestroySelf() override { Owner().Destroy(); }
  void ClearListeners() { OnButtonTap.Clear(); }

  void Initialise(Container& container) override;

 protected:
  void OnPointerClick() override;

 private:
  Maybe<IAudioInterface> _audioInterface;
  DESCRIBE_MORE(ButtonViewLimited)
};
