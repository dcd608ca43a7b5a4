#pragma once
#include "engine/core/run/event.h"
#include "engine/scene/drawing/graphic.h"
#include "engine/scene/files/references.h"
#include "engine/scene/touch/touch.h"

// Something to press. Its parts go down with the finger; its picture and shade follow its state.
//
//   _nextButton->Clicked.Add<&Carousel::HandleNextClicked>(*this);
//   <Button Pressed="btn-primary-pressed" Off="btn-primary-off" OnClick="ItemInfoView.Close"/>
class Button : public Component,
               public ITouchable,
               public IPressHandler,
               public IClickHandler,
               public IHoverHandler,
               public ISelectHandler {
 public:
  enum class State : int32_t { Normal, Hovered, Pressed, Selected, Off };

  Event<> Clicked;

  // Pictures for the image on its object; without one the image gets the state's shade.
  SpriteRef Hovered, Pressed, Selected, Off;
  Color NormalShade, HoveredShade, PressedShade{0.9f, 0.9f, 0.9f, 1}, SelectedShade, OffShade{0.8f, 0.8f, 0.8f, 1};
  float FadeTime = 0.08f;
  float Depth = 7;  // how far it goes down

  bool IsUsable() const { return _isUsable; }
  void SetUsable(bool isUsable);  // or it is grey and takes no clicks
  void SetSelected(bool isSelected);
  void Click();  // as if it were clicked, unless it is off
  State GetState() const;
  const Color& ShadeOf(State state) const;

  bool IsTouchedAt(Vector2 world) const override;  // a small one also takes touches right beside it
  void OnEnable() override;
  void OnDisable() override;
  void OnUpdate() override;

 protected:
  virtual void ShowState(State state, bool isInstant);

 private:
  void OnPress(Touch& touch) override;
  void OnRelease(Touch& touch) override;
  void OnClick(Touch& touch) override;
  void OnEnter(Touch& touch) override;
  void OnLeave(Touch& touch) override;
  void OnSelect() override { SetSelected(true); }
  void OnDeselect() override { SetSelected(false); }
  const SpriteRef& PictureOf(State state) const;
  void UpdateState(bool isInstant = false);
  void ShowDepth(float depth, float scale);

  Actions _onClick;
  State _shown = State::Normal;
  bool _isUsable = true, _isSelected = false, _isUnderFinger = false, _isPressed = false;
  struct {
    float depth = 0, from = 0, time = 0;
    bool isRunning = false;
  } _motion;
  DESCRIBE_AS("OnClick", _onClick, "IsUsable", _isUsable, "Hovered", Hovered, "Pressed", Pressed, "Selected", Selected,
              "Off", Off, "NormalShade", NormalShade, "HoveredShade", HoveredShade, "PressedShade", PressedShade,
              "SelectedShade", SelectedShade, "OffShade", OffShade, "FadeTime", FadeTime, "Depth", Depth)
  CALLABLE(&Button::SetUsable, &Button::SetSelected, &Button::Click)
};
