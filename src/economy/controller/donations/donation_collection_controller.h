#pragma once
#include <functional>

#include "app/controllers/controller_base.h"
#include "world/view/interfaces/i_zone_action_spot_collect_views.h"

class ButtonManager;
class CoinDonationController;
class DonationData;
class GameCurrencies;
struct IScoreView;

// The donation box in the sanctuary: it is there once the player has been given it, opens its panel, and pays the pool.
// The controller of its spot makes it:
//
//   InitialiseChildController(*donations);
//   donations->SetView(view);
class DonationCollectionController : public ControllerBase {
 public:
  using Factory = std::function<std::shared_ptr<DonationCollectionController>()>;
  explicit DonationCollectionController(Container& container);

  void SetView(Handle<IZoneActionSpotDonationCollectView> view);
  Handle<IButtonView> GetButtonView() const { return _view; }
  bool IsActive() const;
  void ResetVisibility();  // after somebody else has shown or hidden the box

  void HandleOnCheckInfoRequested();                  // opens the panel, unless it is open
  void HandleCollectDirectlyRequest() { Collect(); }  // without one

 protected:
  void SetupViews() override;

 private:
  void AvoidCheatingInitCheck();
  void HandleButtonTap(IButtonView&);
  void SetupCoinDonationController();
  void HandleCollectRequest();
  bool Collect();
  bool Pay(Callback<> onPaid);
  void ClosePanel();
  Handle<IScoreView> CoinCounter() const;

  Container& _container;
  DonationData& _donationData;
  GameCurrencies& _currencies;
  ButtonManager& _buttonManager;
  Handle<IZoneActionSpotDonationCollectView> _view;
  Handle<CoinDonationController> _panel;
};
