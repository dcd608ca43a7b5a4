#pragma once
#include "engine/core/run/container.h"

class DatabaseManager;
class GameCurrencies;
struct SanctuaryData;

// Keeps the purse as large as the sanctuary's level says.
class CurrencyCapManager : public Tracked {
 public:
  explicit CurrencyCapManager(Container& container);

  void UpdateCap();  // once the game is loaded; it follows the level by itself

 private:
  GameCurrencies& _currencies;
  SanctuaryData& _sanctuaryData;
  DatabaseManager& _databaseManager;
};
