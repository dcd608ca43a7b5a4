/*
 * Passes the wardrobe's button taps on as requests and shows the dog that tries things on.
 * SetUpDogCanvas creates the dog's view, which UpdateViewSkin later reloads after a change of
 * skin, so it has to be called first.
 */
#include "dogs/view/wardrobe/accessory_view.h"

#include "content/texts/i_localisation_manager.h"
#include "dogs/model/dog_model.h"
#include "dogs/view/interfaces/i_dog_view_factory.h"
#include "engine/core/data/text.h"

namespace {

// The button's object must carry an Image and have a child named "Outline", as neither is checked.
void ShowChosen(const ButtonView& button, bool isChosen) {
  button.Owner().Get<Image>()->SetEnabled(isChosen);
  button.Owner().Find("Outline")->SetActive(isChosen);
}

}  // namespace

void AccessoryView::Initialise(Container&) {
  _randomiseButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnRandomiseRequested(); });
  _nextButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnNextRequested(true); });
  _previousButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnNextRequested(false); });
  _guidanceButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnGuidanceRequested(); });
  _neckButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnSortTypeRequested(SkinType::Neck); });
  _headButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnSortTypeRequested(SkinType::Head); });
  _bodyButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnSortTypeRequested(SkinType::Body); });
}

void AccessoryView::SetUpDogCanvas(DogModel& dog) {
  const auto& texts = GetContainer().Get<ILocalisationManager>();
  _title->SetText(Format(texts.GetString("WARDROBE_TITLE_FOR"), {texts.GetString(dog.ID)}));
  _dogView = GetContainer().Get<IDogViewFactory>().CreateDogViewCanvas(dog);
  _dogView->SetParent(*_dogDisplay);
  _dogView->SetAnimation(DogAnimations::StandSideHappy, true, false);
}

// Makes the request for the type first and then marks the buttons, so just one of the three looks
// chosen. For Head, OnHeadRequested runs and only _headButton is passed true. OnStart comes
// through here with Neck, so the window opens with a choice already made.
void AccessoryView::OnSortTypeRequested(SkinType type) {
  if (type == SkinType::Neck) OnNeckRequested();
  if (type == SkinType::Head) OnHeadRequested();
  if (type == SkinType::Body) OnBodyRequested();
  ShowChosen(*_neckButton, type == SkinType::Neck);
  ShowChosen(*_headButton, type == SkinType::Head);
  ShowChosen(*_bodyButton, type == SkinType::Body);
}

void AccessoryView::UpdateViewSkin() {
  _dogView->ReloadSkeleton();
  _changeAnimation->PlayFirst();
}
