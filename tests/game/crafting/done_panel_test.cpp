/*
 * Checks the panel that announces a finished item or a story reward: which clip it plays, that
 * touches pass through it, and when it removes itself. Copies are placed under an open toy desk
 * and held by handles, which turn false once their panel is gone.
 */
#include "crafting/view/done/in_panel_done_view.h"
#include "engine/motion/clip_player.h"
#include "engine/scene/files/scene_files.h"
#include "tests/game/crafting/crafting_fixture.h"
#include "ui/hud/input_controller.h"
#include "ui/slots/item_slot.h"

namespace {

// Over the toy desk, which stands for any window.
class DonePanelTest : public CraftingTest {
 protected:
  DonePanelTest() {
    Play("step 50", "load tests/data/games/workshop.json");
    Get<InputController>().TriggerButton(ButtonIDs::TOYDESK);
    Play("until ToyDeskUI", "seconds 0.6");
  }
  // The copy belongs to the window, and the returned handle does not keep it alive.
  static Handle<InPanelDoneView> Make() {
    return Template(Get<SceneFiles>(), "inPanelDone").Copy(*Scenes::FindObject("ToyDeskUI")).Get<InPanelDoneView>();
  }
  static ClipPlayer& ClipsOf(const Handle<InPanelDoneView>& panel) { return *panel->Owner().Get<ClipPlayer>(); }
};

// The index runs from -1 to 6 over eight clips. Both ends, -1 and 6, lie outside the known rewards
// and fall back on YarnRewardToy.
TEST_F(DonePanelTest, EachRewardOfAStoryHasItsClipAndStaysAsLongAsTheCallerWaits) {
  const std::string clips[] = {"YarnRewardToy",      "YarnRewardFurniture", "YarnRewardKitchen",  "YarnRewardTreat",
                               "YarnRewardWorkshop", "YarnUnlockPost",      "YarnUnlockWoofbook", "YarnRewardToy"};
  std::vector<Handle<InPanelDoneView>> panels;
  float seconds = 0;
  for (int32_t index = -1; const std::string& clip : clips) {
    const auto& panel = panels.emplace_back(Make());
    seconds = panel->SetIconAndPlayAnimYarnRewards({}, index);
    EXPECT_EQ(ClipsOf(panel).Playing(), clip);
    EXPECT_EQ(ClipsOf(panel).Length(clip), seconds) << clip;
    EXPECT_EQ(panel->Owner().FindDeep("Profile")->IsActive(), index == 4) << clip;
    EXPECT_EQ(panel->Owner().FindDeep("Woofbook")->IsActive(), index == 5) << clip;
    ++index;
  }
  // The time comes from the last panel, and the first plays the same clip, so it fits both. They
  // are looked at 0.2 seconds before the end and 0.2 after it.
  Play(Format("seconds {0}", {seconds - 0.2f}));
  EXPECT_TRUE(panels.front() && panels.back());
  Play("seconds 0.4");
  EXPECT_FALSE(panels.front() || panels.back());
}

TEST_F(DonePanelTest, ItTakesNoTouchesAndGoesAfterFourSecondsAlsoWithoutAClip) {
  const auto carrying = Make(), idle = Make();
  ItemSlot& slot = *Get<ItemSlot::Factory>()(carrying->Owner());
  slot.SetItemInformation("Sofa_Used3x2", RewardTypes::Furniture);
  carrying->SetItemViewAndPlayAnim(slot, InPanelDoneView::Furniture);
  // This call starts no clip, so the panel's life can't depend on one ending.
  idle->SetIconAndPlayAnim({}, 2);
  EXPECT_FALSE(ClipsOf(idle).IsPlaying());

  Play("seconds 1");
  // The touch at the item's own place finds the desk's viewport beneath it.
  EXPECT_EQ(Touches::Find(Vector2(slot.Owner().Position()))->Name, "Viewport");
  // 1 + 2.8 = 3.8 seconds is still inside the four; the next 0.4 make 4.2.
  Play("seconds 2.8");
  EXPECT_TRUE(carrying && idle);
  Play("seconds 0.4");
  EXPECT_FALSE(carrying || idle);
}

}  // namespace
