#include "engine/scene/scene.h"

#include <gmock/gmock.h>

#include "engine/core/errors.h"
#include "engine/core/log.h"
#include "scene_fixture.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct Bell {};

class BellInstaller : public Installer {
 public:
  void Install(Container& container) override { container.Bind<Bell>(); }
};

class BellRinger : public Component {
 public:
  void Initialise(Container& container) override { HasBell = static_cast<bool>(container.Find<Bell>()); }
  bool HasBell = false;
};

TEST_F(SceneTest, ASceneIsBuiltInactiveThenLivesStepByStep) {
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
  EXPECT_THAT(ReadDiary(), ElementsAre("gate initialise", "bell initialise", "gate create", "bell create", "gate enable", "bell enable", "loaded"));
  RunFrames();
  EXPECT_THAT(ReadDiary(), ElementsAre("gate start", "bell start"));
}

TEST_F(SceneTest, HiddenObjectsAreInitialisedAndCreatedOnlyWhenShown) {
  Scene& scene = Enter("Garden", [](Scene& built) {
    Object& shed = Object::Create("shed", built);
    shed.Add<Diarist>();
    shed.SetActive(false);
  });
  RunFrames();
  EXPECT_THAT(ReadDiary(), ElementsAre("shed initialise"));
  scene.Find("shed")->SetActive(true);
  EXPECT_THAT(ReadDiary(), ElementsAre("shed create", "shed enable"));
  scene.Find("shed")->SetActive(false);
  RunFrames();
  EXPECT_THAT(ReadDiary(), ElementsAre("shed disable"));         // hidden before its start: that waits, too
  scene.Find("shed")->SetActive(true);
  RunFrames();
  EXPECT_THAT(ReadDiary(), ElementsAre("shed enable", "shed start"));
}

TEST_F(SceneTest, InstallersRunBeforeAllOthersAskForServices) {
  Scene& scene = Enter("Garden", [](Scene& built) {
    Object::Create("ringer", built).Add<BellRinger>();
    Object::Create("installer", built).Add<BellInstaller>();
  });
  EXPECT_TRUE(scene.Find("ringer")->Get<BellRinger>()->HasBell);
}

TEST_F(SceneTest, WhatIsMadeInAFrameStartsBeforeItsFirstUpdateAndNeverInsideTheCall) {
  Scene& scene = Enter("Garden", [](Scene&) {});
  Object::Create("dog", scene).Add<Diarist>().NotesUpdates = true;
  EXPECT_THAT(ReadDiary(), ElementsAre("dog initialise", "dog create", "dog enable"));
  RunFrames();
  EXPECT_THAT(ReadDiary(), ElementsAre("dog start", "dog update"));
}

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
  EXPECT_FALSE(button);
  EXPECT_FALSE(scene.Find("window"));
  EXPECT_EQ(button->Name, "button");                             // the memory is still there
  EXPECT_THAT(ReadDiary(), IsEmpty());
  RunFrames();
  EXPECT_THAT(ReadDiary(), ElementsAre("window disable", "button disable", "window destroy", "button destroy", "button freed", "window freed"));
  EXPECT_THROW(button->Find("x"), std::logic_error);
}

class SelfDestroyer : public Component {
 public:
  void OnUpdate() override { Owner().Parent()->Destroy(); }
};

TEST_F(SceneTest, AComponentCanDestroyTheWindowItLiesIn) {
  Scene& scene = Enter("Garden", [](Scene& built) { Object::Create("button", Object::Create("window", built)).Add<SelfDestroyer>(); });
  RunFrames();
  EXPECT_THAT(scene.Roots(), IsEmpty());
}

class Thrower : public Component {
 public:
  void OnCreate() override { throw std::runtime_error("no bones"); }
};

TEST_F(SceneTest, AnErrorInOneHookDoesNotStopTheOthers) {
  const LogRecorder log;
  Enter("Garden", [](Scene& built) {
    Object::Create("thrower", built).Add<Thrower>();
    Object::Create("dog", built).Add<Diarist>();
  });
  EXPECT_TRUE(log.Contains(LogLevel::Exception, "no bones"));
  EXPECT_THAT(ReadDiary(), ElementsAre("dog initialise", "dog create", "dog enable"));
}

TEST_F(SceneTest, AChangeWaitsForTheFramesEndAndTheOldSceneGoesBeforeTheNewOneIsBuilt) {
  Enter("Garden", [](Scene& built) { Object::Create("garden", built).Add<Diarist>(); });
  Open("Window", [](Scene& built) { Object::Create("window", built).Add<Diarist>(); });
  RunFrames();
  ReadDiary();
  Scenes::OnChanged.Add(Scenes::Lasting(), [] { Diary().push_back("changed"); });
  Scenes_["House"] = [](Scene& built) {
    Diary().push_back("building");
    Object::Create("house", built).Add<Diarist>();
  };
  Scenes::Change({.name = "House"});
  EXPECT_EQ(Scenes::Current().Name(), "Garden");
  EXPECT_THAT(ReadDiary(), IsEmpty());
  RunFrames();
  EXPECT_THAT(ReadDiary(), ElementsAre("window disable", "window destroy", "window freed", "garden disable", "garden destroy", "garden freed", "changed",
                                       "building", "house initialise", "house create", "house enable"));
  EXPECT_FALSE(Scenes::Find("Window"));
}

TEST_F(SceneTest, LoadsUnderWayAreDroppedWithTheOldSceneAndASecondWishWaitsForTheFirst) {
  Enter("Garden", [](Scene&) {});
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

TEST_F(SceneTest, ALastingObjectOutlivesTheChange) {
  Scene& garden = Enter("Garden", [](Scene& built) { Object::Create("music", built).Add<Diarist>(); });
  garden.Find("music")->MoveTo(Scenes::Lasting());
  const Handle<Object> music = Scenes::FindObject("music");
  Enter("House", [](Scene&) {});
  EXPECT_TRUE(music);
}

TEST_F(SceneTest, ASceneThatCannotBeBuiltAnswersWithNoneAndLeavesNothing) {
  const LogRecorder log;
  Enter("Garden", [](Scene&) {});
  Scenes_["Window"] = [](Scene& built) {
    Object::Create("half", built);
    throw InvalidOperationError("a template is missing");
  };
  bool hasAnswered = false;
  Scenes::Open({.name = "Window", .loaded = [&](Handle<Scene> scene) { hasAnswered = !scene; }});
  RunFrames();
  EXPECT_TRUE(hasAnswered);
  EXPECT_FALSE(Scenes::FindObject("half"));
}

TEST_F(SceneTest, AClosedSceneEndsItsServicesBeforeItsParents) {
  struct Service : IDisposable {
    void Dispose() override { Diary().push_back("disposed"); }
  };
  Enter("Garden", [](Scene&) {});
  Scenes_["Window"] = [](Scene& built) { Object::Create("window", built).Add<Diarist>(); };
  Scenes::Open({.name = "Window", .bind = [](Container& container) { container.Bind<Service>(Container::When::Start); }});
  RunFrames(2);
  ReadDiary();
  Scenes::Close(*Scenes::Find("Window"), [] { Diary().push_back("closed"); });
  RunFrames();
  EXPECT_THAT(ReadDiary(), ElementsAre("window disable", "window destroy", "disposed", "closed", "window freed"));
}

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
