/*
 * Shows an avatar, either the saved one or one given as parts and colours, and can hide it.
 */
#pragma once
#include "ui/i_view.h"
#include "utility/serializable/serializable_dictionary.h"

struct IAvatarDisplayView : virtual IView {
  virtual void CreateAvatar() = 0;  // the saved one
  virtual void CreateAvatar(const SerializableStringDictionary& avatar,
                            const SerializableStringDictionary& avatarColors) = 0;
  virtual void ToggleVisible(bool active) = 0;
};
