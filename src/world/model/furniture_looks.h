#pragma once
#include <map>
#include <memory>
#include <vector>

#include "engine/core/run/container.h"
#include "engine/core/values/values.h"

class FurnitureLocation;

// How the placed furniture looks, once it has been on the screen: what it covers is also asked while another zone is.
//
//   _furnitureLooks.Note(piece, {picture, seats});
class FurnitureLooks : public Tracked {
 public:
  struct Look {
    Rect Picture;  // these are seen from the piece's place in the world
    std::vector<Vector2> Seats;
  };

  void Note(const std::shared_ptr<const FurnitureLocation>& piece, Look look);
  Maybe<const Look> Find(const std::shared_ptr<const FurnitureLocation>& piece) const;

 private:
  std::map<std::weak_ptr<const FurnitureLocation>, Look, std::owner_less<>> _looks;
};
