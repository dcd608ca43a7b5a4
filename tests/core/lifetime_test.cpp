/*
 * Exercises how Tracked objects end in two stages: EndLife makes their handles null, and FreeLater
 * leaves the memory in place until FreeEnded. In between, code that is still running inside the
 * object can finish. Callbacks and events follow the same rule and stop acting for an owner that
 * has ended. The view classes at the end put this together, with a controller that closes its view
 * from within the view's own event.
 */
#include "engine/core/run/lifetime.h"

#include <gmock/gmock.h>

#include "engine/core/run/callback.h"
#include "engine/core/run/event.h"

namespace {

struct Dog : Tracked {
  std::string name = "Biscuit, who lives on the heap";
};

TEST(Lifetime, HandleIsNullFromTheEndButStillReachesTheObjectUntilItsMemoryGoes) {
  auto* dog = new Dog;
  const Handle<Dog> first = dog;
  const Handle<const Tracked> asBase = first;

  dog->EndLife();
  FreeLater(dog);
  EXPECT_FALSE(first);
  EXPECT_FALSE(asBase);
  EXPECT_EQ(first, nullptr);
  // Null in a test, yet still usable through the arrow, because the memory hasn't gone.
  EXPECT_EQ(first->name, "Biscuit, who lives on the heap");

  FreeEnded();
  // After freeing, use throws instead of reading dead memory, the same as for a handle that was
  // never set.
  EXPECT_THROW(first->name.clear(), std::logic_error);
  EXPECT_THROW(*Handle<const Tracked>(first), std::logic_error);
  EXPECT_THROW(Handle<Dog>()->name.clear(), std::logic_error);
}

TEST(Lifetime, ACopyHasALifeOfItsOwn) {
  Dog dog;
  auto copy = std::make_unique<Dog>(dog);
  const Handle<Dog> original = &dog, copied = copy.get();
  // Copies the fields but not the life: dog keeps its own, so destroying the copy leaves handles
  // to dog valid.
  dog = *copy;
  copy = nullptr;
  EXPECT_TRUE(original);
  EXPECT_FALSE(copied);
}

TEST(Lifetime, WhatIsFreedMayHoldTheLastReferenceToOthers) {
  struct Chained {
    std::shared_ptr<Chained> next;
    int* freed;
    ~Chained() { ++*freed; }
  };
  int freed = 0;
  std::shared_ptr<Chained> first;
  // Each new object holds the one before it, and the deleter queues an object instead of deleting
  // it.
  for (int i = 0; i < 3; ++i) first = {new Chained{first, &freed}, [](Chained* object) { FreeLater(object); }};
  first = nullptr;
  EXPECT_EQ(freed, 0);
  // Only the outermost object is queued at first. Freeing it drops its next, whose deleter calls
  // FreeLater in the midst of this call, so FreeEnded must go on until nothing is left.
  FreeEnded();
  EXPECT_EQ(freed, 3);
}

TEST(Lifetime, WhatMayBeAbsentThrowsWhenItIsUsed) {
  Dog dog;
  EXPECT_EQ(Maybe<Dog>(&dog)->name, dog.name);
  try {
    Maybe<Dog>()->name.clear();
    FAIL();
  } catch (const std::logic_error& error) {
    // The message ends with the type's name, which tells what was absent.
    EXPECT_THAT(error.what(), testing::EndsWith("Dog"));
  }
}

// Pictures, table rows and replies often come when the one who asked has gone.
TEST(Lifetime, AnAnswerActsOnlyWhileTheOneWhoMustActLives) {
  std::string shown;
  auto view = std::make_unique<Dog>();
  // Bound to the view, so it does nothing once the view is gone. The next one has no owner and
  // still runs; an empty Callback may be called and does nothing.
  const Callback<const std::string&> toView{*view, [&](const std::string& picture) { shown += picture; }};
  const Callback<const std::string&> toNobody{[&](const std::string&) { shown += "unloaded "; }};
  toView("dog ");
  EXPECT_TRUE(toView);
  view = nullptr;
  toView("cat ");
  toNobody("cat ");
  Callback<const std::string&>()("cat ");
  EXPECT_EQ(shown, "dog unloaded ");
  EXPECT_FALSE(toView);
}

// Views: a controller sees nothing but an interface, parts of which a base view fulfils.

struct IView {
  virtual ~IView() = default;
  virtual void DestroySelf() = 0;
};
struct ICloseRequester {
  virtual ~ICloseRequester() = default;
  Event<> OnCloseRequested;
};
// With virtual bases a KitchenView has one IView and one OnCloseRequested, shared with PopupView.
// Without them PopupView's DestroySelf wouldn't fulfil this interface, and there would be two
// separate events.
struct IKitchenView : virtual IView, virtual ICloseRequester {
  virtual void ShowRecipes(int count) = 0;
};
class PopupView : public Tracked, public virtual IView, public virtual ICloseRequester {
 public:
  // Ends the view at once but frees it later, since the call may come from a handler of its own
  // event.
  void DestroySelf() override {
    EndLife();
    FreeLater(this);
  }
  void TapClose() { OnCloseRequested(); }
};
class KitchenView : public PopupView, public virtual IKitchenView {
 public:
  void ShowRecipes(int count) override { shown = count; }
  int shown = 0;
};

struct KitchenController : Tracked {
  // The interface isn't Tracked itself; the handle has to follow the life of the object behind it.
  Handle<IKitchenView> view;
  int closed = 0;

  void Open(IKitchenView* opened) {
    view = opened;
    view->OnCloseRequested.Add<&KitchenController::Close>(*this);
    view->ShowRecipes(5);
  }
  void Close() {
    ++closed;
    view->DestroySelf();
    // The handle is null by now, but the view's memory remains until FreeEnded, so its event can
    // still be reached.
    view->OnCloseRequested.Remove<&KitchenController::Close>(*this);
  }
};

TEST(Views, AControllerClosesItsViewInsideTheViewsOwnEvent) {
  auto* view = new KitchenView;
  KitchenController controller;
  controller.Open(view);
  EXPECT_EQ(view->shown, 5);

  view->TapClose();
  // The raw pointer is still good here, as nothing has been freed. The controller no longer
  // listens, so closed stays at 1.
  view->TapClose();
  EXPECT_EQ(controller.closed, 1);
  EXPECT_FALSE(controller.view);

  FreeEnded();
  EXPECT_THROW(controller.view->ShowRecipes(1), std::logic_error);
}

}  // namespace
