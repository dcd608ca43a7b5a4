/*
 * Loads sprites from a small atlas whose page bytes come from a callback, and checks their
 * geometry, their pixels and how long pages live. Get answers at once, while Load reads in the
 * background and answers in a later frame, so RunFrames waits for the work before it runs one.
 * Sprites share ownership of their page and can outlive the atlas. Besides, the atlas keeps pages
 * for a while after their last use.
 */
#include "engine/draw/atlas.h"

#include <thread>

#include "engine/core/data/json.h"
#include "engine/core/log/errors.h"
#include "engine/core/run/frame.h"
#include "engine/core/run/main_thread.h"
#include "engine/core/run/pending_work.h"
#include "engine/draw/page_file.h"
#include "tests/draw/letters.h"

namespace {

// A page of 6 x 3 units. "cup" lies there without its margins.
constexpr std::string_view Description = R"({
  "Pages": ["a.page", "missing.page"],
  "Sprites": [
    {"Name": "cup", "Page": "a.page", "X": 8, "Y": 8, "Width": 16, "Height": 8, "OffsetX": 8, "OffsetY": 16,
     "FullWidth": 32, "FullHeight": 24, "PivotX": 0, "PivotY": 0, "Border": [8, 4, 0, 4], "Scale": 8},
    {"Name": "dot", "Page": "a.page", "X": 40, "Y": 16, "Width": 8, "Height": 8, "FullWidth": 8, "FullHeight": 8},
    {"Name": "lost", "Page": "missing.page", "Width": 8, "Height": 8, "FullWidth": 8, "FullHeight": 8}
  ]})";

class AtlasTest : public DrawTest {
 protected:
  // The callback counts its calls, and it answers other names than a.page with empty bytes, which
  // stand for a page that cannot be read.
  static Atlas Make(std::shared_ptr<int> reads = std::make_shared<int>()) {
    return Atlas(Description, [reads](const std::string& page) {
      ++*reads;
      if (page != "a.page") return SharedBytes();
      return SharedBytes(std::make_shared<const std::string>(WritePageFile(PictureOf({"yyyyyy", "yrgyyy", "yyyyyb"}))));
    });
  }

  static void RunFrames(int count) {
    for (int i = 0; i < count; ++i) {
      while (PendingWork::Count() > 0) std::this_thread::yield();
      // Run after the background work is done, so that this frame can deliver its answers.
      Frame::Run(0.01);
    }
  }
};

TEST_F(AtlasTest, PlacesSpritesAsTheyWereBeforeTheMarginsWent) {
  Atlas atlas = Make();
  EXPECT_TRUE(atlas.Has("cup"));
  EXPECT_EQ(atlas.Get("Cup"), nullptr);
  const auto cup = atlas.Get("cup");
  EXPECT_EQ(cup->Size, (Vector2{4, 3}));
  // In units of 8 pixels: 8 / 8 = 1 from the left, and 24 - 16 - 8 = 0 from the bottom, because
  // OffsetY counts from the top while the rectangle counts upwards.
  EXPECT_EQ(cup->Drawn, (Rect{1, 0, 2, 1}));
  // The border is listed as top, right, bottom, left and divided by the scale: 8 / 8 = 1 and 4 / 8
  // = 0.5.
  EXPECT_FLOAT_EQ(cup->Border.top, 1);
  EXPECT_FLOAT_EQ(cup->Border.right, 0.5f);
  With('w').Paint(*cup);
  EXPECT_EQ(ShowRows(5, 3), (Rows{".....", ".....", ".rg.."}));
  EXPECT_EQ(atlas.Get("cup"), cup) << "who shows the same picture shares it";
}

TEST_F(AtlasTest, GivesPixelsBackBeforeAndAfterTheyWereDrawn) {
  // The atlas is a temporary that ends with this statement, so the sprite alone keeps the page.
  const auto cup = Make().Get("cup");
  for (int drawn = 0; drawn < 2; ++drawn) {
    EXPECT_EQ(RowsOf(cup->Read()), (Rows{"....", "....", ".rg."}));
    // The points are fractions of the full size. 0.3 * 4 = 1.2 falls on the red unit and 0.1 * 4 =
    // 0.4 on the left margin; 1.5 lies outside the sprite.
    EXPECT_FLOAT_EQ(cup->AlphaAt({0.3f, 0.1f}), 1);
    EXPECT_FLOAT_EQ(cup->AlphaAt({0.1f, 0.1f}), 0);
    EXPECT_FLOAT_EQ(cup->AlphaAt({0.3f, 0.9f}), 0);
    EXPECT_FLOAT_EQ(cup->AlphaAt({1.5f, 0.1f}), 0);
    With('w').Paint(*cup);
    Show(1, 1);
  }
}

TEST_F(AtlasTest, AnswersInALaterFrameAndReadsAPageOnce) {
  const auto reads = std::make_shared<int>();
  Atlas atlas = Make(reads);
  std::vector<std::string> answers;
  const auto ask = [&](const char* name) {
    atlas.Load(name, [&answers, name](const std::shared_ptr<const Sprite>& sprite) {
      answers.push_back(sprite ? sprite->Name : std::string("no ") + name);
    });
  };
  ask("cup");
  ask("dot");
  ask("nothing");
  EXPECT_TRUE(answers.empty());
  RunFrames(2);
  // The order of answers within a frame is not part of the promise.
  std::ranges::sort(answers);
  EXPECT_EQ(std::exchange(answers, {}), (std::vector<std::string>{"cup", "dot", "no nothing"}));
  ask("dot");  // there already, and still not inside the call
  EXPECT_TRUE(answers.empty());
  // The pending answer counts as a use, so the page must stay.
  atlas.FreeUnused();  // someone has asked for it
  RunFrames(1);
  EXPECT_EQ(answers, std::vector<std::string>{"dot"});
  // Both sprites lie on one page, and asking again later did not read it anew.
  EXPECT_EQ(*reads, 1);
}

TEST_F(AtlasTest, WarnsOfAPageThatCantBeShown) {
  Atlas atlas = Make();
  LogRecorder log;
  EXPECT_EQ(atlas.Get("lost"), nullptr);
  bool isAnswered = false;
  atlas.Load("lost", [&](const std::shared_ptr<const Sprite>& sprite) { isAnswered = sprite == nullptr; });
  RunFrames(2);
  EXPECT_TRUE(isAnswered);
  // One warning for Get and one for Load.
  EXPECT_EQ(std::ranges::count(log.Lines(), LogLevel::Warning, &LogLine::level), 2);
  EXPECT_TRUE(log.Contains(LogLevel::Warning, "missing.page"));

  // The callback may be null here because the description is refused before a page is needed:
  // "none" is not among its pages.
  EXPECT_THROW(Atlas(R"({"Sprites": [{"Name": "x", "Page": "none"}]})", nullptr), InvalidDataError);
  EXPECT_THROW(Atlas("<atlas/>", nullptr), InvalidDataError);
}

TEST_F(AtlasTest, FreesAPageWithItsLastUser) {
  std::shared_ptr<const Sprite> cup;
  std::weak_ptr<Texture> page;
  {
    Atlas atlas = Make();
    // The sprite is a temporary, so after this line the atlas is the page's last owner, until
    // FreeUnused.
    page = atlas.Get("dot")->Page;
    atlas.FreeUnused();
    EXPECT_TRUE(page.expired());
    cup = atlas.Get("cup");
    page = cup->Page;
    atlas.FreeUnused();
    // The page survived FreeUnused because cup holds it, and the atlas finds it again for another
    // of its sprites.
    EXPECT_EQ(atlas.Get("dot")->Page, cup->Page);
  }
  EXPECT_FALSE(page.expired());
  cup = nullptr;
  EXPECT_TRUE(page.expired());
}

TEST_F(AtlasTest, KeepsPagesThatNobodyShowsUntilNewerOnesNeedTheirRoom) {
  constexpr int Pages = 12;
  AtlasDescription description;
  for (int i = 0; i < Pages; ++i) {
    description.Pages.push_back(std::to_string(i));
    description.Sprites.push_back({.Name = description.Pages.back(), .Page = description.Pages.back()});
  }
  const std::string large = WritePageFile(Picture(1024, 1024));
  std::vector<std::string> reads;
  Atlas atlas(WriteJson(description), [&](const std::string& page) {
    reads.push_back(page);
    return SharedBytes(std::make_shared<const std::string>(large));
  });
  // Runs frames until the sprite is there. A null answer would keep it waiting for ever, so it is
  // meant for pages that can be read.
  const auto load = [&](int page) {
    std::shared_ptr<const Sprite> loaded;
    atlas.Load(std::to_string(page), [&](std::shared_ptr<const Sprite> sprite) { loaded = std::move(sprite); });
    while (!loaded) RunFrames(1);
    return loaded;
  };
  // Held to the end, which keeps page 0 loaded however many newer pages follow.
  const auto first = load(0);
  for (int i = 1; i < Pages; ++i) load(i);
  reads.clear();
  load(Pages - 1);
  EXPECT_EQ(load(0), first);
  EXPECT_TRUE(reads.empty());
  // The oldest page without a user had to make room and is read again, while the newest was still
  // there.
  load(1);
  EXPECT_EQ(reads, std::vector<std::string>{"1"});
}

}  // namespace
