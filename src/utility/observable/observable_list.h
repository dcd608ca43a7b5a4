#pragma once
#include <algorithm>
#include <cstdint>
#include <string>
#include <utility>
#include <vector>

#include "engine/core/data/described.h"
#include "engine/core/log/errors.h"
#include "engine/core/run/tell.h"
#include "utility/collections/list_walk.h"

// A list of the saved game that tells what is added to it and removed from it; no listener's error reaches who
// changes it. Values stand in it as they are; what others keep or listen to stands in it behind a shared pointer.
//
//   _dogs->OnItemAdded.Add<&KennelView::ShowDog>(*this);  // void ShowDog(const std::shared_ptr<DogModel>& dog)
//   _dogs->Add(dog);
//   for (const auto& dog : *_dogs) dog->Feed();
//
// Whoever changes a list while it is being walked gets an InvalidOperationError at the next step.
template <class T>
class ObservableList {
 public:
  using value_type = T;
  using iterator = ListWalk<ObservableList, const T>;
  using const_iterator = iterator;

  ObservableList() = default;
  virtual ~ObservableList() = default;

  Event<const T&> OnItemAdded;    // it is in the list already
  Event<const T&> OnItemRemoved;  // it is out of the list already, except while all are cleared away

  int32_t Count() const { return static_cast<int32_t>(_items.size()); }
  bool Any() const { return !_items.empty(); }
  const T& operator[](int32_t index) const { return _items[Checked(index, Count() - 1)]; }
  iterator begin() const { return {*this, 0}; }
  iterator end() const { return {*this, Count()}; }

  int32_t IndexOf(const T& item) const {  // -1 when there is none
    const auto found = std::ranges::find(_items, item);
    return found == _items.end() ? -1 : static_cast<int32_t>(found - _items.begin());
  }
  bool Contains(const T& item) const { return IndexOf(item) >= 0; }

  virtual void Add(T item) { Insert(Count(), std::move(item)); }
  void Insert(int32_t index, T item) {
    _items.insert(_items.begin() + Checked(index, Count()), item);
    ++_changes;
    Tell(OnItemAdded, item);
  }
  void Set(int32_t index, T item) {  // tells nobody
    _items[Checked(index, Count() - 1)] = std::move(item);
    ++_changes;
  }

  bool Remove(T item) {  // the first that is equal
    const int32_t index = IndexOf(item);
    if (index < 0) return false;
    Erase(index);
    Tell(OnItemRemoved, item);
    return true;
  }
  void RemoveAt(int32_t index) {  // nothing happens past the end
    if (index >= Count()) return;
    const T removed = (*this)[index];
    Erase(index);
    Tell(OnItemRemoved, removed);
  }
  void Clear() {
    if (OnItemRemoved)
      for (const T& item : *this) TriggerOnItemRemoved(item);
    _items.clear();
    ++_changes;
  }

 protected:
  // By value, since a handler may change the list.
  void TriggerOnItemAdded(T item) const { Tell(OnItemAdded, item); }
  void TriggerOnItemRemoved(T item) const { Tell(OnItemRemoved, item); }

  std::vector<T> _items;

 private:
  friend iterator;
  const T& At(int32_t index) const { return _items[index]; }

  static int32_t Checked(int32_t index, int32_t last) {
    if (index < 0 || index > last) throw OutOfRangeError("index");
    return index;
  }
  void Erase(int32_t index) {
    _items.erase(_items.begin() + index);
    ++_changes;
  }
  void AfterLoad() {
    if constexpr (requires { typename T::element_type; }) std::erase(_items, nullptr);
    ++_changes;
  }

  uint32_t _changes = 0;
  DESCRIBE(_items)
};

using ObservableListString = ObservableList<std::string>;
