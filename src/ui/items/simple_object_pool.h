#pragma once
#include <algorithm>
#include <functional>
#include <vector>

#include "engine/core/log/errors.h"
#include "engine/scene/objects/object.h"

// Views that are hidden and shown again instead of being destroyed and made anew.
//
//   SimpleObjectPool<RowView> _rows{[this] { return _row.Copy(*_list).Get<RowView>(); }};
//   RowView& row = _rows.GetItem();
template <class T>
class SimpleObjectPool {
 public:
  using Action = std::function<void(T&)>;

  explicit SimpleObjectPool(std::function<Handle<T>()> factory, Action getAction = {}, Action releaseAction = {})
      : _factory(std::move(factory)), _getAction(std::move(getAction)), _releaseAction(std::move(releaseAction)) {}

  T& GetItem() {  // the one released last, or a new one
    const Handle<T> item = TakeIdleOrNew();
    item->Owner().SetActive(true);
    if (_getAction) _getAction(*item);
    _activeItems.push_back(item);
    return *item;
  }

  void ReleaseItem(T& item) {
    const auto found = std::ranges::find(_activeItems, Handle<T>(&item));
    if (found == _activeItems.end())
      throw InvalidOperationError("Attempted to release an item which wasn't currently active:" + item.Owner().Name);
    _activeItems.erase(found);
    if (_releaseAction) _releaseAction(item);
    item.Owner().SetActive(false);
    _pool.emplace_back(&item);
  }

  void Dispose() {  // the idle ones; those handed out are left to their owner
    for (const Handle<T>& item : std::exchange(_pool, {}))
      if (item) item->Owner().Destroy();
  }

 private:
  Handle<T> TakeIdleOrNew() {
    while (!_pool.empty()) {
      const Handle<T> item = std::move(_pool.back());
      _pool.pop_back();
      if (item) return item;  // else it went with what it lay in
    }
    return _factory();
  }

  std::function<Handle<T>()> _factory;
  Action _getAction, _releaseAction;
  std::vector<Handle<T>> _pool, _activeItems;
};
