#pragma once
#include <string>

#include "engine/core/run/callback.h"
#include "ui/i_view.h"
#include "utility/scene/i_sortable_game_object.h"

struct CleanupItem;

// A mess on the floor.
struct ICleanupItemView : virtual IView, virtual ISortableGameObject {
  Event<> OnCleanedUp;  // once; it stays until it is destroyed
};

struct ICleanupItemViewFactory {
  virtual ~ICleanupItemViewFactory() = default;
  // Answers in a later frame; with none when the row's template is missing.
  virtual void Create(const CleanupItem& cleanupItem, const std::string& id, Vector2Int spot,
                      Callback<Handle<ICleanupItemView>> onCreated) = 0;
};
