#pragma once
#include <vector>

#include "economy/view/currencies/sanctuary_score_view.h"
#include "livestream/view/level_select/info_popup_source.h"
#include "livestream/view/level_select/level_card_view.h"
#include "profile/view/faces/avatar_display_view.h"
#include "ui/elements/localised_text.h"

// The card of the stream that raises the sanctuary's level: whether the dogs are ready for it, and what it opens.
class BossLevelCardView : public LevelCardView {
 public:
  using Factory = StubFactory<BossLevelCardView>;

  void OnCreate() override { AvatarDisplayView->CreateAvatarIfMade(); }
  void OnUpdate() override;

 private:
  struct Source {
    Handle<InfoPopupSource> Src;
    UnlockDisplayTypes DisplayType = UnlockDisplayTypes::None;
    DESCRIBE(Src, DisplayType)
  };

  void ShowStream() override;
  void ShowReadiness();
  void ShowUnlocks();

  Handle<LocalisedText> _title;
  Handle<::AvatarDisplayView> AvatarDisplayView;
  Handle<Image> _backing, _border;
  Handle<Object> _hasScoreImg, _doesntHaveScoreImg, _needsHeartsImg;
  Handle<SanctuaryScoreView> _bossSanctuaryScoreView;
  Color _backingGood, _borderGood, _backingBad, _borderBad;
  std::vector<Source> _sources;
  Handle<InfoPopupSource> _coinCapSrc;

  float _timer = 2;  // for which the border follows the power's bar as that fills
  DESCRIBE_MORE(LevelCardView, _title, AvatarDisplayView, _backing, _border, _hasScoreImg, _doesntHaveScoreImg,
                _needsHeartsImg, _bossSanctuaryScoreView, _backingGood, _borderGood, _backingBad, _borderBad, _sources,
                _coinCapSrc)
};
