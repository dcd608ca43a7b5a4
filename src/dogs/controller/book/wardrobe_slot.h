#pragma once
#include <string>

#include "app/controllers/controller_base.h"

// The wardrobe that a page of the dog book has opened: one at a time, as a child of the page's controller.
//
//   _wardrobe.Open(dog.ID);
class WardrobeSlot {
 public:
  WardrobeSlot(Container& container, ControllerBase& owner) : _container(container), _owner(owner) {}

  void Open(const std::string& dogID);

 private:
  void Close();

  Container& _container;
  ControllerBase& _owner;
  Handle<ControllerBase> _dogAccessoryController;
};
