/*
 * Exercises records that describe their own fields and operations, so that code can work on them
 * by name and from text. An operation's name and argument text become a call that is later given
 * an object's address; a field's name leads to an offset and a type through which text is read
 * into raw memory. The window classes carry the operations, Component carries fields of many
 * kinds, and Letter and Chain hold their own kind. Tab is used by operations, by fields and by the
 * checks of enum names.
 */
#include "engine/core/data/described.h"

#include <gmock/gmock.h>

#include <thread>

#include "engine/core/data/enums.h"
#include "engine/core/data/json.h"
#include "engine/core/log/errors.h"
#include "engine/core/values/values.h"

namespace {

// The values are sparse, out of order and partly negative. Listings go by signed value and not by
// declaration, so None (-1) comes before Food (0), Toys (7) and All.
enum class Tab : int32_t { Food, Toys = 7, All = 0x20000000, None = -1 };

struct IView {
  virtual ~IView() = default;
  virtual void Show(bool isShown) = 0;
  int closings = 0;
};

// IView is a virtual base, so where its part lies depends on the most derived class. Calls that
// start from a bare address have to work with such a layout too.
class Window : public virtual IView {
 public:
  std::string Title;
  std::vector<std::string> calls;
  void Close() { calls.push_back("Window::Close"); }
  void Rename(std::string_view title) { Title = title; }
  void Show(bool isShown) override { calls.push_back(isShown ? "shown" : "hidden"); }
  DESCRIBE(Title)
  CALLABLE(&Window::Close, &Window::Rename, &Window::Show)
};

class ShopWindow : public Window {
 public:
  Tab Current{};
  Vector2 Offset;
  float Speed = 0;
  void SetTab(Tab tab) { Current = tab; }
  void SetSpeed(float speed) { Speed = speed; }
  // Close isn't virtual, so this hides Window::Close instead of overriding it. Both are listed as
  // callable, and a call by name has to pick this one. Its int result is dropped, since such a
  // call returns nothing.
  int Close() {
    calls.push_back("ShopWindow::Close");
    return 0;
  }

 private:
  // Private, yet callable by name: the list below stands inside the class, where taking its
  // address is allowed.
  void Jump(const Vector2& offset) { Offset = offset; }
  DESCRIBE_MORE(Window, Current, Offset, Speed)
  CALLABLE(&ShopWindow::SetTab, &ShopWindow::SetSpeed, &ShopWindow::Close, &ShopWindow::Jump)
};

// Adds no description of its own; what can be called on it comes from ShopWindow and Window.
struct SaleWindow : ShopWindow {};

TEST(Described, CallsOperationsByName) {
  const Type& type = TypeOf<SaleWindow>();
  SaleWindow window;
  // ReadCall finds the operation and reads its argument first; the object comes in with the second
  // pair of parentheses. That takes a void*, so the address must be that of an object of the
  // described type.
  ReadCall(type, "SetTab", "Toys")(&window);
  EXPECT_EQ(window.Current, Tab::Toys);
  ReadCall(type, "SetSpeed", "0.5")(&window);
  EXPECT_EQ(window.Speed, 0.5f);
  ReadCall(type, "Jump", "3 -4")(&window);
  EXPECT_EQ(window.Offset, (Vector2{3, -4}));
  ReadCall(type, "Rename", "A big sale")(&window);
  EXPECT_EQ(window.Title, "A big sale");
  ReadCall(type, "Show", "true")(&window);
  ReadCall(type, "Close")(&window);
  EXPECT_THAT(window.calls, testing::ElementsAre("shown", "ShopWindow::Close")) << "a class's own replaces its base's";

  // The call keeps the argument it has read, not an object, so it can be stored and used on a
  // window made later. The first window stays on Toys.
  const std::function<void(void*)> call = ReadCall(type, "SetTab", "All");
  SaleWindow another;
  call(&another);
  EXPECT_EQ(another.Current, Tab::All);
  EXPECT_EQ(window.Current, Tab::Toys);
}

TEST(Described, RefusesCallsThatDoNotFit) {
  // In turn: an unknown operation, an argument for one that takes none, an unknown enum name, no
  // number at all, and one coordinate where two are needed. ReadCall itself throws, before there
  // is an object to act on.
  const std::pair<const char*, const char*> cases[] = {
      {"Sell", ""}, {"Close", "1"}, {"SetTab", "Books"}, {"SetSpeed", ""}, {"Jump", "3"}};
  for (const auto& [operation, argument] : cases)
    EXPECT_THROW(ReadCall(TypeOf<ShopWindow>(), operation, argument), InvalidDataError) << operation;
}

// Stands for a reference in a scene file: its text means something only to its source.
struct Reference {
  int id = 0;
};
// Knows one name, Rex, as 17. Zero means not found, so it can't serve as a real id.
struct Names : TextSource {
  int IdOf(std::string_view name) const { return name == "Rex" ? 17 : 0; }
};

}  // namespace

// The unnamed namespace is closed around this because a specialization must stand in a namespace
// that encloses its template. It must also come before the first use that would instantiate the
// general form.
template <>
struct TextForm<Reference> {
  // The cast is unchecked, so a source passed along with a Reference must be a Names. The id is
  // overwritten even on failure: "Tom" leaves 0 and returns false, as does a missing source.
  static bool Read(std::string_view text, Reference& reference, TextSource* source) {
    reference.id = source ? static_cast<Names&>(*source).IdOf(text) : 0;
    return reference.id != 0;
  }
  // Not the reverse of Read: 17 is written as "#17", which Names doesn't know.
  static std::string Write(const Reference& reference) { return "#" + std::to_string(reference.id); }
};

namespace {

struct Component {
  int32_t Count = 0;
  bool IsOpen = false;
  std::optional<std::string> Key;
  Tab Section{};
  Color Tint;
  std::vector<Vector2> Path;
  Reference Dog;
  std::array<int32_t, 2> Size = {1, 1};
  DESCRIBE(Count, IsOpen, Key, Section, Tint, Path, Dog, Size)
};

TEST(Described, ReadsFieldsFromTexts) {
  Component component;
  Names names;
  // Goes from the field's name to its offset and type, then reads the text straight into the
  // component's memory. The result of FindField is used unchecked, so pass only names that
  // DESCRIBE lists.
  const auto set = [&](std::string_view field, std::string_view text) {
    const auto found = TypeOf<Component>().FindField(field);
    return ReadText(text, reinterpret_cast<std::byte*>(&component) + found->offset, *found->type, &names);
  };
  for (const auto& [field, text] :
       std::initializer_list<std::pair<std::string_view, std::string_view>>{{"Count", "-24"},
                                                                            {"IsOpen", "true"},
                                                                            {"Key", ""},
                                                                            {"Section", "Toys"},
                                                                            {"Tint", "#ff000000"},
                                                                            {"Path", "1 2, 3.5 4"},
                                                                            {"Dog", "Rex"},
                                                                            {"Size", "24, 36"}})
    EXPECT_TRUE(set(field, text)) << field;
  // Section is written as its number and Dog through its TextForm. The colour's eight digits are
  // read as red, green, blue, alpha: ff000000 gives r 1 and a 0. In Path, commas part the elements
  // and spaces the coordinates.
  EXPECT_EQ(WriteJson(component), R"({"Count":-24,"IsOpen":true,"Key":"","Section":7,"Tint":{"r":1,"g":0,"b":0,"a":0},)"
                                  R"("Path":[{"x":1,"y":2},{"x":3.5,"y":4}],"Dog":"#17","Size":[24,36]})");

  // A text must fit as a whole: "2x" fails for its trailing letter, "toys" for its case, "1 2, 3"
  // for a half point, and "1" because Size needs two numbers. What the field holds after a failure
  // isn't checked.
  for (const auto& [field, text] :
       std::initializer_list<std::pair<std::string_view, std::string_view>>{{"Count", "2x"},
                                                                            {"IsOpen", "yes"},
                                                                            {"Section", "toys"},
                                                                            {"Tint", "reddish"},
                                                                            {"Path", "1 2, 3"},
                                                                            {"Dog", "Tom"},
                                                                            {"Size", "1"}})
    EXPECT_FALSE(set(field, text)) << field;
  EXPECT_FALSE(TypeOf<Component>().FindField("Colour"));
}

// Describing Letter leads through Answers back to Letter, so the description must be usable by
// reference before it is complete. Chain does the same through a shared pointer.
struct Letter {
  std::string Text;
  std::vector<Letter> Answers;
  DESCRIBE(Text, Answers)
};
struct Chain {
  std::vector<Letter> Letters;
  std::shared_ptr<Chain> Next;
  DESCRIBE(Letters, Next)
};

// Odd threads read a Letter and even ones a Chain, which itself needs Letter, so both descriptions
// may be asked for at the same moment and in different orders. Each round trip that gives back its
// exact text adds one; the sum is atomic because eight threads add to it.
TEST(Described, DescribesRecordsThatHoldTheirOwnKindFromAnyThread) {
  std::vector<std::thread> threads;
  std::atomic<int> whole = 0;
  for (int i = 0; i < 8; ++i)
    threads.emplace_back([&, i] {
      const std::string letter = R"({"Text":"a","Answers":[{"Text":"b","Answers":[]}]})";
      const std::string chain = R"({"Letters":[)" + letter + R"(],"Next":null})";
      Letter readLetter;
      Chain readChain;
      if (i % 2)
        ReadJson(letter, readLetter), whole += WriteJson(readLetter) == letter;
      else
        ReadJson(chain, readChain), whole += WriteJson(readChain) == chain;
    });
  for (std::thread& thread : threads) thread.join();
  EXPECT_EQ(whole, 8);
}

TEST(Enums, KnowTheirNames) {
  EXPECT_EQ(AllValues<Tab>(), (std::vector{Tab::None, Tab::Food, Tab::Toys, Tab::All}));
  EXPECT_EQ(NameOf(Tab::All), "All");
  // A value without a name is shown as its number.
  EXPECT_EQ(NameOf(static_cast<Tab>(5)), "5");
  EXPECT_EQ(ParseEnum<Tab>("Toys"), Tab::Toys);
  EXPECT_EQ(ParseEnum<Tab>("toys"), std::nullopt);
  EXPECT_EQ(ParseEnum<Tab>("tOYS", EnumReading::IgnoreCase), Tab::Toys);
  // Numbers are refused unless the third argument allows them.
  EXPECT_EQ(ParseEnum<Tab>("7"), std::nullopt);
  EXPECT_EQ(ParseEnum<Tab>("7", EnumReading::Exact, true), Tab::Toys);
  EXPECT_EQ(ParseEnum<Tab>(""), std::nullopt);
}

}  // namespace
