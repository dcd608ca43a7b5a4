#pragma once
#include <functional>

#include "ui/widgets/placed_view.h"

// The red sign for something that the player can do now, as code makes it:
//
//   container.Get<IBadgeViewFactory>().CreateBadgeView()->SetParent(button.GetTransform());
class BadgeView : public PlacedView, public virtual IBadgeView {
 public:
  using Factory = std::function<Handle<BadgeView>()>;

  void ToggleVisible(bool isVisible) override { Owner().SetActive(isVisible); }
};

class InGameBadgeViewFactory : public IBadgeViewFactory {
 public:
  explicit InGameBadgeViewFactory(Container& container) : _badgeViewFactory(container.Get<BadgeView::Factory>()) {}
  Handle<IBadgeView> CreateBadgeView() override { return _badgeViewFactory(); }

 private:
  const BadgeView::Factory& _badgeViewFactory;
};
