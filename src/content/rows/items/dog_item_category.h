#pragma once
#include <string>

#include "content/rows/items/dog_item.h"
#include "content/tables/database_record.h"

// A shape that items share, such as all bones: it is what viewers of a live stream ask for.
struct DogItemCategory : DatabaseRecord {
  std::string ItemName;  // a text key
  DogItemTypes ItemType = DogItemTypes::Other;
  std::string SpriteName, SpriteBundle;

  void AfterLoad();

 private:
  std::string _itemTypeString;
  DESCRIBE_MORE_AS(DatabaseRecord, "ItemName", ItemName, "ItemTypeString", _itemTypeString, "SpriteName", SpriteName,
                   "SpriteBundle", SpriteBundle)
};
