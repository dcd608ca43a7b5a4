/*
 * Takes the game into a livestream and plays it by script lines. Enter chooses a level, packs its
 * food and toys, stocks the inventory and waits for the studio; after that, Describe and Grant
 * read the running stream out of the scene's container. Grant leaves the choice of a move to
 * StreamPlayer and carries it out as lines of the same script, so it passes through the game's
 * touches and not past them. A stream has to be entered before its wishes are read or met.
 */
#include "app/startup/startable_manager.h"
#include "app/state/game_server_data.h"
#include "dogs/controller/life/dog_list_controller.h"
#include "dogs/view/interfaces/i_dog_view_interact.h"
#include "economy/model/inventory_manager.h"
#include "engine/core/data/enums.h"
#include "engine/core/log/errors.h"
#include "engine/scene/objects/scene.h"
#include "livestream/model/live_stream_executor.h"
#include "livestream/model/live_stream_level_manager.h"
#include "livestream/model/live_stream_manager.h"
#include "tools/drive/script.h"
#include "tools/drive/stream_player.h"
#include "world/view/interfaces/i_camera_dragger.h"

namespace {

Container& Services() { return Scenes::Current().GetContainer(); }

constexpr char Tray[] = "DogInventoryUI/Stage/MainPanel/Page/List/Viewport/Content";

// The condition is asked before the first frame, so nothing runs where it already holds. The limit
// counts the script's seconds, not real ones: with a step of 0.02 s it gives up after about 1500
// frames, however fast they run.
void RunUntil(Script& script, const std::function<bool()>& isThere) {
  constexpr double Longest = 30;
  for (double passed = 0; !isThere(); passed += script.Step()) {
    if (passed > Longest) throw InvalidOperationError("It didn't come");
    script.RunFrame();
  }
}

bool IsInStudio() {
  // The order matters: the container is left alone while scenes change, and Find only asks whether
  // there is an executor, where Get would count on one.
  return !Scenes::IsChanging() && Services().Find<LiveStreamExecutor>() &&
         Services().Get<StartableManager>().IsGameStarted();
}

void Enter(Script& script, const std::string& which) {
  auto& levels = Services().Get<LiveStreamLevelManager>();
  // Small streams count from 0, and at() throws for a number past the last one.
  const LiveStreamRef stream =
      which == "boss" ? levels.GetAvailableBossLevel() : levels.GetAvailableGrindLevels().at(ParseInt(which).value());
  if (!stream) throw InvalidOperationError("This level has no boss");
  // The choice must be stored first: the loop below reads it to know what to buy, and EnterStream
  // is given the same stream.
  stream->Selected = StreamPlayer::Pack(Services(), *stream);
  // Each slot brings the full quantity for its kind. With 3 items per food slot, the same food in
  // two slots is added twice, 6 in all.
  for (const auto& [slots, quantity] :
       {std::pair(stream->Selected->SelectedFood, stream->Config.ItemsRequiredPerFoodSlot),
        std::pair(stream->Selected->SelectedToys, stream->Config.ItemsRequiredPerToySlot)})
    for (const InventoryItem& item : slots) Services().Get<InventoryManager>().AddItem(item.WithQuantity(quantity));
  Services().Get<LiveStreamManager>().EnterStream(stream);
  RunUntil(script, IsInStudio);
}

std::string Describe() {
  const auto& executor = Services().Get<LiveStreamExecutor>();
  // This dereferences the running stream, so one must have been entered.
  const LiveStreamDataInstance& stream = *Services().Get<LiveStreamManager>().LiveStreamInstance();
  std::string text = Format("{0} score {1:0.#} of {2} time {3:0.0}",
                            {stream.ToString(), executor.Score(), stream.Config.GoalScore(), executor.TimeRemaining()});
  for (const LiveStreamRequestRef& active : executor.ActiveRequests()) {
    const LiveStreamRequest& request = *active->Request;
    // A negative index stands for a wish that any dog can meet; others count into the stream's
    // relevant dogs.
    text += "\n" + NameOf(request.ActionType) + " " +
            (request.TargetDog < 0 ? "any" : stream.GetRelevantDogs()[request.TargetDog]);
    for (const std::string& value : request.ExpectedProperties.Values()) text += " " + value;
  }
  return text;
}

void Offer(Script& script, std::size_t cell, const std::string& dogID) {
  const auto& cells = Script::FindShown(Tray).Children();
  // Both ends are measured once, before the press, so the path stays straight even if the dog
  // moves during the drag.
  const Vector2 from = Script::PlaceOf(*cells.at(cell));
  const Vector2 to = Services().Get<ICameraDragger>().WorldToScreenPosition(
      Services().Get<DogListController>().GetDogController(dogID)->DogViewInteract()->GetInteractPos());
  // A point on the way, in whole pixels. From 100,600 to 300,200 a share of 0.2 gives 140,520.
  const auto at = [&](float share) {
    const Vector2 point = Lerp(from, to, share);
    return Format("{0},{1}", {RoundToInt(point.x), RoundToInt(point.y)});
  };
  script.Do("press " + at(0));
  // Each of these lines runs a frame of its own, so the whole drag lasts seven. The last move
  // already reaches the dog, and the release happens where the finger is.
  for (const float share : {0.2f, 0.4f, 0.6f, 0.8f, 1.f}) script.Do("move " + at(share));
  script.Do("release " + at(1));
}

std::string Grant(Script& script) {
  const LiveStreamDataInstance& stream = *Services().Get<LiveStreamManager>().LiveStreamInstance();
  // A move with a cell is an item to drag out of the tray; one without is a rub, which needs no
  // tray. The answer "none" can therefore also mean that it is too early, and a later try may
  // succeed.
  const auto move = StreamPlayer::BestMove(Services(), stream);
  if (!move || (move->Cell && !Scenes::FindObject(Tray))) return "none";  // the tray comes a moment after the wishes
  if (move->Cell)
    Offer(script, *move->Cell, move->Dog);
  else
    script.Do("pet " + move->Dog + " 0.6");
  return "ok";
}

void AddStreamLines(Script& script) {
  script.Add("stream", "boss|N", "to the studio with the boss or the Nth small stream, and with what it takes",
             [&script](const Words& words) { Enter(script, words[0]); });
  script.Add("onair", "", "plays on until a stream runs and its tray has come", [&script](const Words&) {
    // Started is asked only after IsInStudio has found the executor.
    RunUntil(script, [] { return IsInStudio() && Services().Get<LiveStreamExecutor>().Started(); });
    script.RunSeconds(0.8);
  });
  script.Add("wishes", "", "the stream's score and time, and its active requests",
             [](const Words&) { return Describe(); });
  script.Add("offer", "N DOG", "drags the Nth item of a stream's tray to a dog",
             [&script](const Words& words) { Offer(script, words.Int(0), words[1]); });
  script.Add("grant", "", "the drag or rub that meets the most requests, or \"none\"",
             [&script](const Words&) { return Grant(script); });
}

// Nothing here calls AddStreamLines by name. This object hands it to Script when it is
// constructed, as the program starts.
const Script::Lines streamLines(AddStreamLines);

}  // namespace
