/*
 * Plays scenes in a loaded game and checks where dogs walk, stand and sit. The fixture loads two
 * saves and forces a wish on the current dogs; a test then places dogs directly through their
 * models, orders walks through their controllers and lets frames pass until a dog idles. Results
 * are read from the model's cell and seat, the map's blocked cells and the view's position, since
 * a dog may be right in one and wrong in another.
 */
#include <set>

#include "dogs/controller/behaviours/dog_anticipation_behaviour.h"
#include "dogs/controller/behaviours/dog_idle_behaviour.h"
#include "dogs/controller/life/dragged_item_manager.h"
#include "tests/game/dogs/dog_life_fixture.h"
#include "world/controller/furniture/map_furniture_controller.h"
#include "world/model/dog_places.h"
#include "world/view/furniture/furniture_item_view.h"

namespace {

using testing::IsEmpty;

constexpr std::string_view Mack = "DOG001", Leo = "DOG002", Babs = "DOG005", Moss = "DOG007";
constexpr int32_t Sofa = 4, MacksBed = 8, Basket = 14;  // in furnished.json

class DogWalks : public DogLifeTest {
 protected:
  DogWalks() {
    LoadGame("furnished");
    LoadGame("dogs");
    // Created after both loads, so that Warnings() in the tests is about what they do, not about
    // loading.
    Log.emplace();
    for (const auto& dog : Get<DogListController>().CurrentDogs)
      dog->Dog().SetTutorialForcedDesire(DogDesireState::WantsFood);  // so they stay
  }

  static std::shared_ptr<FurnitureLocation> Piece(int32_t instanceID) {
    // Stays null if no such piece is found. The lambda writes to this local by reference, so the
    // lookup has to call back before it returns.
    std::shared_ptr<FurnitureLocation> piece;
    Get<MapManager>().GetFurnitureByInstanceID(instanceID, [&](const auto& found) { piece = found; });
    return piece;
  }
  static bool IsShownOn(std::string_view id, int32_t instanceID, int32_t spot) {
    const auto seats = Get<MapFurnitureController>().GetFurnitureView(*Piece(instanceID))->DogSpots();
    // The model must name the piece and the view must be within one world unit of the seat, so a
    // seat taken without the dog being moved there doesn't pass.
    return Dog(id).FurnitureInstanceID == instanceID &&
           Distance(ViewOf(id).Owner().Position(), seats.at(spot)->Position()) < 1;
  }
  static bool IsOnOpenFloor(const DogModel& dog) {
    return !dog.IsOnFurniture() &&
           !Get<MapManager>().IsBlockedCell(dog.CurrentGridPosition(), BlockingLevel::Furniture);
  }
  bool Settles(std::string_view id) {
    return PlayUntil([id] { return Does<DogIdleBehaviour>(id); }, 20);
  }
  Callback<> CountEnd() {
    return [this] { ++Ends; };
  }

  int Ends = 0;
};

TEST_F(DogWalks, OfTwoDogsOnOneCellOneMakesRoom) {
  const Vector2Int cell = Get<MapManager>().GetFreeCells(BlockingLevel::Furniture).at(100);
  for (const std::string_view id : {Mack, Leo}) Dog(id).SetGridPosition({float(cell.x), float(cell.y)});
  Play("step 100", "frames 3");
  ASSERT_TRUE(Settles(Leo));
  EXPECT_EQ(Dog(Mack).CurrentGridPosition(), cell);
  EXPECT_NE(Dog(Leo).CurrentGridPosition(), cell);
}

// Shut in by plants, on one free cell; then the whole room is full.
TEST_F(DogWalks, TwoDogsInAClosedGapPartAndInAFullRoomTheyRest) {
  const Vector2Int gap = Get<MapManager>().GetFreeCells(BlockingLevel::Furniture).at(100);
  // Plants the free cells within reach of the gap, counting a diagonal as one step, but not the
  // gap itself. With the gap at (10, 10) and a reach of 1, (11, 9) gives max(1, 1) = 1 and is
  // planted, while (12, 10) gives 2 and stays free.
  const auto fill = [&](int32_t reach) {
    for (const Vector2Int cell : Get<MapManager>().GetFreeCells(BlockingLevel::Furniture))
      if (cell != gap && std::max(std::abs(cell.x - gap.x), std::abs(cell.y - gap.y)) <= reach)
        Get<MapManager>().AddFurnitureAtLocation({}, "Special_PlantFig1x1", cell);
  };
  const auto meet = [&] {
    for (const std::string_view id : {Mack, Leo}) Dog(id).SetGridPosition({float(gap.x), float(gap.y)});
    Play("seconds 1");
  };
  fill(1);
  meet();
  EXPECT_NE(Dog(Leo).CurrentGridPosition(), Dog(Mack).CurrentGridPosition());
  for (const std::string_view id : {Mack, Leo}) EXPECT_TRUE(IsOnOpenFloor(Dog(id))) << id;

  fill(99);
  meet();
  const auto rest = ControllerOf(Leo).Behaviour();
  Play("seconds 1");
  // The same object, not just the same type: a dog that kept trying to leave would get a new
  // behaviour again and again.
  EXPECT_EQ(ControllerOf(Leo).Behaviour(), rest);
  EXPECT_THAT(Warnings(), IsEmpty());
}

TEST_F(DogWalks, ADogGoesAroundFurnitureAtAnEvenPaceAlsoAfterATreatHasStoppedIt) {
  DogModel& moss = Dog(Moss);  // at (6, 5); the bed covers (7, 7) to (10, 8)
  moss.SetGridPosition({8, 6});
  std::vector<float> steps;
  moss.OnCurrentPositionChanged.Add(*this, [&](Vector2 from, Vector2 to, auto, int32_t) {
    // Adds up both axes to get the way made, also where a frame turns a corner: 0.03 along x and
    // 0.025 along y count as 0.055, while the straight distance would be 0.039.
    steps.push_back(std::abs(to.x - from.x) + std::abs(to.y - from.y));
    EXPECT_TRUE(IsOnOpenFloor(moss));
  });
  ControllerOf(Moss).WalkToCoord({8, 10});
  Play("seconds 0.9");
  Get<DraggedItemManager>().DragItem({"TOY_BALL_T0", 1}, ViewOf(Moss).GetInteractPos());
  ASSERT_TRUE(Does<DogAnticipationBehaviour>(Moss));
  EXPECT_EQ(ViewOf(Moss).GetAnimationName(), "Stand_Front/Idle") << "it has a toy, and doesn't walk on the spot";
  Play("seconds 0.5");
  Get<DraggedItemManager>().CancelDrag();

  ASSERT_TRUE(Settles(Moss));
  // Cancelling the drag gave no new order, so arriving here shows that the broken-off walk was
  // taken up again.
  EXPECT_EQ(moss.CurrentPosition(), (Vector2{8, 10}));
  EXPECT_EQ(moss.Velocity(), Vector2());
  // The last step covers just what is left to the goal and may be shorter than the pace.
  steps.pop_back();
  EXPECT_THAT(steps, testing::Each(testing::FloatNear(0.055f, 0.02f)));
}

TEST_F(DogWalks, EveryWalkCallsBackOnceHoweverItEnds) {
  DogController& moss = ControllerOf(Moss);
  // This order and the next call back before they return: Ends is 2 though no frame has run. The
  // sofa's seat is taken, and (99, 99) can't be reached.
  moss.WalkToFurniture(Piece(Sofa), 0, CountEnd());  // Leo's
  moss.WalkToCoord({99, 99}, CountEnd());
  EXPECT_EQ(Ends, 2);
  moss.WalkToCoord(moss.Dog().CurrentGridPosition(), CountEnd());
  ASSERT_TRUE(Settles(Moss));

  Dog(Mack).SetGridPosition(Dog(Mack).CurrentPosition());  // at the entrance of his bed
  ControllerOf(Mack).WalkToFurniture(Piece(MacksBed), 0, CountEnd());
  Play("frames 2");
  EXPECT_TRUE(IsShownOn(Mack, MacksBed, 0));
  Dog(Mack).SetGridPosition({1, 6});  // the free cell beside the basket
  ControllerOf(Mack).WalkToFurniture(Piece(Basket), 0, CountEnd());
  Dog(Babs).SetGridPosition({1, 6});
  ControllerOf(Babs).WalkToFurniture(Piece(Basket), 0, CountEnd());
  ASSERT_TRUE(Settles(Mack) && Settles(Babs));
  EXPECT_TRUE(IsShownOn(Mack, Basket, 0));
  EXPECT_TRUE(IsOnOpenFloor(Dog(Babs)));
  // Two orders answered at once, the walk on the spot, Mack's bed and two walks to the basket, of
  // which Babs's ends without a seat: 2 + 1 + 1 + 2 = 6.
  EXPECT_EQ(Ends, 6);
  EXPECT_THAT(Warnings(), IsEmpty());

  for (const Vector2Int cell : Get<MapManager>().GetFreeCells(BlockingLevel::Furniture))
    Get<MapManager>().AddFurnitureAtLocation({}, "Special_PlantFig1x1", cell);
  moss.WalkToCoord({3, 9}, CountEnd());
  EXPECT_EQ(Ends, 7) << "there is no free cell";
}

TEST_F(DogWalks, ADogHopsDownAndUp) {
  const Object& figure = *ViewOf(Leo).Owner().Find("DogSkeletonAnimation");
  Vector2 last = figure.Position();
  ControllerOf(Leo).WalkToFurniture(Piece(Basket), 0);
  for (int frame = 0; frame < 400; ++frame) {
    Player->RunFrame();
    // std::exchange hands back the position of the frame before and stores the present one, so
    // this compares neighbouring frames.
    ASSERT_LT(Distance(std::exchange(last, figure.Position()), figure.Position()), 40) << frame;
  }
  EXPECT_TRUE(IsShownOn(Leo, Basket, 0));
  // An offset left over from the hop would show the dog beside its seat, which IsShownOn() misses
  // as it looks at the parent's position.
  EXPECT_EQ(figure.LocalPosition(), Vector3());
}

TEST_F(DogWalks, ADogKeepsItsSeatUntilThePieceIsTakenAway) {
  EXPECT_TRUE(IsShownOn(Mack, MacksBed, 0)) << "not on the rug below";
  EXPECT_TRUE(IsShownOn(Leo, Sofa, 0));

  ControllerOf(Moss).WalkToFurniture(Piece(Basket), 0);
  // Long enough for Moss to set out but not to arrive, so the basket disappears as a goal and not
  // as a seat.
  Play("seconds 0.2");
  Get<MapManager>().RemoveFurnitureByInstanceID({}, Basket);
  Get<MapManager>().RemoveFurnitureByInstanceID({}, MacksBed);
  Piece(Sofa)->ChangePosition({3, 12});
  ASSERT_TRUE(Settles(Moss));
  for (const auto id : {Mack, Leo, Moss}) {
    EXPECT_TRUE(IsOnOpenFloor(Dog(id))) << id;
    EXPECT_LT(Distance(ViewOf(id).Owner().Position(), Get<MapManager>().GetWorldPosition(Dog(id).CurrentPosition())),
              100)
        << id;
  }

  Dog(Babs).SetGridPosition({9, 5});  // behind the desk
  // From here to the two checks no frame runs, so the calls themselves must bring Babs out of the
  // plant's cell and to one in sight.
  Get<DogListController>().EnableInteractions(false);
  Get<MapManager>().AddFurnitureAtLocation({}, "Special_PlantFig1x1", Dog(Babs).CurrentGridPosition());
  Get<DogListController>().EnableInteractions(true);
  EXPECT_TRUE(IsOnOpenFloor(Dog(Babs)));
  EXPECT_FALSE(Get<DogPlaces>().IsHiddenCell(Dog(Babs).CurrentGridPosition()));

  Dog(Babs).SetTutorialForcedDesire(DogDesireState::WantsPetting);  // so she would wait there for good
  Dog(Babs).SetGridPosition({9, 5});
  Play("seconds 5");
  EXPECT_FALSE(Get<DogPlaces>().IsHiddenCell(Dog(Babs).CurrentGridPosition()));
  EXPECT_THAT(Warnings(), IsEmpty());
}

TEST_F(DogWalks, WhoeverLooksForAPlaceLeavesRoomForTheOthersBubbles) {
  const auto isCrowded = [](Vector2Int cell, std::string_view id) {
    const Vector2 place = Get<MapManager>().GetWorldPosition(cell.x, cell.y);
    return std::ranges::any_of(Get<DogListController>().CurrentDogs, [&](const auto& other) {
      return other->ID() != id &&
             Distance(Get<MapManager>().GetWorldPosition(other->Dog().CurrentPosition()), place) < 150;
    });
  };
  for (int i = 0; i < 50; ++i)
    Get<DogPlaces>().GetFreeSpot([&](Vector2Int cell) { EXPECT_FALSE(isCrowded(cell, "")); });
  Dog(Babs).SetCurrentPosition(Dog(Moss).CurrentPosition());
  EXPECT_FALSE(isCrowded(Get<DogPlaces>().FindRoomFor(Dog(Babs)).value(), Babs));
}

TEST_F(DogWalks, ADogComesOutFromBehindFurniture) {
  const auto isTouched = [](std::string_view id) {
    // Climbs from the object a touch would hit to its ancestors. Ending at null means that no
    // furniture view is among them, so the dog isn't covered; a touch that hits nothing counts as
    // uncovered too.
    Handle<Object> found = Touches::Find(ViewOf(id).Owner().Find("Rub")->Position());
    while (found && !found->Get<FurnitureItemView>()) found = found->Parent();
    return !found;
  };
  int hidden = 0;
  for (const Vector2Int cell : Get<MapManager>().GetFreeCells(BlockingLevel::Furniture)) {
    Dog(Babs).SetGridPosition({float(cell.x), float(cell.y)});
    if (isTouched(Babs)) continue;
    ++hidden;
    // Holds IsHiddenCell() to what a touch meets, in one direction: a cell where furniture catches
    // the touch must be known as hidden, but the reverse isn't asked.
    EXPECT_TRUE(Get<DogPlaces>().IsHiddenCell(cell)) << cell.x << ", " << cell.y;
  }
  EXPECT_GT(hidden, 40);

  Dog(Babs).SetGridPosition({19, 8});
  std::vector<std::shared_ptr<FurnitureLocation>> shelves;
  for (const Vector2Int cell : {Vector2Int{18, 7}, {7, 6}, {4, 11}})  // before Babs, Mack's bed and half of the sofa
    Get<MapManager>().AddFurnitureAtLocation({}, "Special_ShelfBooks3x1", cell, [&](const auto& shelf) {
      // Marks the shelf as still in the player's hand. While this is set the covered dogs have to
      // stay, and resetting it below stands for putting the shelf down.
      shelf->RestingPosition = cell;
      shelves.push_back(shelf);
    });
  Play("seconds 5");
  for (const std::string_view id : {Babs, Mack, Leo})
    EXPECT_FALSE(isTouched(id)) << id << ": the player still carries them";
  for (const auto& shelf : shelves) shelf->RestingPosition.reset();
  Play("seconds 5");
  for (const std::string_view id : {Babs, Mack, Leo}) EXPECT_TRUE(isTouched(id)) << id;
  EXPECT_EQ(Dog("DOG004").FurnitureInstanceID, Sofa) << "who is seen beside it stays";
  EXPECT_THAT(Warnings(), IsEmpty());
}

// The second bed stands further back, so that the front dog's bubble covers who sits there.
TEST_F(DogWalks, NobodySitsBehindAnotherDogOrItsBubble) {
  const auto& pieces = Get<MapManager>().CachedZoneMap()->Furniture;
  const auto liesDown = [&](std::string_view id, const std::shared_ptr<FurnitureLocation>& bed) {
    ControllerOf(id).WalkToFurniture(bed, 0);
    return PlayUntil([&] { return IsShownOn(id, bed->InstanceID, 0); }, 60);
  };
  struct {
    const char *Front, *Back;
    Vector2Int Place;
  } cases[] = {{"Bed_Blanket3x2", "Bed_Suitcase3x2", {36, 8}}, {"Bed_Suitcase3x2", "Sofa_Used3x2", {37, 8}}};
  for (const auto& [frontBed, backBed, place] : cases) {
    SCOPED_TRACE(backBed);
    while (pieces.Count() > 0) Get<MapManager>().RemoveFurnitureByInstanceID({}, pieces[0]->InstanceID);
    std::shared_ptr<FurnitureLocation> back, front;
    Get<MapManager>().AddFurnitureAtLocation({}, backBed, place, [&](const auto& bed) { back = bed; });
    Get<MapManager>().AddFurnitureAtLocation({}, frontBed, {37, 6}, [&](const auto& bed) { front = bed; });
    Play("seconds 0.2");
    ASSERT_TRUE(liesDown("DOG003", back));
    Play("seconds 3");
    EXPECT_TRUE(IsShownOn("DOG003", back->InstanceID, 0));
    ASSERT_TRUE(liesDown(Leo, front));
    Play("seconds 3");
    EXPECT_TRUE(IsShownOn(Leo, front->InstanceID, 0));
    EXPECT_FALSE(Dog("DOG003").IsOnFurniture());
    // The front seat is taken and the back one covered, so the search has to call back with no
    // bed.
    Get<DogPlaces>().GetFreeFurnitureSpot([](const auto& bed, int32_t) { EXPECT_FALSE(bed); }, {});
  }
}

TEST_F(DogWalks, NobodyStandsBehindAnotherDog) {
  const auto moves = [this](Vector2 cell) {
    Dog(Moss).SetGridPosition({20, 4});
    Dog(Babs).SetGridPosition(cell);
    Play("seconds 0.2");
    // The zero vector stands for no destination, so this tells whether Babs has set out within 0.2
    // seconds.
    return Dog(Babs).DestinationPosition != Vector2();
  };
  EXPECT_TRUE(moves({20, 5}));
  // She has to arrive first, or the destination of this walk could be taken for one of the next.
  ASSERT_TRUE(Settles(Babs));
  EXPECT_TRUE(moves({19, 6}));
  ASSERT_TRUE(Settles(Babs));
  EXPECT_FALSE(moves({18, 5})) << "who is seen beside it stays";
}

// Their odds go by frames, so a coarser step would leave them lying: the walks are urged instead.
TEST_F(DogWalks, FourteenDogsShareTheHouseForTenMinutes) {
  const auto& dogs = Get<DogListController>().CurrentDogs;
  ASSERT_EQ(dogs.Count(), 14);
  std::set<std::pair<int32_t, int32_t>> everTaken;
  Play("step 250");
  for (int frame = 0; frame < 2400; ++frame) {
    // Every seventh frame is the turn of the next dog: frame 0 the first, 7 the second, and at 98
    // (98 / 7 % 14 = 0) the first again. A dog that isn't idle is passed over, so no walk is cut
    // short.
    if (DogController& dog = *dogs[frame / 7 % 14]; frame % 7 == 0 && Does<DogIdleBehaviour>(dog.ID())) {
      const auto walk = Get<DogWalkBehaviour::Factory>()();
      walk->SetRandomParams(DogModel::WalkSpeed, dog.Dog().Description->DogSize, nullptr);
      dog.SetBehaviour(walk);
    }
    Player->RunFrame();
    std::set<std::pair<int32_t, int32_t>> taken;
    for (const auto& controller : dogs) {
      const DogModel& dog = controller->Dog();
      if (!dog.IsOnFurniture()) {
        // A walking dog may cross a blocked cell, but one that does anything else may not be on
        // it.
        ASSERT_TRUE(IsOnOpenFloor(dog) || Does<DogWalkBehaviour>(dog.ID)) << dog.ID << " rests in the furniture";
        continue;
      }
      ASSERT_TRUE(taken.emplace(dog.FurnitureInstanceID, dog.FurnitureSpot).second) << dog.ID << " shares a seat";
      ASSERT_LE(dog.Description->DogSize, Piece(dog.FurnitureInstanceID)->Definition->MaxDogSize);
    }
    everTaken.merge(taken);
  }
  EXPECT_GE(everTaken.size(), 11u);
  EXPECT_THAT(Warnings(), IsEmpty());
}

TEST_F(DogWalks, OnlyADogThatWantsNothingWandersOff) {
  std::set<std::string> walkers;
  for (const auto& controller : Get<DogListController>().CurrentDogs) {
    DogModel& dog = controller->Dog();
    dog.OnVelocityChanged.Add(*this, [&](Vector2, Vector2) { walkers.insert(dog.ID); });
  }
  Dog(Mack).SetTutorialForcedDesire(DogDesireState::None);
  // Calls the behaviours directly, so chance gets 30,000 tries without that many frames being
  // played.
  for (int frame = 0; frame < 30'000; ++frame)
    for (const auto& controller : Get<DogListController>().CurrentDogs) controller->Behaviour()->Update();
  Play("seconds 1");
  EXPECT_THAT(walkers, testing::ElementsAre("DOG001"));
}

}  // namespace
