#pragma once
#include <cmath>
#include <concepts>
#include <cstdint>
#include <optional>
#include <string>
#include <type_traits>
#include <utility>

#include "engine/core/data/described.h"
#include "engine/core/data/text.h"
#include "engine/core/run/tell.h"

// A value of the saved game that tells when it changes. It reads and is written like the value itself:
//
//   ObservableInt Level = 1;
//   Level.OnValueUpdated.Add<&LevelView::ShowLevel>(*this);  // void ShowLevel(int32_t oldLevel, int32_t newLevel)
//   Level += 1;
//   if (Level >= 5) ...
//
// Writing an equal value does nothing, and no listener's error reaches the writer. A text may be missing; a
// missing one equals nothing, not even another missing one.
template <class T>
class ObservableObject {
 public:
  ObservableObject() = default;
  ObservableObject(T startingValue) : _d(std::move(startingValue)) {}

  Event<const T&, const T&> OnValueUpdated;  // the old value and the new one, which is in place already

  const T& Value() const { return _d; }
  operator const T&() const { return _d; }

  ObservableObject& operator=(T value) {
    if (Equals(value)) return *this;
    const T old = std::exchange(_d, value);
    Tell(OnValueUpdated, old, value);
    return *this;
  }
  ObservableObject& operator=(const ObservableObject& other) { return *this = other._d; }  // the value alone
  ObservableObject& operator+=(T by)
    requires std::is_arithmetic_v<T>
  {
    return *this = static_cast<T>(Wide(_d) + by);  // whole numbers wrap
  }
  ObservableObject& operator-=(T by)
    requires std::is_arithmetic_v<T>
  {
    return *this = static_cast<T>(Wide(_d) - by);
  }

  bool Equals(const T& value) const {
    if constexpr (std::floating_point<T>)
      return _d == value || (std::isnan(_d) && std::isnan(value));
    else if constexpr (std::same_as<T, std::optional<std::string>>)
      return _d && _d == value;
    else
      return _d == value;
  }
  std::string ToString() const {
    if constexpr (std::same_as<T, std::optional<std::string>>)
      return _d.value_or("");
    else
      return ToText(_d);
  }

 protected:
  T _d{};

 private:
  using Wide = std::conditional_t<std::integral<T>, int64_t, T>;
  DESCRIBE(_d)
};

using ObservableInt = ObservableObject<int32_t>;
using ObservableFloat = ObservableObject<float>;
using ObservableBool = ObservableObject<bool>;
using ObservableString = ObservableObject<std::optional<std::string>>;
