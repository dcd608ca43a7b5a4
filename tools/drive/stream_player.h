#pragma once
#include <optional>
#include <string>

#include "livestream/model/levels/live_stream_data_instance.h"

class Container;

// Somebody who knows how a live stream is played, for scripts and for the test of the streams' balance.
namespace StreamPlayer {

enum class Purse { Small, Large };
// The cheapest unlocked items or the dearest, of different shapes as far as they go, without flavour or colour.
LiveStreamPlayerSelected Pack(Container& scene, const LiveStreamDataInstance& stream, Purse purse = Purse::Small);

struct Move {
  std::string Dog;
  std::optional<std::size_t> Cell;  // of the tray; none for a pat
};
// What meets the most active requests, an item counting for more than a pat. None when nothing meets any.
std::optional<Move> BestMove(Container& scene, const LiveStreamDataInstance& stream);
std::optional<Move> MoveFor(Container& scene, const LiveStreamDataInstance& stream, const LiveStreamRequest& request);

}  // namespace StreamPlayer
