/*
 * Makes the bake-off's components known to scene files and binds what they need into a scene's
 * container. AddBakeOffComponents registers the types; the three installers among them then bind
 * the saved data, the event with its interfaces, and factories that build the views from
 * templates.
 */
#include "events/bakeoff/bake_off_installer.h"

#include "engine/scene/files/component_types.h"
#include "events/bakeoff/controller/cinnamon_bun_event.h"
#include "events/bakeoff/view/cinnamon_left_button.h"
#include "events/bakeoff/view/interfaces/cinnamon_bun_recipe_stub_factory.h"
#include "events/bakeoff/view/panel/cinnamon_bun_event_panel_view.h"
#include "events/bakeoff/view/pass/cinnamon_bun_event_end_purchase_view.h"
#include "events/bakeoff/view/pass/pass_purchase_view.h"
#include "events/bakeoff/view/saga/saga_node_follower.h"
#include "events/bakeoff/view/saga/saga_node_reward_view.h"
#include "events/bakeoff/view/saga/saga_node_view.h"
#include "events/common/event_installer.h"
#include "events/common/view/event_view_installer.h"

class ModelInstaller_CinnamonRollEvent : public Installer {
 public:
  void Install(Container& scene) override { scene.Bind<CinnamonBunSaveData, IEventYarnSavedState>(); }
};

// The tutorials are those of the game's scene: a second manager would only have to stay idle.
class ControllerInstaller_CinamonRollEvent
    : public EventInstaller<CinnamonBunEvent, ICinnamonModelData, IProvideEventContract> {};

class ViewInstaller_CinnamonRollEvent : public EventViewInstaller {
 public:
  void Install(Container& scene) override {
    BindViewFactory<ILeftPanelButton>(scene, _hudButton);
    BindViewFactory<INoticeBoardStubView>(scene, _stub);
    BindViewFactory<ICinnamonBunNoticeBoardPanelView>(scene, _panel);
    BindViewFactory<BakeOffNodeView>(scene, _node);
    // The cards need a factory of their own because each call is given the parent to put the copy
    // under. The template is captured by value, so the factory doesn't depend on this installer
    // living on.
    scene.BindMade<CinnamonBunRecipeStubFactory>([card = _recipeCard] {
      return std::make_shared<CinnamonBunRecipeStubFactory>(
          [card](Object& parent) -> auto& { return *card.Copy(parent).Get<ICinnamonBunRecipeStub>(); });
    });
  }

 private:
  // Nothing in this class assigns these: they are filled from outside through DESCRIBE, so a new
  // template has to be listed there too.
  Template _hudButton, _stub, _panel, _node, _recipeCard;
  DESCRIBE(_hudButton, _stub, _panel, _node, _recipeCard)
};

void AddBakeOffComponents() {
  ComponentTypes::Add<ModelInstaller_CinnamonRollEvent, ControllerInstaller_CinamonRollEvent,
                      ViewInstaller_CinnamonRollEvent, CinnamonBunEvent>();
  ComponentTypes::Add<CinnamonBunEventPanelView, BakeOffNodeView, BakeOffRewardView, CinnamonLeftButton,
                      PassPurchaseView, CinnamonBunEventEndPurchaseView>();
  ComponentTypes::Add<SagaNodes, SagaNodeFollower, SagaNodeView, SagaNodeRewardView>();
}
