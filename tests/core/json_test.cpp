/*
 * Exercises writing described objects as JSON and reading JSON over existing ones. The record
 * types bring together base classes, private fields, nested records, containers, missing values
 * and hooks that run before storing and after loading. Reading first checks the whole text and
 * then changes the fields it names, leaving the others as they were. Many checks go through a full
 * round trip, so writer and reader have to agree.
 */
#include "engine/core/data/json.h"

#include <gmock/gmock.h>

#include <cmath>
#include <limits>

#include "engine/core/data/json_parser.h"
#include "engine/core/log/errors.h"
#include "engine/core/run/event.h"
#include "engine/core/values/values.h"
#include "tests/allocations.h"

namespace {

// Only _d is described, so the listeners are neither stored nor disturbed by reading. JSON sets _d
// directly and raises nothing; Set is the way that tells listeners.
template <class T>
class Observable : public Tracked {
 public:
  Event<T> OnChanged;
  const T& Value() const { return _d; }
  // Assigns first, so handlers that ask for Value already see the new one.
  void Set(T value) { OnChanged(_d = std::move(value)); }

 private:
  T _d{};
  DESCRIBE(_d)
};

enum class Mood : int32_t { Sleepy, Hungry = 3 };

struct Pair {
  std::string K;
  std::optional<std::string> V;
  DESCRIBE(K, V)
};

class Animal {
 public:
  virtual ~Animal() = default;
  int32_t Version = 1;

 private:
  float _weight = 2.5f;
  DESCRIBE(Version, _weight)
};

class Dog : public Animal {
 public:
  std::string ID;
  Observable<int32_t> Level;
  std::deque<bool> Flags;
  Mood Wish = Mood::Hungry;
  std::vector<Pair> Pairs;
  std::vector<std::shared_ptr<Pair>> Friends;
  std::map<std::string, int32_t> Counters;
  std::array<float, 2> Range = {0, 1};
  std::vector<std::string> Toys;  // stored as one text
  bool IsLoaded = false;

 private:
  // Runs before writing and packs Toys, which isn't described itself, into _toys: "ball" and
  // "rope" become "ball;rope;". Clearing first keeps repeated stores from adding up.
  void BeforeStore() {
    _toys.clear();
    for (const std::string& toy : Toys) _toys += toy + ";";
  }
  // Restores the number of toys, not their names: "ball;rope;" has two semicolons and gives two
  // entries "toy".
  void AfterLoad() {
    IsLoaded = true;
    Toys.assign(static_cast<std::size_t>(std::ranges::count(_toys, ';')), "toy");
  }

  // Above 2^53 and odd, so a detour through a double would lose the final 1.
  int64_t _adopted = 133'000'000'000'000'001;
  std::string _toys;
  // Names the base first; its fields are written before these. The order here is the order in the
  // text.
  DESCRIBE_MORE(Animal, ID, _adopted, Level, Flags, Wish, Pairs, Friends, Counters, Range, _toys)
};

struct Kennel {
  std::deque<Dog> Dogs;
  DESCRIBE(Dogs)
};

TEST(Json, StoresBaseClassesFirstAndFieldsInTheirOrder) {
  Dog dog;
  dog.ID = "REX";
  dog.Level.Set(7);
  dog.Flags = {true, false};
  dog.Pairs = {{"a", "b"}};
  dog.Friends = {std::make_shared<Pair>(), nullptr};
  dog.Counters = {{"bones", 2}};
  dog.Toys = {"ball"};
  // Pins the exact form: enums as numbers, a null pointer as null, but a missing optional text as
  // "".
  EXPECT_EQ(
      WriteJson(dog),
      R"({"Version":1,"_weight":2.5,"ID":"REX","_adopted":133000000000000001,"Level":{"_d":7},"Flags":[true,false],)"
      R"("Wish":3,"Pairs":[{"K":"a","V":"b"}],"Friends":[{"K":"","V":""},null],"Counters":{"bones":2},)"
      R"("Range":[0,1],"_toys":"ball;"})");
}

TEST(Json, LaysTheTextOverTheObjectAndTellsNobody) {
  Dog dog;
  dog.ID = "REX";
  dog.Toys = {"ball", "rope"};
  dog.Pairs = {{"old", "old"}, {"older", "older"}};
  dog.Friends = {std::make_shared<Pair>(Pair{"kept", "kept"})};
  struct Listener : Tracked {
    int calls = 0;
    void Hear(int32_t) { ++calls; }
  } listener;
  dog.Level.OnChanged.Add<&Listener::Hear>(listener);

  // The Wish inside the unknown member must not reach the dog's own. A vector is replaced as a
  // whole, while a fixed array keeps what the text doesn't cover: [5] over {0, 1} gives {5, 1}. ID
  // and Friends aren't named and stay.
  ReadJson(R"({"Wish":0,"Level":{"_d":7},"unknown":{"Wish":9},"Pairs":[{"K":"a"}],"Range":[5],"Counters":{"x":1}})",
           dog);
  EXPECT_EQ(dog.ID, "REX");
  EXPECT_EQ(dog.Wish, Mood::Sleepy);
  EXPECT_EQ(dog.Level.Value(), 7);
  EXPECT_EQ(listener.calls, 0);
  EXPECT_EQ(dog.Friends.at(0)->K, "kept");
  EXPECT_EQ(WriteJson(dog.Pairs), R"([{"K":"a","V":""}])") << "new elements, nothing left of the old";
  EXPECT_THAT(dog.Range, testing::ElementsAre(5, 1));

  dog.Level.Set(8);
  EXPECT_EQ(listener.calls, 1) << "it kept its listeners";
}

TEST(Json, CallsTheHooksOfNestedRecords) {
  Kennel kennel;
  kennel.Dogs.resize(2);
  kennel.Dogs[1].Toys = {"ball", "rope"};
  // Writing the kennel has to run each dog's BeforeStore, or _toys would be empty and the second
  // dog would come back without toys.
  const std::string text = WriteJson(kennel);

  Kennel read;
  ReadJson(text, read);
  ASSERT_EQ(read.Dogs.size(), 2u);
  EXPECT_TRUE(read.Dogs[0].IsLoaded);
  EXPECT_EQ(read.Dogs[1].Toys.size(), 2u);
}

TEST(Json, RefusesWhatIsNotJsonAndChangesNothing) {
  // Some of these give a good K before they break, so nothing may be stored until the whole text
  // has been checked. "[]" and "null" are valid JSON but no record, and \xFF can't occur in UTF-8.
  for (const char* text : {"", "{", "[]", "null", R"({"K":"new",)", "<html>", R"({"K":"new"} x)", "nul",
                           R"({"K":"new","V":})", "{\"K\":\"\xFF\"}"}) {
    Pair pair{"old", "old"};
    EXPECT_THROW(ReadJson(text, pair), InvalidDataError) << text;
    EXPECT_EQ(pair.K, "old") << text;
  }
  Pair pair;
  ReadJson("\uFEFF{\"K\":\"behind a byte order mark\"}", pair);
  EXPECT_EQ(pair.K, "behind a byte order mark");
}

// Most fields start at 1, so a value that was refused can be told from one read as 0.
struct Numbers {
  int32_t i = 1;
  uint32_t u = 1;
  int64_t l = 1;
  float f = 1;
  double d = 1;
  bool b = false;
  std::string t = "1";
  DESCRIBE(i, u, l, f, d, b, t)
};

TEST(Json, ReadsNumbersGenerouslyAndStopsAtTheLimits) {
  // Fractions are cut (5.9 gives 5) and values out of range stop at the nearest limit (-1 gives 0
  // when unsigned). Texts holding numbers are read as numbers; "x", null, arrays and objects leave
  // a number alone, though null empties a text.
  const std::pair<const char*, const char*> cases[] = {
      {R"({"i":5.0,"u":5.9,"l":-5.0,"b":1})", R"({"i":5,"u":5,"l":-5,"f":1,"d":1,"b":true,"t":"1"})"},
      {R"({"i":99999999999,"u":-1,"l":1e30,"f":1e300})",
       R"({"i":2147483647,"u":0,"l":9223372036854775807,"f":3.4028235e+38,"d":1,"b":false,"t":"1"})"},
      {R"({"i":-1e30,"u":4294967296,"l":18446744073709551615})",
       R"({"i":-2147483648,"u":4294967295,"l":9223372036854775807,"f":1,"d":1,"b":false,"t":"1"})"},
      {R"({"i":"7","u":"x","f":"0.5","b":"true","t":5})", R"({"i":7,"u":1,"l":1,"f":0.5,"d":1,"b":true,"t":"5"})"},
      {R"({"t":18446744073709551615})", R"({"i":1,"u":1,"l":1,"f":1,"d":1,"b":false,"t":"18446744073709551615"})"},
      {R"({"i":null,"f":[1],"l":{},"t":null})", R"({"i":1,"u":1,"l":1,"f":1,"d":1,"b":false,"t":""})"},
  };
  for (const auto& [text, expected] : cases) {
    Numbers numbers;
    ReadJson(text, numbers);
    EXPECT_EQ(WriteJson(numbers), expected) << text;
  }
}

TEST(Json, KeepsFractionsExactlyAndNeverStoresNonFiniteOnes) {
  // The reciprocal of -0 is negative infinity, which JSON can't express; it is written as 0, hence
  // the choice in the check of d. 16777217 is already rounded to 16777216 when it becomes a float.
  for (const float value : {0.1f, 1 / 3.f, 16777217.f, 1e-45f, 3.4028235e38f, -0.f}) {
    Numbers numbers{.f = value, .d = 1.0 / value};
    const std::string text = WriteJson(numbers);
    Numbers read;
    ReadJson(text, read);
    EXPECT_EQ(read.f, value) << text;
    EXPECT_EQ(read.d, std::isfinite(numbers.d) ? numbers.d : 0) << text;
  }
  for (const double value : {1.2345678901234567e20, -0x1p64, 9.2e18, 1e21}) {  // no reader has room for their digits
    Numbers read;
    ReadJson(WriteJson(Numbers{.d = value}), read);
    EXPECT_EQ(read.d, value);
  }
  EXPECT_EQ(WriteJson(Numbers{.f = std::nanf(""), .d = -std::numeric_limits<double>::infinity()}),
            R"({"i":1,"u":1,"l":1,"f":0,"d":0,"b":false,"t":"1"})");
}

TEST(Json, MendsBrokenTextsSoThatTheFileStaysReadable) {
  // An unfinished sequence becomes one replacement character, however many of its bytes are there:
  // \xE4\xB8 is two bytes of three and gives one. The text with a zero byte needs its length, or
  // it would end after "a".
  const std::pair<std::string, std::string> cases[] = {
      {"Ren\xC3", "Ren\uFFFD"},
      {"\xFF ok \xE4\xB8", "\uFFFD ok \uFFFD"},
      {"Ren\u00e9e \U0001F436", "Ren\u00e9e \U0001F436"},
      {"a\"\\/\b\f\n\r\t\x01\x7F", "a\"\\/\b\f\n\r\t\x01\x7F"},
      {std::string("a\0b", 3), std::string("a\0b", 3)},
  };
  for (const auto& [text, expected] : cases) {
    Pair pair;
    ReadJson(WriteJson(Pair{text, text}), pair);
    EXPECT_EQ(pair.K, expected);
  }
}

TEST(Json, FindsWhatNeedsCareAtEveryPlaceOfAText) {
  // Lengths up to 18 put the letter at each place on both sides of 8 and 16 bytes, where code that
  // scans in blocks would change its path.
  for (std::size_t size = 1; size <= 18; ++size)
    for (std::size_t at = 0; at < size; ++at)
      for (const char letter : {'"', '\\', '\0', '\x1F', '\xFF', 'x'}) {
        std::string text = std::string("abcdefghijklmnopqr", size);
        text[at] = letter;
        Pair pair;
        ReadJson(WriteJson(Pair{text, ""}), pair);
        // Only \xFF is changed on the way, from one byte to the three of U+FFFD; quotes,
        // backslashes and control characters must return as they were.
        ASSERT_EQ(pair.K, letter == '\xFF' ? text.replace(at, 1, "\uFFFD") : text);
      }
}

TEST(Json, WritesMissingTextsByTheirReader) {
  EXPECT_EQ(WriteJson(Pair{}), R"({"K":"","V":""})");
  // Sent keeps a missing text apart from an empty one; the default form writes "" for both.
  EXPECT_EQ(WriteJson(Pair{}, JsonForm::Sent), R"({"K":"","V":null})");
  Pair pair{"k", "v"};
  ReadJson(R"({"V":null})", pair);
  EXPECT_FALSE(pair.V);
}

TEST(Json, IndentsForPeople) {
  struct Kennel kennel;
  EXPECT_EQ(WriteJson(kennel, JsonForm::Indented), "{\n    \"Dogs\": []\n}");
  EXPECT_EQ(WriteJson(std::vector<Vector2Int>{{1, 2}}, JsonForm::Indented),
            "[\n    {\n        \"m_X\": 1,\n        \"m_Y\": 2\n    }\n]");
}

struct Date {
  int64_t _iDT = 0;
  // Pairs of old name and present field. They serve reading alone: writing uses _iDT.
  static constexpr std::pair<std::string_view, std::string_view> OldNames[] = {{"InternalDateTime", "_iDT"}};
  DESCRIBE(_iDT)
};

TEST(Json, FindsFieldsUnderTheirOldNames) {
  Date date;
  ReadJson(R"({"InternalDateTime":864000000000})", date);
  EXPECT_EQ(WriteJson(date), R"({"_iDT":864000000000})");
}

TEST(Json, ALargeTextsRoomIsKeptThoughASmallOneIsReadMeanwhile) {
  const std::string text = "[" + std::string(500'000, ' ') + "]";
  {
    // Both are alive at once, so each needs room of its own. Destruction runs backwards, so the
    // small one gives up its room last and must not push out the large one's.
    JsonParser endsLast, large;
    EXPECT_FALSE(endsLast.Parse("[]").error());
    EXPECT_FALSE(large.Parse(text).error());
  }
  // Counted after the text is built and both parsers are gone, so a change could come only from
  // the third parse.
  const std::size_t before = AllocationCount;
  EXPECT_FALSE(JsonParser().Parse(text).error());
  EXPECT_EQ(AllocationCount, before);
}

}  // namespace
