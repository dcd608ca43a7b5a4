#pragma once
#include "engine/scene/objects/component.h"
#include "world/view/interfaces/i_cleanup_item_view.h"

// What every mess knows, however it is cleaned: which one it is, and its cell.
class CleanupItemViewBase : public Component, public virtual ICleanupItemView {
 public:
  void SetMess(const CleanupItem& cleanupItem, std::string id, Vector2Int spot);  // before its start

  const std::string& ID() const { return _id; }
  Vector2Int Spot() const { return _spot; }
  int32_t SortOrder() const override;
  Object& Transform() const override { return Owner(); }
  void DestroySelf() override { Owner().Destroy(); }

 private:
  std::string _id;
  Vector2Int _spot;
};
