/*
 * Checks that faces are drawn the same way each time, from the generator's raw numbers up to the
 * portraits on the screen. The first test compares samples with fixed values; the others copy a
 * view out of the scene files, give it a seed, a sender or an avatar, and read the shown parts
 * back as text. Pictures arrive some frames after they are asked for, so a face is read through
 * Settled.
 */
#include <limits>

#include "content/rows/quests/quest_character.h"
#include "economy/controller/reward_queue/reward_display_controller.h"
#include "economy/model/rewards/reward_item_params.h"
#include "engine/core/values/random.h"
#include "engine/scene/files/scene_files.h"
#include "profile/model/portrait_generator.h"
#include "profile/view/faces/avatar_display_view.h"
#include "profile/view/faces/random_portrait_from_seed.h"
#include "quests/view/computer/sender_portrait.h"
#include "tests/game/game_fixture.h"
#include "tests/game/profile/shown_face.h"

namespace {

using namespace testing;

// Parts are separated by blanks, and a colour follows its part after a colon. Shared by the tests
// that reach seed 42 by different ways.
const std::string FaceOf42 =
    "Accessory_Hills Head_Elder:Skin_Almond Body_Hoodie:Cloth_Leaf Mouth_Crooked Nose_Hooked Eyes_Wide "
    "Eyebrows_Soft:Brow_Black Hair_Pixie:Hair_Chestnut";

// The numbers come from a second implementation.
TEST(PortraitGeneratorTest, ASeedGivesTheSameNumbersEverywhere) {
  constexpr int32_t Most = std::numeric_limits<int32_t>::max();
  // The sign of a seed is ignored, so -42 repeats the numbers of 42. The smallest int32_t has no
  // positive counterpart and gives those of 0.
  const struct {
    int32_t seed, first, sixtieth;
  } cases[] = {{0, 1559595546, 1459749886},
               {42, 1434747710, 1349615394},
               {-42, 1434747710, 1349615394},
               {1500000000, 21351662, 1356549068},
               {-Most - 1, 1559595546, 1459749886}};
  for (const auto& [seed, first, sixtieth] : cases) {
    PortraitGenerator generator(seed);
    // The comparison is exact, so the expected value is multiplied by 1.0 / Most. Dividing by Most
    // could differ in the last bit.
    EXPECT_EQ(generator.NextSample(), first * (1.0 / Most)) << seed;
    // Drops samples 2 to 59, so that the next one is the sixtieth.
    for (int32_t i = 2; i < 60; ++i) generator.NextSample();
    EXPECT_EQ(generator.NextSample(), sixtieth * (1.0 / Most)) << seed;
  }
}

class FacesTest : public GameTest {
 protected:
  // The game has to be entered first, because Make hangs its copies under the button panel.
  FacesTest() { Play("enter"); }

  template <class View>
  View& Make(std::string name) {
    return *Template(_files, std::move(name)).Copy(*Scenes::FindObject("GameButtonPanelUI")).Get<View>();
  }
  // Ten frames give the pictures time to arrive; read at once, a new portrait is still an empty
  // text.
  std::string Settled(const Component& view) {
    Play("frames 10");
    return ShownFace(view.Owner());
  }
  static SerializableStringDictionary ByType(const std::map<std::string, std::string>& values) {
    return SerializableStringDictionary(values);
  }

 private:
  SceneFiles _files{Scenes::App().Get<AssetSource>()};
};

TEST_F(FacesTest, ASeedHasOneFaceWhateverWasShownOrAskedForBefore) {
  auto& portrait = Make<RandomPortraitFromSeed>("randomPortrait");
  portrait.CreatePortraitFromSeed(1500000000);
  EXPECT_EQ(ShownFace(portrait.Owner()), "");
  EXPECT_THAT(Settled(portrait), StartsWith("Accessory_Plain:Backdrop_Leaf Hair_Locs_Back:Hair_Ginger Head_Freckled"));

  portrait.CreatePortraitFromSeed(42);
  EXPECT_EQ(Settled(portrait), FaceOf42);

  // A portrait must draw from a generator of its own. If it used the shared one, showing a face
  // would change every later random choice in the game.
  const Random::State before = Random::Shared().GetState();
  portrait.CreatePortraitFromSeed(0);  // its pictures take longer than those that are shown
  // The second seed comes while the pictures of the first are still under way, and these must not
  // appear over it when they arrive late.
  portrait.CreatePortraitFromSeed(42);
  EXPECT_EQ(Random::Shared().GetState(), before);
  EXPECT_EQ(Settled(portrait), FaceOf42);
}

TEST_F(FacesTest, AnAvatarShowsWhatItCanOfUnknownPartsAndColours) {
  auto& display = Make<AvatarDisplayView>("avatarDisplay");
  display.ToggleVisible(false);
  // The unknown head becomes Head_Round but keeps its colour, the hair takes a skin colour as
  // given, and the unknown cloth colour leaves the body without one. Types that aren't named get
  // their default part.
  display.CreateAvatar(ByType({{"Head", "Head_Gone"}, {"Hair", "Hair_Bob"}, {"Body", "Body_Kurta"}}),
                       ByType({{"Head", "Skin_Cocoa"}, {"Hair", "Skin_Ebony"}, {"Body", "Cloth_Gone"}}));
  EXPECT_EQ(Settled(display),
            "Accessory_Plain Hair_Bob_Back:Skin_Ebony Head_Round:Skin_Cocoa Body_Kurta Mouth_Smile Nose_Button "
            "Eyes_Round Eyebrows_Soft Hair_Bob:Skin_Ebony");

  // Without arguments every type falls back to its default, and nothing of the avatar before it
  // may remain.
  display.CreateAvatar();
  EXPECT_EQ(Settled(display),
            "Accessory_Plain Head_Round Body_Tee Mouth_Smile Nose_Button Eyes_Round Eyebrows_Soft Hair_Parted");
}

TEST_F(FacesTest, TypesAndCategoriesWithoutRowsAreLeftOut) {
  // With one head left and no colours for its category, both views must show just that head,
  // uncoloured, and leave the other types out.
  Get<DatabaseManager>().AvatarParts.ReadText(
      R"({"DataValid": true, "_items": [{"ID": "Head_Oval", "Type": "Head", "ColorCategory": "Tartan"}]})");
  auto& portrait = Make<RandomPortraitFromSeed>("randomPortrait");
  auto& display = Make<AvatarDisplayView>("avatarDisplay");
  portrait.CreatePortraitFromSeed(7);
  display.CreateAvatar();
  EXPECT_EQ(Settled(portrait), "Head_Oval");
  EXPECT_EQ(Settled(display), "Head_Oval");
}

TEST_F(FacesTest, ANameHasOneFaceInAllLettersAndForGood) {
  auto& portrait = Make<SenderPortrait>("senderPortrait");
  const auto faceOf = [&](const char* name, int32_t quest) {
    const QuestCharacter sender("", quest, name, {}, {}, "", "", 0);
    portrait.Show(&sender);
    return Settled(*portrait.Owner().GetInChildren<RandomPortraitFromSeed>());
  };
  // The same name has to give the same face under either quest number, so the face may depend on
  // the name but not on the quest.
  for (const int32_t quest : {7, 8}) {
    EXPECT_THAT(faceOf("SENDER_10", quest), StartsWith("Accessory_Dots:Backdrop_Cream Hair_Locs_Back:Hair_Pepper"));
    EXPECT_THAT(faceOf("SENDER_11", quest), StartsWith("Accessory_Rays:Backdrop_Cream Hair_Ponytail_Back:Hair_Ginger"));
  }
}

TEST_F(FacesTest, ANoticeShowsItsSender) {
  Get<RewardDisplayController>().AddReward(std::make_shared<RewardItemNotificationParams>(),
                                           RewardDisplayParams().SetIconSeed(42));
  Play("seconds 1");
  const auto portrait = Scenes::FindObject("RewardSmallCanvas")->GetInChildren<RandomPortraitFromSeed>();
  EXPECT_TRUE(portrait->IsShown());
  // The seed passes through the reward queue and must give the same face as when a portrait gets
  // it directly.
  EXPECT_EQ(Settled(*portrait), FaceOf42);
}

}  // namespace
