/*
 * Feeds scenes and templates written as XML to SceneFiles through assets held in memory, and
 * checks the objects, references, held pictures and error messages that result. Load stores a text
 * as the scene Town, changes to it and runs one frame. A picture asked for through LoadSprite only
 * joins a queue, so a test decides when it arrives by running Loading, and then runs another frame
 * in which the scene can be built.
 */
#include "engine/scene/files/scene_files.h"

#include <gmock/gmock.h>

#include <map>

#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"
#include "engine/core/run/frame.h"
#include "engine/draw/asset_source.h"
#include "engine/scene/drawing/camera.h"
#include "engine/scene/drawing/canvas.h"
#include "engine/scene/files/component_types.h"
#include "engine/scene/files/references.h"
#include "engine/scene/layout/rect_transform.h"

using testing::HasSubstr;

namespace {

class Words : public Component {
 public:
  std::string Text;
  SpriteRef Icon;
  void Say(const std::string& text) { Text = text; }

 private:
  // Files set the listed fields as attributes by these names, and CALLABLE lets an action such as
  // Words.Say(Woof.) reach the method.
  DESCRIBE(Text, Icon)
  CALLABLE(&Words::Say)
};

// Not a component but an entry of a list: each Stops element inside a Bus element makes one, in
// the order of the file.
struct Stop {
  std::string Name;
  Handle<Words> Sign;
  DESCRIBE(Name, Sign)
};

class Bus : public Component {
 public:
  Handle<Words> Driver;
  std::vector<Stop> Stops;
  Template Passenger;
  // Filled from a text of calls separated by semicolons, each with a path to its object, a type
  // and a method.
  Actions OnArrival;

 private:
  DESCRIBE(Driver, Stops, Passenger, OnArrival)
};

// Ignores the bundle, so "town:bell" and "bell" lead to the same entry. Files are answered within
// the call, pictures only when the test runs what lies in Loading.
class MemoryAssets : public AssetSource {
 public:
  std::map<std::string, std::string, std::less<>> Files;
  std::map<std::string, std::shared_ptr<const Sprite>, std::less<>> Sprites;
  std::vector<std::function<void()>> Loading;
  bool ClosesWhileReading = false;

  SharedBytes GetFile(std::string_view, std::string_view name) override {
    const auto found = Files.find(name);
    return found == Files.end() ? SharedBytes() : SharedBytes(std::make_shared<const std::string>(found->second));
  }
  std::shared_ptr<const Sprite> GetSprite(std::string_view, std::string_view name) override {
    const auto found = Sprites.find(name);
    return found == Sprites.end() ? nullptr : found->second;
  }
  void LoadFile(std::string_view bundle, std::string_view name, Callback<SharedBytes> then) override {
    // Taken before the files are cleared, so the reader still gets this text, but whatever it
    // looks up afterwards is gone.
    const SharedBytes text = GetFile(bundle, name);
    if (ClosesWhileReading) Files.clear();
    then(text);
  }
  void LoadSprite(std::string_view, std::string_view name, Callback<std::shared_ptr<const Sprite>> then) override {
    // The name is copied because the view may no longer be valid when the test runs the queue.
    Loading.push_back([this, name = std::string(name), then] {
      // "lost" is the one name that never gets a picture; its callback receives null.
      if (name != "lost") Sprites[name] = std::make_shared<Sprite>();
      then(Sprites[name]);
    });
  }
};

class SceneFilesTest : public testing::Test {
 protected:
  SceneFilesTest() {
    ComponentTypes::Add<Words, Bus, Camera, Canvas>();
    Scenes::Start(nullptr);
    Scenes::SetSource(std::make_unique<SceneFiles>(_assets));
    // Apart from size, the attributes of the root are parameters: each names the part and field
    // its value goes to. The icon goes to two, the Words of Letters and those of the root itself.
    _assets.Files["templates/sign.xml"] = R"(
      <object size="80 20" text="Letters/Words.Text" icon="Letters/Words.Icon, Words.Icon" wide="Letters/Object.size">
        <Words/>
        <object name="Letters"><Words Text="?"/></object>
      </object>)";
  }
  // Runs before the members are destroyed, so the assets that SceneFiles was built on still exist
  // while the scenes end.
  ~SceneFilesTest() override { Scenes::End(); }

  // While pictures are still awaited after the one frame, the callback hasn't run, and the result
  // is whatever _scene held before.
  Handle<Scene> Load(const std::string& text) {
    _assets.Files["scenes/Town.xml"] = text;
    Scenes::Change({.name = "Town", .loaded = [this](Handle<Scene> scene) { _scene = scene; }});
    Frame::Run(0.01);
    return _scene;
  }

  MemoryAssets _assets;
  Handle<Scene> _scene;
};

TEST_F(SceneFilesTest, FieldsReferToPartsThatComeLaterAndTemplatesTakeParameters) {
  // Already there, so the scene needs no queued picture and is built within Load.
  _assets.Sprites["bone"] = std::make_shared<Sprite>();
  const Handle<Scene> scene = Load(R"xml(
    <object name="Town" size="400 400">
      <Bus Driver="Depot/Driver" Passenger="sign" OnArrival="Depot/Driver/Words.Say(Woof.); Depot/Object.SetActive(false)">
        <Stops Name="Gate" Sign="Gate/Letters"/>
        <Stops Name="Pond"/>
      </Bus>
      <object name="Depot"><object name="Driver"><Words Text="Tickets, please"/></object></object>
      <sign name="Gate" text="To the dogs" icon="bone" anchor="1 1" wide="60 10">
        <at path="Letters" active="false"><object name="Lamp"/></at>
      </sign>
    </object>)xml");
  const Handle<Bus> bus = scene->Find("Town")->Get<Bus>();
  EXPECT_EQ(bus->Driver->Text, "Tickets, please");
  ASSERT_EQ(bus->Stops.size(), 2);
  // The path was read before the sign it leads to existed, so references can be resolved only once
  // the whole tree stands.
  EXPECT_EQ(bus->Stops[0].Sign->Text, "To the dogs");
  EXPECT_FALSE(bus->Stops[1].Sign);
  const Handle<Object> gate = scene->Find("Town/Gate");
  EXPECT_TRUE(gate->Get<Words>()->Icon);
  EXPECT_FALSE(gate->Find("Letters")->IsActive());
  EXPECT_TRUE(gate->Find("Letters/Lamp"));
  // The anchor "1 1" is the upper right corner of the 400 x 400 town, whose pivot is its middle.
  EXPECT_EQ(gate->Position(), (Vector3{200, 200, 0}));
  EXPECT_EQ(gate->Find("Letters")->GetRect()->Size(), (Vector2{60, 10}));

  // Runs both calls: the first changes the driver's words, the second turns off the depot he is
  // in.
  bus->OnArrival();
  EXPECT_EQ(bus->Driver->Text, "Woof.");
  EXPECT_FALSE(scene->Find("Town/Depot")->IsActive());

  Object& copy = bus->Passenger.Copy(*scene->Find("Town"));
  // A copy made in code gets no parameters, so the text of the template itself remains.
  EXPECT_EQ(copy.Find("Letters")->Get<Words>()->Text, "?");
}

TEST_F(SceneFilesTest, ATemplateMadeFromAnotherKeepsItsParameters) {
  // Sets the text of the sign it is made from and adds a parameter of its own. The text can still
  // be given from outside, as B does, though it isn't declared here again.
  _assets.Files["templates/warning.xml"] =
      R"(<sign text="Beware of the cushions" tone="Tone/Words.Text"><object name="Tone"><Words/></object></sign>)";
  const Handle<Scene> scene =
      Load(R"(<scene><warning name="A" tone="kind"/><warning name="B" text="Dogs asleep"/></scene>)");
  EXPECT_EQ(scene->Find("A/Letters")->Get<Words>()->Text, "Beware of the cushions");
  EXPECT_EQ(scene->Find("A/Tone")->Get<Words>()->Text, "kind");
  EXPECT_EQ(scene->Find("B/Letters")->Get<Words>()->Text, "Dogs asleep");
}

TEST_F(SceneFilesTest, TheScenesPicturesAreThereBeforeItIsBuilt) {
  // The dog names itself as passenger, so the search for pictures must not follow it round for
  // ever.
  _assets.Files["templates/dog.xml"] = R"(<object><Words Icon="collar"/><Bus Passenger="dog"/></object>)";
  Load(R"(<object name="Town"><sign icon="paw"/><object><Words Icon="bone"/><Bus Passenger="dog"/></object></object>)");
  EXPECT_FALSE(_scene);
  // The paw of the sign, the bone of the scene and the collar of the dog that the bus can copy.
  ASSERT_EQ(_assets.Loading.size(), 3) << "also those of what it will make copies of";
  // The queue is emptied before its entries run, so one that asks for another picture doesn't
  // change the list being walked.
  for (const auto& load : std::exchange(_assets.Loading, {})) load();
  Frame::Run(0.01);
  EXPECT_TRUE(_scene);
}

TEST_F(SceneFilesTest, ALoadThatAChangeHasDroppedBeginsAnew) {
  _assets.Files["scenes/Shop.xml"] = R"(<object><Words Icon="bone"/></object>)";
  Load("<object/>");
  Scenes::Open({.name = "Shop"});
  // The change drops the shop while its bone is still on the way.
  Load("<object/>");
  _assets.Loading.clear();  // never answered

  // Must ask for the bone again; waiting for the first request would never end.
  Scenes::Open({.name = "Shop"});
  Frame::Run(0.01);
  for (const auto& load : std::exchange(_assets.Loading, {})) load();
  Frame::Run(0.01);
  EXPECT_TRUE(Scenes::Find("Shop"));
}

TEST_F(SceneFilesTest, ASceneHoldsThePicturesOfItsTemplatesUntilItEnds) {
  _assets.Files["templates/child.xml"] = R"(<object><Words Icon="bone"/></object>)";
  _assets.Files["scenes/Shop.xml"] = R"(<object><Bus Passenger="child"/></object>)";
  Load("<object/>");
  Scenes::Open({.name = "Shop"});
  Frame::Run(0.01);
  for (const auto& load : std::exchange(_assets.Loading, {})) load();
  Frame::Run(0.01);
  ASSERT_TRUE(Scenes::Find("Shop"));
  // The map of the assets holds one reference. Any other is held for the shop, although no object
  // in it shows the picture, only the template of its bus.
  EXPECT_GT(_assets.Sprites.at("bone").use_count(), 1);
  Load("<object/>");
  EXPECT_EQ(_assets.Sprites.at("bone").use_count(), 1);
}

TEST_F(SceneFilesTest, AWindowThatCannotBeBuiltKeepsNoPictures) {
  // There is no component Tram, so the building fails, but only after the bone has arrived.
  _assets.Files["scenes/Shop.xml"] = R"(<object><Words Icon="bone"/><Tram/></object>)";
  Load("<object/>");
  const LogRecorder quiet;
  Scenes::Open({.name = "Shop"});
  Frame::Run(0.01);
  for (const auto& load : std::exchange(_assets.Loading, {})) load();
  Frame::Run(0.01);
  EXPECT_EQ(_assets.Sprites.at("bone").use_count(), 1);
}

TEST_F(SceneFilesTest, WhatIsWrongIsSaidWithItsLine) {
  _assets.Files["templates/egg.xml"] = "<object><hen/></object>";
  _assets.Files["templates/hen.xml"] = "<object>\n<egg/></object>";
  _assets.Files["templates/ghost.xml"] = "<ghost/>";
  // Deep enough to exhaust the stack of a reader that calls itself for each level, so the depth
  // must be limited and reported.
  std::string nested;
  for (int i = 0; i < 100'000; ++i) nested += "<object>";
  for (int i = 0; i < 100'000; ++i) nested += "</object>";
  // Each message need only be a part of the logged one, so some leave out the file. The line
  // breaks in the texts move the fault off the first line, to show that the lines are counted.
  const struct {
    std::string_view scene, message;
  } cases[] = {
      {"<object>\n<Words Txet=\"a\"/></object>", "scenes/Town.xml:2: Words has no field Txet"},
      {"<object><Tram/></object>", ":1: There is no component Tram"},
      {"<object>\n\n<tram/></object>", ":3: There is no template \"tram\""},
      {"<object><Bus Driver=\"Nobody\"/></object>", "Bus.Driver=\"Nobody\""},
      {"<object><sign colour=\"red\"/></object>", "sign has no parameter \"colour\""},
      {"<object size=\"wide\"/>", "size=\"wide\" can't be read"},
      {"<object><Bus OnArrival=\"Words.Say(Hello)\"/></object>", "has no Words"},
      {"<object><sign><at path=\"Lamp\"/></sign></object>", "There is no part \"Lamp\""},
      {"<object>\n<object></object>", "scenes/Town.xml:2:"},
      {"<object colour=\"red\"/>", "object has no parameter \"colour\""},
      {"<object><Words enabled=\"perhaps\"/></object>", "enabled=\"perhaps\" can't be read"},
      {"<object>\n<egg/></object>", "templates/hen.xml:2: The template \"egg\" contains itself"},
      {"<object><ghost/></object>", "templates/ghost.xml:1: The template \"ghost\" contains itself"},
      {"<object>\n<Words Text='a' Text='b'/></object>", "scenes/Town.xml:2: Text is given twice"},
      {"<object><Canvas/><object>\n<Camera/></object></object>", "scenes/Town.xml:2: A camera can't lie in a canvas"},
      {nested, "Too many elements lie in each other"},
  };
  for (const auto& [scene, message] : cases) {
    _assets.Files.erase("scenes/Town.xml");
    // A new SceneFiles for each case, so that nothing read for the previous one can answer.
    Scenes::SetSource(std::make_unique<SceneFiles>(_assets));
    const LogRecorder log;
    Load(std::string(scene));
    EXPECT_TRUE(log.Contains(LogLevel::Exception, message))
        << message << (log.Lines().empty() ? "" : "\nbut: " + log.Lines()[0].text);
  }
}

TEST_F(SceneFilesTest, OnlyAPictureWhoseBundleMayNotHaveComeIsLeftOut) {
  for (const bool isOfBundle : {true, false}) {
    Scenes::SetSource(std::make_unique<SceneFiles>(_assets));
    const LogRecorder log;
    Load(Format("<object><Words Icon=\"{0}lost\"/></object>", {isOfBundle ? "town:" : ""}));
    for (const auto& load : std::exchange(_assets.Loading, {})) load();
    Frame::Run(0.01);
    // A picture of a bundle is left out without a word, while one without a bundle must exist and
    // is reported.
    EXPECT_EQ(log.Contains(LogLevel::Exception, "Words.Icon=\"lost\""), !isOfBundle);
  }
}

TEST_F(SceneFilesTest, ATemplateWhoseBundleClosesMeanwhileIsMissingOnlyThisTime) {
  const LogRecorder log;
  SceneFiles files(_assets);
  // The order matters: the same SceneFiles fails first and must then find the template, so it may
  // not remember the failure.
  for (const bool closes : {true, false}) {
    _assets.Files["templates/bell.xml"] = R"(<object><Words Icon="town:bell"/></object>)";
    _assets.ClosesWhileReading = closes;
    // Stays empty if the callback never comes, which equals neither true nor false, so a missing
    // answer fails as well.
    std::optional<bool> isFound;
    files.LoadTemplate("town", "bell", [&isFound](const Template& made) { isFound = static_cast<bool>(made); });
    for (const auto& load : _assets.Loading) load();
    EXPECT_EQ(isFound, !closes);
  }
  EXPECT_TRUE(log.Lines().empty());
}

TEST_F(SceneFilesTest, ATemplateOfABundleIsMissingWhenOneOfItsPicturesIs) {
  _assets.Files["templates/whole.xml"] = R"(<object><Words Icon="town:bell"/></object>)";
  // Its second picture is asked for through a parameter of the sign and never comes, so the whole
  // template must be withheld, although the bell arrives.
  _assets.Files["templates/torn.xml"] = R"(<object><Words Icon="town:bell"/><sign icon="town:lost"/></object>)";
  SceneFiles files(_assets);
  std::map<std::string, bool> found;
  for (const std::string name : {"whole", "torn", "none"})
    files.LoadTemplate("town", name, [&found, name](const Template& made) { found[name] = static_cast<bool>(made); });
  for (const auto& load : _assets.Loading) load();
  // Compares the whole map, so a name whose callback never came is noticed too.
  EXPECT_EQ(found, (std::map<std::string, bool>{{"whole", true}, {"torn", false}, {"none", false}}));
}

}  // namespace
