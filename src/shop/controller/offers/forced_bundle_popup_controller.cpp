/*
 * Runs one popup at a time through Closed, Open and Closing. New offers are announced and wait for
 * their turn as a visitor, then open the same way as a popup that is asked for directly. The
 * view's events lead to a purchase or to closing, and the end of the unloading also ends the
 * visit. Initialise must run before a purchase, as it fetches the purchase controller.
 */
#include "shop/controller/offers/forced_bundle_popup_controller.h"

#include "app/analytics/analytics_manager.h"
#include "app/audio/i_audio_interface.h"
#include "app/state/game_server_data.h"
#include "shop/model/i_shop_pack_purchase_controller.h"
#include "shop/model/shop_manager.h"
#include "ui/hud/input_controller.h"
#include "ui/scenes/i_scene_loader.h"

namespace {

// Stored as 1 and 2, so renumbering would change what existing saves mean.
enum PopState : int32_t { HasPoppedUp = 1, IsDue };  // in the saved game

}  // namespace

ForcedBundlePopupController::ForcedBundlePopupController(Container& container)
    : _sceneLoader(container.Get<ISceneLoader>()),
      _audioInterface(container.Get<IAudioInterface>()),
      _shopData(container.Get<GameServerData>().ShopData),
      _shopManager(container.Get<ShopManager>()),
      _analyticsManager(container.Get<AnalyticsManager>()),
      _visitors(container.Get<Visitors>()) {
  // This also covers popups that were asked for directly and so have no visit, and the time of
  // loading and unloading.
  _visitors.KeepWaitingWhile(*this, [this] { return _state != State::Closed; });
  _shopData.BundleList.OnItemAdded.Add(*this, [this](const SerializableKeyIntPair&) {
    if (_ticks >= STARTUP_TIMER) CheckOffers();
  });
  _shopManager.OnRotatingPopupDisplay.Add<&ForcedBundlePopupController::Announce>(*this);
  _shopManager.OnForceRefresh.Add(*this, [this] {
    if (!_shopManager.IsActive(_packID)) ClosePopup();  // it has expired, or its event has ended
  });
}

void ForcedBundlePopupController::Initialise(Container& container) {
  _purchaseController = &container.Get<IShopPackPurchaseController>();
  container.Get<InputController>().OnMenuOpened.Add(*this, [this](ButtonIDs menu) {
    if (menu == ButtonIDs::SHOP) ClosePopup();  // who has gone for more gems
  });
}

// --- what pops up

void ForcedBundlePopupController::Tick() {
  // Calls 1 to 61 only count; the first check made by Tick comes with the 62nd.
  if (_ticks <= STARTUP_TIMER)
    ++_ticks;
  else
    CheckOffers();
}

// An offer is due until it has been seen, as its turn may go to a dog's story.
void ForcedBundlePopupController::CheckOffers() {
  if (!_shopManager.SetupComplete()) return;
  for (const auto& [id, left] : _shopData.BundleList) {
    const Maybe<const ShopPackDefinition> pack = _shopManager.GetShopPack(id);
    const int32_t state = _shopData.BundlePopState.GetCount(id);
    if (!pack || pack->PopupType == 0 || state == HasPoppedUp) continue;
    if (state == IsDue) {
      // Asked for again at each check, until the popup has opened and marked the offer.
      LetWait(id);
    } else {
      // Of two new offers in one pass, the first becomes due and takes the visit; the second finds
      // it begun and counts as popped up.
      _shopData.BundlePopState.SetValue(id, _visit.HasBegun() || _state != State::Closed ? HasPoppedUp : IsDue);
      Announce(id);
    }
  }
}

void ForcedBundlePopupController::Announce(const std::string& id) {
  _analyticsManager.LogAnalytic("PopUpPackShown", {{"ShopPackID", id}});
  LetWait(id);
}

// Nothing happens while another waits or is there.
void ForcedBundlePopupController::LetWait(const std::string& id) {
  const auto open = [this, id] {
    // The offer may have ended while it waited; the visit must then be given up, or it would stay
    // begun.
    if (_shopManager.IsActive(id))
      ShowBundlePopup(_shopManager.GetInstanceForID(id));
    else
      _visit.End();
  };
  if (_state == State::Closed) _visit.Begin(_visitors, {*this, open}, Visitors::Turn::Last);
}

// --- the popup

void ForcedBundlePopupController::ShowBundlePopup(const ShopPackInstance& instance) {
  ShowBundlePopup(instance, {*this, [this](const ShopPackInstance& pack) { BuyAndClose(pack); }},
                  {*this, [this] { ClosePopup(); }});
}

void ForcedBundlePopupController::ShowBundlePopup(const ShopPackInstance& instance,
                                                  Callback<const ShopPackInstance&> onBuyPressed,
                                                  Callback<> onCloseTap) {
  if (_state != State::Closed) return;
  // Set before the loading starts, so that a second request is refused and ClosePopup can cancel
  // this one.
  _state = State::Open;
  _packID = instance.Definition->ID;
  // An entry is only updated, not added: a new one would bring the pack a side button.
  if (_shopData.BundlePopState.HasKey(_packID)) _shopData.BundlePopState.SetValue(_packID, HasPoppedUp);
  _audioInterface.PlayOneShot("event:/SFX/UI/PopupPanel");
  const auto show = [=, this](Handle<IPopupBundleView> view) {
    // The popup was closed while it was loading, so the view comes too late.
    if (_state != State::Open) return;
    if (!view) return ClosePopup();
    _view = view;
    view->OnCloseRequested.Add(*this, [=, this] {
      ClosePopup();
      onCloseTap();
    });
    view->AddShopItem(instance);
    // Unlike a close request, this only tells the caller, whose callback has to close the popup.
    view->OnDenyRequested.Add(*this, [onCloseTap] { onCloseTap(); });
    view->OnBuyRequested.Add(*this, [onBuyPressed](const ShopPackInstance& pack) { onBuyPressed(pack); });
  };
  _sceneLoader.LoadUIAsync<IPopupBundleView>(UIScene::PopupBundleUI, "PopupBundleCanvas", {*this, show}, true);
}

void ForcedBundlePopupController::BuyAndClose(const ShopPackInstance& instance) {
  const auto onDone = [this](bool isBought, const std::string& reason) {
    // After a failure the popup stays open with the reason; if it was closed meanwhile, there is
    // no view left to tell.
    if (isBought)
      ClosePopup();
    else if (_view)
      _view->ShowErrorMessage(reason);
  };
  _purchaseController->BuyPack(instance, {*this, onDone}, true);
}

void ForcedBundlePopupController::ClosePopup() {
  if (_state != State::Open) return;
  _state = State::Closing;
  const auto end = [this] {
    _state = State::Closed;
    _visit.End();
  };
  // The view is let go at once, but the state stays Closing until the scene has gone, so that
  // nothing opens in between.
  _sceneLoader.UnloadUIAsync(UIScene::PopupBundleUI, std::exchange(_view, nullptr), {*this, end});
}
