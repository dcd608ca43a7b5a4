/*
 * Takes a container of services through its course: binding, making, Initialise, ticks in a given
 * order, disposal, and the tie between a container and its parent. Get makes a bound service when
 * it is first needed, and that service's constructor may ask the container for others.
 * Initialise(Container&) comes after the constructor and may close circles, while Initialize()
 * belongs to the interface IInitializable and runs when the container's own Initialize is called.
 * Many of the services add letters to one shared string, and comparing it proves the order of
 * events.
 */
#include "engine/core/run/container.h"

#include <gmock/gmock.h>

#include "engine/core/log/log.h"
#include "engine/core/run/event.h"

namespace {

std::string calls;  // what the services below were told, in order

struct ContainerTest : testing::Test {
  ContainerTest() { calls.clear(); }
  // Leaves nothing that this test has ended to be freed during the next.
  ~ContainerTest() override { FreeEnded(); }
};

struct Clockwork {
  int now = 7;
};

// Each takes the next in its constructor and one half a circle away in Initialise.
constexpr int CircleSize = 40;
template <int N>
struct Link : Tracked {
  Link<(N + 1) % CircleSize>* next = nullptr;
  Link<(N + CircleSize / 2) % CircleSize>* far = nullptr;
  explicit Link(Container& container) {
    // The last link asks for no other, because Link<0> would close a circle of constructors, which
    // the container refuses. Its next stays null.
    if constexpr (N + 1 < CircleSize) next = &container.Get<Link<N + 1>>();
  }
  void Initialise(Container& container) {
    // Still null here, which shows that no link is initialised twice. Link<0> and Link<20> each
    // name the other as far, a circle that works only because both are already made by then.
    EXPECT_FALSE(far);
    far = &container.Get<Link<(N + CircleSize / 2) % CircleSize>>();
  }
};

TEST_F(ContainerTest, ServicesMayNeedEachOtherInCircles) {
  // The lambda is there to get the numbers 0 to 39 as a pack, so that one fold can bind or check
  // all links.
  [&]<int... N>(std::integer_sequence<int, N...>) {
    for (const bool isEager : {false, true}) {
      Container container;
      (container.Bind<Link<N>>(isEager ? Container::When::Start : Container::When::FirstUse), ...);
      container.Start();
      // When bound for first use, this is the first request for a link, and the links it brings
      // along must be initialised by the time the caller uses them.
      const auto& middle = container.Get<Link<CircleSize / 2>>();
      EXPECT_EQ(middle.far, &container.Get<Link<0>>());
      EXPECT_TRUE((container.Get<Link<N>>().far && ...));
      EXPECT_EQ(middle.next, &container.Get<Link<CircleSize / 2 + 1>>());
    }
  }(std::make_integer_sequence<int, CircleSize>());
}

struct Egg {
  explicit Egg(Container& container);
};
struct Hen {
  explicit Hen(Container& container) { container.Get<Egg>(); }
};
// Stands outside its class, since Hen has to be declared before it can be asked for.
Egg::Egg(Container& container) { container.Get<Hen>(); }

TEST_F(ContainerTest, SaysWhatIsMissingOrCannotBeMade) {
  Container container;
  container.Bind<Hen>();
  // Find answers with nothing where Get throws. The error below names Egg, the service that is
  // missing, although Hen was asked for.
  EXPECT_FALSE(container.Find<Egg>());
  try {
    container.Get<Hen>();
    FAIL();
  } catch (const std::logic_error& error) {
    EXPECT_THAT(error.what(), testing::ContainsRegex("Nothing is bound for .*Egg"));
  }
  // Hen now needs Egg and Egg needs Hen, both in their constructors. The container must still be
  // usable after the failed Get and tell this apart from a missing binding.
  container.Bind<Egg>();
  try {
    container.Get<Hen>();
    FAIL();
  } catch (const std::logic_error& error) {
    EXPECT_THAT(error.what(), testing::ContainsRegex("in a circle.*Hen"));
  }
}

struct ITimeSource {
  virtual ~ITimeSource() = default;
  virtual int Now() = 0;
};
struct IRingable {
  virtual ~IRingable() = default;
  virtual void Ring() = 0;
};
// Its two bases lie at different addresses in the object, so the container needs the right
// conversion for each interface.
struct AlarmClock : ITimeSource, IRingable {
  int now = 0;
  int Now() override { return now; }
  void Ring() override { ++now; }
};

TEST_F(ContainerTest, OneServiceStandsUnderSeveralInterfacesUntilBoundAgain) {
  Container container;
  container.Bind<AlarmClock, ITimeSource, IRingable>();
  container.Get<IRingable>().Ring();
  // Rung through one interface and read through another: 1 proves that there is a single clock
  // behind them.
  EXPECT_EQ(container.Get<ITimeSource>().Now(), 1);
  EXPECT_EQ(container.Get<AlarmClock>().now, 1);

  AlarmClock other;
  other.now = 50;
  // Replaces what stands under ITimeSource alone. AlarmClock still leads to the first clock, whose
  // time stays 1.
  container.BindInstance<ITimeSource>(other);
  EXPECT_EQ(container.Get<ITimeSource>().Now(), 50);
  EXPECT_EQ(container.Get<AlarmClock>().now, 1);
}

// For 'a', making and ticking both add "a", Initialize adds "ia", Dispose "da" and LateTick "la".
// Making and ticking are told apart only by their place in the string.
template <char Letter>
struct Service : IInitializable, IDisposable {
  Service() { calls += Letter; }
  void Initialize() override { (calls += 'i') += Letter; }
  void Dispose() override { (calls += 'd') += Letter; }
  void Tick() { calls += Letter; }
  void LateTick() { (calls += 'l') += Letter; }
};
struct Donations {  // a method of the same name is not meant
  Donations() { calls += 'D'; }
  void Initialize() { ADD_FAILURE(); }
  void Dispose() { ADD_FAILURE(); }
};
struct Greeting {
  Greeting() { calls += 'G'; }
  void Tick() { calls += 'g'; }
};
// Named in the order of ticks but never bound, so it must be passed over.
struct Unbound {
  void Tick() { ADD_FAILURE(); }
};
struct Failing {
  void Tick() { throw std::runtime_error("in a tick"); }
};
struct Unmakeable : IInitializable {
  Unmakeable() { throw std::runtime_error("in a constructor"); }
  void Initialize() override { ADD_FAILURE(); }
  void Tick() { ADD_FAILURE(); }
};

TEST_F(ContainerTest, GoesThroughTheCourseOfAScene) {
  const LogRecorder log;
  {
    Container scene;
    scene.Bind<Clockwork>();
    scene.Bind<Service<'a'>>();
    scene.Bind<Unmakeable>();
    scene.Bind<Donations>(Container::When::Start);
    scene.Bind<Greeting>();
    scene.Bind<Failing>();
    scene.Bind<Service<'b'>>();
    // Ticks follow this list and not the order of binding, which gives b, g, a. Unmakeable has no
    // object to tick, and the throw in Failing is logged without stopping those behind it.
    scene.TickInOrder<Service<'b'>, Unmakeable, Failing, Unbound, Greeting, Service<'a'>>();
    scene.LateTickInOrder<Service<'a'>>();
    scene.Start();
    // Made in the order of binding. The services a, G and b were bound without When::Start, but
    // they have to exist before they can be initialised or ticked.
    EXPECT_EQ(calls, "aDGb");
    scene.Initialize();
    EXPECT_EQ(calls, "aDGbiaib");
    scene.Tick();
    scene.LateTick();
    // Tick has added "bga" and LateTick "la".
    EXPECT_EQ(calls, "aDGbiaibbgala");
    calls.clear();
  }
  // The string was emptied inside the block, so this is the destructor's work alone: services are
  // disposed in the reverse of their binding.
  EXPECT_EQ(calls, "dbda");
  // One line for each failure, so Unmakeable wasn't tried a second time after Start.
  EXPECT_EQ(log.Lines().size(), 2);
  EXPECT_TRUE(log.Contains(LogLevel::Exception, "in a constructor"));
  EXPECT_TRUE(log.Contains(LogLevel::Exception, "in a tick"));
}

TEST_F(ContainerTest, WhatIsBoundAgainBeforeItsUseIsNeverMade) {
  Container container;
  container.Bind<Service<'a'>, IDisposable>();
  container.BindMade<Service<'a'>, IDisposable>([] {
    calls += "other ";
    return std::make_shared<Service<'a'>>();
  });
  container.Start();
  // The maker adds "other " and the constructor "a". Had the first binding been used as well,
  // there would be a second "a".
  EXPECT_EQ(calls, "other a");
}

// Keeps a reference to a clock that belongs to the parent container and reads it while closing, so
// it must be disposed before that clock is freed.
struct Window : IDisposable {
  Clockwork& clock;
  explicit Window(Container& container) : clock(container.Get<Clockwork>()) {}
  void Dispose() override { calls += "window closed at " + std::to_string(clock.now); }
};

TEST_F(ContainerTest, EndsBeforeItsParent) {
  auto scene = std::make_unique<Container>();
  scene->Bind<Clockwork>();
  Container window(scene.get());
  window.Bind<Window>(Container::When::Start);
  window.Start();
  // Children find what their parent has bound, but not the other way round.
  EXPECT_FALSE(scene->Find<Window>());
  // The parent goes first although the child still stands. It has to end the child before its own
  // services, or the window would read a freed clock.
  scene = nullptr;
  EXPECT_EQ(calls, "window closed at 7");
  // Once ended, a container finds neither its parent's services nor its own.
  EXPECT_FALSE(window.Find<Clockwork>());
  EXPECT_FALSE(window.Find<Window>());
}

struct Source : Tracked {
  Event<> OnGone;
  ~Source() { OnGone(); }
};
struct Listener : Tracked {
  // Making the listener brings the source along, and the call is bound to this very listener.
  explicit Listener(Container& container) { container.Get<Source>().OnGone.Add<&Listener::Hear>(*this); }
  void Hear() { ADD_FAILURE() << "called while it is freed"; }
};

TEST_F(ContainerTest, NoServiceHearsAnotherGo) {
  Container container;
  container.Bind<Listener>(Container::When::Start);
  container.Bind<Source>();
  container.Start();
  // The source's destructor fires OnGone as it is freed. By then the listener has ended too and
  // must not be called, whichever of the two goes first.
  container.Dispose();
  FreeEnded();
}

struct DogModel {
  std::string name;
};
struct DogController : Tracked {
  // A type of its own gives the container something to bind and find this function by. The using
  // line takes over the constructors of std::function.
  struct Factory : std::function<std::shared_ptr<DogController>(DogModel&)> {
    using function::function;
  };
  DogModel& dog;
  Clockwork& clock;
  bool isInitialised = false;
  // The container comes first, and behind it what the caller hands to the factory or to Make.
  DogController(Container& container, DogModel& model) : dog(model), clock(container.Get<Clockwork>()) {}
  virtual ~DogController() = default;
  void Initialise(Container&) { isInitialised = true; }
  virtual std::string Kind() { return "sanctuary"; }
};
struct LiveStreamDogController : DogController {
  using DogController::DogController;
  std::string Kind() override { return "stream"; }
};

TEST_F(ContainerTest, AFactoryMakesWhatTheSceneBound) {
  DogModel dog{"Biscuit"};
  Container app;
  app.Bind<Clockwork>();
  app.BindFactory<DogController::Factory, DogController>();
  DogController::Factory kept;
  {
    Container stream(&app);
    stream.BindFactory<DogController::Factory, LiveStreamDogController>();
    kept = stream.Get<DogController::Factory>();
    // The child's binding hides the one in app, so the derived controller is made.
    EXPECT_EQ(kept(dog)->Kind(), "stream");
  }
  // kept has outlived the container it makes things with, so it has to throw instead of reaching
  // into it.
  EXPECT_THROW(kept(dog), std::logic_error);

  // Each call makes a new controller for the same dog, while the clock is shared. Initialise has
  // run before either is handed back.
  const auto first = app.Get<DogController::Factory>()(dog), second = app.Make<DogController>(dog);
  EXPECT_EQ(first->Kind(), "sanctuary");
  EXPECT_EQ(&first->dog, &dog);
  EXPECT_TRUE(first->isInitialised);
  EXPECT_NE(first, second);
  EXPECT_EQ(&first->clock, &second->clock);
}

// A view copied from a template has a container of its own that knows its dog.
TEST_F(ContainerTest, ACopyFindsItsOwnArguments) {
  struct Bed {
    DogModel& dog;
    explicit Bed(Container& container) : dog(container.Get<DogModel>()) {}
  };
  DogModel biscuit{"Biscuit"}, rusk{"Rusk"};
  Container scene;
  scene.Bind<Clockwork>();
  Container first(&scene), second(&scene);
  first.BindInstance(biscuit);
  second.BindInstance(rusk);
  // Bed is bound nowhere: Make builds it and lets its constructor ask the container it was called
  // on. The dog is found there, the clock in the parent.
  EXPECT_EQ(first.Make<Bed>()->dog.name, "Biscuit");
  EXPECT_EQ(second.Make<Bed>()->dog.name, "Rusk");
  EXPECT_EQ(&first.Get<Clockwork>(), &second.Get<Clockwork>());
  EXPECT_FALSE(scene.Find<DogModel>());
}

TEST_F(ContainerTest, AreFoundByTheirNames) {
  Container app;
  Container scene(&app);
  scene.AddName("GameScene");
  {
    Container event(&scene);
    event.AddName("raffle_2");
    event.AddName("raffle");
    // The search runs downwards, here from app through scene to event, and a container may have
    // several names.
    EXPECT_EQ(app.Named("raffle").Get(), &event);
    EXPECT_EQ(app.Named("raffle_2").Get(), &event);
    EXPECT_EQ(app.Named("GameScene").Get(), &scene);
  }
  // The name goes with its container, so no dangling entry is left behind.
  EXPECT_FALSE(app.Named("raffle"));
}

TEST_F(ContainerTest, AFailingInitialiseIsLoggedAndTheOthersFollow) {
  struct Broken {
    void Initialise(Container&) { throw std::runtime_error("in Initialise"); }
  };
  struct Whole {
    bool isInitialised = false;
    void Initialise(Container&) { isInitialised = true; }
  };
  struct Both {
    Whole* whole;
    explicit Both(Container& container) {
      container.Get<Broken>();
      whole = &container.Get<Whole>();
    }
  };
  const LogRecorder log;
  Container container;
  container.Bind<Broken>();
  container.Bind<Whole>();
  container.Bind<Both>();
  // Broken comes first and throws in its Initialise, yet Both is still made and Whole gets its
  // turn.
  EXPECT_TRUE(container.Get<Both>().whole->isInitialised);
  EXPECT_TRUE(log.Contains(LogLevel::Exception, "in Initialise"));
}

TEST_F(ContainerTest, NothingIsInitialisedAfterItsEnd) {
  // Ends the container while the Initialise of Next may still be waiting. Were it run, its Get on
  // the ended container would fail and be logged, so the empty log proves that it was dropped.
  struct Ending {
    void Initialise(Container& container) { container.Dispose(); }
  };
  struct Next {
    void Initialise(Container& container) { container.Get<Ending>(); }
  };
  struct Both {
    explicit Both(Container& container) {
      container.Get<Ending>();
      container.Get<Next>();
    }
  };
  const LogRecorder log;
  Container container;
  container.Bind<Ending>();
  container.Bind<Next>();
  container.Bind<Both>(Container::When::Start);
  container.Start();
  EXPECT_TRUE(log.Lines().empty());
}

}  // namespace
