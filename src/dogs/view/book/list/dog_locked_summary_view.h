#pragma once
#include <string>

#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/widgets/progress_bar.h"
#include "ui/elements/localised_text.h"
#include "ui/widgets/stub_factory.h"

class DogModel;

// The place of a dog that is still to come: empty, or with its shadow and how far the dog who knows it has got.
class DogLockedSummaryView : public Component {
 public:
  using Factory = StubFactory<DogLockedSummaryView>;

  void SetXpToUnlock(const DogModel& dog, const std::string& dogToUnlock, int32_t chapterUnlcokedAt);

 private:
  void CalcualteLoyaltyRequirements(const DogModel& dog, int32_t chapterUnlcokedAt);
  static int32_t CalculateTotalLoyalty(const DogModel& dog);

  Handle<Object> _lockedImage, _xpToUnlock;
  Handle<Image> _dogIcon, _dogToUnlockIcon;
  Handle<Label> _xpDisplay;
  Handle<LocalisedText> _description;
  Handle<ProgressBar> _xpSlider;
  DESCRIBE(_lockedImage, _xpToUnlock, _dogIcon, _dogToUnlockIcon, _xpDisplay, _description, _xpSlider)
};
