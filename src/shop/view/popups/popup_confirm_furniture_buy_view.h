#pragma once
#include "engine/scene/drawing/image.h"
#include "shop/view/popups/popup_confirm_buy_view.h"

struct FurnitureDefinition;

// Shows a piece of furniture at its best before it is bought.
class PopupConfirmFurnitureBuyView : public PopupConfirmBuyView {
 private:
  void ShowBundle(const RewardBundle& bundle) override;
  void ShowFurniture(Maybe<const FurnitureDefinition> piece);
  void ShowAnimatedIcon(const FurnitureDefinition& piece);
  void ShowPlainIcon(const FurnitureDefinition& piece);

  Handle<Image> _image;
  DESCRIBE_MORE(PopupConfirmBuyView, _image)
};
