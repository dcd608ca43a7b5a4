/*
 * Plays the game to check where a dog's info card lies, what it shows and what makes it go away.
 * Each test loads its own save first, since the fixture has no constructor that does it, and then
 * opens the card with a tap on the dog or through Show. Play stands for the player and for passing
 * time, so a check that follows it sees the scene after that time has run. The scene is read back
 * by object path, and the views found there are compared by their bounds in the world.
 */
#include "dogs/controller/info/dog_info_ui_controller.h"
#include "dogs/view/info/dog_info_view.h"
#include "dogs/view/info/dog_star_display_view.h"
#include "engine/scene/files/scene_files.h"
#include "tests/game/dogs/dog_life_fixture.h"
#include "ui/hud/button_manager.h"

namespace {

using namespace testing;

const std::string Mack = "DOG001", Leo = "DOG002", Panel = "DogInfoCanvas/Safe/Card/Panel";

class DogInfo : public DogLifeTest {
 protected:
  // The part is appended to the panel's path and so has to begin with a slash. An object that is
  // missing counts as not shown, just like an inactive one, so a card that was destroyed and one
  // that was switched off pass the same check.
  static bool IsShown(const std::string& part = "") {
    const Handle<Object> object = Scenes::FindObject(Panel + part);
    return object && object->IsActive();
  }
  static DogInfoView& View() { return *Scenes::FindObject("DogInfoCanvas")->Get<DogInfoView>(); }
  // Goes straight to the controller, so the dog need not be on the screen or within reach of a
  // tap. The 0.6 seconds let the card load and open; without them the next check would look too
  // early.
  void Show(const std::string& id) {
    Get<DogInfoUIController>().ShowInfo(Dog(id));
    Play("seconds 0.6");
  }
};

TEST_F(DogInfo, ComesWithATapOnTheDogKeepsClearOfItAndGoesWithADragAWindowOrTheBackKey) {
  LoadGame("mack");
  Play("visit DOG001", "seconds 1");
  Play("tap " + BodyOf(Mack), "seconds 0.6");
  EXPECT_EQ(Play("text " + Panel + "/Name"), "Mack");
  // The rows end with 16 and then 11, so the card has to follow a dog that comes forward as well
  // as one that goes back. The column shifts by half a row each time: row 6 puts the dog at {7,
  // 6}, row 16 at {2, 16}.
  for (const float row : {0.f, 6.f, 12.f, 16.f, 11.f}) {
    Dog(Mack).SetGridPosition({10 - row / 2, row});  // straight back
    Play("seconds 0.7");
    const Rect card = Scenes::FindObject(Panel)->GetRect()->WorldBounds();
    const float feet = ViewOf(Mack).Owner().Position().y, head = (*ViewOf(Mack).GetBounds())[1].y;
    // Either the card's lower edge is above the dog's upper bound, or its upper edge stays less
    // than 190 above the feet. Anything between would cover the dog.
    EXPECT_TRUE(card.y > head || card.MaxY() < feet + 190) << "in row " << row;
    const RectTransform& wish = *ViewOf(Mack).GetThoughtBubble();
    EXPECT_FALSE(wish.Owner().IsActive() && wish.WorldBounds().Overlaps(card)) << "in row " << row;
  }
  Dog(Mack).SetTutorialForcedDesire(DogDesireState::WantsPetting);
  Dog(Mack).SetGridPosition({30, 12});  // out of sight
  Play("seconds 0.7");
  EXPECT_FALSE(IsShown());
  Show(Mack);  // and the camera isn't there yet
  const RectTransform& wish = *ViewOf(Mack).GetThoughtBubble();
  EXPECT_TRUE(wish.Owner().IsActive());
  EXPECT_FALSE(wish.WorldBounds().Overlaps(Scenes::FindObject(Panel)->GetRect()->WorldBounds()));

  Play("drag 800,300 500,300", "seconds 0.3");
  EXPECT_FALSE(IsShown());
  Show(Mack);
  EXPECT_TRUE(IsShown());
  Play("drag " + Panel + "/Name 700,1000", "seconds 0.3");  // it may lie where the player would drag
  EXPECT_FALSE(IsShown());
  Show(Mack);
  Get<ICameraDragger>().MoveToPoint({3000, 800});  // as by a button at the screen's edge
  Play("seconds 0.5");
  EXPECT_FALSE(IsShown());
  Show(Mack);
  Play("key Escape", "seconds 0.5");
  EXPECT_FALSE(IsShown());
  for (const char* button : {"SnapshotButton", "DecorateButton"}) {
    Show(Mack);
    EXPECT_TRUE(IsShown());
    Play(Format("tap {0}", {button}), "seconds 0.5");
    EXPECT_FALSE(IsShown()) << button;
    // Leaves what the button has opened, so that the next round can show the card again.
    Play("key Escape", "seconds 1");
  }
}

TEST_F(DogInfo, MakesWayForAWishThatComesWhileItIsOpen) {
  LoadGame("mack");
  Play("visit DOG001", "seconds 1");
  Dog(Mack).SetGridPosition({5, 10});
  // The bubble is held back while the card opens, so the card takes its place without regard to
  // it. Once the wish is let in, the open card has to move.
  ViewOf(Mack).SetHideBubble(true);
  Show(Mack);
  ViewOf(Mack).SetHideBubble(false);
  Dog(Mack).SetTutorialForcedDesire(DogDesireState::WantsPetting);
  Play("seconds 1");
  const RectTransform& wish = *ViewOf(Mack).GetThoughtBubble();
  EXPECT_TRUE(wish.Owner().IsActive());
  EXPECT_FALSE(wish.WorldBounds().Overlaps(Scenes::FindObject(Panel)->GetRect()->WorldBounds()));
}

TEST_F(DogInfo, IsFilledAnewForAnotherDogButNotWhileItLoads) {
  LoadGame("furnished");
  LoadGame("dogs");
  Dog(Mack).UnlockedSkins.clear();
  Dog(Leo).UnlockedSkins = {"Hat01"};
  // No time passes between this request and the one for the other dog, so the second comes while
  // the first is still loading. It is dropped: the card shows Mack, whose empty skin list hides
  // the wardrobe button. The same request is heeded once the card is there.
  Get<DogInfoUIController>().ShowInfo(Dog(Mack));
  Show(Leo);
  EXPECT_EQ(Play("text " + Panel + "/Name"), "Mack");
  EXPECT_FALSE(IsShown("/Body/Buttons/WardrobeButton"));

  Show(Leo);
  EXPECT_EQ(Play("text " + Panel + "/Name"), "Leo");
  std::vector<std::string> asked;
  View().OnWardrobeRequested.Add(*this, [&](DogModel& dog) { asked.push_back(dog.ID); });
  Play("tap " + Panel + "/Body/Buttons/WardrobeButton");
  EXPECT_THAT(asked, ElementsAre(Leo));
}

TEST_F(DogInfo, LeadsToTheBookOnceThereIsOne) {
  LoadGame("mack");
  Get<ButtonManager>().UnlockButton(ButtonIDs::WOOF_BOOK, false);
  Show(Mack);
  // With no button to offer, the whole row is hidden and not just the one button. Unlocking brings
  // it back on the open card, with no time played in between.
  EXPECT_FALSE(IsShown("/Body/Buttons"));
  Get<ButtonManager>().UnlockButton(ButtonIDs::WOOF_BOOK, true);
  EXPECT_TRUE(IsShown("/Body/Buttons/DetailsButton"));
}

TEST_F(DogInfo, CelebratesLoyaltyInTwoSteps) {
  LoadGame("mack");
  Show(Mack);
  auto& rate = *View().Owner().GetInChildren<StaticDogLoyaltyPerMinView>();
  // Hearts begin at 20 and sparkles join them at 40, both limits included. The values also fall
  // again, 40 to 39.9 and then to 0, because each step has to be taken back and not merely added.
  for (const auto& [loyalty, steps] : {std::pair{19.9f, 0}, {20.f, 1}, {40.f, 2}, {39.9f, 1}, {0.f, 0}}) {
    rate.OnLoyaltyChanged(loyalty);
    EXPECT_EQ(IsShown("/RisingHearts"), steps >= 1) << loyalty;
    EXPECT_EQ(IsShown("/Sparkles"), steps == 2) << loyalty;
  }
}

TEST_F(DogInfo, ARowOfStarsFillsAsManyAsItHas) {
  LoadGame("mack");
  Show(Mack);
  Object& stars = Template(Get<SceneFiles>(), "dogStars").Copy(View().Owner());
  // Each filled star adds its opacity as a digit, so two of five read "11000". A count of 9 is
  // more than the row holds and fills all five.
  for (const auto& [count, expected] : {std::pair{2, "11000"}, {0, "00000"}, {9, "11111"}}) {
    stars.Get<DogStarDisplayView>()->SetStarsActive(count);
    std::string opacities;
    for (const auto& star : stars.Find("FilledStars")->GetAllInChildren<Image>())
      opacities += Format("{0}", {star->Tint.a});
    EXPECT_EQ(opacities, expected);
  }
}

}  // namespace
