#pragma once
#include "engine/scene/drawing/image.h"
#include "profile/view/faces/random_portrait_from_seed.h"
#include "ui/items/latest_request.h"

class QuestCharacter;

// The face of whoever wrote a letter: a villager's drawing, or the face that belongs to a made-up sender's name.
//
//   <senderPortrait name="Portrait" size="140 140"/>
//   _portrait->Show(sender);
class SenderPortrait : public Component {
 public:
  void Show(Maybe<const QuestCharacter> sender);  // nobody has the face of seed 0
  void Hide();

 private:
  void ShowDrawing(const std::string& imgID);
  void ShowGenerated(int32_t seed);

  Handle<Image> _profilePic;
  Handle<Object> _backing;
  Handle<RandomPortraitFromSeed> _randomPortraitFromSeed;
  LatestRequest _drawing;
  DESCRIBE(_profilePic, _backing, _randomPortraitFromSeed)
};
