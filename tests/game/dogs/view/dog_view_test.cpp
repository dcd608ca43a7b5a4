/*
 * Drives the views of a single dog in the room, in a window, in a stream and in its crate, with no
 * controller behind them. A test makes a view through the factory or a template, gives it frames
 * to load its rig, then changes the model or plays touches and reads the animation, the pictures
 * in the bubble, the drawing order or the events heard. Events are noted as words in one string
 * that TakeHeard() empties, so a check covers which came, how often and in what order since the
 * last reading.
 */
#include "dogs/model/dog_interaction_manager.h"
#include "dogs/view/dog/dog_view_canvas.h"
#include "dogs/view/dog/dog_view_stream.h"
#include "dogs/view/interfaces/i_dog_view_factory.h"
#include "engine/scene/drawing/sprite_view.h"
#include "livestream/view/live_stream_favorite_popout.h"
#include "tests/game/dogs/view/dog_view_fixture.h"
#include "world/controller/coordinate_calculator.h"
#include "world/model/dog_places.h"
#include "world/model/map_manager.h"
#include "world/view/interfaces/i_camera_dragger.h"

namespace {

using testing::ElementsAre;

class DogViewTest : public DogViewsTest {
 protected:
  DogView& Make() { return dynamic_cast<DogView&>(*Get<IDogViewFactory>().CreateDogView(*Dog)); }
  DogView& Loaded(DogView& view) {
    // The rig loads over a few frames, so a test that needs bones, bubble or touches goes through
    // here first.
    view.SetViewPosition(Seen().Center());
    Play("frames 6");
    return view;
  }
  void Want(DogDesireState desire) {
    Dog->DesireActive = true;
    Dog->SetTutorialForcedDesire(desire);
  }
  void Gain(float loyalty, std::vector<FavoriteMapItem> crit = {}) {
    Get<DogInteractionManager>().OnAffectionAction({*Dog, std::move(crit), loyalty});
  }

  // The pictures in its bubble.
  static std::string Wish(const DogView& view) {
    std::string names;
    // The names are joined, so pictures shown together read as one word, and an empty string means
    // that no wish is shown.
    for (const Object* icon : view.Owner().FindDeep("Cloud")->Children())
      if (icon->IsActive() && icon->Get<Image>()) names += icon->Name;
    return names;
  }
  template <class... Args>
  void Note(Event<Args...>& event, const std::string& name) {
    event.Add(*Dog, [this, name](const auto&...) { Heard += name + " "; });
  }
  std::string TakeHeard() { return std::exchange(Heard, ""); }

  std::string Heard;
};

TEST_F(DogViewTest, PlaysWhatWasAskedForOnceItsRigIsThere) {
  DogView& view = Make();
  Note(view.OnLoadingComplete, "loaded");
  const auto note = [this](DogAnimations) { Heard += "round "; };
  // Asked for before the rig exists: the view has to remember it and play it after loading. With
  // the third argument false, the callback stays silent through this call and the next, which is
  // why "loaded " is heard alone.
  view.SetAnimation(DogAnimations::ItemPlay, false, false, note);
  EXPECT_FALSE(view.SetAnimationFlipped(true));
  EXPECT_FALSE(view.GetBounds());
  Play("seconds 2");
  EXPECT_EQ(view.GetAnimationName(), "Item/Play");
  view.SetAnimation(DogAnimations::ItemPlay, true, false, note);
  Play("seconds 2");
  EXPECT_EQ(TakeHeard(), "loaded ");

  view.SetAnimation(DogAnimations::SitFrontHappy, false, true, note);
  // Waits for the end of the round started above, so the happy animation is heard once before the
  // idle one takes over.
  view.QueueAnimation(DogAnimations::SitFrontIdle);
  Play("seconds 2");
  EXPECT_EQ(TakeHeard(), "round ");
  EXPECT_EQ(view.GetAnimationName(), "Sit_Front/Idle");
}

TEST_F(DogViewTest, FinishesLoadingWithoutItsRig) {
  DogDescription lost = *Dog->Description;
  lost.SpineSkeleton = "Beagle";
  Dog->SetChild(lost);
  DogView& view = Make();
  // The event has to come without a rig too, and just once, or whoever waits for loading would
  // wait on.
  Note(view.OnLoadingComplete, "loaded");
  Loaded(view).DestroySelf();
  EXPECT_EQ(Heard, "loaded ");
  EXPECT_TRUE(Log->Contains(LogLevel::Error, "Beagle from the bundle DOG001"));
  EXPECT_TRUE(Log->Contains(LogLevel::Warning, "Skeleton DataAsset for DOG001 is null!"));
}

TEST_F(DogViewTest, InAWindowASkinReplacesItsLike) {
  auto& view = dynamic_cast<DogViewCanvas&>(*Get<IDogViewFactory>().CreateDogViewCanvas(*Dog));
  EXPECT_EQ(view.GetAnimationName(), "NULL");
  // Starting from "01" and "Hat01", a hat takes the place of a hat and a body that of "01", while
  // a neck piece or collar joins both. Putting on the same hat again doesn't double it.
  const std::pair<const char*, std::vector<std::string>> cases[] = {{"Hat01", {"01", "Hat01"}},
                                                                    {"Hat02", {"01", "Hat02"}},
                                                                    {"Body02", {"Hat01", "Body02"}},
                                                                    {"Neck01", {"01", "Hat01", "Neck01"}},
                                                                    {"Collar1", {"01", "Hat01", "Collar1"}}};
  for (const auto& [skin, worn] : cases) {
    Dog->SkinNames = {"01", "Hat01"};
    view.ChangeSkin(skin, false);
    EXPECT_EQ(Dog->SkinNames, worn) << skin;
  }
  Play("frames 6");
  const auto wearsHat = [&view] {
    Skeleton& rig = *view.SkeletonInstance();
    // Looks at what is drawn rather than at the list of names, so that a changed list without a
    // changed rig is noticed.
    return std::ranges::any_of(rig.Pictures(), [&](const auto& part) { return rig.Data().slots[part.slot] == "Hat"; });
  };
  EXPECT_TRUE(wearsHat());
  // The last case left "01", "Hat01" and "Collar1"; an empty skin with true takes off the hat and
  // the collar and leaves "01".
  view.ChangeSkin("", true);
  EXPECT_THAT(Dog->SkinNames, ElementsAre("01"));
  EXPECT_FALSE(wearsHat());
  view.SetAnimationItem({"TOY_BALL_T0", 1});
  EXPECT_FALSE(view.Owner().Find("Toy"));

  view.SetAnimation(DogAnimations::StandSideHappy, true, false);
  const Vector2 room = Get<ICameraDragger>().WorldToScreenPosition({});
  Touch tap(0);
  Touches::Pass(&view.Owner(), &IClickHandler::OnClick, tap);
  EXPECT_EQ(view.GetAnimationName(), "Greet/Greet");
  Play("seconds 3");
  EXPECT_EQ(view.GetAnimationName(), "Stand_Side/Happy");
  EXPECT_EQ(Get<ICameraDragger>().WorldToScreenPosition({}), room) << "the room behind the window stays";
}

TEST_F(DogViewTest, FollowsItsDogWithTheToyBetweenJawAndNose) {
  Dog->GiveToy({"TOY_BALL_T0", 1}, nullptr);
  Dog->SetCurrentGridPosition({2, 3});
  DogView& view = Make();
  const Vector2 cell = Get<MapManager>().GetWorldPosition(2, 3);
  EXPECT_EQ(Vector2(view.Owner().Position()), cell + Vector2(90, 0));
  // Row 3 gives 2 * 781 = 1562. Half-way, at 3.5, the dog is drawn as if in row 4, 2 * 681 = 1362,
  // so further back. Doubling leaves an odd number free for the toy between the back and the front
  // of the rig.
  EXPECT_EQ(view.SortOrder(), 2 * (1001 + 80 - 300));

  Loaded(view).ForcePlayItemDisplay({"TOY_CHEW_T1", 1});
  Dog->SetGridPosition({2.5f, 3.5f});
  Play("frames 3");
  const SkeletonView& rig = *view.Owner().GetInChildren<SkeletonView>();
  const auto toys = view.Owner().GetAllInChildren<SpriteView>();
  ASSERT_EQ(toys.size(), 1);
  EXPECT_EQ(rig.Order, 2 * (1001 + 80 - 400));
  EXPECT_EQ(toys[0]->Order, rig.Order + 1);
  EXPECT_EQ(rig.FrontOrder, rig.Order + 2);
  EXPECT_LT(Distance(toys[0]->Owner().Position(), view.GetDogHeadBonePosition()), 60);
  Dog->RemoveToy();
  EXPECT_FALSE(toys[0]);

  const std::tuple<Vector2, const char*, int> ways[] = {{{0, 0}, "Stand_Front/Run", 0},
                                                        {{0, 1}, "Stand_Side/Walk", 1},
                                                        {{-1, 0}, "Stand_Side/Walk", -1},
                                                        {{1, 0}, "Stand_Side/Walk", 1},
                                                        {{0, -1}, "Stand_Front/Run", 0}};
  for (const auto& [velocity, animation, side] : ways) {
    Dog->SetVelocity(velocity);
    EXPECT_EQ(view.GetAnimationName(), animation);
    // How far the head is from the middle of the dog, in steps of about 80 units: -1 when it faces
    // left, 1 when it faces right, 0 when neither.
    EXPECT_EQ(RoundToInt((view.GetDogHeadBonePosition().x - view.Owner().Position().x) / 80), side);
  }
}

TEST_F(DogViewTest, ItsStridesKeepStepWithTheWayItMakes) {
  DogView& view = Loaded(Make());
  for (const auto& [cellsASecond, strides] : {std::pair{3.f, 3}, {1.f, 1}}) {
    int32_t made = 0;
    view.SetAnimation(DogAnimations::SitFrontIdle, true, true);
    view.SetAnimation(DogAnimations::StandSideWalk, true, true, [&made](DogAnimations) { ++made; });
    for (int frame = 0; frame < 44; ++frame) {
      Dog->SetVelocity({1, 0});
      // A frame is 0.05 seconds, so 44 of them make 44 * 0.05 * 3 = 6.6 cells or, at one cell a
      // second, 2.2. The rounds played follow the way made, not the time, which is the same in
      // both cases.
      Dog->SetGridPosition(Dog->CurrentPosition() + Vector2{cellsASecond * 0.05f, 0});
      Play("frames 1");
    }
    EXPECT_EQ(made, strides);
  }
}

TEST_F(DogViewTest, TheBubbleShowsAWishUnlessSomethingHoldsItBack) {
  using enum DogDesireState;
  DogView& view = Loaded(Make());
  for (const auto& [desire, picture] : {std::pair{WantsStory, "Story"},
                                        {WantsPetting, "Pet"},
                                        {WantsToy, "Item"},
                                        {WantsGreeting, "Greet"},
                                        {PlayToy, ""},
                                        {CollectLoyalty, "Loyalty"},
                                        {WantsFood, "Food"}}) {
    Want(desire);
    EXPECT_EQ(Wish(view), picture);
  }
  // Each is switched on and off again. The last two ask for the food anew after switching, so a
  // fresh wish must not break through while the dog is held either.
  const std::function<void(bool)> hindrances[] = {
      [&](bool holds) { view.SetHideBubble(holds); }, [&](bool holds) { Dog->DesireActive = !holds; },
      [&](bool holds) { Dog->SetInteractionDisabled(holds); },
      [&](bool holds) { view.SetIsInYarn(holds), Want(WantsFood); },
      [&](bool holds) { holds ? view.FocusDog() : view.UnFocus({}), Want(WantsFood); }};
  for (const auto& hinder : hindrances)
    for (const bool holds : {true, false}) {
      hinder(holds);
      EXPECT_EQ(Wish(view), holds ? "" : "Food") << &hinder - hindrances;
    }

  view.PlayLoyaltyCollectionAnimation(0, 5, 100);
  EXPECT_EQ(Wish(view), "");
  EXPECT_EQ(TextOf(*view.Owner().FindDeep("AffectionUI"), "Loyalty/Title"), "Mack");
  Play("seconds 3");
  Dog->ShouldShowEventFoodDesireDisplay = true;
  EXPECT_EQ(Wish(view), "FoodEventFood");

  view.PlayEmoteAt("Happy_2");
  EXPECT_EQ(Wish(view), "");
  EXPECT_TRUE(IsShown(view.Owner(), "Happy_2") && !IsShown(view.Owner(), "Happy_1"));
  Play("seconds 2.3");
  EXPECT_FALSE(IsShown(view.Owner(), "Happy_2"));
  EXPECT_EQ(Wish(view), "FoodEventFood");

  for (int times = 0; times < 2; ++times) {
    view.PlayEmoteAt("Nothanks");
    Play("seconds 1.3");
  }
  // This is 2.6 seconds after the first emote but 1.3 after the second: a timer left over from the
  // first would have hidden it by now, as one emote is gone after 2.3.
  EXPECT_TRUE(IsShown(view.Owner(), "Nothanks")) << "the second has its own time";
  Play("seconds 1");
  EXPECT_EQ(Wish(view), "FoodEventFood");

  view.PlayEmoteAt("Nothanks");  // a wish that has gone meanwhile leaves no empty bubble
  Dog->DesireActive = false;
  Play("seconds 2.3");
  EXPECT_FALSE(IsShown(view.Owner(), "Bubble"));
}

TEST_F(DogViewTest, ItsHeartBearsItsNameInTheLanguageOfNow) {
  const DogView& view = Loaded(Make());
  for (const auto& [language, name] : {std::pair{"Japanese", "マック"}, {"English", "Mack"}}) {
    Play(std::string("language ") + language, "frames 5");
    EXPECT_EQ(TextOf(*view.Owner().FindDeep("AffectionUI"), "Loyalty/Title"), name);
  }
}

TEST_F(DogViewTest, TellsBodyFromBubbleAndTapsFromStrokes) {
  DogView& view = Loaded(Make());
  Want(DogDesireState::WantsFood);
  Note(view.OnDogClick, "wish");
  Note(view.OnInfoRequested, "info");
  Note(view.OnDogTapUp, "up");
  Note(view.OnDragEvent, "rub");
  Note(view.OnMoveToDogRequested, "move");
  const auto body = [&] { return Vector2(view.Owner().Position()) + Vector2{0, 80}; };
  // Waits before reading the position, since the bubble shifts with the view, and so that the next
  // touch isn't swallowed by the debounce.
  const auto bubble = [&] { return Play("seconds 0.6"), Vector2(view.Owner().FindDeep("Cloud")->Position()); };
  const auto stroke = [&](Vector2 from, Vector2 by) {
    Play("press " + OnScreen(from), "move " + OnScreen(from + by), "release " + OnScreen(from + by));
  };

  Tap(bubble());
  EXPECT_EQ(TakeHeard(), "wish ");
  // One stroke stays near the dog, the other ends 400 units beside it: the drag belongs to the dog
  // until release, and neither turns into a tap that asks for info.
  for (const Vector2 by : {Vector2{0, 50}, Vector2{400, 0}}) {
    Play("seconds 0.6");
    stroke(body(), by);
    EXPECT_THAT(TakeHeard(), testing::MatchesRegex("(rub )+up "));
  }
  stroke(bubble(), {60, 0});
  EXPECT_EQ(TakeHeard(), "");

  view.SetTouchable(false);
  Tap(bubble());
  Tap(body());
  EXPECT_EQ(TakeHeard(), "");
  view.SetTouchable(true);

  for (const float side : {-1.f, 1.f}) {
    view.SetViewPosition(Seen().Center() + Vector2{side * 2000, 0});
    Tap(bubble());
    EXPECT_EQ(TakeHeard(), "move ");
    // The dog is 2000 units off, yet its bubble must wait on screen towards that side, more than a
    // quarter of the width from the middle.
    EXPECT_GT(side * (bubble().x - Seen().Center().x), Seen().width / 4);
  }
  view.SetViewPosition({Seen().MaxX() - 20, Seen().Center().y});  // just in sight: so is its bubble
  Tap(bubble());
  EXPECT_EQ(TakeHeard(), "wish ");

  view.SetViewPosition(Seen().Center());
  Tap(body());
  EXPECT_EQ(TakeHeard(), "up info ");
}

TEST_F(DogViewTest, ShowsWhatItGainsByTheFavouritesHit) {
  DogView& view = Loaded(Make());
  const Object& label = *view.Owner().Find("Head/Crown/Gain");
  Gain(0.005f);
  EXPECT_FALSE(label.Get<ClipPlayer>()->IsPlaying());
  // The text keeps one decimal and drops a zero, so 2 reads "+2" and 12.46 reads "+12.5". The clip
  // goes by the number of favourites hit and stays at the third for higher numbers, as with 5.
  const std::tuple<float, int, const char*, const char*> cases[] = {{0.25f, 0, "+0.2", "Normal"},
                                                                    {2, 1, "+2", "Critical1"},
                                                                    {12.46f, 2, "+12.5", "Critical2"},
                                                                    {0.3f, 5, "+0.3", "Critical3"}};
  for (const auto& [loyalty, favourites, text, clip] : cases) {
    Gain(loyalty, std::vector<FavoriteMapItem>(favourites));
    EXPECT_EQ(TextOf(label, "Value/Line/Text"), text);
    EXPECT_EQ(label.Get<ClipPlayer>()->Playing(), std::string("AffectionValue@Show") + clip);
  }
}

TEST_F(DogViewTest, InAStreamFavouritesPopOutInsteadOfWishesAndGains) {
  DogView& view = Loaded(*Copy("dogViewStream").Get<DogViewStream>());
  Note(view.OnInfoRequested, "info");
  Want(DogDesireState::WantsFood);
  Tap(Seen().Center() + Vector2{0, 80});
  EXPECT_EQ(Heard + Wish(view), "");

  const auto like = [](const char* key, const char* value) {
    return FavoriteMapItem{.FavoriteKey = key, .FavoriteValue = value};
  };
  const Vector2 head = view.GetDogHeadBonePosition();
  Gain(2,
       {like("shape", "Food_Biscuit"), like("flavor", "FLAV_CHICKEN"), like("dog", "DOG002"), like("dog", "NOBODY")});
  EXPECT_FALSE(view.Owner().Find("Head/Crown/Gain")->Get<ClipPlayer>()->IsPlaying());
  const auto degrees = [&] {
    std::vector<int32_t> found;
    view.Owner().Parent()->ForEachInChildren<LiveStreamFavoritePopout>([&](const Component& popout) {
      const Vector2 way = Vector2(popout.Owner().Position()) - head;
      // Degrees from straight up, positive to the left: a popout at (-1, 0) from the head gives
      // atan2(1, 0), about 90. One without a visible icon isn't counted.
      if (IsShown(popout.Owner(), "Icon")) found.push_back(RoundToInt(std::atan2(-way.x, way.y) * 57.3f));
    });
    return found;
  };
  Play("seconds 0.25");
  EXPECT_THAT(degrees(), ElementsAre(90));
  Play("seconds 0.9");
  // Four favourites were reported but three pop out, one after another from left to right.
  EXPECT_THAT(degrees(), ElementsAre(90, 30, -30));
  Play("seconds 1.5");
  EXPECT_FALSE(view.Owner().Parent()->GetInChildren<LiveStreamFavoritePopout>());
}

TEST_F(DogViewTest, TheCrateAsksForItsStoryOnlyInSight) {
  Dog->SetCurrentGridPosition(DogPlaces::CrateCell);
  const Handle<IDogCrateView> view = Get<IDogViewFactory>().CreateDogCrateView(*Dog);
  Object& crate = dynamic_cast<Component&>(*view).Owner();
  Note(view->OnStoryRequested, "story");
  Note(view->OnMoveRequested, "move");
  Play("frames 5");
  EXPECT_TRUE(crate.FindDeep("Face")->Get<SpriteView>()->Picture) << "it looks out";
  EXPECT_EQ(Get<CoordinateCalculator>().WorldToCoordinatePosition(Vector2(crate.Position())),
            (Vector2Int{DogPlaces::CrateCell.x, DogPlaces::CrateCell.y + 1}))
      << "on the cells that are kept free for it";

  const Vector2 middle = Seen().Center();
  // The left edge itself still counts as in sight; one unit further out the tap asks to move there
  // instead.
  const std::pair<Vector2, const char*> cases[] = {
      {middle, "story "}, {{Seen().x, middle.y}, "story "}, {{Seen().x - 1, middle.y}, "move "}, {{9000, 0}, "move "}};
  for (const auto& [place, heard] : cases) {
    crate.SetPosition(place);
    Play("frames 1");
    Tap(crate.FindDeep("Cloud")->Position());
    EXPECT_EQ(TakeHeard(), heard) << place.x;
  }
  crate.SetPosition(middle);
  Tap(middle + Vector2{100, 100});
  view->SetTouchable(false);
  Tap(middle + Vector2{100, 100});
  // Two taps but one story: the second came after touching was switched off.
  EXPECT_EQ(TakeHeard(), "story ");
}

}  // namespace
