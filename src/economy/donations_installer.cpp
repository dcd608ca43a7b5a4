#include "economy/donations_installer.h"

#include "economy/controller/buffs/buff_controller.h"
#include "economy/controller/dig/lucky_dig_controller.h"
#include "economy/controller/dig/lucky_dig_window_controller.h"
#include "economy/controller/donations/coin_donation_controller.h"
#include "economy/controller/donations/donation_collection_controller.h"
#include "economy/view/buffs/buff_view.h"
#include "economy/view/dig/lucky_dig_entrance_view.h"
#include "economy/view/dig/lucky_dig_window_view.h"
#include "economy/view/donations/coin_donation_view.h"
#include "economy/view/donations/donations_daily_view.h"
#include "engine/scene/files/component_types.h"

void InstallDonationControllers(Container& scene) {
  scene.BindFactory<DonationCollectionController::Factory, DonationCollectionController>();
  scene.BindFactory<CoinDonationController::Factory, CoinDonationController>();
  scene.Bind<BuffController>();
  scene.Bind<LuckyDigController>();
  scene.BindFactory<LuckyDigWindowController::Factory, LuckyDigWindowController>();
}

void AddDonationComponents() {
  ComponentTypes::Add<CoinDonationView, ViewInstaller_DonationsUI, DonationsDailyView, DailyPackageView>();
  ComponentTypes::Add<ViewInstaller_BuffUI, BuffView, BuffDisplayView, BuffDescriptionView>();
  ComponentTypes::Add<InGameLuckyDigEntranceViewFactory, LuckyDigEntranceView, LuckyDigWindowView, DigSpot>();
}
