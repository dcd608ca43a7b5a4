/*
 * Exercises file writing, the folder lock, stored credentials, ciphers and text codings, and the
 * device object against the real file system and process environment. Tests built on InFolder get
 * a temporary folder with separate places for settings and data, and it is removed when the test
 * ends. Some tests change state that the whole process shares, such as the effective user, the
 * file size limit, PATH or the browser callback. There the order matters: save the old value,
 * change it, act, then put it back before other code depends on it.
 */
#include "engine/outside/files.h"

#include <gtest/gtest.h>
#include <sys/resource.h>
#include <sys/stat.h>
#include <unistd.h>

#include <csignal>
#include <filesystem>
#include <iostream>

#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"
#include "engine/outside/credential_store.h"
#include "engine/outside/crypto.h"
#include "engine/outside/device.h"
#include "engine/outside/folder_lock.h"
#include "tests/outside/socket_server.h"

namespace {

class InFolder : public testing::Test {
 protected:
  InFolder() {
    // Settings and data get separate folders, so a test can lose one and keep the other, as the
    // credential test does. The member _folder is already set here although it is declared further
    // down, because members are initialised before the constructor's body runs.
    setenv("XDG_CONFIG_HOME", (_folder + "/configuration").c_str(), 1);
    Files::SetDataFolder(_folder + "/data/");
  }
  ~InFolder() override { std::filesystem::remove_all(_folder); }

  // The process id keeps two test programs that run at the same time out of each other's folder.
  const std::string _folder = std::filesystem::temp_directory_path() / ("files-" + std::to_string(getpid()));
};

using FilesTest = InFolder;
using CredentialStoreTest = InFolder;

TEST_F(FilesTest, WriteReplacesTheWholeFileOrNothing) {
  // The length is given because the text begins with a null byte, where a plain C string would
  // end. The line break and the byte 0xFF would show a translation of the text on its way to the
  // disk and back.
  const std::string path = Files::DataFolder() + "/a/b.json", text("\0\r\n\xFF", 4);
  EXPECT_EQ(path, _folder + "/data/a/b.json");
  EXPECT_FALSE(Files::Read(path));
  EXPECT_FALSE(Files::Delete(path));

  // The long text goes first, so the 4 bytes that follow would leave 99,996 old ones behind if the
  // file were overwritten in place without being cut.
  Files::Write(path, std::string(100'000, 'x'));
  Files::Write(path, text);
  EXPECT_EQ(Files::Read(path), text);

  // The place beside it is taken, as on a full or read-only disk: the old text stays.
  std::filesystem::create_directory(path + ".new");
  EXPECT_THROW(Files::Write(path, "new"), FileError);
  EXPECT_EQ(Files::Read(path), text);

  EXPECT_TRUE(Files::Delete(path));
  EXPECT_FALSE(Files::Exists(path));
}

TEST_F(FilesTest, WhatIsNoFileMakesWayForOne) {
  const std::string data = Files::DataFolder(), path = data + "/game.json";
  // Writing game.json/photo turns game.json into a folder, which the next write to that name has
  // to move out of the way. In the second round the name used for the first moved folder is taken,
  // so the photo is looked for under .aside-2 after the loop.
  for (int i = 0; i < 2; ++i) {
    Files::Write(path + "/photo", "kept");
    EXPECT_FALSE(Files::Read(path));
    Files::Write(path, "new");
    EXPECT_EQ(Files::Read(path), "new");
    Files::Delete(path);
  }
  EXPECT_EQ(Files::Read(path + ".aside-2/photo"), "kept");

  std::filesystem::create_directory(data + "/lock");
  EXPECT_TRUE(FolderLock::Take(data));
  Files::Delete(data + "/lock");
  // This link exists as a name, but its target's folder does not. Opening it fails even when
  // creation is allowed, which is another case than the plain folder above.
  std::filesystem::create_symlink("nowhere/at/all", data + "/lock");
  EXPECT_TRUE(FolderLock::Take(data));
}

TEST_F(FilesTest, SaysWhyThereIsNoFolder) {
  const std::string closed = _folder + "/closed";
  std::filesystem::create_directories(closed);
  // With 0500 the owner may list and enter the folder but create nothing in it.
  chmod(closed.c_str(), 0500);
  const uid_t user = geteuid();
  // Root passes permission bits by, so under root both actions would succeed and give no reason.
  // Only the effective id changes, which is why it can be set back below.
  if (user == 0) ASSERT_EQ(seteuid(65534), 0);  // for whom rights count
  // Returns an empty string when nothing is thrown, and that fails the check for the reason as
  // well.
  const auto reasonOf = [](const auto& action) -> std::string {
    try {
      action();
    } catch (const FileError& error) {
      return error.what();
    }
    return "";
  };
  const std::string writing = reasonOf([&] { Files::Write(closed + "/new/game.json", ""); }),
                    locking = reasonOf([&] { FolderLock::Take(closed + "/new"); });
  // The old user returns before the reasons are checked, since the fixture must still be able to
  // remove what that user created.
  ASSERT_EQ(seteuid(user), 0);
  for (const std::string& reason : {writing, locking}) EXPECT_TRUE(Has(reason, "Permission denied")) << reason;
}

TEST_F(FilesTest, AFullDiskGetsBackTheRoomOfAFailedWrite) {
  const std::string path = _folder + "/game.json";
  Files::Write(path, "old");
  rlimit before;
  getrlimit(RLIMIT_FSIZE, &before);
  // Only the soft limit drops to 1000 bytes. The hard limit stays, because an ordinary process
  // could not raise it again.
  const rlimit small{1000, before.rlim_max};
  // Going over the limit sends SIGXFSZ, which ends the process by default. While it is ignored,
  // the write call returns an error that can become a FileError.
  const auto whenExceeded = signal(SIGXFSZ, SIG_IGN);
  setrlimit(RLIMIT_FSIZE, &small);
  EXPECT_THROW(Files::Write(path, std::string(100'000, 'x')), FileError);
  // The limit holds for all files this process writes, including redirected test output, so it is
  // lifted before the remaining checks.
  setrlimit(RLIMIT_FSIZE, &before);
  signal(SIGXFSZ, whenExceeded);

  EXPECT_EQ(Files::Read(path), "old");
  EXPECT_FALSE(Files::Exists(path + ".new"));
}

TEST_F(FilesTest, PrivateFilesAreForThisUserOnly) {
  const std::string path = _folder + "/secret";
  // This leftover has the default access. If the private write reused it with its rights
  // unchanged, they would pass to the finished file.
  Files::Write(path + ".new", "left behind by a killed run");
  Files::Write(path, "s", Files::Access::Private);
  struct stat about;
  ASSERT_EQ(stat(path.c_str(), &about), 0);
  EXPECT_EQ(about.st_mode & 0777, 0600u);
}

TEST_F(FilesTest, OthersStayOutOfTheDataFolder) {
  const auto modeOf = [](const std::string& path) {
    // Zeroed so that a failed stat gives mode 0, which matches none of the expected values.
    struct stat about{};
    stat(path.c_str(), &about);
    // Four octal digits keep the sticky bit, without which 01777 would read as 0777.
    return about.st_mode & 07777;
  };
  const std::string folder = Files::DataFolder(), shared = _folder + "/shared";
  std::filesystem::create_directories(folder);
  std::filesystem::create_directory(shared);
  chmod(folder.c_str(), 0755);
  chmod(shared.c_str(), 01777);
  // Three cases: an existing folder is tightened from 0755 to 0700, a shared one with the sticky
  // bit stays as it is, and a missing one is created with 0700.
  for (const std::string& each : {folder, shared, _folder + "/new"}) Files::MakePrivate(each);
  EXPECT_EQ(modeOf(folder), 0700u);
  EXPECT_EQ(modeOf(_folder + "/new"), 0700u);
  EXPECT_EQ(modeOf(shared), 01777u) << "the whole machine may need it, as /tmp";
  Files::Write(folder + "/backups/game.json", "{}");
  EXPECT_EQ(modeOf(folder + "/backups/game.json"), 0600u) << "also where a copy of the folder is open";
}

TEST_F(CredentialStoreTest, KeepsNothingInClearAndNothingForACopiedFolder) {
  const std::string secret = "eyJhbGciOi.token.0123456789";
  CredentialStore::Set("player", secret);
  CredentialStore::Set("other", "o");
  EXPECT_EQ(CredentialStore::Get("player"), secret);
  EXPECT_EQ(CredentialStore::Get("nobody"), "");
  for (const auto& entry : std::filesystem::recursive_directory_iterator(Files::DataFolder()))
    if (entry.is_regular_file()) {
      // The secret contains "token" and the first key is "player", so one search covers the
      // contents and the other the file names.
      EXPECT_FALSE(Has(*Files::Read(entry.path()), "token"));
      EXPECT_FALSE(Has(entry.path().string(), "player"));
    }

  std::filesystem::remove_all(_folder + "/configuration");  // another machine
  const LogRecorder log;
  // The data folder is still complete, but what is needed to read it went with the settings. The
  // next lines show that a new value can be stored and read afterwards.
  EXPECT_NE(CredentialStore::Get("player"), secret);

  CredentialStore::Set("player", secret);
  EXPECT_EQ(CredentialStore::Get("player"), secret);
  CredentialStore::Delete("player");
  EXPECT_EQ(CredentialStore::Get("player"), "");
}

TEST(CryptoTest, AgreesWithThePublishedVectors) {
  EXPECT_EQ(Crypto::Md5(""), "d41d8cd98f00b204e9800998ecf8427e");
  EXPECT_EQ(Crypto::Md5("message digest"), "f96b697d7cb7938d525a2f31aaf161d0");

  const std::string key = "\x2b\x7e\x15\x16\x28\xae\xd2\xa6\xab\xf7\x15\x88\x09\xcf\x4f\x3c";
  // Starts with a null byte, hence the explicit length of 16. The key contains no null byte and
  // can do without.
  const std::string vector("\x00\x01\x02\x03\x04\x05\x06\x07\x08\x09\x0a\x0b\x0c\x0d\x0e\x0f", 16);
  const std::string plain = "\x6b\xc1\xbe\xe2\x2e\x40\x9f\x96\xe9\x3d\x7e\x11\x73\x93\x17\x2a";
  const std::string encrypted = Crypto::EncryptAes(plain, key, vector);
  EXPECT_EQ(encrypted.size(), 32u);  // a whole block of padding
  // The 16 bytes of plain text fill one block, and padding adds another 16. The published value
  // covers just the first block.
  EXPECT_EQ(encrypted.substr(0, 16), "\x76\x49\xab\xac\x81\x19\xb2\x46\xce\xe9\x8e\x9b\x12\xe9\x19\x7d");
  EXPECT_EQ(Crypto::DecryptAes(encrypted, key, vector), plain);
  EXPECT_EQ(Crypto::DecryptAes(Crypto::EncryptAes("", key, vector), key, vector), "");

  // Cut to 16 bytes, the text decrypts to a block without valid padding. The next one, with 20
  // bytes, is no multiple of 16, and an empty one lacks even the padding block.
  EXPECT_THROW(Crypto::DecryptAes(encrypted.substr(0, 16), key, vector), InvalidDataError);
  EXPECT_THROW(Crypto::DecryptAes(encrypted.substr(0, 20), key, vector), InvalidDataError);
  EXPECT_THROW(Crypto::DecryptAes("", key, vector), InvalidDataError);
  EXPECT_THROW(Crypto::EncryptAes("", "short", vector), OutOfRangeError);
}

TEST(CryptoTest, Base64GoesThereAndBack) {
  // Lengths 0 to 3 cover both forms of padding. The bytes 00 FF FE split into the six-bit values
  // 0, 15, 63 and 62, which reaches the two signs / and + at the end of the alphabet.
  for (const auto& [bytes, text] : std::map<std::string, std::string>{
           {"", ""}, {"f", "Zg=="}, {"fo", "Zm8="}, {"foo", "Zm9v"}, {std::string("\0\xFF\xFE", 3), "AP/+"}}) {
    EXPECT_EQ(Crypto::ToBase64(bytes), text);
    EXPECT_EQ(Crypto::FromBase64(text), bytes);
  }
  // Refused are missing or short padding, text after padding, a group with one letter, foreign
  // characters, white space at either end, and padding alone.
  for (const char* bad : {"Zg", "Zg=", "Zg==Zg==", "Z===", "Zm9*", " Zm9v", "Zm9v\n", "===="})
    EXPECT_THROW(Crypto::FromBase64(bad), InvalidDataError) << bad;
}

TEST(CryptoTest, GuidsAreRandomAndWellFormed) {
  const std::string guid = Crypto::NewGuid();
  EXPECT_NE(guid, Crypto::NewGuid());
  ASSERT_EQ(guid.size(), 36u);
  EXPECT_EQ(guid.find_first_not_of("0123456789abcdef-"), std::string::npos);
  // The search above accepts a dash anywhere, so the four places are pinned here. The 4 at index
  // 14 marks a random GUID.
  for (const std::size_t at : {8, 13, 18, 23}) EXPECT_EQ(guid[at], '-');
  EXPECT_EQ(guid[14], '4');
}

TEST(DeviceTest, OpensOnlyWebAddresses) {
  Device& device = Device::Current();
  std::vector<std::string> opened;
  // The device is shared by the whole process and this function refers to a local list, so the old
  // browser must be back before the test returns.
  const auto browser = std::exchange(device.Browser, [&](const std::string& address) { opened.push_back(address); });
  const LogRecorder log;
  for (const char* address : {"https://a.example/x?y", "HTTP://b.example", "file:///etc/passwd", "javascript:alert(1)",
                              "", "http:no", "$(reboot)://"})
    device.OpenAddress(address);
  EXPECT_EQ(opened, (std::vector<std::string>{"https://a.example/x?y", "HTTP://b.example"}));
  device.Browser = browser;
}

using DeviceInFolderTest = InFolder;
TEST_F(DeviceInFolderTest, TheSystemOpensAnAddressAsItIsOrTheGameHearsThatNothingCan) {
  // PATH is copied into a string, since the pointer from getenv need not survive the setenv below.
  const std::string opener = _folder + "/xdg-open", opened = _folder + "/opened", path = std::getenv("PATH");
  // Holds characters that a shell would expand or split at, so passing it through a command line
  // would change it.
  const std::string address = "https://a.example/?x=$(date)&y=\"'; z";
  struct : Tracked {
    std::vector<std::string> Addresses;
  } unopened;
  Device& device = Device::Current();
  device.OnNoBrowser.Add(unopened, [&](const std::string& it) { unopened.Addresses.push_back(it); });

  const LogRecorder log;
  // PATH now names just the test folder, which has no xdg-open yet. The first call therefore finds
  // no opener, and the second finds the script written below.
  setenv("PATH", _folder.c_str(), 1);
  device.OpenAddress(address);
  EXPECT_EQ(unopened.Addresses, std::vector{address});
  EXPECT_TRUE(log.Contains(LogLevel::Warning, "xdg-open"));

  // The script writes beside the target and then renames, so the waiting loop cannot read half an
  // address. It calls /bin/mv by its full path because PATH no longer leads there.
  Files::Write(opener,
               "#!/bin/sh\nprintf %s \"$1\" > '" + opened + ".new'\n/bin/mv '" + opened + ".new' '" + opened + "'");
  std::filesystem::permissions(opener, std::filesystem::perms::owner_all);
  device.OpenAddress(address);
  // The opener runs as a process of its own, so its file may appear late. The wait ends after
  // about 10 seconds at most.
  for (int tries = 0; tries < 1000 && !Files::Exists(opened); ++tries) usleep(10'000);
  EXPECT_EQ(Files::Read(opened), address);
  EXPECT_EQ(unopened.Addresses.size(), 1u);
  setenv("PATH", path.c_str(), 1);
}

// Each death is another run of the program.
TEST(DeviceTest, ItsSecretIsTheUsersAloneAndStays) {
  // In this style the child starts the program afresh instead of continuing a copy of it, so the
  // device object is built anew.
  GTEST_FLAG_SET(death_test_style, "threadsafe");
  const std::string folder = testing::TempDir() + "device-secret", file = folder + "/sanctuary/device.secret";
  setenv("XDG_CONFIG_HOME", folder.c_str(), 1);
  const auto tell = [] {
    // The death test matches its pattern against the error stream, which makes this the way to get
    // the secret out of the child.
    std::cerr << Device::Current().Secret;
    _exit(0);
  };
  EXPECT_EXIT(tell(), testing::ExitedWithCode(0), "[0-9a-f]{32}");
  // If the file is missing, "none" takes its place and cannot match a secret of hexadecimal
  // digits. Such digits also mean nothing special in a pattern.
  const std::string secret = Files::Read(file).value_or("none");
  EXPECT_EXIT(tell(), testing::ExitedWithCode(0), secret);
  EXPECT_NE(secret, Device::Current().Id);
  struct stat about{};
  stat(file.c_str(), &about);
  EXPECT_EQ(about.st_mode & 0777, 0600u);

  Files::Write(file, std::string(32, '\0'));  // as a power cut may leave it
  EXPECT_EXIT(tell(), testing::ExitedWithCode(0), "[0-9a-f]{32}");
  EXPECT_EXIT(tell(), testing::ExitedWithCode(0), Files::Read(file).value());
  std::filesystem::remove_all(folder);
}

TEST(DeviceTest, KnowsItselfAndReadsLocales) {
  EXPECT_FALSE(Device::Current().Id.empty());
  EXPECT_GT(Device::Current().MemoryMegabytes, 0);
  // Chinese needs the region to choose between its two scripts, while "pt" is enough without one.
  // The encoding after the dot plays no part.
  for (const auto& [locale, language] :
       std::map<std::string, SystemLanguage>{{"de_DE.UTF-8", SystemLanguage::German},
                                             {"pt", SystemLanguage::Portuguese},
                                             {"zh_TW", SystemLanguage::ChineseTraditional},
                                             {"zh_CN.UTF-8", SystemLanguage::ChineseSimplified},
                                             {"C.UTF-8", SystemLanguage::English},
                                             {"xx_XX", SystemLanguage::Unknown}})
    EXPECT_EQ(LanguageOfLocale(locale), language) << locale;
}

}  // namespace
