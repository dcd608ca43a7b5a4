/*
 * Converts between JSON text and objects in memory, led by their Type descriptions. Writer walks
 * an object recursively by kind and appends to one string, with _depth driving the indentation.
 * Reading parses the whole text first, then walks the parsed tree and the description together and
 * stores values at their fields' offsets. A scalar of the wrong kind goes through Convert, which
 * mostly tries it as text. A record's hooks run before it is written and after it is read.
 */
#include "engine/core/data/json.h"

#include <algorithm>
#include <array>
#include <charconv>
#include <cmath>
#include <limits>

#include "engine/core/data/enums.h"
#include "engine/core/data/json_parser.h"
#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"

namespace {

// The cast is unchecked: type.kind must match what stands at the address.
template <class T>
const T& As(const void* object) {
  return *static_cast<const T*>(object);
}
template <class T>
T& As(void* object) {
  return *static_cast<T*>(object);
}

// ASCII that needs no escape.
bool IsPlain(std::string_view text) {
  return std::ranges::all_of(
      text, [](unsigned char letter) { return letter >= 0x20 && letter < 0x80 && letter != '"' && letter != '\\'; });
}

class Writer {
 public:
  explicit Writer(JsonForm form) : _form(form) {}
  std::string text;

  void Write(const void* object, const Type& type) {
    switch (type.kind) {
      case Kind::Bool:
        text += As<bool>(object) ? "true" : "false";
        return;
      case Kind::Int32:
        return Number(As<int32_t>(object));
      case Kind::Enum:
        // Stored as a number, so renaming a value leaves old texts readable.
        return Number(EnumAt(object));
      case Kind::UInt32:
        return Number(As<uint32_t>(object));
      case Kind::Int64:
        return Number(As<int64_t>(object));
      case Kind::Float:
        return Fraction(As<float>(object));
      case Kind::Double:
        return Fraction(As<double>(object));
      case Kind::Text:
        return Text(As<std::string>(object));
      case Kind::Own:
        if (!type.writeText) throw InvalidOperationError(std::string(type.name) + " has no stored form");
        return Text(type.writeText(object));
      case Kind::Optional:
        // For an empty optional text, Sent gives null and the other forms give "", which reads
        // back as a text that is present but empty.
        if (type.size(object))
          Write(type.at(object, 0), *type.element);
        else
          text += type.element->kind == Kind::Text && _form != JsonForm::Sent ? "\"\"" : "null";
        return;
      case Kind::List:
        return List(object, type);
      case Kind::Map:
        return Map(object, type);
      case Kind::Record:
        return Record(object, type);
    }
  }

 private:
  void List(const void* object, const Type& type) {
    const std::size_t size = type.size(object);
    Open('[');
    for (std::size_t i = 0; i < size; ++i) {
      Next(i == 0);
      Write(type.at(object, i), *type.element);
    }
    Close(']', size == 0);
  }

  void Map(const void* object, const Type& type) {
    bool isFirst = true;
    Open('{');
    type.each(object, [&](std::string_view key, const void* value) {
      Next(isFirst);
      isFirst = false;
      Text(key);
      text += _form == JsonForm::Indented ? ": " : ":";
      Write(value, *type.element);
    });
    Close('}', isFirst);
  }

  void Record(const void* object, const Type& type) {
    // The hook may change the object behind the const pointer, so writing such a record needs the
    // same care between threads as changing it.
    if (type.beforeStore) type.beforeStore(const_cast<void*>(object));  // fills the fields that stand for others
    Open('{');
    for (const Type::Field& field : type.fields) {
      Next(&field == type.fields.data());
      Name(field.name);
      Write(static_cast<const std::byte*>(object) + field.offset, *field.type);
    }
    Close('}', type.fields.empty());
  }

  // Not escaped, unlike map keys: a field's name must hold no quote, backslash or control
  // character.
  void Name(std::string_view name) {
    text += '"';
    text += name;
    text += _form == JsonForm::Indented ? "\": " : "\":";
  }

  void Open(char bracket) {
    text += bracket;
    ++_depth;
  }
  void Next(bool isFirst) {
    if (!isFirst) text += ',';
    if (_form == JsonForm::Indented) NewLine();
  }
  void Close(char bracket, bool isEmpty) {
    --_depth;
    if (_form == JsonForm::Indented && !isEmpty) NewLine();
    text += bracket;
  }
  [[gnu::noinline]] void NewLine() { text += "\n" + std::string(_depth * 4, ' '); }

  template <class... Form>
  void Number(auto value, Form... form) {
    // Enough for the 20 characters of the longest int64_t and the 24 of a double in its shortest
    // form, so the error code isn't looked at.
    char digits[32];
    text.append(digits, std::to_chars(digits, std::end(digits), value, form...).ptr);
  }
  template <class T>
  void Fraction(T value) {
    // JSON has no infinity or NaN, so both are stored as 0.
    if (!std::isfinite(value)) return Number(0);
    // From 2^63 up the shortest form may lack both point and exponent: 2^64 would come out as
    // 18446744073709551616. The scientific form gives 1.8446744073709552e+19.
    if (std::abs(value) < T(0x1p63)) return Number(value);
    Number(value, std::chars_format::scientific);  // all its digits would be a whole number that no reader takes
  }

  void Text(std::string_view value) {
    if (!IsPlain(value)) return EscapedText(value);
    text += '"';
    text += value;
    text += '"';
  }

  void EscapedText(std::string_view value) {
    const std::size_t start = text.size();
    text += '"';
    // Gathers the bits of the bytes: if it stays below 0x80, the text is ASCII and needs no UTF-8
    // check.
    unsigned char all = 0;
    for (const unsigned char letter : value) {
      all |= letter;
      if (letter >= 0x20 && letter != '"' && letter != '\\')
        text += static_cast<char>(letter);
      else
        Escape(letter);
    }
    text += '"';
    if (all < 0x80 || IsWholeText(value)) return;
    // Drops the output made so far and starts over. MendText must return text that IsWholeText
    // accepts, or the two methods would call each other without end.
    text.resize(start);
    Text(MendText(value));  // one cut letter would make the whole file unreadable
  }

  void Escape(unsigned char letter) {
    static constexpr std::string_view special = "\"\\\n\r\t\b\f", names = "\"\\nrtbf", hex = "0123456789abcdef";
    const std::size_t found = special.find(static_cast<char>(letter));
    if (found != special.npos)
      text += {'\\', names[found]};
    else
      text += {'\\', 'u', '0', '0', hex[letter >> 4], hex[letter & 15]};
  }

  JsonForm _form;
  std::size_t _depth = 0;
};

using simdjson::dom::element;
using simdjson::dom::element_type;

// Part of the loops over lists and records, so that a number or a text costs no call.
[[gnu::always_inline]] inline void Read(element value, void* object, const Type& type);

template <class Integer>
Integer WholeNumber(element value) {
  using Limits = std::numeric_limits<Integer>;
  // Clamped while still 64 bits wide: for a uint32_t, -1 gives 0 and 5000000000 gives 4294967295.
  if (value.is_int64()) return static_cast<Integer>(std::clamp<int64_t>(int64_t(value), Limits::min(), Limits::max()));
  const double number = double(value);
  // The largest int64_t rounds up to 2^63 as a double, so >= is needed: casting 2^63 itself would
  // overflow. Fractions are cut, 5.9 to 5.
  return number >= double(Limits::max())   ? Limits::max()
         : number <= double(Limits::min()) ? Limits::min()
                                           : static_cast<Integer>(number);
}

float Narrowed(double number) {
  constexpr double largest = std::numeric_limits<float>::max();
  return static_cast<float>(std::clamp(number, -largest, largest));
}

// A scalar that stands where another kind belongs, as servers write them: "5" for 5, 1 for a text.
[[gnu::noinline]] void Convert(element value, void* object, const Type& type) {
  // Arrays, objects, and null for anything but a text match no branch and leave the object as it
  // is.
  if (value.is_string())
    ReadText(std::string_view(value), object, type);
  else if (value.is_bool())
    ReadText(ToText(bool(value)), object, type);
  else if (type.kind == Kind::Bool && value.is_number())
    As<bool>(object) = double(value) != 0;
  else if (value.is_int64())
    ReadText(ToText(int64_t(value)), object, type);
  else if (value.is_uint64())
    ReadText(ToText(uint64_t(value)), object, type);
  else if (value.is_number())
    ReadText(ToText(double(value)), object, type);
  else if (value.is_null() && type.kind == Kind::Text)
    As<std::string>(object).clear();
}

void ReadOptional(element value, void* object, const Type& type) {
  if (value.is_null()) return type.resize(object, 0);
  // A present value is read over in place, so other owners of a shared_ptr see the change; resize
  // would replace it.
  if (!type.size(object)) type.resize(object, 1);
  Read(value, const_cast<void*>(type.at(object, 0)), *type.element);
}

void ReadList(element value, void* object, const Type& type) {
  if (value.is_null() && type.resize) type.resize(object, 0);
  if (!value.is_array()) return;
  const simdjson::dom::array items = value;
  if (type.resize) {
    type.resize(object, 0);  // new elements, none left over
    type.resize(object, items.size());
  }
  const std::size_t size = type.size(object);
  std::size_t index = 0;
  // Surplus items are skipped: a std::array of three takes the first three of five items, and
  // given two it keeps its third value.
  for (const element item : items)
    if (index < size) Read(item, const_cast<void*>(type.at(object, index++)), *type.element);
}

void ReadMap(element value, void* object, const Type& type) {
  if (!value.is_object() && !value.is_null()) return;
  // Unlike a record, a map loses its old entries. A key that comes twice reads into the same
  // entry, over the earlier value.
  type.resize(object, 0);
  if (value.is_object())
    for (const auto [key, member] : simdjson::dom::object(value)) Read(member, type.entry(object, key), *type.element);
}

const Type::Field* FindRenamed(std::string_view name, const Type& type) {
  for (const auto& [oldName, newName] : type.oldNames)
    if (name == oldName) return type.FindField(newName).Get();
  return nullptr;
}

void ReadRecord(element value, void* object, const Type& type) {
  // A string can stand for a record that has a text form. Other kinds change nothing, and
  // afterLoad isn't called here for either.
  if (!value.is_object()) return type.readText && value.is_string() ? Convert(value, object, type) : void();
  const std::size_t count = type.fields.size();
  std::size_t next = 0;  // members mostly stand in the order in which they were written
  for (const auto [name, member] : simdjson::dom::object(value)) {
    const Type::Field* field = nullptr;
    // The search goes round in a ring from behind the last match. Fields a, b, c that come in that
    // order take one comparison each; an unknown name tries count fields and leaves next where it
    // began.
    for (std::size_t tried = 0; tried < count && !field; ++tried) {
      if (type.fields[next].name == name) field = &type.fields[next];
      next = next + 1 < count ? next + 1 : 0;
    }
    // Asked after the current names, so a field that bears the name now comes before a renamed
    // one.
    if (!field) field = FindRenamed(name, type);
    if (field) Read(member, static_cast<std::byte*>(object) + field->offset, *field->type);
  }
  // Runs last, when nested records have had theirs, and also for an empty {}.
  if (type.afterLoad) type.afterLoad(object);
}

inline void Read(element value, void* object, const Type& type) {
  switch (type.kind) {
    case Kind::Bool:
      return value.is_bool() ? void(As<bool>(object) = bool(value)) : Convert(value, object, type);
    case Kind::Int32:
      return value.is_number() ? void(As<int32_t>(object) = WholeNumber<int32_t>(value)) : Convert(value, object, type);
    case Kind::Enum:
      return value.is_number() ? SetEnum(object, WholeNumber<int32_t>(value)) : Convert(value, object, type);
    case Kind::UInt32:
      return value.is_number() ? void(As<uint32_t>(object) = WholeNumber<uint32_t>(value))
                               : Convert(value, object, type);
    case Kind::Int64:
      return value.is_number() ? void(As<int64_t>(object) = WholeNumber<int64_t>(value)) : Convert(value, object, type);
    case Kind::Float:
      return value.is_number() ? void(As<float>(object) = Narrowed(double(value))) : Convert(value, object, type);
    case Kind::Double:
      return value.is_number() ? void(As<double>(object) = double(value)) : Convert(value, object, type);
    case Kind::Text:
      return value.is_string() ? void(As<std::string>(object) = std::string(std::string_view(value)))
                               : Convert(value, object, type);
    case Kind::Own:
      return Convert(value, object, type);
    case Kind::Optional:
      return ReadOptional(value, object, type);
    case Kind::List:
      return ReadList(value, object, type);
    case Kind::Map:
      return ReadMap(value, object, type);
    case Kind::Record:
      return ReadRecord(value, object, type);
  }
}

}  // namespace

std::string WriteJson(const void* object, const Type& type, JsonForm form) {
  Writer writer(form);
  writer.Write(object, type);
  // A member isn't moved on return by itself; without std::move the text would be copied.
  return std::move(writer.text);
}

void ReadJson(std::string_view text, void* object, const Type& type) {
  if (text.starts_with("\uFEFF")) text.remove_prefix(3);  // editors put it there
  JsonParser parser;
  element root;
  if (const auto error = parser.Parse(text).get(root)) throw InvalidDataError(simdjson::error_message(error));
  // Both checks come before the first write to the object, which keeps it unchanged when they
  // throw.
  if (type.kind == Kind::Record && !root.is_object()) throw InvalidDataError("The JSON text holds no record");
  Read(root, object, type);
}
