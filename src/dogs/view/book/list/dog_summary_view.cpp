/*
 * Fills a dog's card and turns its taps into requests that carry the dog. ShowDog sets what stays
 * the same while the card stands; OnUpdate follows the model for the wardrobe button and the
 * badges. Before ShowDog there is no model, and both updates and taps do nothing.
 */
#include "dogs/view/book/list/dog_summary_view.h"

#include "content/bundles/asset_bundle_manager.h"
#include "dogs/model/dog_model.h"
#include "dogs/view/book/book_pictures.h"

void DogSummaryView::Initialise(Container&) {
  _friendshipButton->OnButtonTap.Add(*this, [this](IButtonView&) { Request(OnFriendshipRequested); });
  _wardrobeButton->OnButtonTap.Add(*this, [this](IButtonView&) { Request(OnWardrobeRequested); });
  // The photo is a second way to the details, beside their own button.
  for (const auto& button : {_detailButton, _photo->Get<ButtonView>()})
    button->OnButtonTap.Add(*this, [this](IButtonView&) {
      Request(OnDetailRequested);
      _detailBadgeIcon->ToggleVisible(false);
    });
}

void DogSummaryView::ShowDog(DogModel& dog) {
  _dogModel = &dog;
  Owner().Name = dog.ID;
  _nameText->SetKeyAndUpdate(dog.ID);
  _loyaltyDisplay->SetDog(dog);
  LoadPicture(GetContainer().Get<AssetBundleManager>(), dog.ID, dog.Description->Icon, _dogPortrait);
  // Mounts go round by place: with three of them, the card at index 3 gets the first again. The
  // check keeps the modulo from dividing by zero.
  if (!_mounts.empty()) ShowMount(_mounts[Owner().SiblingIndex() % _mounts.size()]);

  _wardrobeButton->Owner()
      .Get<GuidanceTarget>()
      ->OverrideID(GuidanceTargetID(GuidanceTargetName::WOOFBOOK_WARDROBE, dog.ID))
      .Register();
  _detailBadgeIcon->ToggleVisible(dog.UnlocksPending());
}

// What they stand for comes and goes while the list lies below.
void DogSummaryView::OnUpdate() {
  if (!_dogModel) return;
  _wardrobeButton->SetVisible(!_dogModel->UnlockedSkins.empty());
  _friendshipBadgeIcon->ToggleVisible(_dogModel->RewardsPending());
  _wardrobeBadgeIcon->ToggleVisible(_dogModel->NewSkinUnlocked);
  // It only hides here. Showing it as well would bring back, on the next update, the badge that a
  // tap has just hidden.
  if (!_dogModel->UnlocksPending()) _detailBadgeIcon->ToggleVisible(false);
}

void DogSummaryView::ShowMount(const Mount& mount) const {
  _backdrop->Tint = mount.Backdrop;
  _tape->Tint = mount.Tape;
  _photo->SetLocalRotation(mount.Tilt);
}

void DogSummaryView::Request(Event<DogModel&>& request) {
  if (_dogModel) request(*_dogModel);
}
