#include "benchmarks/bench.h"
#include "engine/core/frame.h"
#include "engine/core/text.h"
#include "engine/draw/asset_source.h"
#include "engine/scene/files/scene_components.h"
#include "engine/scene/files/scene_files.h"
#include "engine/scene/layout/layout.h"

namespace {

// A window of 200 objects: 24 cards of 8 in a scrolling grid.
class WindowFiles : public AssetSource {
 public:
  SharedBytes GetFile(std::string_view, std::string_view name) override {
    if (name == "scenes/Window.xml") return Text(_scene);
    return name == "templates/itemCard.xml" ? Text(_card) : SharedBytes();
  }
  std::shared_ptr<const Sprite> GetSprite(std::string_view, std::string_view) override { return _sprite; }
  void LoadFile(std::string_view, std::string_view, Callback<SharedBytes>) override {}
  void LoadSprite(std::string_view, std::string_view, Callback<std::shared_ptr<const Sprite>>) override {}

 private:
  static SharedBytes Text(const std::string& text) { return SharedBytes(std::make_shared<const std::string>(text)); }
  static std::string MakeScene() {
    std::string cards;
    for (int i = 0; i < 24; ++i) cards += Format("<itemCard title='Oat bones' price='{0}' picture='treat'/>", {i});
    return Format(R"(
      <object name="Canvas"><Canvas/>
        <object name="Window" stretch="40"><Image Picture="panel"/>
          <object name="Title" anchors="0 1 1 1"><Label Text="Kitchen" Size="52"/></object>
          <object name="List" stretch="24"><ScrollArea Content="Window/List/Viewport/Content"/>
            <object name="Viewport" stretch="0"><Clip/>
              <object name="Content" anchors="0 1 1 1">
                <GridGroup CellSize="296 626" Spacing="16 16"/><ContentSize/>{0}</object></object></object>
          <object name="Close"><Image Picture="close"/><Button/></object>
        </object>
      </object>)",
                  {cards});
  }

  const std::string _scene = MakeScene();
  const std::string _card = R"(
    <object title="Name/Label.Text" price="Buy/Price/Label.Text" picture="Picture/Image.Picture"><Image Picture="card"/>
      <object name="Picture" anchor="0.5 1" pivot="0.5 1" size="272 226"><Image KeepsAspect="true"/></object>
      <object name="Name" anchors="0 1 1 1" size="-32 54"><Label Size="36" Tint="4A2E25"/></object>
      <object name="Time"><HorizontalGroup Spacing="8"/><object name="Text"><Label/></object></object>
      <object name="Buy" anchors="0 0 1 0" size="-44 100"><Image Picture="btn-price"/><Button Pressed="btn-price-pressed"/>
        <object name="Coin"><Image Picture="coin"/></object><object name="Price"><Label Size="40"/></object>
      </object>
    </object>)";
  const std::shared_ptr<const Sprite> _sprite = std::make_shared<Sprite>();
};

}  // namespace

// From its files' text to a living window that is laid out; the limit is 5 ms.
MEASURE(window) {
  AddSceneComponents();
  WindowFiles files;
  Scenes::Start(nullptr);
  const double milliseconds = MillisecondsOf([&] {
    Scenes::SetSource(std::make_unique<SceneFiles>(files));
    Scenes::Change({.name = "Window"});
    Frame::Run(0.016);
    Layout::Update();
  });
  Scenes::End();
  return {.ours = milliseconds, .reference = 5};
}
