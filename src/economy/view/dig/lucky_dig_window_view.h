#pragma once
#include <vector>

#include "dogs/view/interfaces/i_dog_view.h"
#include "economy/view/dig/dig_spot.h"
#include "economy/view/interfaces/i_lucky_dig_views.h"
#include "ui/elements/localised_text.h"
#include "ui/popups/popup_base_view.h"
#include "ui/theme/ui_configured_text.h"

class TimeManager;
struct IAudioInterface;

// The garden in which one of the player's dogs sniffs about and digs. The dog walks in the canvas's own units, so a
// dig looks the same wherever the sanctuary's camera stands.
class LuckyDigWindowView : public PopupBaseView, public virtual ILuckyDigWindowView {
 public:
  void SetupUI(bool nextDigFree, int32_t digsRemaining, int32_t hcCost) override;
  void SetupDigMound(int32_t index, const RewardBundleItem& item) override { SpotAt(index).ShowReward(item); }
  void StartDigSequenceForIndex(int32_t realIndex) override;
  Vector3 GetCurrentDigSpotPosition() const override { return _currentDigSpot->RewardFeedbackTarget->Position(); }

  void Initialise(Container& container) override;
  void OnCreate() override;
  void OnStart() override { Start(MoveIn()); }
  void OnUpdate() override;

 private:
  enum class UIState : int32_t { FreeDig, PaidDig, NoDig, Hidden };

  void CreateDog();
  Task MoveIn();
  void SetupUIForState(UIState state);
  void ShowBubbles(bool areShown);
  Task RunDigSequence();
  Task RunFakeOut();
  Task RunSniffAnimation();
  Task RunDigAnimation();
  Task SendDogToPoint(Vector2 end);
  Vector2 PlaceOf(const Object& object) const;  // as the dog's anchor would have it
  void Loop(DogAnimations animation) { _dogView->SetAnimation(animation, true, false); }
  DigSpot& SpotAt(int32_t index) const;

  Handle<ButtonView> FreeDigButton, HCDigButton;
  Handle<Object> UIParent, PaidDigParent, NoDigsParent, DogStartPosition, DogAnchor;
  std::vector<Handle<DigSpot>> DigSpots;
  Handle<LocalisedText> BodyText, DigsRemainingLocalisedText, PaidResetsInText, NoDigsResetsInText;
  Handle<UIConfiguredGraphic> DigsRemainingTextColour;
  Handle<Label> HCCostText;

  Maybe<TimeManager> _timeManager;
  Maybe<IAudioInterface> _audioInterface;
  Handle<IDogView> _dogView;
  Handle<DigSpot> _currentDigSpot;
  float _textTimer = 2;  // the first frame sets the texts
  DESCRIBE_MORE(PopupBaseView, FreeDigButton, HCDigButton, UIParent, PaidDigParent, NoDigsParent, DogStartPosition,
                DogAnchor, DigSpots, BodyText, DigsRemainingLocalisedText, PaidResetsInText, NoDigsResetsInText,
                DigsRemainingTextColour, HCCostText)
};
