#pragma once
#include <deque>
#include <functional>
#include <memory>
#include <optional>
#include <type_traits>
#include <utility>

#include "engine/core/run/main_thread.h"

// Jobs for another thread, one after the other: each begins once the one before it has answered.
//
//   _queue.Enqueue([path] { return Decode(path); }, [this](Picture picture) { _view->Show(picture); });
//
// What goes wrong in a job or in its answer is logged, and the next one begins.
class BackgroundWorkerQueue {
 public:
  template <class Work, class Answer>
  void Enqueue(Work doWork, Answer onComplete) {
    const auto result = std::make_shared<std::optional<std::invoke_result_t<Work>>>();
    Add({[result, doWork] { result->emplace(doWork()); }, [result, onComplete] { onComplete(std::move(**result)); }});
  }
  void Enqueue(std::function<void()> doWork) { Add({std::move(doWork), nullptr}); }

 private:
  struct Item {
    std::function<void()> doWork, onComplete;
  };
  void Add(Item item);
  void DoNextTask();

  std::deque<Item> _items;  // the first one is under way
  BackgroundJobs _worker;
};
