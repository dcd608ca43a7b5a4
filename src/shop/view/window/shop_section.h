#pragma once
#include <string>

#include "engine/core/data/described.h"
#include "engine/scene/objects/object.h"

// A part of one of the shop's tabs, with the children Header and Entries. It fills itself when its tab is first shown.
class ShopSection : public Component {
 public:
  std::string SectionID;  // by which other features ask for it, in any case
  bool LoadingComplete = false;

  void Initialise(Container&) override {
    _header = Owner().Find("Header");
    _spawnIn = Owner().Find("Entries");
  }

 protected:
  void SetShown(bool isShown) const {
    _header->SetActive(isShown);
    Owner().SetActive(isShown);
  }

  Handle<Object> _header, _spawnIn;
  DESCRIBE(SectionID)
};
