/*
 * Draws a stream's whole list of requests before play, from one seed. GenerateRequests takes the
 * config's request threads in turn on each pass, and GenerateRequest fills one request at a time.
 * They share a single Random, so the order of the draws is part of the result: a draw added,
 * dropped or moved changes what later requests get from the same seed.
 */
#include "livestream/model/levels/live_stream_request_generator.h"

#include <algorithm>
#include <cmath>

#include "livestream/model/levels/live_stream_draws.h"

namespace {

// Leaves the dog or the action to the player, or neither, but never both.
void Loosen(LiveStreamRequest& request, const LiveStreamLevelConfig& config, Random& random) {
  bool isAnyDog = random.NextDouble() < config.AnyDogChance;
  const bool isAnyAction = random.NextDouble() < config.AnyActionChance;
  // When both come up, a second draw decides which one stays open, so a request keeps at least a
  // dog or an action.
  if (isAnyDog && isAnyAction) isAnyDog = random.NextDouble() >= 0.5;
  if (isAnyDog)
    request.TargetDog = LiveStreamRequest::AnyDog;
  else if (isAnyAction)
    request.ActionType = LiveStreamActionType::Any;
  request.Complexity = isAnyDog || isAnyAction ? 1 : 2;
}

void ExpectFavorites(LiveStreamRequest& request, const RequestStream& thread, Random& random) {
  // With limits of 1 and 3, a draw of 0.7 gives floor(1.4) = 1 more, so the count is 2.
  const double more = std::floor(random.NextDouble() * (thread.MaxComplexity - thread.MinComplexity));
  const int32_t count = thread.MinComplexity + static_cast<int32_t>(more);
  if (count < 1 || !request.Character) return;
  const PropertyDictionary& favorites = request.Character->TypeToPropDict(request.ActionType);
  std::vector<std::size_t> candidates;
  for (std::size_t i = 0; i < favorites.Count(); ++i)
    if (std::ranges::count(thread.validProperties, favorites.Keys()[i]) > 0) candidates.push_back(i);
  // Ends early when the viewer has fewer usable favourites than the count, and Complexity then
  // grows only by those that were set.
  for (int32_t i = 0; i < count && !candidates.empty(); ++i) {
    const std::size_t favorite = LiveStreamDraws::TakeOut(random, candidates);
    request.ExpectedProperties.Set(favorites.Keys()[favorite], favorites.Values()[favorite]);
    ++request.Complexity;
  }
}

}  // namespace

LiveStreamRequestSet LiveStreamRequestGenerator::GenerateRequests(const LiveStreamLevelConfig& config,
                                                                  const LiveStreamGeneratedLevel& level,
                                                                  int32_t seed) const {
  Random random(seed);
  LiveStreamRequestSet set;
  // Ten passes over two threads make 20 requests, with the threads alternating.
  for (int32_t pass = 0; pass < config.TotalRequests; ++pass)
    for (const RequestStream& thread : config.RequestThreads)
      set.Requests.push_back(std::make_shared<LiveStreamRequest>(GenerateRequest(thread, config, level, random)));
  return set;
}

LiveStreamRequest LiveStreamRequestGenerator::GenerateRequest(const RequestStream& thread,
                                                              const LiveStreamLevelConfig& config,
                                                              const LiveStreamGeneratedLevel& level,
                                                              Random& random) const {
  LiveStreamRequest request{.Duration = thread.RequestTime};
  request.ActionType = LiveStreamDraws::Pick(random, config.Actions, LiveStreamActionType::Pat);  // needs no slot
  request.Character = LiveStreamDraws::Pick(random, level.SelectedCharacters);
  request.TargetDog = LiveStreamDraws::IndexBelow(random, level.SelectedDogs.size());
  // Has to precede ExpectFavorites, which looks up favourites by the loosened action and adds to
  // the Complexity that is set here.
  Loosen(request, config, random);
  request.DelayToNext =
      std::lerp(thread.MinTimeBetweenRequests, thread.MaxTimeBetweenRequests, static_cast<float>(random.NextDouble()));
  ExpectFavorites(request, thread, random);
  return request;
}
