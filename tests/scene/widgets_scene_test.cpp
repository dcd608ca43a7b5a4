/*
 * Loads the authored WidgetsScene with the real scene loader and paints its frames into a list,
 * without a window. Small components take the place of the game's own, and one picture serves for
 * all, so only files, widgets and layout are under test. The fixture registers the types, binds
 * the assets, asks for the scene and runs three frames before a test begins.
 */
#include <gmock/gmock.h>

#include <filesystem>

#include "engine/core/frame.h"
#include "engine/core/json.h"
#include "engine/core/log.h"
#include "engine/draw/asset_source.h"
#include "engine/outside/files.h"
#include "engine/scene/drawing/camera.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/drawing/painter.h"
#include "engine/scene/files/component_types.h"
#include "engine/scene/files/references.h"
#include "engine/scene/files/scene_components.h"
#include "engine/scene/files/scene_files.h"
#include "engine/scene/files/theme.h"
#include "engine/scene/widgets/drop_down.h"
#include "tests/allocations.h"
#include "tests/authored.h"

namespace {

// Stands in for the game's component of that name: shows the English text of a key.
class LocalisedText : public Component {
 public:
  std::string Key;
  void Initialise(Container&) override {
    // Read once for the whole program. On merging, a key that is in both files keeps the text of
    // the first.
    static std::map<std::string, std::string> texts;
    if (texts.empty())
      for (const char* file : {"assets/texts/Core_English.json", "assets/texts/Debug_English.json"}) {
        std::map<std::string, std::string> more;
        ReadJson(*Files::Read(file), more);
        texts.merge(more);
      }
    // An unknown key throws from at. Thrown in a hook, that ends up in the log, where
    // EveryTextFitsItsElement looks for exceptions.
    if (!Key.empty()) Owner().Get<Label>()->SetText(texts.at(Key));
  }

 private:
  DESCRIBE(Key)
};

// Stand for what the layer of movements brings.
class SkeletonView : public Component {};
// Keeps the described fields but does nothing with them.
class AnimationShow : public Component {
  std::string Bundle, Name;
  std::vector<std::string> Skins;
  Handle<Label> Caption;
  DESCRIBE(Bundle, Name, Skins, Caption)
};

// What authors write, with one picture for all.
class AuthoredAssets : public AssetSource {
 public:
  // The bundle is ignored; the name alone finds the file.
  SharedBytes GetFile(std::string_view, std::string_view name) override { return ReadAuthored(name); }
  std::shared_ptr<const Sprite> GetSprite(std::string_view, std::string_view) override { return _sprite; }
  // The callbacks of both Load calls never run. Whoever waits for one here waits for good, so the
  // scene must get by with the Get calls, which answer at once.
  void LoadFile(std::string_view, std::string_view, Callback<SharedBytes>) override {}
  void LoadSprite(std::string_view, std::string_view, Callback<std::shared_ptr<const Sprite>>) override {}

 private:
  const std::shared_ptr<const Sprite> _sprite = Sprite::Of(std::make_shared<Texture>(Picture(100, 100)));
};

class WidgetsSceneTest : public testing::Test {
 protected:
  WidgetsSceneTest() {
    AddSceneComponents();
    // The types have to be known before the scene file is read, which the Change below sets going.
    ComponentTypes::Add<LocalisedText, SkeletonView, AnimationShow>();
    Scenes::Start([this](Container& app) {
      app.BindInstance<AssetSource>(_assets);
      app.Bind<Theme>();
    });
    Scenes::SetSource(std::make_unique<SceneFiles>(_assets));
    Scenes::Change({.name = "WidgetsScene"});
    RunFrames(3);
  }
  // Runs before the members go, so the scenes end while _assets, which they were given by
  // reference, still exists.
  ~WidgetsSceneTest() override { Scenes::End(); }

  void RunFrames(int count) {
    for (int i = 0; i < count; ++i) {
      Frame::Run(1 / 60.0);
      // There is no camera until the scene has been built, so the first frames may paint nothing.
      if (const Handle<Camera> camera = Camera::Main()) {
        _list.Begin();
        Painter(_list, camera->View()).PaintAll();
      }
    }
  }

  // Declared first, so it already listens while the constructor's body loads the scene.
  const LogRecorder _log;
  AuthoredAssets _assets;
  DrawList _list;
};

TEST_F(WidgetsSceneTest, EveryTextFitsItsElement) {
  int32_t labels = 0;
  Scenes::Current().Find("Widgets")->ForEachInChildren<Label>([&](Label& label) {
    // Hidden and empty labels are left out of the count, too, so that the minimum below speaks of
    // texts really measured.
    if (!label.IsActive() || label.Text().empty()) return;
    ++labels;
    EXPECT_TRUE(label.Lines().Fits()) << label.Owner().Path() << ": " << label.Text();
  });
  // Without a minimum the test would pass on a scene in which no label was found.
  EXPECT_GE(labels, 40);
  EXPECT_FALSE(_log.Contains(LogLevel::Exception, ""));
}

// Both ways of closing have to put the list away; hiding must also take back the button's selected
// state, or it would look open when shown again.
TEST_F(WidgetsSceneTest, ADropDownClosesWithTheChoiceAndWhenItIsHidden) {
  DropDown& choice = *Scenes::Current().Find("Widgets")->GetInChildren<DropDown>();
  std::vector<int32_t> chosen;
  choice.Chosen.Add(choice, [&](int32_t index) { chosen.push_back(index); });
  choice.SetOptions({"Basket", "Sofa", "Rug"});
  choice.Open();
  ASSERT_EQ(choice.Rows->Children().size(), 3);
  // The third row is index 2, "Rug": the click reports the index, changes the caption and closes
  // the list.
  choice.Rows->Children()[2]->GetInChildren<Button>()->Click();
  EXPECT_EQ(chosen, std::vector{2});
  EXPECT_EQ(choice.Caption->Text(), "Rug");
  EXPECT_FALSE(choice.List->IsActiveSelf());

  choice.Open();
  RunFrames(1);
  choice.Owner().SetActive(false);
  choice.Owner().SetActive(true);
  EXPECT_FALSE(choice.List->IsActiveSelf());
  EXPECT_FALSE(choice.Owner().Get<Button>()->GetState() == Button::State::Selected);
}

TEST_F(WidgetsSceneTest, TheBackKeyClosesADropDownAndNothingElse) {
  DropDown& choice = *Scenes::Current().Find("Widgets")->GetInChildren<DropDown>();
  const WindowEvent escape{.What = WindowEvent::Kind::KeyDown, .Text = "Escape"};
  choice.Open();
  Touches::Take({&escape, 1});
  EXPECT_FALSE(choice.List->IsActiveSelf());
  // The drop-down takes the key for itself, so the rest of the game doesn't see the same press.
  EXPECT_FALSE(Touches::WentDown("Escape"));
}

TEST_F(WidgetsSceneTest, AnIdleFrameAllocatesNothing) {
  // An empty scene would allocate nothing either, so the right one must be there.
  ASSERT_EQ(Scenes::Current().Name(), "WidgetsScene");
  RunFrames(100);  // buttons and bars have come to rest
  const std::size_t before = AllocationCount;
  // Painting is counted along with the frame itself. The list is a member and begins anew each
  // time, so it can keep its memory.
  RunFrames(10);
  EXPECT_EQ(AllocationCount, before);
}

}  // namespace
