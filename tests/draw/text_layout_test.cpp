/*
 * Checks how text is broken into lines, shrunk, aligned, freed of its tags and drawn. A test gives
 * the layout a text, a style and an area with Set, then asks it for lines, sizes and carets, or
 * draws it and looks at the pixels. Sizes and places are in units of the world, with y growing
 * upwards. The expected lines and widths depend on the fonts that the settings name, which are
 * looked up among the installed ones.
 */
#include "engine/draw/text/text_layout.h"

#include <filesystem>

#include "engine/core/data/json.h"
#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"
#include "engine/outside/files.h"
#include "tests/allocations.h"
#include "tests/draw/letters.h"

namespace {

// Compares only the file name, so the folders in the settings needn't match those of the system. A
// font that isn't found gives empty bytes rather than an error, but a missing /usr/share/fonts
// makes the iterator throw.
SharedBytes FindFont(const std::string& file) {
  for (const auto& entry : std::filesystem::recursive_directory_iterator("/usr/share/fonts"))
    if (entry.path().filename() == std::filesystem::path(file).filename())
      return SharedBytes(std::make_shared<const std::string>(*Files::Read(entry.path().string())));
  return SharedBytes();
}

class TextLayoutTest : public DrawTest {
 protected:
  // Settings and fonts are static, so that the tests share them and the files are read once. The
  // path is relative: the tests have to run from the folder that contains assets.
  static Fonts& GetFonts() {
    static FontSettings settings;
    if (settings.Families.empty()) ReadJson(*Files::Read("assets/settings/fonts.json"), settings);
    static Fonts fonts(settings, FindFont);
    return fonts;
  }

  TextStyle StyleFor(const char* language, float size = 40) {
    return {.Family = fonts.Get("Main", language), .Size = size};
  }

  // The width on a single line, with nothing wrapped or shrunk. Tests derive their areas from it,
  // so that they don't depend on the exact widths in a font.
  static float WidthOf(std::string_view text, const TextStyle& style) {
    return TextLayout::PreferredSize(text, style).x;
  }

  // The text with a | where a line begins. A caret shows which line a letter is in.
  static std::string LinesOf(const TextLayout& layout, std::string_view text) {
    // Works only for text without tags, since letter i of the layout is taken to be letter i of
    // the text. It stops before the caret at the very end, so an empty last line isn't marked:
    // "a\nb\n" gives "a\n|b\n" although it has three lines.
    std::u32string lines;
    float height = layout.CaretAt(0).Foot.y;
    const std::u32string letters = ToLetters(text);
    for (int32_t i = 0; i < layout.LetterCount(); ++i) {
      const float y = layout.CaretAt(i).Foot.y;
      if (std::exchange(height, y) != y) lines += U'|';
      lines += letters[i];
    }
    return FromLetters(lines);
  }

  Fonts& fonts = GetFonts();
  // Each Set replaces all that the one before found out, the letter size too.
  TextLayout layout;
};

TEST_F(TextLayoutTest, BreaksLinesByTheRulesOfEachScript) {
  const std::tuple<const char*, const char*, const char*> cases[] = {
      {"en", "Two carrots short", "Two carrots |short"},
      {"en", "Half-price for well-known dogs", "Half-price |for well-|known |dogs"},
      {"de", "Rufen 1000-mal Jawohl", "Rufen |1000-mal |Jawohl"},
      {"en", "a\nb\n", "a\n|b\n"},
      {"ja", "庭を見ますか？はい、見ます。", "庭を|見ますか？|はい、|見ます。"},
      {"ja", "その役はじゅうたん", "その役は|じゅうたん"},
      {"ja", "なでてください", "なでてくだ|さい"},  // a phrase that is wider than the line
      {"zh-Hans", "去花园看看吧。骨头呢？", "去花园|看看吧。|骨头呢？"},
      {"th", "ผู้ที่รักสุนัขจะชอบที่นี่", "ผู้ที่รักสุนัข|จะชอบที่นี่"},
  };
  for (const auto& [language, text, lines] : cases) {
    // The height of 0 doesn't keep the text from taking more lines. A space at a break belongs to
    // the line that ends, which is why the bars stand after the spaces.
    layout.Set(text, StyleFor(language), {230, 0});
    EXPECT_EQ(LinesOf(layout, text), lines);
    EXPECT_LE(layout.Size().x, 230.1f);
  }
  layout.Set("a\nb\n", StyleFor("en"), {230, 0});
  EXPECT_EQ(layout.LineCount(), 3);
  layout.Set("", StyleFor("en"), {230, 0});
  EXPECT_EQ(layout.LineCount(), 1);
}

// Lines are balanced rather than filled one after another, so a first line may be shorter than the
// second. A long text must still use the width: its widest line has to exceed 500 of the 530
// units.
TEST_F(TextLayoutTest, LinesAreOfLikeWidths) {
  const std::pair<const char*, const char*> cases[] = {
      {"The village also needs its little nap", "The village also |needs its little nap"},
      {"He sleeps. Come back in nine minutes", "He sleeps. |Come back in nine minutes"},
      {"He sleeps. Come back in nine\nminutes", "He sleeps. |Come back in nine\n|minutes"},
      {"a b c d e f g h i j k l m n o p q r s t u v w x y z a b c d e f g h i j k l m n o p q r s t u v w x y z a b c "
       "d "
       "e f g h i j k l m n o p q r s t u v w x y z a b c d e f g h i j k l m n o p q r s t u v w x y z end",
       nullptr},
  };
  const TextStyle style = StyleFor("en");
  for (const auto& [text, lines] : cases) {
    layout.Set(text, style, {530, 0});
    if (lines)
      EXPECT_EQ(LinesOf(layout, text), lines);
    else
      EXPECT_GT(layout.Size().x, 500) << "a long text fills its lines";
    const std::string before = LinesOf(layout, text);
    // Size is that of the text and not of the area. Using it as the next area must give the same
    // breaks, or a frame fitted to its text would make the text jump.
    layout.Set(text, style, {layout.Size().x, 0});
    EXPECT_EQ(LinesOf(layout, text), before) << "a frame that fits around the text changes nothing";
  }
}

TEST_F(TextLayoutTest, BreaksAWordOnlyWhereItIsWiderThanTheArea) {
  const TextStyle style = StyleFor("en");
  layout.Set("Donaudampfschiff ahoy", style, {200, 0});
  EXPECT_EQ(LinesOf(layout, "Donaudampfschiff ahoy").substr(0, 5), "Donau");
  EXPECT_EQ(layout.LineCount(), 3);
  EXPECT_FALSE(layout.Fits());
  layout.Set("Wide", style, {1, 0});  // each letter has a line, and it ends
  EXPECT_EQ(layout.LineCount(), 4);
}

// Tried in turn: the full size on one line, more lines if the height has room, and a smaller size
// down to LeastSize. A single line isn't shrunk for its height: at 40 it is 40 * 1.33 = 53.2 high
// and keeps its size in an area of 50.
TEST_F(TextLayoutTest, ShrinksUntilTheTextFitsThenWraps) {
  TextStyle style = StyleFor("en");
  style.LeastSize = 30;
  const float width = WidthOf("Put something away", style);
  layout.Set("Put something away", style, {width + 1, 50});
  EXPECT_FLOAT_EQ(layout.LetterSize(), 40);
  layout.Set("Put something away", style, {width * 0.9f, 50});
  EXPECT_NEAR(layout.LetterSize(), 36, 0.6f);
  EXPECT_EQ(layout.LineCount(), 1);
  EXPECT_TRUE(layout.Fits());
  // One line would need 40 * 0.6 = 24, less than the 30 allowed. So it stays at 30 and wraps, and
  // two lines of 39.9 don't fit into 50.
  layout.Set("Put something away", style, {width * 0.6f, 50});
  EXPECT_FLOAT_EQ(layout.LetterSize(), 30);
  EXPECT_EQ(layout.LineCount(), 2);
  EXPECT_FALSE(layout.Fits());
  layout.Set("Put something away", style, {width * 0.6f, 200});
  EXPECT_FLOAT_EQ(layout.LetterSize(), 40) << "two lines have room";

  style.Wraps = false;
  // Without wrapping the size stops at 30 too, and the line is wider than the area.
  layout.Set("Put something away", style, {width * 0.6f, 200});
  EXPECT_EQ(layout.LineCount(), 1);
  EXPECT_FLOAT_EQ(layout.LetterSize(), 30);
}

TEST_F(TextLayoutTest, ATitleShrinksBeforeItTakesASecondLine) {
  TextStyle style = StyleFor("en");
  style.LeastSize = 30;
  const float width = WidthOf("Put something away", style);
  for (const bool shrinksFirst : {false, true}) {  // there is room for two lines
    style.ShrinksFirst = shrinksFirst;
    // With 0.8 of the width, one line needs 40 * 0.8 = 32, which is allowed. ShrinksFirst chooses
    // that over two lines at 40.
    layout.Set("Put something away", style, {width * 0.8f, 200});
    EXPECT_EQ(layout.LineCount(), shrinksFirst ? 1 : 2);
    EXPECT_NEAR(layout.LetterSize(), shrinksFirst ? 32 : 40, 0.1f);
    EXPECT_TRUE(layout.Fits());
  }
  // Now one line would need 28. The second line comes after all, but the size stays at the least
  // instead of going back to 40. ShrinksFirst is still true from the last round.
  layout.Set("Put something away", style, {width * 0.7f, 200});
  EXPECT_EQ(layout.LineCount(), 2);
  EXPECT_FLOAT_EQ(layout.LetterSize(), 30);
}

TEST_F(TextLayoutTest, AlignsBothWays) {
  TextStyle style = StyleFor("en");
  const float width = WidthOf("Gone.", style), height = TextLayout::PreferredSize("Gone.", style).y;
  EXPECT_FLOAT_EQ(height, 40 * 1.33f);
  const std::tuple<TextAlign, TextAnchor, Vector2> cases[] = {
      {TextAlign::Left, TextAnchor::Bottom, {0, 0}},
      {TextAlign::Center, TextAnchor::Middle, {(400 - width) / 2, (200 - height) / 2}},
      {TextAlign::Right, TextAnchor::Top, {400 - width, 200 - height}},
      {TextAlign::Justified, TextAnchor::Top, {0, 200 - height}},
  };
  for (const auto& [align, anchor, corner] : cases) {
    style.Align = align;
    style.Anchor = anchor;
    layout.Set("Gone.", style, {400, 200});
    const TextLayout::Caret caret = layout.CaretAt(0);
    EXPECT_NEAR(caret.Foot.x, corner.x, 0.01f);
    // The caret is less high than the line and stands in its middle, hence half the difference
    // above the line's lower edge.
    EXPECT_NEAR(caret.Foot.y, corner.y + (height - caret.Height) / 2, 0.01f);
  }

  style.Align = TextAlign::Justified;
  layout.Set("He says he never had one", style, {240, 0});
  ASSERT_EQ(layout.LineCount(), 3);
  // Caret 10 stands after "He says he", before the space at the break. That space doesn't count
  // towards the width, so the words themselves reach the edge at 240.
  EXPECT_NEAR(layout.CaretAt(10).Foot.x, 240, 0.01f) << "the end of a full line";
  EXPECT_LT(layout.CaretAt(24).Foot.x, 200) << "the last line stays as it is";
}

// A closing tag needn't match the one opened last, and one that closes nothing vanishes as well.
// Bold and slanted letters take as much room as plain ones. An area of {} sets no limit to the
// width.
TEST_F(TextLayoutTest, TakesTagsOutOfTheText) {
  const TextStyle style = StyleFor("en");
  const std::pair<const char*, const char*> cases[] = {
      {"<b>Gone</b>.", "Gone."},
      {"<i><color=#FF0000>Go</i>ne</color>.", "Gone."},
      {"</b></color></size>Gone.", "Gone."},
      {"<COLOR=\"red\">Gone.", "Gone."},
      {"<color=#f23d4a80>1/3", "1/3"},
  };
  for (const auto& [marked, plain] : cases) {
    layout.Set(marked, style, {});
    EXPECT_EQ(layout.LetterCount(), static_cast<int32_t>(ToLetters(plain).size())) << marked;
    EXPECT_NEAR(layout.Size().x, WidthOf(plain, style), 0.5f) << marked;
  }
  // What isn't a complete, known tag with a valid value stays in the text letter by letter. These
  // are plain ASCII, so their bytes count their letters.
  for (const char* literal : {"3 < 4 > 2", "<3", "<color=ruby>", "<color=#12>", "<size=big>", "<size=0>",
                              "<sprite name=none>", "<unknown>", "<>", "<b", "< b>"}) {
    layout.Set(literal, style, {});
    EXPECT_EQ(layout.LetterCount(), static_cast<int32_t>(std::string_view(literal).size())) << literal;
  }
  TextStyle plain = style;
  plain.HasTags = false;
  layout.Set("<b>x</b>", plain, {});
  EXPECT_EQ(layout.LetterCount(), 8);

  EXPECT_NEAR(WidthOf("<size=80>Go</size>", style), 2 * WidthOf("Go", style), 0.01f);
  // A percentage refers to the style's size: 50% of 40 is 20, so the first word is half as wide
  // and both make 1.5. The tallest letter decides the height of the line.
  EXPECT_NEAR(WidthOf("<size=50%>Go</size>Go", style), 1.5f * WidthOf("Go", style), 0.01f);
  EXPECT_FLOAT_EQ(TextLayout::PreferredSize("a<size=80>b", style).y, 80 * 1.33f);
}

TEST_F(TextLayoutTest, ShowsPicturesAmongLetters) {
  const auto coin = SpriteOf({"rr"});
  std::vector<std::string> asked;
  // Notes each name asked for, then returns the sprite. A picture counts as one letter.
  const auto find = [&](std::string_view name) { return asked.emplace_back(name), coin; };
  layout.Set("<sprite name=coin>", StyleFor("en", 10), {26, 13}, find);
  EXPECT_EQ(asked, std::vector<std::string>{"coin"});
  EXPECT_EQ(layout.LetterCount(), 1);
  EXPECT_FLOAT_EQ(layout.Size().x, 26);
  // The brush is green, yet the coin has to come out red: letters take the brush's colour,
  // pictures don't.
  layout.Draw(With('g'), {});
  EXPECT_EQ(ShowRows(26, 13)[6], std::string(26, 'r')) << "in its own colours";
}

TEST_F(TextLayoutTest, FindsCaretsAndLetters) {
  TextStyle style = StyleFor("en");
  style.Align = TextAlign::Left;
  layout.Set("Two carrots short", style, {230, 200});
  EXPECT_FLOAT_EQ(layout.CaretAt(0).Foot.x, 0);
  // "Two carrots " has 12 letters, so caret 12 begins the second line, which lies lower. Caret 17
  // is the end, and larger numbers are held to it.
  EXPECT_FLOAT_EQ(layout.CaretAt(12).Foot.x, 0);
  EXPECT_LT(layout.CaretAt(12).Foot.y, layout.CaretAt(11).Foot.y);
  EXPECT_NEAR(layout.CaretAt(17).Foot.x, WidthOf("short", style), 0.01f);
  EXPECT_EQ(layout.CaretAt(99).Foot, layout.CaretAt(17).Foot);
  for (int32_t letter = 0; letter <= layout.LetterCount(); ++letter) {
    const TextLayout::Caret caret = layout.CaretAt(letter);
    // A point slightly right of a caret and halfway up must lead back to the same letter, the end
    // included.
    EXPECT_EQ(layout.LetterAt(caret.Foot + Vector2{2, caret.Height / 2}), letter);
  }
  EXPECT_EQ(layout.LetterAt({-50, 500}), 0);
  EXPECT_EQ(layout.LetterAt({500, -50}), 17);
}

TEST_F(TextLayoutTest, DrawsOnlyTheVisibleLetters) {
  TextStyle style = StyleFor("en", 20);
  style.Align = TextAlign::Left;
  layout.Set("II<color=lime>II</color>II", style, {40, 20});
  const float letter = layout.CaretAt(1).Foot.x;
  const auto middleOf = [&](int32_t index) {
    // In pixels. This holds because the letters are all I, equally wide, and begin at the left
    // edge. Tags take no index: letters 2 and 3 are the lime ones.
    return static_cast<int32_t>((static_cast<float>(index) + 0.5f) * letter * Unit);
  };
  for (const int32_t visible : {0, 3, 6, INT32_MAX}) {
    list.Begin();
    layout.Draw(With('r'), {}, {.VisibleLetters = visible});
    const Picture shown = Show(40, 20);
    for (int32_t i = 0; i < 6; ++i) {
      const Color expected = i >= visible ? Color{0, 0, 0, 0} : ColorOf(i == 2 || i == 3 ? 'g' : 'r');
      EXPECT_EQ(shown.At(middleOf(i), 10 * Unit), expected) << i << " of " << visible;
    }
  }
}

TEST_F(TextLayoutTest, PutsCopiesOutlinesAndShadowsBelow) {
  TextStyle style = StyleFor("en", 20);
  layout.Set("I", style, {20, 20});
  const auto show = [&](const TextLook& look) {
    list.Begin();
    layout.Draw(With('w'), {}, look);
    return Show(20, 20);
  };
  const auto widthOf = [](const Picture& shown) {  // in the middle row
    int32_t pixels = 0;
    for (int32_t x = 0; x < shown.Width; ++x) pixels += shown.At(x, shown.Height / 2).a > 0.5f;
    return static_cast<float>(pixels) / Unit;
  };
  const float stem = widthOf(show({}));
  // An outline of 2 widens the stem on both sides, by 4 in all.
  EXPECT_NEAR(widthOf(show({.OutlineColor = ColorOf('r'), .OutlineWidth = 2})), stem + 4, 0.3f);
  const Picture copied = show({.CopyColor = ColorOf('b'), .CopyOffset = {0, -5}});
  EXPECT_EQ(copied.At(10 * Unit, 10 * Unit), ColorOf('w'));
  // Moved down by 5, the copy reaches the lowest row of pixels, which the letter itself doesn't.
  EXPECT_EQ(copied.At(10 * Unit, 20 * Unit - 1), ColorOf('b'));
  const Picture soft = show({.ShadowColor = ColorOf('k'), .ShadowOffset = {4, 0}, .ShadowSoftness = 4});
  // The shadow's middle is at 10 + 4 = 14 and its hard edge would be half a stem further. With
  // softness the alpha has to fall step by step across that edge and beyond it.
  const auto alphaAt = [&](float x) { return soft.At(static_cast<int32_t>(x * Unit), 10 * Unit).a; };
  EXPECT_GT(alphaAt(14), alphaAt(14 + stem / 2 + 0.5f));
  EXPECT_GT(alphaAt(14 + stem / 2 + 0.5f), alphaAt(14 + stem / 2 + 1.5f));
  EXPECT_GT(alphaAt(14 + stem / 2 + 1.5f), 0);
}

TEST_F(TextLayoutTest, TakesEachWordFromOneFace) {
  // Quicksand has a few Greek letters, Manrope all of them: "π" alone is Quicksand's, in a word it isn't.
  const TextStyle style = StyleFor("el");
  EXPECT_NEAR(WidthOf("ππππ", style), 4 * WidthOf("π", style), 0.5f);
  // If each letter chose its face alone, the parts would add up to the whole and the difference
  // would be near 0. It exceeds 1 because π changes its face beside ύ.
  EXPECT_GT(std::abs(WidthOf("πύπύ", style) - WidthOf("ύύ", style) - WidthOf("ππ", style)), 1);
}

TEST_F(TextLayoutTest, WarnsOnceOfAMissingFamilyAndLivesWithoutABrokenFile) {
  static int32_t run = 0;  // once for as long as the program runs, however often this does
  const std::string family = Format("Nowhere{0}", {++run});
  LogRecorder log;
  const auto font = fonts.Get(family, "en");
  EXPECT_FLOAT_EQ(WidthOf("Gone", {.Family = font}), WidthOf("Gone", {.Family = fonts.Get("Main", "en")}));
  fonts.Get(family, "en");
  // The family was asked for twice but is reported once. Its text has the width of Main, which
  // takes its place.
  EXPECT_EQ(log.Lines().size(), 1u);

  // A font file without bytes is no reason to throw, neither here nor in Set and Draw; it is
  // logged. A family that lists no files at all, like Title below, is refused by the constructor.
  Fonts broken({{{"Main", {{"nothing.ttf"}}}}}, [](const std::string&) { return SharedBytes(); });
  layout.Set("Gone", {.Family = broken.Get("Main")}, {100, 100});
  layout.Draw(With('r'), {});
  EXPECT_TRUE(log.Contains(LogLevel::Error, "nothing.ttf"));
  EXPECT_THROW(layout.Set("x", {}, {}), NullArgumentError);
  EXPECT_THROW(Fonts({{{"Main", {{"nothing.ttf"}}}, {"Title", {}}}}, FindFont), InvalidDataError);
}

#if !__has_feature(thread_sanitizer)  // it counts the graphics driver's, too
TEST_F(TextLayoutTest, AllocatesNothingInASteadyFrame) {
  // Made outside drawFrame, as making them allocates.
  const auto sprite = SpriteOf({"rg", "b."});
  const TextStyle style = StyleFor("ja");
  const CameraView view{.Position = {50, 50}, .Size = 50};
  const auto drawFrame = [&] {
    list.Begin();
    for (int32_t i = 0; i < 100; ++i) {
      Brush brush = With('w', {0, i % 7});
      // 0 stands for no clip, and likewise for no mask.
      brush.State.Clip = i % 3 ? 0 : list.AddClip({0, 0, 30, 30});
      brush.State.Mask = i % 50 ? 0 : list.AddMask({.Shape = sprite, .Area = {0, 0, 30, 30}});
      list.BeginGroup({0, i % 5});
      brush.PaintSliced({0, 0, 30, 30}, *sprite);
      layout.Set("Captain is asleep. 庭を見ますか？", style, {100, 100});
      layout.Draw(brush, {}, {.VisibleLetters = i, .CopyColor = ColorOf('k')});
      list.EndGroup();
    }
    // Draws into the window, since a capture would allocate the picture it returns.
    view.Draw(list);
  };
  // The first frame may allocate: buffers grow and letters are prepared. The second does exactly
  // the same work and has to manage with what is there.
  drawFrame();
  const std::size_t before = AllocationCount;
  drawFrame();
  EXPECT_EQ(AllocationCount, before);
}
#endif

}  // namespace
