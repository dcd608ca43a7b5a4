#pragma once
#include <cstdint>

// The currencies and parts of the game that have a picture of their own (IconLocator).
enum class InternalIcons : int32_t {
  Unknown,
  HC,
  SC,
  Sanctuary,
  Decorate,
  CoreRecepies,
  Messages,
  Shop,
  Profile,
  Friends,
  Donations,
  Settings
};
