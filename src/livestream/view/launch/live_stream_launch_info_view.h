#pragma once
#include <string>
#include <vector>

#include "engine/core/run/event.h"
#include "engine/scene/drawing/image.h"
#include "livestream/model/levels/live_stream_data_instance.h"
#include "ui/elements/localised_text.h"

// The top of the launch screen: who is on air and who is watching, in the colours of how the stream stands.
class LiveStreamLaunchInfoView : public Component {
 public:
  Event<> DoesntHaveDogsRequired;  // during SetUp

  void SetUp(const LiveStreamDataInstance& instance);
  void SetItemSelection(const InventoryItem& item);  // everybody shows what they think of it
  void SetRecommendedScore(bool isEnabled) { _scorePanel->SetActive(isEnabled); }

 private:
  bool ShowDogs(const std::vector<std::string>& dogIDs);  // whether all of them live here
  void ShowViewers(const std::vector<LiveStreamCharacterRef>& viewers);
  bool HasRecommendedPower() const;
  void ShowVerdict(std::string_view textKey, Color backing, Color border, Color text);

  Handle<Image> _infoBacking, _infoBorder;
  Handle<LocalisedText> _infoText;
  Handle<Object> _scorePanel, _followersPanel, _dogsPanel;
  Color _grindBacking, _grindBorder, _bossLevelBackingGood, _bossLevelBorderGood, _bossLevelBackingBad,
      _bossLevelBorderBad, _powerLevelBad;
  Template _npcDisplay;
  DESCRIBE(_infoBacking, _infoBorder, _infoText, _scorePanel, _followersPanel, _dogsPanel, _grindBacking, _grindBorder,
           _bossLevelBackingGood, _bossLevelBorderGood, _bossLevelBackingBad, _bossLevelBorderBad, _powerLevelBad,
           _npcDisplay)
  CALLABLE(&LiveStreamLaunchInfoView::SetRecommendedScore)
};
