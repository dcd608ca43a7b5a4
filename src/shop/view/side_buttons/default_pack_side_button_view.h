#pragma once
#include "shop/model/shop_pack_instance.h"
#include "shop/view/interfaces/i_pack_side_button_view.h"
#include "ui/buttons/button_view.h"

// An offer's button at the side of the HUD, with the time for which the offer stands.
class DefaultPackSideButtonView : public Component, public virtual IPackSideButtonView {
 public:
  void SetInstance(const ShopPackInstance& inst) override;
  Object& GetTransform() const override { return Owner(); }
  IExtensibleHUDElement& Create() { return *this; }

  void OnStart() override;
  void OnUpdate() override;

 protected:
  ShopPackInstance _instance;

 private:
  std::optional<TimeSpan> TimeLeft() const;

  Handle<ButtonView> _mainButton;
  Handle<Object> _timer;
  DESCRIBE(_mainButton, _timer)
};
