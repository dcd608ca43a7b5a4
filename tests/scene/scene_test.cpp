/*
 * Builds small scenes, runs them frame by frame and compares the order of what happens with a
 * diary that the components write into. A test puts a builder under a name in Scenes_, asks for
 * the scene through Enter, Open or Scenes, and runs frames, since changes, starts and frees wait
 * for these. ReadDiary hands over what was written since the last reading, so an expectation
 * covers just the step before it. Other tests check what handles, logs and the allocator show
 * after objects end, hooks throw or scenes fail to build.
 */
#include "engine/scene/objects/scene.h"

#include <gmock/gmock.h>
#include <malloc.h>
#include <sanitizer/allocator_interface.h>

#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"
#include "scene_fixture.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// Of the whole program, as its allocator counts.
std::size_t BytesInUse() {
#if __has_feature(address_sanitizer)
  // The address sanitizer brings an allocator of its own, so the count has to come from there and
  // not from the C library.
  return __sanitizer_get_current_allocated_bytes();
#else
  // The older mallinfo counts in int and wraps beyond 2 GiB; mallinfo2 counts in size_t.
  return mallinfo2().uordblks;
#endif
}

// A service without content: the tests only ask whether a container knows it.
struct Bell {};

class BellInstaller : public Installer {
 public:
  void Install(Container& container) override { container.Bind<Bell>(); }
};

class BellRinger : public Component {
 public:
  // The answer is kept from this one moment; a Bell bound later would leave HasBell false. Find is
  // used because a missing service is an expected result here.
  void Initialise(Container& container) override { HasBell = static_cast<bool>(container.Find<Bell>()); }
  bool HasBell = false;
};

// The whole scene is initialised first. Then each tree is created as a whole before it is enabled,
// hence "bell create" comes before "gate enable". The loaded callback follows once all is enabled,
// and starts wait for the next frame.
TEST_F(SceneTest, ASceneIsBuiltInactiveThenLivesStepByStep) {
  // Begins as true, so the test also fails if the builder never runs.
  bool wasActiveWhileBuilding = true;
  Scenes_["Garden"] = [&](Scene& scene) {
    Object& gate = Object::Create("gate", scene);
    gate.Add<Diarist>();
    Object::Create("bell", gate).Add<Diarist>();
    wasActiveWhileBuilding = gate.IsActive();
  };
  Scenes::Change({.name = "Garden", .loaded = [&](Handle<Scene>) { Diary().push_back("loaded"); }});
  RunFrames();
  EXPECT_FALSE(wasActiveWhileBuilding);
  EXPECT_THAT(ReadDiary(), ElementsAre("gate initialise", "bell initialise", "gate create", "bell create",
                                       "gate enable", "bell enable", "loaded"));
  RunFrames();
  EXPECT_THAT(ReadDiary(), ElementsAre("gate start", "bell start"));
}

// Hiding puts off the hooks that are still owed, and each of them comes once: the second showing
// gives an enable but no second create.
TEST_F(SceneTest, HiddenObjectsAreInitialisedAndCreatedOnlyWhenShown) {
  Scene& scene = Enter("Garden", [](Scene& built) {
    Object& shed = Object::Create("shed", built);
    shed.Add<Diarist>();
    shed.SetActive(false);
  });
  RunFrames();
  EXPECT_THAT(ReadDiary(), ElementsAre("shed initialise"));
  // In a living scene, SetActive runs create and enable inside the call; only the start needs a
  // frame.
  scene.Find("shed")->SetActive(true);
  EXPECT_THAT(ReadDiary(), ElementsAre("shed create", "shed enable"));
  scene.Find("shed")->SetActive(false);
  RunFrames();
  EXPECT_THAT(ReadDiary(), ElementsAre("shed disable"));  // hidden before its start: that waits, too
  scene.Find("shed")->SetActive(true);
  RunFrames();
  EXPECT_THAT(ReadDiary(), ElementsAre("shed enable", "shed start"));
}

TEST_F(SceneTest, InstallersRunBeforeAllOthersAskForServices) {
  Scene& scene = Enter("Garden", [](Scene& built) {
    // The one who asks is made first on purpose. If Initialise simply followed the order of
    // creation, the bell would not be bound yet.
    Object::Create("ringer", built).Add<BellRinger>();
    Object::Create("installer", built).Add<BellInstaller>();
  });
  EXPECT_TRUE(scene.Find("ringer")->Get<BellRinger>()->HasBell);
}

TEST_F(SceneTest, WhatIsMadeInAFrameStartsBeforeItsFirstUpdateAndNeverInsideTheCall) {
  Scene& scene = Enter("Garden", [](Scene&) {});
  // Add has run initialise, create and enable by the time it returns. The flag still comes early
  // enough, because updates happen only within a frame.
  Object::Create("dog", scene).Add<Diarist>().NotesUpdates = true;
  EXPECT_THAT(ReadDiary(), ElementsAre("dog initialise", "dog create", "dog enable"));
  RunFrames();
  EXPECT_THAT(ReadDiary(), ElementsAre("dog start", "dog update"));
}

// An ended object tells its handles at once, but its hooks and its memory wait for the end of the
// frame. Until then a caller that is in the midst of using it can finish.
TEST_F(SceneTest, DestroyWorksAtOnceForAllWhoLookAndTheRestFollowsAtTheFramesEnd) {
  Scene& scene = Enter("Garden", [](Scene& built) {
    Object& window = Object::Create("window", built);
    window.Add<Diarist>();
    Object::Create("button", window).Add<Diarist>();
  });
  RunFrames();
  ReadDiary();
  const Handle<Object> button = scene.Find("window/button");
  scene.Find("window")->Destroy();
  // Only the window was destroyed; its child ends along with it.
  EXPECT_FALSE(button);
  EXPECT_FALSE(scene.Find("window"));
  EXPECT_EQ(button->Name, "button");  // the memory is still there
  EXPECT_THAT(ReadDiary(), IsEmpty());
  RunFrames();
  // Disable and destroy go from parent to child through the whole tree, one after the other.
  // Memory goes from child to parent, so a child never outlives what holds it.
  EXPECT_THAT(ReadDiary(), ElementsAre("window disable", "button disable", "window destroy", "button destroy",
                                       "button freed", "window freed"));
  // Once the memory is gone, the same handle throws instead of reaching into it.
  EXPECT_THROW(button->Find("x"), std::logic_error);
}

class SelfDestroyer : public Component {
 public:
  // The owner must have a parent. The call ends the very object whose update is running.
  void OnUpdate() override { Owner().Parent()->Destroy(); }
};

// Does what a test wants in one of its calls.
class Actor : public Component {
 public:
  using Act = std::function<void(Object&)>;
  // An empty one is skipped, as calling an empty std::function would throw. AtInitialise has to be
  // set inside a scene's builder: in a living scene Add runs Initialise before it returns, which
  // is too early for the assignment.
  Act AtInitialise, AtCreate, AtDestroy;
  void Initialise(Container&) override {
    if (AtInitialise) AtInitialise(Owner());
  }
  void OnCreate() override {
    if (AtCreate) AtCreate(Owner());
  }
  void OnDestroy() override {
    if (AtDestroy) AtDestroy(Owner());
  }
};

// Each newcomer gets only the hooks that close what it has begun. The dog was alive, so it is
// disabled on moving in and destroyed later; "late" and the list's new Diarist were never created,
// so they are initialised and freed without a destroy.
TEST_F(SceneTest, WhatComesIntoAnEndedObjectGoesWithIt) {
  // The inner Create runs first and its result is the parent of "row".
  Scene& scene = Enter("Garden", [](Scene& built) { Object::Create("row", Object::Create("list", built)); });
  Object& list = *scene.Find("list");
  Object& dog = Object::Create("dog", scene);
  dog.Add<Diarist>().NotesUpdates = true;
  RunFrames();
  ReadDiary();
  list.Destroy();
  list.DestroyChildren();
  Object::Create("late", list).Add<Diarist>().NotesUpdates = true;
  list.Add<Diarist>();
  dog.SetParent(list);
  EXPECT_THAT(ReadDiary(), ElementsAre("late initialise", "list initialise", "dog disable"));
  // A second frame would show updates of the dog or of "late" if either were still being called.
  RunFrames(2);
  EXPECT_THAT(ReadDiary(), ElementsAre("dog destroy", "late freed", "dog freed", "list freed"));
}

// Between Destroy and the end of the frame the ball still has memory and can be called. Each of
// these calls could put it back into a list of children or roots, which would then point to a
// freed object.
TEST_F(SceneTest, AnEndedObjectCannotComeBack) {
  Scene& scene = Enter("Garden", [](Scene& built) {
    Object::Create("basket", built);
    Object::Create("ball", built);
  });
  Object& ball = *scene.Find("ball");
  ball.Destroy();
  ball.SetSiblingIndex(0);
  ball.SetParent(*scene.Find("basket"));
  ball.MoveTo(Scenes::Lasting());
  RunFrames();
  EXPECT_EQ(scene.Roots().size(), 1);
  EXPECT_THAT(scene.Find("basket")->Children(), IsEmpty());
  EXPECT_THAT(Scenes::Lasting().Roots(), IsEmpty());
}

// Hooks that destroy or move their owner change the lists that the scene is walking through. The
// neighbours behind them must still get their turn, once each.
TEST_F(SceneTest, WhoLeavesInsideACallOfTheSceneKeepsNobodyElseFromLiving) {
  // The pointer to a member selects which of Actor's calls gets the act, so one helper serves both
  // AtInitialise and AtCreate.
  const auto build = [&](Scene& scene, Object* parent, const std::string& name, Actor::Act Actor::* when,
                         Actor::Act act) {
    Object& object = parent ? Object::Create(name, *parent) : Object::Create(name, scene);
    object.Add<Actor>().*when = std::move(act);
  };
  const auto destroy = [](Object& object) { object.Destroy(); };
  // The lasting scene is not the one being walked through, so this takes the object out of the
  // list in use.
  const auto last = [](Object& object) { object.MoveTo(Scenes::Lasting()); };
  Enter("Garden", [&](Scene& scene) {
    build(scene, nullptr, "second player", &Actor::AtInitialise, destroy);
    build(scene, nullptr, "music", &Actor::AtInitialise, last);
    build(scene, nullptr, "voices", &Actor::AtCreate, last);
    Object& shed = Object::Create("shed", scene);
    build(scene, &shed, "cheats", &Actor::AtInitialise, destroy);
    // Lies behind a sibling that ends itself during initialise, and so would be the one skipped.
    Object::Create("spade", shed).Add<Diarist>();
    Object::Create("gate", scene).Add<Diarist>();
  });
  EXPECT_THAT(ReadDiary(), ElementsAre("spade initialise", "gate initialise", "spade create", "spade enable",
                                       "gate create", "gate enable"));
  ASSERT_EQ(Scenes::Lasting().Roots().size(), 2);
  // They left halfway, one before its create and one inside it, and must be alive in their new
  // scene nevertheless.
  for (const Object* root : Scenes::Lasting().Roots()) EXPECT_TRUE(root->IsActive()) << root->Name;
}

// The button's component is still running when its window ends. This works because the memory
// stays until the end of the frame.
TEST_F(SceneTest, AComponentCanDestroyTheWindowItLiesIn) {
  Scene& scene = Enter(
      "Garden", [](Scene& built) { Object::Create("button", Object::Create("window", built)).Add<SelfDestroyer>(); });
  RunFrames();
  EXPECT_THAT(scene.Roots(), IsEmpty());
}

class Thrower : public Component {
 public:
  void OnCreate() override { throw std::runtime_error("no bones"); }
};

TEST_F(SceneTest, AnErrorInOneHookDoesNotStopTheOthers) {
  // Made before the scene, so that it hears what is logged while the scene comes alive.
  const LogRecorder log;
  Enter("Garden", [](Scene& built) {
    Object::Create("thrower", built).Add<Thrower>();
    Object::Create("dog", built).Add<Diarist>();
  });
  EXPECT_TRUE(log.Contains(LogLevel::Exception, "no bones"));
  EXPECT_THAT(ReadDiary(), ElementsAre("dog initialise", "dog create", "dog enable"));
}

// Change only notes the wish. At the end of the frame the scenes go from the last opened to the
// first, each wholly freed before the next, and the new one is built after that, so two scenes
// never need memory together.
TEST_F(SceneTest, AChangeWaitsForTheFramesEndAndTheOldSceneGoesBeforeTheNewOneIsBuilt) {
  Enter("Garden", [](Scene& built) { Object::Create("garden", built).Add<Diarist>(); });
  Open("Window", [](Scene& built) { Object::Create("window", built).Add<Diarist>(); });
  RunFrames();
  ReadDiary();
  // The lasting scene is named as the owner, for it is still there when the change has ended the
  // others.
  Scenes::OnChanged.Add(Scenes::Lasting(), [] { Diary().push_back("changed"); });
  Scenes_["House"] = [](Scene& built) {
    Diary().push_back("building");
    Object::Create("house", built).Add<Diarist>();
  };
  Scenes::Change({.name = "House"});
  EXPECT_EQ(Scenes::Current().Name(), "Garden");
  EXPECT_THAT(ReadDiary(), IsEmpty());
  RunFrames();
  EXPECT_THAT(ReadDiary(),
              ElementsAre("window disable", "window destroy", "window freed", "garden disable", "garden destroy",
                          "garden freed", "changed", "building", "house initialise", "house create", "house enable"));
  EXPECT_FALSE(Scenes::Find("Window"));
}

// Window is still loading when House is asked for, so its load is dropped and its callback never
// runs. The wish for Attic does not replace the one for House: both are built, in the order of
// asking.
TEST_F(SceneTest, LoadsUnderWayAreDroppedWithTheOldSceneAndASecondWishWaitsForTheFirst) {
  Enter("Garden", [](Scene&) {});
  // Holds back the loads, so that all three requests are open at once.
  AreReady = false;
  Scenes_["Window"] = [](Scene& built) { Object::Create("window", built).Add<Diarist>(); };
  Scenes_["House"] = [](Scene&) { Diary().push_back("house"); };
  Scenes_["Attic"] = [](Scene&) { Diary().push_back("attic"); };
  Scenes::Open({.name = "Window", .loaded = [](Handle<Scene>) { Diary().push_back("answered"); }});
  Scenes::Change({.name = "House"});
  Scenes::Change({.name = "Attic"});
  RunFrames(2);
  EXPECT_TRUE(Scenes::IsChanging());
  AreReady = true;
  RunFrames(3);
  EXPECT_THAT(ReadDiary(), ElementsAre("house", "attic"));
  EXPECT_EQ(Scenes::Current().Name(), "Attic");
}

TEST_F(SceneTest, AWindowAskedForWhileTheNewSceneIsOnItsWayOpensOverIt) {
  Enter("Garden", [](Scene&) {});
  Scenes_["House"] = Scenes_["Window"] = [](Scene&) {};
  AreReady = false;
  Scenes::Change({.name = "House"});
  // Lets the change get under way while its load can't finish; the window is then asked for in
  // between.
  RunFrames();
  AreReady = true;
  Scenes::Open({.name = "Window"});
  RunFrames(2);
  ASSERT_TRUE(Scenes::Find("Window"));
  EXPECT_EQ(Scenes::All().back()->Name(), "Window");
}

// The window closes itself during create. The label behind it was initialised but is never
// created, the service's Initialize does not run, and the loaded callback still answers, with an
// empty handle.
TEST_F(SceneTest, AWindowCanBeClosedWhileItOpens) {
  struct Service : IInitializable {
    void Initialize() override { Diary().push_back("initialized"); }
  };
  Enter("Garden", [](Scene&) {});
  Scenes_["Window"] = [](Scene& built) {
    Object::Create("window", built).Add<Actor>().AtCreate = [](Object& object) { Scenes::Close(object.GetScene()); };
    Object::Create("label", built).Add<Diarist>();
  };
  Scenes::Open({.name = "Window",
                .bind = [](Container& container) { container.Bind<Service>(); },
                .loaded = [](Handle<Scene> scene) { Diary().push_back(scene ? "loaded" : "none"); }});
  RunFrames(2);
  EXPECT_THAT(ReadDiary(), ElementsAre("label initialise", "none", "label freed"));
  EXPECT_FALSE(Scenes::Find("Window"));
}

TEST_F(SceneTest, WhatIsMadeInASceneThatHasEndedGoesWithIt) {
  Enter("Garden", [](Scene& built) {
    // Runs while its scene is being taken down. The new object is initialised in the call but
    // never created, and has to be freed with the scene.
    Object::Create("balloon", built).Add<Actor>().AtDestroy = [](Object& balloon) {
      Object::Create("bang", balloon.GetScene()).Add<Diarist>().NotesUpdates = true;
    };
  });
  Enter("House", [](Scene&) {});
  RunFrames();
  EXPECT_THAT(ReadDiary(), ElementsAre("bang initialise", "bang freed"));
}

// Each round uses what could hold on to a closed window: objects, a listener and a copy with its
// own container. The bound is tight enough that ten bytes kept for each of 1000 windows, 10'000 in
// all, would fail.
TEST_F(SceneTest, AThousandWindowsLeaveNoMemoryBehind) {
  Scene& garden = Enter("Garden", [](Scene&) {});
  const auto openAndClose = [&](int times) {
    for (int i = 0; i < times; ++i) {
      Scene& window = Open("Window", [](Scene& built) {
        Object& panel = Object::Create("panel", built);
        for (int child = 0; child < 10; ++child) Object::Create("row", panel).Add<Diarist>();
      });
      Scenes::OnLoaded.Add(window, [](Scene&) {});
      BuildObject(
          *window.Find("panel"), [](Object& parent) -> Object& { return Object::Create("copy", parent); },
          [&](Container& container) { container.BindInstance(garden); });
      Scenes::Close(window);
      RunFrames();
    }
    // Ten rows write into the diary in each round, so its text has to go before the count.
    ReadDiary().shrink_to_fit();
    return BytesInUse();
  };
  // A first hundred rounds fill whatever grows once and is then reused, so that only growth per
  // window counts below.
  const std::size_t before = openAndClose(100);
  EXPECT_LT(openAndClose(1000), before + 10'000);
}

TEST_F(SceneTest, ALastingObjectOutlivesTheChange) {
  Scene& garden = Enter("Garden", [](Scene& built) { Object::Create("music", built).Add<Diarist>(); });
  garden.Find("music")->MoveTo(Scenes::Lasting());
  const Handle<Object> music = Scenes::FindObject("music");
  Enter("House", [](Scene&) {});
  EXPECT_TRUE(music);
}

// Fails in two places, in the builder and in the bindings. Both times the caller gets its answer
// and the half-built object is gone.
TEST_F(SceneTest, ASceneThatCannotBeBuiltAnswersWithNoneAndLeavesNothing) {
  const LogRecorder log;
  Enter("Garden", [](Scene&) {});
  Scenes_["Window"] = [](Scene& built) {
    Object::Create("half", built);
    throw InvalidOperationError("a template is missing");
  };
  bool hasAnswered = false;
  const auto open = [&](std::function<void(Container&)> bind) {
    // Reset for each round, so the second can't pass on the first one's answer. It becomes true
    // only if the callback runs with an empty handle.
    hasAnswered = false;
    Scenes::Open(
        {.name = "Window", .bind = std::move(bind), .loaded = [&](Handle<Scene> scene) { hasAnswered = !scene; }});
    RunFrames();
    EXPECT_TRUE(hasAnswered);
    EXPECT_FALSE(Scenes::FindObject("half"));
    EXPECT_FALSE(Scenes::Find("Window"));
  };
  open(nullptr);
  Scenes_["Window"] = [](Scene& built) { Object::Create("half", built); };
  // Nothing binds Bell here, and Get throws for a missing service where Find would give an empty
  // result.
  open([](Container& container) { container.Get<Bell>(); });
}

// Here the error goes on to the caller of BuildObject, after what was already hung under the
// parent has been removed.
TEST_F(SceneTest, ACopyThatCannotBeBuiltLeavesNothing) {
  Scene& scene = Enter("Garden", [](Scene& built) { Object::Create("list", built); });
  const auto build = [](Object& parent) -> Object& {
    Object::Create("half", parent);
    throw InvalidOperationError("a part is missing");
  };
  EXPECT_THROW(BuildObject(*scene.Find("list"), build), InvalidOperationError);
  EXPECT_THAT(scene.Find("list")->Children(), IsEmpty());
}

// Components are destroyed first and can still use the scene's services; then the services are
// disposed, the callback runs, and the memory goes last.
TEST_F(SceneTest, AClosedSceneEndsItsServicesBeforeItsParents) {
  struct Service : IDisposable {
    void Dispose() override { Diary().push_back("disposed"); }
  };
  Enter("Garden", [](Scene&) {});
  Scenes_["Window"] = [](Scene& built) { Object::Create("window", built).Add<Diarist>(); };
  // Nobody asks for the service in this test, so it is bound to be made at the start; otherwise
  // there might be none to dispose.
  Scenes::Open(
      {.name = "Window", .bind = [](Container& container) { container.Bind<Service>(Container::When::Start); }});
  RunFrames(2);
  ReadDiary();
  Scenes::Close(*Scenes::Find("Window"), [] { Diary().push_back("closed"); });
  RunFrames();
  EXPECT_THAT(ReadDiary(), ElementsAre("window disable", "window destroy", "disposed", "closed", "window freed"));
}

// The binding reaches a child of the copy, not just the object that the builder returns, and stays
// unknown to the scene's own container.
TEST_F(SceneTest, ACopyFindsItsArgumentsInAContainerOfItsOwn) {
  Scene& scene = Enter("Garden", [](Scene& built) { Object::Create("dogs", built); });
  Bell bell;
  Object& copy = BuildObject(
      *scene.Find("dogs"),
      [](Object& parent) -> Object& {
        Object& dog = Object::Create("dog", parent);
        Object::Create("collar", dog).Add<BellRinger>();
        return dog;
      },
      [&](Container& container) { container.BindInstance(bell); });
  EXPECT_TRUE(copy.Find("collar")->Get<BellRinger>()->HasBell);
  EXPECT_FALSE(scene.GetContainer().Find<Bell>());
}

}  // namespace
