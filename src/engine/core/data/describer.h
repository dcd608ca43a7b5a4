/*
 * Builds run-time descriptions of C++ types, so that code which knows no type can read and write
 * their objects. TypeOf hands out one Type for a given T and has it filled on first use by
 * Describe, which picks a Kind and the matching helper. For lists, maps and optionals the helper
 * stores functions that cast a void pointer back to T. A class is walked by Describer instead,
 * which makes a sample object, lets the class's own lines name their members and keeps their
 * distance from the sample's start. Element and member types go through TypeOf again, so
 * descriptions nest.
 */
#pragma once
#include <array>
#include <concepts>
#include <deque>
#include <map>
#include <optional>
#include <tuple>
#include <type_traits>
#include <unordered_map>

#include "engine/core/data/described.h"

// How TypeOf learns what a type is made of. Only files that call it for a class pay for its lines.

// Reads the lines in a class, from an object made for it.
class Describer {
 public:
  template <class T>
  static void Describe(Type& type) {
    // T must be constructible without arguments. The sample serves just to measure addresses, so
    // the description keeps offsets and no pointer into it.
    T sample{};
    Describer describer(type, &sample);
    describer.Read(sample);
    if constexpr (requires { sample.BeforeStore(); })
      type.beforeStore = [](void* record) { static_cast<T*>(record)->BeforeStore(); };
    if constexpr (requires { sample.AfterLoad(); })
      type.afterLoad = [](void* record) { static_cast<T*>(record)->AfterLoad(); };
    if constexpr (requires { T::OldNames; }) type.oldNames.assign(std::begin(T::OldNames), std::end(T::OldNames));
  }

  template <class T>
  static constexpr bool HasLine = requires { &T::template DescribeTo<Describer>; };

  // Called by the lines.
  template <class... Members>
  void Fields(std::string_view names, const Members&... members) {
    (Add(TakeName(names), &members, TypeOf<Members>()), ...);
  }
  void FieldsAs() {}
  template <class Member, class... More>
  void FieldsAs(std::string_view name, const Member& member, const More&... more) {
    Add(name, &member, TypeOf<Member>());
    FieldsAs(more...);
  }
  // The base part lies inside the same sample, so its members are still measured from the start of
  // the whole object. A base that begins at byte 8, with a field at its own byte 4, gives offset
  // 12.
  template <class Base>
  void Inherit(Base& record) {
    Read(record);
  }
  template <auto... Methods, class Class>
  void Operations(Class& record, std::string_view names) {
    (AddOperation<Methods>(record, TakeName(names)), ...);
  }

 private:
  Describer(Type& type, const void* record) : _type(type), _record(static_cast<const std::byte*>(record)) {}

  // The class in which an inherited member stands.
  template <class Class, class Function>
  static std::type_identity<Class> ClassOf(Function Class::*);

  // A member pointer taken through a derived class has the type of the class that declares it, so
  // Described and Callable are the classes in which the two lines really stand. They differ when a
  // class has its own DESCRIBE line but inherits its operations.
  template <class Class>
  void Read(Class& record) {
    using Described = typename decltype(ClassOf(&Class::template DescribeTo<Describer>))::type;
    if constexpr (requires { &Class::template CallableTo<Describer>; }) {
      using Callable = typename decltype(ClassOf(&Class::template CallableTo<Describer>))::type;
      static_assert(std::derived_from<Described, Callable>,
                    "A class with operations needs its own DESCRIBE line, which names its base");
      record.Described::DescribeTo(*this);
      // Where the operations stand in a base, that base adds them when the DESCRIBE line inherits
      // it. A call here as well would add them twice.
      if constexpr (std::same_as<Described, Callable>) record.Callable::CallableTo(*this);
    } else {
      record.Described::DescribeTo(*this);
    }
  }

  // Takes the next name off the front of names. The comma folds in Fields and Operations run from
  // left to right, which keeps names and members in step.
  static std::string_view TakeName(std::string_view& names);
  std::size_t OffsetOf(const void* part) const {
    return static_cast<std::size_t>(static_cast<const std::byte*>(part) - _record);
  }
  void Add(std::string_view name, const void* member, const Type& type);
  void AddOperation(Type::Operation operation);

  template <class Result, class Class, class... Arguments>
  static std::tuple<std::remove_cvref_t<Arguments>...> ArgumentsOf(Result (Class::*)(Arguments...));
  template <class Result, class Class, class... Arguments>
  static std::tuple<std::remove_cvref_t<Arguments>...> ArgumentsOf(Result (Class::*)(Arguments...) const);

  // Owner is the class that declares the method, which may be a base of the one described. The
  // stored function casts to Owner, so a caller must first add the stored offset to the object's
  // address.
  template <auto Method, class Class>
  void AddOperation(Class& record, std::string_view name) {
    using Owner = typename decltype(ClassOf(Method))::type;
    using Arguments = decltype(ArgumentsOf(Method));
    static_assert(std::tuple_size_v<Arguments> <= 1, "A text gives one argument at most");
    Owner& owner = record;
    if constexpr (std::tuple_size_v<Arguments> == 0) {
      AddOperation({name, nullptr, nullptr, [](void* object, const void*) { (static_cast<Owner*>(object)->*Method)(); },
                    OffsetOf(&owner)});
    } else {
      using Argument = std::tuple_element_t<0, Arguments>;
      using Value = std::conditional_t<std::same_as<Argument, std::string_view>, std::string, Argument>;
      // A std::string_view argument is held as std::string, because a view would own no
      // characters; it converts back in the call. The shared_ptr<void> still destroys a Value,
      // since make_shared set it up for one.
      AddOperation({name, &TypeOf<Value>(), []() -> std::shared_ptr<void> { return std::make_shared<Value>(); },
                    [](void* object, const void* value) {
                      (static_cast<Owner*>(object)->*Method)(*static_cast<const Value*>(value));
                    },
                    OffsetOf(&owner)});
    }
  }

  Type& _type;
  const std::byte* _record;
};

// An enum's names are looked for at -1 to 255 and at the single bits above. The compiler writes
// values that have a name as Font::Yarn, all others as (Font)7.
constexpr std::size_t EnumCandidates = 257 + 23;
constexpr int32_t EnumCandidate(std::size_t index) {
  // Index 0 gives -1, 256 gives 255, 257 gives 1 << 8 = 256 and the last, 279, gives 1 << 30. The
  // sign bit is left out.
  return index < 257 ? static_cast<int32_t>(index) - 1 : 1 << (index - 249);
}
template <class Enum, Enum... Values>
std::string_view WrittenValues() {
  return __PRETTY_FUNCTION__;
}
template <class Enum, std::size_t... Index>
std::string_view WrittenValues(std::index_sequence<Index...>) {
  return WrittenValues<Enum, static_cast<Enum>(EnumCandidate(Index))...>();
}
std::vector<Type::Name> ReadNames(std::string_view writtenValues);

template <class T>
std::string_view WrittenType() {
  return __PRETTY_FUNCTION__;
}
std::string_view ReadTypeName(std::string_view writtenType);
template <class T>
std::string_view TypeName() {
  return ReadTypeName(WrittenType<T>());
}

// What a field may be; classes are records, with a DESCRIBE line of their own.
template <class T>
constexpr Kind KindOf = std::is_enum_v<T> ? Kind::Enum : Kind::Record;
template <>
inline constexpr Kind KindOf<bool> = Kind::Bool;
// Types without a specialization fall to Record, so an int16_t or a map with int keys ends at the
// static_assert in Describe unless it has a text form.
template <>
inline constexpr Kind KindOf<int32_t> = Kind::Int32;
template <>
inline constexpr Kind KindOf<uint32_t> = Kind::UInt32;
template <>
inline constexpr Kind KindOf<int64_t> = Kind::Int64;
template <>
inline constexpr Kind KindOf<float> = Kind::Float;
template <>
inline constexpr Kind KindOf<double> = Kind::Double;
template <>
inline constexpr Kind KindOf<std::string> = Kind::Text;
template <class T>
constexpr Kind KindOf<std::vector<T>> = Kind::List;
template <class T>
constexpr Kind KindOf<std::deque<T>> = Kind::List;  // for records that are listened to, and for bool
template <class T, std::size_t Size>
constexpr Kind KindOf<std::array<T, Size>> = Kind::List;
template <class... T>
constexpr Kind KindOf<std::map<std::string, T...>> = Kind::Map;
template <class... T>
constexpr Kind KindOf<std::unordered_map<std::string, T...>> = Kind::Map;
template <class T>
constexpr Kind KindOf<std::optional<T>> = Kind::Optional;
template <class T>
constexpr Kind KindOf<std::shared_ptr<T>> = Kind::Optional;

template <class T>
void DescribeEnum(Type& type) {
  static_assert(sizeof(T) == sizeof(int32_t), "Stored enums are 32 bits wide");
  type.names = ReadNames(WrittenValues<T>(std::make_index_sequence<EnumCandidates>()));
}

template <class T>
void DescribeList(Type& type) {
  // The at function returns the address of an element, and std::vector<bool> packs its values into
  // bits that have none.
  static_assert(!std::same_as<T, std::vector<bool>>, "A list of truth values is a std::deque<bool>");
  type.element = &TypeOf<typename T::value_type>();
  type.size = [](const void* list) { return static_cast<const T*>(list)->size(); };
  type.at = [](const void* list, std::size_t index) -> const void* { return &(*static_cast<const T*>(list))[index]; };
  if constexpr (requires(T& list) { list.resize(0); })
    type.resize = [](void* list, std::size_t size) { static_cast<T*>(list)->resize(size); };
}

template <class T>
void DescribeMap(Type& type) {
  type.element = &TypeOf<typename T::mapped_type>();
  type.size = [](const void* map) { return static_cast<const T*>(map)->size(); };
  // The count is ignored: a map can just be emptied here, and entry then adds values by key.
  type.resize = [](void* map, std::size_t) { static_cast<T*>(map)->clear(); };
  // Creates the value when the key is new and returns the present one otherwise. The address
  // survives later insertions, as both map types keep their nodes in place.
  type.entry = [](void* map, std::string_view key) -> void* { return &(*static_cast<T*>(map))[std::string(key)]; };
  type.each = [](const void* map, const std::function<void(std::string_view, const void*)>& visit) {
    for (const auto& [key, value] : *static_cast<const T*>(map)) visit(key, &value);
  };
}

template <class T>
void DescribeOptional(Type& type) {
  using Element = std::remove_cvref_t<decltype(*std::declval<T>())>;
  type.element = &TypeOf<Element>();
  type.size = [](const void* value) -> std::size_t { return *static_cast<const T*>(value) ? 1 : 0; };
  type.at = [](const void* value, std::size_t) -> const void* { return &**static_cast<const T*>(value); };
  type.resize = [](void* value, std::size_t size) {
    T& object = *static_cast<T*>(value);
    // The old value goes first, so a resize to 1 yields a fresh element. Other owners of a
    // shared_ptr keep the former object.
    object.reset();
    if constexpr (requires { object.emplace(); }) {
      if (size) object.emplace();
    } else {
      if (size) object = std::make_shared<Element>();
    }
  };
}

template <class T>
concept HasTextForm =
    requires(std::string_view text, T& value, TextSource* source) { TextForm<T>::Read(text, value, source); };

template <class T>
void DescribeTextForm(Type& type) {
  type.readText = [](std::string_view text, void* value, TextSource* source) {
    return TextForm<T>::Read(text, *static_cast<T*>(value), source);
  };
  if constexpr (requires(const T& value) { TextForm<T>::Write(value); })
    type.writeText = [](const void* value) { return TextForm<T>::Write(*static_cast<const T*>(value)); };
}

template <class T>
void Describe(Type& type) {
  // A DESCRIBE line outranks a text form: a class with both is a Record that has readText as well,
  // while one with the text form alone becomes Own. An enum with a text form remains an Enum.
  constexpr Kind kind = KindOf<T> == Kind::Record && HasTextForm<T> && !Describer::HasLine<T> ? Kind::Own : KindOf<T>;
  type.kind = kind;
  type.name = TypeName<T>();
  if constexpr (HasTextForm<T>) DescribeTextForm<T>(type);
  if constexpr (kind == Kind::Enum) DescribeEnum<T>(type);
  if constexpr (kind == Kind::List) DescribeList<T>(type);
  if constexpr (kind == Kind::Map) DescribeMap<T>(type);
  if constexpr (kind == Kind::Optional) DescribeOptional<T>(type);
  if constexpr (kind == Kind::Record) {
    static_assert(Describer::HasLine<T>,
                  "This type can't be stored: a class needs a DESCRIBE line, whole numbers have 32 or 64 bits");
    Describer::Describe<T>(type);
  }
}

// Described once, by whoever asks first; a record may hold others of its own type.
void DescribeOnce(Type& type, void (*describe)(Type& type));

template <class T>
const Type& TypeOf() {
  // Allocated and not freed, so references kept by other descriptions hold until the program ends.
  // The static is complete before Describe runs, which lets a record that contains its own type
  // take this address in the middle of its description.
  static Type& type = *new Type;
  // Acquire makes the filled description visible to a thread that sees the flag set. Later calls
  // cost just this load.
  if (!type.isReady.load(std::memory_order_acquire)) DescribeOnce(type, &Describe<T>);
  return type;
}
