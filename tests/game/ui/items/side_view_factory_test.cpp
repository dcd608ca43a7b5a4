/*
 * Tests the generic side view factories with a small component built from a scene file held in
 * memory. The fixture plays both neighbours of the factories: it supplies the template's bytes as
 * asset source and keeps the registered factories by name. Binding a factory into a container and
 * starting that container registers it, and the container's end takes it out again. The test then
 * creates views by name and looks at which parameters reached them.
 */
#include <gmock/gmock.h>

#include "engine/draw/asset_source.h"
#include "engine/scene/files/component_types.h"
#include "engine/scene/files/scene_files.h"
#include "tests/scene/scene_fixture.h"
#include "ui/items/generic_item_side_view_factory.h"

namespace {

// Keeps what its container offered at Initialise(), so that a test can tell the two factory
// variants apart. The other overrides exist to satisfy the interface.
struct ToDoNotice : Component, IRewardItemSideView {
  void Initialise(Container& container) override {
    Params = container.Find<RewardItemToDoParams>();
    HasDisplayParams = static_cast<bool>(container.Find<RewardDisplayParams>());
  }
  void SetParent(Object&) override {}
  void SetSiblingIndex(int32_t) override {}
  void AllowClose() override {}
  const RewardItemBaseParams& GetRewardParams() const override { return *Params; }
  void UpdateAmountToShow(int32_t, int32_t) override {}
  void ShowIcon(const RewardDisplayParams&) override {}
  bool IsClosing() const override { return false; }
  Maybe<RewardItemToDoParams> Params;
  bool HasDisplayParams = false;
};

class SideViewFactoryTest : public SceneTest, public AssetSource, public IRewardItemSideViewDynamicFactory {
 protected:
  Handle<IRewardItemSideView> Create(std::shared_ptr<RewardItemBaseParams>, const RewardDisplayParams&,
                                     Object&) override {
    return nullptr;
  }
  void RegisterFactory(const std::string& id, IFactory& factory) override { Factories[id] = &factory; }
  void DeregisterFactory(const std::string& id) override { Factories.erase(id); }

  SharedBytes GetFile(std::string_view, std::string_view name) override {
    // One template exists; for other names the empty result stands for a file that isn't there.
    if (name != "templates/notice.xml") return {};
    return SharedBytes(std::make_shared<const std::string>("<object><ToDoNotice/></object>"));
  }
  std::shared_ptr<const Sprite> GetSprite(std::string_view, std::string_view) override { return nullptr; }
  void LoadFile(std::string_view, std::string_view, Callback<SharedBytes>) override {}
  void LoadSprite(std::string_view, std::string_view, Callback<std::shared_ptr<const Sprite>>) override {}

  // Plain pointers to factories the fixture doesn't own. They must not be used once the container
  // that registered them has gone.
  std::map<std::string, IFactory*> Factories;
};

TEST_F(SideViewFactoryTest, ANoticeIsMadeUnderItsNameForAsLongAsItsContainerLives) {
  // The type has to be known before the template is read, because the XML names it as an element.
  ComponentTypes::Add<ToDoNotice>();
  SceneFiles files(*this);
  Object& parent = Object::Create("parent", Enter("Game", [](Scene&) {}));
  const LogRecorder log;
  {
    Container event;
    event.BindInstance<IRewardItemSideViewDynamicFactory>(*this);
    GenericItemSideViewFactory<RewardItemToDoParams>::BindFactory(event, "with", Template(files, "notice"));
    GenericItemSideViewFactoryNoDisplay<RewardItemToDoParams>::BindFactory(event, "without", Template(files, "notice"));
    event.Start();
    const auto toDo = std::make_shared<RewardItemToDoParams>();
    for (const std::string name : {"with", "without"}) {
      const auto& notice = dynamic_cast<ToDoNotice&>(*Factories.at(name)->Create(toDo, {}, parent));
      // Compares addresses: the view must get the very object passed to Create(), not an equal
      // copy.
      EXPECT_EQ(notice.Params.Get(), toDo.get());
      EXPECT_EQ(notice.HasDisplayParams, name == "with");
    }
    EXPECT_THROW(Factories.at("with")->Create(std::make_shared<RewardItemBuffParams>(), {}, parent),
                 InvalidOperationError);
    EXPECT_TRUE(log.Contains(LogLevel::Error, "Wrong factory type for todo."));
  }
  // The inner block has ended the container, and both names must have been deregistered with it.
  EXPECT_TRUE(Factories.empty());
}

}  // namespace
