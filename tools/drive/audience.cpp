/*
 * Plays a story by looking at the scene's objects and sending taps through the script, and gathers
 * what was seen as text. The public calls wait for the stage and then run frame by frame in
 * PlayUntilWanted, which watches the screen until a tap or a choice is wanted or the stage has
 * gone. Lines, chosen options, pictures and logged problems all go through Note into one text.
 * That text isn't cleared between calls, so each answer holds everything since the beginning.
 */
#include "tools/drive/audience.h"

#include "crafting/view/done/in_panel_done_view.h"
#include "engine/motion/clip_player.h"
#include "engine/scene/drawing/label.h"
#include "tools/drive/guided/finger.h"
#include "tools/drive/script.h"

namespace {

// Both are measured in the script's steps, not in real time. The story's limit covers all calls on
// one Audience together.
constexpr double LongestWayIn = 10, LongestStory = 3600;  // seconds
constexpr double BestMomentOfAShow = 0.9;

// A part of the dialogue window, if it is shown.
Handle<Object> Shown(const std::string& path) {
  const Handle<Object> object = Scenes::FindObject("DogInteractionCanvas/DogInteractionUIView/SafeAreaFitter" + path);
  return object && object->IsActive() ? object : nullptr;
}

// Neither on its way in nor out.
Handle<Object> Option(int32_t number) {
  const Handle<Object> button = Shown(number == 1 ? "/ButtonHolder/OptionOneButton" : "/ButtonHolder/OptionTwoButton");
  // Full size and an opaque label mean that the button's animation is over. Until then the answer
  // is null, and the frames go on.
  return button && button->LocalScale().x == 1 && button->Find("Text")->Get<Label>()->Tint.a == 1 ? button : nullptr;
}

bool IsAShowOn() {
  const Handle<Object> window = Shown(""), transformation = Shown("/Transformation");
  return Shown("/TitleScreen") || (window && window->GetInChildren<InPanelDoneView>()) ||
         (transformation && transformation->Get<ClipPlayer>()->IsPlaying());
}

}  // namespace

Audience::Audience(Script& script, std::string choices, std::string pictures)
    : _script(script), _choices(std::move(choices)), _pictures(std::move(pictures)) {
  // Checked before the listener is added. An empty string passes and means the first option each
  // time.
  if (_choices.find_first_not_of("12") != _choices.npos) throw InvalidOperationError("A choice is 1 or 2");
  Log::OnLine.Add(*this, [this](const LogLine& line) {
    if (line.level != LogLevel::Plain) Note((line.level == LogLevel::Warning ? "warning: " : "error: ") + line.text);
  });
}

bool Audience::IsOnStage() { return !Scenes::IsChanging() && Scenes::Current().Name() == "DogInteractionScene"; }

void Audience::WaitForStage() {
  for (double passed = 0; !IsOnStage(); passed += _script.Step()) {
    if (passed > LongestWayIn) throw InvalidOperationError("No story has begun");
    _script.RunFrame();
  }
}

std::string Audience::Listen() {
  WaitForStage();
  PlayUntilWanted();
  return _told;
}

std::string Audience::ListenUntilAChoice() {
  WaitForStage();
  while (PlayUntilWanted() == Wanted::Tap) TapOn();
  return _told;
}

std::string Audience::HearOut() {
  WaitForStage();
  for (Wanted wanted = PlayUntilWanted(); wanted != Wanted::Nothing; wanted = PlayUntilWanted()) {
    TakePicture();
    if (wanted == Wanted::Choice)
      Choose();
    else
      TapOn();
  }
  return _told;
}

Audience::Wanted Audience::PlayUntilWanted() {
  while (IsOnStage()) {
    // Comes before the checks, so a line that appears together with the wish for a tap is noted
    // before the loop is left.
    Watch();
    if (Shown("/TapToContinueText")) return Wanted::Tap;
    if (Option(1)) return Wanted::Choice;
    if ((_seconds += _script.Step()) > LongestStory) throw InvalidOperationError("The story doesn't end");
    _script.RunFrame();
  }
  return Wanted::Nothing;
}

void Audience::Watch() {
  if (const Handle<Object> box = Shown("/DialogueUI/DialogueBG/DialogueBox")) {
    const std::string& line = box->Get<Label>()->Text();
    // The box is remembered even when empty, so a line is noted once while it stands, and again if
    // it returns after the box was cleared.
    if (std::exchange(_line, line) != line && !line.empty()) Note(line);
  }
  const double before = _showSeconds;
  _showSeconds = IsAShowOn() ? before + _script.Step() : 0;
  // True in a single frame of each show, the one that crosses the mark: with steps of 0.5 the
  // count goes 0.5, 1.0 and the picture comes at 1.0. A pause between shows sets the count back to
  // 0.
  if (before < BestMomentOfAShow && _showSeconds >= BestMomentOfAShow) TakePicture();
}

// Whoever hasn't read the question isn't heard.
void Audience::Choose() {
  _script.RunSeconds(Finger::ReadingTime);
  // A 2 counts only if there is a second button, otherwise the first is taken.
  const Handle<Object> button = Option(_choices.starts_with('2') && Option(2) ? 2 : 1);
  // The last digit stays for all later choices: "21" takes the second option once and the first
  // from then on.
  if (_choices.size() > 1) _choices.erase(0, 1);
  Note("> " + button->Find("Text")->Get<Label>()->Text());
  Tap(*button);
  // Without this frame, PlayUntilWanted would find the same buttons still standing and answer the
  // question twice.
  _script.RunFrame();  // in which the buttons begin to go
}

void Audience::TapOn() { Tap(*Shown("/DialogueUI/DialogueBG")); }

void Audience::Tap(const Object& object) {
  const Vector2 place = Script::PlaceOf(object);
  _script.Do(Format("tap {0},{1}", {RoundToInt(place.x), RoundToInt(place.y)}));
}

void Audience::Note(const std::string& text) { _told += (_told.empty() ? "" : "\n") + text; }

void Audience::TakePicture() {
  // Numbers start at 01, as in "pictures/mack-01.png".
  if (!_pictures.empty()) Note("  " + _script.Do(Format("shot {0}-{1:00}.png", {_pictures, ++_picturesTaken})));
}
