/*
 * Turns the present state of the game into notifications, one kind for each producer. QueueAll
 * goes through the producers in a fixed order and runs those that the player's choices allow. Each
 * works out how many seconds remain until its moment, draws and fills in a text, and passes both
 * to the scheduler, which decides what is really sent. Setup has to run beforehand, since the live
 * stream producer compares against the highest sanctuary level that it collects.
 */
#include "services/model/notifications/notification_producers.h"

#include "app/state/game_local_data.h"
#include "app/state/game_server_data.h"
#include "app/time/time_manager.h"
#include "content/tables/database_manager.h"
#include "content/texts/i_localisation_manager.h"
#include "crafting/model/grocery_manager.h"
#include "crafting/model/kitchen_recipe_manager.h"
#include "crafting/model/workshop_recipe_manager.h"
#include "dogs/model/dog_loyalty_manager.h"
#include "economy/model/donations/donation_coin_manager.h"
#include "quests/model/unlock_manager.h"
#include "services/model/notifications/i_push_notification_scheduler.h"
#include "services/model/notifications/notification_sources.h"
#include "utility/values/random_extensions.h"

namespace {

// The producers compare with <=, so a wait of exactly 90 seconds is dropped and one of 91 is
// queued. Times already past come out negative and fall to the same test.
constexpr int32_t MIN_TIME_BEFORE_NOTFICATION = 90;  // seconds; what comes sooner isn't worth a call
constexpr int32_t Hour = 3'600, Day = 24 * Hour;
constexpr bool SkipNight = true;

namespace Priority {
// These only matter between notifications of the same group, the hour's or the day's. Of two
// equals the one queued first wins, so LiveStream beats Workshop because its producer stands
// earlier in QueueAll.
constexpr float Reminder = 0, Errand = 1, LiveStream = 2, Workshop = 2, Kitchen = 3, Story = 5, NewDog = 10;
}

// The pass can't wait for an answer, and needn't: the rewards are loaded with the scene.
bool BringsNewDog(const DogModel& dog) {
  // The callback holds a share of the flag, so an answer that came after this function has
  // returned would still write to living memory. Until there is an answer the result is false.
  const auto answer = std::make_shared<bool>(false);
  dog.IsAboutToUnlockDog([answer](bool brings) { *answer = brings; });
  return *answer;
}

}  // namespace

NotificationProducers::NotificationProducers(Container& container, IPushNotificationScheduler& scheduler)
    : _container(container),
      _scheduler(scheduler),
      _settings(container.Get<PushNotificationSettings>()),
      _localisation(container.Get<ILocalisationManager>()),
      _gameServerData(container.Get<GameServerData>()) {}

void NotificationProducers::Setup() {
  // Only ever raises _maxLevel, so running Setup again does no harm. Until the levels have arrived
  // it stays 0.
  const auto findHighest = [this](const auto& levels) {
    for (const SanctuaryLevel* level : levels) _maxLevel = std::max(_maxLevel, level->LevelNum);
  };
  _container.Get<DatabaseManager>().SanctuaryLevels.GetAllItemsAsync({*this, findHighest});
}

void NotificationProducers::QueueAll() {
  const GameLocalData& choices = _container.Get<GameLocalData>();
  // The order counts where priorities are equal. Event starts have no choice of the player's
  // behind them, hence the plain true.
  const std::pair<bool, void (NotificationProducers::*)()> producers[] = {
      {choices.AllowGeneralNotifications, &NotificationProducers::QueueDonationsFull},
      {choices.AllowProgressionNotifications, &NotificationProducers::QueueStoryOrNewDog},
      {choices.AllowProgressionNotifications, &NotificationProducers::QueueLiveStreamReady},
      {choices.AllowDogEmptyNotifications, &NotificationProducers::QueueItemsRunOut},
      {choices.AllowCookingAndCraftingNotifications, &NotificationProducers::QueueKitchenFinished},
      {choices.AllowCookingAndCraftingNotifications, &NotificationProducers::QueueWorkshopFinished},
      {choices.AllowGeneralNotifications, &NotificationProducers::QueueFreeItem},
      {true, &NotificationProducers::QueueEventStarts},
      {choices.AllowEventTaskNotifications, &NotificationProducers::QueueEventTasks},
      {choices.AllowGeneralNotifications, &NotificationProducers::QueueReminders},
  };
  for (const auto& [isWanted, produce] : producers) {
    // The try is inside the loop so that an exception ends one producer and not the pass. What
    // that producer had queued before it threw stays queued.
    try {
      if (isWanted) (this->*produce)();
    } catch (const std::exception& error) {
      Log::Error(Format("Unable to queue a notification: {0}", {error.what()}));
    }
  }
}

// --- the producers, in their order

void NotificationProducers::QueueDonationsFull() {
  // The bank answers in minutes: 2.5 become 150 seconds and are queued, 1.5 become 90 and are not.
  const int32_t time = ToInt(_container.Get<DonationCoinManager>().GetOfflineTimeTillFullBankMins() * 60);
  if (time <= MIN_TIME_BEFORE_NOTFICATION) return;
  _scheduler.QueueNotification(time, AnyText(_settings.DonationStrings), Priority::Errand, SkipNight);
}

// If the first level-up in the list brings a new dog, that is the only one announced. Otherwise it
// is announced as a story, and every later one that brings a dog is queued too. With a story in
// 1,200 seconds and a new dog in 3,000, both fall within the hour and the dog's 10 beats the
// story's 5; with the dog in 7,200 they are in different groups and don't compete.
void NotificationProducers::QueueStoryOrNewDog() {
  const auto levelUps = _container.Get<DogLoyaltyManager>().GetDogLevelUpTimes();
  if (levelUps.empty()) return;
  const auto queue = [this](const DogLoyaltyManager::LevelUp& levelUp, const Keys& keys, float priority) {
    _scheduler.QueueNotification(ToInt(levelUp.Seconds), AnyText(keys, NameOf(*levelUp.Dog)), priority, SkipNight);
  };
  if (BringsNewDog(*levelUps[0].Dog)) return queue(levelUps[0], _settings.NewDogStrings, Priority::NewDog);
  queue(levelUps[0], _settings.StoryStrings, Priority::Story);
  // This meets levelUps[0] again, but that one has just been found to bring no dog, so it isn't
  // queued twice.
  for (const auto& levelUp : levelUps)
    if (BringsNewDog(*levelUp.Dog)) queue(levelUp, _settings.NewDogStrings, Priority::NewDog);
}

void NotificationProducers::QueueLiveStreamReady() {
  auto& stream = _container.Get<ILiveStreamNotificationSource>();
  if (!_container.Get<UnlockManager>().IsUnlocked("LIVESTREAM_FUNC", false)) return;
  // At the highest level there is nothing left to reach, so no reminder is queued.
  if (_gameServerData.SanctuaryData.Level == _maxLevel) return;
  if (stream.CalculateTotalPowerLevel() < stream.GetAutoCompleteLevel()) return;
  // The stream is ready already, so the time is a fixed delay. Exactly one hour still counts as
  // the hour's group, unless the night moves it.
  _scheduler.QueueNotification(Hour, AnyText(_settings.LiveStreamReadyStrings), Priority::LiveStream, SkipNight);
}

void NotificationProducers::QueueItemsRunOut() {
  const int32_t time = ToInt(_container.Get<DogLoyaltyManager>().GetTimeTillAllItemsDecayed());
  if (time <= MIN_TIME_BEFORE_NOTFICATION) return;
  _scheduler.QueueNotification(time, AnyText(_settings.LoyaltyEmptyStrings, AnyDogsName()), Priority::Errand,
                               SkipNight);
}

void NotificationProducers::QueueKitchenFinished() {
  QueueFinished(_container.Get<KitchenRecipeManager>(), _settings.KitchenStrings, Priority::Kitchen);
}

void NotificationProducers::QueueWorkshopFinished() {
  QueueFinished(_container.Get<WorkshopRecipeManager>(), _settings.FurnitureStrings, Priority::Workshop);
}

// Announces the end of the whole queue, not of each recipe, and names the last one in it.
void NotificationProducers::QueueFinished(RecipeManager& station, const Keys& keys, float priority) {
  const int32_t time = SecondsUntil(station.GetQueueFinishedTime());
  if (time <= MIN_TIME_BEFORE_NOTFICATION) return;
  const std::vector<const Recipe*> recipes = station.GetQueueRecipes();
  // Must come before back(), which is undefined on an empty vector.
  if (recipes.empty()) return;
  const std::string name = _localisation.GetString(recipes.back()->GetNameID());
  _scheduler.QueueNotification(time, AnyText(keys, name), priority, SkipNight);
}

void NotificationProducers::QueueFreeItem() {
  const int32_t time = SecondsUntil(_gameServerData.ShopData.FreeItemTimer);
  if (time <= MIN_TIME_BEFORE_NOTFICATION || _container.Get<GroceryManager>().AllFreeItemsClaimed()) return;
  _scheduler.QueueNotification(time, AnyText(_settings.StoreStrings), Priority::Errand, SkipNight);
}

void NotificationProducers::QueueEventStarts() {
  auto& events = _container.Get<IEventNotificationSource>();
  // Forced, so an event's start is never dropped in favour of something with a higher priority.
  for (const auto& [startTime, key] : events.GetFutureEventsWithStartNotifications())
    _scheduler.ForceQueueNotification(SecondsUntil(startTime), _localisation.GetString(key), SkipNight);
}

// What waits for the player already has been told of.
void NotificationProducers::QueueEventTasks() {
  auto& events = _container.Get<IEventNotificationSource>();
  // The names are bound to the fields of NotificationData by position, so reordering or adding
  // fields there breaks this line.
  for (const auto& [time, message, skipNight] : events.GetNextNotificationsForRunningEvents())
    if (time > 0) _scheduler.ForceQueueNotification(time, message, skipNight);
}

void NotificationProducers::QueueReminders() {
  // The exchange reads the flag and sets it in one step, so the half-hour message, at 1,800
  // seconds, is queued only in the first pass that gets here.
  if (!std::exchange(_gameServerData.GameplayData.FirstNotificationPosted, true))
    _scheduler.ForceQueueNotification(Hour / 2, _localisation.GetString("NOTIFICATION_TIMER_30_MINS_TEXT"), SkipNight);
  // With the lowest priority, this gives way to any other candidate in the day's group. If the
  // player leaves at 01:00, though, the night moves it to 07:00 of the next day, 108,000 seconds
  // away, and being more than a day off it is sent without competing.
  _scheduler.QueueNotification(Day, AnyText(_settings.OneDayStrings, AnyDogsName()), Priority::Reminder, SkipNight);
  _scheduler.ForceQueueNotification(7 * Day, AnyText(_settings.SevenDayStrings, AnyDogsName()), SkipNight);
}

// --- times and words

int32_t NotificationProducers::SecondsUntil(DateTime time) const {
  // Negative when the time has passed. Only the difference leaves this function, so it doesn't
  // matter that the device later counts from a clock of its own.
  return ToInt((time - _container.Get<TimeManager>().GetTime()).TotalSeconds());
}

std::string NotificationProducers::AnyText(const Keys& keys, const std::string& name) const {
  // Nothing can be drawn from an empty list, so the text is empty then.
  if (keys.empty()) return {};
  return Format(_localisation.GetString(RandomExtensions::NextItem(Random::Looks(), keys)), {name});
}

std::string NotificationProducers::NameOf(const DogModel& dog) const {
  return _localisation.GetString(dog.Description->ID);
}

std::string NotificationProducers::AnyDogsName() const {
  const DogsList& dogs = _gameServerData.DogData.ActiveDogs;
  // Guards the draw and the index below. QueueAll catches this, so without dogs the producers that
  // need a name stop here and leave an error in the log.
  if (dogs.Count() == 0) throw InvalidOperationError("There is no dog to name");
  return NameOf(*dogs[Random::Looks().Next(dogs.Count())]);
}
