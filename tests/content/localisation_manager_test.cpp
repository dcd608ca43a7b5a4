/*
 * Checks which language LocalisationManager picks, where its texts come from and how marks inside
 * them are filled in. Texts come from three sources in turn: the core files in the packed
 * resources, the "localisation" bundle and the downloaded files, and a later one replaces equal
 * keys. Load goes through the first two as the game does at its start, while a test adds the
 * downloaded ones itself with LoadDLCLanguageStrings. The fixture's settings, language choice and
 * device language decide which files count.
 */
#include "content/texts/localisation_manager.h"

#include <gmock/gmock.h>

#include "app/i_language_choice.h"
#include "app/settings/application_settings.h"
#include "engine/core/data/enums.h"
#include "local_content_fixture.h"
#include "utility/values/number_marks.h"

namespace {

using enum SystemLanguage;
using testing::ElementsAre;

// Keeps the choice in memory, so a test can set it beforehand and see afterwards what the manager
// has chosen.
struct Choice : ILanguageChoice {
  SystemLanguage language{};
  SystemLanguage ChosenLanguage() override { return language; }
  void ChooseLanguage(SystemLanguage chosen) override { language = chosen; }
};

// Builds {"_dict":[{"K":"key","V":"text"}]}. Keys and texts are escaped on the way, so a backslash
// followed by n in a raw string reaches the manager as those two characters and not as a line
// break.
std::string Texts(const std::vector<std::pair<std::string, std::string>>& texts) {
  std::string json;
  for (const auto& [key, text] : texts)
    json += (json.empty() ? "" : ",") + std::string(R"({"K":)") + WriteJson(key) + R"(,"V":)" + WriteJson(text) + "}";
  return R"({"_dict":[)" + json + "]}";
}

class LocalisationTest : public LocalContentFixture {
 protected:
  LocalisationTest() {
    container.BindInstance(settings);
    container.BindInstance<ILanguageChoice>(choice);
    // Japanese is supported but has no core file, unlike the other two.
    settings.SupportedLanguages = {English, German, Japanese};
    Device::Current().Language = English;
    WriteBundle(folder + "/resources",
                {{"localisation/Core_English.json", Texts({{"PLACE", "core"}, {"TITLE", "Sanctuary"}})},
                 {"localisation/Core_German.json", Texts({{"TITLE", "Hundehof"}})}});
  }

  // As the game starts.
  std::shared_ptr<LocalisationManager> Load(const std::vector<std::pair<std::string, std::string>>& english = {}) {
    // Without texts no bundle is registered at all, and loading still has to call back.
    if (!english.empty()) AddBundle("localisation", {{"Shop_English.json", Texts(english)}});
    const auto manager = std::make_shared<LocalisationManager>(container);
    // System strings go first, so that the bundle's texts can replace them.
    manager->LoadSystemStrings();
    bool isLoaded = false;
    manager->LoadLanguageStrings([&] { isLoaded = true; });
    RunUntil([&] { return isLoaded; });
    return manager;
  }

  ApplicationSettings settings;
  Choice choice;
};

TEST_F(LocalisationTest, ChoosesALanguageThatTheGameSpeaks) {
  // A forced language beats the choice, and the choice beats the device. Afrikaans isn't
  // supported, so as a choice it falls through to the device's language. A forced language that
  // isn't supported gives English, even where both device and choice say German. Traditional
  // Chinese is served by Chinese.
  struct Case {
    SystemLanguage device, chosen;
    std::optional<SystemLanguage> forced;
    SystemLanguage result;
  };
  settings.SupportedLanguages = {English, German, Chinese};
  for (const auto& [device, chosen, forced, result] : std::vector<Case>{
           {German, Afrikaans, {}, German},
           {German, Chinese, {}, Chinese},
           {ChineseTraditional, Afrikaans, {}, Chinese},
           {French, Afrikaans, {}, English},
           {German, German, French, English},
           {English, English, German, German},
       }) {
    Device::Current().Language = device;
    choice.language = chosen;
    settings.OverrideLanguage = forced.has_value();
    settings.Language = forced.value_or(Afrikaans);
    EXPECT_EQ(LocalisationManager(container).Language(), result) << NameOf(device) << NameOf(chosen);
  }
}

TEST_F(LocalisationTest, ALaterSourceReplacesTheTextsOfAnEarlierOne) {
  // The file name counts in capitals as well, the broken file doesn't keep the others from
  // loading, and the German text must not replace the English one.
  AddBundle("localisation", {{"SHOP_ENGLISH.JSON", Texts({{"PLACE", "bundle"}, {"OFFER", "Today only, and tomorrow"}})},
                             {"Broken_English.json", "{"},
                             {"Shop_German.json", Texts({{"PLACE", "Bündel"}})}});
  Download({{"LocalisationDLC_English", Texts({{"OFFER", "Soup"}})}});
  const auto texts = Load();
  EXPECT_EQ(texts->GetString("TITLE"), "Sanctuary");
  EXPECT_EQ(texts->GetString("PLACE"), "bundle");
  // The texts have been copied out by now, so the bundle needn't stay in memory.
  EXPECT_FALSE(bundles.IsBundleLoaded("localisation"));
  texts->LoadDLCLanguageStrings();
  EXPECT_EQ(texts->GetString("OFFER"), "Soup");
}

TEST_F(LocalisationTest, TextsThatDidNotComeAreAskedForAgain) {
  // This first load finds no bundle. It must not be remembered as done, or the bundle added next
  // would never be read.
  const auto texts = Load();
  AddBundle("localisation", {{"Shop_English.json", Texts({{"OFFER", "Soup"}})}});
  bool isLoaded = false;
  texts->LoadLanguageStrings([&] { isLoaded = true; });
  RunUntil([&] { return isLoaded; });
  EXPECT_EQ(texts->GetString("OFFER"), "Soup");
}

TEST_F(LocalisationTest, PutsInOtherTexts) {
  // In SIX, [[BR]] becomes a line break and the six marks after it are filled in: A, TITLE, A, NO,
  // A, TITLE. [[LAST]] comes after those and stays as written, although it has a text. A key that
  // is missing puts its error text in place of the mark and doesn't stop the rest.
  const auto texts = Load({{"A", "a"},
                           {"SIX", "[[BR]][[A]][[TITLE]][[A]][[NO]][[A]][[TITLE]][[LAST]]"},
                           {"LAST", "last"},
                           {"LINES", R"(one\ntwo)"},
                           {"OPEN", "]] [[A"},
                           {"ITSELF", "I am [[ITSELF]]"},
                           {"HEN", "[[EGG]]!"},
                           {"EGG", "[[HEN]]?"}});
  for (const auto& [key, text] :
       std::vector<std::pair<std::string, std::string>>{{"", ""},
                                                        {"SIX",
                                                         "\naSanctuarya"
                                                         R"(Key not found: "<color=red>NO</color>")"
                                                         "aSanctuary[[LAST]]"},
                                                        {"LINES", "one\ntwo"},
                                                        {"OPEN", "]] [[A"},
                                                        {"NOWHERE", R"(Key not found: "<color=red>NOWHERE</color>")"}})
    EXPECT_EQ(texts->GetString(key), text) << key;
  // Texts that name themselves, directly or through each other, must come to an end and stay
  // short.
  for (const std::string endless : {"ITSELF", "HEN"}) EXPECT_LT(texts->GetString(endless).size(), 100) << endless;
}

TEST_F(LocalisationTest, EnglishStandsInWhereALanguageLacksAText) {
  choice.language = German;
  // Only the English bundle has SHORT. Its mark is still filled from the German texts, giving
  // "Hundehof", but the backslash and n stay two characters, unlike in LINES above.
  const auto texts = Load({{"SHORT", R"([[TITLE]]\n)"}});
  EXPECT_EQ(texts->GetString("SHORT"), R"(Hundehof\n)");
  EXPECT_TRUE(log.Contains(LogLevel::Warning, R"(Key: "<color=red>SHORT</color>" not found for Language German)"));
  // The plain check looks at the current language alone.
  EXPECT_FALSE(texts->DoesKeyExist("SHORT"));
  EXPECT_TRUE(texts->DoesKeyExistWithFallback("SHORT"));
}

TEST_F(LocalisationTest, AnotherLanguageBringsAllItsTexts) {
  Download(
      {{"LocalisationDLC_English", Texts({{"NEWS", "new"}})}, {"LocalisationDLC_German", Texts({{"NEWS", "neu"}})}});
  const auto texts = Load({{"PLACE", "bundle"}});
  texts->LoadDLCLanguageStrings();

  struct Label : Tracked {
    std::vector<std::string> shown;
  } label;
  // The texts are read inside the event, so those from all three sources must be in place before
  // it is raised. PLACE has no German text and shows the English one.
  texts->OnLanguageChanged.Add(label, [&](SystemLanguage) {
    label.shown = {texts->GetString("TITLE"), texts->GetString("PLACE"), texts->GetString("NEWS")};
  });
  const auto change = [&](SystemLanguage language) {
    bool isChanged = false;
    texts->UpdateCurrentLanguage(language, [&] { isChanged = true; });
    RunUntil([&] { return isChanged; });
  };
  change(German);
  EXPECT_EQ(choice.language, German);
  EXPECT_THAT(label.shown, ElementsAre("Hundehof", "bundle", "neu"));
  // The number marks follow the language too, for all who use NumberMarks.
  EXPECT_EQ(NumberMarks::ForPlayer("1,234.5"), "1.234,5");
  change(English);
  EXPECT_THAT(label.shown, ElementsAre("Sanctuary", "bundle", "new"));

  // Asking for the current language doesn't call back, so a caller must not wait for it.
  texts->UpdateCurrentLanguage(English, [] { ADD_FAILURE() << "nothing changed"; });
}

TEST_F(LocalisationTest, KnowsWhatALanguageNeeds) {
  settings.SupportedLanguages = {English, Japanese};
  choice.language = Japanese;
  // Nothing is loaded here: code, spacing and fonts depend on the language alone. French has no
  // font of its own and gets back the name it was asked with, while Japanese replaces any name
  // given, with a bold font for Yarn.
  const LocalisationManager texts(container);
  EXPECT_EQ(texts.LanguageCode(), "ja");
  EXPECT_EQ(texts.GetLineSpacing(), 1);
  EXPECT_TRUE(texts.GetShouldDisableBestFit());
  EXPECT_EQ(texts.GetSpecialFontForLanguage(French, "Affogato"), "Affogato");
  EXPECT_FALSE(texts.HasSpecialFontForLanguage(French, "Affogato"));
  EXPECT_EQ(texts.GetSpecialFontForLanguage(Japanese, "Affogato"), "Fonts/Japanese/Mgenplus/JapaneseRoundedMgenPlus");
  EXPECT_EQ(texts.GetSpecialFontForLanguage(Japanese, "any", ILocalisationManager::ForcedFontType::Yarn),
            "Fonts/Japanese/Mgenplus/JapaneseRoundedMgenPlusBold");
}

}  // namespace
