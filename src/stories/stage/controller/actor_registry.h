#pragma once
#include <algorithm>
#include <string_view>
#include <vector>

#include "stories/stage/view/interfaces/i_actor_views.h"

// The actors of one kind, in the order in which they came. Of several with one ID the oldest answers.
template <class Actor>
class ActorRegistry {
 public:
  explicit ActorRegistry(IYarnHolderView& holder) : _holder(holder) {}

  void Add(Actor& actor) {
    _actors.emplace_back(&actor);
    actor.SetParent(_holder.GetTransform());
  }

  Handle<Actor> Find(std::string_view id) const {
    const auto found = std::ranges::find_if(_actors, [id](const auto& actor) { return actor && actor->ID == id; });
    return found == _actors.end() ? nullptr : *found;
  }

  void Remove(std::string_view id) {
    if (const Handle<Actor> actor = Find(id)) actor->DestroySelf();
    std::erase_if(_actors, [](const auto& actor) { return !actor; });
  }

 private:
  IYarnHolderView& _holder;
  std::vector<Handle<Actor>> _actors;
};
