/*
 * Checks pages whose pixels are held back until somebody draws or reads them. Load sends a page
 * file through Texture::Load with late pages switched on, and the tests then compare what is drawn
 * and what is read with the rows the file was made from.
 */
#include "engine/draw/late_page.h"

#include <thread>

#include "engine/core/run/frame.h"
#include "engine/core/run/pending_work.h"
#include "engine/draw/page_file.h"
#include "tests/draw/letters.h"

namespace {

// The page as its bytes arrive, before anybody has looked.
std::shared_ptr<Texture> Load(const Rows& rows) {
  const auto file = std::make_shared<const std::string>(WritePageFile(PictureOf(rows)));
  std::shared_ptr<Texture> loaded;
  // Switched on only around this call, so that textures loaded elsewhere aren't affected.
  LatePage::AreUsed = true;
  Texture::Load(
      "a.page", [file](const std::string&) { return SharedBytes(file); },
      [&](std::shared_ptr<Texture> texture) { loaded = std::move(texture); });
  LatePage::AreUsed = false;
  // The work is done in the background, and a frame then hands over the result. After three frames
  // without one, null is returned, which the caller's ASSERT_NE catches.
  for (int frame = 0; frame < 3 && !loaded; ++frame) {
    while (PendingWork::Count() > 0) std::this_thread::yield();
    Frame::Run(0.01);
  }
  return loaded;
}

TEST_F(DrawTest, ALatePageShowsAndGivesItsPixelsLikeAnyOther) {
  const Rows rows{"rg.", "byw"};
  // One round reads a part before anything is drawn, the other draws first.
  for (const bool isReadFirst : {true, false}) {
    const auto page = Load(rows);
    ASSERT_NE(dynamic_cast<LatePage*>(page.get()), nullptr);
    EXPECT_EQ(page->Width(), 3 * Unit);
    if (isReadFirst) EXPECT_EQ(RowsOf(page->Read(Unit, 0, 2 * Unit, 2 * Unit)), (Rows{"g.", "yw"}));
    With('w').Paint(*Sprite::Of(page, Unit, {0, 0}));
    EXPECT_EQ(ShowRows(3, 2), rows);
    EXPECT_EQ(RowsOf(page->Read(0, 0, 3 * Unit, 2 * Unit)), rows);
  }
}

TEST_F(DrawTest, ALatePageThatIsNoneIsMissedAtOnce) {
  EXPECT_THROW(LatePage(SharedBytes(std::make_shared<const std::string>("qoif"))), std::exception);
}

}  // namespace
