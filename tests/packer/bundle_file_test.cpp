/*
 * Writes bundles with WriteBundle and reads them with Bundle, from the file or from bytes in
 * memory. The fixture has one file in the temporary folder, which a second Write replaces and the
 * destructor removes. The tests cover contents, lookup by name, equal output for equal input,
 * damaged bytes and the lifetime of what was read.
 */
#include "tools/pack/bundle_file.h"

#include <gmock/gmock.h>
#include <unistd.h>

#include <thread>

#include "engine/core/log/errors.h"
#include "engine/outside/bundle.h"
#include "engine/outside/files.h"

namespace {

class BundleFileTest : public testing::Test {
 protected:
  ~BundleFileTest() override { std::filesystem::remove(_path); }
  void Write(const std::map<std::string, std::string>& files) { WriteBundle(_path, files); }
  std::shared_ptr<const Bundle> Open() const { return Bundle::Open(_path); }
  std::string Bytes() const { return Files::Read(_path).value(); }
  // Takes the bytes from memory, so that damaged ones need no file.
  static std::shared_ptr<const Bundle> Open(const std::string& bytes) {
    return Bundle::Open(std::make_shared<const std::string>(bytes), "test");
  }

  // The process's number keeps test runs at the same time from sharing a file.
  const std::string _path = testing::TempDir() + "bundle_file_test" + std::to_string(getpid());
};

TEST_F(BundleFileTest, GivesBackWhatWasWritten) {
  // The length is given because the text begins with a zero byte, at which a plain literal would
  // end.
  const std::string sound("\0OggS\xff", 6), text(100'000, 'x');
  Write({{"bark.ogg", sound}, {"empty.txt", ""}, {"long.json", text}});
  const auto bundle = Open();
  EXPECT_THAT(bundle->Names(), testing::ElementsAre("bark.ogg", "empty.txt", "long.json"));
  EXPECT_EQ(bundle->Read("bark.ogg").View(), sound);
  EXPECT_EQ(bundle->Read("long.json").View(), text);
  EXPECT_TRUE(bundle->Read("empty.txt")) << "an empty file is there all the same";
  EXPECT_FALSE(bundle->Read("nothing"));
  EXPECT_LT(Bytes().size(), 2'000u) << "texts are compressed";
}

TEST_F(BundleFileTest, FindsAssetsHoweverTheyAreCalled) {
  Write({{"templates/Slot.xml", "template"}, {"slot.atlas", "atlas"}, {"Mr.Pug_SkeletonData.json", "pug"}});
  const auto bundle = Open();
  // Neither case nor extension matters, and the folder can be left out.
  for (const char* name : {"templates/Slot.xml", "TEMPLATES/slot", "Slot.xml"})
    EXPECT_EQ(bundle->Read(name).View(), "template") << name;
  EXPECT_EQ(bundle->Read("SLOT").View(), "atlas") << "a file of the bundle itself before those in its folders";
  EXPECT_EQ(bundle->Read("mr.pug_skeletondata").View(), "pug") << "only the last point begins an extension";
}

TEST_F(BundleFileTest, IsTheSameForTheSameContents) {
  Write({{"a", "1"}, {"b", "2"}});
  const std::string first = Bytes();
  Write({{"a", "1"}, {"b", "2"}});
  EXPECT_EQ(Bytes(), first);
}

TEST_F(BundleFileTest, NoticesDamage) {
  Write({{"bark.ogg", "woof woof"}, {"story.txt", std::string(1000, 'a') + "dog"}});
  const std::string good = Bytes();
  for (std::size_t size : {good.size() - 1, good.size() / 2, std::size_t(10), std::size_t(0)}) {
    EXPECT_THROW(Open(good.substr(0, size)), InvalidDataError) << size;
  }
  // Whichever byte is wrong: the right content, an error or no such asset, but never a wrong text. A sound may be
  // wrong, but ends where the file does.
  for (std::size_t i = 0; i < good.size(); ++i) {
    std::string damaged = good;
    // Turns two bits over, so the byte is sure to differ from the one before.
    damaged[i] ^= 0x41;
    try {
      const auto bundle = Open(damaged);
      if (const SharedBytes sound = bundle->Read("bark.ogg")) EXPECT_LE(sound.View().size(), good.size()) << i;
      // 1000 letters and "dog". If the damage hit the name, Read may find nothing, which is fine
      // too.
      if (const SharedBytes story = bundle->Read("story.txt")) EXPECT_EQ(story.View().size(), 1003u) << i;
    } catch (const InvalidDataError&) {
    }
  }
}

TEST_F(BundleFileTest, IsReadByManyThreadsAndOutlivesItself) {
  std::map<std::string, std::string> files;
  // Odd numbers become sounds and even ones texts, so both kinds are read at once; file1.ogg has
  // 5001 times "b".
  for (int i = 0; i < 50; ++i)
    files["file" + std::to_string(i) + (i % 2 ? ".ogg" : ".txt")] = std::string(5000 + i, 'a' + i % 26);
  Write(files);
  auto bundle = Open();
  std::vector<std::jthread> readers;
  for (int reader = 0; reader < 4; ++reader)
    readers.emplace_back([&] {
      for (const auto& [name, text] : files) EXPECT_EQ(bundle->Read(name).View(), text);
    });
  // Destroying a jthread joins it, so no reader uses the bundle when it is let go below.
  readers.clear();
  const SharedBytes kept = bundle->Read("file1.ogg");
  // What was read must keep its bytes alive by itself, without the bundle and without the file.
  bundle = nullptr;
  std::filesystem::remove(_path);
  EXPECT_EQ(kept.View(), files["file1.ogg"]);
}

}  // namespace
