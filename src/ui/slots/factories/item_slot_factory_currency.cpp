/*
 * Shows currencies as a plain amount on a template. Three callbacks are registered, one for each
 * reward type, and all of them end in CreateAmount; they differ in the template's name and in how
 * the quantity becomes a whole number.
 */
#include "ui/slots/factories/item_slot_factory_currency.h"

#include "economy/model/donations/donation_coin_manager.h"
#include "ui/slots/renderers/basic_item_slot_renderer.h"

// The manager is looked up with Find and tested before use, so this factory also works where there
// is none.
ItemSlotFactoryCurrency::ItemSlotFactoryCurrency(Container& container)
    : ItemSlotFactory(container), _donationCoinManager(container.Find<DonationCoinManager>()) {
  // Bound to a bare `this`, as are the next two, so the factory must outlive the use of its
  // registrations. The id is ignored in all three, since the reward type says enough.
  _masterFactory.RegisterFactory(std::bind_front(&ItemSlotFactoryCurrency::CreateHC, this), RewardTypes::HC);
  _masterFactory.RegisterFactory(std::bind_front(&ItemSlotFactoryCurrency::CreateSC, this), RewardTypes::SC);
  _masterFactory.RegisterFactory(std::bind_front(&ItemSlotFactoryCurrency::CreateSCM, this), RewardTypes::DonationSCM);
}

void ItemSlotFactoryCurrency::CreateHC(const std::string&, float quantity, OnSlotCreated onCreated,
                                       Object& parent) const {
  CreateAmount("HCItemSlot", ToInt(quantity), std::move(onCreated), parent);
}

void ItemSlotFactoryCurrency::CreateSC(const std::string&, float quantity, OnSlotCreated onCreated,
                                       Object& parent) const {
  CreateAmount("SCItemSlot", ToInt(quantity), std::move(onCreated), parent);
}

void ItemSlotFactoryCurrency::CreateSCM(const std::string&, float minutes, OnSlotCreated onCreated,
                                        Object& parent) const {
  // Minutes are multiplied before they are made whole, so that parts of a minute count: 1.5
  // minutes ask for the coins of 90 seconds, not of 60. Without a manager the slot shows 0.
  const int32_t coins = _donationCoinManager ? _donationCoinManager->GetCoinsForDonationTimeS(ToInt(minutes * 60)) : 0;
  CreateAmount("SCItemSlot", coins, std::move(onCreated), parent);
}

void ItemSlotFactoryCurrency::CreateAmount(std::string_view name, int32_t amount, OnSlotCreated onCreated,
                                           Object& parent) const {
  Create<BasicItemSlotRenderer>("dogitems", name, std::move(onCreated), parent,
                                [amount](BasicItemSlotRenderer& renderer) { renderer.SetQuantity(amount); });
}
