/*
 * Turns the saved list of offers that have popped up into buttons of the HUD's section. Spawn
 * registers a pack's ID there together with a callback; when the section calls it with a column,
 * Create lets the factory make the view and hands it back. The IDs in _shown prevent doubles and
 * tell what has to be removed. A tap looks the pack up again before it opens the popup.
 */
#include "shop/controller/offers/bundle_button_controller.h"

#include "app/state/game_server_data.h"
#include "engine/core/log/log.h"
#include "engine/scene/objects/object.h"
#include "shop/controller/offers/dynamic_pack_side_button_factory.h"
#include "shop/controller/offers/forced_bundle_popup_controller.h"
#include "shop/model/shop_manager.h"

BundleButtonController::BundleButtonController(Container& container)
    : _shopData(container.Get<GameServerData>().ShopData),
      _shopManager(container.Get<ShopManager>()),
      _section(container.Get<IExtensibleHUDSectionData>()),
      _factory(container.Get<DynamicPackSideButtonFactory>()),
      _popupController(container.Get<ForcedBundlePopupController>()) {}

void BundleButtonController::Initialize() {
  // Offers saved earlier are spawned once the shop is set up; those that pop up later come through
  // OnItemAdded.
  if (_shopManager.SetupComplete())
    SpawnAll();
  else
    _shopManager.OnSetupComplete.Add<&BundleButtonController::SpawnAll>(*this);
  const auto remove = [this](const SerializableKeyIntPair& pack) { Remove(pack.K); };
  _shopData.BundlePopState.OnItemAdded.Add(*this, [this](const SerializableKeyIntPair& pack) { Spawn(pack.K); });
  _shopData.BundlePopState.OnItemRemoved.Add(*this, remove);
  _shopData.BundleList.OnItemRemoved.Add(*this, remove);
}

// The column's list outlasts the panel, and the next controller brings its own buttons.
void BundleButtonController::Dispose() {
  for (const std::string& id : std::exchange(_shown, {})) _section.RemoveElement(id);
}

void BundleButtonController::SpawnAll() {
  // A saved entry can be of an offer that is no longer active, which gets no button.
  for (const auto& [id, state] : _shopData.BundlePopState)
    if (_shopManager.IsActive(id)) Spawn(id);
}

void BundleButtonController::Spawn(const std::string& id) {
  const ShopPackInstance pack = _shopManager.GetInstanceForID(id);
  // The insertion comes last, so that an ID is recorded only if its pack can have a button; a
  // second call with it ends here.
  if (!pack.Definition || pack.Definition->ButtonPrefabID.empty() || !_shown.insert(id).second) return;
  _section.AddElement(id, {*this, std::bind_front(&BundleButtonController::Create, this, pack)}, 0);
}

void BundleButtonController::Create(const ShopPackInstance& pack, Handle<Object> column,
                                    Callback<Handle<IExtensibleHUDElement>> onCreated) {
  const auto take = [=, this](Handle<IPackSideButtonView> button) {
    if (!column) return onCreated(nullptr);  // the scene is being left
    if (!button) {
      Log::Error("Error creating Dynamic Pack Side Button view for " + pack.ToString() + " - Null button returned");
      return onCreated(nullptr);
    }
    button->OnButtonPressed.Add<&BundleButtonController::HandleButtonPressed>(*this);
    onCreated(button);
  };
  _factory.CreateView(pack, column, {*this, take});
}

void BundleButtonController::HandleButtonPressed(const ShopPackInstance& pack) {
  // The button holds an older copy of the pack; if the shop no longer has a definition for it,
  // nothing opens.
  const ShopPackInstance current = _shopManager.GetInstanceForID(pack.Definition->ID);
  if (current.Definition) _popupController.ShowBundlePopup(current);
}

void BundleButtonController::Remove(const std::string& id) {
  // Both lists can report the same pack; the second time there is nothing left to erase.
  if (_shown.erase(id) > 0) _section.RemoveElement(id);
}
