#pragma once
#include <memory>

#include "engine/scene/objects/component.h"

class InventoryController;

// Runs the inventory window beside it in a scene without a saved game, with a few of every third item.
class InventorySample : public Component {
 public:
  void OnStart() override;

 private:
  void Open();

  std::shared_ptr<InventoryController> _controller;
};
