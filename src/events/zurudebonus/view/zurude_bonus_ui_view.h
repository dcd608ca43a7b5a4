#pragma once
#include "engine/motion/tween.h"
#include "engine/scene/widgets/scroll_area.h"
#include "ui/popups/popup_base_view.h"
#include "ui/widgets/segmented_progress_bar.h"

struct IProvideEventCurrency;

// The window of the bonus weekend. A bar climbs beside the rungs, an equal stretch for each whatever its price.
class ZurudeBonusUIView : public PopupBaseView {
 public:
  void OnCreate() override;

 private:
  void DivideBar();
  Task Introduce();
  void ScrollToHandle(float seconds);
  void MoveBarToPoints();

  Handle<SegmentedProgressBar> _progressBar;  // turned upright
  Handle<Object> _handle, _bottomAnchor;
  Handle<ScrollArea> _scrollView;  // its content stands on the viewport's lower edge
  Handle<Object> _emptyNote;
  float _rungHeight = 200;

  Maybe<IProvideEventCurrency> _currency;
  TweenRun _barMotion;
  DESCRIBE_MORE(PopupBaseView, _progressBar, _handle, _bottomAnchor, _scrollView, _emptyNote, _rungHeight)
};
