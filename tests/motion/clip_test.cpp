/*
 * Plays clips written as XML on a small scene and checks what they do to an object's place, fields
 * and methods, then lets a state machine pick clips by conditions. A map in memory takes the place
 * of asset files: Build fills it and makes the scene, Play or Queue chooses a clip, and Pass lets
 * one frame go by. A text has to be in the map before a clip is read, because the source answers
 * from it on the spot.
 */
#include "engine/motion/clip_player.h"

#include <gmock/gmock.h>

#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"
#include "engine/draw/asset_source.h"
#include "engine/motion/motion_components.h"
#include "engine/motion/state_machine.h"
#include "engine/scene/files/component_types.h"
#include "tests/scene/scene_fixture.h"

using testing::HasSubstr;

namespace {

// Clips reach this component by the names in DESCRIBE and CALLABLE. SetGlow writes Light and
// leaves Glow alone, so a changed Light proves that the clip went through the setter: 0.25 gives
// 25.
class Sign : public Component {
 public:
  std::string Text = "?";
  Color Tint;
  Vector2 Size;
  std::string Heard;
  void Say(const std::string& word) { Heard += word; }

  float Glow = 0, Light = 0;
  void SetGlow(float glow) { Light = 100 * glow; }

 private:
  DESCRIBE(Text, Tint, Size, Glow)
  CALLABLE(&Sign::Say, &Sign::SetGlow)
};

class Clips : public AssetSource {
 public:
  std::map<std::string, std::string, std::less<>> Texts;
  // The key is bundle and name with nothing between them and has to match what Build writes, such
  // as clips/Open.xml. An unknown key gives empty bytes.
  SharedBytes GetFile(std::string_view bundle, std::string_view name) override {
    const auto found = Texts.find(std::string(bundle) + std::string(name));
    return found == Texts.end() ? SharedBytes() : SharedBytes(std::make_shared<const std::string>(found->second));
  }
  std::shared_ptr<const Sprite> GetSprite(std::string_view, std::string_view) override { return nullptr; }
  // Neither loader calls back, so the clips here have to come through GetFile.
  void LoadFile(std::string_view, std::string_view, Callback<SharedBytes>) override {}
  void LoadSprite(std::string_view, std::string_view, Callback<std::shared_ptr<const Sprite>>) override {}
};

class ClipTest : public SceneTest {
 protected:
  ClipTest() {
    ComponentTypes::Add<Sign>();
    AddMotionComponents();
    Scenes::App().BindInstance<AssetSource>(clips);
  }

  // A shop with a sign, and the clips that it can play.
  void Build(std::map<std::string, std::string> texts) {
    for (const auto& [name, text] : texts) clips.Texts["clips/" + name + ".xml"] = text;
    Enter("Street", [&](Scene& scene) {
      Object& shop = Object::Create("Shop", scene);
      sign = &Object::Create("Sign", shop).Add<Sign>();
      player = &shop.Add<ClipPlayer>();
      // The map is sorted by name, which puts In before Out and decides what PlayFirst plays.
      for (const auto& [name, text] : texts) player->Clips.push_back(name);
    });
  }
  void Pass(double seconds) { Frame::Run(seconds); }

  Clips clips;
  Sign* sign = nullptr;
  ClipPlayer* player = nullptr;
};

// A key is a time, a value and perhaps Linear. At 0.25 the position is a quarter of the way, but
// the rotation, with its second key at 0.5, is half way to 90. Size holds 10 20 even before its
// first key.
TEST_F(ClipTest, MovesPlacesAndFields) {
  Build({{"Open", R"(<clip>
    <at path="Sign" position="0 0 0 Linear, 1 100 50" scale="0 1 Linear, 1 2" rotation="0 0 Linear, 0.5 90"
        Sign.Tint="0 #000000 Linear, 1 #FFFFFF" Sign.Size="0.5 10 20" Sign.Glow="0 0 Linear, 1 1" Sign.Text="0 Closed, 0.5 Open now" active="0 false, 0.25 true"/>
  </clip>)"}});
  EXPECT_FLOAT_EQ(player->Length("Open"), 1);
  player->Play("Open");
  EXPECT_EQ(sign->Text, "Closed");  // what the next picture shows is the clip's beginning
  EXPECT_FALSE(sign->Owner().IsActive());
  Pass(0.25);
  EXPECT_TRUE(sign->Owner().IsActive());
  EXPECT_EQ(sign->Owner().LocalPosition(), Vector3(25, 12.5f, 0));
  EXPECT_EQ(sign->Owner().LocalScale(), Vector3(1.25f, 1.25f, 1));
  EXPECT_NEAR(sign->Owner().LocalRotation(), 45, 1e-3);
  EXPECT_FLOAT_EQ(sign->Tint.g, 0.25f);
  EXPECT_EQ(sign->Size, Vector2(10, 20));
  EXPECT_FLOAT_EQ(sign->Light, 25);
  Pass(0.3);
  EXPECT_EQ(sign->Text, "Open now");
  sign->Text = "Sold out";
  Pass(0.3);
  EXPECT_EQ(sign->Text, "Sold out");  // set once, at its key
  // Now 1.15 seconds have passed, more than the clip's length, and the last values stay.
  Pass(0.3);
  EXPECT_FALSE(player->IsPlaying());
  EXPECT_EQ(sign->Owner().LocalPosition(), Vector3(100, 50, 0));
  player->Play("Open");
  EXPECT_EQ(sign->Text, "Closed");
}

TEST_F(ClipTest, CallsWhatIsDueOnceInARound) {
  // The delimiter xml is needed because the calls contain a bracket followed by a quote, which
  // would end a plain raw string.
  Build({{"Ring", R"xml(<clip length="1" loops="true">
    <call time="0" do="Sign/Sign.Say(ding)"/><call time="0.5" do="Sign/Sign.Say(dong)"/><call time="1" do="Sign/Sign.Say(.)"/>
  </clip>)xml"}});
  player->Play("Ring");
  Pass(0.25);
  EXPECT_EQ(sign->Heard, "ding");
  Pass(0.25);
  Pass(0.25);
  EXPECT_EQ(sign->Heard, "dingdong");
  player->Speed = 2;
  // At double speed 0.3 counts as 0.6, from 0.75 to 1.35. That crosses the call at 1 and then the
  // one at 0 of the next round.
  Pass(0.3);
  EXPECT_EQ(sign->Heard, "dingdong.ding");
}

TEST_F(ClipTest, ClipsFollowEachOther) {
  Build({{"In", R"(<clip><at path="Sign" rotation="0 0 Linear, 1 10"/></clip>)"},
         {"Out", R"(<clip><at path="Sign" rotation="0 10 Linear, 1 20"/></clip>)"}});
  player->PlayFirst();
  player->Queue("Out");
  // In ends at 1 second, and the 0.2 left over from four frames is carried into Out: 10 + 0.2 * 10
  // = 12.
  Pass(0.3);
  Pass(0.3);
  EXPECT_EQ(player->Playing(), "In");
  Pass(0.3);
  Pass(0.3);
  EXPECT_EQ(player->Playing(), "Out");
  EXPECT_NEAR(sign->Owner().LocalRotation(), 12, 1e-3);

  const LogRecorder log;
  player->Play("Sideways");
  EXPECT_TRUE(log.Contains(LogLevel::Warning, "Sideways"));
  EXPECT_EQ(player->Playing(), "Out");
  player->Stop();
  Pass(0.3);
  EXPECT_NEAR(sign->Owner().LocalRotation(), 12, 1e-3);
}

TEST_F(ClipTest, NamesTheLineThatIsWrong) {
  Build({});
  // Gives the error's text, or an empty string if the clip could be read. The tested line is the
  // second of the file, hence the :2: below.
  const auto read = [&](const std::string& line) {
    clips.Texts["clips/Bad.xml"] = "<clip>\n" + line + "\n</clip>";
    try {
      AnimationClip("Bad", player->Owner(), clips);
    } catch (const InvalidDataError& error) {
      return std::string(error.what());
    }
    return std::string();
  };
  EXPECT_EQ(read(R"(<at path="Sign" rotation="0 1"/>)"), "");
  EXPECT_THAT(read(R"(<at path="Door" rotation="0 1"/>)"), HasSubstr("clips/Bad.xml:2: There is no object \"Door\""));
  EXPECT_THAT(read(R"(<at path="Sign" Sign.Colour="0 #FFFFFF"/>)"), HasSubstr("Sign.Colour"));
  EXPECT_THAT(read(R"(<at path="Sign" Sign.Tint="0 reddish"/>)"), HasSubstr("reddish"));
  EXPECT_THAT(read(R"(<at path="Sign" position="0 5"/>)"), HasSubstr("\"5\""));
  EXPECT_THAT(read(R"(<at path="Sign" rotation="1 0, 0 5"/>)"), HasSubstr("0 5"));
  EXPECT_THAT(read(R"(<at path="Sign" size="0 5 5"/>)"), HasSubstr("size"));
  EXPECT_THAT(read(R"(<call time="1" do="Sign/Sign.Sing"/>)"), HasSubstr("Sing"));
  EXPECT_THAT(read("<at"), HasSubstr("clips/Bad.xml:"));
  EXPECT_THROW(AnimationClip("Missing", player->Owner(), clips), InvalidDataError);
}

TEST_F(ClipTest, AStateMachineFollowsItsConditions) {
  clips.Texts["clips/Draw.xml"] = R"(<clip length="0.5"/>)";
  clips.Texts["clips/Cheer.xml"] = R"(<clip length="0.5"/>)";
  StateMachine* machine = nullptr;
  Enter("Raffle", [&](Scene& scene) {
    machine = &Object::Create("Drum", scene).Add<StateMachine>();
    machine->States = {{"Idle"}, {"Draw", "Draw"}, {"Cheer", "Cheer"}};
    const auto when = [](std::string_view text) {
      std::vector<StateCondition> conditions;
      EXPECT_TRUE(ReadText(text, conditions));
      return conditions;
    };
    // If Draw ends with Rare on, both Cheer and the last change fit, and the earlier one wins; the
    // change without conditions has to stay last.
    machine->Changes = {{"", "Idle", when("Skip"), false},
                        {"Draw", "Draw", when("Remaining > 0, !Rare"), true},
                        {"Draw", "Cheer", when("Rare"), true},
                        {"Draw", "Idle", {}, true}};
  });
  EXPECT_EQ(machine->State(), "Idle");
  machine->SetNumber("Remaining", 2);
  machine->Play("Draw");
  Pass(0.3);
  // This comes at 0.3, in the middle of Draw; the next frame passes its end at 0.5.
  machine->SetSwitch("Rare", true);
  Pass(0.3);
  Pass(0.01);
  EXPECT_EQ(machine->State(), "Cheer");
  machine->SetTrigger("Skip");
  Pass(0.01);
  EXPECT_EQ(machine->State(), "Idle");
  EXPECT_FALSE(machine->Player().IsPlaying());

  machine->Play("Draw");  // the trigger was used up
  Pass(0.01);
  EXPECT_EQ(machine->State(), "Draw");
}

}  // namespace
