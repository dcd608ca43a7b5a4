#pragma once
#include "tools/drive/keeper/visit.h"

// Opens crates, collects loyalty on arrival, hears the dogs' stories and takes their gifts in the dog book.
class Friendships : public Activity {
 public:
  using Activity::Activity;
  bool Do() override;

 private:
  bool AnswerBubble(const DogController& dog);
  bool FetchGift(const DogModel& dog);
};
