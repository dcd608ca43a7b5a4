/*
 * Moves the loading screen between closed and open as a task over several frames, and drives the
 * download bar from the events of the asset bundles. ShowUI stores the wanted state and the
 * callback, Fade moves the iris frame by frame, and FinishFade sets the exact end state and
 * reports it.
 */
#include "app/startup/view/loading_ui_view.h"

#include <algorithm>

#include "content/bundles/asset_bundle_manager.h"
#include "engine/core/run/clock.h"
#include "engine/core/run/frame.h"
#include "engine/scene/objects/object.h"
#include "engine/scene/touch/touch.h"

void LoadingUIView::Initialise(Container& container) {
  auto& bundles = container.Get<AssetBundleManager>();
  bundles.OnDownloadAsset.Add(*this, [this, &bundles](bool) {
    if (!bundles.IsDownloading()) _download->Owner().SetActive(false);
  });
  bundles.OnDownloadAssetProgress.Add(*this, [this](float share) {
    _download->SetValue(share);
    _download->Owner().SetActive(true);
  });
}

// Whoever is on the way to another scene can't be asked whether to leave.
void LoadingUIView::OnCreate() {
  Frame::Add(Step::Input, *this, [this] {
    if (_content->IsActive()) Touches::UseUp("Escape");
  });
}

void LoadingUIView::ShowUI(bool isVisible, bool immediate, Callback<> onFadeComplete, float delay) {
  // The old fade is brought to its end first, while the old state and callback are still stored,
  // so its caller gets an answer too.
  if (_fade.IsRunning()) {
    _fade.Stop();
    FinishFade();
  }
  const bool isThere = std::exchange(_shouldBeVisible, isVisible) == isVisible;
  _onFadeComplete = std::move(onFadeComplete);
  if (immediate || isThere) return FinishFade();
  if (isVisible) SetFeedbackText("LOADING");  // what it said last was about the scene that is left now
  _fade = Start(Fade(delay));
}

Task LoadingUIView::Fade(float delay) {
  _content->SetActive(true);
  const double start = Clock::Time();
  // After 0.125 s of the 0.5 s the share is 0.25: the openness is 0.75 while closing and 0.25
  // while opening.
  for (float share = 0; share < 1; share = static_cast<float>(Clock::Time() - start) / FADETIME) {
    SetOpenness(_shouldBeVisible ? 1 - share : share);
    co_await NextFrame();
  }
  SetOpenness(_shouldBeVisible ? 0 : 1);
  if (delay > 0) co_await Seconds(delay);
  FinishFade();
}

void LoadingUIView::FinishFade() {
  _content->SetActive(_shouldBeVisible);
  SetOpenness(_shouldBeVisible ? 0 : 1);
  // The member is emptied before the call, so that a callback which calls ShowUI again doesn't
  // lose the new one it stores.
  std::exchange(_onFadeComplete, {})();
}

void LoadingUIView::SetOpenness(float openness) {
  _iris->Openness = openness;
  // The words are gone once a quarter is open: an openness of 0.125 gives 0.5, and 0.25 or more
  // gives 0.
  _words->Alpha = std::max(0.f, 1 - 4 * openness);
  _rush.reset();
  if (openness == 0) _rush.emplace();
}

void LoadingUIView::SetOpacity(float opacity) { _content->GetOrAdd<AlphaGroup>().Alpha = opacity; }

void LoadingUIView::SetFeedbackText(std::string_view key, std::vector<FormatValue> args) {
  _feedbackText->SetKeyAndUpdate(key, std::move(args));
}
