#pragma once
#include <cstdint>
#include <string>

#include "shop/model/shop_pack_instance.h"
#include "shop/view/interfaces/i_shop_pack_view.h"
#include "shop/view/packs/multi_currency_button.h"
#include "shop/view/packs/zurude_point_view.h"

// What all views of a pack have: the pack, its price, its bonus points, and the way to buy it. Their templates lie in
// templates/bundles/shoppackviews, and may leave out any part but the picture or slot.
class PackShopBaseView : public Component, public virtual IShopPackView {
 public:
  Object& GetTransform() const override { return Owner(); }
  void SetInstance(const ShopPackInstance& inst) override;
  void ShowBuyButton(bool isVisible) override;
  void RequestClose() { OnCloseRequested(); }

  void OnStart() override;

 protected:
  virtual void ShowPack() = 0;              // once, and only with a pack
  virtual void UpdateInstanceInternal() {}  // it has been bought, here or elsewhere
  virtual void HandlePurchased() { RequestClose(); }

  const ShopPackDefinition& Pack() const { return *_shopPackInstance.Definition; }
  void ShowPrice() const;
  void ShowTitle(const Handle<Object>& title) const;
  void ShowIcon(Image& icon) const;
  void ShowRemaining(const Handle<Object>& count) const;  // "2/5" or sold out, of a pack with a limit
  void ShowTimeLeft(const Handle<Object>& timer, TimeSpan left) const;
  std::string AmountText(RewardTypes type, int32_t count) const;  // "x3"; of a buff, how long it lasts

  void BuyOnTap(const Handle<ButtonView>& button);
  void Buy(const ShopPackInstance& pack);

  Handle<MultiCurrencyButton> _costButton;
  ShopPackInstance _shopPackInstance;

 private:
  void UpdateInstance();
  void ShowBonusPoints() const;

  Handle<ZurudePointView> _zurudepointView;
  Handle<Object> _soldout;
  DESCRIBE(_costButton, _zurudepointView, _soldout)
  CALLABLE(&PackShopBaseView::RequestClose)
};
