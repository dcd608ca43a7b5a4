#pragma once
#include <string>

#include "tutorial/model/i_guidable_object.h"
#include "ui/buttons/button_view_limited.h"
#include "ui/buttons/i_button_view.h"
#include "ui/i_view.h"

class TextButtonView;
struct IAudioInterface;

// The game's button: the engine's does the looks, this one the taps and their sound.
//
//   <primaryButton name="BakeButton" text="KITCHEN_BAKE"><ButtonView/></primaryButton>
//   _bakeButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnBakeRecipeRequested(); });
class ButtonView : public ButtonViewLimited, public virtual IButtonView, public virtual IView, public IGuidableObject {
 public:
  // Buttons made by code: _buttons.CreateTextButton("SHOP_BUY", *_row).OnButtonTap.Add(...).
  class Factory {
   public:
    enum class Wording { Key, AsGiven };
    explicit Factory(Template textButton) : _textButton(std::move(textButton)) {}
    TextButtonView& CreateTextButton(const std::string& text, Object& parent, Wording wording = Wording::Key) const;

   private:
    Template _textButton;
  };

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
  Handle<IGuidanceTargetCore> GetGuidanceTarget() const override;  // the one that is named, else the one beside it
  void ClearListeners() { OnButtonTap.Clear(); }

  void Initialise(Container& container) override;

 protected:
  void OnPointerClick() override;

 private:
  Maybe<IAudioInterface> _audioInterface;
  Handle<Object> _guidanceTarget;
  DESCRIBE_MORE(ButtonViewLimited, _guidanceTarget)
};
