#include "shop/controller/offers/forced_bundle_popup_controller.h"

#include "app/analytics/analytics_manager.h"
#include "app/audio/i_audio_interface.h"
#include "app/state/game_server_data.h"
#include "shop/model/i_shop_pack_purchase_controller.h"
#include "shop/model/shop_manager.h"
#include "ui/hud/input_controller.h"
#include "ui/scenes/i_scene_loader.h"

ForcedBundlePopupController::ForcedBundlePopupController(Container& container)
    : _sceneLoader(container.Get<ISceneLoader>()),
      _audioInterface(container.Get<IAudioInterface>()),
      _shopData(container.Get<GameServerData>().ShopData),
      _tutorialData(container.Get<GameServerData>().TutorialData),
      _shopManager(container.Get<ShopManager>()),
      _analyticsManager(container.Get<AnalyticsManager>()) {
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
  _visitors = &container.Get<Visitors>();
  container.Get<InputController>().OnMenuOpened.Add(*this, [this](ButtonIDs menu) {
    if (menu == ButtonIDs::SHOP && _state != State::Waiting) ClosePopup();  // who has gone for more gems
  });
}

// --- what pops up

void ForcedBundlePopupController::Tick() {
  if (_state == State::Waiting) WaitForTurn();
  if (_ticks <= STARTUP_TIMER)
    ++_ticks;
  else
    CheckOffers();
}

void ForcedBundlePopupController::CheckOffers() {
  if (!_shopManager.SetupComplete()) return;
  for (const auto& [id, left] : _shopData.BundleList) {
    const Maybe<const ShopPackDefinition> pack = _shopManager.GetShopPack(id);
    if (!pack || pack->PopupType == 0 || _shopData.BundlePopState.GetCount(id) == 1) continue;
    _shopData.BundlePopState.SetValue(id, 1);
    Announce(id);
  }
}

void ForcedBundlePopupController::Announce(const std::string& id) {
  ShowBundlePopup(_shopManager.GetInstanceForID(id), false);
  _analyticsManager.LogAnalytic("PopUpPackShown", {{"ShopPackID", id}});
}

// --- the popup

void ForcedBundlePopupController::ShowBundlePopup(const ShopPackInstance& instance, bool isAsked) {
  ShowBundlePopup(instance, {*this, [this](const ShopPackInstance& pack) { BuyAndClose(pack); }},
                  {*this, [this] { ClosePopup(); }}, isAsked);
}

void ForcedBundlePopupController::ShowBundlePopup(const ShopPackInstance& instance,
                                                  Callback<const ShopPackInstance&> onBuyPressed, Callback<> onCloseTap,
                                                  bool isAsked) {
  if (isAsked && _state == State::Waiting) ClosePopup();
  if (_state != State::Closed) return;
  _state = State::Waiting;
  _isAsked = isAsked;
  _packID = instance.Definition->ID;
  _open = {*this, [=, this] { Open(instance, onBuyPressed, onCloseTap); }};
  WaitForTurn();
}

// Other visitors come in when a lesson lasts for long; an offer waits for its end, unless the player asks for it.
void ForcedBundlePopupController::WaitForTurn() {
  if (_tutorialData.ActiveTutorials.empty())
    return _visit.Begin(*_visitors, _open, _isAsked ? Visitors::Turn::Awaited : Visitors::Turn::Usual);
  _visit.End();
  if (_isAsked) _open();
}

void ForcedBundlePopupController::Open(const ShopPackInstance& instance,
                                       const Callback<const ShopPackInstance&>& onBuyPressed,
                                       const Callback<>& onCloseTap) {
  _state = State::Open;
  _audioInterface.PlayOneShot("event:/SFX/UI/PopupPanel");
  const auto show = [=, this](Handle<IPopupBundleView> view) {
    if (_state != State::Open) return;
    if (!view) return ClosePopup();
    _view = view;
    view->OnCloseRequested.Add(*this, [=, this] {
      ClosePopup();
      onCloseTap();
    });
    view->AddShopItem(instance);
    view->OnDenyRequested.Add(*this, [onCloseTap] { onCloseTap(); });
    view->OnBuyRequested.Add(*this, [onBuyPressed](const ShopPackInstance& pack) { onBuyPressed(pack); });
  };
  _sceneLoader.LoadUIAsync<IPopupBundleView>(UIScene::PopupBundleUI, "PopupBundleCanvas", {*this, show}, true);
}

void ForcedBundlePopupController::BuyAndClose(const ShopPackInstance& instance) {
  const auto onDone = [this](bool isBought, const std::string& reason) {
    if (isBought)
      ClosePopup();
    else if (_view)
      _view->ShowErrorMessage(reason);
  };
  _purchaseController->BuyPack(instance, {*this, onDone}, true);
}

void ForcedBundlePopupController::GiveWay() {
  if (_state == State::Waiting) return _visit.End();  // the next tick asks for another turn
  const bool isOpen = _state == State::Open;
  ClosePopup();
  _comesAgain = isOpen;
}

void ForcedBundlePopupController::ClosePopup() {
  _comesAgain = false;
  if (_state == State::Waiting) {
    _visit.End();
    _state = State::Closed;
  }
  if (_state != State::Open) return;
  _state = State::Closing;
  const auto end = [this] {
    _state = _comesAgain ? State::Waiting : State::Closed;
    _visit.End(_comesAgain);
  };
  _sceneLoader.UnloadUIAsync(UIScene::PopupBundleUI, std::exchange(_view, nullptr), {*this, end});
}
