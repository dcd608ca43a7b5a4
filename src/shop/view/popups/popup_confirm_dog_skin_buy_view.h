#pragma once
#include <memory>
#include <string>

#include "shop/view/popups/popup_confirm_buy_view.h"

class DogModel;
struct DogDescription;
struct SkinDefinition;

// Shows an outfit on its dog before it is bought.
class PopupConfirmDogSkinBuyView : public PopupConfirmBuyView {
 private:
  void ShowBundle(const RewardBundle& bundle) override;
  void ShowSkin(Maybe<const SkinDefinition> skin);
  void ShowDog(const DogDescription& description, const std::string& skinID);

  std::shared_ptr<DogModel> _dogModel;  // a stand-in: the player's own dog stays as it is
  DESCRIBE_MORE(PopupConfirmBuyView)
};
