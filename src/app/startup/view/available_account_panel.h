#pragma once
#include <cstdint>
#include <string_view>

#include "engine/core/run/event.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/objects/component.h"

// One of the player's games, in the list to choose from.
class AvailableAccountPanel : public Component {
 public:
  void SetDetails(uint32_t id, std::string_view playerName, std::string_view level, std::string_view started,
                  std::string_view updated);

  Event<uint32_t> OnAccountSelected;  // the game's id

  void OnCreate() override;

 private:
  uint32_t _id = 0;
  Handle<Label> PlayerNameText, LevelText, IDText, StartedText, UpdatedText;
  DESCRIBE(PlayerNameText, LevelText, IDText, StartedText, UpdatedText)
};
