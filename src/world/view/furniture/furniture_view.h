#pragma once
#include "engine/scene/files/references.h"
#include "engine/scene/touch/touch_box.h"
#include "world/view/interfaces/i_furniture_view.h"

// What the zone's furniture stands in. It is as wide as the background, from the moment that is there.
class FurnitureView : public Installer, public virtual IFurnitureView {
 public:
  float GetBackgroundWidth() const override { return _viewCollider->Area.width; }

  void Install(Container& scene) override { scene.BindInstance<FurnitureView, IFurnitureView>(*this); }
  void OnLateUpdate() override;

 private:
  Handle<TouchBox> _viewCollider;
  float _toldWidth = 0;
  DESCRIBE(_viewCollider)
};
