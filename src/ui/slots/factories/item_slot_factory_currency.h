/*
 * Declares a factory that serves several reward types through one shared way of showing an amount.
 */
#pragma once
#include "ui/slots/factories/item_slot_factory.h"

class DonationCoinManager;

// Gems, coins, and the coins that some minutes of donations are worth.
class ItemSlotFactoryCurrency : public ItemSlotFactory {
 public:
  explicit ItemSlotFactoryCurrency(Container& container);

  void CreateHC(const std::string& id, float quantity, OnSlotCreated onCreated, Object& parent) const;
  void CreateSC(const std::string& id, float quantity, OnSlotCreated onCreated, Object& parent) const;
  // Takes minutes where the others take an amount, in the same position, so that it fits the same
  // kind of callback.
  void CreateSCM(const std::string& id, float minutes, OnSlotCreated onCreated, Object& parent) const;

 private:
  void CreateAmount(std::string_view name, int32_t amount, OnSlotCreated onCreated, Object& parent) const;

  // May be empty; CreateSCM then counts 0 coins.
  Maybe<DonationCoinManager> _donationCoinManager;
};
