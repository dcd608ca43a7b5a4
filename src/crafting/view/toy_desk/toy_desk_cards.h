#pragma once
#include <string>

#include "engine/core/run/event.h"
#include "ui/widgets/stub_factory.h"

struct Recipe;

// What both cards of a toy's recipe have: its name, pictures, materials and one button.
class ToyDeskCard : public Component {
 public:
  Event<const Recipe&> OnMakeRecipeRequested;

 protected:
  void RequestOnTap(const char* button);
  void Begin(const Recipe& recipe);  // with its name, and no materials yet
  void AddIngredient(const std::string& itemID, int32_t count);
  void ShowPicture(const char* image, const std::string& spriteName);

 private:
  Maybe<const Recipe> _recipe;
};

class RepairStub : public ToyDeskCard {
 public:
  using Factory = StubFactory<RepairStub>;

  void SetElements(const Recipe& recipe);

  void Initialise(Container&) override { RequestOnTap("RepairButton"); }
};

// The toy as it is beside what it would become.
class UpgradeStub : public ToyDeskCard {
 public:
  using Factory = StubFactory<UpgradeStub>;

  void SetElements(const Recipe& recipe);

  void Initialise(Container&) override { RequestOnTap("MakeRecipeButton"); }
};
