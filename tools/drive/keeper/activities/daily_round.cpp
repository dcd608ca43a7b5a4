/*
 * Builds the list of a keeper's activities for one visit, and hands the same visit to each of
 * them. The order of the names is the order of priority, so moving a name changes what gets its
 * chance first.
 */
#include "tools/drive/keeper/activities/daily_round.h"

#include "tools/drive/keeper/activities/baking.h"
#include "tools/drive/keeper/activities/building.h"
#include "tools/drive/keeper/activities/digging.h"
#include "tools/drive/keeper/activities/dog_care.h"
#include "tools/drive/keeper/activities/events.h"
#include "tools/drive/keeper/activities/friendships.h"
#include "tools/drive/keeper/activities/housework.h"
#include "tools/drive/keeper/activities/letters.h"
#include "tools/drive/keeper/activities/presents.h"
#include "tools/drive/keeper/activities/shopping.h"
#include "tools/drive/keeper/activities/streaming.h"
#include "tools/drive/keeper/activities/village_cat.h"
#include "tools/drive/keeper/activities/wardrobe.h"

std::vector<std::unique_ptr<Activity>> DailyRound(Visit& visit) {
  std::vector<std::unique_ptr<Activity>> round;
  // The fold over the comma runs from left to right, so the activities enter the list as they are
  // written. No argument tells the lambda what Each is, which is why the calls spell out
  // operator().
  const auto add = [&]<class... Each> { (round.push_back(std::make_unique<Each>(visit)), ...); };
  add.operator()<WayHome, VillageCat, Friendships, Donations, Collecting, FreeThings, Streaming, DogCare, Letters,
                 Baking>();
  add.operator()<Building, Decorating, Papering, Wardrobe, Goals, NoticeBoard, Jigsaw, BakeOff, Market>();
  add.operator()<Digging, Presents, Tidying>();
  return round;
}
