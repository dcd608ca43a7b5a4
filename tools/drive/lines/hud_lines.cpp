// The HUD with all its buttons. Where no feature has brought a window yet, a plain one stands in.
#include "engine/core/enums.h"
#include "engine/core/errors.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/files/scene_files.h"
#include "engine/scene/files/theme.h"
#include "engine/scene/layout/rect_transform.h"
#include "engine/scene/widgets/button.h"
#include "quests/model/unlock_manager.h"
#include "tools/drive/script.h"
#include "ui/elements/localised_text.h"
#include "ui/hud/button_manager.h"
#include "ui/hud/hud_features.h"
#include "ui/hud/input_controller.h"
#include "ui/hud/section/i_extensible_hud_section_data.h"

using enum ButtonIDs;

namespace {

Container& Services() { return Scenes::Current().GetContainer(); }
Object& Copy(const std::string& name, Object& parent) {
  return Template(Services().Get<SceneFiles>(), name).Copy(parent);
}

// An empty window with its button's name, at "StandIn/NAME/Window".
Object& ShowStandIn(ButtonIDs button, Callback<> onCloseTap) {
  const bool isBesideBar = button == SHOP || button == COMPUTER || button == LIVESTREAM || button == PROFILE;
  Object& canvas = Copy("windowCanvas", *Scenes::Current().Find("StandIn"));
  canvas.Name = NameOf(button);
  Copy(isBesideBar ? "hudPanelStage" : "windowStage", canvas);
  Object& window = Copy("window", canvas);
  window.Name = "Window";
  window.GetRect()->Stretch(40, 300, 40, 396);
  window.Find("TitleText")->Get<LocalisedText>()->SetTextExplicit(canvas.Name);
  window.Find("CloseButton")->SetActive(!isBesideBar);
  window.Find("CloseButton")->Get<Button>()->Clicked.Add(canvas, std::move(onCloseTap));
  return canvas;
}

// Shows a stand-in, and tells of it in the next frame as a window that had to be loaded would.
class StandIn : public ControllerBase {
 protected:
  void Present(ButtonIDs button, Event<>& onShown, Callback<> onCloseTap) {
    Hide();
    _canvas = &ShowStandIn(button, std::move(onCloseTap));
    Start(TellLater(&onShown));
  }
  void Hide() {
    if (_canvas) _canvas->Destroy();
  }
  void CleanupViews() override { Hide(); }

 private:
  Task TellLater(Event<>* onShown) {
    co_await NextFrame();
    (*onShown)();
  }
  Handle<Object> _canvas;
};

struct StandInWindow : StandIn {
  explicit StandInWindow(ButtonIDs button) : Button(button) {}
  void SetupViews() override {
    Present(Button, OnLoadingComplete, [this] { OnCloseRequested(); });
  }

  ButtonIDs Button;
  Event<> OnLoadingComplete;
};

struct StandInMenu : StandIn, IInputTriggerable {
  explicit StandInMenu(ButtonIDs button) : Button(button) {}
  void Open(const ContextualOpenParams&) override {
    auto& router = Services().Get<InputController>();
    router.CloseAllMenus();
    Present(Button, OnShown, [&router] { router.CloseAllMenus(); });
  }
  void Close() override { Hide(); }

  ButtonIDs Button;
  Event<> OnShown;
};

struct StandInElement : Component, IExtensibleHUDElement {
  Object& GetTransform() const override { return Owner(); }
};

void AddToColumn(ButtonIDs button, const std::string& icon, int32_t priority) {
  const auto create = [=](Handle<Object> column, Callback<Handle<IExtensibleHUDElement>> created) {
    Object& element = Copy("smallRoundButton", *column);
    element.Name = NameOf(button);
    element.Find("Icon")->Get<Image>()->SetPicture(Services().Get<Theme>().GetPicture(icon));
    element.Get<Button>()->Clicked.Add(element, [button] { Services().Get<InputController>().TriggerButton(button); });
    created(&element.Add<StandInElement>());
  };
  Services().Get<IExtensibleHUDSectionData>().AddElement(NameOf(button), create, priority);
}

void AddStandIns(InputController& router) {
  if (!router.HasWindow(MILESTONECHECKLIST)) AddToColumn(MILESTONECHECKLIST, "trophy", 10);
  auto& features = Services().Get<HudFeatures>();
  for (const ButtonIDs button : {PROFILE, COMPUTER, KITCHEN, TOYDESK, DEBUG, WORKSHOP, SETTINGS, LIVESTREAM,
                                 MILESTONECHECKLIST, ABOUT, SNAPSHOT, SHELF}) {
    if (router.HasWindow(button)) continue;
    features.AddWindow(button, [button](const ContextualOpenParams&) {
      const auto window = Services().Make<StandInWindow>(button);
      return HudFeatures::Window{window, window->OnLoadingComplete};
    });
  }
  for (const ButtonIDs button : {SHOP, QUESTS}) {
    if (router.HasWindow(button)) continue;
    const auto menu = Services().Make<StandInMenu>(button);
    router.InitialiseChildController(*menu);
    router.RegisterMenu(button, *menu);
  }
}

// With the notice board the events would begin, and their popups come first: that is left to `event`.
ButtonIDs ButtonsToUnlock(const Script& script) {
  const auto& events = script.Game().GetOptions().Events;
  return events && events->empty() ? AllButtons : AllButtons & ~NOTICEBOARD;
}

void AddHudLines(Script& script) {
  script.Add("hud", "[BUTTON]",
             "unlocks all buttons, with stand-ins for missing windows; then triggers this one: KITCHEN",
             [&script](const Words& words) {
               auto& router = Services().Get<InputController>();
               if (!Scenes::Current().Find("StandIn")) {
                 Object::Create("StandIn", Scenes::Current());
                 AddStandIns(router);
                 Services().Get<UnlockManager>().UnlockMilestoneTemp("LiveStream");
                 Services().Get<ButtonManager>().UnlockButton(ButtonsToUnlock(script), true);
               }
               if (!words.empty()) {
                 const std::optional<ButtonIDs> button = ParseEnum<ButtonIDs>(words[0]);
                 if (!button) throw InvalidOperationError("There is no such button");
                 router.TriggerButton(*button);
               }
               script.RunSeconds(0.5);
             });
}

const Script::Lines hudLines(AddHudLines);

}  // namespace
