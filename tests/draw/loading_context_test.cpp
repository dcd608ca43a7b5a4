/*
 * Checks that textures can be made on other threads while the main thread goes on drawing into its
 * window. Finished textures are handed over while frames run, and only afterwards is each compared
 * with the picture it came from.
 */
#include "engine/draw/loading_context.h"

#include <thread>

#include "engine/core/run/frame.h"
#include "engine/draw/page_file.h"
#include "tests/draw/letters.h"

namespace {

TEST_F(DrawTest, OtherThreadsFillTheGraphicsMemoryWhileAWindowIsOpen) {
  bool hasRun = false;
  // Joining first makes it safe to read hasRun here.
  std::thread([&] { LoadingContext::Use([&] { hasRun = true; }); }).join();
  EXPECT_TRUE(hasRun);
}

TEST_F(DrawTest, PicturesThatArriveWhileTheMainThreadDrawsShowWhole) {
  const std::vector<Rows> pictures{{"rg", "by"}, {"kw", "cm"}, {"yy", "rr"}, {"gc", "mb"}};
  std::vector<std::shared_ptr<Texture>> arrived(pictures.size() * 8);
  std::size_t count = 0;
  for (std::size_t i = 0; i < arrived.size(); ++i) {
    const auto file = std::make_shared<const std::string>(WritePageFile(PictureOf(pictures[i % pictures.size()])));
    Texture::Load(
        "a.page", [file](const std::string&) { return SharedBytes(file); },
        [&, i](std::shared_ptr<Texture> texture) {
          // Neither arrived nor count is guarded, so this relies on being called on the thread
          // that runs the frames.
          arrived[i] = std::move(texture);
          ++count;
        });
  }
  while (count < arrived.size()) {
    Frame::Run(0.01);
    list.Begin();
    // Drawing in each frame keeps the graphics memory in use while textures are still being
    // filled.
    With('g').PaintRectangle({0, 0, 1, 1});
    ASSERT_EQ(ShowRows(1, 1), Rows{"g"});
  }
  for (std::size_t i = 0; i < arrived.size(); ++i) {
    list.Begin();
    With('w').Paint(*Sprite::Of(arrived[i], Unit, {0, 0}));
    EXPECT_EQ(ShowRows(2, 2), pictures[i % pictures.size()]);
  }
}

}  // namespace
