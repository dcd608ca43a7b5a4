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

// Lets each offer pop up once, when it starts, and shows it again for who asks. It comes after all others who come
// unasked, and after the lessons; in the next scene, if the player has left before. Of two that start together the
// second has only its side button.
//
//   _forcedBundlePopupController.ShowBundlePopup(_shopManager.GetInstanceForID("BUNDLE_WELCOME"));
class ForcedBundlePopupController : public Tracked {
 public:
  static constexpr int32_t STARTUP_TIMER = 60;  // ticks of a scene in which nothing pops up

  explicit ForcedBundlePopupController(Container& container);
  void Initialise(Container& container);

  void Tick();

  // Comes at once, before an offer that waits. Nothing happens while the popup is there.
  void ShowBundlePopup(const ShopPackInstance& instance);
  void ShowBundlePopup(const ShopPackInstance& instance, Callback<const ShopPackInstance&> onBuyPressed,
                       Callback<> onCloseTap);
  void ClosePopup();

 private:
  enum class State { Closed, Open, Closing };  // open as soon as it is loading

  void CheckOffers();
  void Announce(const std::string& id);
  void LetWait(const std::string& id);
  void BuyAndClose(const ShopPackInstance& instance);

  ISceneLoader& _sceneLoader;
  IAudioInterface& _audioInterface;
  ShopData& _shopData;
  ShopManager& _shopManager;
  AnalyticsManager& _analyticsManager;
  Visitors& _visitors;
  Maybe<IShopPackPurchaseController> _purchaseController;
  int32_t _ticks = 0;
  State _state = State::Closed;
  std::string _packID;  // the latest
  PopupVisit _visit;
  Handle<IPopupBundleView> _view;
};
