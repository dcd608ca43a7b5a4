/*
 * Keeps the computer's chest in step with the box manager, whose OnBoxChanged redraws name,
 * colours, stars and claim button. Whether the chest is unlocked is read once, in OnCreate, and
 * not again by Draw.
 */
#include "quests/view/star_box/email_gacha_box_display.h"

#include "quests/model/routine/quest_gacha_box_manager.h"

namespace {

// A colour that can't be read leaves the tint as it was.
void Tint(Image& image, std::string_view color) { image.Tint = Color::TryFromHex(color).value_or(image.Tint); }

}  // namespace

void EmailGachaBoxDisplay::Initialise(Container& container) { _boxManager = &container.Get<QuestGachaBoxManager>(); }

void EmailGachaBoxDisplay::OnCreate() {
  _boxManager->OnBoxChanged.Add<&EmailGachaBoxDisplay::Draw>(*this);
  _claimButton->OnButtonTap.Add(*this, [this](auto&&...) { ClaimBox(); });
  const bool isUnlocked = _boxManager->IsQuestGachaUnlocked();
  _unlockedGroup->SetActive(isUnlocked);
  _lockedGroup->SetActive(!isUnlocked);
  Draw();
}

void EmailGachaBoxDisplay::Draw() {
  if (const auto box = _boxManager->GetCurrentBox()) DrawBox(*box);
  _claimButton->SetVisible(_boxManager->CanClaimBox());
  _notificationIcon->SetActive(_boxManager->CanClaimBox());
}

void EmailGachaBoxDisplay::DrawBox(const MaterialGachaBoxData& box) {
  if (std::exchange(_shownBoxID, box.ID) != box.ID)  // or it would blink with each star
    _itemSlot->SetItemInformation(_boxManager->GetReward(), {}, true);
  _boxName->SetKeyAndUpdate(box.NameID);
  Tint(*_backing, box.BackColor);
  Tint(*_pattern, box.PrintBackColor);
  Tint(*_outline, box.OutlineColor);
  // The old stars go first, or each redraw would add to them. With 5 required and 2 earned, two
  // full stars are followed by three empty ones.
  _starContainer->DestroyChildren();
  for (int32_t star = 0; star < box.StarsRequired; ++star)
    (star < _boxManager->CurrentStars() ? _fullStar : _emptyStar).Copy(*_starContainer);
}

void EmailGachaBoxDisplay::ClaimBox() {
  // Asked again at the tap, since the button's visibility dates from the last Draw.
  if (_boxManager->CanClaimBox()) _boxManager->ClaimBox();
}
