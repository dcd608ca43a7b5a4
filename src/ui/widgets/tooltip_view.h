/*
 * Declares a tooltip that holds on to its running sequence and its running tween, so that a later
 * call can stop them, and a factory that gives out such tooltips by their interface.
 */
#pragma once
#include <functional>

#include "engine/motion/tween.h"
#include "ui/widgets/placed_view.h"

class Fader;
class Label;

// A few words above a place, with a tail that points at it:
//
//   const auto tooltip = container.Get<ITooltipViewFactory>().CreateTooltipView();
//   tooltip->SetParent(button.GetTransform());
//   tooltip->ShowTooltip(text, 2);
class TooltipView : public PlacedView, public virtual ITooltipView {
 public:
  using Factory = std::function<Handle<TooltipView>()>;

  void ShowTooltip(std::string_view text, float fadeOutDelay) override;
  Task Animate(float fadeOutDelay) override;
  void HideTooltip() override;

  void Initialise(Container& container) override;

 private:
  // Starts the tween and returns at once; the Wait lasts as long as the tween does.
  Wait FadeTo(float alpha);
  void SetAlpha(float alpha);

  // Seconds for one fade: a timed show with a delay of 2 takes about 0.5 + 2 + 0.5 = 3.
  float _fadeDuration = 0.5f;
  Handle<Fader> _textFader, _spriteFader;
  Handle<Label> _tooltipText;
  TaskRun _animation;
  TweenRun _fade;
  DESCRIBE(_fadeDuration)
};

class InGameTooltipViewFactory : public ITooltipViewFactory {
 public:
  explicit InGameTooltipViewFactory(Container& container)
      : _tooltipViewFactory(container.Get<TooltipView::Factory>()) {}
  Handle<ITooltipView> CreateTooltipView() override { return _tooltipViewFactory(); }

 private:
  // Only a reference, so the factory behind it must outlive this object.
  const TooltipView::Factory& _tooltipViewFactory;
};
