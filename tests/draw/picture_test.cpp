/*
 * Checks pictures in memory: to PNG and back, cutting, halving, making opaque, and saving to a
 * file. Saving works in the background, and its answer reaches the caller when a later frame runs.
 */
#include "engine/draw/picture.h"

#include <thread>

#include "engine/core/log/errors.h"
#include "engine/core/run/frame.h"
#include "engine/core/run/pending_work.h"
#include "engine/outside/files.h"
#include "tests/draw/letters.h"

namespace {

TEST(Picture, ComesBackFromPng) {
  Picture picture = PictureOf({"rg.", "bwk"});
  // A half-clear pixel shows whether colour and alpha both come back exactly.
  picture.Pixels[0] = Pack({1, 0.5f, 0, 0.25f});
  const Picture read = Picture::Decode(picture.ToPng());
  ASSERT_EQ(read.Width, picture.Width);
  ASSERT_EQ(read.Height, picture.Height);
  EXPECT_EQ(read.Pixels, picture.Pixels);
  EXPECT_NEAR(read.At(0, 0).g, 0.5f, 0.02f);
  EXPECT_EQ(picture.At(-1, 0), (Color{0, 0, 0, 0}));

  // The 60 bytes hold the PNG signature and header, 8 + 25 bytes, but not the end.
  for (const std::string& broken : {std::string(), std::string("<svg/>"), picture.ToPng().substr(0, 60)})
    EXPECT_THROW(Picture::Decode(broken), InvalidDataError);
}

TEST(Picture, IsCutAndHalved) {
  const Picture picture = PictureOf({"rg", "bw"});
  // What lies outside the picture, here a row above and a column to the right, comes out clear.
  EXPECT_EQ(RowsOf(picture.Part(Unit, -Unit, 2 * Unit, 3 * Unit)), (Rows{"..", "g.", "w."}));
  EXPECT_EQ(RowsOf(picture.Part(5 * Unit, 0, Unit, Unit)), Rows{"."});

  Picture odd(3, 3);
  // The odd column and row are dropped, so pixels 0, 1, 3 and 4 count. Lowest byte: (255 + 253 + 0
  // + 1) / 4 = 127.25 gives 0x7F; highest: 514 / 4 = 128.5 gives 0x81.
  odd.Pixels = {0xFF0000FF, 0xFF0000FD, 1, 0, 0x04030201, 2, 3, 4, 5};
  ASSERT_EQ(odd.Half().Pixels.size(), 1u);
  EXPECT_EQ(odd.Half().Pixels[0], 0x8101017Fu) << "each channel is the mean of four, rounded";

  Picture clear = PictureOf({".r"});
  clear.MakeOpaque();
  EXPECT_EQ(RowsOf(clear), Rows{"kr"});
}

TEST(Picture, IsSavedInTheBackground) {
  const std::string path = testing::TempDir() + "saved-picture.png";
  std::vector<bool> answers;
  const auto save = [&](const std::string& where) {
    SavePicture(std::make_shared<Picture>(PictureOf({"rg"})), where, [&](bool isSaved) { answers.push_back(isSaved); });
    while (PendingWork::Count() > 0) std::this_thread::yield();
    EXPECT_TRUE(answers.empty()) << "an answer comes in a later frame";
    Frame::Run(0.01);
  };
  save(path);
  EXPECT_EQ(std::exchange(answers, {}), std::vector{true});
  EXPECT_EQ(RowsOf(Picture::Decode(*Files::Read(path))), Rows{"rg"});
  LogRecorder log;
  // A file can't serve as a folder, so this write fails.
  save(path + "/inside-a-file.png");
  EXPECT_EQ(std::exchange(answers, {}), std::vector{false});
  EXPECT_TRUE(log.Contains(LogLevel::Error, "inside-a-file.png"));
  Files::Delete(path);
}

}  // namespace
