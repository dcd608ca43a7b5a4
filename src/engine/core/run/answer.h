#pragma once
#include <memory>
#include <optional>
#include <utility>
#include <variant>

#include "engine/core/run/task.h"

// A callback that a task can wait for. Its copies are one, so it may be called after the task's end.
//
//   const Answer<Asset<Sprite>> picture;
//   _bundles.GetAssetFromBundleAsync<Sprite>(bundle, name, picture);
//   co_await picture.Arrival();
//   Show(*picture);
template <class Value = std::monostate>
class Answer {
 public:
  void operator()(Value value = {}) const { *_value = std::move(value); }

  bool HasArrived() const { return _value->has_value(); }
  Until Arrival() const {
    return Until([value = _value] { return value->has_value(); });
  }
  const Value& operator*() const { return _value->value(); }

 private:
  std::shared_ptr<std::optional<Value>> _value = std::make_shared<std::optional<Value>>();
};
