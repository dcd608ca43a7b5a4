/*
 * Parses whole JSON texts into a tree that can be asked for members, elements and scalars, and
 * written back. A lookup that finds nothing still gives a document to ask further, so chains of
 * lookups need no checks and end in the caller's fallback.
 */
#include "engine/core/data/document.h"

#include <gmock/gmock.h>

#include "engine/core/log/errors.h"

namespace {

TEST(Document, KeepsMembersInOrderAndWritesThemBack) {
  const std::string text =
      R"({"z":[1,-2.5,"a\"\u0001",null,true,[],{}],"a":{"id":18446744073709551615,"z":9007199254740993},"z2":""})";
  // The byte order mark and the space are skipped and don't come back in the output. The two large
  // numbers, 2^64-1 and 2^53+1, have no exact double, so their digits would change if they passed
  // through one.
  const Document document = Document::Parse("\uFEFF " + text);
  EXPECT_THAT(document.Names(), testing::ElementsAre("z", "a", "z2"));
  EXPECT_EQ(document["z"].Size(), 7u);
  EXPECT_EQ(document.ToJson(), text);
}

TEST(Document, AnswersForWhatIsMissing) {
  const Document document = Document::Parse(R"({"user":{"id":7,"name":null}})");
  EXPECT_EQ(document["user"]["id"].AsInt(), 7);
  EXPECT_FALSE(document["user"]["friends"][3]["id"].Exists());
  EXPECT_EQ(document["user"]["friends"][3]["id"].AsInt(-1), -1);
  // Null counts as present, yet reading it as text gives the fallback, just as a missing member
  // would.
  EXPECT_TRUE(document["user"]["name"].Exists());
  EXPECT_TRUE(document["user"]["name"].IsNull());
  EXPECT_EQ(document["user"]["name"].AsText("nobody"), "nobody");
}

TEST(Document, ReadsScalarsGenerously) {
  struct Case {
    const char* json;
    std::string text;
    bool flag;
    int32_t whole;
    double number;
  };
  // The fallbacks are "none", true and -1, so those values in a row mostly mean that nothing could
  // be read. 5.5 is cut to 5 as a whole number, and 99999999999 stops at the int32 limit while the
  // double keeps it.
  const Case cases[] = {{"5", "5", true, 5, 5},
                        {"5.5", "5.5", true, 5, 5.5},
                        {"\"5\"", "5", true, 5, 5},
                        {"true", "True", true, 1, 1},
                        {"\"false\"", "false", false, -1, -1},
                        {"0.0", "0", false, 0, 0},
                        {"99999999999", "99999999999", true, 2147483647, 99999999999.0},
                        {"\"dog\"", "dog", true, -1, -1},
                        {"[5]", "none", true, -1, -1},
                        {"{\"a\":5}", "none", true, -1, -1}};
  for (const Case& expected : cases) {
    const Document document = Document::Parse(expected.json);
    EXPECT_EQ(document.AsText("none"), expected.text) << expected.json;
    EXPECT_EQ(document.AsBool(true), expected.flag) << expected.json;
    EXPECT_EQ(document.AsInt(-1), expected.whole) << expected.json;
    EXPECT_EQ(document.AsDouble(-1), expected.number) << expected.json;
  }
}

TEST(Document, RefusesWhatIsNotJson) {
  // TryParse reports failure through its result, Parse by throwing; both must refuse the same
  // texts.
  for (const char* text : {"", "<html>", "{\"a\":1", "{a:1}"}) {
    EXPECT_FALSE(Document::TryParse(text)) << text;
    EXPECT_THROW(Document::Parse(text), InvalidDataError) << text;
  }
}

}  // namespace
