/*
 * Holds what pack views share: taking a pack, drawing the common parts and buying. SetInstance
 * stores the pack and must come before OnStart, which calls the derived ShowPack if there is a
 * definition. Updates of the pack run the derived hook and then refresh the bonus points. Taps
 * lead to Buy, whose answer ends in HandlePurchased or in a refusal.
 */
#include "shop/view/packs/pack_shop_base_view.h"

#include "content/bundles/asset_bundle_manager.h"
#include "content/texts/short_time.h"
#include "content/texts/shown_number.h"
#include "engine/core/log/log.h"
#include "shop/model/events/zurude_bonus_manager.h"
#include "shop/model/i_shop_pack_purchase_controller.h"
#include "shop/view/packs/optional_parts.h"
#include "shop/view/purchase_refusal.h"
#include "ui/elements/localised_text.h"

void PackShopBaseView::SetInstance(const ShopPackInstance& inst) {
  _shopPackInstance = inst;
  _shopPackInstance.OnUpdated.Add<&PackShopBaseView::UpdateInstance>(*this);
  // Pack() dereferences the definition, so nothing below may run without one. OnStart makes the
  // same check before ShowPack.
  if (!inst.Definition) return Log::Warning("Null definition");
  Owner().Name = Pack().ID;
  ShowBonusPoints();
  if (_zurudepointView)
    GetContainer().Get<ZurudeBonusManager>().AreBonusPointsEnabled.OnValueUpdated.Add(
        *this, [this](bool, bool) { ShowBonusPoints(); });
}

void PackShopBaseView::ShowBuyButton(bool isVisible) {
  if (_costButton) _costButton->SetVisible(isVisible);
}

void PackShopBaseView::OnStart() {
  if (_shopPackInstance.Definition) ShowPack();
}

void PackShopBaseView::UpdateInstance() {
  UpdateInstanceInternal();
  ShowBonusPoints();
}

void PackShopBaseView::ShowBonusPoints() const {
  if (!_zurudepointView) return;
  const auto& bonus = GetContainer().Get<ZurudeBonusManager>();
  const int32_t points = bonus.GetPointsForShopPack(_shopPackInstance.Definition);
  // The event must be running and the pack must bring points; a pack worth 0 points hides the part
  // even during the event.
  _zurudepointView->SetActive(bonus.AreBonusPointsEnabled && points > 0);
  _zurudepointView->SetPoints(points);
}

void PackShopBaseView::ShowPrice() const {
  if (_costButton) _costButton->SetCurrency(Pack());
}

void PackShopBaseView::ShowTitle(const Handle<Object>& title) const {
  if (title) title->Get<LocalisedText>()->SetKeyAndUpdate(Pack().PackName);
}

void PackShopBaseView::ShowIcon(Image& icon) const {
  // A sprite that isn't found leaves the picture as it was. The icon owns the callback, because
  // the lambda holds a reference to it.
  const auto show = [&icon](const Asset<Sprite>& sprite) {
    if (sprite) icon.SetPicture(sprite);
  };
  GetContainer().Get<AssetBundleManager>().GetAssetFromBundleAsync<Sprite>("icons", Pack().Icon, {icon, show});
}

void PackShopBaseView::ShowRemaining(const Handle<Object>& count) const {
  // A Count below 1 means that there is no limit, so both the count and the sold-out part stay as
  // they are.
  if (Pack().Count < 1) return;
  const int32_t remaining = _shopPackInstance.RemainingCount();
  // With 2 left of 5 this writes "2/5" and hides the sold-out part. With 0 left the count is
  // hidden and the sold-out part is shown.
  WritePart(count, Format("{0}/{1}", {remaining, Pack().Count}));
  ShowPart(count, remaining > 0);
  ShowPart(_soldout, remaining <= 0);
}

void PackShopBaseView::ShowTimeLeft(const Handle<Object>& timer, TimeSpan left) const {
  // Less than a whole second counts as over: 0.4 seconds hides the timer, while exactly 1 second
  // still shows it.
  const bool hasTime = left >= TimeSpan::FromSeconds(1);
  ShowPart(timer, hasTime);
  if (!hasTime) return;
  const auto& texts = GetContainer().Get<ILocalisationManager>();
  WritePart(timer, Format(texts.GetString("AVAILABLE_FOR_TIME"), {ShortTime(left, texts)}));
}

std::string PackShopBaseView::AmountText(RewardTypes type, int32_t count) const {
  // For a buff the count is a number of seconds, so 90 is shown as a time of a minute and a half
  // and not as "x90".
  if (type != RewardTypes::Buff) return "x" + ShownNumber(count);
  return ShortTime(TimeSpan::FromSeconds(count), GetContainer().Get<ILocalisationManager>());
}

void PackShopBaseView::BuyOnTap(const Handle<ButtonView>& button) {
  // The pack is read at the tap and not captured here, so the button buys whatever instance the
  // view holds by then.
  if (button) button->OnButtonTap.Add(*this, [this](IButtonView&) { Buy(_shopPackInstance); });
}

// The pack is a parameter because the offer's popup hands one back through the callback that
// RequestPopup gives it.
void PackShopBaseView::Buy(const ShopPackInstance& pack) {
  const auto answer = [this](bool isBought, const std::string& reason) {
    isBought ? HandlePurchased() : ShowRefusal(reason, Owner());
  };
  GetContainer().Get<IShopPackPurchaseController>().BuyPack(pack, {*this, answer}, true);
}
