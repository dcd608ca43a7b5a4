/*
 * Shows one dog's heart and redraws all of it when the dog's LevelXP or StoryInteractionAvailable
 * changes. SetDog has to come before UpdateDisplay, which reads the dog directly.
 */
#include "dogs/view/loyalty/static_dog_loyalty_view.h"

#include "content/texts/shown_number.h"
#include "dogs/model/dog_model.h"

void StaticDogLoyaltyView::SetDog(DogModel& dog) {
  // Without this, the previous dog's changes would go on redrawing the view.
  if (_dogModel) {
    _dogModel->LevelXP.OnValueUpdated.Remove<&StaticDogLoyaltyView::HandleXPChanged>(*this);
    _dogModel->StoryInteractionAvailable.OnValueUpdated.Remove<&StaticDogLoyaltyView::HandleStoryChanged>(*this);
  }
  _dogModel = &dog;
  dog.LevelXP.OnValueUpdated.Add<&StaticDogLoyaltyView::HandleXPChanged>(*this);
  dog.StoryInteractionAvailable.OnValueUpdated.Add<&StaticDogLoyaltyView::HandleStoryChanged>(*this);
  UpdateDisplay();
}

void StaticDogLoyaltyView::UpdateDisplay() {
  // One entry is not counted: four completed yarns show 3.
  HeartText->SetText(ShownNumber(std::ssize(_dogModel->CompletedQuestYarns) - 1));
  HeartFill->SetAmount(_dogModel->HeartFill());
  LoyaltyFullImage->Owner().SetActive(_dogModel->StoryInteractionAvailable);
}
