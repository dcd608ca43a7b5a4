#pragma once
#include <string_view>

#include "engine/core/run/event.h"
#include "engine/core/values/date_time.h"
#include "engine/scene/objects/object.h"

class Label;
class LocalisedText;
class ProgressBar;
class RecipeManager;
struct Recipe;

// What the oven or the bench is working on, with its countdown and the hurry button; or that it has nothing to do.
// It goes when its time is up.
class MachineSlot : public Component {
 public:
  void SetElements(std::string_view message);  // a key: it is empty

  void OnUpdate() override;

 protected:
  void Watch(const RecipeManager& machine, std::string_view emptyPart);  // from Initialise
  void ShowWorking(const Recipe& recipe);

  Event<> OnFinished, OnHurry;
  Event<bool> OnWorking;
  Handle<Object> _recipeCooking;

 private:
  TimeSpan TimeLeft() const;
  void ShowTimer();
  void Finish();

  Handle<LocalisedText> _itemName;
  Handle<ProgressBar> _progress;
  Handle<Object> _ovenEmpty;
  Handle<Label> _timer, _hurryCost;
  Maybe<const RecipeManager> _machine;
  Maybe<const Recipe> _stubData;
  float updateTime = 0;  // since the timer was last shown
  DESCRIBE(_itemName, _progress)
};
