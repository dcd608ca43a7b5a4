#pragma once
#include "app/controllers/controller_base.h"
#include "ui/hud/contextual_open_params.h"

class WoofBookSelectController;
enum class DogItemTypes : int32_t;

// What the HUD's router needs of the dogs. They join through HudFeatures.

// All dogs of the scene.
struct IHudDogs {
  virtual ~IHudDogs() = default;
  Event<bool> OnDogFocused;  // false when the focus ends

  virtual void CloseAnyDogUI() = 0;
  virtual void EnableInteractions(bool isEnabled) = 0;
};

// The card over a dog, which goes when a window comes.
struct IHudDogInfo {
  virtual ~IHudDogInfo() = default;
  virtual void HideInfo() = 0;
};

// The dog book: a child of the router for as long as the scene lasts.
class HudDogBook : public ControllerBase {
 public:
  Event<> OnLoadingComplete;  // the page that Show asked for
  Event<> OnClosed;

  virtual void Show(const ContextualOpenParams& openParams) = 0;
  virtual void HideWindows() = 0;
  virtual Maybe<WoofBookSelectController> GetDogSelectController() const = 0;
};

// The drawer of treats or toys; made with the type that it shows first.
class HudDrawer : public ControllerBase {
 public:
  Event<> OnLoadingComplete;  // whenever its items are there

  virtual DogItemTypes CurrentType() const = 0;
  virtual void SetType(DogItemTypes type) = 0;
  void RequestClose() { OnCloseRequested(); }
};
