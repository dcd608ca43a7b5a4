/*
 * Ties both currency types, HC and SC, to one popup and leaves its opening and closing to the base
 * class.
 */
#pragma once
#include "engine/core/data/enums.h"
#include "engine/core/log/log.h"
#include "ui/info/controller/rewards/info_controller_by_id.h"

// Explains coins and gems.
class InfoController_Currency : public InfoControllerByID {
 public:
  explicit InfoController_Currency(Container& container)
      : InfoControllerByID(container, UIScene::PopupInfoCurrencyUI, "PopupInfoCurrencyView") {}

 private:
  bool Answers(RewardTypes type) const override { return type == RewardTypes::HC || type == RewardTypes::SC; }
  void HandleIDRequested(const std::string& id, RewardTypes type) override {
    // Comes before the base class checks the type, so requests for other rewards are logged here
    // too, though they open nothing.
    Log::Plain("Item info popup: HandleIDRequested(" + id + ", " + NameOf(type) + ")");
    InfoControllerByID::HandleIDRequested(id, type);
  }
};
