/*
 * Turns lines of text into actions on a running game. Do splits a line into words, finds the entry
 * for the first one and runs it with the rest; entries come from functions gathered through Lines
 * and from the constructor. Their code moves the game on with RunFrame and finds objects with
 * FindShown and PlaceOf. Exceptions that the game logs are sorted as they arrive, but surface only
 * when CheckExceptions is called.
 */
#include "tools/drive/script.h"

#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"
#include "engine/core/run/frame.h"
#include "engine/core/values/date_time.h"
#include "engine/motion/skeleton_view.h"
#include "engine/outside/device.h"
#include "engine/scene/drawing/camera.h"
#include "engine/scene/drawing/display.h"
#include "engine/scene/drawing/sprite_view.h"
#include "engine/scene/layout/rect_transform.h"
#include "engine/scene/objects/scene.h"
#include "engine/scene/touch/touch_box.h"

namespace {

// A static inside the function exists from the first call on. Lines objects at namespace scope in
// other files register during static initialization, whose order across files isn't fixed, so a
// plain global might not be constructed yet.
std::vector<void (*)(Script&)>& AllLines() {
  static std::vector<void (*)(Script&)> all;
  return all;
}

Rect LocalBounds(const Object& object) {
  if (const Handle<TouchBox> box = object.Get<TouchBox>()) return box->Area;
  if (const Handle<SpriteView> sprite = object.Get<SpriteView>()) return sprite->LocalBounds();
  const Handle<SkeletonView> figure = object.Get<SkeletonView>();
  const auto outline = figure && figure->GetSkeleton() ? figure->GetSkeleton()->HitPolygon() : std::vector<Vector2>();
  // std::ranges::minmax needs at least one element, so an empty outline has to leave before it.
  if (outline.empty()) return {-100, -100, 200, 200};  // somewhere around its place
  const auto [left, right] = std::ranges::minmax(outline, {}, &Vector2::x);
  const auto [bottom, top] = std::ranges::minmax(outline, {}, &Vector2::y);
  return {left.x, bottom.y, right.x - left.x, top.y - bottom.y};
}

// Searches depth first, trying the path from each object before going to its children. A hidden
// object ends its whole branch, while a hidden match doesn't end the search: a shown one may
// follow deeper down.
Handle<Object> FindShownBelow(const Object& object, const std::string& path) {
  if (!object.IsActive()) return nullptr;
  if (const Handle<Object> found = object.Find(path); found && found->IsActive()) return found;
  for (const Object* child : object.Children())
    if (const Handle<Object> found = FindShownBelow(*child, path)) return found;
  return nullptr;
}

}  // namespace

// Infinity and NaN are refused like text that doesn't parse. A missing word throws from at().
double Words::Number(std::size_t index) const {
  const auto number = ParseDouble(at(index));
  if (!number || !std::isfinite(*number)) throw InvalidOperationError(at(index) + " is no number");
  return *number;
}

int32_t Words::Int(std::size_t index) const {
  const auto number = ParseInt(at(index));
  if (!number) throw InvalidOperationError(at(index) + " is no whole number");
  return *number;
}

bool Words::IsOn(std::size_t index) const {
  if (at(index) != "on" && at(index) != "off") throw InvalidOperationError(at(index) + " is neither on nor off");
  return at(index) == "on";
}

std::string Words::From(std::size_t index) const {
  return Join(std::vector(begin() + static_cast<std::ptrdiff_t>(std::min(index, size())), end()), " ");
}

// --- lines

Script::Lines::Lines(void (*add)(Script&)) { AllLines().push_back(add); }

Script::Script(Program& program) : _program(program) {
  Device::Current().Browser = [](const std::string& address) { Log::Plain("The browser would show " + address); };
  for (const auto add : AllLines()) add(*this);
  Add("help", "", "these lines", [this](const Words&) { return Help(); });
  // Asking for the same text again sets its flag back to false, so it has to come once more.
  Add("expect", "TEXT", "the game is to log an exception with this text; any other fails the script",
      [this](const Words& words) { _expected[words.From(0)] = false; });
  Log::OnLine.Add(*this, [this](const LogLine& line) {
    if (line.level == LogLevel::Exception) HandleException(line.text);
  });
}

void Script::AddLine(const std::string& name, Line line) {
  if (!_lines.emplace(name, std::move(line)).second) throw InvalidOperationError("There are two lines " + name);
}

std::string Script::Help() const {
  std::vector<std::string> help;
  for (const auto& [name, line] : _lines) help.push_back(std::string(Trim(name + " " + line.words)) + ": " + line.help);
  return Join(help, "\n");
}

std::string Script::Do(const std::string& line) {
  Words words{Split(Trim(line), " ", false)};
  if (words.empty() || words[0].starts_with('#')) return "";
  const auto found = _lines.find(words[0]);
  if (found == _lines.end()) throw InvalidOperationError("There is no such line; try help");
  words.erase(words.begin());
  // Words of the description that don't start with '[' are required: "DOG [FOOD]" makes 1, so
  // "feed" throws and "feed rex" runs. An optional part has to be a single word, as in "[A B]" the
  // "B]" would count as required. Surplus words are passed on.
  const auto least = std::ranges::count_if(Split(found->second.words, " ", false),
                                           [](const std::string& word) { return word[0] != '['; });
  if (std::ssize(words) < least)
    throw InvalidOperationError("It is written: " + found->first + " " + found->second.words);
  return found->second.run(words);
}

// --- exceptions of the game

void Script::HandleException(const std::string& text) {
  // The loop goes on after a match, so one text can fulfil several expectations. An entry stays
  // after it has come and covers later exceptions too. The verdict falls on arrival, so `expect`
  // has to run before the exception.
  bool isExpected = false;
  for (auto& [part, hasCome] : _expected)
    if (text.find(part) != std::string::npos) isExpected = hasCome = true;
  if (!isExpected) _unexpected.push_back(text);
}

void Script::CheckExceptions(bool isEnd) {
  // The exchange empties the list, so the next check doesn't throw for the same exceptions again;
  // only the first of them is named.
  if (!_unexpected.empty())
    throw InvalidOperationError("The game has logged an exception: " + std::exchange(_unexpected, {}).front());
  for (const auto& [part, hasCome] : _expected)
    if (isEnd && !hasCome) throw InvalidOperationError("The expected exception hasn't come: " + part);
}

// --- for lines to work with

void Script::RunFrame() {
  // The date moves before the program runs, so the frame already sees the new time.
  DateTime::SetUtcNow(DateTime::UtcNow() + TimeSpan::FromSeconds(_step));
  _program.RunFrame(_step);
  constexpr uint64_t Seldom = 7;  // so that long runs reach the drawing code, at any point of a motion
  if (++_frames % Seldom == 0) Frame::Guard(Display::Rehearse);
}

// Runs whole frames, so it can overshoot: 0.05 seconds with a step of 0.02 take 3 frames. It stops
// early once the program is over.
void Script::RunSeconds(double seconds) {
  for (double passed = 0; passed < seconds && !_program.IsOver(); passed += _step) RunFrame();
}

// A path leads from a root, or is the end of that of a shown object: "BuyButton/Cost".
Object& Script::FindShown(const std::string& path) {
  // The path from a root goes first, and the scenes are searched only when that finds nothing. So
  // a hidden object at the exact path throws, even if a shown one elsewhere ends in the same path.
  Handle<Object> object = Scenes::FindObject(path);
  for (const Scene* scene : Scenes::All())
    for (const Object* root : scene->Roots())
      if (!object) object = FindShownBelow(*root, path);
  if (!object) throw InvalidOperationError("There is no " + path);
  if (!object->IsActive()) throw InvalidOperationError(path + " is hidden");
  return *object;
}

Rect Script::BoundsOf(const Object& object) {
  // The conversion may swap which corner is the lower one, so the minimum and the absolute
  // difference keep the size from going negative.
  const auto onScreen = [](Vector2 one, Vector2 other) {
    const CameraView& view = Camera::Main()->View();
    const Vector2 a = view.WorldToScreen(one), b = view.WorldToScreen(other);
    return Rect{std::min(a.x, b.x), std::min(a.y, b.y), std::abs(a.x - b.x), std::abs(a.y - b.y)};
  };
  if (const RectTransform* rect = object.GetRect()) {
    const Rect bounds = rect->WorldBounds();
    return onScreen({bounds.x, bounds.y}, {bounds.MaxX(), bounds.MaxY()});
  }
  const Rect local = LocalBounds(object);
  return onScreen(object.ToWorld({local.x, local.y}), object.ToWorld({local.MaxX(), local.MaxY()}));
}

Vector2 Script::PlaceOf(const std::string& pathOrPoint) {
  // "120,45.5" is taken as a point as it stands; a text with a comma but without two numbers is
  // still looked up as a path.
  const auto numbers = Split(pathOrPoint, ",");
  if (numbers.size() == 2 && ParseDouble(numbers[0]) && ParseDouble(numbers[1]))
    return {static_cast<float>(*ParseDouble(numbers[0])), static_cast<float>(*ParseDouble(numbers[1]))};
  return PlaceOf(FindShown(pathOrPoint));
}
