/*
 * Checks how a dog is dressed: through the card as a player would, and through a wardrobe
 * controller made directly by Open. What is worn is the dog's list SkinNames, which the tests
 * compare with the panel's counter, with the figures that are drawn and with the deed reported for
 * each change. The fixture loads a save and listens to deeds but opens nothing, so a test has to
 * set the dog's skins first and then call Open or OpenFromCard.
 */
#include <set>

#include "dogs/controller/wardrobe/dog_accessory_controller.h"
#include "dogs/view/wardrobe/skin_display_view.h"
#include "engine/motion/skeleton_view.h"
#include "tests/game/dogs/dog_life_fixture.h"

namespace {

using namespace testing;

const std::string Mack = "DOG001", Panel = "AccessoryUI/Stage/MainPanel/", Changed = "CHANGE_ACCESSORY_DOG001";

class Wardrobe : public DogLifeTest {
 protected:
  Wardrobe() {
    LoadGame("mack");
    ListenToDeeds();
  }

  // For a dog without a view in the sanctuary.
  void Open(std::vector<std::string> unlocked, std::vector<std::string> worn) {
    // Both lists are replaced before the controller is made, as it takes its choices and its
    // starting place from them.
    Dog(Mack).UnlockedSkins = std::move(unlocked);
    Dog(Mack).SkinNames = std::move(worn);
    const auto wardrobe = Get<DogAccessoryController::Factory>()(ControllerOf(Mack).SharedDog(), nullptr);
    // Makes the wardrobe a child of the dog's own controller, in place of the way over the card.
    ControllerOf(Mack).InitialiseChildController(*wardrobe);
    Play("seconds 0.6");
  }
  void OpenFromCard() {
    Play("visit DOG001", "seconds 1");
    Play("tap " + BodyOf(Mack), "seconds 0.6", "tap DogInfoCanvas/Safe/Card/Panel/Body/Buttons/WardrobeButton",
         "seconds 1");
  }
  // Reads the counter right after the tap, with no waiting: the choice has to be made at once and
  // not after an animation.
  std::string Tap(const std::string& button) {
    Play("tap " + Panel + button);
    return Play("text " + Panel + "DogPanel/ItemNumber");
  }
  static const std::vector<std::string>& Worn() { return Dog(Mack).SkinNames; }
};

TEST_F(Wardrobe, AHatIsPutOnByWayOfTheDogsCardAndIsThereAfterARestart) {
  // Looks for a picture in the slot "Hat" among those the skeleton really draws. This tells more
  // than the model's list, which could name a hat that no figure shows.
  const auto wearsHat = [](const Object& dog) {
    Skeleton& figure = *dog.GetInChildren<SkeletonView>()->GetSkeleton();
    return std::ranges::any_of(figure.Pictures(),
                               [&](const Skeleton::Drawn& part) { return figure.Data().slots[part.slot] == "Hat"; });
  };
  Dog(Mack).AddSkin("Hat01");
  ASSERT_TRUE(Dog(Mack).NewSkinUnlocked);
  OpenFromCard();
  EXPECT_FALSE(Scenes::FindObject("DogInfoCanvas"));
  EXPECT_EQ(Play("text " + Panel + "Title"), "Dress Mack!");
  EXPECT_FALSE(wearsHat(ViewOf(Mack).Owner()));

  Tap("ButtonsPanel/Head");
  // Wearing nothing is a choice of its own, so a single hat makes two: the counter goes from 1/2
  // to 2/2.
  EXPECT_EQ(Tap("DogPanel/Next"), "2/2");
  EXPECT_TRUE(wearsHat(*Scenes::FindObject(Panel + "DogPanel/DogDisplay")));
  EXPECT_TRUE(wearsHat(ViewOf(Mack).Owner()));
  Play("seconds 0.6", "tap " + Panel + "BackButton", "seconds 1");
  EXPECT_FALSE(Scenes::FindObject("AccessoryUI"));
  EXPECT_THAT(TakeDeeds(), IsSupersetOf<std::string>({Changed, "BUTTON_TAP_ACCESSORIES"}));

  Restart();
  Play("enter");
  EXPECT_TRUE(wearsHat(ViewOf(Mack).Owner()));
  EXPECT_FALSE(Dog(Mack).NewSkinUnlocked);
}

TEST_F(Wardrobe, TheArrowsGoRoundOneKindFromWhatIsWorn) {
  // The panel opens on the neck. Its first place is nothing, followed by the unlocked skins in
  // their order, Neck02 and Neck01, so the worn Neck01 is 3 of 3. Boots fits no kind and is left
  // out with a warning.
  Open({"Neck02", "Hat01", "Boots", "Neck01", "Body01"}, {"01", "Neck01", "Hat03"});
  EXPECT_THAT(Warnings(), Contains(StartsWith("Boots does not match any type")));
  EXPECT_EQ(Play("text " + Panel + "DogPanel/ItemNumber"), "3/3");

  struct Step {
    std::string Button, Counter;
    std::vector<std::string> Worn;
  };
  // Next from 3/3 wraps round to nothing and takes Neck01 off. Hat03 is worn but not unlocked, so
  // the head counts from 1/2 and leaves it on until an arrow replaces it. The body has no empty
  // place: its first choice is "01". A new skin goes to the end of the list.
  for (const Step& step : std::vector<Step>{
           {"DogPanel/Next", "1/3", {"01", "Hat03"}},
           {"DogPanel/Next", "2/3", {"01", "Hat03", "Neck02"}},
           {"ButtonsPanel/Head", "1/2", {"01", "Hat03", "Neck02"}},  // a hat that it was never given
           {"DogPanel/Previous", "2/2", {"01", "Neck02", "Hat01"}},
           {"ButtonsPanel/Body", "1/2", {"01", "Neck02", "Hat01"}},
           {"DogPanel/Next", "2/2", {"Neck02", "Hat01", "Body01"}},
           {"DogPanel/Next", "1/2", {"Neck02", "Hat01", "01"}},
           {"ButtonsPanel/Neck", "2/3", {"Neck02", "Hat01", "01"}},
       }) {
    SCOPED_TRACE(step.Button + " " + step.Counter);
    EXPECT_EQ(Tap(step.Button), step.Counter);
    EXPECT_EQ(Worn(), step.Worn);
    // An arrow reports one change; switching to another kind reports none.
    EXPECT_THAT(TakeDeeds(), Contains(Changed).Times(step.Button.starts_with("DogPanel") ? 1 : 0));
  }
}

TEST_F(Wardrobe, ASurpriseIsAtMostOneOfEachKindAndABody) {
  Open({"Neck01", "Hat01", "Hat02", "Body01"}, {"01"});
  std::set<std::string> seen;
  for (int32_t i = 0; i < 12; ++i) {
    Play("seconds 0.55");
    Tap("RandomiseButton");
    EXPECT_THAT(Worn(), AllOf(Contains(AnyOf("01", "Body01")).Times(1), Contains(StartsWith("Hat")).Times(Le(1)),
                              Contains("Neck01").Times(Le(1))));
    seen.insert(Worn().begin(), Worn().end());
  }
  // The draws together have to turn up every unlocked skin and the plain body, and nothing else.
  EXPECT_THAT(seen, UnorderedElementsAre("01", "Neck01", "Hat01", "Hat02", "Body01"));
}

TEST_F(Wardrobe, ANewDogComesOnlyWhenItIsClosed) {
  Dog(Mack).AddSkin("Hat01");
  OpenFromCard();
  // The handle goes empty when the sanctuary is torn down, which is the sign the test waits for.
  // It must still hold after three seconds with the wardrobe open and let go within the wait that
  // follows the back button.
  const Handle<DogListController> sanctuary = &Get<DogListController>();
  Play("command adddog DOG003 false", "seconds 3");
  ASSERT_TRUE(sanctuary) << "the story has torn the player out of it";
  Play("tap " + Panel + "BackButton");
  EXPECT_TRUE(PlayUntil([&] { return !sanctuary; }, 5));
}

TEST_F(Wardrobe, AThumbnailShowsItsSkinAndAsksForIt) {
  Open({}, {"01"});
  Object& panel = *Scenes::FindObject(Panel + "DogPanel");
  // The factory takes dog and skin as one text with a bar between them, and the thumbnail hands
  // back the same text when tapped.
  SkinDisplayView& cell = panel.GetContainer().Get<SkinDisplayView::Factory>().Create(panel, "DOG001|Hat01");
  std::string asked;
  cell.OnChangeSkinRequested.Add(*this, [&](const std::string& skin) { asked = skin; });
  Play("frames 5", "tap " + cell.Owner().Path());
  EXPECT_TRUE(cell.Owner().Find("Icon")->Get<Image>()->Picture);
  EXPECT_EQ(asked, "DOG001|Hat01");
}

}  // namespace
