/*
 * Names the deeds and stories that count towards achievements, and holds the table that pairs the
 * game's achievement IDs with the service's. AchievementManager filters events by the two constant
 * arrays, builds an achievement ID from what passes, and looks up the service's ID for it here.
 */
#pragma once
#include <array>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/data/described.h"
#include "quests/model/interaction_ids.h"

// What achievements count, and what the games service calls them: settings/achievement_ids.json.
struct AchievementIDs {
  static constexpr std::string_view FINISH_BAKE = InteractionIDs::KITCHEN_BAKE_COMPLETE_ANY,
                                    FINISH_CRAFT = InteractionIDs::WORKSHOP_CRAFT_ANY,
                                    FINISH_QUEST = InteractionIDs::QUEST_COMPLETED_ANY,
                                    COLLECT_DONATION = InteractionIDs::COLLECT_SC_DONATION,
                                    PET_DOG = InteractionIDs::PET_ANY, FEED_DOG = InteractionIDs::FEED_ANY_ANY,
                                    GIVE_TOY = InteractionIDs::ITEM_ANY_ANY,
                                    PROFILE_POST = InteractionIDs::PROFILE_STORY_POST,
                                    COLLECT_HC = InteractionIDs::COLLECT_HC, COLLECT_SC = InteractionIDs::COLLECT_SC;
  // A deed missing from this array is neither added to the totals nor checked, even if
  // AchievementManager has a target for it.
  static constexpr std::array NumericEventIDs{FINISH_BAKE, FINISH_CRAFT, FINISH_QUEST, COLLECT_DONATION, PET_DOG,
                                              FEED_DOG,    GIVE_TOY,     PROFILE_POST, COLLECT_HC,       COLLECT_SC};

  static constexpr std::string_view YARN_MYSTERY_DOG = "MackC1P4", YARN_BAGEL_ESCAPE = "BagelC1P3",
                                    YARN_RACOON = "MackC3P5", YARN_MACK_PARTY = "MackC5P3",
                                    YARN_FAV_THINGS = "BagelC4P3", YARN_LEO_CHECKUP = "LeoC1P2",
                                    YARN_LEO_PARTY = "LeoC2P3", YARN_LEO_SHAVE = "LeoC4P3",
                                    YARN_VISIT_SHELTER = "BabsC0P0";
  // These are compared with what follows "YARN_FINISH_" in an event ID, so they stand here without
  // that prefix.
  static constexpr std::array TrackedYarnIDs{YARN_MYSTERY_DOG, YARN_BAGEL_ESCAPE, YARN_RACOON,
                                             YARN_MACK_PARTY,  YARN_FAV_THINGS,   YARN_LEO_CHECKUP,
                                             YARN_LEO_PARTY,   YARN_LEO_SHAVE,    YARN_VISIT_SHELTER};

  // For a counted deed, ID is the deed, "_" and the target; for a story it is the whole event ID,
  // such as "YARN_FINISH_MackC1P4".
  struct Row {
    std::string ID, ServiceID;
    DESCRIBE(ID, ServiceID)
  };
  std::vector<Row> IDs;

  // Empty, with a warning, for one that the table lacks.
  std::string GetGoogleIDFromInternalID(std::string_view id) const;
  std::string GetInternalIDFromGoogleID(std::string_view id) const;

  DESCRIBE(IDs)
};
