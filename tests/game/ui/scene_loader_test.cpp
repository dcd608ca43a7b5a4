/*
 * Tests how the scene loader brings windows and scenes in and out. Loading and unloading take
 * frames and are answered through callbacks, which the tests write to the diary; a request for
 * something already loaded, or already gone, is answered inside the call. Requests for the same
 * window that overlap are worked off in order. The camera lock, the queued save and the views
 * found are the side effects that the tests watch.
 */
#include "app/state/game_server_data.h"
#include "engine/core/data/enums.h"
#include "engine/core/log/log.h"
#include "tests/game/ui_fixture.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct IBoardView : virtual IView {
  std::string Notice;
};
struct BoardView : Component, virtual IBoardView {
  explicit BoardView(std::string notice) { Notice = std::move(notice); }
};

class SceneLoaderTest : public UiTest {
 protected:
  SceneLoaderTest() {
    for (const UIScene ui : {UIScene::PopupUI, UIScene::PopupCertificateUI}) {
      Scenes_[NameOf(ui)] = [this, ui](Scene& scene) {
        ++Built;
        Object::Create("PopupCanvas", scene).Add<BoardView>(NameOf(ui));
      };
    }
    EnterScene();
  }
  ~SceneLoaderTest() override { Scenes::End(); }  // before what the scene uses

  void Install(Container& container) override { container.BindInstance(Game); }

  // What the answer brings lands in the diary.
  void Load(UIScene ui, bool lockCamera = false, const std::string& path = "PopupCanvas") {
    Loader().LoadUIAsync<IBoardView>(ui, path,
                                     {Opener,
                                      [this](Handle<IBoardView> view) {
                                        Last = view;
                                        Diary().push_back(view ? view->Notice : "none");
                                      }},
                                     lockCamera);
  }
  void Unload(UIScene ui, Handle<IView> view = nullptr) {
    Loader().UnloadUIAsync(ui, view, [] { Diary().push_back("closed"); });
  }

  int Built = 0;
  // Owner of the callbacks that Load passes on. Ending its life stands for a caller that has gone,
  // whose answer must then be dropped.
  struct : Tracked {
  } Opener;
  Handle<IBoardView> Last;
  GameServerData Game;
};

TEST_F(SceneLoaderTest, AWindowIsThereOnceHoweverManyAskForIt) {
  Load(UIScene::PopupUI);
  Load(UIScene::PopupUI);
  EXPECT_FALSE(Loader().IsUILoaded(UIScene::PopupUI));
  RunFrames(2);
  EXPECT_TRUE(Loader().IsUILoaded(UIScene::PopupUI));
  Load(UIScene::PopupUI);  // answered inside the call
  EXPECT_THAT(ReadDiary(), ElementsAre("PopupUI", "PopupUI", "PopupUI"));
  // Three requests were answered by one build: two shared the same loading and the third found the
  // window there.
  EXPECT_EQ(Built, 1);
  EXPECT_EQ(Loader().GetIfLoaded<IBoardView>(UIScene::PopupUI, "PopupCanvas"), Last);
  EXPECT_FALSE(Loader().GetIfLoaded<IBoardView>(UIScene::PopupCertificateUI, "PopupCanvas"));

  Unload(UIScene::PopupUI, Last);
  EXPECT_FALSE(Loader().IsUILoaded(UIScene::PopupUI));
  RunFrames();
  EXPECT_FALSE(Scenes::Find("PopupUI"));
  Unload(UIScene::PopupUI);
  EXPECT_THAT(ReadDiary(), ElementsAre("closed", "closed"));
}

TEST_F(SceneLoaderTest, WhatOverlapsHappensInTurn) {
  Load(UIScene::PopupUI, true);
  // The window is asked for and given up before a frame has run. Its load gets no answer, the
  // unload does, and neither the scene nor the camera lock stays behind.
  Opener.EndLife();  // closed before it came
  Unload(UIScene::PopupUI);
  RunFrames(2);
  EXPECT_THAT(ReadDiary(), ElementsAre("closed"));
  EXPECT_FALSE(Scenes::Find("PopupUI"));
  EXPECT_FALSE(Dragger.IsLocked);

  // Opener's life is over, so the second half needs an owner of its own.
  struct : Tracked {
  } next;
  const auto open = [&] {
    Loader().LoadUIAsync<IView>(UIScene::PopupUI, "PopupCanvas",
                                {next, [](Handle<IView> view) { Diary().push_back(view ? "open" : "none"); }}, true);
  };
  open();
  RunFrames(2);
  Unload(UIScene::PopupUI);
  open();  // while the last one is on its way out
  RunFrames(3);
  EXPECT_THAT(ReadDiary(), ElementsAre("open", "closed", "open"));
  EXPECT_TRUE(Loader().IsUILoaded(UIScene::PopupUI));
  EXPECT_TRUE(Dragger.IsLocked);
}

TEST_F(SceneLoaderTest, TheCameraStaysLockedUntilTheLastWindowThatWantsItHasGone) {
  Load(UIScene::PopupCertificateUI);
  RunFrames(2);
  EXPECT_FALSE(Dragger.IsLocked);
  // A window that is already open can still ask for the lock. Two windows now hold it, and closing
  // one of them must not release it.
  Load(UIScene::PopupCertificateUI, true);
  Load(UIScene::PopupUI, true);
  RunFrames(2);
  EXPECT_TRUE(Dragger.IsLocked);
  Unload(UIScene::PopupUI);
  RunFrames();
  EXPECT_TRUE(Dragger.IsLocked);
  Unload(UIScene::PopupCertificateUI);
  RunFrames();
  EXPECT_FALSE(Dragger.IsLocked);
}

TEST_F(SceneLoaderTest, AWindowsOwnSceneIsSearchedFirst) {
  Load(UIScene::PopupUI);
  Load(UIScene::PopupCertificateUI);
  RunFrames(2);
  // Both windows have a root called PopupCanvas, so a search by name across scenes could return
  // the wrong one.
  Load(UIScene::PopupUI);
  EXPECT_THAT(ReadDiary(), ElementsAre("PopupUI", "PopupCertificateUI", "PopupUI"));
}

TEST_F(SceneLoaderTest, WhatCantBeHadIsAnsweredWithNone) {
  LogRecorder log;
  Load(UIScene::PopupUI, true, "Nowhere");
  // The popup's scene has no object of this name, so it is found in another scene, and the answer
  // is none for want of the view.
  Load(UIScene::PopupUI, false, "camera");
  Scenes_["ErrorUI"] = [](Scene&) { throw std::runtime_error("torn"); };
  Load(UIScene::ErrorUI, true);
  RunFrames(2);
  EXPECT_THAT(ReadDiary(), ElementsAre("none", "none", "none"));
  EXPECT_TRUE(log.Contains(LogLevel::Warning, "Unable to find object at path Nowhere"));
  EXPECT_TRUE(log.Contains(LogLevel::Warning, "Unable to find component of type IBoardView in object camera"));
  EXPECT_TRUE(log.Contains(LogLevel::Error, "Attempted to load UI scene (ErrorUI) failed"));
  EXPECT_FALSE(Loader().IsUILoaded(UIScene::ErrorUI));
  Unload(UIScene::PopupUI);  // it has no view, but it is there
  RunFrames();
  // Two requests wanted the lock. The failed one must not keep it, and the other gives it up when
  // its window goes, even though its view wasn't found.
  EXPECT_FALSE(Dragger.IsLocked);
}

TEST_F(SceneLoaderTest, ASceneEndsWithItsWindowsAfterEverybodyHasHeardOfIt) {
  struct Listener : Tracked {
    void Note() { Diary().push_back("leaves " + Scenes::Current().Name()); }
  } listener;
  const auto enter = [this, &listener](Scene& scene) {
    BuildScene(scene);
    Object& object = Object::Create("listener", scene);
    object.Add<Services>(
        [&](Container& container) { container.Get<ISceneLoader>().OnSceneUnloading.Add<&Listener::Note>(listener); });
  };
  Scenes_["GameScene"] = Scenes_["SplashScene"] = Scenes_["LiveStreamScene"] = enter;
  // The other scenes add the listener to their own loader while they are built. This scene is
  // running already, so it is added by hand.
  Loader().OnSceneUnloading.Add<&Listener::Note>(listener);
  Load(UIScene::PopupUI, true);
  RunFrames(2);
  ReadDiary();

  // The reference is kept because each scene has its own loader. This one counts as destroyed as
  // soon as the first change is asked for, yet it must still take the second, which waits its
  // turn. SaveQueued is cleared in between to show that the second change queues a save as well.
  ISceneLoader& old = Loader();
  old.LoadSceneAsync("SplashScene", [] { Diary().push_back("enters " + Scenes::Current().Name()); });
  EXPECT_TRUE(old.IsDestroyed());
  EXPECT_TRUE(Game.SaveQueued);
  Game.SaveQueued = false;
  old.LoadSceneAsync("LiveStreamScene");  // waits for the first
  RunFrames(3);
  EXPECT_THAT(ReadDiary(), ElementsAre("leaves GameScene", "enters SplashScene", "leaves SplashScene"));
  EXPECT_EQ(Loader().CurrentScene(), "LiveStreamScene");
  EXPECT_TRUE(Game.SaveQueued);
  EXPECT_FALSE(Scenes::Find("PopupUI"));

  Load(UIScene::PopupUI);
  RunFrames(2);
  EXPECT_THAT(ReadDiary(), ElementsAre("PopupUI"));
}

TEST_F(SceneLoaderTest, AnEventsScenesFindEachOther) {
  Scenes_["SpringFair"] = [](Scene& scene) {
    // A root without a view comes first, so the loader has to look further to find the fair.
    Object::Create("decoration", scene);
    Object::Create("fair", scene).Add<BoardView>("fair").Owner().Add<Services>([](Container& container) {
      container.BindMade<std::string>([] { return std::make_shared<std::string>("tulips"); });
    });
  };
  Scenes_["SpringStall"] = [](Scene& scene) { Object::Create("stall", scene); };
  Handle<Scene> fair;
  Loader().LoadSceneAdditiveAsync<IBoardView>({.SceneName = "SpringFair", .Contract = "fair-1"},
                                              [&](Handle<IBoardView> view, Handle<Scene> scene) {
                                                fair = scene;
                                                Diary().push_back(view->Notice);
                                              });
  RunFrames(2);
  Loader().LoadSceneAdditiveAsync<IBoardView>(
      {.SceneName = "SpringStall", .ParentContract = "fair-1"}, [&](Handle<IBoardView> view, Handle<Scene> scene) {
        // The stall has neither a view nor a string of its own. "tulips" comes from the fair's
        // services, reached through the parent contract "fair-1".
        Diary().push_back(view ? "a view" : scene->GetContainer().Get<std::string>());
      });
  RunFrames(2);
  EXPECT_THAT(ReadDiary(), ElementsAre("fair", "tulips"));
  Loader().UnloadScene(*fair, [] { Diary().push_back("gone"); });
  RunFrames();
  EXPECT_THAT(ReadDiary(), ElementsAre("gone"));
}

}  // namespace
