#pragma once
#include <atomic>
#include <cstddef>
#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/core/run/lifetime.h"

class Describer;

// One line in a class says what it is made of, in the order in which it is stored, private fields
// too; a class that adds to a described one names that first:
//
//   class Recipe : public DatabaseRecord {
//    public:
//     std::string ID;
//     int32_t Cost = 0;
//     void Cook(int32_t count);
//    private:
//     int64_t _startTime = 0;
//     DESCRIBE_MORE(DatabaseRecord, ID, Cost, _startTime)
//     CALLABLE(&Recipe::Cook)
//   };
//
// Everything that needs names reads these lines through TypeOf<Recipe>(): saved games, data tables,
// settings and scene files. A record may have a BeforeStore() and an AfterLoad(), and under OldNames
// what its fields were once called:
//
//   static constexpr std::pair<std::string_view, std::string_view> OldNames[] = {{"InternalDateTime", "_iDT"}};
//
// An enum needs no line: its names are known for -1 to 255 and for single bits.
#define DESCRIBE(...)                                          \
  friend class ::Describer;                                    \
  template <class D>                                           \
  void DescribeTo(D& describer) {                              \
    describer.Fields(#__VA_ARGS__ __VA_OPT__(, ) __VA_ARGS__); \
  }
#define DESCRIBE_MORE(Base, ...)                               \
  friend class ::Describer;                                    \
  template <class D>                                           \
  void DescribeTo(D& describer) {                              \
    describer.template Inherit<Base>(*this);                   \
    describer.Fields(#__VA_ARGS__ __VA_OPT__(, ) __VA_ARGS__); \
  }

// The same with the stored names written out: DESCRIBE_AS("m_X", x, "m_Y", y).
#define DESCRIBE_AS(...)             \
  friend class ::Describer;          \
  template <class D>                 \
  void DescribeTo(D& describer) {    \
    describer.FieldsAs(__VA_ARGS__); \
  }
#define DESCRIBE_MORE_AS(Base, ...)          \
  friend class ::Describer;                  \
  template <class D>                         \
  void DescribeTo(D& describer) {            \
    describer.template Inherit<Base>(*this); \
    describer.FieldsAs(__VA_ARGS__);         \
  }

// Methods that scene files, buttons and clips call by name, each with one argument at most; those of
// the bases stay callable. Such a class has its DESCRIBE line too, if only to name its base.
#define CALLABLE(...)                                                \
  friend class ::Describer;                                          \
  template <class D>                                                 \
  void CallableTo(D& describer) {                                    \
    describer.template Operations<__VA_ARGS__>(*this, #__VA_ARGS__); \
  }

enum class Kind : uint8_t { Bool, Int32, UInt32, Int64, Float, Double, Text, Enum, List, Map, Optional, Record, Own };

struct Type {
  struct Field {
    std::string_view name;
    std::size_t offset;
    const Type* type;
  };
  struct Name {
    std::string_view text;
    int32_t value;
  };
  struct Operation {
    std::string_view name;
    const Type* argument;  // null when it takes none
    std::shared_ptr<void> (*makeArgument)();
    void (*call)(void* owner, const void* argument);
    std::size_t owner;  // where the class that has the method lies in the record
    void operator()(void* record, const void* value = nullptr) const {
      call(static_cast<std::byte*>(record) + owner, value);
    }
  };

  Kind kind{};
  std::string_view name;      // of a record or enum
  std::vector<Field> fields;  // of a record: base classes first, then as described
  std::vector<std::pair<std::string_view, std::string_view>> oldNames;
  std::vector<Operation> operations;
  std::vector<Name> names;  // of an enum

  // Of a list, a map or what may be null, which has one element or none.
  const Type* element = nullptr;
  std::size_t (*size)(const void* list) = nullptr;
  const void* (*at)(const void* list, std::size_t index) = nullptr;
  void (*resize)(void* list, std::size_t size) = nullptr;  // a map only to 0; null for an array, which keeps its size
  void (*each)(const void* map, const std::function<void(std::string_view key, const void* value)>& visit) = nullptr;
  void* (*entry)(void* map, std::string_view key) = nullptr;  // made when missing

  // A record's own BeforeStore() and AfterLoad().
  void (*beforeStore)(void* record) = nullptr;
  void (*afterLoad)(void* record) = nullptr;

  // From the type's TextForm.
  bool (*readText)(std::string_view text, void* value, class TextSource* source) = nullptr;
  std::string (*writeText)(const void* value) = nullptr;

  Maybe<const Field> FindField(std::string_view field) const;
  Maybe<const Operation> FindOperation(std::string_view operation) const;

  std::atomic<bool> isReady = false;
};

template <class T>
const Type& TypeOf();

// A value from one text, such as an attribute in a scene file: "24", "true", "Common" or "2" for an
// enum, "24 36" for a record's fields, "1, 2, 3" for a list. False when the text isn't one of these.
bool ReadText(std::string_view text, void* value, const Type& type, TextSource* source = nullptr);
template <class T>
bool ReadText(std::string_view text, T& value, TextSource* source = nullptr) {
  return ReadText(text, &value, TypeOf<T>(), source);
}

// Who reads a text. What a text stands for may depend on that: a scene file derives its own source,
// through which the TextForm of a reference finds the object.
class TextSource {
 public:
  virtual ~TextSource() = default;
};

// For a type with a text of its own, specialised beside it. With a Write it is also stored that way.
//
//   template <> struct TextForm<Color> {
//     static bool Read(std::string_view text, Color& color, TextSource* source);
//     static std::string Write(const Color& color);
//   };
template <class T>
struct TextForm;

// An operation and its argument, as written in a scene file. Throws InvalidDataError when the class
// has no such operation or the argument doesn't fit.
std::function<void(void* record)> ReadCall(const Type& type, std::string_view operation, std::string_view argument = {},
                                           TextSource* source = nullptr);

#include "engine/core/data/describer.h"
