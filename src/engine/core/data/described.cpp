/*
 * Turns text into values and calls with the help of Type descriptions, and helps to fill these
 * descriptions. ReadText chooses a reader by kind, and fields, items and optional values lead back
 * to it; ReadCall uses it for an argument. Describer collects fields and operations, while
 * ReadNames and ReadTypeName cut names out of written template arguments. DescribeOnce makes a
 * type ready together with those it leads to.
 */
#include "engine/core/data/described.h"

#include <algorithm>
#include <mutex>

#include "engine/core/data/enums.h"
#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"

namespace {

// The cast is unchecked, so the parser's result must be of exactly the stored type. Text that
// can't be parsed leaves the old value.
template <class Value>
bool Keep(std::optional<Value> read, void* value) {
  if (read) *static_cast<Value*>(value) = *read;
  return read.has_value();
}

bool KeepEnum(std::optional<int32_t> read, void* value) {
  if (read) SetEnum(value, *read);
  return read.has_value();
}

// "24 36": a record's fields in order, none left out.
bool ReadFields(std::string_view text, void* record, const Type& type, TextSource* source) {
  const std::vector<std::string> parts = Split(text, " ", false);
  if (type.fields.empty() || parts.size() != type.fields.size()) return false;
  // Fields are written as they are read: "24 x" for two numbers stores 24 and then fails, so after
  // false the record may be half changed.
  for (std::size_t i = 0; i < parts.size(); ++i)
    if (!ReadText(parts[i], static_cast<std::byte*>(record) + type.fields[i].offset, *type.fields[i].type, source))
      return false;
  return true;
}

bool ReadItems(std::string_view text, void* list, const Type& type, TextSource* source) {
  // Blank text means a list of no items, not one empty item.
  const std::vector<std::string> parts = Trim(text).empty() ? std::vector<std::string>() : Split(text, ",");
  // Emptied first, so that no old item shows through a new one. An array has no resize, and its
  // size must fit: "1, 2" fails for an array of three.
  if (type.resize) type.resize(list, 0), type.resize(list, parts.size());
  if (parts.size() != type.size(list)) return false;
  for (std::size_t i = 0; i < parts.size(); ++i)
    if (!ReadText(Trim(parts[i]), const_cast<void*>(type.at(list, i)), *type.element, source)) return false;
  return true;
}

// Takes the first "before" but the last "after", so brackets inside the name survive. The text
// must contain both.
std::string_view Between(std::string_view text, std::string_view before, std::string_view after) {
  text.remove_prefix(text.find(before) + before.size());
  return text.substr(0, text.rfind(after));
}

}  // namespace

bool ReadText(std::string_view text, void* value, const Type& type, TextSource* source) {
  // A type's own text form goes before its kind, so a record can have one without being read field
  // by field.
  if (type.readText) return type.readText(text, value, source);
  switch (type.kind) {
    case Kind::Bool:
      return Keep(ParseBool(text), value);
    case Kind::Int32:
      return Keep(ParseInt(text), value);
    case Kind::Int64:
      return Keep(ParseInt64(text), value);
    case Kind::UInt32:
      return Keep(ParseUInt(text), value);
    case Kind::Double:
      return Keep(ParseDouble(text), value);
    case Kind::Float:
      return Keep(ParseFloat(text), value);
    case Kind::Text:
      *static_cast<std::string*>(value) = text;
      return true;
    case Kind::Enum:
      return KeepEnum(EnumValue(text, type, false, true), value);
    case Kind::List:
      return ReadItems(text, value, type, source);
    case Kind::Record:
      return ReadFields(text, value, type, source);
    case Kind::Optional:
      // ReadText needs a place to write to, so an empty optional gets its element first and keeps
      // it even if the reading fails.
      if (!type.size(value)) type.resize(value, 1);
      return ReadText(text, const_cast<void*>(type.at(value, 0)), *type.element, source);
    case Kind::Map:
    case Kind::Own:
      return false;
  }
  return false;
}

std::function<void(void*)> ReadCall(const Type& type, std::string_view operation, std::string_view argument,
                                    TextSource* source) {
  // It throws each time, so the code after a call to it can rely on the check.
  const auto fail = [&](std::string_view what) {
    throw InvalidDataError(Format("{0}.{1}({2}): {3}", {type.name, operation, argument, what}));
  };
  const Maybe<const Type::Operation> found = type.FindOperation(operation);
  if (!found) fail("there is no such operation");
  if (!found->argument) {
    if (!argument.empty()) fail("it takes no argument");
    // Refers to the operation inside the type, so the type must outlive the call and its
    // operations must not change any more.
    return [&called = *found](void* record) { called(record); };
  }
  // Read now and not when called, so a bad argument shows up while the text is being read. The
  // call shares ownership of the value, and its copies use the same one.
  const std::shared_ptr<void> value = found->makeArgument();
  if (!ReadText(argument, value.get(), *found->argument, source)) fail("the argument doesn't fit");
  return [&called = *found, value](void* record) { called(record, value.get()); };
}

Maybe<const Type::Field> Type::FindField(std::string_view field) const {
  const auto found = std::ranges::find(fields, field, &Field::name);
  return found == fields.end() ? nullptr : &*found;
}
Maybe<const Type::Operation> Type::FindOperation(std::string_view operation) const {
  const auto found = std::ranges::find(operations, operation, &Operation::name);
  return found == operations.end() ? nullptr : &*found;
}

std::string_view Describer::TakeName(std::string_view& names) {
  const std::size_t end = std::min(names.find(','), names.size());
  std::string_view name = names.substr(0, end);
  // "ID, Cost" gives "ID" and leaves "Cost"; after the last name nothing is found and names
  // becomes empty.
  names.remove_prefix(std::min(names.size(), names.find_first_not_of(", ", end)));
  return name.substr(name.rfind(':') + 1);  // of &ShopView::Close
}

void Describer::Add(std::string_view name, const void* member, const Type& type) {
  _type.fields.push_back({name, OffsetOf(member), &type});
}

// A class's own operation replaces one of the same name in a base.
void Describer::AddOperation(Type::Operation operation) {
  // The one added last wins, so operations of a base have to be added before those of the class
  // itself.
  std::erase_if(_type.operations, [&](const Type::Operation& known) { return known.name == operation.name; });
  _type.operations.push_back(operation);
}

std::vector<Type::Name> ReadNames(std::string_view writtenValues) {
  std::string_view text = Between(writtenValues, "Values = <", ">]");
  std::vector<Type::Name> names;
  // The written values stand in the order of the candidates, so index moves on for unnamed ones
  // too. From "Color::Red, (Color)1" the first gives "Red"; the second is cut to "1" and dropped,
  // as a name can't begin with a digit or a minus.
  for (std::size_t index = 0; index < EnumCandidates; ++index) {
    const std::string_view value = text.substr(0, text.find(','));
    text.remove_prefix(std::min(value.size() + 2, text.size()));
    const std::string_view name = value.substr(value.find_last_of(":)") + 1);
    if (name.find_first_of("-0123456789") != 0) names.push_back({name, EnumCandidate(index)});
  }
  return names;
}

std::string_view ReadTypeName(std::string_view writtenType) {
  const std::string_view name = Between(writtenType, "T = ", "]");
  // Only colons before the first "<" count: "a::Box<b::Item>" becomes "Box<b::Item>", with its
  // argument left whole.
  return name.substr(name.substr(0, name.find('<')).rfind(':') + 1);
}

void DescribeOnce(Type& type, void (*describe)(Type&)) {
  // Some ask first as the program ends, when what is static has gone.
  static auto& mutex = *new std::recursive_mutex;
  static auto& begun = *new std::vector<Type*>;  // all become ready together: they refer to each other
  // Describing a type can ask for the types of its fields and come back here on the same thread,
  // hence the recursive mutex. A type that contains a list of itself is found in begun and not
  // described again.
  const std::scoped_lock lock(mutex);
  if (type.isReady || std::ranges::find(begun, &type) != begun.end()) return;
  begun.push_back(&type);
  describe(type);
  // Only the outermost call goes on; types described on the way stay unready until the whole group
  // is filled.
  if (begun.front() != &type) return;
  // The release order lets a thread that reads the flag with acquire, without the lock, see the
  // finished description.
  for (Type* described : begun) described->isReady.store(true, std::memory_order_release);
  begun.clear();
}
