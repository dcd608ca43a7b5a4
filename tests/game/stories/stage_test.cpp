/*
 * Gives the stage commands of a story, with their arguments as the words a script would hold, and
 * checks what they do to the scene. A command goes to a controller, which changes objects under
 * "Stage"; the tests then read their places, scales and pictures, or colours captured from the
 * camera. Run waits for a command's end, while Begin lets several overlap, as when an actor is
 * removed during its own move. Finish fails after 400 frames, so a command that hangs shows up as
 * a failed test.
 */
#include "engine/scene/drawing/camera.h"
#include "stories/stage/controller/dog_interaction_camera_controller.h"
#include "stories/stage/controller/dog_interaction_world_controller.h"
#include "stories/stage/controller/emote_controller.h"
#include "stories/stage/controller/yarn_dog_list_controller.h"
#include "stories/stage/stage_words.h"
#include "stories/stage/view/dogs/displayed_dog_view.h"
#include "stories/stage/view/scenery/dog_interaction_world_view.h"
#include "stories/stage/view/scenery/god_ray_view.h"
#include "tests/game/stories/stage_fixture.h"

namespace {

using namespace testing;

// What the camera sees at a point of the stage, with the window.
Color Seen(Vector2 point) {
  const Handle<Camera> camera = Camera::Main();
  const Vector2 share = camera->View().WorldToViewport(point);
  // Viewport shares count y from the bottom, but picture rows count from the top, hence 1 - y. A
  // share of (0.25, 0.25) is read at pixel (27, 144).
  return camera->Capture({108, 192}).At(ToInt(share.x * 108), ToInt((1 - share.y) * 192));
}

TEST(StageWordsTest, WhatCantBeReadIsZero) {
  // With both brackets and the comma in place, each number fails alone: "(abc,2)" keeps its 2.
  // Otherwise the whole point is zero. NaN and 1e99, which is beyond a float, count as unreadable
  // too.
  const std::pair<const char*, Vector2> points[] = {{"(1.5,-2)", {1.5f, -2}},
                                                    {"( 3 , 4e0 )", {3, 4}},
                                                    {"(abc,2)", {0, 2}},
                                                    {"(1,2", {}},
                                                    {"(1)", {}},
                                                    {"(", {}},
                                                    {")1,(", {}},
                                                    {",()", {}},
                                                    {"(NaN,1e99)", {}}};
  for (const auto& [word, point] : points) EXPECT_EQ(StageWords::Point(word), point) << word;
  EXPECT_EQ(StageWords::Colour("ff8000"), (Color{1, 128 / 255.f, 0}));
  // A colour is exactly six hex digits. "#FF800" has six characters, but the # isn't a digit.
  for (const char* word : {"FFF", "#FF8000", "FF800080", "purple", "#FF800"})
    EXPECT_FALSE(StageWords::Colour(word)) << word;
}

TEST_F(StageTest, ADogComesFromTheWingsArrivesHoweverShortItsMoveAndIsHeard) {
  auto& dogs = Get<YarnDogListController>();
  Run(dogs.AddDog("dog001"));
  Run(dogs.AddDog("DOG404"));
  ASSERT_EQ(OnStage("Dogs")->Children().size(), 1);
  const Handle<Object> mack = OnStage("Dogs")->Children()[0];
  EXPECT_THAT(PlaceOf(mack), Near({-5, -2}));

  EXPECT_NEAR(Run(dogs.MoveDog("DOG001", "StepRight", "1")), 0.9, 0.06);
  EXPECT_THAT(PlaceOf(mack), Near({0.5f, -2}));
  // A dog's id also serves as the name of a place. The point lies above the dog's own position at
  // y -2.
  EXPECT_THAT(dogs.GetPositionFromString("DOG001"), FieldsAre(FloatNear(0.5f, 0.2f), AllOf(Gt(-1), Lt(0.5f))));
  // This move is shorter than one frame of 0.05 seconds and must still end exactly on its target.
  Run(dogs.MoveDog("DOG001", "(1,-1)", "0.01"));
  // Neither this move nor the next takes the dog anywhere: one lasts 0 seconds, and the other has
  // the id in small letters, which AddDog accepted but MoveDog doesn't.
  Run(dogs.MoveDog("DOG001", "OnScreenLeft", "0"));
  Run(dogs.MoveDog("dog001", "OnScreenLeft", "1"));
  EXPECT_THAT(PlaceOf(mack), Near({1, -1}));

  dogs.SetAnimationOnDog("DOG001", "Greet");
  dogs.SetAnimationOnDog("DOG001", "Greet");
  EXPECT_THAT(Play("sounds"), HasSubstr("CockerSpaniel/Bark"));

  Run(dogs.ScaleDog("DOG001", "(2,0.5)", "0.2"));
  // A duration that can't be read cancels the scaling, so the size from the call before stays.
  Run(dogs.ScaleDog("DOG001", "(3,3)", "soon"));
  EXPECT_THAT(Vector2(mack->LocalScale()), Near({2, 0.5f}));
}

TEST_F(StageTest, WhatADogOfThePlayerIsGivenToWearIsSavedAndAGuestsIsNot) {
  auto& dogs = Get<YarnDogListController>();
  Dog().SkinNames = {"01", "Hat01", "Neck01"};
  dogs.SetDogSkin("DOG001", "Hat02");  // while he isn't there
  Run(dogs.AddDog("DOG001"));
  // A reference, not a copy, so that each comparison below sees what the dog on the stage wears by
  // then.
  const std::vector<std::string>& shown = dogs.GetDogController("DOG001")->Dog->SkinNames;
  // New pieces go to the end and push out what they replace: Hat02 took the place of Hat01, and
  // "01" is gone once Body01 is on.
  dogs.SetDogSkin("DOG001", "Body01");
  EXPECT_THAT(Dog().SkinNames, AllOf(ElementsAre("Neck01", "Hat02", "Body01"), Eq(shown)));
  // Empty parts and repeats are dropped, which leaves "01" and "Neck02".
  dogs.ReplaceDogSkin("DOG001", "01||Neck02|01");
  EXPECT_THAT(Dog().SkinNames, AllOf(ElementsAre("01", "Neck02"), Eq(shown)));
  dogs.SetSkinDefault("DOG001");
  EXPECT_THAT(Dog().SkinNames, AllOf(ElementsAre("01"), Eq(shown)));

  Run(dogs.AddDog("DOG006"));
  dogs.SetDogSkin("DOG006", "Hat01");
  EXPECT_THAT(dogs.GetDogController("DOG006")->Dog->SkinNames, ElementsAre("01", "Hat01"));
  EXPECT_FALSE(State().DogData.GetDog("DOG006"));
}

TEST_F(StageTest, TheOldestActorOfANameAnswersAndKeepsItsFlip) {
  auto& stage = Get<DogInteractionWorldController>();
  Run(stage.AddSprite("it", "yarnsprites", "Prop_Cake", "(1,-2)", "1", "0.5"));
  Run(stage.AddSprite("it", "dogitems", "treat", "(2,0)", "2", "1"));
  Run(stage.AddSpine("it", "yarnsprites", "emotes", "(0,1)", "1"));
  // Both sprites are called "it", so they are told apart by their order under the parent, the
  // older first.
  const Handle<Object> cake = OnStage("Sprites")->Children()[0], treat = OnStage("Sprites")->Children()[1];
  const Handle<SpriteView> icon = treat->GetInChildren<SpriteView>();
  EXPECT_NEAR(icon->LocalBounds().width * icon->Owner().WorldScale().x, 2, 0.01) << "192 px to a unit";

  stage.FlipSprite("it");
  Run(stage.ScaleSprite("it", "3", "0.2"));
  stage.SetSpriteMaterial("it", "yarnsprites", "Silhouette");
  const TaskRun move = Begin(stage.MoveSprite("it", "(0,0)", "1"));
  Play("frames 5");
  // The first entry of the world matrix is negative when mirrored: the flip made before the
  // scaling to 3 survives it.
  EXPECT_NEAR(cake->Find("Sprite")->World().a, -3, 0.001);
  EXPECT_THAT(cake->GetInChildren<SpriteView>()->Tint, FieldsAre(Lt(0.2f), _, _, 0.5f));
  // Takes away the older sprite in the middle of its move. The move's task must still end, and
  // must not carry on with the treat, which answers to "it" from here on.
  Run(stage.RemoveSprite("it"));
  Finish(move);
  EXPECT_THAT(PlaceOf(treat), Near({2, 0}));
  Run(stage.MoveSprite("it", "(-1,1)", "0.2"));
  EXPECT_THAT(PlaceOf(treat), Near({-1, 1}));

  EXPECT_FALSE(OnStage("Skeletons/it")->IsActive());
  EXPECT_NEAR(Run(stage.AnimateSpine("it", "Heart", "true")), 1.8, 0.06);
  EXPECT_TRUE(OnStage("Skeletons/it")->IsActive());

  Run(stage.AddNPC("it", "VET_calm", "(1,0)", "1"));
  stage.FlipNPC("it");
  Run(stage.SetNPCPose("it", "TOBIN_cross"));
  Run(stage.ScaleNPC("it", "0.5", "0.2"));
  EXPECT_EQ(OnStage("People/it/Face")->Get<SpriteView>()->Picture->Name, "TOBIN_cross_face");
  // Flip and scale outlast the change of pose. The body is mirrored, while the face keeps a
  // positive scale.
  EXPECT_NEAR(OnStage("People/it/Body")->World().a, -0.5, 0.001);
  EXPECT_NEAR(OnStage("People/it/Face")->World().a, 0.5, 0.001);
}

TEST_F(StageTest, NothingThatIsMissingHoldsUpTheStory) {
  auto& stage = Get<DogInteractionWorldController>();
  auto& camera = Get<DogInteractionCameraController>();
  Run(stage.AddSprite("it", "nowhere", "nothing", "(", "big", ""));
  Run(stage.FadeSprite("it", "1", "-1"));
  Run(stage.AddSpine("it", "yarnsprites", "nobody", "DOG404", "1"));
  stage.SetSpineSkin("it", "none");
  Run(stage.AnimateSpine("it", "Dance", "yes"));
  Run(stage.AddNPC("it", "VET_asleep", "(0,0)", "1"));
  // A sum of 0 means that neither task took a single frame, although each was given 5 seconds.
  EXPECT_EQ(Run(stage.ScaleNPC("it", "2", "5")) + Run(stage.FadeLight("purple", "5")), 0);
  Run(Get<EmoteController>().PlayEmote("it", "(0,0)", "Dance", "true", nullptr));
  EXPECT_THAT(OnStage("Emotes")->Children(), IsEmpty());
  Run(camera.SetBackground("zones", "Story_Moon"));
  EXPECT_EQ(OnStage("Background/BackgroundImage")->Get<SpriteView>()->Picture->Name, "Story_Gate");

  Run(stage.AddNPC("vet", "VET_calm", "(0,0)", "1"));
  const TaskRun growing = Begin(stage.ScaleNPC("vet", "2", "100")),
                posing = Begin(stage.SetNPCPose("vet", "CHILD_calm"));
  // The growing would take 100 seconds, so both tasks have to notice that their actor is gone.
  stage.RemoveNPC("vet");
  EXPECT_LT(Finish(growing) + Finish(posing), 1);
}

TEST_F(StageTest, EachEmoteHasItsOwnLoadAndNoneIsWaitedForBeyondOneRound) {
  auto& emotes = Get<EmoteController>();
  int32_t begun = 0;
  const TaskRun once = Begin(emotes.PlayEmote("once", "(1,1)", "Hearts", "false", [&] { ++begun; }));
  const TaskRun looping = Begin(emotes.PlayEmote("loop", "centre", "Heart", "TRUE", [&] { ++begun; }));
  const TaskRun stopped = Begin(emotes.PlayEmote("stop", "(0,0)", "Hearts", "true", [&] { ++begun; }));
  emotes.FlipEmote("loop");
  Play("seconds 0.5");
  EXPECT_EQ(begun, 3);
  // The flip was asked for before another frame had been played, and it still holds once the
  // figure is up.
  EXPECT_NEAR(OnStage("Emotes/loop/Figure")->World().a, -1 / 192., 1e-6);
  emotes.StopEmote("stop");
  EXPECT_LT(Finish(stopped), 0.11);
  // The task of a looping emote ends after a round, but the emote itself stays, as the last check
  // shows.
  EXPECT_LT(Finish(looping), 1.8);
  EXPECT_TRUE(OnStage("Emotes/once"));
  Finish(once);
  Play("seconds 3");
  EXPECT_FALSE(OnStage("Emotes/once"));
  EXPECT_TRUE(OnStage("Emotes/loop"));
}

TEST_F(StageTest, TheCameraNeverShowsTheVoidAndAShakeLeavesAllInItsPlace) {
  auto& camera = Get<DogInteractionCameraController>();
  auto& stage = Get<DogInteractionWorldController>();
  Run(stage.AddSprite("cake", "yarnsprites", "Prop_Cake", "(0,0)", "1", "1"));
  Run(camera.Zoom("(1,1)", "-2", "0.2"));
  EXPECT_EQ(Camera::Main()->Size, 1);
  Run(camera.SetBackground("zones", "Story_Woods"));
  EXPECT_NEAR(OnStage("Background")->WorldScale().y, 1, 0.001) << "fitted to the first view";

  const TaskRun move = Begin(stage.MoveSprite("cake", "(2,-2)", "0.5"));
  const TaskRun shake = Begin(camera.Shake());
  Play("frames 3");
  EXPECT_NE(OnStage("Sprites/cake")->Rotation(), 0);
  EXPECT_NEAR(Finish(shake), 1.85, 0.06);
  Play("frames 2");
  // The move ends while the shake is still going, so the shake must not put the cake back where it
  // stood when the shaking began.
  EXPECT_THAT(PlaceOf(OnStage("Sprites/cake")), Near({2, -2}));
  EXPECT_THAT(PlaceOf(&Camera::Main()->Owner()), Near({1, 1}));

  Run(camera.Zoom("(4,4)", "5", "0"));
  // This background has no green, so green at the point below has to come from the picture
  // covering it.
  Camera::Main()->Background = {1, 0, 1};
  EXPECT_GT(Seen({5, 6}).g, 0.1);
}

TEST_F(StageTest, TheLightFallsOnTheStageAndNotOnTheWindow) {
  const Vector2 sky{0, 4}, blanket{0, -4};
  const Color skyByDay = Seen(sky), blanketByDay = Seen(blanket);
  EXPECT_NEAR(Run(Get<DogInteractionWorldController>().FadeLight("FF8000", "1")), 1, 0.06);
  // The light multiplies the colours: FF8000 keeps red, halves green (128 of 255) and removes
  // blue.
  EXPECT_THAT(Seen(sky), FieldsAre(skyByDay.r, FloatNear(skyByDay.g / 2, 0.01f), 0, _));
  EXPECT_EQ(Seen(blanket), blanketByDay);
}

TEST_F(StageTest, AGodRayOpensAndClosesOnceWhereASceneHoldsOne) {
  // With the stage's light at black, the ray stands out in the brightness, which adds up red at
  // nine points from x -2 to 2.
  Run(Get<DogInteractionWorldController>().FadeLight("000000", "0"));
  const auto brightness = [] {
    float sum = 0;
    for (float x = -2; x <= 2; x += 0.5f) sum += Seen({x, 0}).r;
    return sum;
  };
  const Handle<ShapeMask> mask = Get<GodRayView::Factory>()()->Owner().GetInChildren<ShapeMask>();
  Play("step 250", "seconds 6");
  EXPECT_NEAR(*mask->Cutoff, 0, 0.01);
  const float open = brightness();
  Play("seconds 7");
  EXPECT_EQ(*mask->Cutoff, 1);
  EXPECT_GT(open, brightness() + 0.1);
}

TEST_F(StageTest, TheOlderDogViewShowsARigOrAPictureAndDoesntOvershoot) {
  DisplayedDogView& dog = *Get<DisplayedDogView::Factory>()();
  bool isThere = false;
  dog.SetDog("DOG001", [&] { isThere = true; });
  Play("frames 5");
  EXPECT_TRUE(isThere && dog.Owner().Find("SkeletonAnimation")->IsActive());
  Run(dog.MoveToPosition({3, 0}, 40));
  Run(dog.SetPortrait("Mack_Dog"));
  // Read last, after the move and the change to a picture: the head is 1.5 above the dog's place
  // at (3, 0).
  EXPECT_THAT(dog.GetDogHeadBonePosition(), Near({3, 1.5f}));
}

}  // namespace
