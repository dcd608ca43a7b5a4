/*
 * Shows the parts of the score and the outcome, but holds the bar at 0 until the bridge's event
 * gives it the real score. The next button starts to listen half a second after creation and stops
 * at its first tap.
 */
#include "livestream/view/summary/live_stream_summary_panel_view.h"

#include "content/texts/shown_number.h"

void LiveStreamSummaryPanelView::OnCreate() {
  _bridge->FiredEvent.Add([this] { _scoreBar->CurrentScore = _result.Score; });
  Start(HookNextButton());
}

// A finger that was still busy with the dogs mustn't skip the panel.
Task LiveStreamSummaryPanelView::HookNextButton() {
  co_await Seconds(0.5);
  _nextButton->OnButtonTap.Add<&LiveStreamSummaryPanelView::HandleNext>(*this);
}

void LiveStreamSummaryPanelView::HandleNext(IButtonView&) {
  // Cleared before the event goes out, so a second tap can't advance the column again.
  _nextButton->ClearListeners();
  OnNextRequested();
}

void LiveStreamSummaryPanelView::SetParams(const LiveStreamResult& result) {
  _result = result;
  const auto show = [](Label& label, float points) { label.SetText("+" + ShownNumber(RoundToInt(points))); };
  show(*_sanctuaryScoreText, result.PowerLevelScore);
  show(*_requestsScoreText, result.RequestScore());
  show(*_dogScoreText, result.DogFavScore);
  show(*_comboScoreText, result.ComboScore);
  show(*_favScoreText, result.ViewerFavScore);
  // The event in OnCreate sets the real score later, and the bar then runs up from the start.
  _scoreBar->CurrentScore = 0;
  _scoreBar->SetGoals(result.Instance->Config.Goals);

  const bool isWon = result.Success();
  _title->SetKeyAndUpdate(isWon ? "LS_SUMMARY_COMPLETE" : "LS_SUMMARY_FAILED");
  SetColor(isWon ? _completedColor : _failedColor);
  (isWon ? StreamCompleteDisplayed : StreamFailedDisplayed)();
}
