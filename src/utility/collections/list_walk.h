#pragma once
#include <cstddef>
#include <cstdint>
#include <type_traits>

#include "engine/core/log/errors.h"

// Steps through a list that counts its changes. Whoever changes it during a walk gets an error at the
// next step, in place of items that are skipped or gone.
template <class List, class Item>
class ListWalk {
 public:
  using value_type = std::remove_const_t<Item>;
  using difference_type = std::ptrdiff_t;

  ListWalk() = default;
  ListWalk(const List& list, int32_t index) : _list(&list), _index(index), _changes(list._changes) {}

  Item& operator*() const { return _list->At(_index); }
  Item* operator->() const { return &_list->At(_index); }
  ListWalk& operator++() {
    if (_changes != _list->_changes) throw InvalidOperationError("The list was changed while it was being walked.");
    ++_index;
    return *this;
  }
  ListWalk operator++(int) {
    const ListWalk before = *this;
    ++*this;
    return before;
  }
  friend bool operator==(const ListWalk& a, const ListWalk& b) { return a._index == b._index; }
  friend difference_type operator-(const ListWalk& a, const ListWalk& b) { return a._index - b._index; }

 private:
  const List* _list = nullptr;
  int32_t _index = 0;
  uint32_t _changes = 0;
};
