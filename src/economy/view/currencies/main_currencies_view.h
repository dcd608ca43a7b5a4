/*
 * Gives out each score block behind its interface, while it holds them as concrete views and
 * passes a noted bubble on to all three, since each block keeps its own record of bubbles and
 * judges for itself whether it is covered.
 */
#pragma once
#include "economy/view/currencies/sanctuary_score_view.h"
#include "economy/view/currencies/score_ui_view.h"

// The three blocks at the top of the sanctuary: level, coins and gems.
class MainCurrenciesView : public Component, public virtual IMainCurrenciesView {
 public:
  Handle<IScoreView> GetHCView() const override { return _hcView; }
  Handle<IScoreView> GetSCView() const override { return _scView; }
  Handle<ISanctuaryScoreView> GetSanctuaryView() const override { return _sanctuaryView; }
  void CheckBubbleWithUI(std::string_view dogID, const RectTransform& bubble) override {
    _sanctuaryView->CheckBubbleWithUI(dogID, bubble);
    _hcView->CheckBubbleWithUI(dogID, bubble);
    _scView->CheckBubbleWithUI(dogID, bubble);
  }

 private:
  Handle<SanctuaryScoreView> _sanctuaryView;
  Handle<ScoreUIView> _hcView, _scView;
  DESCRIBE(_sanctuaryView, _hcView, _scView)
};
