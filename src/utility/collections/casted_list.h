#pragma once
#include <cstddef>
#include <cstdint>
#include <memory>
#include <utility>

#include "engine/core/log/errors.h"
#include "utility/observable/observable_list.h"

// A list of objects seen as a list of an interface that they have. It owns nothing: each change goes to
// the list behind it, and each change there shows here.
//
//   for (const auto& populator : ListExtensions::CastList<IDBPopulator<DogDescription>>(dogs)) ...
template <class TTo, class TFrom>
class CastedList {
 public:
  using Base = ObservableList<std::shared_ptr<TFrom>>;
  using value_type = std::shared_ptr<TTo>;

  class CastedEnumerator {
   public:
    using value_type = CastedList::value_type;
    using difference_type = std::ptrdiff_t;

    typename Base::iterator BaseEnumerator;

    value_type operator*() const { return Casted(*BaseEnumerator); }
    CastedEnumerator& operator++() {
      ++BaseEnumerator;
      return *this;
    }
    CastedEnumerator operator++(int) { return {BaseEnumerator++}; }
    friend bool operator==(const CastedEnumerator&, const CastedEnumerator&) = default;
    friend difference_type operator-(const CastedEnumerator& a, const CastedEnumerator& b) {
      return a.BaseEnumerator - b.BaseEnumerator;
    }
  };
  using iterator = CastedEnumerator;
  using const_iterator = iterator;

  explicit CastedList(Base& baseList) : BaseList(baseList) {}
  Base& BaseList;

  // An object without the interface is an InvalidCastError.
  value_type operator[](int32_t index) const { return Casted(BaseList[index]); }
  iterator begin() const { return {BaseList.begin()}; }
  iterator end() const { return {BaseList.end()}; }
  int32_t Count() const { return BaseList.Count(); }

  // What can't stand in the list behind stands for null there.
  int32_t IndexOf(const value_type& item) const { return BaseList.IndexOf(ToBase(item)); }
  bool Contains(const value_type& item) const { return BaseList.Contains(ToBase(item)); }
  void Set(int32_t index, const value_type& item) { BaseList.Set(index, ToBase(item)); }
  void Add(const value_type& item) { BaseList.Add(ToBase(item)); }
  void Insert(int32_t index, const value_type& item) { BaseList.Insert(index, ToBase(item)); }
  bool Remove(const value_type& item) { return BaseList.Remove(ToBase(item)); }
  void RemoveAt(int32_t index) { BaseList.RemoveAt(index); }
  void Clear() { BaseList.Clear(); }

 private:
  static value_type Casted(const std::shared_ptr<TFrom>& item) {
    value_type casted = std::dynamic_pointer_cast<TTo>(item);
    if (item && !casted) throw InvalidCastError("Specified cast is not valid.");
    return casted;
  }
  static std::shared_ptr<TFrom> ToBase(const value_type& item) { return std::dynamic_pointer_cast<TFrom>(item); }
};

namespace ListExtensions {

template <class TTo, class TFrom>
CastedList<TTo, TFrom> CastList(ObservableList<std::shared_ptr<TFrom>>& list) {
  return CastedList<TTo, TFrom>(list);
}

}  // namespace ListExtensions
