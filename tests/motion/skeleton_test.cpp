/*
 * Builds figures from one snowman rig in JSON and follows them through time: Play and Queue choose
 * animations, Update moves the time on, and Bone and Pictures tell where things are and what is
 * drawn. Make completes the rig's text with a figure, so tests can vary parts and sizes. Drawn,
 * ExpectAt and Hear turn the state into names, places and letters that are easy to compare. Play
 * takes effect without an Update, so checks may follow it directly.
 */
#include "engine/motion/skeleton.h"

#include <gmock/gmock.h>

#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"
#include "tests/allocations.h"

using testing::ElementsAre;
using testing::FloatNear;

namespace {

// A snowman with two arms, one of them mirrored, that can also lie down.
constexpr std::string_view Snowman = R"({
  "bones": {"Root":null, "Box":"Root", "Body":"Root", "Head":"Body", "ArmL":"Body", "ArmR":"Body"},
  "slots": {"Face":"Head", "Coat":"Body"},
  "views": {"front": {"order":["Body", "Coat", "ArmL", "ArmR", "Head", "Face"], "tint":{"ArmR":"#808080"}, "bones":{}}},
  "poses": {
    "Up": {"view":"front", "pictures":["up"], "bones": {
      "Body":{"at":[0,10]}, "Head":{"at":[0,20]}, "ArmL":{"at":[-8,5]}, "ArmR":{"at":[8,5], "size":-1}}},
    "Down": {"view":"front", "pictures":["down"], "hide":["ArmL"], "bones": {"Head":{"at":[20,0]}}}},
  "parts": {"build":"round", "arm":"twig", "face":"coal"},
  "fits": {"build-tall": {"all":{"Head":{"by":[0,4]}}, "Up/Wave":{"Head":{"by":[0,1]}}}},
  "skins": {
    "01": {"spare":{"Face":["moustache"]}, "slots":{
      "Body":"body-{build}", "ArmL":"arm-{armL}", "ArmR":"arm-{armR}", "Head":"head", "Face":"face-{face}"}},
    "Coat": {"over":"01", "slots":{"Coat":"wool@body-{build}"}},
    "Bare": {"slots":{"Face":null}}},
  "loops": {"breathe": {"time":2, "bones":{"Body":{"stretch":[[0,1,1,"line"],[1,1,2,"line"],[2,1,1]]}}}},
  "animations": {
    "Up/Idle": {"time":4},
    "Up/Wave": {"time":1, "pace":50, "bones":{"Arm*":{"turn":[[0,0,"line"],[1,90]]}, "Head":{"move":[[0,0,0,"line"],[1,10,0]]}}},
    "Up/Wink": {"time":1, "slots":{"Face":{"picture":[[0,""],[0.5,"face-wink"]], "fade":[[0,1,"line"],[1,0]]}}},
    "Up/Breathe": {"time":1, "with":["breathe"]},
    "Down/Sleep": {"time":1}},
  "pictures": {"body-round.up":[], "body-round":[], "body-tall":[], "arm-twig":[], "arm-stick":[], "head":[], "face-coal":[],
    "face-wink":[], "moustache":[], "unused":[]},
  "figure": )";

// The rig's text breaks off after its last key; the figure and one brace complete it. The doubled
// brace in the format stands for a single one.
std::shared_ptr<const SkeletonData> Make(std::string_view figure = R"({"id":"S"})") {
  return SkeletonData::Parse(Format("{0}{1}}}", {Snowman, figure}));
}

// Names come from back to front. substr(2) cuts off the id and a slash, as in S/head, and so fits
// ids of one letter.
std::string Drawn(Skeleton& skeleton) {
  std::vector<std::string> names;
  for (const Skeleton::Drawn& drawn : skeleton.Pictures())
    names.push_back(skeleton.Data().pictures[drawn.picture].substr(2));
  return Join(names, " ");
}

// The bone has to exist, since Bone gives an empty result for an unknown name and it is
// dereferenced here unchecked.
void ExpectAt(Skeleton& skeleton, std::string_view bone, Vector2 at) {
  const Affine place = *skeleton.Bone(bone);
  EXPECT_NEAR(place.tx, at.x, 1e-3) << bone;
  EXPECT_NEAR(place.ty, at.y, 1e-3) << bone;
}

struct SkeletonTest : testing::Test, Tracked {
  std::string heard;
  // Adds the letter once per completion, so heard keeps both number and order. The handler is tied
  // to the fixture, which is why that is Tracked.
  void Hear(PlayedAnimation& played, char letter) {
    played.OnComplete.Add(*this, [this, letter] { heard += letter; });
  }
};

TEST_F(SkeletonTest, BonesHangOnEachOther) {
  Skeleton skeleton(Make());
  skeleton.Play("Up/Wave");
  skeleton.Update(0.5f);
  // Half way through, Head has moved by 5 of 10, from its place 20 above a body at 10.
  ExpectAt(skeleton, "Head", {5, 30});
  // Both arms rise: the mirrored one turns the other way round.
  const Vector2 left = skeleton.Bone("ArmL")->Direction({0, -1}), right = skeleton.Bone("ArmR")->Direction({0, -1});
  // Half of 90 degrees turns (0, -1) into (0.7071, -0.7071). The size of -1 on ArmR mirrors x and
  // leaves y.
  EXPECT_NEAR(left.x, 0.7071f, 1e-3);
  EXPECT_NEAR(right.x, -0.7071f, 1e-3);
  EXPECT_NEAR(left.y, right.y, 1e-3);

  skeleton.SetFlipped(true);
  ExpectAt(skeleton, "Head", {-5, 30});
  EXPECT_FALSE(skeleton.Bone("Wing"));
}

TEST_F(SkeletonTest, AStretchSpreadsChildrenWithoutDistortingThem) {
  Skeleton skeleton(Make());
  skeleton.Play("Up/Breathe");
  skeleton.Update(1);
  // The loop breathe lasts 2 seconds, so its full stretch comes at 1. It doubles the offset of
  // Head, 10 + 2 * 20 = 50, but not Head itself.
  ExpectAt(skeleton, "Head", {0, 50});
  EXPECT_FLOAT_EQ(skeleton.Bone("Head")->Scale().y, 1);
  EXPECT_FLOAT_EQ(skeleton.Pictures().front().place.Scale().y, 2);  // the body's own picture
}

TEST_F(SkeletonTest, AFigureHasItsOwnPartsAndProportions) {
  const std::string_view tall = R"({"id":"S", "parts":{"build":"tall","armR":"stick"}, "size":{"Root":{"size":2}}})";
  Skeleton skeleton(Make(tall));
  skeleton.Play("Up/Idle");
  // The rig has no part armL, so arm serves, while the figure names armR itself. There is no
  // body-tall.up, so the plain picture shows.
  EXPECT_EQ(Drawn(skeleton), "body-tall arm-twig arm-stick head face-coal");
  // The fit for build-tall adds 4 to Head: (10 + 20 + 4) * 2 = 68. Up/Wave adds 1 more, which
  // makes 70.
  ExpectAt(skeleton, "Head", {0, 68});
  skeleton.Play("Up/Wave", Repeat::Loop, Transition::Immediate);
  ExpectAt(skeleton, "Head", {0, 70});
}

TEST_F(SkeletonTest, SkinsAreWornTogetherInTheirOwnOrder) {
  Skeleton skeleton(Make());
  skeleton.Play("Up/Idle");
  EXPECT_EQ(Drawn(skeleton), "body-round.up arm-twig arm-twig head face-coal");
  // Wings is unknown and passed over, Bare empties the face, and the coat comes right after the
  // body, where the view's order has it. The body and arms of 01 stay, although the list doesn't
  // name it.
  skeleton.Wear(std::vector<std::string>{"Bare", "Coat", "Wings"});
  EXPECT_EQ(Drawn(skeleton), "body-round.up wool@body-round.up arm-twig arm-twig head");
  // A part set by hand wins over the skins, even over the null in Bare.
  skeleton.SetPart("Face", "moustache");
  EXPECT_EQ(Drawn(skeleton), "body-round.up wool@body-round.up arm-twig arm-twig head moustache");
  skeleton.SetPart("Face", "");
  EXPECT_EQ(Drawn(skeleton), "body-round.up wool@body-round.up arm-twig arm-twig head");
  skeleton.Play("Down/Sleep");
  // This pose hides ArmL. It has no body picture of its own, so the plain one serves, for the coat
  // too.
  EXPECT_EQ(Drawn(skeleton), "body-round wool@body-round arm-twig head");
  // The body, the coat and one arm lie behind Head. For an unknown slot the count takes in
  // whatever is drawn.
  EXPECT_EQ(skeleton.CountBehind("Head"), 3);
  EXPECT_EQ(skeleton.CountBehind("Wings"), 4);
}

TEST_F(SkeletonTest, SlotsChangePictureTintAndFade) {
  Skeleton skeleton(Make());
  skeleton.Play("Up/Wink", Repeat::Once);
  // The empty name at 0 leaves the face to the skin until 0.5, where face-wink takes over. The
  // fade is at 1 - 0.25 = 0.75.
  skeleton.Update(0.25f);
  EXPECT_EQ(Drawn(skeleton), "body-round.up arm-twig arm-twig head face-coal");
  EXPECT_FLOAT_EQ(skeleton.Pictures().back().tint.a, 0.75f);
  // Index 2 is ArmR, whose tint #808080 is 128 / 255, about 0.502; hence the margin.
  EXPECT_NEAR(skeleton.Pictures()[2].tint.r, 0.5f, 0.01f);
  skeleton.Update(0.25f);
  EXPECT_EQ(Drawn(skeleton), "body-round.up arm-twig arm-twig head face-wink");
}

TEST_F(SkeletonTest, OnlyWhatCanShowHasAPicture) {
  // Nothing in the rig shows unused, and body-tall needs another build than this figure's, so
  // neither gets into the list.
  EXPECT_THAT(Make()->pictures, testing::Not(testing::Contains("S/unused")));
  EXPECT_THAT(Make()->pictures, testing::Not(testing::Contains("S/body-tall")));
}

TEST_F(SkeletonTest, AnimationsOfOnePoseBlendAndOthersDoNot) {
  Skeleton skeleton(Make());
  skeleton.Play("Up/Wave", Repeat::Once);
  skeleton.Update(1);
  skeleton.Play("Up/Idle");
  // A blend starts at the old place. After 0.1 seconds Head is half way from 10 to 0, so the whole
  // blend takes 0.2.
  ExpectAt(skeleton, "Head", {10, 30});
  skeleton.Update(0.1f);
  ExpectAt(skeleton, "Head", {5, 30});
  skeleton.Play("Up/Idle");  // interrupted on the way: goes on from where it is
  ExpectAt(skeleton, "Head", {5, 30});
  skeleton.Update(0.2f);
  ExpectAt(skeleton, "Head", {0, 30});

  // Down is another pose, so Head jumps there at once.
  skeleton.Play("Down/Sleep");
  ExpectAt(skeleton, "Head", {20, 0});
  skeleton.Play("Up/Wave");
  skeleton.Update(0.9f);
  // Immediate leaves out the blend within one pose too; otherwise Head would still be at 9.
  skeleton.Play("Up/Idle", Repeat::Loop, Transition::Immediate);
  ExpectAt(skeleton, "Head", {0, 30});
}

TEST_F(SkeletonTest, EveryRoundCompletes) {
  Skeleton skeleton(Make());
  Hear(skeleton.Play("Up/Wave"), 'w');
  skeleton.Update(0.9f);
  EXPECT_EQ(heard, "");
  // This makes 3.1 seconds: three rounds end in one update, each is heard, and Head is 0.1 into
  // the fourth.
  skeleton.Update(2.2f);
  EXPECT_EQ(heard, "www");
  ExpectAt(skeleton, "Head", {1, 30});

  Hear(skeleton.Play("Up/Wink", Repeat::Once), 'k');
  skeleton.Update(5);
  skeleton.Update(5);
  EXPECT_EQ(heard, "wwwk");
  EXPECT_EQ(skeleton.Playing(), "Up/Wink");
}

TEST_F(SkeletonTest, WhatIsQueuedFollowsTheCurrentRound) {
  Skeleton skeleton(Make());
  Hear(skeleton.Play("Up/Wink"), 'k');
  Hear(skeleton.Queue("Down/Sleep", Repeat::Once), 's');
  Hear(skeleton.Queue("Up/Wave"), 'w');
  // A looping animation gives way at the end of its round if something is queued: Wink ends at 1,
  // and Sleep has run for 0.5.
  skeleton.Update(1.5f);
  EXPECT_EQ(skeleton.Playing(), "Down/Sleep");
  // Sleep ends at 2, and the rest goes into the wave, which is 0.5 old and hasn't completed a
  // round, so no w is heard.
  skeleton.Update(1);
  EXPECT_EQ(skeleton.Playing(), "Up/Wave");
  ExpectAt(skeleton, "Head", {5, 30});
  EXPECT_EQ(heard, "ks");

  skeleton.Play("Down/Sleep", Repeat::Once);
  skeleton.Update(2);
  skeleton.Queue("Up/Idle");  // after one that has ended long since
  skeleton.Update(0.1f);
  EXPECT_EQ(skeleton.Playing(), "Up/Idle");
}

TEST_F(SkeletonTest, AHandlerMayPlayAnotherAnimation) {
  Skeleton skeleton(Make());
  // The handler replaces an animation in the middle of the update that completes it. It also drops
  // Up/Idle from the queue, which would otherwise be playing at the end.
  skeleton.Play("Up/Wave").OnComplete.Add(*this, [&] { skeleton.Play("Down/Sleep"); });
  skeleton.Queue("Up/Idle");
  skeleton.Update(7);
  EXPECT_EQ(skeleton.Playing(), "Down/Sleep");
}

TEST_F(SkeletonTest, AMissingAnimationCompletesAndDisturbsNothing) {
  const LogRecorder log;
  Skeleton skeleton(Make());
  skeleton.Play("Up/Wave");
  // Even an unknown name gives something to listen to. It completes in a later Update, since a
  // handler added after Play would miss an earlier completion.
  Hear(skeleton.Play("Up/Fly"), 'f');
  EXPECT_TRUE(log.Contains(LogLevel::Warning, "Up/Fly"));
  EXPECT_EQ(heard, "");
  skeleton.Update(0.5f);
  skeleton.Update(0.1f);
  EXPECT_EQ(heard, "f");
  EXPECT_EQ(skeleton.Playing(), "Up/Wave");
}

TEST_F(SkeletonTest, WhoWaitsForAnAnimationGoesOnWhateverBecomesOfIt) {
  auto skeleton = std::make_unique<Skeleton>(Make());
  const Until replaced = skeleton->Play("Up/Wave").End();
  const Until dropped = skeleton->Queue("Up/Wave").End();
  EXPECT_FALSE(replaced.condition());
  // This ends the wait for the current animation and for the queued one.
  const Until orphaned = skeleton->Play("Up/Idle").End();
  EXPECT_TRUE(replaced.condition() && dropped.condition());
  EXPECT_FALSE(orphaned.condition());
  // The condition is asked after the skeleton is gone, so it can't depend on reading it.
  skeleton = nullptr;
  EXPECT_TRUE(orphaned.condition());
}

TEST_F(SkeletonTest, FeetKeepStepWithTheGroundAndBreathWithNothing) {
  Skeleton skeleton(Make(R"({"id":"S", "size":{"Root":{"size":2}}})"));
  skeleton.SetGroundSpeed(25);  // the steps of this one cover 100 a second
  skeleton.Play("Up/Wave");
  // The pace of 50 doubles with the size, so ground at 25 runs the steps at a quarter: 2 seconds
  // count as 0.5, and Head is at (5, 30) * 2.
  skeleton.Update(2);
  ExpectAt(skeleton, "Head", {10, 60});

  // A speed of 0 doesn't stop the loop. At 0.5 the stretch is 1.5, so (10 + 20 * 1.5) * 2 = 80; at
  // 1 it is 2, which gives 100.
  skeleton.SetSpeed(0);
  skeleton.Play("Up/Breathe", Repeat::Loop, Transition::Immediate);
  skeleton.SetLoopTime(0.5);
  ExpectAt(skeleton, "Head", {0, 80});
  skeleton.Update(0.5f);
  ExpectAt(skeleton, "Head", {0, 100});
}

TEST_F(SkeletonTest, ASteadyFrameAllocatesNothing) {
  Skeleton skeleton(Make());
  skeleton.Play("Up/Wave");
  // The first round may still allocate, so it has to come before the count is taken. The 50 frames
  // then cross the end of several rounds.
  skeleton.Update(0.1f);
  skeleton.Pictures();
  const size_t before = AllocationCount;
  for (int i = 0; i < 50; ++i) {
    skeleton.Update(0.1f);
    skeleton.Pictures();
  }
  EXPECT_EQ(AllocationCount, before);
}

TEST(SkeletonData, SaysWhatIsWrongWithARig) {
  // Changes the complete text and gives the parser's message, or an empty string if it still
  // parses.
  const auto broken = [](std::string_view from, std::string_view to) {
    try {
      SkeletonData::Parse(Replace(Format("{0}{1}}}", {Snowman, R"({"id":"S"})"}), from, to));
    } catch (const InvalidDataError& error) {
      return std::string(error.what());
    }
    return std::string();
  };
  // Arm* fits two bones; a name that fits none is refused.
  EXPECT_THAT(broken("\"Arm*\":{\"turn\"", "\"Tail\":{\"turn\""), testing::HasSubstr("Tail"));
  EXPECT_THAT(broken("Down/Sleep", "Under/Sleep"), testing::HasSubstr("Under"));
  EXPECT_THAT(broken("\"line\"", "\"lin\""), testing::HasSubstr("lin"));
  EXPECT_THAT(broken("}", ""), testing::HasSubstr("Not a skeleton"));
  // A time above zero but as short as this counts as none.
  EXPECT_THAT(broken("\"Up/Idle\": {\"time\":4}", "\"Up/Idle\": {\"time\":1e-30}"), testing::HasSubstr("no time"));
  EXPECT_EQ(broken("\"round\"", "\"{build}\""), "") << "a part's name isn't looked into again";
  // The full table is renamed and an empty one put before it, so the text stays valid JSON.
  for (const std::string_view table : {"skins", "animations"})
    EXPECT_THAT(broken(Format("\"{0}\": {{", {table}), Format("\"{0}\": {{}}, \"was {0}\": {{", {table})),
                testing::HasSubstr("A rig needs"));
}

}  // namespace
