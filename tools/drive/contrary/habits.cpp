/*
 * Plays at whim, by touches: each habit is a free function that takes a Moment, and the table at
 * the end pairs it with a name for Habit::All to hand out. The functions draw their numbers from
 * Moment.Chance, tap and wait through Moment.Here, and send raw gesture lines to Moment.Screen. A
 * tap that finds no button usually ends the habit quietly, so a habit may do nothing at all.
 * Repeating habits ask IsPlayable() before each round, since a deed can set off a story that takes
 * the game out of the player's hands.
 */
#include "tools/drive/contrary/habits.h"

#include "content/rows/items/dog_item.h"
#include "crafting/model/grocery_manager.h"
#include "dogs/controller/life/dog_controller.h"
#include "engine/core/data/text.h"
#include "engine/core/values/random.h"
#include "engine/scene/drawing/camera.h"
#include "engine/scene/drawing/display.h"
#include "tools/drive/keeper/activities/baking.h"
#include "tools/drive/keeper/activities/building.h"
#include "tools/drive/keeper/activities/letters.h"
#include "tools/drive/keeper/activities/shopping.h"
#include "tools/drive/random_player.h"
#include "tools/drive/script.h"
#include "tutorial/view/overlay/guidance_view.h"

using namespace Sight;
using Moment = Habit::Moment;

namespace {

// The choices must not be empty, as no index would be valid; callers check that first. The result
// refers into the choices, so with a passing list it has to be used within the same expression.
template <class Choices>
const auto& Any(const Moment& moment, const Choices& choices) {
  return choices[moment.Chance.Next(static_cast<int32_t>(std::size(choices)))];
}

// The bound itself is never drawn, which Any relies on too: 30 percent means a draw of 0 to 29 out
// of 0 to 99.
bool HappensIn(const Moment& moment, int32_t percent) { return moment.Chance.Next(100) < percent; }

// --- dogs

void CareForDog(const Moment& moment, int32_t most, void (*care)(Visit& visit, const DogController& dog)) {
  // With most = 8 the draw is from 1 to 8 rounds. Each round asks for the dogs afresh and picks
  // one anew, so the care spreads over them and a list that has become empty ends it.
  for (int32_t times = moment.Chance.Next(1, most + 1); times > 0 && IsPlayable() && !Dogs().empty(); --times) {
    care(moment.Here, *Any(moment, Dogs()));
    moment.Here.Pause();
  }
}

void Feed(const Moment& moment) {
  // The lambda can't capture anything, because CareForDog takes a plain function pointer. True
  // asks for treats, false for toys.
  CareForDog(moment, 8, [](Visit& visit, auto& dog) { visit.Guided.Give(dog, true); });
}
void Play(const Moment& moment) {
  CareForDog(moment, 4, [](Visit& visit, auto& dog) { visit.Guided.Give(dog, false); });
}
void Stroke(const Moment& moment) {
  CareForDog(moment, 6, [](Visit& visit, auto& dog) { visit.Guided.Stroke(dog); });
}

// --- the house

// All that there is, as it comes. The list stays open, or is closed by its own button or by that of another drawer.
void Decorate(const Moment& moment) {
  Visit& visit = moment.Here;
  // The list may still be open from an earlier time, and then its button would close it, so it is
  // tapped only when no list shows.
  if (Finger::FindShown("FurnitureListUI/Stage").empty() && !visit.Tap("DecorateButton")) return;
  for (const std::string& piece : Decorating::PiecesInStore()) {
    if (!IsPlayable()) return;
    visit.Say("place " + piece);
    Decorating(visit).Place(piece);
    visit.Pause();
  }
  // Two draws: in half of the cases the list stays open, and in a quarter each it is closed by one
  // of the two buttons.
  if (HappensIn(moment, 50)) visit.Tap(HappensIn(moment, 50) ? "DecorateButton" : "ToyButton");
}

void Paper(const Moment& moment) { Papering(moment.Here).Do(); }

void Hurry(const Moment& moment, const std::string& machine) {
  Visit& visit = moment.Here;
  // The order of the tests matters: half the time nothing is touched, and after a successful tap
  // half of those cases stop with the window left open. So the machine is reached in at most a
  // quarter of the calls.
  if (HappensIn(moment, 50) || !visit.Tap("HurryItemButton") || HappensIn(moment, 50)) return;
  if (visit.CloseWindows()) visit.Tap(machine);  // which gives out what is done
}

void Build(const Moment& moment) {
  if (Building(moment.Here).BuildCheapest(Visit::Coins())) Hurry(moment, "ZoneView/OPEN_WORKSHOP");
}

void Bake(const Moment& moment) {
  const auto recipes = Baking::OwnRecipes();
  if (recipes.empty()) return;
  // Draws 1 to 3 for the second argument, as the upper bound is left out.
  Baking(moment.Here).Bake(*Any(moment, recipes), moment.Chance.Next(1, 4));
  Hurry(moment, "ZoneView/OPEN_KITCHEN");
}

// --- the village

void Spend(const Moment& moment) {
  constexpr int32_t Most = 25;
  for (int32_t kinds = moment.Chance.Next(1, 4); kinds > 0 && IsPlayable(); --kinds) {
    // Asked for in each round, since what was bought before may have changed the choice.
    const auto& shelves = Find<GroceryManager>()->GetUnlockedDogItems();
    if (shelves.empty()) return;
    const DogItem& item = *Any(moment, shelves);
    // A free item would divide by zero below. The amount is what the purse allows, up to 25: 100
    // coins buy 3 at a price of 30, and 25 rather than 50 at a price of 2.
    if (item.DefaultCostSC > 0)
      Shopping(moment.Here).Buy({{item.ID, std::min(Most, Visit::Coins() / item.DefaultCostSC)}});
  }
}

void AnswerLetters(const Moment& moment) { Letters(moment.Here).Do(); }

// The first slots that it sees, in an order of its own.
void GoOnAir(const Moment& moment) {
  Visit& visit = moment.Here;
  if (!visit.Tap("LiveStreamButton") || !visit.Tap(HappensIn(moment, 50) ? "BossCard/Go" : "GrindCard/Tea")) return;
  std::vector<std::string> rows = {"Toys", "Treats"};
  if (HappensIn(moment, 30)) std::swap(rows[0], rows[1]);
  for (const std::string& row : rows)
    for (int32_t slot = 0; !Finger::FindShown(Format("{0}/Row/Slot{1}", {row, slot})).empty(); ++slot) {
      // Slots are counted from 0 until one isn't shown, so with Slot0 to Slot2 the loop ends at 3.
      // Any tap that fails gives up the whole habit, without going on air.
      if (!visit.Tap(Format("{0}/Row/Slot{1}", {row, slot}))) return;
      const auto shelves = Finger::FindShown("Picker/List/Viewport/Content");
      if (shelves.empty() || shelves.front()->Children().empty()) return;
      if (!visit.Tap(shelves.front()->Children().front())) return;
    }
  visit.Hand.TapIfReachable("StartButton");
}

// --- windows

void OpenWindows(const Moment& moment) {
  constexpr const char* Doors[] = {
      "DecorateButton",        "ToyButton",      "FoodButton", "ShopButton",  "ComputerButton", "ProfileButton",
      "LiveStreamButton",      "WoofBookButton", "NewsButton", "ShelfButton", "MilestoneHUD",   "ZoneView/OPEN_KITCHEN",
      "ZoneView/OPEN_WORKSHOP"};
  for (int32_t windows = moment.Chance.Next(1, 5); windows > 0 && IsPlayable(); --windows) {
    // In the other cases the next door is tried with the earlier windows still open, which is how
    // they come to lie on top of each other.
    if (HappensIn(moment, 30)) moment.Here.CloseWindows();
    moment.Here.Tap(Any(moment, Doors), moment.Chance.Next(1, 6));
  }
}

void TakePhotos(const Moment& moment) {
  if (!moment.Here.Tap("SnapshotButton")) return;
  // Three times in ten no picture is taken. The result is closed only if there was one, while the
  // camera itself is closed either way.
  if (HappensIn(moment, 70) && moment.Here.Tap("FrameSnapshotButton", 3)) moment.Here.Tap("ResultCloseButton");
  moment.Here.Tap("SafeArea/CloseButton");
}

// The settings are left alone: there a few taps end the game for good.
void TouchOften(const Moment& moment, const std::function<RandomPlayer::Lines()>& next) {
  for (int32_t touches = moment.Chance.Next(1, 12); touches > 0 && IsPlayable(); --touches) {
    // Looked for before every touch, because the touch before it may have opened the settings. The
    // cast drops what CloseWindows returns.
    if (Scenes::Find("SettingsUI")) return static_cast<void>(moment.Here.CloseWindows());
    for (const std::string& line : next()) {
      moment.Here.Say(line);
      moment.Screen.Do(line);
    }
  }
}

void TapAbout(const Moment& moment) {
  // The seed comes from Chance, so the same Chance leads to the same touches.
  RandomPlayer fingers(moment.Chance.Next());
  TouchOften(moment, [&] { return fingers.NextTouch(); });
}

// --- a finger that moves

std::string Anywhere(const Moment& moment) {
  const Vector2Int size = Display::Size();
  return Format("{0},{1}", {moment.Chance.Next(size.x), moment.Chance.Next(size.y)});
}

// The same gesture again and again, on what the hand points at or on whatever lies there.
void Repeat(const Moment& moment, const std::function<std::string(const std::string& place)>& gesture) {
  if (HappensIn(moment, 30)) OpenWindows(moment);
  // Drawn once for the whole series, while the hand is looked up again for every gesture, since it
  // can move or vanish in between.
  const bool isOnTarget = HappensIn(moment, 50);
  TouchOften(moment, [&] {
    const Handle<Object> guidance = Scenes::FindObject("Guidance");
    const auto hand = guidance ? guidance->GetInChildren<GuidanceView>() : nullptr;
    // This place stands whenever the hand is missing, points at nothing or is off the screen.
    std::string place = Anywhere(moment);
    if (isOnTarget && hand && hand->PointedAt() && Finger::IsOnScreen(hand->Fingertip())) {
      const Vector2 tip = Camera::Main()->View().WorldToScreen(hand->Fingertip());
      place = Format("{0:0},{1:0}", {tip.x, tip.y});
    }
    // Braces are evaluated from left to right, so the gesture takes its random numbers before the
    // pause of 0 to 29 frames does.
    return RandomPlayer::Lines{gesture(place), Format("frames {0}", {moment.Chance.Next(30)})};
  });
}

void Swipe(const Moment& moment) {
  Repeat(moment, [&](const std::string& place) {
    return Format("drag {0} {1} {2:0.00}", {place, Anywhere(moment), moment.Chance.Range(0.05f, 0.5f)});
  });
}
void Hold(const Moment& moment) {
  Repeat(moment, [&](const std::string& place) {
    // Start and end are the same place, so the finger stays where it is for the time given.
    return Format("drag {0} {0} {1:0.00}", {place, moment.Chance.Range(0.5f, 3.f)});
  });
}
void Zoom(const Moment& moment) {
  Repeat(moment, [&](const std::string& place) {
    return Format("pinch {0} {1} {2}", {place, moment.Chance.Next(600), moment.Chance.Next(600)});
  });
}

// A treat or toy, beside a dog.
void Drop(const Moment& moment) {
  constexpr float Reach = 400;
  Visit& visit = moment.Here;
  if (Dogs().empty()) return;
  const DogController& dog = *Any(moment, Dogs());
  // The way to the dog comes first, while no list is open yet; the item is carried to where the
  // dog is seen.
  if (!visit.GoTo(dog) || !visit.Tap(HappensIn(moment, 50) ? "FoodButton" : "ToyButton")) return;
  const auto shelves = Finger::FindShown("DogInventoryUI/Stage/MainPanel/Page/List/Viewport/Content");
  if (shelves.empty() || shelves.front()->Children().empty()) return;
  const Object& item = *Any(moment, shelves.front()->Children());
  // An entry further down the list may be out of sight, and a finger put there would take hold of
  // something else.
  if (!Finger::Reaches(item)) return;
  visit.Say("drop something beside " + dog.ID());
  // Each axis is drawn by itself, so the farthest corner is about 566 away rather than 400.
  const Vector2 aside{moment.Chance.Range(-Reach, Reach), moment.Chance.Range(-Reach, Reach)};
  visit.Hand.Carry(Finger::PlaceOf(item), BodyOf(dog) + aside);
}

// --- time

void Dawdle(const Moment& moment) { moment.Here.Pause(moment.Chance.Next(10, 60)); }

// Only leaves a mark on the visit; stopping is up to whoever runs it.
void Leave(const Moment& moment) { moment.Here.IsLeaving = true; }

// A new habit needs a row here to be found. Whoever picks by a drawn index gets other habits from
// the same seed once rows are added or moved.
const Habit Habits[] = {{"feeds", Feed},
                        {"plays", Play},
                        {"strokes", Stroke},
                        {"decorates", Decorate},
                        {"papers", Paper},
                        {"builds", Build},
                        {"bakes", Bake},
                        {"spends", Spend},
                        {"answers letters", AnswerLetters},
                        {"goes on air", GoOnAir},
                        {"opens windows", OpenWindows},
                        {"takes photos", TakePhotos},
                        {"taps about", TapAbout},
                        {"swipes", Swipe},
                        {"holds things", Hold},
                        {"zooms", Zoom},
                        {"drops things", Drop},
                        {"dawdles", Dawdle},
                        {"leaves", Leave}};

}  // namespace

std::span<const Habit> Habit::All() { return Habits; }
