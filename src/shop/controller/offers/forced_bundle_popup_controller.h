#pragma once
#include <cstdint>
#include <string>

#include "engine/core/run/callback.h"
#include "engine/core/run/container.h"
#include "shop/view/interfaces/i_popup_bundle_view.h"
#include "ui/popups/popup_visit.h"

class AnalyticsManager;
struct IAudioInterface;
class ISceneLoader;
class ShopManager;
struct IShopPackPurchaseController;
struct ShopData;
struct TutorialData;

// Lets each offer pop up once, when it starts, and shows it again for who asks. It takes turns with whatever else comes
// unasked. Of two that start together the second has only its side button.
//
//   _forcedBundlePopupController.ShowBundlePopup(_shopManager.GetInstanceForID("BUNDLE_WELCOME"));
class ForcedBundlePopupController : public Tracked {
 public:
  static constexpr int32_t STARTUP_TIMER = 60;  // ticks of a scene in which nothing pops up

  explicit ForcedBundlePopupController(Container& container);
  void Initialise(Container& container);

  void Tick();

  // What the player asks for comes at once, in place of an offer that waits. Nothing happens while the popup is there.
  void ShowBundlePopup(const ShopPackInstance& instance, bool isAsked = true);
  void ShowBundlePopup(const ShopPackInstance& instance, Callback<const ShopPackInstance&> onBuyPressed,
                       Callback<> onCloseTap, bool isAsked = true);
  void ClosePopup();
  void GiveWay();  // to another window, and comes after it

 private:
  enum class State { Closed, Waiting, Open, Closing };  // open as soon as it is loading

  void CheckOffers();
  void Announce(const std::string& id);
  void Open(const ShopPackInstance& instance, const Callback<const ShopPackInstance&>& onBuyPressed,
            const Callback<>& onCloseTap);
  void WaitForTurn();
  void BuyAndClose(const ShopPackInstance& instance);

  ISceneLoader& _sceneLoader;
  IAudioInterface& _audioInterface;
  ShopData& _shopData;
  const TutorialData& _tutorialData;
  ShopManager& _shopManager;
  AnalyticsManager& _analyticsManager;
  Maybe<IShopPackPurchaseController> _purchaseController;
  Maybe<Visitors> _visitors;
  int32_t _ticks = 0;
  State _state = State::Closed;
  bool _isAsked = false;     // by the player
  bool _comesAgain = false;  // once it has closed
  std::string _packID;       // the latest
  PopupVisit _visit;
  Callback<> _open;
  Handle<IPopupBundleView> _view;
};
