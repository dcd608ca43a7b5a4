/*
 * Ties each copy of a pack to the shop manager's purchase event, so that the copy raises its own
 * OnUpdated when a pack with the same ID is bought. Construction from a row, copying and
 * assignment all go through Follow, which moves the subscription along with the pack. Count and
 * end time are asked of the manager on each call, not stored.
 */
#include "shop/model/shop_pack_instance.h"

#include "shop/model/shop_manager.h"

ShopPackInstance::ShopPackInstance(std::shared_ptr<const ShopPackDefinition> definition, ShopManager& shopManager) {
  Follow(std::move(definition), &shopManager);
}

ShopPackInstance& ShopPackInstance::operator=(const ShopPackInstance& other) {
  Follow(other._kept, other._shopManager);
  return *this;
}

void ShopPackInstance::Follow(std::shared_ptr<const ShopPackDefinition> definition, Handle<ShopManager> shopManager) {
  if (_shopManager) _shopManager->OnPackPurchased.Remove<&ShopPackInstance::HandlePackPurchased>(*this);
  // Definition only points at the row and _kept owns it, so the two have to change together.
  _kept = std::move(definition);
  Definition = _kept.get();
  _shopManager = std::move(shopManager);
  if (_shopManager) _shopManager->OnPackPurchased.Add<&ShopPackInstance::HandlePackPurchased>(*this);
}

void ShopPackInstance::HandlePackPurchased(const ShopPackDefinition& bought) {
  if (Definition && Definition->ID == bought.ID) OnUpdated();
}

int32_t ShopPackInstance::RemainingCount() const {
  return Definition && _shopManager ? _shopManager->GetCountForPack(Definition->ID) : -1;
}

std::optional<DateTime> ShopPackInstance::EndTime() const {
  std::optional<DateTime> end;
  if (_shopManager) _shopManager->GetEndTimeForDefinition(Definition, end);
  return end;
}

std::string ShopPackInstance::ToString() const {
  return "ShopPackInstance(" + (Definition ? Definition->ToString() : "NULL") + ")";
}
