#pragma once
#include <functional>
#include <string>
#include <string_view>

#include "engine/scene/objects/object.h"
#include "ui/slots/item_slot_master_factory.h"

class AssetBundleManager;
class DatabaseManager;

// What the factories of all kinds of reward share: a template is fetched from its bundle, copied into the slot
// and set up for a row. Rows stay where they are, so a request may refer to one.
class ItemSlotFactory : public Tracked {
 protected:
  explicit ItemSlotFactory(Container& container);

  template <class Renderer, class Configure>
  void Create(std::string_view bundle, std::string_view name, OnSlotCreated onCreated, Object& parent,
              Configure configure) const {
    CreateCopy(bundle, name, std::move(onCreated), parent, [configure = std::move(configure)](const Object& copy) {
      const Handle<Renderer> renderer = copy.Get<Renderer>();
      if (renderer) configure(*renderer);
      return Handle<IItemSlotRenderer>(renderer);
    });
  }
  void CreateEmpty(OnSlotCreated onCreated, Object& parent) const;

  // Registers the factory's `CreateItem` for the rows of a table, which is asked for each id.
  template <class Factory, class Table>
  void RegisterForTable(Factory& factory, Table& table, RewardTypes type) {
    _masterFactory.RegisterFactory(
        [&factory, &table](const std::string& id, float quantity, OnSlotCreated onCreated, Object& parent) {
          table.GetItemAsync(id, [=, factory = Handle(&factory), parent = Handle(&parent)](auto row) {
            if (factory && parent)
              factory->CreateItem(row, quantity, onCreated, *parent);
            else
              onCreated(nullptr);
          });
        },
        type);
  }

  ItemSlotMasterFactory& _masterFactory;
  AssetBundleManager& _assetBundleManager;
  DatabaseManager& _databaseManager;

 private:
  using SetUp = std::function<Handle<IItemSlotRenderer>(const Object& copy)>;
  void CreateCopy(std::string_view bundle, std::string_view name, OnSlotCreated onCreated, Object& parent,
                  SetUp setUp) const;
};
