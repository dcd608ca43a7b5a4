/*
 * Replaces the currency displays for logic that needs only their numbers. The first class stores a
 * value that its setters overwrite and ScoreValue reads back. The others ignore what they are
 * told, and getters that would hand out an object or a view throw.
 */
#pragma once
#include "economy/view/interfaces/i_score_view.h"
#include "engine/core/log/errors.h"

// Holds the score that it was last given, without counting up and without a cap.
class ScoreViewMock : public Tracked, public virtual IScoreView {
 public:
  void SetScoreImmediate(int32_t score) override { _score = score; }
  // The second number has no effect: (120, 100) reads back as 120.
  void SetScoreImmediate(int32_t score, int32_t) override { _score = score; }
  void UpdateScore(std::string_view, int32_t score) override { _score = score; }
  void UpdateScore(std::string_view, int32_t score, int32_t) override { _score = score; }
  // Going from 10 to 25 stores 25 at once; the starting value is dropped.
  void UpdateScore(std::string_view, int32_t, int32_t to, Vector3) override { _score = to; }
  void UpdateScore(std::string_view, int32_t, int32_t to, int32_t, Vector3) override { _score = to; }
  void ShowFullDisplay(Vector3) override {}

  int32_t ScoreValue() const override { return _score; }
  Object& GetTransform() const override { throw NotImplementedError(__func__); }
  Object& GetSelfTransform() const override { throw NotImplementedError(__func__); }

 private:
  int32_t _score = 0;
};

class SanctuaryScoreViewMock : public Tracked, public virtual ISanctuaryScoreView {
 public:
  // Lets a caller raise the view's event by hand, as nothing else in this class does.
  void TriggerSanctuaryScreenRequest() { OnLiveStreamRequested(); }

  void SetScoreImmediate(float, float, float) override {}
  void SetScore(float) override {}
};

class MainCurrenciesViewMock : public Tracked, public virtual IMainCurrenciesView {
 public:
  // Throws rather than returning null, so a caller that needs the view stops here and not later at
  // an empty handle.
  Handle<IScoreView> GetHCView() const override { throw NotImplementedError(__func__); }
  Handle<IScoreView> GetSCView() const override { throw NotImplementedError(__func__); }
  Handle<ISanctuaryScoreView> GetSanctuaryView() const override { throw NotImplementedError(__func__); }
  void CheckBubbleWithUI(std::string_view, const RectTransform&) override {}
};
