/*
 * Invents a player's next action and returns it as script lines, without playing it. NextAction
 * first checks whether the player is stuck outside the game or has nothing to touch, and otherwise
 * draws a weighted action from one table. Actions that need a place search the shown scenes for
 * something that would really receive the touch, preferring what has been touched least. Counts of
 * touches, the server's state and the two counters of being stuck carry over from call to call, so
 * the caller should play the lines it gets, in their order.
 */
#include "tools/drive/random_player.h"

#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/scene/drawing/camera.h"
#include "engine/scene/drawing/display.h"
#include "engine/scene/objects/scene.h"
#include "engine/scene/touch/touch.h"
#include "tools/drive/script.h"

namespace {

std::string At(Vector2 point) { return Format("{0},{1}", {ToInt(point.x), ToInt(point.y)}); }

Rect Screen() { return {0, 0, static_cast<float>(Display::Size().x), static_cast<float>(Display::Size().y)}; }

// A change of scenes counts as outside too, as there is nothing to play meanwhile.
bool IsInTitle() { return Scenes::IsChanging() || Scenes::Find(Program::FirstScene); }

// Climbs from the touched object, itself included, to the first one with a shown component of at
// least one of these kinds. Null comes back for null, or when the root is passed without a match.
template <class... Handlers>
const Object* NearestHandler(const Object* from) {
  for (; from; from = from->Parent())
    for (const auto& component : from->Components())
      if (component->IsShown() && (dynamic_cast<const Handlers*>(component.get()) || ...)) return from;
  return nullptr;
}

// FindTarget chooses by this rule and FindOn checks the hit by it, so both mean the same object
// when they speak of a handler.
const Object* HandlerOf(const Object* touched, bool isDrag) {
  return isDrag ? NearestHandler<IDragHandler>(touched)
                : NearestHandler<IClickHandler, IPressHandler, IHoldHandler>(touched);
}

// An inactive object hides its whole branch. Parents come before their children, and FindTarget
// compares neighbours in this order to group the parts of a handler.
void CollectTouchables(const Object& object, std::vector<const Object*>& found) {
  if (!object.IsActive()) return;
  const auto canBeTouched = [](const auto& component) { return component->GetHooks().touch && component->IsShown(); };
  if (std::ranges::any_of(object.Components(), canBeTouched)) found.push_back(&object);
  for (const Object* child : object.Children()) CollectTouchables(*child, found);
}

}  // namespace

RandomPlayer::Lines RandomPlayer::NextAction() {
  constexpr int32_t Patience = 40;  // actions
  // The counter rises with each failed search, not with each action: a round of the tap and drag
  // below adds two or three while nothing is found. A single success sets it back to 0.
  if (_actionsWithoutTarget > 2 * Patience) throw InvalidOperationError("For minutes there has been nothing to touch");
  for (const Scene* scene : Scenes::All())
    if (!scene->Name().empty()) _scenes.insert(scene->Name());
  // Only an unbroken stay in the title counts, since one call elsewhere starts it again from 0.
  _actionsOutside = IsInTitle() ? _actionsOutside + 1 : 0;
  if (_actionsOutside > Patience) return Recover();
  if (_actionsWithoutTarget > Patience) return {Tap().front(), Drag().front(), "seconds 10"};

  return Choose(AllActions());
}

RandomPlayer::Lines RandomPlayer::NextTouch() {
  // The table's first nine entries, Tap to GoBack. A new entry among them, or another order,
  // changes what this draws from.
  constexpr std::size_t Touches = 9;
  return Choose(AllActions().first(Touches));
}

std::span<const RandomPlayer::Action> RandomPlayer::AllActions() {
  // The weights add up to 1000, so each is a chance in a thousand: a tap comes in 520 of them, a
  // restart in 4. The first nine make up 895.
  static constexpr Action Actions[] = {
      {520, &RandomPlayer::Tap},       {40, &RandomPlayer::TapTwice},  {60, &RandomPlayer::TapAnywhere},
      {20, &RandomPlayer::Hold},       {160, &RandomPlayer::Drag},     {15, &RandomPlayer::Pinch},
      {25, &RandomPlayer::TwoFingers}, {10, &RandomPlayer::Wheel},     {45, &RandomPlayer::GoBack},
      {15, &RandomPlayer::PressKey},   {15, &RandomPlayer::Type},      {35, &RandomPlayer::Wait},
      {12, &RandomPlayer::GoAway},     {15, &RandomPlayer::JumpClock}, {9, &RandomPlayer::SwitchServer},
      {4, &RandomPlayer::Restart}};
  return Actions;
}

RandomPlayer::Lines RandomPlayer::Choose(std::span<const Action> actions) {
  int32_t all = 0;
  for (const Action& action : actions) all += action.Weight;
  auto chosen = actions.begin();
  // Walks through the weights until the drawn number fits into one. 570 leaves 50 after Tap and 10
  // after TapTwice, which is less than 60, so TapAnywhere is played. The number is below the sum,
  // so the walk ends inside the table.
  for (int32_t left = _random.Next(all); left >= chosen->Weight; ++chosen) left -= chosen->Weight;
  // An action may return no lines at all, as SwitchServer does; the frames added below then make
  // up the whole turn.
  Lines lines = (this->*chosen->Play)();

  // Mostly it waits for a window's motion, but faults hide in the first frames.
  lines.push_back(Format("frames {0}", {_random.Next(3) == 0 ? _random.Next(4) : _random.Next(10, 30)}));
  return lines;
}

// The game stays offline for half a minute at least, and a player without a copy of a game can't get in before.
RandomPlayer::Lines RandomPlayer::Recover() {
  // Counting starts again, which gives the game another 40 actions to get past the title before
  // the next restart.
  _actionsOutside = 0;
  Lines lines = {IsInTitle() ? "seconds 36" : "seconds 1", "restart", "enter"};
  // The server has to be back before the wait and the restart, so its line goes in front. While it
  // is off, SwitchServer returns exactly one line, so front() has something to take.
  if (!_isServerOn) lines.insert(lines.begin(), SwitchServer().front());
  return lines;
}

RandomPlayer::Lines RandomPlayer::Finish() {
  Lines lines = IsInTitle() ? Recover() : Lines();
  // Recover has already switched the server on where it was needed, so this replaces nothing but
  // an empty list.
  if (!_isServerOn) lines = SwitchServer();
  lines.emplace_back("goon");
  return lines;
}

std::string RandomPlayer::Summary() const {
  return Format("touched {0} different things in {1}",
                {_touches.size(), Join(std::vector(_scenes.begin(), _scenes.end()), ", ")});
}

// --- actions

RandomPlayer::Lines RandomPlayer::Tap() { return {"tap " + At(Target(Gesture::Tap))}; }

RandomPlayer::Lines RandomPlayer::TapTwice() {
  // The place is drawn once and used twice, so the second tap lands on the same pixel even if
  // something else is there by then.
  const std::string tap = Tap().front();
  return {tap, Format("frames {0}", {_random.Next(20)}), tap};
}

RandomPlayer::Lines RandomPlayer::TapAnywhere() { return {"tap " + At(Anywhere())}; }

RandomPlayer::Lines RandomPlayer::Hold() {
  const std::string at = At(Target(Gesture::Tap));
  return {"press " + at, "seconds 0.7", "release " + at};
}

// Half of them end on something that can be touched: food is dragged to a dog.
RandomPlayer::Lines RandomPlayer::Drag() {
  const Vector2 from = Target(Gesture::Drag);
  const Vector2 to = _random.Next(2) == 0 ? Anywhere() : Target(Gesture::Tap);
  return {Format("drag {0} {1} {2:0.00}", {At(from), At(to), _random.Range(0.05f, 0.5f)})};
}

RandomPlayer::Lines RandomPlayer::Pinch() {
  return {Format("pinch {0} {1} {2}", {At(Anywhere()), _random.Next(600), _random.Next(600)})};
}

RandomPlayer::Lines RandomPlayer::TwoFingers() {
  const std::string first = At(Target(_random.Next(2) == 0 ? Gesture::Tap : Gesture::Drag));
  const std::string moved = _random.Next(2) == 0 ? first : At(Anywhere());
  const std::string second = At(Target(Gesture::Tap));
  // The second finger comes and goes while the first is still down.
  Lines lines = {"press " + first, "move " + moved, "press " + second + " 1", "release " + second + " 1",
                 "release " + moved};
  // In a third of the cases the back key is put in before the last line, and so before the first
  // finger lifts.
  if (_random.Next(3) == 0)
    lines.insert(lines.end() - 1, {"key Escape", "frames 20"});  // its window goes from under it
  return lines;
}

RandomPlayer::Lines RandomPlayer::Wheel() { return {Format("wheel {0}", {_random.Next(-8, 9)})}; }

RandomPlayer::Lines RandomPlayer::GoBack() { return {"key Escape"}; }

RandomPlayer::Lines RandomPlayer::PressKey() {
  constexpr const char* Keys[] = {"Return", "Backspace", "Delete", "Left",   "Right",
                                  "Home",   "End",       "Space",  "Ctrl+A", "Ctrl+V"};
  return {Format("key {0}", {Keys[_random.Next(std::ssize(Keys))]})};
}

RandomPlayer::Lines RandomPlayer::Type() {
  // Among them are a negative number, one too large for 32 bits, an open brace, markup with
  // quotes, text from right to left and a long name.
  constexpr const char* Texts[] = {"Biscuit",
                                   "0",
                                   "-1",
                                   "99999999999",
                                   "{0} {",
                                   "<b>\"'\\&",
                                   "日本の犬 ü كلب 🐕",
                                   "Sir Reginald Wigglesworth the Third of Upper Hollowmere"};
  return {Format("type {0}", {Texts[_random.Next(std::ssize(Texts))]})};
}

RandomPlayer::Lines RandomPlayer::Wait() { return {Format("seconds {0}", {_random.Next(1, 5)})}; }

RandomPlayer::Lines RandomPlayer::GoAway() {
  // Half of the time the clock jumps while the game is in the background, as if the player had
  // been gone for long.
  return {"focus off", _random.Next(2) == 0 ? JumpClock().front() : "frames 5", "focus on"};
}

// From a minute to three days, more often forward.
RandomPlayer::Lines RandomPlayer::JumpClock() {
  // The exponent is drawn evenly, not the time, so short and long jumps are equally common: a
  // share of 0 gives 60 seconds, 0.5 about 66 minutes and 1 three days, which is 60 times 4320
  // seconds.
  const int32_t seconds = ToInt(60 * std::pow(3 * 24 * 60.f, _random.Range(0.f, 1.f)));
  return {Format("clock {0}{1}", {_random.Next(4) == 0 ? "-" : "+", seconds})};
}

RandomPlayer::Lines RandomPlayer::SwitchServer() {
  if (_isServerOn && _random.Next(3) > 0) return {};  // or it would be away half of the time
  // The flag follows the lines that are handed out and doesn't ask the server. If the caller drops
  // this line, the two no longer agree.
  _isServerOn = !_isServerOn;
  return {_isServerOn ? "server on" : "server off"};
}

RandomPlayer::Lines RandomPlayer::Restart() { return {"restart"}; }

// --- where to touch

Vector2 RandomPlayer::Anywhere() {
  const Vector2Int size = Display::Size();
  return {static_cast<float>(_random.Next(size.x)), static_cast<float>(_random.Next(size.y))};
}

Vector2 RandomPlayer::Target(Gesture gesture) {
  const auto target = FindTarget(gesture);
  // Callers get a point in either case; only this counter tells NextAction that the search has
  // failed.
  _actionsWithoutTarget = target ? 0 : _actionsWithoutTarget + 1;
  return target ? *target : Anywhere();
}

// The less often something has been touched, the sooner it is tried; the first that a finger can reach is taken.
std::optional<Vector2> RandomPlayer::FindTarget(Gesture gesture) {
  // Without a main camera a point on the screen can't be turned into one in the world, and FindOn
  // relies on there being one.
  if (!Camera::Main()) return std::nullopt;
  std::vector<const Object*> touchables;
  for (const Scene* scene : Scenes::All())
    for (const Object* root : scene->Roots()) CollectTouchables(*root, touchables);

  struct Candidate {
    const Object *touchable, *handler;
    std::string path;
    double turn;
  };
  std::vector<Candidate> candidates;
  for (const Object* touchable : touchables) {
    const Object* const handler = HandlerOf(touchable, gesture == Gesture::Drag);
    if (!handler) continue;
    if (!candidates.empty() && candidates.back().handler == handler) {  // each handler has one turn, with all its parts
      candidates.push_back({touchable, handler, candidates.back().path, candidates.back().turn});
      continue;
    }
    std::string path = handler->Path();
    const auto known = _touches.find(path);
    // A random delay, stretched by the number of earlier touches. A draw of 0.5 gives 0.69 for
    // something new and 2.77 after three touches. The new one is thus four times as likely to come
    // first of the two, yet nothing is ruled out for good.
    const double turn = -std::log(1 - _random.NextDouble()) * (known == _touches.end() ? 1 : 1 + known->second);
    candidates.push_back({touchable, handler, std::move(path), turn});
  }
  std::ranges::sort(candidates, {}, &Candidate::turn);

  for (const Candidate& candidate : candidates)
    if (const auto point = FindOn(*candidate.touchable, *candidate.handler, gesture)) {
      // Only a handler that a finger can reach is counted, so one that is covered now keeps its
      // early turn for later.
      ++_touches[candidate.path];
      return point;
    }
  return std::nullopt;
}

std::optional<Vector2> RandomPlayer::FindOn(const Object& touchable, const Object& handler, Gesture gesture) {
  const Rect bounds = Script::BoundsOf(touchable), screen = Screen();
  // Only the part on the screen is tried: on a screen 1080 wide, bounds from 1000 to 1200 leave
  // 1000 to 1080. Something wholly outside ends up with low beyond high.
  const Vector2 low{std::max(bounds.x, 0.f), std::max(bounds.y, 0.f)},
      high{std::min(bounds.MaxX(), screen.width), std::min(bounds.MaxY(), screen.height)};
  if (low.x > high.x || low.y > high.y) return std::nullopt;
  constexpr int32_t Tries = 2;
  for (int32_t i = 0; i < Tries; ++i) {
    const Vector2 point{std::round(_random.Range(low.x, high.x)), std::round(_random.Range(low.y, high.y))};
    // Another object may lie on top, so the game's own search tells what a finger would hit there.
    // The handlers are compared and not the objects hit, because another part of the same handler
    // serves as well.
    const Handle<Object> hit = Touches::Find(Camera::Main()->View().ScreenToWorld(point));
    if (HandlerOf(hit.Get(), gesture == Gesture::Drag) == &handler) return point;
  }
  return std::nullopt;
}
