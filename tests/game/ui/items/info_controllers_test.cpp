/*
 * Runs the info popup controllers against small made-up scenes, without the game's real views.
 * Each test first registers builders for the scenes it needs, then sends a request through a hook,
 * bus or factory and runs some frames so that loading can finish. The stub views keep what they
 * were given. Beside that, the tests watch whether the root controller counts a popup as open and
 * whether the dragger is locked.
 */
#include "app/controllers/controller_manager.h"
#include "tests/game/ui_fixture.h"
#include "ui/info/controller/info_root_controller.h"
#include "ui/info/controller/rewards/info_controller_recipe.h"
#include "ui/info/controller/unlocks/info_controller_item_pack.h"
#include "ui/info/controller_installer_info.h"
#include "ui/info/info_popup_request_bus.h"
#include "ui/info/view/interfaces/i_popup_info_unlock_views.h"

namespace {

struct Master : ControllerBase, IMasterGameController {};

struct ItemsView : Component, IPopupInfoUnlockItemsView {
  void SetUpStubs(const std::vector<std::string>& ids) override { IDs = ids; }
  std::vector<std::string> IDs;
};

struct PackView : Component, IPopupInfoItemPackView {
  void SetParams(const std::vector<InventoryItem>& items, SpriteRef, const std::string& titleKey,
                 const std::string& bodyKey) override {
    // Keeps only the first item, and at() throws if there is none.
    Said = {items.at(0).ID, titleKey, bodyKey};
  }
  std::vector<std::string> Said;
};

class InfoControllersTest : public UiTest {
 protected:
  InfoControllersTest() {
    // Install has to bind Master before the next line asks for it. A base constructor could not
    // have reached this override, so the scene is entered here.
    EnterScene();
    Get<Master>().InitialiseController(Get<ControllerManager>());
  }
  void Install(Container& scene) override {
    scene.Bind<ControllerManager>();
    scene.Bind<Master, IMasterGameController>();
    scene.Bind<InfoPopupRequestBus>();
    scene.Bind<UnlockInfoPopupModelHook>();
    ControllerInstaller_Info().Install(scene);
  }

  void AddPopup(const std::string& name, bool hasView) {
    // The builder runs later, when the scene is loaded, so it holds copies of the name and the
    // flag. Without a view the scene still loads, but its root is bare.
    Scenes_[name + "UI"] = [=](Scene& scene) {
      Object& root = Object::Create(name + "View", scene);
      if (hasView) root.Add<ItemsView>();
    };
  }
  template <class View>
  void AddScene(const std::string& ui, const std::string& root) {
    Scenes_[ui] = [=](Scene& scene) { Object::Create(root, scene).Add<View>(); };
  }
  static Handle<ItemsView> View(const std::string& name) {
    const Handle<Object> root = Scenes::FindObject(name + "View");
    // Null while the popup's scene is not there, which the tests use to tell that it has gone.
    return root ? root->Get<ItemsView>() : nullptr;
  }

  const LogRecorder Logged;
};

TEST_F(InfoControllersTest, OneUnlockPopupIsOpenAtATimeUntilItAsksToClose) {
  AddPopup("PopupInfoUnlockShopItems", true);
  AddPopup("PopupInfoUnlockItems", true);
  auto& hook = Get<UnlockInfoPopupModelHook>();
  hook.ShowPopup(UnlockDisplayTypes::Shop, {"SHOP_A"});
  RunFrames(3);
  EXPECT_TRUE(View("PopupInfoUnlockShopItems"));
  hook.ShowPopup(UnlockDisplayTypes::Item, {"A"});
  // No frame runs between these two requests and the shop popup is still open. It has to go, and
  // the later list, B and C, is the one shown.
  hook.ShowPopup(UnlockDisplayTypes::Item, {"B", "C"});
  RunFrames(6);
  EXPECT_FALSE(View("PopupInfoUnlockShopItems"));
  EXPECT_THAT(View("PopupInfoUnlockItems")->IDs, testing::ElementsAre("B", "C"));
  EXPECT_TRUE(Dragger.IsLocked);

  // Plays the part of a close button; the controller has to unload the scene and free the dragger.
  View("PopupInfoUnlockItems")->OnCloseRequested();
  RunFrames(3);
  EXPECT_FALSE(Get<InfoRootController>().IsPopupOpen());
  EXPECT_FALSE(View("PopupInfoUnlockItems"));
  EXPECT_FALSE(Dragger.IsLocked);
}

TEST_F(InfoControllersTest, APackFindsItsOwnPopup) {
  AddScene<PackView>("PopupInfoItemPackUI", "PopupInfoItemPackUI");
  const auto pack = Get<InfoController_ItemPack::Factory>()({InventoryItem("FOOD_CAN", 2)}, {}, "TITLE", "BODY");
  // The factory only makes the controller. It does its work once the master has taken it on as a
  // child, and lasts until Destroy.
  Get<Master>().InitialiseChildController(*pack);
  RunFrames(3);
  EXPECT_THAT(Scenes::FindObject("PopupInfoItemPackUI")->Get<PackView>()->Said,
              testing::ElementsAre("FOOD_CAN", "TITLE", "BODY"));
  pack->Destroy();
  RunFrames(3);
  EXPECT_FALSE(Loader().IsUILoaded(UIScene::PopupInfoItemPackUI));
}

TEST_F(InfoControllersTest, APopupWhoseViewDoesNotArriveCountsAsClosed) {
  AddPopup("PopupInfoUnlockItems", false);
  AddPopup("PopupInfoRecipe", false);
  int32_t closed = 0;
  Get<InfoController_Recipe>().OnViewClosed.Add(Dragger, [&] { ++closed; });
  // The second round shows that a failed popup leaves nothing behind that would block the next
  // request. The recipe controller reports one closing for each attempt, so the count equals the
  // attempt.
  for (int32_t attempt = 1; attempt <= 2; ++attempt) {
    Get<UnlockInfoPopupModelHook>().ShowPopup(UnlockDisplayTypes::Item, {});
    Get<InfoPopupRequestBus>().ShowInfoPopup("RECIPE", RewardTypes::Recipe);
    RunFrames(4);
    EXPECT_EQ(closed, attempt);
    EXPECT_FALSE(Get<InfoRootController>().IsPopupOpen());
    EXPECT_FALSE(Dragger.IsLocked);
  }
}

}  // namespace
