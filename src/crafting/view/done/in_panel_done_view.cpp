/*
 * Shows a finished item or a story's reward flying across a window, then destroys the panel. A
 * call first puts a picture or a whole item slot in place, then picks a clip by index and starts a
 * wait that ends in DestroySelf. Crafted items stay a fixed time, while story rewards stay as long
 * as the default clip and report that to the caller.
 */
#include "crafting/view/done/in_panel_done_view.h"

#include "content/rows/items/dog_item.h"
#include "engine/motion/clip_player.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/layout/rect_transform.h"
#include "ui/ongoing_show.h"
#include "ui/slots/item_slot.h"

namespace {

// In the order of the Treats and Furniture constants, which are used as indexes here.
constexpr std::string_view CraftedClips[] = {"InPanelItemFly@Treats", "InPanelItemFly@Furniture"};
constexpr std::string_view StoryClips[] = {"YarnRewardFurniture", "YarnRewardKitchen", "YarnRewardTreat",
                                           "YarnRewardWorkshop",  "YarnUnlockPost",    "YarnUnlockWoofbook"};
// Positions in StoryClips, so they have to move with it when clips are added or reordered.
constexpr int32_t PostClip = 4, WoofbookClip = 5;
constexpr float CraftedSeconds = 4;

}  // namespace

void InPanelDoneView::SetTitle(std::string_view title) {
  _title->SetText(title);
  // The title's parent goes with it, so that an empty title leaves no bare frame behind.
  _title->Owner().Parent()->SetActive(!title.empty());
}

void InPanelDoneView::SetItemIcon(SpriteRef icon) {
  _doneItemIcon->SetEnabled(static_cast<bool>(icon));  // or it would be a plain rectangle
  _doneItemIcon->SetPicture(std::move(icon));
}

void InPanelDoneView::SetDogItem(Maybe<const DogItem> dogItem) {
  if (dogItem) _doneItemIcon->Tint = dogItem->DefaultColor;
}

void InPanelDoneView::SetIconAndPlayAnim(SpriteRef icon, int32_t index) {
  SetItemIcon(std::move(icon));
  PlayCrafted(index);
}

void InPanelDoneView::SetItemViewAndPlayAnim(ItemSlot& itemView, int32_t index) {
  Carry(itemView);
  PlayCrafted(index);
}

float InPanelDoneView::SetIconAndPlayAnimYarnRewards(SpriteRef icon, int32_t index) {
  SetItemIcon(std::move(icon));
  return PlayStoryReward(index);
}

float InPanelDoneView::SetItemViewAndPlayAnimYarnRewards(ItemSlot& itemView, int32_t index) {
  Carry(itemView);
  return PlayStoryReward(index);
}

void InPanelDoneView::Carry(ItemSlot& itemView) {
  // The slot becomes a child of the icon's object, so it moves with that object and is destroyed
  // with it; Stretch then fits it to the icon's area.
  itemView.Owner().SetParent(_doneItemIcon->Owner(), Object::Keep::LocalPlace);
  itemView.Owner().GetRect()->Stretch();
}

void InPanelDoneView::PlayCrafted(int32_t index) {
  Clips().Stop();
  // An index outside the table plays nothing, yet the panel still goes after CraftedSeconds.
  if (index >= 0 && index < std::ssize(CraftedClips)) {
    Clips().Play(CraftedClips[index]);
    // Reports the clip's own length, which need not equal the time the panel stays.
    GetContainer().Get<OngoingShow>().Last(Clips().Length(CraftedClips[index]));
  }
  Start(DestroyAfter(CraftedSeconds));
}

// The clips of stories are all as long as the default one.
float InPanelDoneView::PlayStoryReward(int32_t index) {
  // Both are set on every call, so a post shows the profile alone, a dog book page the other, and
  // any other reward neither.
  _profile->SetActive(index == PostClip);
  _woofbook->SetActive(index == WoofbookClip);
  Clips().Play(index >= 0 && index < std::ssize(StoryClips) ? StoryClips[index] : "YarnRewardToy");
  // Measures the first clip in the player's list, not the one just started, so the list must not
  // be empty and a story clip of another length would be cut off or leave a pause.
  const float seconds = Clips().Length(Clips().Clips.front());
  Start(DestroyAfter(seconds));
  return seconds;
}

ClipPlayer& InPanelDoneView::Clips() const { return *Owner().Get<ClipPlayer>(); }

Task InPanelDoneView::DestroyAfter(float seconds) {
  co_await Seconds(seconds);
  DestroySelf();
}
