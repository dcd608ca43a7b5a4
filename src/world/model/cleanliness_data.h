#pragma once
#include "utility/observable/observable_object.h"
#include "utility/serializable/serializable_date_time.h"

// How clean the player keeps the sanctuary.
struct CleanlinessData {
  ObservableInt ItemsCleaned;
  SerializableDateTime LastCleaned;  // dirt gathers from then on
  ObservableBool IsActive;

  void Clear();
  DESCRIBE(ItemsCleaned, LastCleaned, IsActive)
};
