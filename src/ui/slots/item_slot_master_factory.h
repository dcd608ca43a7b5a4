#pragma once
#include <functional>
#include <map>
#include <string>
#include <string_view>

#include "content/rows/rewards/reward_bundle_item.h"
#include "engine/core/run/callback.h"
#include "ui/slots/i_item_slot_renderer.h"

// Called once for each request: with the new renderer, or with none.
using OnSlotCreated = Callback<Handle<IItemSlotRenderer>>;
using CreateItemDelegate =
    std::function<void(const std::string& id, float quantity, OnSlotCreated onCreated, Object& parent)>;

// Knows for each kind of reward who draws it. A feature with a kind of its own registers a factory:
//
//   const auto create = [this](auto& id, float quantity, auto onCreated, Object& parent) { ... };
//   master.RegisterFactory(create, RewardTypes::ToDo);
class ItemSlotMasterFactory {
 public:
  void RegisterFactory(CreateItemDelegate factory, RewardTypes type);
  void RegisterFactory(CreateItemDelegate factory, std::string typeID);  // in place of an earlier one
  void RegisterFallbackFactory(CreateItemDelegate factory) { _fallback = std::move(factory); }

  void CreateSlot(const RewardBundleItem& item, OnSlotCreated callback, Object& parent) const;
  void CreateSlot(const std::string& id, std::string_view type, float quantity, OnSlotCreated callback,
                  Object& parent) const;

 private:
  std::map<std::string, CreateItemDelegate, std::less<>> _factories;
  CreateItemDelegate _fallback;
};
