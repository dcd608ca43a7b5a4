#pragma once
#include "engine/scene/files/references.h"

// Lets controllers of a scene make badges, tooltips and areas to hold. New ones lie on its own object until they are
// given a parent.
//
//   <WidgetTemplates _badge="badgeView" _tooltip="tooltip" _tapAndHold="tapAndHold"/>
class WidgetTemplates : public Installer {
 public:
  void Install(Container& container) override;

 private:
  Template _badge, _tooltip, _tapAndHold;
  DESCRIBE(_badge, _tooltip, _tapAndHold)
};

// Binds a view's factory, which takes no arguments, to copies of a template.
template <class View>
void BindTemplateFactory(Container& container, Template pattern, Object& parent) {
  container.BindMade<typename View::Factory>([pattern, parent = Handle(&parent)] {
    return std::make_shared<typename View::Factory>([=] { return pattern.Copy(*parent).template Get<View>(); });
  });
}

// The same for a factory that keeps the template and makes its copies itself.
template <class View>
void BindPrefabFactory(Container& container, const Template& prefab) {
  container.BindMade<typename View::Factory>([prefab] { return std::make_shared<typename View::Factory>(prefab); });
}

void AddWidgetComponents();  // for scene files
