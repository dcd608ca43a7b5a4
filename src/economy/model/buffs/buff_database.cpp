/*
 * Reads the buff settings once, at construction, and flattens the typed lists into one list of
 * shared BuffConfig pointers that lookups then search from the front. If two entries share an ID,
 * the one appended first is found.
 */
#include "economy/model/buffs/buff_database.h"

#include <algorithm>

#include "economy/model/buffs/buff_configs.h"

namespace {

// The file has a list for each class.
struct BuffSettings {
  std::vector<BuffConfig_CleanupBuff> Cleanup;
  std::vector<BuffConfig_DogBuff> Dog;
  std::vector<BuffConfig_DonationBuff> Donation;
  std::vector<BuffConfig_KitchenBuff> Kitchen;
  std::vector<BuffConfig_WorkshopBuff> Workshop;
  std::vector<BuffConfig_QuestBuff> Quest;
  std::vector<BuffConfig_EventPointBuff> EventPoint;
  DESCRIBE(Cleanup, Dog, Donation, Kitchen, Workshop, Quest, EventPoint)
};

template <class Config>
void Append(BuffDatabase::Configs& all, const std::vector<Config>& configs) {
  // The copy is made as its concrete class, so virtual calls still reach the right override after
  // the typed lists are gone.
  for (const Config& config : configs) all.push_back(std::make_shared<Config>(config));
}

}  // namespace

BuffDatabase::BuffDatabase(Container& container) {
  BuffSettings file;
  ReadThemedSettings(container, "buffs", file);
  const auto append = [this](const auto&... lists) { (Append(_buffConfigs, lists), ...); };
  append(file.Cleanup, file.Dog, file.Donation, file.Kitchen, file.Workshop, file.Quest, file.EventPoint);
}

Maybe<const BuffConfig> BuffDatabase::GetBuffConfig(std::string_view buffID) const {
  // An unknown ID gives null, which BuffManager uses to drop saved buffs that have no settings.
  const auto found = std::ranges::find(_buffConfigs, buffID, &BuffConfig::BuffID);
  return found == _buffConfigs.end() ? nullptr : found->get();
}
