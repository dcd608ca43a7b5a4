/*
 * Paints small scenes into rows of letters that stand for colours and compares them with the rows
 * expected, to check figures, bone followers and particles; touches are looked up directly. Add
 * makes an object in the garden and starts it, the test sets its fields and lets frames pass, and
 * Look paints the result. Figures are loaded from a JSON rig through a source that holds its
 * answers back until Answer is called. Rows run from top to bottom, so y = 0 is the last one.
 */
#include <gmock/gmock.h>

#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "engine/motion/particle_view.h"
#include "engine/motion/skeleton_view.h"
#include "engine/scene/drawing/painter.h"
#include "engine/scene/drawing/sprite_view.h"
#include "engine/scene/objects/sorting_group.h"
#include "engine/scene/touch/touch.h"
#include "tests/draw/letters.h"
#include "tests/scene/scene_fixture.h"

namespace {

// Figures and particles as they look on the screen.
class ShownTest : public SceneTest {
 protected:
  // The empty TestBody makes it possible to hold a DrawTest as a plain member, and the using lines
  // make its list and ShowRows reachable from the fixture.
  struct Screen : DrawTest {
    void TestBody() override {}
    using DrawTest::list;
    using DrawTest::ShowRows;
  };

  // The world from its origin on.
  Rows Look(int32_t width, int32_t height) {
    const CameraView view;
    screen.list.Begin();
    Painter(screen.list, view).PaintAll();
    return screen.ShowRows(width, height);
  }

  // The frame has no length, so adding one more component doesn't move the time of those already
  // there.
  template <class T>
  T& Add(const std::string& name, Vector2 at = {}) {
    Object& object = Object::Create(name, garden);
    object.SetLocalPosition(at);
    T& added = object.Add<T>();
    Frame::Run(0);  // nothing is seen before its start
    return added;
  }

  Scene& garden = Enter("Garden", [](Scene&) {});
  Screen screen;
};

// Two units wide; its nose lies over whatever it holds.
constexpr std::string_view Worm = R"({
  "bones": {"Root":null, "Tip":"Root", "BoundingBox":"Root"},
  "slots": {"Body":"Root", "Nose":"Tip"},
  "views": {"side": {"order":["Body", "Nose"]}},
  "poses": {"Lie": {"view":"side", "pictures":[], "box":[[0,0],[2,0],[0,2]], "bones":{"Tip":{"at":[1,0]}}}},
  "skins": {"01": {"slots":{"Body":"body", "Nose":"nose"}}},
  "animations": {"Lie/Idle": {"time":1}, "Lie/Turn": {"time":1, "bones":{"Tip":{"turn":[[0,90]]}}}},
  "pictures": {"body":[], "nose":[]},
  "figure": {"id":"Worm"}})";

// LoadFile and LoadSprite put a closure in Answers, and the caller hears nothing before Answer
// runs it. The direct getters give nothing.
class WormAssets : public AssetSource {
 public:
  std::map<std::string, std::string, std::less<>> Files{{"Worm_SkeletonData", std::string(Worm)}};
  std::vector<std::function<void()>> Answers;
  SharedBytes GetFile(std::string_view, std::string_view) override { return {}; }
  std::shared_ptr<const Sprite> GetSprite(std::string_view, std::string_view) override { return nullptr; }
  void LoadFile(std::string_view bundle, std::string_view name, Callback<SharedBytes> then) override {
    const auto file = Files.find(name);
    // An unknown name or another bundle is still answered, with empty bytes. The text is copied at
    // the request, not at the answer.
    const bool isThere = bundle == "garden" && file != Files.end();
    Answers.push_back([=, text = isThere ? SharedBytes(std::make_shared<const std::string>(file->second))
                                         : SharedBytes()] { then(text); });
  }
  void LoadSprite(std::string_view, std::string_view name, Callback<std::shared_ptr<const Sprite>> then) override {
    // The body is two red letters wide and the nose one blue letter.
    const bool isBody = name == "Worm/body";
    Answers.push_back([=] { then(isBody ? SpriteOf({"rr"}) : SpriteOf({"b"})); });
  }
  void Answer() {
    // A file's answer can ask for pictures, which adds to Answers while the loop runs. The index
    // and the size read afresh reach these too, so one call carries a load to its end.
    for (std::size_t i = 0; i < Answers.size(); ++i) Answers[i]();
    Answers.clear();
  }
};

class FigureTest : public ShownTest {
 protected:
  FigureTest() {
    Figure::Load(assets, "garden", "Worm_SkeletonData",
                 [this](std::shared_ptr<const Figure> loaded) { figure = loaded; });
    assets.Answer();
  }
  WormAssets assets;
  std::shared_ptr<const Figure> figure;
};

TEST_F(FigureTest, ComesFromABundleOrNotAtAll) {
  ASSERT_TRUE(figure);
  EXPECT_EQ(figure->pictures.size(), 2);

  assets.Files["Ghost"] = Replace(Worm, R"("pictures": {"body":[], "nose":[]})", R"("pictures": {})");
  assets.Files["Broken"] = "{";
  LogRecorder log;
  // One letter per callback, so the string also shows that each load answers once. Ghost needs no
  // pictures and succeeds, Broken can't be parsed, and Snail has no file.
  std::string answers;
  for (const char* name : {"Ghost", "Broken", "Snail"}) {
    Figure::Load(assets, "garden", name, [&](std::shared_ptr<const Figure> loaded) { answers += loaded ? 'y' : 'n'; });
    assets.Answer();
  }
  EXPECT_EQ(answers, "ynn");
  EXPECT_TRUE(log.Contains(LogLevel::Exception, "Not a skeleton"));
}

TEST_F(FigureTest, SomethingCanLieBetweenItsParts) {
  auto& worm = Add<SkeletonView>("Worm");
  auto& leaf = Add<SpriteView>("Leaf");
  leaf.Picture = SpriteOf({"ggg"});
  leaf.Order = 1;
  EXPECT_EQ(Look(4, 1), Rows{"ggg."});
  worm.SetFigure(figure);
  EXPECT_EQ(Look(4, 1), Rows{"ggg."});
  // The nose takes order 2 and passes the leaf at 1, while the body stays below: blue shows at x =
  // 1, where Tip is.
  worm.FrontSlot = "Nose";
  worm.FrontOrder = 2;
  EXPECT_EQ(Look(4, 1), Rows{"gbg."});
  leaf.Order = -1;
  // Tint multiplies: the red body stays red, and the blue nose turns black. The leaf shows where
  // the worm ends.
  worm.Tint = {1, 0, 0, 1};
  EXPECT_EQ(Look(4, 1), Rows{"rkg."});
}

TEST_F(FigureTest, NothingLiesBetweenThePartsOfAGroup) {
  auto& worm = Add<SkeletonView>("Worm");
  worm.SetFigure(figure);
  worm.FrontSlot = "Nose";
  worm.FrontOrder = 2;
  auto& leaf = Add<SpriteView>("Leaf");
  leaf.Picture = SpriteOf({"ggg"});
  leaf.Order = 1;
  // The worm's orders count only inside its group. With the group at its default order the leaf
  // covers even the nose; with the group at 2 the whole worm lies over the leaf.
  auto& group = Add<SortingGroup>("Group");
  worm.Owner().SetParent(group.Owner());
  EXPECT_EQ(Look(4, 1), Rows{"ggg."});
  group.Order = 2;
  EXPECT_EQ(Look(4, 1), Rows{"rbg."});
}

TEST_F(FigureTest, ItsBonesCarryOthers) {
  auto& worm = Add<SkeletonView>("Worm", {10, 5});
  auto& leaf = Add<BoneFollower>("Leaf");
  leaf.Target = &worm;
  leaf.Bone = "Tip";
  // The follower runs here before its target has a figure, and so without a bone to follow.
  RunFrames();
  worm.SetFigure(figure);
  worm.Owner().SetLocalScale(2);
  worm.GetSkeleton()->Play("Lie/Turn");
  RunFrames();
  // Tip is 1 from the root and the worm is scaled by 2: 10 + 2 = 12, and flipped 10 - 2 = 8.
  EXPECT_EQ(leaf.Owner().Position(), Vector3(12, 5, 0));
  EXPECT_NEAR(leaf.Owner().Rotation(), 90, 1e-3);
  worm.GetSkeleton()->SetFlipped(true);
  worm.GetSkeleton()->Play("Lie/Idle", Repeat::Loop, Transition::Immediate);
  RunFrames();
  EXPECT_EQ(leaf.Owner().Position(), Vector3(8, 5, 0));
  // The cosine accepts 0 and 360 degrees alike.
  EXPECT_NEAR(std::cos(leaf.Owner().Rotation() / 57.29578f), 1, 1e-4);  // upright

  leaf.Turns = false;
  worm.GetSkeleton()->Play("Lie/Turn", Repeat::Loop, Transition::Immediate);
  RunFrames();
  EXPECT_NEAR(std::cos(leaf.Owner().Rotation() / 57.29578f), 1, 1e-4);
}

TEST_F(FigureTest, IsTouchedWhereItsPolygonIs) {
  auto& worm = Add<SkeletonView>("Worm", {10, 0});
  worm.SetFigure(figure);
  // The polygon is the triangle (0,0), (2,0), (0,2), moved by 10. Inside it x + y is at most 2:
  // this point has 1, the next one 3.
  EXPECT_EQ(Touches::Find({10.5f, 0.5f}), Handle(&worm.Owner()));
  EXPECT_FALSE(Touches::Find({11.5f, 1.5f}));  // in its box, but not in it
}

TEST_F(ShownTest, ParticlesComeMoveAndGo) {
  auto& sparks = Add<ParticleView>("Sparks");
  sparks.Picture = SpriteRef(SpriteOf({"w"}));
  const_cast<Sprite&>(*sparks.Picture).Pivot = {0, 0};
  sparks.Bursts = {{0, 1}, {0.5f, 1}};
  sparks.Duration = 0.6f;
  sparks.Life = 1;
  sparks.Size = 1;
  sparks.Speed = 4;
  sparks.Angles = 0;
  sparks.Colors = {{1, 1, 0, 1}, {0, 0, 1, 1}};
  Frame::Run(0.1);
  EXPECT_FALSE(sparks.IsShowing());

  sparks.Play();
  // A particle doesn't move in the frame that brings it. After three frames the first is 0.5 old,
  // at 4 * 0.5 = 2 and half way from yellow to blue; the second has just come, yellow, at 0.
  Frame::Run(0.25);
  Frame::Run(0.25);
  Frame::Run(0.25);
  EXPECT_FALSE(sparks.IsComing());
  EXPECT_EQ(Look(4, 1), (Rows{"y.?."}));
  sparks.Owner().SetLocalPosition(Vector2{0, 3});  // those that live stay where they are
  Frame::Run(0.25);
  EXPECT_EQ(Look(4, 1), (Rows{".?.?"}));
  // The later particle is 0.25 old and needs three more frames to reach its life of 1.
  Frame::Run(0.25);
  Frame::Run(0.25);
  Frame::Run(0.25);
  EXPECT_FALSE(sparks.IsShowing());
}

TEST_F(ShownTest, ParticlesReachTheirDestinationAndFinishAfterStop) {
  auto& counter = Add<SpriteView>("Counter", {3, 1});
  auto& coins = Add<ParticleView>("Coins");
  coins.Picture = SpriteRef(SpriteOf({"y"}));
  const_cast<Sprite&>(*coins.Picture).Pivot = {0, 0};
  coins.Rate = 4;
  coins.Life = 1;
  coins.Size = 1;
  coins.Speed = 0;
  coins.Destination = &counter.Owner();
  coins.Play();
  // At 4 a second this brings one coin. Stop keeps others from coming but lets this one fly on.
  Frame::Run(0.25);
  coins.Stop();
  EXPECT_EQ(Look(4, 2), (Rows{"....", "y..."}));
  // After 0.95 of its 1 second the coin is almost at (3, 1); the 0.1 that follows ends its life.
  for (int32_t i = 0; i < 19; ++i) Frame::Run(0.05);
  EXPECT_EQ(Look(4, 2), (Rows{"...y", "...."}));
  Frame::Run(0.1);
  EXPECT_FALSE(coins.IsShowing());
}

TEST_F(ShownTest, AbsurdNumbersOfParticlesHoldNothingUp) {
  auto& snow = Add<ParticleView>("Snow");
  // The burst alone asks for over two billion particles, and none would die within a life of 1000.
  // Unless the view limits their number, the frame below would hardly come to an end.
  snow.Rate = 1e30f;
  snow.HeadStart = 1e9f;
  snow.Bursts = {{0, INT32_MAX}};
  snow.Life = 1000;
  snow.Play();
  Frame::Run(0.1);
  EXPECT_TRUE(snow.IsShowing());
}

}  // namespace
