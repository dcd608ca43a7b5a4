#pragma once
#include <cstdint>
#include <functional>
#include <string_view>

#include "engine/scene/drawing/image.h"
#include "engine/scene/objects/object.h"

class ClipPlayer;
class ItemSlot;
class Label;
struct DogItem;

// Flies something across a window to celebrate it, and then goes by itself. It takes no touches.
//
//   _inPanelDoneView.Copy(*_content).Get<InPanelDoneView>()->SetItemViewAndPlayAnim(slot, InPanelDoneView::Treats);
//   co_await Seconds(panel.SetIconAndPlayAnimYarnRewards(icon, 0));
class InPanelDoneView : public Component {
 public:
  using Factory = std::function<Handle<InPanelDoneView>()>;
  static constexpr int32_t Treats = 0, Furniture = 1;

  void SetTitle(std::string_view title);  // shown as it is, by the clips of stories
  void SetItemIcon(SpriteRef icon);
  void SetDogItem(Maybe<const DogItem> dogItem);  // for its colour

  // Out of the oven or off the bench; no other index has a clip.
  void SetIconAndPlayAnim(SpriteRef icon, int32_t index);
  void SetItemViewAndPlayAnim(ItemSlot& itemView, int32_t index);

  // In a story: 0 furniture, 1 a recipe, 2 a treat, 3 a plan, 4 a post, 5 a page of the dog book, and else a toy.
  // They answer how many seconds the panel stays.
  float SetIconAndPlayAnimYarnRewards(SpriteRef icon, int32_t index);
  float SetItemViewAndPlayAnimYarnRewards(ItemSlot& itemView, int32_t index);

  void DestroySelf() { Owner().Destroy(); }

 private:
  void Carry(ItemSlot& itemView);
  void PlayCrafted(int32_t index);
  float PlayStoryReward(int32_t index);
  ClipPlayer& Clips() const;
  Task DestroyAfter(float seconds);

  Handle<Image> _doneItemIcon;
  Handle<Label> _title;
  Handle<Object> _woofbook, _profile;
  DESCRIBE(_doneItemIcon, _title, _woofbook, _profile)
};
