#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <string>

#include "content/rows/items/shop_pack_definition.h"
#include "engine/core/run/event.h"
#include "engine/core/values/date_time.h"

class ShopManager;

// A pack as the shop offers it. It is a value: who shows a pack keeps a copy, and listens to that copy.
//
//   _pack = pack;
//   _pack.OnUpdated.Add<&PackView::ShowCount>(*this);
class ShopPackInstance : public Tracked {
 public:
  ShopPackInstance() = default;  // of no pack
  ShopPackInstance(std::shared_ptr<const ShopPackDefinition> definition, ShopManager& shopManager);
  ShopPackInstance(const ShopPackInstance& other) : Tracked() { *this = other; }
  ShopPackInstance& operator=(const ShopPackInstance& other);  // the pack alone; listeners stay where they are

  Maybe<const ShopPackDefinition> Definition;
  Event<> OnUpdated;  // a pack of this id has been bought

  int32_t RemainingCount() const;  // -1 when it isn't on offer
  std::optional<DateTime> EndTime() const;
  std::string ToString() const;

 private:
  void Follow(std::shared_ptr<const ShopPackDefinition> definition, Handle<ShopManager> shopManager);
  void HandlePackPurchased(const ShopPackDefinition& bought);

  std::shared_ptr<const ShopPackDefinition> _kept;
  Handle<ShopManager> _shopManager;
};
