/*
 * Checks the order in which controllers are set up, started, updated and ended. Each Diarist
 * writes its steps into one shared diary, so the order across several controllers shows in a
 * single list. The manager is driven by hand, one Tick and one LateTick per frame, and reading the
 * diary empties it for the next check.
 */
#include <gmock/gmock.h>

#include "app/controllers/controller_manager.h"
#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

std::vector<std::string> diary;
std::vector<std::string> Read() { return std::exchange(diary, {}); }

class Diarist : public ControllerBase {
 public:
  explicit Diarist(std::string name) : _name(std::move(name)) {}
  void StartController() override {
    // The base comes first because it throws for a controller that was not set up, and then no
    // start is noted.
    ControllerBase::StartController();
    Note("start");
  }
  void UpdateController() override {
    Note("update");
    // Runs after the note, so whatever the hook causes appears behind this controller's own
    // update.
    if (OnUpdate) OnUpdate();
  }
  void LateUpdateController() override { Note("late"); }
  std::function<void()> OnSetup, OnUpdate;
  bool FailsToEnd = false;

 protected:
  void SetupController() override {
    Note("setup");
    if (OnSetup) OnSetup();
  }
  void SetupViews() override { Note("views"); }
  void CleanupController() override { Note("cleanup"); }
  void CleanupViews() override {
    Note("close");
    if (FailsToEnd) throw InvalidOperationError("stuck");
  }

 private:
  void Note(const std::string& what) { diary.push_back(_name + " " + what); }
  std::string _name;
};

class ControllerTest : public testing::Test {
 protected:
  // The diary is global and outlives a test, so it is emptied here.
  ControllerTest() { diary.clear(); }
  void RunFrame() {
    manager.Tick();
    manager.LateTick();
  }
  ControllerManager manager;
  std::shared_ptr<Diarist> master = std::make_shared<Diarist>("master"), child = std::make_shared<Diarist>("child");
};

TEST_F(ControllerTest, ChildrenAreSetUpInsideTheParentsSetUpAndAllStartInTheLateTick) {
  master->OnSetup = [&] { master->InitialiseChildController(*child); };
  RunFrame();
  manager.DeferredGameStart(*master);
  // Set-up happens at once, inside DeferredGameStart. The child finishes before its parent does,
  // and that puts it first in the frames that follow.
  EXPECT_THAT(Read(), ElementsAre("master setup", "child setup", "child views", "master views"));
  // A second initialisation is refused and leaves no trace in the diary.
  EXPECT_FALSE(child->InitialiseController(manager));
  RunFrame();
  // The Tick of this frame updates nobody, since both start in its LateTick.
  EXPECT_THAT(Read(), ElementsAre("child start", "master start", "child late", "master late"));
  RunFrame();
  EXPECT_THAT(Read(), ElementsAre("child update", "master update", "child late", "master late"));
}

TEST_F(ControllerTest, WhoIsDestroyedInATickStillGetsThatFrameAndLeavesItsParent) {
  manager.DeferredGameStart(*master);
  // Added after the master's set-up is complete, so here the master is updated first.
  master->InitialiseChildController(*child);
  RunFrame();
  Read();
  master->OnUpdate = [&] {
    child->Destroy();
    // The second call has no effect: closing and cleaning up are noted once.
    child->Destroy();
  };
  manager.Tick();
  EXPECT_THAT(Read(), ElementsAre("master update", "child close", "child cleanup", "child update"));
  // The child stays with its parent until the LateTick removes it.
  EXPECT_TRUE(master->GetChildController<Diarist>());
  manager.LateTick();
  EXPECT_FALSE(master->GetChildController<Diarist>());
  Read();
  master->OnUpdate = nullptr;
  RunFrame();
  EXPECT_THAT(Read(), ElementsAre("master update", "master late"));
}

TEST_F(ControllerTest, AFailingChildKeepsNobodyFromEnding) {
  manager.DeferredGameStart(*master);
  const auto other = std::make_shared<Diarist>("other");
  master->InitialiseChildController(*child);
  master->InitialiseChildController(*other);
  child->FailsToEnd = true;
  Read();
  const LogRecorder log;
  manager.DestroyMasterController();
  // Children end before their master, in the order they were added. The failing child still gets
  // its cleanup, and its exception ends up in the log instead of stopping the rest.
  EXPECT_THAT(Read(), ElementsAre("child close", "child cleanup", "other close", "other cleanup", "master close",
                                  "master cleanup"));
  EXPECT_TRUE(log.Contains(LogLevel::Error, "stuck"));
}

TEST_F(ControllerTest, MisuseIsRefused) {
  EXPECT_THROW(master->InitialiseChildController(*child), InvalidOperationError);
  EXPECT_THROW(master->StartController(), InvalidOperationError);
  EXPECT_THAT(Read(), IsEmpty());
}

}  // namespace
