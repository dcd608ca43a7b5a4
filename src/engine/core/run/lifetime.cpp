/*
 * Keeps the dependents of a Life in a linked list within the objects themselves, where `_link`
 * points at whichever pointer leads to a node, so that it can leave without a search.
 */
#include "engine/core/run/lifetime.h"

#include "engine/core/data/type_name.h"

void Dependent::DependOn(Life& life) {
  LetGo();
  _next = life._dependents;
  _link = &life._dependents;
  life._dependents = this;
  if (_next) _next->_link = &_next;
}

void Dependent::LetGo() {
  if (!_link) return;
  *_link = _next;
  if (_next) _next->_link = _link;
  _next = nullptr;
  _link = nullptr;
}

void Life::EndDependents() {
  while (Dependent* dependent = _dependents) {
    // Unlinked first, because the next round reads the head anew.
    dependent->LetGo();
    dependent->End();
  }
}

void FreeEnded() {
  while (!EndedObjects.empty()) std::exchange(EndedObjects, {});  // what is freed may hold the last reference to others
}

std::logic_error MissingObject(const std::type_info& type) {
  return std::logic_error("Missing or already destroyed: " + ReadableName(type.name()));
}
