/*
 * Shows an item at a bone of a dog's rig: one part draws the item in its sorting order, the other
 * follows the bone whose scale sets the toy's size.
 */
#pragma once
#include <string_view>

#include "engine/motion/skeleton_view.h"
#include "ui/items/item_renderer_world.h"

// The toy in a dog's mouth.
class ToyWorldView : public Component {
 public:
  void SetItem(const InventoryItem& item) { _itemViewWorld->SetItemInformation(item); }
  void SetOrder(int32_t order) { _itemViewWorld->SetSortingOrder(order); }
  void SetBoneToFollow(SkeletonView& rig, std::string_view boneName);

 private:
  Handle<BoneFollower> _boneFollower;
  Handle<ItemRendererWorld> _itemViewWorld;
  DESCRIBE(_boneFollower, _itemViewWorld)
};
