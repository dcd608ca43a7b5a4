/*
 * Declares a panel that gets its result in one call and plays it back in steps. SetParams fills
 * the texts and keeps the result, the bridge's event then releases the score to the bar, and a tap
 * on the next button ends the panel's part.
 */
#pragma once
#include "livestream/model/play/live_stream_result.h"
#include "livestream/view/play/live_stream_score_bar.h"
#include "ui/buttons/button_view.h"
#include "ui/elements/localised_text.h"
#include "utility/scene/animation_event_bridge.h"

// The summary's first panel: how the stream went, and where its score came from.
class LiveStreamSummaryPanelView : public Component {
 public:
  Event<> OnNextRequested;  // once

  void SetParams(const LiveStreamResult& result);
  // Tints the label that sits on the same object as the title's text, so that object needs both.
  void SetColor(Color color) { _title->Owner().Get<Label>()->Tint = color; }

  void OnCreate() override;

 private:
  Task HookNextButton();
  void HandleNext(IButtonView&);

  Color _completedColor, _failedColor;
  Handle<LocalisedText> _title;
  Handle<LiveStreamScoreBar> _scoreBar;
  Handle<Label> _sanctuaryScoreText, _requestsScoreText, _dogScoreText, _comboScoreText, _favScoreText;
  Handle<ButtonView> _nextButton;
  Handle<AnimationEventBridge> _bridge;  // its event starts the bar
  Actions StreamCompleteDisplayed, StreamFailedDisplayed;

  // A copy, because the bridge's event reads the score after SetParams has returned.
  LiveStreamResult _result;
  DESCRIBE(_completedColor, _failedColor, _title, _scoreBar, _sanctuaryScoreText, _requestsScoreText, _dogScoreText,
           _comboScoreText, _favScoreText, _nextButton, _bridge, StreamCompleteDisplayed, StreamFailedDisplayed)
  CALLABLE(&LiveStreamSummaryPanelView::SetColor)
};
