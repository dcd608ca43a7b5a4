/*
 * Fetches a slot template from its bundle, copies it under the parent and sets the copy up. The
 * fetch is asynchronous, so the work is packed into a closure that waits for the template, and the
 * caller hears through its callback, which gets none if the template, the parent or the renderer
 * is missing.
 */
#include "ui/slots/factories/item_slot_factory.h"

#include "content/bundles/asset_bundle_manager.h"
#include "content/tables/database_manager.h"
#include "engine/core/log/log.h"
#include "engine/core/run/frame.h"
#include "engine/scene/files/references.h"

ItemSlotFactory::ItemSlotFactory(Container& container)
    : _masterFactory(container.Get<ItemSlotMasterFactory>()),
      _assetBundleManager(container.Get<AssetBundleManager>()),
      _databaseManager(container.Get<DatabaseManager>()) {}

void ItemSlotFactory::CreateEmpty(OnSlotCreated onCreated, Object& parent) const {
  Create<IItemSlotRenderer>("dogitems", "EmptyItemSlot", std::move(onCreated), parent, [](IItemSlotRenderer&) {});
}

void ItemSlotFactory::CreateCopy(std::string_view bundle, std::string_view name, OnSlotCreated onCreated,
                                 Object& parent, SetUp setUp) const {
  // The names come as views and the parent as a reference, neither of which may last until the
  // template arrives, so the closure owns its strings and holds the parent by handle.
  auto copy = [bundle = std::string(bundle), name = std::string(name), parent = Handle(&parent),
               setUp = std::move(setUp)](const Template& found) -> Handle<IItemSlotRenderer> {
    if (!found) Log::Error(Format("Null fallback object found for {0} in bundle {1}", {name, bundle}));
    // A parent that has gone meanwhile is no error: the answer is none, and nothing is copied.
    if (!found || !parent) return nullptr;
    Object& object = found.Copy(*parent);
    if (const Handle<IItemSlotRenderer> renderer = setUp(object)) return renderer;
    Log::Error(Format("Null fallback component found for {0} in bundle {1}", {name, bundle}));
    // The copy was already made for the parent, so without this a slot that nobody has a renderer
    // for would stay there.
    object.Destroy();
    return nullptr;
  };
  _assetBundleManager.GetTemplateAsync(bundle, name,
                                       [copy = std::move(copy), onCreated = std::move(onCreated)](Template found) {
                                         // Declared outside the guard, so that the callback is
                                         // given an empty handle if the copy doesn't finish.
                                         Handle<IItemSlotRenderer> renderer;
                                         Frame::Guard([&] { renderer = copy(found); });
                                         onCreated(renderer);
                                       });
}
