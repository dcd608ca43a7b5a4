#pragma once
#include "tools/drive/keeper/visit.h"

struct Recipe;

// Builds one piece of furniture in a visit, the cheapest that the house hasn't got, if the budget allows.
class Building : public Activity {
 public:
  using Activity::Activity;
  bool Do() override;
  bool BuildCheapest(int32_t budget);  // false when nothing that the house hasn't got can be had for that

  static int32_t MaterialsNeeded();  // by all pieces that the house hasn't got, those of later levels too

 private:
  void Build(const Recipe& recipe);
};

// Carries what is in store into the room. A piece for which it finds no place waits for the next visit.
class Decorating : public Activity {
 public:
  using Activity::Activity;
  bool Do() override;

  static std::vector<std::string> PiecesInStore();
  void Place(const std::string& furnitureID);  // from the open list
};

// Puts up a new wallpaper, and lays a new floor.
class Papering : public Activity {
 public:
  using Activity::Activity;
  bool Do() override;

 private:
  bool PutUpNewest(const std::string& kind, const std::string& tab);
};
