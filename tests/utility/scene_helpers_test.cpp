/*
 * Tries out the helpers around scene objects: triggers, searches by name, rectangles and canvases,
 * cameras, sorting, animation bridges, colours and textures. Most tests build a small tree of
 * objects in an empty scene, call a helper and compare positions worked out by hand. The rectangle
 * tests share a screen of 400 by 200 with a panel in it. Two groups at the end need no scene:
 * colours compare plain values, and textures are read back as rows of letters.
 */
#include <gmock/gmock.h>

#include "engine/core/log/log.h"
#include "engine/draw/asset_source.h"
#include "engine/motion/motion_components.h"
#include "engine/scene/drawing/sprite_view.h"
#include "engine/scene/files/scene_files.h"
#include "engine/scene/touch/touch.h"
#include "engine/scene/touch/touch_box.h"
#include "tests/draw/letters.h"
#include "tests/scene/scene_fixture.h"
#include "utility/scene/animation_event_bridge.h"
#include "utility/scene/animation_particle_bridge.h"
#include "utility/scene/camera_extensions.h"
#include "utility/scene/canvas_extensions.h"
#include "utility/scene/event_trigger.h"
#include "utility/scene/game_object_extension.h"
#include "utility/scene/game_object_sorter.h"
#include "utility/scene/rect_transform_extensions.h"
#include "utility/scene/rect_transform_position_extensions.h"
#include "utility/scene/texture_extensions.h"
#include "utility/scene/utility_components.h"
#include "utility/values/color_extensions.h"

namespace {

using GameObjectExtension::SearchForNamedChild;
using testing::ElementsAre;

// Compares x and y to within a hundredth and leaves out z, so it takes two- and three-dimensional
// vectors alike.
MATCHER_P2(IsAt, x, y, "") { return std::abs(arg.x - x) < 1e-2 && std::abs(arg.y - y) < 1e-2; }

class SceneHelpers : public SceneTest {
 protected:
  // Entered while the fixture is being constructed, so derived fixtures can create objects in it
  // from their own member initializers.
  Scene& scene = Enter("Garden", [](Scene&) {});
};

TEST_F(SceneHelpers, TriggersHearOfTheirOwnEventsInOrder) {
  Object& card = Object::Create("card", scene);
  EventTrigger& trigger = card.Add<EventTrigger>();
  std::string heard;
  trigger.AddTrigger(EventTriggerType::PointerDown, [&](Touch&) { heard += "a"; });
  trigger.AddTrigger(EventTriggerType::PointerClick, [&](Touch&) { heard += "c"; });
  // Added after the click trigger on purpose: the two for PointerDown must run in the order they
  // were added, without the click between them. The release has no trigger and leaves no letter.
  trigger.AddTrigger(EventTriggerType::PointerDown, [&](Touch&) { heard += "b"; });
  RunFrames();
  Touch touch;
  Touches::Pass(&card, &IPressHandler::OnPress, touch);
  Touches::Pass(&card, &IPressHandler::OnRelease, touch);
  EXPECT_EQ(heard, "ab");
  Touches::Pass(&card, &IClickHandler::OnClick, touch);
  EXPECT_EQ(heard, "abc");
}

TEST_F(SceneHelpers, FindChildrenByPathOrAtAnyDepth) {
  Object& window = Object::Create("window", scene);
  Object& panel = Object::Create("A", window);
  Object& inner = Object::Create("B", panel);
  // Shares its name with the inner one. A bare name looks among the direct children and finds this
  // one; with true the search goes down into A first and finds the inner one.
  Object& outer = Object::Create("B", window);
  // Only this B has a SpriteView, so the typed search for A/B comes back empty although the object
  // exists, just as it does for the unknown C.
  outer.Add<SpriteView>();
  EXPECT_EQ(SearchForNamedChild(window, "B").Get(), &outer);
  EXPECT_EQ(SearchForNamedChild(window, "A/B").Get(), &inner);
  EXPECT_EQ(SearchForNamedChild(window, "B", true).Get(), &inner);
  EXPECT_TRUE(SearchForNamedChild<SpriteView>(window, "B"));
  EXPECT_FALSE(SearchForNamedChild<SpriteView>(window, "A/B"));
  EXPECT_FALSE(SearchForNamedChild<SpriteView>(window, "C"));
}

class RectHelpers : public SceneHelpers {
 protected:
  // Runs after both rectangles exist. The screen is centred on the origin, so its edges lie at
  // -200 and 200 across and at -100 and 100 upwards.
  RectHelpers() { screen.SetOwnSize(Vector2{400, 200}); }

  RectTransform& Add(const std::string& name, Object& parent) {
    return Object::Create(name, parent).Add<RectTransform>();
  }

  RectTransform& screen = Object::Create("screen", scene).Add<RectTransform>();
  // Must stay below screen, since members are initialized in the order of declaration and this one
  // needs its owner.
  RectTransform& panel = Add("panel", screen.Owner());
};

TEST_F(RectHelpers, HangAPanelOnItsParentsEdges) {
  using namespace RectTransformPositionExtensions;
  panel.SetOffsets({1, 2}, {3, 40});
  // Sets the left and right offsets to 5 and -6 and keeps the vertical 2 and 40.
  ExpandRectMiddle(panel, 5, -6);
  EXPECT_THAT(panel.OffsetMin(), IsAt(5, 2));
  EXPECT_THAT(panel.OffsetMax(), IsAt(-6, 40));

  // Left is -200 + 10, right is 200 - 30, the top is 100 - 20 = 80, and a height of 50 puts the
  // bottom at 30.
  ExpandRectTop(panel, 10, 20, -30, 50);
  EXPECT_THAT(panel.WorldCorners()[0], IsAt(-190, 30));
  EXPECT_THAT(panel.WorldCorners()[2], IsAt(170, 80));
  ExpandRectBottom(panel, 10, 50, -30);
  EXPECT_THAT(panel.WorldCorners()[2], IsAt(170, 100)) << "at the top too";

  // The left edge moves to -200 + 400 = 200, where the screen ends, while the bottom stays at
  // -100.
  ExpandRectFull(panel, 0, 400, 0, 400);
  EXPECT_THAT(panel.WorldCorners()[0], IsAt(200, -100)) << "beside the screen";
  EXPECT_EQ(ExpandRectFull(panel).Size(), screen.Size());
  // The call also flattens the scale in z, which matters for touches on what lies inside the
  // panel.
  EXPECT_EQ(panel.Owner().LocalScale(), (Vector3{1, 1, 0}));
}

// The flat scale has no inverse in three dimensions.
TEST_F(RectHelpers, LeaveWhatLiesInAPanelToBeTouched) {
  RectTransformPositionExtensions::ExpandRectFull(panel);
  Object& button = Object::Create("button", panel.Owner());
  button.SetPosition(Vector2{50, 60});
  // Around the position (50, 60) this covers 40 to 60 across and 50 to 70 upwards: (55, 65) hits,
  // while (65, 65) misses by 5.
  button.Add<TouchBox>().Area = {-10, -10, 20, 20};
  RunFrames();
  EXPECT_EQ(Touches::Find({55, 65}).Get(), &button);
  EXPECT_FALSE(Touches::Find({65, 65}));
}

TEST_F(RectHelpers, FindOrBuildAPanel) {
  using RectTransformExtensions::FindOrBuildPanel;
  // An object of the right name but without a RectTransform is not taken; a new one is built
  // beside it. The three children are the panel, this object and the new list, which the second
  // call finds again.
  Object::Create("list", screen.Owner());
  RectTransform& list = FindOrBuildPanel(screen.Owner(), "list");
  EXPECT_EQ(screen.Owner().Children().size(), 3u) << "the other has no rectangle";
  EXPECT_EQ(&FindOrBuildPanel(screen.Owner(), "list"), &list);
}

TEST_F(RectHelpers, MoveARectangleToAnother) {
  RectTransform& far = Add("far", Object::Create("group", screen.Owner()));
  // The shifted group gives the two rectangles different parents, and the panel is anchored to a
  // corner below, so copying the anchored position would not be enough.
  far.Owner().Parent()->SetLocalPosition(Vector2{70, 10});
  panel.SetAnchors({0, 0}, {0, 0});
  panel.SetAnchoredPosition(RectTransformExtensions::TransformAnchoredPositionOnSameCanvas(panel, far));
  EXPECT_THAT(panel.Owner().Position(), IsAt(far.Owner().Position().x, far.Owner().Position().y));

  // The anchors are shares of 1080 by 1920, not of the 400 by 200 parent: 108 / 1080 and 192 /
  // 1920 give 0.1, and (108 + 540) / 1080 and (192 + 960) / 1920 give 0.6.
  RectTransformExtensions::Resize(panel, {108, 192, 540, 960});
  EXPECT_THAT(panel.AnchorMin(), IsAt(0.1f, 0.1f));
  EXPECT_THAT(panel.AnchorMax(), IsAt(0.6f, 0.6f));
}

TEST_F(SceneHelpers, KeepAPlaceOnTheWayBetweenCanvases) {
  Object& eye = Object::Create("eye", scene);
  // Size is half the visible height: 960 units are shown for a canvas 1920 high, which halves
  // everything on it.
  eye.Add<Camera>().Size = 480;
  eye.SetLocalPosition(Vector2{3000, 70});
  const auto addCanvas = [&](const std::string& name, Canvas::Kind kind) -> Canvas& {
    auto canvas = std::make_unique<Canvas>();
    canvas->Type = kind;
    // Taken before the move, because the unique_ptr is empty afterwards.
    Canvas& added = *canvas;
    Object::Create(name, scene).Add(std::move(canvas), Component::Hooks::Of<Canvas>());
    return added;
  };
  Canvas& overlay = addCanvas("overlay", Canvas::Kind::Overlay);
  Canvas& ui = addCanvas("ui", Canvas::Kind::Camera);
  RunFrames();
  auto& coin = Object::Create("coin", overlay.Owner()).Add<RectTransform>();
  coin.SetAnchoredPosition({300, -200});

  const Vector3 place = coin.Owner().Position();
  // From the eye at (3000, 70) the coin lies half of (300, -200) away: 3000 + 150 and 70 - 100.
  EXPECT_THAT(place, IsAt(3150, -30)) << "half as large as the screen";
  // Both canvases follow the same camera here, so the place in the world does not change.
  EXPECT_EQ(RectTransformExtensions::TransformPositionToOtherCanvas(coin, overlay, ui), place);
  EXPECT_THAT(
      RectTransformExtensions::GetPositionOnOtherCanvas(coin, *overlay.Owner().GetRect(), *ui.Owner().GetRect()),
      IsAt(300, -200));
  EXPECT_THAT(CanvasExtensions::WorldPointToCanvasPoint(ui, place), IsAt(300, -200));
  // The canvas's own factor of a half is taken out again, which leaves the scale of the coin
  // alone.
  EXPECT_THAT(RectTransformExtensions::CanvaslessLossyScale(coin), IsAt(1, 1));
  const Rect seen = RectTransformExtensions::ToScreenSpaceRect(coin);
  EXPECT_THAT(seen.Center(), IsAt(3150, -30));
  EXPECT_FLOAT_EQ(seen.width, 50);

  coin.SetAnchoredPosition({9000, -200});
  // With true the position is held at the edge of the canvas: half of 1080 is 540. The -200 lies
  // within and stays.
  EXPECT_THAT(CanvasExtensions::GetPositionOnCanvas(coin.Owner(), ui, true), IsAt(540, -200));

  Object& otherEye = Object::Create("other eye", scene);
  Camera& camera = otherEye.Add<Camera>();
  // The first camera has to remain the main one for the overlay, while the ui canvas gets this
  // one. It stands at the origin at full size, so places in the world equal those on the canvas.
  camera.IsMain = false;
  ui.SetCamera(&camera);
  coin.SetAnchoredPosition({300, -200});
  EXPECT_THAT(RectTransformExtensions::TransformPositionToOtherCanvas(coin, overlay, ui), IsAt(300, -200));
}

TEST_F(SceneHelpers, TellWhatACameraShows) {
  Object& eye = Object::Create("eye", scene);
  Camera& camera = eye.Add<Camera>();
  eye.SetLocalPosition({10, 20, -5});
  // The camera's place is the centre of what it shows, so half the width and height are taken off
  // to get the corner; its depth of -5 has no effect.
  EXPECT_EQ(CameraExtensions::OrthographicBounds(&camera), (Rect{10 - 540, 20 - 960, 1080, 1920}));
  const LogRecorder log;
  EXPECT_EQ(CameraExtensions::OrthographicBounds(nullptr), Rect());
  EXPECT_TRUE(log.Contains(LogLevel::Warning, "The camera is null"));
}

TEST_F(SceneHelpers, SortThingsByTheirOrder) {
  struct Thing : Component, ISortableGameObject {
    int32_t order = 0;
    int32_t SortOrder() const override { return order; }
    Object& Transform() const override { return Owner(); }
  };
  std::vector<Handle<Thing>> things;
  for (const int32_t order : {5, 1, 5, 0}) {
    things.push_back(&Object::Create("thing", scene).Add<Thing>());
    things.back()->order = order;
  }
  GameObjectSorter::Sort(things);
  std::vector<int32_t> places;
  for (const auto& thing : things) places.push_back(thing->Owner().SiblingIndex());
  // By order the things come out as 0, 1, 5, 5, and the two fives keep their sequence as places 2
  // and 3. The places are listed in the order of creation, since the vector itself is not
  // rearranged.
  EXPECT_THAT(places, ElementsAre(2, 1, 3, 0));
}

// Serves a single template from memory and has nothing for other names. The FiredEvent text in it
// names a component, a method and an index into ParticleSystems, which counts from zero, so 1
// means Hearts.
class GiftFile : public AssetSource {
 public:
  SharedBytes GetFile(std::string_view, std::string_view name) override {
    if (name != "templates/gift.xml") return {};
    return std::make_shared<const std::string>(R"xml(
      <object name="Gift">
        <AnimationParticleBridge ParticleSystems="Dust, Hearts"/>
        <AnimationEventBridge FiredEvent="AnimationParticleBridge.PlaySystem(1)"/>
        <object name="Dust"><ParticleView/></object>
        <object name="Hearts"><ParticleView/></object>
      </object>)xml");
  }
  std::shared_ptr<const Sprite> GetSprite(std::string_view, std::string_view) override { return nullptr; }
  void LoadFile(std::string_view, std::string_view, Callback<SharedBytes>) override {}
  void LoadSprite(std::string_view, std::string_view, Callback<std::shared_ptr<const Sprite>>) override {}
};

TEST_F(SceneHelpers, BridgesLetClipsPlayEffectsAndFireActions) {
  // Both calls come before the template is built, because its XML refers to these components by
  // name.
  AddMotionComponents();
  AddUtilityComponents();
  GiftFile assets;
  const Object& gift = SceneFiles(assets).BuildTemplate("gift", Object::Create("room", scene));
  const auto isComing = [&](std::string_view name) { return gift.Find(name)->Get<ParticleView>()->IsComing(); };
  // Runs the whole chain: the event bridge calls PlaySystem(1) on the particle bridge, which
  // starts Hearts and leaves Dust alone.
  gift.Get<AnimationEventBridge>()->FireEvent();
  EXPECT_TRUE(isComing("Hearts"));
  EXPECT_FALSE(isComing("Dust"));
  gift.Get<AnimationParticleBridge>()->StopSystem(1);
  EXPECT_FALSE(isComing("Hearts"));
  EXPECT_THROW(gift.Get<AnimationParticleBridge>()->PlaySystem(2), OutOfRangeError);
  AnimationEventBridge().FireEvent();  // without actions
}

TEST(ColorExtensions, ComparesTo256Parts) {
  const Color gray{0.5f, 0.5f, 0.5f, 1};
  // Times 256, 0.5 is 128 and 0.501 is 128.26, which rounds to 128 as well; 0.503 is 128.77 and
  // rounds to 129. Alpha is compared too.
  EXPECT_TRUE(ColorExtensions::IsApproximately(gray, {0.501f, 0.5f, 0.5f, 1}));
  EXPECT_FALSE(ColorExtensions::IsApproximately(gray, {0.503f, 0.5f, 0.5f, 1}));
  EXPECT_FALSE(ColorExtensions::IsApproximately(gray, gray.WithAlpha(0.9f)));
  EXPECT_TRUE(ColorExtensions::IsApproximately({0.5f / 256, 0, 0, 1}, {0, 0, 0, 1})) << "a half goes to the even side";
}

class TextureExtensionsTest : public DrawTest {};

TEST_F(TextureExtensionsTest, CopiesInAnotherSize) {
  const auto texture = std::make_shared<Texture>(PictureOf({"rg", "b."}));
  const auto rowsOf = [](const Texture& copy) { return RowsOf(copy.Read(0, 0, copy.Width(), copy.Height())); };
  // Twice the size turns a letter into a block of two by two without blending colours at the
  // borders.
  EXPECT_EQ(rowsOf(*TextureExtensions::CopyAndScale(texture, 4 * Unit, 4 * Unit)),
            (Rows{"rrgg", "rrgg", "bb..", "bb.."}));
  // The area starts one Unit to the right in the top row, so it holds just the g, which is then
  // stretched to double width.
  EXPECT_EQ(rowsOf(*TextureExtensions::CopyAndScaleArea(texture, 2 * Unit, Unit, {Unit, 0, Unit, Unit})), (Rows{"gg"}));
}

}  // namespace
