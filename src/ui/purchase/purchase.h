#pragma once
#include <memory>
#include <string>

#include "engine/core/run/container.h"
#include "ui/i_popup_controller.h"
#include "ui/popups/i_popup_view.h"
#include "ui/scenes/i_scene_loader.h"

class GameServerData;
struct IAudioInterface;

// One offer in a popup, from the wish to show it until it is taken or closed. However often its buttons are tapped,
// it is paid and delivered once at most.
class Purchase : public Tracked, public std::enable_shared_from_this<Purchase> {
 public:
  virtual ~Purchase() = default;

  Callback<> OnCloseTap;    // it was turned down, or couldn't be shown
  Callback<> OnViewClosed;  // its popup has gone, whatever became of it

  virtual void Open() = 0;
  bool HasBuyer() const { return static_cast<bool>(_onBought); }  // not when whoever would use it has gone
  void Withdraw() {                                               // unpaid, and nobody is told
    if (IsOpen()) Close();
  }
  UIScene Window() const { return _window; }
  bool IsOpen() const;  // or on its way

 protected:
  Purchase(Container& container, UIScene window, Callback<> onBought);  // or without anybody to tell

  template <class View>
  void Load(const char* objectPath, std::function<void(View&)> fill);
  void OnTap(Event<>& button, std::function<void()> action);  // only while it is open

  // False when the player has too little, and is told so above the popup.
  bool PayHC(int32_t price, const std::string& purpose);
  bool PaySC(int32_t price);
  // The popup closes before `onRewarded`. What was watched is delivered also when it has been closed meanwhile.
  void PlayVideo(const std::string& requester, Callback<> onRewarded, Callback<> onSkipped = {});
  void CloseTaken();
  void Close();

  Container& _container;
  GameServerData& _gameServerData;
  IAudioInterface& _audioInterface;
  const Callback<> _onBought;

 private:
  bool TakeView(Handle<IPopupViewSimple> view);
  void TurnDown();
  IPopupController& AsCurrentPopup() const;

  ISceneLoader& _sceneLoader;
  UIScene _window;
  Handle<IPopupViewSimple> _view;
  bool _isLoading = true, _isClosed = false, _isTaken = false;
};

template <class View>
void Purchase::Load(const char* objectPath, std::function<void(View&)> fill) {
  const auto show = [this, fill](Handle<View> view) {
    if (TakeView(view)) fill(*view);
  };
  _sceneLoader.LoadUIAsync<View>(_window, objectPath, {*this, show}, true);
}
