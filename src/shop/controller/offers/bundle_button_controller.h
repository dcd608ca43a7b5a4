#pragma once
#include <set>
#include <string>

#include "engine/core/run/container.h"
#include "ui/hud/section/i_extensible_hud_section_data.h"

class DynamicPackSideButtonFactory;
class ForcedBundlePopupController;
class ShopManager;
class ShopPackInstance;
struct ShopData;

// Keeps a button at the HUD's side for each offer that has popped up, for as long as the HUD's panel lasts. A purchase
// takes the pack's button away until the next panel.
class BundleButtonController : public Tracked, public IInitializable, public IDisposable {
 public:
  explicit BundleButtonController(Container& container);

  void Initialize() override;
  void Dispose() override;

 private:
  void SpawnAll();
  void Spawn(const std::string& id);
  void Create(const ShopPackInstance& pack, Handle<Object> column, Callback<Handle<IExtensibleHUDElement>> onCreated);
  void HandleButtonPressed(const ShopPackInstance& pack);
  void Remove(const std::string& id);

  ShopData& _shopData;
  ShopManager& _shopManager;
  IExtensibleHUDSectionData& _section;
  DynamicPackSideButtonFactory& _factory;
  ForcedBundlePopupController& _popupController;
  std::set<std::string> _shown;
};
