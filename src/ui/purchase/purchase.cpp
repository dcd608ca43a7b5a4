/*
 * Carries an offer from the loading of its popup to its end, and keeps the rules that each kind of
 * purchase relies on. Taps go through one gate that checks for a buyer and an open popup; payments
 * either succeed whole or change nothing. Being taken and being closed are kept apart, because a
 * video can end after its popup has gone.
 */
#include "ui/purchase/purchase.h"

#include "app/audio/i_audio_interface.h"
#include "app/state/game_server_data.h"
#include "economy/model/currencies/hard_currency_manager.h"
#include "services/model/videos/video_ad_player.h"

Purchase::Purchase(Container& container, UIScene window, Callback<> onBought)
    : _container(container),
      _gameServerData(container.Get<GameServerData>()),
      _audioInterface(container.Get<IAudioInterface>()),
      _onBought(onBought ? std::move(onBought) : Callback<>([] {})),
      _sceneLoader(container.Get<ISceneLoader>()),
      _window(window) {}

// The way to the shop closes the popup without telling the purchase.
bool Purchase::IsOpen() const { return !_isClosed && (_isLoading || (_view && _sceneLoader.IsUILoaded(_window))); }

bool Purchase::TakeView(Handle<IPopupViewSimple> view) {
  _isLoading = false;
  _view = std::move(view);
  // Without a view the offer counts as turned down, so the caller hears of it just as after a tap
  // on close.
  if (_view)
    OnTap(_view->OnCloseRequested, [this] { TurnDown(); });
  else
    TurnDown();
  return static_cast<bool>(_view);
}

void Purchase::OnTap(Event<>& button, std::function<void()> action) {
  button.Add(*this, [this, action = std::move(action)] {
    // The buyer is checked at each tap, not once at the start, since they may go while the popup
    // is open. Then it closes unpaid and the action doesn't run.
    if (!HasBuyer()) return Withdraw();
    if (IsOpen()) action();
  });
}

// --- paying

bool Purchase::PayHC(int32_t price, const std::string& purpose) {
  auto& gems = _container.Get<HardCurrencyManager>();
  if (!gems.CanAfford(price)) {
    AsCurrentPopup().ShowNotEnoughHC(_window, _view);
    return false;
  }
  gems.SpendHC(price, purpose);
  return true;
}

bool Purchase::PaySC(int32_t price) {
  if (_gameServerData.Currencies.SoftCurrency() < price) {
    AsCurrentPopup().ShowNotEnoughSC(_window, _view);
    return false;
  }
  _gameServerData.Currencies.IncrementSC(-price);
  return true;
}

IPopupController& Purchase::AsCurrentPopup() const {
  auto& popups = _container.Get<IPopupController>();
  popups.CurrentView = _view;
  popups.CurrentScene = _window;
  return popups;
}

void Purchase::PlayVideo(const std::string& requester, Callback<> onRewarded, Callback<> onSkipped) {
  auto& player = _container.Get<VideoAdPlayer>();
  if (!player.IsVideoAvailable()) return _container.Get<IPopupController>().ShowAdNotReady();
  // Holding `self` keeps the purchase alive until the video ends, even if its owner lets go of it.
  // If it was paid for meanwhile, the video gives nothing more.
  const auto end = [=, self = shared_from_this()](const VideoEventArgs& video) {
    if (self->_isTaken) return;
    if (!video.ShouldGiveReward) return onSkipped();
    self->CloseTaken();
    onRewarded();
  };
  player.ShowVideo({_container, end}, requester);
}

// --- closing

void Purchase::CloseTaken() {
  _isTaken = true;
  if (IsOpen()) Close();  // or else the window may be another purchase's by now
}

void Purchase::TurnDown() {
  Close();
  OnCloseTap();
}

void Purchase::Close() {
  // Set before the unloading starts, so taps during the closing motion no longer count.
  _isClosed = true;
  _sceneLoader.UnloadUIAsync(_window, _view, OnViewClosed);
}
