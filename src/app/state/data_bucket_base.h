#pragma once
#include "engine/core/data/described.h"

class Container;

// The part of the saved game that belongs to one feature. Buckets live as long as the program: loads and
// resets change them in place, so that anybody may keep references to them and to their lists.
class DataBucketBase : public Tracked {
 public:
  virtual ~DataBucketBase() = default;

  virtual void Clear() = 0;                               // back to the beginning of a game
  virtual void RegisterManagers(Container& /*scene*/) {}  // in every scene anew, before the next
  virtual void PostDeserialise() {}
};
