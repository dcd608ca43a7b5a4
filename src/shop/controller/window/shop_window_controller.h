#pragma once
#include <string>

#include "engine/core/run/container.h"
#include "shop/view/interfaces/i_shop_window_view.h"
#include "ui/hud/i_input_triggerable.h"

class InputController;
class ISceneLoader;
class ShopManager;

// The HUD's menu SHOP. Others lead the player to a section through the router:
//
//   _inputController.TriggerButton(ButtonIDs::SHOP, {.SubMenu = "Ingredient"});
class ShopWindowController : public Tracked, public IInputTriggerable {
 public:
  explicit ShopWindowController(Container& container);

  void Open(const ContextualOpenParams& openParams) override;  // an open window only scrolls
  void Close() override;
  bool IsOpen() const override { return _isWanted; }

 private:
  void TakeView(const Handle<IShopWindowView>& view, const std::string& section);

  Container& _container;
  ISceneLoader& _sceneLoader;
  InputController& _inputController;
  ShopManager& _shopManager;
  Handle<IShopWindowView> _view;
  bool _isLoading = false;
  bool _isWanted = false;  // not after a Close that came while it was loading
};
