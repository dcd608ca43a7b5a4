#pragma once
#include "crafting/view/interfaces/i_toy_desk_view.h"
#include "ui/widgets/stub_factory.h"

// A list of repair cards, with a line in their place while it has none.
class ToyDeskListView : public Component, public virtual IView {
 public:
  void DestroySelf() override { Owner().Destroy(); }

 protected:
  void AddCard(const Recipe& recipe, Event<const Recipe&>& onRequested);
  void RemoveCards();

 private:
  Object& List() const { return *Owner().Find("ScrollView/Viewport/ContentPanel"); }
};

class ToyDeskRepairView : public ToyDeskListView, public virtual IToyDeskRepairView {
 public:
  using Factory = StubFactory<ToyDeskRepairView>;

  void CreateRepairStub(const Recipe& recipe) override { AddCard(recipe, OnRepairRequested); }
  void ResetStubs() override { RemoveCards(); }
};

class ToyDeskUpgradeView : public ToyDeskListView, public virtual IToyDeskUpgradeView {
 public:
  using Factory = StubFactory<ToyDeskUpgradeView>;

  void CreateUpgradeStub(const Recipe& recipe) override { AddCard(recipe, OnUpgradeRequested); }
  void ResetStubs() override { RemoveCards(); }
};

// A panel without a list.
// Nothing in the game uses it yet.
class ToyDeskUpgradePanelView : public Component, public virtual IView {
 public:
  void DestroySelf() override { Owner().Destroy(); }
};
