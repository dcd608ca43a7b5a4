/*
 * Fills the game's tuning values from rows of key and number. The constructor ties each key to the
 * address of one member; an import waits for the table, then writes row after row through those
 * addresses. Two maps keep apart the keys that the table must have and those that it merely may
 * set: a write looks in both, but only the first is listed. A value without a row keeps what it
 * had. The instant costs are worked out from one of these values, so until the import a running
 * timer costs no more than one that has ended.
 */
#include "content/tables/constants_manager.h"

#include <cmath>
#include <ranges>

#include "content/tables/database_manager.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"

// With SpeedupHCPerSecond at 0.5, 10 seconds left give 5, and 10 seconds past the end give -5,
// which is raised to 0.
int32_t GameConstants::CalculateInstantCost(double remainingSeconds) const {
  const int32_t cost = std::max(ToInt(SpeedupHCPerSecond * static_cast<float>(remainingSeconds)), 0);
  // A price of 1 counts as nothing here. The overload for dates adds its own 1, so 0 and 1 both
  // end as 1 there.
  return cost == 1 ? 0 : cost;
}

// The difference is negative once the timer has ended. At 0.5 a second, 10 seconds left cost 5 + 1
// = 6, and an ended timer costs 0 + 1 = 1.
int32_t GameConstants::CalculateInstantCost(DateTime timerEndTime, DateTime now) const {
  return ToInt(CalculateInstantCost((timerEndTime - now).TotalSeconds()) + 1.0);
}

// Keys must be in capitals, since LoadConstant looks them up that way, and must outlive the maps,
// which hold only views of them; literals do. The member's type picks the pointer in the variant,
// and with it how a value is converted. The pointers lead into this very object, so a copied map
// would write to the wrong one. A member without a key here, such as Game.TutorialGuidanceDelay,
// can't be set by the table.
ConstantsManager::ConstantsManager(DatabaseManager& databaseManager)
    : _databaseManager(databaseManager),
      _fields{
          {"DLC_VER", &DLCVersion},

          {"GRIDPIXELSIZEX", &Display.GridPixelSizeX},
          {"GRIDPIXELSIZEY", &Display.GridPixelSizeY},

          {"VIDEOSPEEDUPTIME", &Game.VideoSpeedupTime},
          {"SPEEDUPHCPERSECOND", &Game.SpeedupHCPerSecond},
          {"INTERACTABLECOOLDOWN", &Game.InteractableCooldown},
          {"INTERACTABLELIFETIME", &Game.InteractableLifetime},
          {"CLEANUPPILESMAX", &Game.CleanupPilesMax},
          {"CLEANUPITEMSPAWNRATE", &Game.CleanupItemSpawnRate},
          {"GREETINGCOOLDOWN", &Game.GreetingCooldown},
          {"GREETINGWAITTIME", &Game.GreetingWaitTime},
          {"BASELOYALTYPERMIN", &Game.BaseLoyaltyPerMin},
          {"MAXLOYALTYACCUMTIME", &Game.MaxLoyaltyAccumTime},
          {"VIDEOADCATACCEPTTIME", &Game.VideoAdCatAcceptTime},
          {"VIDEOADCATREPEATTIME", &Game.VideoAdCatRepeatTime},
          {"LSMINLEVELFORGRINDDOUBLE", &Game.LSMinLevelForGrindDouble},
          {"LSDOUBLECOOLDOWNM", &Game.LSDoubleCooldownM},
          {"LSMAXDOUBLESINGRINDCOOLDOWN", &Game.LSMaxDoublesInGrindCooldown},
          {"LUCKDIGCOST", &Game.LuckDigCost},
          {"LUCKDIGCOSTADDON", &Game.LuckDigCostAddon},
          {"LUCKDIGMAXTIME", &Game.LuckDigMaxTime},

          {"REWARDSPEED", &UI.RewardSpeed},

          {"DONATIONONLINECONST", &Donations.OnlineConst},
          {"DONATIONSTATICVALUE", &Donations.StaticValue},
          {"DONATIONOFFLINEMULT", &Donations.OfflineMult},
          {"DONATIONONLINEMULT", &Donations.OnlineMult},
          {"DONATIONGROWINGVALUE", &Donations.DynamicValue},
          {"DONATIONGROWINGVALUEMULTIPLIER1", &Donations.DynamicValueMultiplier1},
          {"DONATIONGROWINGVALUEMULTIPLIER2", &Donations.DynamicValueMultiplier2},
          {"DONATIONTIMEBETWEENCOLLECTION", &Donations.DonationTimeBetweenCollection},
          {"DONATIONX3COST", &Donations.DonationX3Cost},
          {"DONATIONX3COINSPERHC", &Donations.DonationX3CoinsPerHC},
          {"DONATIONOFFLINEGLOBALMULT", &Donations.OfflineGlobalMult},

          {"OVENQUEUESTARTSIZE", &Kitchen.OvenQueueStartSize},
          {"OVENQUEUEUPGRADECOST", &Kitchen.OvenQueueUpgradeCost},
          {"OVENQUEUEMAXSIZE", &Kitchen.OvenQueueMaxSize},

          {"SHOPBUNDLEROTATIONTIME", &Shop.BundleRotationTime},
      },
      _idleFields{
          {"CLEANUPITEMSNEEDEDFORBUFF", &Game.CleanupItemsNeededForBuff},
          {"DONATIONBUFFDURATION", &Donations.BuffDuration},
          {"DONATIONDELIVERYMAXSIZE", &Donations.DonationDeliveryMaxSize},
          {"DONATIONDELIVERYUPGRADECOST", &Donations.DonationDeliveryUpgradeCost},
          {"DONATIONTIMEBETWEENADS", &Donations.DonationTimeBetweenAds},
          {"DONATIONDAILYPARCELDURATION", &Donations.DailyParcelDuration},
          {"RECIPEUPGRADECOST", &Kitchen.RecipeUpgradeCost},
          {"SHOPITEMDEALRESETTIME1", &Shop.ItemDealResetTime1},
          {"SHOPITEMDEALRESETTIME2", &Shop.ItemDealResetTime2},
          {"SHOPITEMDEALRESETTIME3", &Shop.ItemDealResetTime3},
          {"SHOPFREEITEMRESETTIME", &Shop.FreeItemResetTime},

          // Parcels, which nobody sends.
          {"DONATIONTIMEDIFFICULTY1", &Donations.DonationTimeDifficulty[0]},
          {"DONATIONTIMEDIFFICULTY2", &Donations.DonationTimeDifficulty[1]},
          {"DONATIONTIMEDIFFICULTY3", &Donations.DonationTimeDifficulty[2]},
          {"OPTIMISATIONVALUE0", &Donations.OptimisationValues[0]},
          {"OPTIMISATIONVALUE1", &Donations.OptimisationValues[1]},
          {"OPTIMISATIONVALUE2", &Donations.OptimisationValues[2]},
          {"OPTIMISATIONVALUE3", &Donations.OptimisationValues[3]},
          {"OPTIMISATIONENDPOINT0", &Donations.OptimisationEndPoints[0]},
          {"OPTIMISATIONENDPOINT1", &Donations.OptimisationEndPoints[1]},
          {"OPTIMISATIONENDPOINT2", &Donations.OptimisationEndPoints[2]},
          {"OPTIMISATIONENDPOINT3", &Donations.OptimisationEndPoints[3]},
          {"DIFFICULTY1GENERATIONGOOD", &Donations.Diffculty1PackageChance[0]},
          {"DIFFICULTY1GENERATIONGREAT", &Donations.Diffculty1PackageChance[1]},
          {"DIFFICULTY1GENERATIONAMAZING", &Donations.Diffculty1PackageChance[2]},
          {"DIFFICULTY2GENERATIONGOOD", &Donations.Diffculty2PackageChance[0]},
          {"DIFFICULTY2GENERATIONGREAT", &Donations.Diffculty2PackageChance[1]},
          {"DIFFICULTY2GENERATIONAMAZING", &Donations.Diffculty2PackageChance[2]},
          {"DIFFICULTY3GENERATIONGOOD", &Donations.Diffculty3PackageChance[0]},
          {"DIFFICULTY3GENERATIONGREAT", &Donations.Diffculty3PackageChance[1]},
          {"DIFFICULTY3GENERATIONAMAZING", &Donations.Diffculty3PackageChance[2]},
      } {}

// Also calls onComplete when the table couldn't be loaded, since the table then answers with the
// rows it has. If it is loaded already, everything happens inside the call.
void ConstantsManager::ImportConstantsAsync(Callback<> onComplete) {
  const auto import = [this, onComplete](const auto& rows) {
    // An unknown key costs only a warning, and the other rows still count. Of two rows with one
    // key the later wins, unlike in the table's own search by ID.
    for (const GameConstant* row : rows)
      if (!LoadConstant(row->ID, row->Value))
        Log::Warning(Format("Unknown GameConstant item {0} = {1}", {row->ID, row->Value}));
    onComplete();
  };
  _databaseManager.GameConstants.GetAllItemsAsync({*this, import});
}

// In no particular order, as the map is unordered. The views point at the constructor's literals,
// so they stay valid.
std::vector<std::string_view> ConstantsManager::Keys() const {
  const auto keys = std::views::keys(_fields);
  return {keys.begin(), keys.end()};
}

bool ConstantsManager::LoadConstant(std::string_view key, float value) {
  const std::string name = ToUpper(key);
  // A key in neither map is searched for in _idleFields, and the call returns false before
  // anything is written.
  const Fields& fields = _fields.contains(name) ? _fields : _idleFields;
  const auto found = fields.find(name);
  if (found == fields.end()) return false;
  if (found->second == Field(&Donations.DailyParcelDuration)) value = 10;  // daily parcels always take ten seconds
  // Cuts towards zero, so 2.7 becomes 2. The member is a float, so the conversion for whole
  // numbers below doesn't touch it.
  if (found->second == Field(&UI.RewardSpeed)) value = std::trunc(value);
  // Null if the member is a float. Otherwise it points to the stored pointer, hence the two stars.
  if (const auto whole = std::get_if<int32_t*>(&found->second))
    **whole = ToInt(value);
  else
    *std::get<float*>(found->second) = value;
  return true;
}
