/*
 * Paints the figures of the rigs and checks them in two ways: pictures by drawing their SVG and
 * looking at the pixels, skeletons by parsing them and playing their animations. The paths to the
 * rigs are relative, so the tests have to run in the folder that holds assets.
 */
#include "tools/pack/dog_art.h"

#include <gmock/gmock.h>

#include "engine/motion/skeleton.h"
#include "tools/pack/drawing.h"

namespace {

struct Ink {
  bool isThere = false, touchesEdge = false;
};
Ink LookAt(const PaintedPicture& painted) {
  const Drawing drawing(painted.svg);
  const Picture picture = drawing.Draw({}, drawing.Whole());
  Ink ink;
  for (int32_t y = 0; y < picture.Height; ++y)
    for (int32_t x = 0; x < picture.Width; ++x) {
      // Nearly transparent pixels, as smoothing leaves them at an outline, don't count as ink.
      if (picture.At(x, y).a < 0.05f) continue;
      ink.isThere = true;
      if (x == 0 || y == 0 || x + 1 == picture.Width || y + 1 == picture.Height) ink.touchesEdge = true;
    }
  return ink;
}

const PaintedPicture& Find(const PaintedFigure& figure, const std::string& name) {
  // A picture's name begins with its figure's id, as in "id/torso-sturdy.side". It must exist,
  // since the result isn't checked.
  return *std::ranges::find(figure.pictures, figure.id + "/" + name, &PaintedPicture::name);
}

Color MiddleOf(const PaintedPicture& painted) {
  const Drawing drawing(painted.svg);
  return drawing.Draw({}, drawing.Whole()).At(painted.width / 2, painted.height / 2);
}

TEST(DogArt, EveryPictureIsThereAndWhole) {
  for (const char* rig : {"dogs", "cat", "emotes"})
    for (const PaintedFigure& figure : PaintFigures("assets/rigs/" + std::string(rig)))
      for (const PaintedPicture& picture : figure.pictures) {
        const Ink ink = LookAt(picture);
        EXPECT_TRUE(ink.isThere) << picture.name;
        EXPECT_FALSE(ink.touchesEdge) << picture.name << " is cut off: its size in rig.json is too small";
      }
}

// What rig.json refers to by name is there for every figure in every animation.
TEST(DogArt, EveryAnimationShowsAFigure) {
  for (const char* rig : {"dogs", "cat"})
    for (const PaintedFigure& figure : PaintFigures("assets/rigs/" + std::string(rig))) {
      Skeleton skeleton(SkeletonData::Parse(figure.skeleton));
      EXPECT_EQ(skeleton.Data().pictures.size(), figure.pictures.size());
      for (const SkeletonData::Animation& animation : skeleton.Data().animations) {
        skeleton.Play(animation.name);
        skeleton.Update(animation.time / 2);
        EXPECT_GT(skeleton.Pictures().size(), 12) << figure.id << ' ' << animation.name;
        EXPECT_EQ(skeleton.HitPolygon().size() > 2, true) << figure.id << ' ' << animation.name;
      }
    }
}

TEST(DogArt, EveryDogTrotsWithoutSlidingOrRacing) {
  constexpr float Speed = 360, Step = 1 / 240.f;  // three cells a second
  struct : Tracked {
  } counter;
  for (const PaintedFigure& dog : PaintFigures("assets/rigs/dogs"))
    for (const char* paw : {"PawL", "PawR", "FootL", "FootR"}) {
      Skeleton skeleton(SkeletonData::Parse(dog.skeleton));
      skeleton.Play("Stand_Side/Idle");
      // The height of the paw in a standing dog serves as the floor; y grows upwards, so a lifted
      // paw has a larger one.
      const float ground = skeleton.Bone(paw)->ty;
      int strides = 0;
      skeleton.Play("Stand_Side/Walk", Repeat::Loop, Transition::Immediate).OnComplete.Add(counter, [&] { ++strides; });
      skeleton.SetGroundSpeed(Speed);

      float landedAt = 0, slide = 0, timeDown = 0;
      bool wasDown = false;
      // The step stands in the loop's head so that "continue" can't skip it and time and skeleton
      // stay together.
      for (float time = 0; time < 4; time += Step, skeleton.Update(Step)) {
        const Affine place = *skeleton.Bone(paw);
        const bool isDown = place.ty < ground + 0.5f;
        // A paw that stands moves against the body at Speed. After 0.1 seconds tx has grown by 36,
        // and taking 360 * 0.1 away gives the same place again; whatever is left over is sliding.
        const float onFloor = place.tx - Speed * time;
        // The place is taken anew until the first step on the floor, and from then on kept until
        // the paw has been lifted.
        if (!std::exchange(wasDown, isDown)) landedAt = onFloor;
        if (!isDown) continue;
        slide = std::max(slide, std::abs(onFloor - landedAt));
        timeDown += Step;
      }
      EXPECT_LT(slide, 3) << dog.id << ' ' << paw;
      // A paw that never came down wouldn't slide either, so it must stand for more than one of
      // the four seconds.
      EXPECT_GT(timeDown, 1) << dog.id << ' ' << paw;
      EXPECT_LE(strides, 9) << dog.id;
    }
}

TEST(DogArt, EachDogHasItsOwnColoursMarkingsAndClothes) {
  const std::vector<PaintedFigure> dogs = PaintFigures("assets/rigs/dogs");
  // Both are picked by their position, so the order of the dogs matters here.
  const PaintedFigure &mack = dogs[0], &bagel = dogs[5];
  const auto near = [](Color a, Color b) {
    // The three differences together stay below 0.03, which is less than eight steps of 255.
    return std::abs(a.r - b.r) + std::abs(a.g - b.g) + std::abs(a.b - b.b) < 0.03f;
  };
  EXPECT_TRUE(near(MiddleOf(Find(mack, "torso-sturdy.side")), Color::FromHex("D98F49")));
  EXPECT_TRUE(near(MiddleOf(Find(bagel, "torso-sturdy.side")), Color::FromHex("4E423E")));  // his saddle
  // The same torso with a jumper on it: the coat's colour must be covered in the middle.
  EXPECT_FALSE(near(MiddleOf(Find(mack, "jumper-stripes@torso-sturdy.side")), Color::FromHex("D98F49")));
}

}  // namespace
