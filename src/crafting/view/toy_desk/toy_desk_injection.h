#pragma once
#include "engine/scene/files/references.h"

// The templates from which the toy desk's views make their parts.
class ToyDeskInjection : public Installer {
 public:
  void Install(Container& container) override;

 private:
  Template _repairView, _upgradeView, _repairStub, _upgradeStub, _ingredientStub;
  DESCRIBE(_repairView, _upgradeView, _repairStub, _upgradeStub, _ingredientStub)
};
