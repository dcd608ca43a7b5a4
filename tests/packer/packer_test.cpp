/*
 * Runs the packer on a small project in a temporary folder and looks at its output or at the list
 * of problems that Run returns, which is empty when all went well. SetUp writes a project that
 * packs without problems; a test then changes a few files and packs. Pack makes a new Packer each
 * time, but output and cache stay in the folder until the test ends, so a test can pack, change
 * something and pack again to see what is kept. Open reads a bundle and Packed the plain bytes of
 * a file.
 */
#include "tools/pack/packer.h"

#include <gmock/gmock.h>
#include <unistd.h>

#include <future>

#include "content/bundles/asset_bundle.h"
#include "content/bundles/bundle_manifest.h"
#include "content/downloads/encryption_manager.h"
#include "engine/core/data/json.h"
#include "engine/core/data/text.h"
#include "engine/outside/crypto.h"
#include "engine/outside/files.h"

namespace {

namespace fs = std::filesystem;
using testing::ElementsAre;
using testing::HasSubstr;

// A small project of its own.
class PackerTest : public testing::Test {
 protected:
  void SetUp() override {
    // Output or cache left by an earlier process with the same number would change what gets made.
    fs::remove_all(_root);
    // Texts that begin with Core_ go into the resources and the others, by the pattern with "!",
    // into localisation. The bowl is taken twice: once as a whole, once layer by layer as
    // bowl_back and bowl_front.
    Write("bundles.json", R"({"DataFiles": ["downloads/*.json"], "Bundles": [
      {"Name": "resources", "Files": ["scenes/*"], "Texts": ["texts/Core_*.json"]},
      {"Name": "database", "Tables": ["tables/*.json"]},
      {"Name": "localisation", "Texts": ["texts/!(Core_*).json"]},
      {"Name": "dogitems", "Files": ["templates/dogitems/*"], "Pictures": [
        {"From": ["art/*.svg"]},
        {"From": ["art/bowl.svg"], "Layers": "each", "Name": "{file}_{layer}", "IsAtOrigin": true}]}]})");
    Write("scenes/Splash.xml", "<scene/>");
    Write("templates/dogitems/Slot.xml", "<object/>");
    Write("sounds/events.json", R"([{"Path": "event:/Bark"}])");
    Write("art/bowl.svg", R"(<svg xmlns="http://www.w3.org/2000/svg" width="40" height="20" viewBox="-10 -15 40 20">
      <g id="back"><rect width="10" height="5" fill="#00f"/></g><g id="front" display="none"><rect width="4" height="4" fill="#f00"/></g></svg>)");
    Write("texts/Core_English.json", R"({"OKAY": "All right"})");
    // [[BOWL_NAME]] refers to another text. [[BR]] is no text of this project and passes all the
    // same.
    Write("texts/Shop_English.json", R"({"BOWL_NAME": "Bowl", "BOWL_DESC": "A [[BOWL_NAME]].[[BR]]Empty."})");
    WriteTable(R"({"ID": "BOWL"})");
    Write("downloads/ServerDLCSettings.json", R"({"columns": {}, "rows": [{"ID": "CORE"}]})");
  }
  void TearDown() override { fs::remove_all(_root); }

  void Write(const std::string& path, std::string_view text) const {
    // The path starts at assets; one with "../" reaches the folders beside it, which some tests
    // need for code and for the backend's content.
    Files::Write((_root / "assets" / path).string(), text);
  }
  void WriteTable(const std::string& rows) const {
    Write("tables/Thing.json", R"({
"columns": {"Name": "text", "Icon": "picture in Bundle", "Bundle": "bundle", "Next": "Thing", "Bark": "sound",
  "Gift.Type": "reward", "Gift.What": "reward by Gift.Type", "Size": "one of Small Large"},
"rows": [
{"all": {"Name": "{ID}_NAME", "Icon": "bowl", "Bundle": "dogitems"}},
)" + rows + "\n]}");
  }
  std::vector<std::string> Pack() const { return Packer(_root / "assets", _root / "out", _root / "cache").Run(); }
  std::string Packed(const std::string& path) const {
    // A file that isn't there reads as empty, so a comparison fails and nothing is thrown.
    return Files::Read((_root / "out" / path).string()).value_or("");
  }
  std::shared_ptr<const Bundle> Open(const std::string& name) const {
    return Bundle::Open((_root / "out" / name).string());
  }

  const fs::path _root = fs::path(testing::TempDir()) / ("packer_test" + std::to_string(getpid()));
};

TEST_F(PackerTest, MakesWhatTheGameReads) {
  EXPECT_THAT(Pack(), ElementsAre());
  EXPECT_EQ(Open("resources")->Read("scenes/Splash.xml").View(), "<scene/>");
  EXPECT_EQ(Open("resources")->Read("localisation/Core_English").View(), R"({"_dict":[{"K":"OKAY","V":"All right"}]})");
  // The row says no more than its ID; the other three values come from "all", with {ID} filled in.
  EXPECT_EQ(Open("1/Android/database")->Read("Thing").View(),
            "{\"DataValid\":true,\"_items\":[\n"
            R"({"ID":"BOWL","Name":"BOWL_NAME","Icon":"bowl","Bundle":"dogitems"}]})");

  AssetBundle items(Open("1/Android/dogitems"));
  // The bundle's own folder is dropped from the name: templates/dogitems/Slot.xml becomes
  // templates/Slot.xml.
  EXPECT_THAT(items.Names(), ElementsAre("templates/Slot.xml", "bowl", "bowl_back", "bowl_front"));
  const auto front = items.Get<Sprite>("bowl_front");
  EXPECT_EQ(front->Size, (Vector2{40, 20}));
  // The view box begins at (-10, -15) and is 40 by 20. So (0, 0) lies 10 from the left, 10 / 40 =
  // 0.25, and 15 from the top, which is 5 from the bottom, 5 / 20 = 0.25.
  EXPECT_EQ(front->Pivot, (Vector2{0.25f, 0.25f})) << "where the drawing has its (0, 0)";
  // The square reaches from 15 to 19 below the top, which leaves 1 of the 20 beneath it, as the
  // rectangle counts from the bottom.
  EXPECT_EQ(front->Drawn, (Rect{10, 1, 4, 4})) << "though the drawing as a whole hides it";
  // Pixels count from the top instead: (12, 17) is (2, 2) in the drawing's own units, where both
  // layers have ink. Blue shows that the hidden red one was left out.
  EXPECT_EQ(items.Get<Sprite>("bowl")->Read().At(12, 17), (Color{0, 0, 1, 1}));

  BundleManifest manifest;
  ReadJson(Open("1/Android/Android")->Read("manifest.json"), manifest);
  ASSERT_EQ(manifest.Bundles.size(), 3u) << "without the resources, which come with the program";
  for (const auto& [name, hash, size] : manifest.Bundles) {
    const std::string file = Packed("1/Android/" + name);
    // Hash and size are those of the bundle's file just as it lies in the output.
    EXPECT_EQ(hash, Crypto::Md5(file)) << name;
    EXPECT_EQ(size, file.size()) << name;
  }

  const std::string settings = R"({"DataValid":true,"_items":[)"
                               "\n"
                               R"({"ID":"CORE"}]})";
  EXPECT_EQ(EncryptionManager::Decrypt(Packed("1/ServerDLCSettings.json")), settings);
  // Here the hash is that of the text before encryption, not of the file.
  EXPECT_THAT(EncryptionManager::Decrypt(Packed("1/_manifest.json")).value(),
              HasSubstr("\"md5\":\"" + Crypto::Md5(settings)));
}

TEST_F(PackerTest, MakesOnlyWhatHasChanged) {
  ASSERT_THAT(Pack(), ElementsAre());
  // The time of writing tells whether a bundle was made again; one that is up to date must not
  // even be rewritten with the same bytes.
  const auto written = [this](const char* name) { return fs::last_write_time(_root / "out/1/Android" / name); };
  const auto items = written("dogitems"), texts = written("localisation");
  ASSERT_THAT(Pack(), ElementsAre());
  EXPECT_EQ(written("localisation"), texts);
  // One text changes, so the bundle with the texts must be new while that with the pictures stays.
  Write("texts/Shop_English.json", R"({"BOWL_NAME": "Dish"})");
  ASSERT_THAT(Pack(), ElementsAre());
  EXPECT_NE(written("localisation"), texts);
  EXPECT_EQ(written("dogitems"), items);
}

TEST_F(PackerTest, ChecksAllAfterAChangeOfItsCodeButMakesBundlesAnewOnlyForTheirMakers) {
  ASSERT_THAT(Pack(), ElementsAre());
  // The number says how many versions of dogitems lie in the cache afterwards. Code that only
  // checks, and the packer's own, leave the one that is there; drawing.cpp makes the bundle's
  // pictures, so a second version joins it.
  for (const auto& [file, versions] : {std::pair{"scene_checker.cpp", 1}, {"packer.cpp", 1}, {"drawing.cpp", 2}}) {
    SCOPED_TRACE(file);
    const std::string before = Packed("packed");
    Write(std::string("../tools/pack/") + file, "int x;");
    ASSERT_THAT(Pack(), ElementsAre());
    // This file must change with any of the three, also when no bundle is made anew.
    EXPECT_NE(Packed("packed"), before);
    EXPECT_EQ(std::distance(fs::directory_iterator(_root / "cache/dogitems"), {}), versions);
  }
}

TEST_F(PackerTest, SeveralTakeTurns) {
  for (int round = 0; round < 10; ++round) {
    // A new scene in each round gives the four packers something to make; otherwise they would
    // find all done after the first round.
    Write("scenes/Splash.xml", Format("<scene name='{0}'/>", {round}));
    std::vector<std::future<std::vector<std::string>>> packers;
    // Each thread has its own Packer, but all of them share the same output and cache, so nothing
    // in memory can keep them apart.
    for (int i = 0; i < 4; ++i) packers.push_back(std::async(std::launch::async, [this] { return Pack(); }));
    for (auto& packer : packers) EXPECT_THAT(packer.get(), ElementsAre());
  }
}

TEST_F(PackerTest, PutsCheckedTuningsIntoTheSchedule) {
  Write("tables/ShopPack.json", R"({"columns": {"PackName": "text"}, "rows": [{"ID": "OLD"}]})");
  Write("downloads/EventScheduleData.json", R"({"columns": {"LTEventConfigID": "scene in resources"}, "rows": [
    {"ID": "Fair", "LTEventConfigID": "Splash"}]})");
  // The event's row finds its tuning by the ID: "Fair" takes events/Fair.json.
  Write("events/Fair.json", R"({"columns": {"Prize": "Thing"}, "tuning": {"Prize": "BOWL"}})");
  ASSERT_THAT(Pack(), ElementsAre());
  // The tuning is put into the row as a string that holds JSON, hence the escaped quotes.
  EXPECT_EQ(EncryptionManager::Decrypt(Packed("1/EventScheduleData.json")),
            R"({"_items":[{"ID":"Fair","LTEventConfigID":"Splash","LTEventTuningData":"{\"Prize\":\"BOWL\"}"}]})");

  // Three packs, one problem: OLD is a row of the table, NEW is made by the override in the same
  // tuning, NONE is neither. The override's PackName is checked as a text because the table
  // ShopPack says so of its column.
  Write("events/Fair.json",
        R"({"columns": {"Prize": "Thing"}, "tuning": {"Prize": "CUP", "ShopPacks": ["OLD", "NEW", "NONE"],
    "ShopPackOverrides": [{"ID": "NEW", "PackName": "UNSAID"}]}})");
  Write("downloads/EventScheduleData.json", R"({"columns": {"LTEventConfigID": "scene in resources"}, "rows": [
    {"ID": "Fair", "LTEventConfigID": "Splash"}, {"ID": "Draft", "LTEventConfigID": "Unwritten"}]})");
  // The other direction: a tuning whose event isn't in the schedule.
  Write("events/Stray.json", R"({"tuning": {}})");
  EXPECT_THAT(Pack(), ElementsAre(HasSubstr(R"(no scene "Unwritten")"), HasSubstr("no tuning events/Draft.json"),
                                  HasSubstr(R"(no Thing "CUP")"), HasSubstr(R"(no ShopPack "NONE")"),
                                  HasSubstr(R"(no English text "UNSAID")"), HasSubstr(R"(no row "Stray")")));
}

TEST_F(PackerTest, ComposesPicturesOfDrawings) {
  Write("bundles.json", R"({"Bundles": [{"Name": "posts", "Tableaux": "art/posts.json"}]})");
  fs::remove_all(_root / "assets/tables");
  Write(
      "art/room.svg",
      R"(<svg xmlns="http://www.w3.org/2000/svg" width="200" height="200"><rect width="200" height="200" fill="#fff"/></svg>)");
  const auto drawFlag = [this](const std::string& colour) {  // at twice its own units, to the right of its (0, 0)
    Write("art/flag.svg", R"(<svg xmlns="http://www.w3.org/2000/svg" width="40" height="40" viewBox="-10 -10 20 20">
      <rect width="5" height="5" fill=")" +
                              colour + R"("/></svg>)");
  };
  // The view begins at (100, 100) and is 100 wide, drawn 50 pixels wide, so all is halved: the
  // place (160, 140) becomes the pixel (30, 20).
  const auto compose = [this](const std::string& thing) {
    Write("art/posts.json", R"({"Side": 50, "SmallSide": 10, "Drawings": ["art/*.svg"], "Pictures": [
      {"Name": "Fete", "Behind": "room", "View": [100, 100, 100], "Light": "00FF00", "Things": [)" +
                                thing + "]}]}");
  };
  const auto packed = [this](const char* name) {
    return AssetBundle(Open("1/Android/posts")).Get<Sprite>(name)->Read();
  };
  drawFlag("#f00");
  compose(R"({"Is": "flag", "At": [160, 140], "Scale": 2, "IsFlipped": true, "Shines": true})");
  ASSERT_THAT(Pack(), ElementsAre());
  const Picture picture = packed("Fete");
  // The flag's 5 units are 10 pixels in its file, 20 at scale 2 and 10 again in the halved view.
  // Flipped, it reaches to the left of 30, from 20 to 29. It shines, so it keeps its red, while
  // the white room takes on the green of the light.
  for (const int32_t x : {20, 29}) EXPECT_EQ(picture.At(x, 20), (Color{1, 0, 0, 1})) << x;
  for (const int32_t x : {19, 30}) EXPECT_EQ(picture.At(x, 20), (Color{0, 1, 0, 1})) << x;
  EXPECT_EQ(packed("Fete_Small").Width, 10);

  // The list of pictures stays as it was, so the change must be noticed through the drawing that
  // it uses.
  drawFlag("#00f");
  ASSERT_THAT(Pack(), ElementsAre());
  EXPECT_EQ(packed("Fete").At(20, 20), (Color{0, 0, 1, 1})) << "a drawing that changes makes it anew";

  for (const auto& [thing, problem] : {std::pair(R"({"Is": "kite", "At": [0, 0]})", "there is no drawing \"kite\""),
                                       {R"({"Is": "REX", "Does": "Sit", "At": [0, 0]})", "there is no figure \"REX\""},
                                       {R"({"Is": "flag", "On": "Head", "At": [0, 0]})", "flag needs a figure"},
                                       {R"({"Is": "flag"})", "flag needs a place"}}) {
    compose(thing);
    EXPECT_THAT(Pack(), ElementsAre(HasSubstr(std::string("posts.json:2: \"Fete\": ") + problem)));
  }
}

TEST_F(PackerTest, StretchesALayerBetweenItsBorders) {
  Write("bundles.json", R"({"Bundles": [{"Name": "help", "Tableaux": "art/help.json"}]})");
  fs::remove_all(_root / "assets/tables");
  // The card itself lies at (80, 80), outside of the view of 60, so what the picture shows of it
  // is the stretched copy alone.
  Write("art/parts.svg", R"(<svg xmlns="http://www.w3.org/2000/svg" width="100" height="100">
    <rect width="100" height="100" fill="#fff"/>
    <g id="card" data-border="2 2 2 2">
      <rect x="80" y="80" width="10" height="10" fill="#f00"/><rect x="82" y="82" width="6" height="6" fill="#00f"/>
    </g></svg>)");
  Write("art/help.json", R"({"Side": 60, "Height": 30, "Drawings": ["art/*.svg"], "Pictures": [
    {"Name": "Card", "Behind": "parts", "View": [0, 0, 60], "Things": [
      {"Is": "art/parts#card", "At": [30, 15], "Size": [40, 20], "Scale": 2}]}]})");
  ASSERT_THAT(Pack(), ElementsAre());
  const Picture picture = AssetBundle(Open("1/Android/help")).Get<Sprite>("Card")->Read();
  EXPECT_EQ(picture.Height, 30);
  // With its middle at 30 and a width of 40 the card covers the pixels 10 to 49. Its border of 2
  // is 4 wide at scale 2: red from 10 to 13 and from 46 to 49, with the stretched blue between
  // them.
  for (const int32_t x : {9, 50}) EXPECT_EQ(picture.At(x, 15), (Color{1, 1, 1, 1})) << x;
  for (const int32_t x : {10, 13, 46, 49}) EXPECT_EQ(picture.At(x, 15), (Color{1, 0, 0, 1})) << x;
  for (const int32_t x : {14, 45}) EXPECT_EQ(picture.At(x, 15), (Color{0, 0, 1, 1})) << x;
}

TEST_F(PackerTest, AnItemNeedsTextAndPictureUnlessAGuideSpeaksIt) {
  // OKAY has no picture but passes because of its guide. The other two lack one thing each:
  // BOWL_NAME is a text without a picture, bowl a picture without a text.
  Write("tables/Thing.json",
        R"({"columns": {"Items.ID": "text and picture in dogitems unless Guide", "Items.Guide": "free"},
    "rows": [{"ID": "PAGE", "Items": [{"ID": "OKAY", "Guide": "Wren"}, {"ID": "BOWL_NAME"}, {"ID": "bowl"}]}]})");
  EXPECT_THAT(Pack(), ElementsAre(HasSubstr(R"(no picture "BOWL_NAME")"), HasSubstr(R"(no English text "bowl")")));
}

TEST_F(PackerTest, AColumnCanHoldTheBeginningOfANameAndItsBundle) {
  // The star is replaced by the cell: BOWL gives the text BOWL_NAME, which exists, and the picture
  // BOWLwl, which doesn't. With bo it is the other way round, as bo and wl make bowl.
  Write("tables/Thing.json",
        R"({"columns": {"ID": "text *_NAME and picture *wl in dogitems"}, "rows": [{"ID": "BOWL"}, {"ID": "bo"}]})");
  EXPECT_THAT(Pack(), ElementsAre(HasSubstr(R"(no picture "BOWLwl" in "dogitems")"), HasSubstr(R"(text "bo_NAME")")));
}

TEST_F(PackerTest, KnowsTheBuffs) {
  Write("settings/buffs.json", R"({"Kitchen": [{"BuffID": "HOT"}]})");
  // The reward's type decides where its name is looked up; for a Buff that is settings/buffs.json,
  // in whichever group it stands.
  WriteTable(R"({"ID": "BOWL", "Gift": {"Type": "Buff", "What": "HOT"}})");
  EXPECT_THAT(Pack(), ElementsAre());
  WriteTable(R"({"ID": "BOWL", "Gift": {"Type": "Buff", "What": "COLD"}})");
  EXPECT_THAT(Pack(), ElementsAre(testing::EndsWith(R"(there is no buff "COLD")")));
}

TEST_F(PackerTest, NamesWhatIsMissingAndKeepsTheOldContent) {
  // A first run without problems, so that there is old content to keep.
  ASSERT_THAT(Pack(), ElementsAre());
  const std::string before = Packed("1/Android/database");
  WriteTable(
      R"({"ID": "BOWL", "Next": "BOWL", "Bark": "event:/Bark", "Size": "Large", "Gift": {"Type": "SC", "What": "any"}},
{"ID": "PLATE", "Icon": "plate", "Next": "CUP"},
{"ID": "BOWL", "Name": "", "Bundle": "toys", "Bark": "event:/Meow", "Size": "Huge"},

{"ID": "CUP", "Name": "BOWL_NAME", "Colour": "red", "Gift": {"Type": "Item", "What": "TREAT"}})");
  const auto problem = [this](int line, const char* text) {
    return (_root / "assets/tables/Thing.json").string() + ":" + std::to_string(line) + ": " + text;
  };
  EXPECT_THAT(Pack(), testing::UnorderedElementsAre(problem(7, R"(Name: there is no English text "PLATE_NAME")"),
                                                    problem(7, R"(Icon: there is no picture "plate" in "dogitems")"),
                                                    problem(8, R"(a second row "BOWL")"),
                                                    problem(8, R"(Bundle: there is no bundle "toys")"),
                                                    problem(8, R"(Icon: there is no picture "bowl" in "toys")"),
                                                    problem(8, R"(Bark: there is no sound "event:/Meow")"),
                                                    problem(8, R"(Size: there is no "Huge" among Small Large)"),
                                                    problem(10, R"("columns" doesn't say what "Colour" is)"),
                                                    problem(10, R"(Gift.What: there is no table "DogItem")")));
  EXPECT_EQ(Packed("1/Android/database"), before);
}

// It would keep its default without a word.
TEST_F(PackerTest, NamesTheColumnThatTheGameDoesNotRead) {
  Write("tables/RewardBundles.json", R"({"columns": {"Payload.ItemID": "free"}, "rows": [
{"ID": "GIFT", "Rarity": 1, "Payload": [{"ItemID": "BOWL", "ItemCount": 1}]},
{"ID": "PARCEL", "Rariti": 1, "Payload": [{"ItemID": "BOWL", "Count": 1}]}]})");
  EXPECT_THAT(Pack(), ElementsAre(testing::EndsWith(R"(:3: there is no column "Rariti" (did you mean "Rarity"?))"),
                                  testing::HasSubstr(R"(:3: there is no column "Count")")));
}

TEST_F(PackerTest, ChecksTextsOfAllLanguages) {
  Write("texts/Core_German.json", R"({"OKAY": "Gut"})");
  // The text refers to [[BOWL]], but the ID is BOWL_NAME.
  Write("texts/Shop_English.json", R"({"BOWL_NAME": "A [[BOWL]]"})");
  // A translation must not have a text that the English lacks, here for two swapped letters.
  Write("texts/Shop_German.json", "{\n\"BOWL_NAME\": \"Napf\",\n\"BOLW_DESC\": \"Leer\"}");
  EXPECT_THAT(Pack(),
              testing::UnorderedElementsAre(HasSubstr("Shop_English.json:1: there is no English text \"BOWL\""),
                                            HasSubstr("Shop_German.json:3: there is no English text \"BOLW_DESC\"")));
}

TEST_F(PackerTest, NamesWhatATranslationLacks) {
  // BOWL_NAME stands in the wrong German file, so Shop_German.json is still said to lack it.
  Write("texts/Core_German.json", R"({"OKAY": "Gut", "BOWL_NAME": "Napf"})");
  Write("texts/Shop_English.json",
        "{\"BOWL_NAME\": \"Bowl\",\n\"FOR\": \"{0} for <b>[DOG]</b>\",\n\"OF\": \"{0} of {1}, [[FOR]]\"}");
  // Has no German file at all, and yet no problem is expected for it.
  Write("texts/Debug_English.json", R"({"DEBUG_CRASH": "Crash"})");
  // OF passes, though its numbers come in another order and it leaves out [[FOR]]: what counts is
  // which placeholders and tags there are. FOR fails, as [HUND] isn't [DOG].
  Write("texts/Shop_German.json", "{\"OF\": \"Von {1}: {0}\",\n\"FOR\": \"{0} für <b>[HUND]</b>\"}");
  Write("texts/Shop_French.json", R"({"OF": "{0}"})");  // nobody can choose it yet
  // Languages in this list must have all texts. French isn't there, so its gaps are forgiven, but
  // the text that it does have is compared.
  Write("settings/application.json", R"({"SupportedLanguages": ["English", "German"]})");
  EXPECT_THAT(
      Pack(),
      testing::UnorderedElementsAre(
          HasSubstr("Shop_French.json:1: \"OF\" has {0} where the English has {0} {1}"),
          HasSubstr("Shop_English.json:1: Shop_German.json has no \"BOWL_NAME\""),
          HasSubstr("Shop_German.json:2: \"FOR\" has </b> <b> [HUND] {0} where the English has </b> <b> [DOG] {0}")));
}

TEST_F(PackerTest, ChecksScenesThroughTheirTemplates) {
  Write("settings/theme.json", R"({"Pictures": {"coin": "pic-coin"}})");
  // The template says which members its attributes set, and from these the checker knows that
  // "text" holds the ID of a text and "icon" a picture.
  Write("templates/button.xml",
        R"(<object text="Text/LocalisedText.Key, Text/Object.shown" icon="Icon/Image.Picture"/>)");
  Write("templates/shop/priceButton.xml", "<button/>");
  Write("scenes/Shop.xml", R"(<scene>
  <button text="OKAY" icon="dogitems:bowl"/> <priceButton text="OKAY" icon="coin"/> <object name="BOWL"><Opener Sound="event:/Bark"/></object>
  <priceButton text="Sold out"/>
  <button icon="dogitems:cup"/>
  <slider/>
  <object><Image Picture="frame"/><Opener Sound="event:/Meow"/></object>
</scene>)");
  const auto problem = [this](int line, const char* text) {
    return (_root / "assets/scenes/Shop.xml").string() + ":" + std::to_string(line) + ": there is no " + text;
  };
  EXPECT_THAT(Pack(), ElementsAre(problem(3, R"(English text "Sold out")"),
                                  problem(4, R"(picture "cup" in "dogitems")"), problem(5, R"(template "slider")"),
                                  problem(6, R"(picture "frame" in "resources" or "theme")"),
                                  problem(6, R"(sound "event:/Meow")")));
}

TEST_F(PackerTest, MakesFurnitureOfItsDataAndHoldsItAgainstItsRow) {
  Write("bundles.json", R"({"Bundles": [{"Name": "database", "Tables": ["tables/Furniture*.json"]},
    {"Name": "furniture", "Furniture": "art/furniture.json", "Pictures": [{"From": ["art/bowl.svg"], "Layers": "each", "Name": "{file}_{layer}"}]}]})");
  Write("templates/furniturePiece.xml", R"(<object picture="SpriteView.Picture"/>)");
  Write("templates/furnitureLayer.xml", R"(<object picture="SpriteView.Picture"/>)");
  const auto write = [this](const std::string& layers, const std::string& rows) {
    Write("art/furniture.json",
          R"({"furniture": [{"id": "bowl", "seats": [{"at": [10, 20]}], "layers": )" + layers + "}]}");
    Write("tables/FurnitureDefinition.json",
          R"({"columns": {"PrefabID": "template in furniture"}, "rows": [)" + rows + "]}");
  };
  // One seat in the drawing's data and one spot in the row. The packer writes the template
  // bowl.xml itself, and the seat's place comes back in it as a position.
  write(R"(["back", "front"])", R"({"ID": "BOWL", "PrefabID": "bowl", "DogSpots": 1})");
  EXPECT_THAT(Pack(), ElementsAre());
  EXPECT_THAT(std::string(Open("1/Android/furniture")->Read("templates/bowl.xml").View()),
              HasSubstr(R"(position="10 20")"));

  // Three slips at once: a layer that the drawing doesn't have, a second spot without a seat, and
  // a row whose piece isn't in the data.
  write(R"(["shadow", "back"])",
        R"({"ID": "BOWL", "PrefabID": "bowl", "DogSpots": 2}, {"ID": "CUP", "PrefabID": "cup"})");
  EXPECT_THAT(Pack(), testing::UnorderedElementsAre(HasSubstr(R"(there is no picture "bowl_shadow")"),
                                                    HasSubstr(R"(there is no template "cup")"),
                                                    HasSubstr(R"(DogSpots is 2, but the template "bowl" has 1)")));
}

TEST_F(PackerTest, ChecksTheDogsFavourites) {
  Write("tables/DogDescription.json", R"({"columns": {}, "rows": [{"ID": "MACK"}, {"ID": "LEO"}]})");
  Write("tables/DogItemCategories.json", R"({"columns": {}, "rows": [{"ID": "Food_Cake"}, {"ID": "Toy_Ball"}]})");
  // Flavours are looked up among the items, which is why FLAV_BEEF passes and FLAV_SOCK doesn't.
  Write("tables/DogItem.json", R"({"columns": {}, "rows": [{"ID": "FLAV_BEEF"}]})");
  // Food_Cake exists, so the second favourite isn't unknown but of the wrong kind for a toy. The
  // dog also lacks a favourite colour, and LEO has a row but no entry here.
  Write("settings/dog_favorites.json", R"({"dogFavorites": [{"_dogID": "MACK", "_favorites": [
    {"FavoriteID": "food_fav", "FavoriteDisplay": "FoodShape", "FavoriteKey": "shape", "FavoriteValue": "Food_Cake"},
    {"FavoriteID": "toy_fav", "FavoriteDisplay": "ToyShape", "FavoriteKey": "shape", "FavoriteValue": "Food_Cake"},
    {"FavoriteID": "flav_fav", "FavoriteDisplay": "Flavor", "FavoriteKey": "flavor", "FavoriteValue": "FLAV_SOCK"}]}],
    "sharedFavorites": [{"FavoriteID": "beef_fav", "FavoriteKey": "flavor", "FavoriteValue": "FLAV_BEEF"}]})");
  EXPECT_THAT(Pack(), ElementsAre(HasSubstr(":1: MACK needs one \"color_fav\""),
                                  HasSubstr(":3: toy_fav is a shape that begins with Toy_"),
                                  HasSubstr(":4: there is no flavor \"FLAV_SOCK\""),
                                  HasSubstr(":5: beef_fav would be discovered"), HasSubstr("LEO has no favourites")));
}

TEST_F(PackerTest, ChecksTheLiveStreams) {
  // Without rows REX is unknown, and there is no dog either that would need favourites.
  Write("tables/DogDescription.json", R"({"columns": {}, "rows": []})");
  Write("tables/DogItem.json", R"({"columns": {}, "rows": [{"ID": "BALL"}]})");
  // "duet solo" names two sets of rules, of which the second is missing. The prizes are looked up
  // among the items: BALL passes and KITE doesn't. The expected line numbers follow the line
  // breaks of this text.
  Write("settings/live_streams.json", R"({
    "Viewers": {"vet": {"ProfilePic": "NOBODY", "FavoriteDog": "REX", "FavoriteToyProperties": {"smell": "BALL"}}},
    "Rules": {"duet": {"Characters": ["vet", "mayor"]}},
    "Levels": [{"BossThread": {"Configs": ["duet solo"],
      "RewardPool": [{"OverrideRewardDisplay": "sack", "Rewards": [["BALL", 2], ["KITE"], ["BALL", 1, 0]]}]}}]})");
  EXPECT_THAT(
      Pack(),
      ElementsAre(HasSubstr(":2: there is no picture \"NOBODY\""), HasSubstr("\"REX\""),
                  HasSubstr(":2: there is no property \"smell\""), HasSubstr(":3: there is no viewer \"mayor\""),
                  HasSubstr(":4: there are no rules \"solo\""), HasSubstr(":5: there is no template \"sack\""),
                  HasSubstr("\"KITE\""), HasSubstr(":5: a prize's quantity and weight")));
}

TEST_F(PackerTest, ChecksWhatLettersAndQuestsSay) {
  Write("tables/DogDescription.json", R"({"columns": {}, "rows": []})");
  Write("tables/DogItem.json", R"({"columns": {}, "rows": [{"ID": "BALL"}]})");
  // The rows stand under "bodies" here, and Texts._task must find them there too.
  Write("tables/Texts.json", R"({"columns": {"_task": "free"}, "bodies": [{"_task": "PET_ANY"}]})");
  Write("tables/TaskTypes.json", R"({"columns": {"InteractionID": "Texts._task"}, "rows": [
    {"ID": "PET", "InteractionID": "PET_ANY"}, {"ID": "FEED", "InteractionID": "FEED_ANY"}]})");
  // The column Type decides how the ID is checked: TIME passes as SC without being anywhere else,
  // while an Item must be a row of DogItem.
  Write("tables/Rewards.json", R"({"columns": {"ID": "reward by Type", "Type": "reward"}, "rows": [
    {"ID": "TIME", "Type": "SC"}, {"ID": "BALL", "Type": "Item"}, {"ID": "KITE", "Type": "Item"}]})");
  Write("tables/BespokeQuests.json", R"({"columns": {"EndTimeString": "end time"}, "rows": [
    {"ID": "VET", "EndTimeString": "time 1.00:00:00"}, {"ID": "FAIR", "EndTimeString": "date soon"}]})");
  // GOOD shows that the case of a command doesn't matter. In BAD the commands fail one by one: an
  // unknown command, quest and task, a missing count, a count that is no number and an unknown
  // dog. Words are counted after the command, so PET is word 3 and the count word 4.
  Write("tables/EmailEntries.json", R"({"columns": {"Commands": "command"}, "rows": [
    {"ID": "GOOD", "Commands": ["LoadQuest VET", "loadquest FAIR", "attachcustomtask [THIS] 1 PET 3 toyid=BALL", "genattachtask GOOD"]},
    {"ID": "BAD", "Commands": ["bark", "loadquest VAT", "attachcustomtask [THIS] 1 PAT 3", "attachcustomtask [THIS] 1 PET",
                            "attachcustomtask [THIS] 1 PET many", "attachcustomtask [THIS] 1 PET 3 DogID=REX"]},
    {"ID": "GIFTS", "Commands": ["givesc 5", "giveitem BALL 2", "givereward BALL Item 1", "givereward BAT Item 1"]}]})");
  EXPECT_THAT(Pack(),
              testing::UnorderedElementsAre(HasSubstr(R"(there is no Texts._task "FEED_ANY")"),
                                            HasSubstr(R"(no DogItem "KITE")"), HasSubstr(R"(no end time "date soon")"),
                                            HasSubstr(R"(:3: Commands: there is no command "bark")"),
                                            HasSubstr(R"(no BespokeQuests "VAT")"), HasSubstr(R"(no TaskTypes "PAT")"),
                                            HasSubstr("no word 4"), HasSubstr(R"(no number "many")"),
                                            HasSubstr(R"(no DogDescription "REX")"), HasSubstr(R"(no DogItem "BAT")")));
}

TEST_F(PackerTest, TellsRecipesAndLettersThatNobodyEverGets) {
  // Each recipe but the last is given in another way: BUN by a milestone, SOFA by one with GACHA_
  // before it, PIE by an event, JAM by another table, TART by a letter's command. Through "all"
  // each row also names itself as its Chain, which must not count, or nothing would ever be
  // missing.
  Write("tables/Recipes.json", R"({"columns": {"Chain": "Recipes"}, "rows": [
    {"all": {"Chain": "{ID}"}}, {"ID": "BUN"}, {"ID": "SOFA"}, {"ID": "PIE"}, {"ID": "JAM"}, {"ID": "TART"},
    {"ID": "BUN_L2"}]})");
  Write("tables/Milestones.json", R"({"columns": {"Opens": "Recipes or GACHA_+Recipes"}, "rows": [
    {"ID": "Lvl1", "Opens": ["BUN", "GACHA_SOFA"]}]})");
  Write("events/Fair.json", R"({"columns": {"Prize": "Recipes"}, "tuning": {"Prize": "PIE"}})");
  Write("tables/Gifts.json", R"({"columns": {"Recipe": "Recipes"}, "rows": [{"ID": "BASKET", "Recipe": "JAM"}]})");
  // Likewise for quests: letters send Vet and Mayor, a story Wren, a scene Fair, and the forced
  // quests First. Baker is merely the ID of a letter, which doesn't send the quest of that name.
  Write("tables/BespokeQuests.json", R"({"columns": {"ChainID": "free"}, "rows": [
    {"all": {"ChainID": "{ID}"}}, {"ID": "Vet"}, {"ID": "Mayor"}, {"ID": "Wren"}, {"ID": "Fair"}, {"ID": "First"},
    {"ID": "Baker"}]})");
  Write("tables/RoutineForcedQuests.json", R"({"columns": {"ID": "BespokeQuests"}, "rows": [{"ID": "First"}]})");
  Write("tables/EmailEntries.json", R"({"columns": {"Commands": "command", "CompletionCommands": "command"}, "rows": [
    {"ID": "Baker", "Commands": ["loadquest Vet", "givereward TART Recipe 1"], "CompletionCommands": ["LoadQuest/Mayor"]}]})");
  Write("stories/Mack.story", "scene MackC1P1\n  call SendOnce(\"Wren\")\n");
  Write("scenes/Fair.xml", R"(<scene><FairEvent FirstQuestID="Fair"/></scene>)");
  EXPECT_THAT(Pack(), ElementsAre(HasSubstr(R"(BespokeQuests.json:3: no "loadquest Baker", story or event sends)"),
                                  HasSubstr(R"(Recipes.json:3: no row of MilestoneToUnlocks names "BUN_L2")")));
}

TEST_F(PackerTest, NamesEachDamagedFileOnceWithItsLine) {
  // A file, the line that must be named, and the text with its slip. A parser often stumbles later
  // than that: after the missing comma on the next line, after an open bracket perhaps at the very
  // end. The indentation shows which entry was left open.
  const std::tuple<std::string, int, std::string> slips[] = {
      {"tables/Thing.json", 2, "{\"rows\": [\n{\"ID\": \"BOWL\"}\n{\"ID\": \"CUP\"}]}"},  // a comma
      {"texts/Shop_English.json", 3,
       "{\"BOWL_NAME\": \"Bowl\",\n\n\"CUP_NAME\": \"Cup,\n\"CUP_DESC\": \"\"}"},    // a quote
      {"downloads/ServerDLCSettings.json", 1, "{\"columns\": {},,\n\"rows\": []}"},  // one comma too many
      {"settings/ads.json", 3,
       "{\n\"A\": {\"B\": 1},\n\"C\": {\"D\": 1,\n\"E\": {\"F\": 1}\n}\n"},  // a bracket of one entry
      {"rigs/dogs/dogs.json", 4, "[\n  {\n    \"parts\": {\n      \"ear\": \"long\",\n    \"frost\": 1\n  }\n]"},
      {"scenes/Shop.xml", 2, "<scene>\n<object name='A'>\n<object/>\n</scene>"},
      {"templates/button.xml", 3, "<object\n  name='A'\n  order=1'/>"},
      {"scenes/Hall.xml", 3,
       "<scene>\n  <object>\n    <object>\n    <Image/>\n  </object>\n</scene>"},  // the inner one
      {"scenes/Gate.xml", 1, "<scene>\n  <object/>\n"},
      {"clips/Wag.xml", 2, "<clip>\n  at path='Tail' scale='0 1'/>\n</clip>"},
      {"art/cup.svg", 2, "<svg>\n<g><path d='M0,0\n</g></svg>"},
      {"art/mug.svg", 2, "<svg><title>Fig. 1</title>\npath d='M0,0'/>\n</svg>"},
      {"../backend/content/letters.json", 2, "[{\"Day\": 1,\n\"Gift\" \"SC\"}]"}};
  std::vector<testing::Matcher<std::string>> problems;
  for (const auto& [file, line, text] : slips) {
    // All slips go into one project, so a single run must name each of them once, without further
    // problems for what can't be read because of them.
    Write(file, text);
    problems.push_back(
        testing::StartsWith(Format("{0}:{1}: ", {(_root / "assets" / file).lexically_normal().string(), line})));
  }
  EXPECT_THAT(Pack(), testing::UnorderedElementsAreArray(problems));
}

TEST_F(PackerTest, NamesAFiguresUnknownLooks) {
  // A slot's picture is put together from the dog's parts: the build shaggy gives torso-shaggy. An
  // outfit may empty a slot with null, but a picture that it names needs a size, and here hat-cup
  // has only a similar name beside it.
  Write("rigs/dogs/rig.json", R"({"skins": {"01": {"slots": {"Body": "torso-{build}", "EarL": "ear-{earL}"}},
    "Hat01": {"slots": {"Hair": null, "Hat": "hat-cup"}}},
    "pictures": {"torso-shaggy.sit": [1, 1, 0, 0], "ear-long": [1, 1, 0, 0], "hat-cap.side": [1, 1, 0, 0]}})");
  // What a dog may choose comes from this drawing: the layer mask@skull makes the marking "mask"
  // known, and the classes make "coat" and "shape" known as colours.
  Write("rigs/dogs/parts/all.svg", R"(<svg><g id="mask@skull"><path class="coat shape"/></g></svg>)");
  // The first dog is right. The second has a slip in every choice: a build, an ear, a marking, a
  // colour's name and two values, of which the last has a G among its digits.
  Write("rigs/dogs/dogs.json", R"([
{"id": "MACK", "parts": {"build": "shaggy", "ear": "long"}, "markings": ["mask"], "colours": {"coat": "#D98F49"}},
{"id": "LEO", "parts": {"build": "shagy",
  "earR": "lang"}, "markings": ["task"],
  "colours": {"cot": "#D98F49", "coat": "honey", "shape": "#D98G49"}}])");
  EXPECT_THAT(
      Pack(),
      ElementsAre(HasSubstr(R"(rig.json:2: "pictures" has no size of "hat-cup" (did you mean "hat-cap"?))"),
                  HasSubstr(R"(dogs.json:3: there is no build "shagy" (did you mean "shaggy"?))"),
                  HasSubstr(":4: there is no earR \"lang\""), HasSubstr(":4: there is no marking \"task\""),
                  HasSubstr(":5: there is no colour \"cot\""), HasSubstr("\"honey\""), HasSubstr("\"#D98G49\"")));
}

TEST_F(PackerTest, ChecksWhatMilestonesOffersAndSettingsName) {
  // A, B and C show the valid forms: a level, another pack that was bought, a tutorial's end with
  // a pack behind it. The others name an unknown pack, tutorial and story; for the last the ID of
  // a DogYarn stands behind a Y.
  Write("tables/ShopPack.json", R"({"columns": {"StartTime": "pack rule"}, "rows": [
    {"ID": "A", "StartTime": "L5"}, {"ID": "B", "StartTime": "A@bought"}, {"ID": "C", "StartTime": "KITCHEN@END@A"},
    {"ID": "D", "StartTime": "KITCHEN@END@Z"}, {"ID": "E", "StartTime": "KITCHN@END"}, {"ID": "F", "StartTime": "YMackC1"}]})");
  Write("tables/DogYarn.json", R"({"columns": {}, "rows": [{"ID": "MackC2"}]})");
  Write("tables/DogDescription.json", R"({"columns": {}, "rows": []})");
  // The first row uses each of the three alternatives once. For the wrong IDs the suggestion is
  // sought among all of them, with the prefix: SHOP_BOWLS is near SHOP_BOWL and OVENS near OVEN.
  Write("tables/Milestones.json", R"({"columns": {"Opens.ID": "Thing or SHOP_+Thing or one of OVEN CAT"}, "rows": [
    {"ID": "GOOD", "Opens": [{"ID": "BOWL"}, {"ID": "SHOP_BOWL"}, {"ID": "CAT"}]},
    {"ID": "BAD", "Opens": [{"ID": "SHOP_BOWLS"}, {"ID": "OVENS"}]}]})");
  // Settings have no "columns" of their own, so this file describes them. "Needs" must be a value
  // that some milestone opens.
  Write("columns.json", R"({"settings/news.json": {"Texts": "text", "Needs": "Milestones.Opens.ID"}})");
  // An entry of a list is checked by itself and named with its own line, here the third.
  Write("settings/news.json", "{\"Needs\": \"SHOP_BOWL\",\n\"Texts\": [\"OKAY\",\n\"OKEY\"]}");
  EXPECT_THAT(Pack(),
              testing::UnorderedElementsAre(
                  HasSubstr(R"("Z")"), HasSubstr(R"(no tutorial "KITCHN" (did you mean "KITCHEN"?))"),
                  HasSubstr(R"("YMackC1" (did you mean "YMackC2"?))"),
                  HasSubstr(R"("SHOP_BOWLS" (did you mean "SHOP_BOWL"?))"), HasSubstr(R"((did you mean "OVEN"?))"),
                  HasSubstr(R"(news.json:3: Texts: there is no English text "OKEY" (did you mean "OKAY"?))")));
}

TEST_F(PackerTest, ChecksOutfitsAndWhatSettingsTakeFromTheTheme) {
  // A dog brings the check for favourites with it, hence the first of the expected problems; tests
  // that don't want it leave this table without rows.
  Write("tables/DogDescription.json", R"({"columns": {"Skins": "free"}, "rows": [{"ID": "MACK", "Skins": ["bowl"]}]})");
  // An outfit's ID is the dog and one of the Skins in that dog's row, so "bowl" passes and "Hat01"
  // doesn't.
  Write("tables/SkinDefinitions.json", R"({"columns": {"ID": "outfit"}, "rows": [
    {"ID": "MACK|bowl"}, {"ID": "MACK|Hat01"}]})");
  Write("settings/theme.json", R"({"Colors": {"honey": "FFCB5C", "ink": "4A2E2G"}, "Pictures": {"coin": "bowl"}})");
  // The first three each use another source that "*" allows: a colour of the theme, a picture of
  // the theme and one of the bundle.
  Write("settings/look.json",
        R"({"Back": "honey", "Icon": "coin", "Frame": "bowl", "Other": {"Tint": "hony", "Name": "any"}})");
  // The exact name goes before the star: Other.Name is free, so "any" passes, while Tint beside it
  // must be a colour.
  Write("columns.json", R"({"settings/theme.json": {"Colors.*": "colour", "Pictures.*": "picture in dogitems"},
    "settings/look.json": {"*": "picture in dogitems or theme or colours", "Other.Name": "free", "Other.*": "colour"}})");
  EXPECT_THAT(Pack(), testing::UnorderedElementsAre(
                          HasSubstr("MACK has no favourites"),
                          HasSubstr(R"(SkinDefinitions.json:2: ID: there is no DogDescription.Skins "Hat01")"),
                          HasSubstr(R"(Colors.ink: there is no colour "4A2E2G")"),
                          HasSubstr(R"(Other.Tint: there is no colour "hony" (did you mean "honey"?))")));
}

TEST_F(PackerTest, NamesTheDrawingThatCantBeDrawn) {
  // Well-formed XML but no drawing, so it isn't found as a damaged file but when dogitems is made,
  // which takes all of art. The one problem names both the bundle and the file.
  Write("art/cup.svg", "<cup/>");
  EXPECT_THAT(Pack(), ElementsAre(testing::AllOf(HasSubstr("dogitems"), HasSubstr("art/cup.svg"))));
  // This file comes with a successful run; after a failed first one it must not be there.
  EXPECT_FALSE(fs::exists(_root / "out/packed"));
}

}  // namespace
