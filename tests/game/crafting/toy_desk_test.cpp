/*
 * Drives the toy desk window with scripted input and checks the panels, dialogs and cards that
 * follow. The fixture loads a saved game, opens the desk and fills in a recipe by hand. The repair
 * and upgrade tests pass this recipe straight to a view or a card factory, so they don't depend on
 * what the desk would offer by itself. Panels are looked up afresh under the book's content
 * object, because the tabs replace them.
 */
#include "crafting/view/toy_desk/toy_desk_cards.h"
#include "crafting/view/toy_desk/toy_desk_panels.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/files/scene_files.h"
#include "tests/game/crafting/crafting_fixture.h"
#include "ui/hud/input_controller.h"

using testing::HasSubstr;

namespace {

class ToyDeskTest : public CraftingTest {
 protected:
  ToyDeskTest() {
    Play("step 50", "load tests/data/games/workshop.json");
    Get<InputController>().TriggerButton(ButtonIDs::TOYDESK);
    Play("until ToyDeskUI", "seconds 0.6");
    _ball.ID = "RECIPE_BALL_2";
    _ball.Outcome = "TOY_BALL_T1";
    _ball.Icon = "softball";
    _ball.Price = 35;
    _ball.Ingredients = {{"MATERIAL_WOOD", 13}};
  }
  static Object& Content() { return *Scenes::FindObject("ToyDeskUI/MainPanel/ContentPanel/Book/Content"); }
  // The names are joined without a separator, so comparing with one name also proves that no
  // second panel is there. An empty text means that no panel is left.
  static std::string Panels() {
    std::string names;
    for (const Object* panel : Content().Children()) names += panel->Name;
    return names;
  }

  Recipe _ball;
};

TEST_F(ToyDeskTest, ItShowsOnePanelAtATimeAndLeadsToTheWorkshopAndBack) {
  EXPECT_EQ(Panels(), "UpgradePanel");
  for (const std::string tab : {"Repair", "Upgrade", "Repair"}) {
    Press(tab + "Button");
    EXPECT_EQ(Panels(), tab + "Panel");
  }
  Press("ItemTabs/BallButton");
  EXPECT_THAT(Play("text RepairPanel/Empty/Text"), HasSubstr("Nothing needs mending"));

  Press("ToyDeskUI/MainPanel/ContentPanel/WorkshopButton");
  EXPECT_TRUE(Scenes::Find("WorkshopUI") && !Scenes::Find("ToyDeskUI"));
  Press("WorkshopUI/ToyDeskButton");
  EXPECT_TRUE(Scenes::Find("ToyDeskUI") && !Scenes::Find("WorkshopUI"));
  Play("key Escape", "seconds 0.6");
  EXPECT_FALSE(Scenes::Find("ToyDeskUI"));
}

TEST_F(ToyDeskTest, ARepairIsAnsweredWithADialogAndTakesNothing) {
  Press("RepairButton");
  Content().GetInChildren<ToyDeskRepairView>()->CreateRepairStub(_ball);
  Play("seconds 0.2");
  EXPECT_EQ(Play("text ItemLevel"), "Lvl 2");
  Press("RepairAmount");
  EXPECT_THAT(Play("tree PopupCanvas"), HasSubstr("A bit short"));
  Play("key Escape", "seconds 0.8");

  // The wood at hand is 12 and the recipe asks for 13, so one more piece turns the answer from
  // short to enough. The final count of 13 shows that the repair took nothing.
  Saved().Inventory.AddItem("MATERIAL_WOOD", 1);
  Press("RepairAmount");
  const std::string dialog = Play("tree PopupCanvas");
  EXPECT_THAT(dialog, HasSubstr("In perfect health: " + Play("text RecipeName")));
  EXPECT_EQ(Count("MATERIAL_WOOD"), 13);
}

TEST_F(ToyDeskTest, AnUpgradeCardShowsBothToysAndNeedsOneOfEachMaterial) {
  Content().DestroyChildren();
  const auto panel = Template(Get<SceneFiles>(), "toyPlainPanel").Copy(Content()).Get<ToyDeskUpgradePanelView>();
  UpgradeStub& card = panel->GetContainer().Get<UpgradeStub::Factory>().Create(panel->Owner(), _ball);
  std::string asked;
  card.OnMakeRecipeRequested.Add(*this, [&](const Recipe& recipe) { asked = recipe.ID; });
  Play("seconds 0.2");
  const SpriteRef before = card.Owner().Find("Image")->Get<Image>()->Picture,
                  after = card.Owner().Find("Image2")->Get<Image>()->Picture;
  EXPECT_TRUE(before && after && before != after);
  // The card asks for 1 although the recipe lists 13. The "<" after the number matters, since
  // "12/1" alone would also match "12/13".
  EXPECT_THAT(Play("text MATERIAL_WOOD/Text"), HasSubstr("12/1<"));
  Press("MakeRecipeButton");
  EXPECT_EQ(asked, _ball.ID);
  panel->DestroySelf();
  EXPECT_EQ(Panels(), "");
}

}  // namespace
