#pragma once
#include <functional>
#include <map>
#include <memory>

#include "ui/hud/button_ids.h"
#include "ui/hud/hud_dogs.h"

// What the features bring to the HUD, each with a line in its installer. The router (InputController) knows what has
// to happen around each window; a button whose window nobody has added is hidden.
//
//   scene.Get<HudFeatures>().AddWindow<KitchenController>(ButtonIDs::KITCHEN);
//   scene.Get<HudFeatures>().AddAlert(ButtonIDs::SHOP, [&scene] { return scene.Get<ShopManager>().NewStuff(); });
class HudFeatures : public Tracked {
 public:
  explicit HudFeatures(Container& container) : _container(container) {}

  // Made anew for each opening. It raises its OnLoadingComplete once its view is there, and is told where to begin if
  // it has a SetContextualOpenParams.
  template <class Controller>
  void AddWindow(ButtonIDs button) {
    AddWindow(button, [this](const ContextualOpenParams& openParams) {
      const std::shared_ptr<Controller> controller = _container.Make<Controller>();
      if constexpr (requires { controller->SetContextualOpenParams(openParams); })
        controller->SetContextualOpenParams(openParams);
      return Window{controller, controller->OnLoadingComplete};
    });
  }
  struct Window {
    std::shared_ptr<ControllerBase> Controller;
    Event<>& OnLoadingComplete;
  };
  using MakeWindow = std::function<Window(const ContextualOpenParams&)>;
  void AddWindow(ButtonIDs button, MakeWindow make);  // for a controller that needs more than its container

  void AddAlert(ButtonIDs button, std::function<bool()> isDue);  // a button calls for attention while any of its is

  template <class Controller>
  void AddDrawer() {
    MakeDrawer = [this](DogItemTypes type) { return _container.Make<Controller>(type); };
  }
  template <class Controller>
  void AddOldDogBook() {  // no button leads to it
    MakeOldDogBook = [this] { return _container.Make<Controller>(); };
  }

  // These two are services of the scene.
  template <class Service>
  void AddDogBook() {
    GetDogBook = [this]() -> HudDogBook& { return _container.Get<Service>(); };
  }
  template <class Service>
  void AddDogs() {
    GetDogs = [this]() -> IHudDogs& { return _container.Get<Service>(); };
  }

  // --- for the router
  ButtonIDs Buttons() const;  // that have something to open
  Window Make(ButtonIDs button, const ContextualOpenParams& openParams) const {
    return _windows.at(button)(openParams);
  }
  bool IsAlertDue(ButtonIDs button) const;

  std::function<std::shared_ptr<HudDrawer>(DogItemTypes)> MakeDrawer;
  std::function<std::shared_ptr<ControllerBase>()> MakeOldDogBook;
  std::function<HudDogBook&()> GetDogBook;
  std::function<IHudDogs&()> GetDogs;

 private:
  Container& _container;
  std::map<ButtonIDs, MakeWindow> _windows;
  std::multimap<ButtonIDs, std::function<bool()>> _alerts;
};
