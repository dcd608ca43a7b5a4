/*
 * Tests how a localised label finds its text, follows a change of language and fills in arguments.
 * The fixture loads a small table of texts, enters a scene and builds labels under its canvas. A
 * label's text comes from a key in that table unless code has marked it as dynamic or set it
 * explicitly.
 */
#include "engine/scene/drawing/label.h"
#include "engine/core/log/log.h"
#include "engine/scene/layout/rect_transform.h"
#include "tests/game/ui_fixture.h"
#include "ui/elements/localised_text.h"

namespace {

class LocalisedTextTest : public UiTest {
 protected:
  LocalisedTextTest() {
    // BAD ends in an unclosed brace on purpose, so that filling in its argument fails.
    Texts.Texts = {{"TITLE", "Kitchen"}, {"QUEUE", "{0} of {1}"}, {"HINT", "Two\nlines"}, {"BAD", "{0} {"}};
    EnterScene();
  }

  // A label as a scene file makes it: first all is set, then it lives.
  LocalisedText& Make(const std::string& text, const std::function<void(LocalisedText&)>& set = [](LocalisedText&) {}) {
    Object& object = BuildObject(*Scenes::Current().Find("canvas"), [&](Object& parent) -> Object& {
      Object& built = Object::Create("label", parent);
      built.Add<RectTransform>();
      built.Add<Label>().SetText(text);
      set(built.Add<LocalisedText>());
      return built;
    });
    // The label takes up its text once it lives, so some frames pass before a test reads it.
    RunFrames(2);
    return *object.Get<LocalisedText>();
  }
  void SpeakGerman() {
    // The table is changed before the language is announced, because labels read it again in
    // answer to that call.
    Texts.Texts["TITLE"] = "Küche";
    Texts.UpdateCurrentLanguage(SystemLanguage::German, {});
  }
};

TEST_F(LocalisedTextTest, ALabelTakesItsTextForAKeyUnlessCodeSpeaksForIt) {
  EXPECT_EQ(Make("TITLE").GetCurrentText(), "Kitchen");
  EXPECT_EQ(Make("", [](LocalisedText& label) { label.Key = "TITLE"; }).GetCurrentText(), "Kitchen");
  // The label's own text serves as the key when none is set. Marked as dynamic, it keeps the word
  // TITLE even though the table has an entry for it.
  EXPECT_EQ(Make("TITLE", [](LocalisedText& label) { label.IsDynamic = true; }).GetCurrentText(), "TITLE");
  EXPECT_EQ(Make("HINT", [](LocalisedText& label) { label.ShouldStripNewlines = true; }).GetCurrentText(), "Twolines");
}

TEST_F(LocalisedTextTest, AnotherLanguageReachesEveryLabelButNoNames) {
  LocalisedText &title = Make("TITLE"), &hidden = Make("TITLE"), &name = Make("TITLE"),
                &counter = Make("12", [](LocalisedText& label) { label.IsDynamic = true; });
  // Being inactive must not cut a label off from the change, or it would show the old language
  // when it is activated later.
  hidden.Owner().SetActive(false);
  name.SetTextExplicit("Ada");
  SpeakGerman();
  EXPECT_EQ(title.GetCurrentText(), "Küche");
  EXPECT_EQ(hidden.GetCurrentText(), "Küche");
  EXPECT_EQ(name.GetCurrentText(), "Ada");
  EXPECT_EQ(counter.GetCurrentText(), "12");
  // An explicit text holds only until a key is set again; from then on the label follows the
  // table, here already in German.
  name.SetKeyAndUpdate("TITLE");
  EXPECT_EQ(name.GetCurrentText(), "Küche");
}

TEST_F(LocalisedTextTest, ArgumentsAreFilledInAndABadPlaceShowsTheRawText) {
  LocalisedText& label = Make("");
  label.SetKeyAndUpdate("QUEUE", {2, 5});
  EXPECT_EQ(label.GetCurrentText(), "2 of 5");
  // The first entry is the key of the pattern and the others are its arguments. An argument that
  // is itself a key is translated, so TITLE becomes Kitchen, while Ada has no entry and stays as
  // it is.
  label.FormatLabel({"QUEUE", "TITLE", "Ada"});
  EXPECT_EQ(label.GetCurrentText(), "Kitchen of Ada");
  LogRecorder log;
  label.SetKeyAndUpdate("BAD", {1});
  // A failed format leaves the raw pattern on the label and a warning that names the key.
  EXPECT_EQ(label.GetCurrentText(), "{0} {");
  EXPECT_TRUE(log.Contains(LogLevel::Warning, "Localised string format exception for :BAD"));
  label.SetKeyAndUpdate("");
  EXPECT_EQ(label.GetCurrentText(), "");
}

}  // namespace
