#pragma once
#include "engine/core/run/event.h"
#include "engine/scene/files/references.h"

// A button as controllers see it.
struct IButtonView {
  virtual ~IButtonView() = default;

  Event<IButtonView&> OnButtonTap;  // a tap that passed the debounce

  virtual void SetVisible(bool activeState) = 0;
  virtual bool GetVisibleState() const = 0;
  virtual void SetEnabled(bool isEnabled) = 0;

  virtual void SetSprite(SpriteRef sprite) = 0;
  virtual SpriteRef GetSprite() const = 0;
  virtual void SetChildIconSprite(SpriteRef sprite) = 0;  // of the child "Icon"
  virtual SpriteRef GetIconSprite() const = 0;

  virtual void SetPosition(const Object& transform) = 0;  // where that one is
  virtual Object& GetTransform() const = 0;
};

struct IButtonViewSelectable : virtual IButtonView {
  virtual void SetSelected(bool isSelected) = 0;
};
