/*
 * Turns the outlines of story files into scenes, each a flat list of steps in which conditions and
 * choices are jumps to step numbers. CompileStory gives the files to one Compiler: AddFile opens a
 * scene for each head, AddBlock walks the lines under it, and Finish checks what needs all scenes
 * to be known. New steps go to the scene that was begun last. Faults are collected as problems
 * under _file and _line, so these must be right before Report or Add is called.
 */
#include "engine/story/compiler/story_compiler.h"

#include <algorithm>
#include <ranges>

#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/story/compiler/story_line_reader.h"
#include "engine/story/compiler/story_outline.h"
#include "engine/story/compiler/wording.h"
#include "engine/story/story_hash.h"

namespace {

using Kinds = StoryExpression::Type;
using Steps = StoryStep::Type;
using Role = StoryTextPlace::Role;
using Lines = std::span<const StoryOutline>;

constexpr std::string_view NoPause = "(no pause)";
const std::vector<std::string> Keywords = {"if", "else", "choose", "set", "do", "go", "call", "return"};

// The text itself is kept here, with no entry among the texts to translate.
StoryExpression Untranslated(std::string_view text) { return {Kinds::Shown, std::string(text)}; }

// "VET" of "VET: Who else has a key?"
std::string_view SpeakerOf(std::string_view line) {
  const std::size_t end = line.find_first_not_of("ABCDEFGHIJKLMNOPQRSTUVWXYZ_");
  // A speaker has at least two letters, so "A: yes" is all text. A line of capitals alone has no
  // end to find and no speaker either.
  return end > 1 && end != line.npos && line[end] == ':' ? line.substr(0, end) : std::string_view();
}

// Good for one run, as Finish moves the story out.
class Compiler {
 public:
  explicit Compiler(const StoryGrammar& grammar) : _grammar(grammar) {}

  void AddFile(const StorySource& source) {
    _file = source.File;
    // Where a head is at fault everything under it is left out; it would otherwise land in the
    // scene before.
    for (const StoryOutline& head : ReadOutline(source, _story.Problems))
      if (Try(head, [&] { BeginScene(head); })) {
        AddBlock(head.Under);
        // Also gives jumps to the end of a scene a step to land on: LeadHere may name the number
        // just past the last line's step.
        Add({Steps::Return});
      }
  }

  CompiledStory Finish() {
    // Waits for the last file, since a scene may go to one that is written further on.
    for (const StoryScene& scene : _story.Program.Scenes)
      for (const StoryStep& step : scene.Steps)
        if (step.Is == Steps::Go || step.Is == Steps::Call) CheckJump(scene, step);
    // A choice waits for the player anyway, so the pause that was added before it is taken out. It
    // becomes a jump to the next step, 5 to 6 for instance, because erasing it would shift the
    // numbers that other jumps aim at.
    for (const auto& [index, pause] : _pauses) {
      StoryScene& scene = _story.Program.Scenes[index];
      if (IsChoiceNext(scene, pause + 1))
        scene.Steps[pause] = {Steps::Jump, "", {}, {pause + 1}, scene.Steps[pause].Line};
    }
    return std::move(_story);
  }

 private:
  // A line that is at fault is reported and left out, and the others are still read.
  template <class Read>
  bool Try(const StoryOutline& line, const Read& read) {
    // Stays set after the call, and the steps and reports that follow use it.
    _line = line.Line;
    try {
      read();
      return true;
    } catch (const InvalidDataError& error) {
      Report(error.what());
      return false;
    }
  }

  void BeginScene(const StoryOutline& head) {
    // No scene is open yet whose arguments the reader could know.
    StoryLineReader reader(head.Text, {});
    StoryScene scene{.File = _file, .Line = _line, .IsStart = reader.TakeWord("story")};
    if (!scene.IsStart && !reader.TakeWord("scene"))
      throw InvalidDataError("this line belongs to no scene: indent it, or begin one with \"scene Name\"");
    scene.Name = reader.Name("the scene's name");
    // "scene Name" and "scene Name()" both take no arguments; an opened list needs at least one.
    if (reader.Take("(") && !reader.Take(")")) {
      do scene.Arguments.push_back(reader.Variable());
      while (reader.Take(","));
      reader.Expect(")");
    }
    reader.ExpectEnd();
    if (const auto first = _story.Program.FindScene(scene.Name))
      throw InvalidDataError(
          Format("a second scene \"{0}\": the first is at {1}:{2}", {scene.Name, first->File, first->Line}));
    // Added last, so a head that throws leaves no half scene behind.
    _story.Program.Scenes.push_back(std::move(scene));
  }

  void AddBlock(Lines lines) {
    while (!lines.empty()) {
      const StoryOutline& line = lines.front();
      StoryLineReader reader = Read(line);
      if (reader.TakeWord("if")) {
        // Takes its own lines, as the `else`s beside it belong to it; all other lines are taken
        // one by one below.
        AddCondition(lines, reader);
        continue;
      }
      lines = lines.subspan(1);
      if (reader.TakeWord("choose")) {
        AddChoice(line, reader);
        continue;
      }
      if (Try(line, [&] { AddStatement(line.Text, reader); }) && !line.Under.empty()) {
        _line = line.Under.front().Line;
        Report("this line is indented, but the one above it is no if, else, choose or option");
      }
      // Lines that are wrongly indented are still read, as if they stood one step further out, so
      // their own faults are reported too.
      AddBlock(line.Under);
    }
  }

  // Takes the `if` and all its `else`s from the lines.
  void AddCondition(Lines& lines, StoryLineReader& reader) {
    std::vector<int32_t> ends;
    bool hasElse = false;
    // With one step in each branch, "if" and "else" become: 0 jump unless to 3, 1 the first
    // branch, 2 jump to 4, 3 the second branch. Each further "else if" goes round once more.
    do {
      const int32_t test = AddTest(lines.front(), reader);
      AddBranch(lines);
      // The reader is now that of the "else" line, so the loop's end can look for an "if" behind
      // it.
      hasElse = !lines.empty() && (reader = Read(lines.front())).TakeWord("else");
      // Must be added before LeadHere, or a failed test would land on this jump and miss the
      // "else".
      if (hasElse) ends.push_back(Add({Steps::Jump}));
      LeadHere(test);
    } while (hasElse && reader.TakeWord("if"));
    if (hasElse) {
      // Words after "else" are reported, but its block is read all the same.
      Try(lines.front(), [&] { reader.ExpectEnd(); });
      AddBranch(lines);
    }
    for (const int32_t end : ends) LeadHere(end);
  }

  int32_t AddTest(const StoryOutline& line, StoryLineReader& reader) {
    StoryExpression condition{Kinds::Shown};  // where it is at fault: nothing that a check could know
    Try(line, [&] {
      condition = reader.Expression();
      reader.ExpectEnd();
    });
    // Added even when the condition is at fault, for AddCondition needs a step to lead on from.
    // Its target follows once the branch is done.
    return Add({Steps::JumpUnless, "", {condition}});
  }

  // Takes the first line, for what is indented under it.
  void AddBranch(Lines& lines) {
    // Counts on _line, which the Try for this line's condition or ending has just set.
    if (lines.front().Under.empty()) Report("nothing is indented under this line");
    AddBlock(lines.front().Under);
    lines = lines.subspan(1);
  }

  void AddChoice(const StoryOutline& line, StoryLineReader& reader) {
    Try(line, [&] { reader.ExpectEnd(); });
    if (line.Under.empty()) return Report("the options must be indented under \"choose\"");
    // Value and target of the same number belong to one option. Two options with one step each
    // give: 0 choose with targets 1 and 3, 1 and 3 the options' steps, 2 and 4 jumps to 5.
    const int32_t choice = Add({Steps::Choose});
    std::vector<int32_t> ends;
    for (const StoryOutline& option : line.Under) {
      StoryExpression shown{Kinds::Shown};
      Try(option, [&] { shown = ReadOption(option); });
      // Pushed for a faulty option as well, or the values and targets would no longer pair up. The
      // step is looked up by number each time, since the list grows and a reference into it
      // wouldn't last.
      Scene().Steps[choice].Values.push_back(std::move(shown));
      LeadHere(choice);
      AddBlock(option.Under);
      ends.push_back(Add({Steps::Jump}));
    }
    for (const int32_t end : ends) LeadHere(end);
  }

  StoryExpression ReadOption(const StoryOutline& option) {
    if (option.Text == StoryProgram::Skip) return Untranslated(StoryProgram::Skip);
    // An option may begin with "[$", which is read as part of its text.
    if (option.Text.starts_with('[') && !option.Text.starts_with("[$"))
      throw InvalidDataError("a command can't be an option: indent it under one");
    CheckBeginning(option.Text);
    return AddText(Read(option).RestAsText(), Role::Option);
  }

  void AddStatement(std::string_view text, StoryLineReader& reader) {
    StoryStep step;
    if (reader.Take("[")) {
      step = ReadCommand(reader);
    } else if (reader.TakeWord("set")) {
      step = {Steps::Set, reader.Variable()};
      // Arguments keep the value they were called with throughout the scene.
      if (std::ranges::count(Scene().Arguments, step.Name))
        throw InvalidDataError(step.Name + " is given to this scene and can't be set");
      reader.Expect("=");
      step.Values = {reader.Expression()};
    } else if (reader.TakeWord("do")) {
      step = {Steps::Do, "", {reader.Expression()}};
      if (step.Values[0].Is != Kinds::Function)
        throw InvalidDataError("after \"do\" comes a function, such as do StopMusic()");
    } else if (const bool isCall = reader.TakeWord("call"); isCall || reader.TakeWord("go")) {
      // Whether the scene exists and takes so many values is left to CheckJump.
      step = {isCall ? Steps::Call : Steps::Go, reader.Name("the scene's name"), reader.Values()};
    } else if (reader.TakeWord("else")) {
      throw InvalidDataError("this \"else\" has no \"if\" above it that is indented alike");
    } else if (!reader.TakeWord("return")) {
      // What begins with none of these words is for the player to read, and is read afresh from
      // the whole text.
      return AddLine(text);
    }
    // Comes before Add, so a statement with something left over leaves no step.
    reader.ExpectEnd();
    Add(std::move(step));
  }

  StoryStep ReadCommand(StoryLineReader& reader) {
    const bool isMeanwhile = reader.TakeWord("meanwhile");
    StoryStep step{Steps::Command, reader.Name("the command's name")};
    const auto known = _grammar.Commands.find(step.Name);
    // A command that the grammar doesn't know is treated as one without shown words or a flag.
    const StoryGrammar::Command command = known == _grammar.Commands.end() ? StoryGrammar::Command() : known->second;
    while (!reader.IsAtEnd() && !reader.Peek("]")) {
      StoryExpression word = reader.CommandWord();
      const bool isEmpty = word.Operands.size() == 1 && word.Operands[0].Text.empty();
      // The number of values so far is the place of this word, counted from 0. Empty words get no
      // text to translate.
      const bool isShown = command.ShownWords.contains(step.Values.size()) && !isEmpty;
      step.Values.push_back(isShown ? AddText(std::move(word), Role::Words) : Simplified(std::move(word)));
    }
    reader.Expect("]");
    // The flag stands behind all words and is written even when it is false.
    if (command.HasFlag)
      step.Values.push_back({Kinds::Text, isMeanwhile ? "true" : "false"});
    else if (isMeanwhile && known != _grammar.Commands.end())
      Report(step.Name + " can't be done \"meanwhile\"");
    return step;
  }

  // What the player reads can't be taken for a slip in the language.
  static void CheckBeginning(std::string_view text) {
    // Only a small letter is suspicious. The text must have at least one character.
    if (text[0] < 'a' || text[0] > 'z') return;
    const std::string word(text.substr(0, text.find_first_of(" (")));
    if (std::ranges::count(Keywords, word))
      throw InvalidDataError(Format("\"{0}\" can't be an option: indent it under one", {word}));
    throw InvalidDataError(
        Format("\"{0}\" is no word of the language{1}; a line of the story begins with a capital or with \\",
               {word, Suggestion(word, Keywords)}));
  }

  void AddLine(std::string_view text) {
    // A pause that the writer asked for isn't noted in _pauses, so it stays even before a choice.
    if (text == StoryProgram::Pause) return void(AddPause());
    CheckBeginning(text);
    // The mark at the end goes first, then the speaker: "VET: Wait (no pause)" leaves "Wait", said
    // by VET, with no pause after it.
    const bool pauses = !text.ends_with(NoPause);
    if (!pauses) text.remove_suffix(NoPause.size());
    const std::string speaker(SpeakerOf(text));
    text = Trim(text.substr(speaker.empty() ? 0 : speaker.size() + 1));
    if (text.empty()) throw InvalidDataError("this line says nothing");
    if (!speaker.empty()) AddSpeaker(speaker);
    Add({Steps::Line, "", {AddText(StoryLineReader(text, Scene().Arguments).RestAsText(), Role::Line, speaker)}});
    // Kept as numbers, because the lists of scenes and steps still grow. Finish may take this
    // pause out again.
    if (pauses) _pauses.emplace_back(_story.Program.Scenes.size() - 1, AddPause());
  }

  int32_t AddPause() { return Add({Steps::Line, "", {Untranslated(StoryProgram::Pause)}}); }

  void AddSpeaker(const std::string& speaker) {
    const auto found = _grammar.Speakers.find(speaker);
    // An unknown speaker is reported without throwing, so the line is still added.
    if (found == _grammar.Speakers.end())
      return Report(Format("there is no speaker \"{0}\"{1}",
                           {speaker, Suggestion(speaker, std::views::keys(_grammar.Speakers))}));
    _story.Program.Texts[SpeakerTextID(speaker)] = {.English = found->second.Name, .Colour = found->second.Colour};
  }

  // An id is made of the scene and of what is said, so nothing that changes around it changes it.
  StoryExpression AddText(StoryExpression joined, Role role, const std::string& speaker = {}) {
    StoryExpression shown{Kinds::Shown};
    std::string english;
    for (std::size_t i = 0; i < joined.Operands.size(); ++i) {
      // Plain text stands at the even places and values at the odd ones: "You have ", a value and
      // " keys" become "You have {0} keys". Braces in the text are doubled so that they aren't
      // taken for such a place.
      if (i % 2 == 0) {
        english += Replace(Replace(joined.Operands[i].Text, "{", "{{"), "}", "}}");
        continue;
      }
      english += "{" + ToText(shown.Operands.size()) + "}";
      shown.Operands.push_back(std::move(joined.Operands[i]));
    }
    shown.Text = Scene().Name + "." + StoryHash(ToText(static_cast<int32_t>(role)) + speaker + ":" + english);
    // The same words in the same role, from the same speaker and in the same scene, share one
    // entry, and only the first is noted as a place. An entry that holds other words under this id
    // means that two hashes have met.
    const auto [text, isNew] =
        _story.Program.Texts.try_emplace(shown.Text, StoryText{english, speaker.empty() ? "" : SpeakerTextID(speaker)});
    if (isNew) _story.Places.push_back({shown.Text, _file, Scene().Name, speaker, _line, role});
    if (text->second.English != english) Report("by chance this line has the id of another: change a letter of it");
    return shown;
  }

  void CheckJump(const StoryScene& from, const StoryStep& step) {
    // The files have all been read by now, so file and line are set back to where the jump stands.
    _file = from.File;
    _line = step.Line;
    const auto scene = _story.Program.FindScene(step.Name);
    if (!scene)
      Report(
          Format("there is no scene \"{0}\"{1}",
                 {step.Name, Suggestion(step.Name, _story.Program.Scenes | std::views::transform(&StoryScene::Name))}));
    else if (scene->Arguments.size() != step.Values.size())
      Report(Format("{0}({1}) takes {2}, not {3}", {step.Name, Join(scene->Arguments, ", "),
                                                    Counted(scene->Arguments.size(), "value"), step.Values.size()}));
  }

  bool IsChoiceNext(const StoryScene& from, int32_t next) const {
    Maybe<const StoryScene> scene = &from;
    std::set<const StoryStep*> seen;
    // Follows the steps as the player would, into other scenes too, until one settles it; `set`
    // shows nothing and is passed over. Steps met before end the walk, as scenes may go round in
    // circles. A condition counts as no choice, whatever its branches hold.
    while (scene && seen.insert(&scene->Steps[next]).second) {
      const StoryStep& step = scene->Steps[next++];
      if (step.Is == Steps::Jump) {
        next = step.Targets[0];
      } else if (step.Is == Steps::Go || step.Is == Steps::Call) {
        scene = _story.Program.FindScene(step.Name);
        next = 0;
      } else if (step.Is != Steps::Set) {
        return step.Is == Steps::Choose;
      }
    }
    return false;
  }

  // Needs a scene, so it is called only after BeginScene has succeeded.
  StoryScene& Scene() { return _story.Program.Scenes.back(); }
  StoryLineReader Read(const StoryOutline& line) { return {line.Text, Scene().Arguments}; }
  // Aims at the step that is added next, which needn't exist yet.
  void LeadHere(int32_t step) { Scene().Steps[step].Targets.push_back(static_cast<int32_t>(Scene().Steps.size())); }
  void Report(std::string problem) { _story.Problems.push_back({_file, _line, std::move(problem)}); }

  // The number it returns stays valid, as steps are only ever added at the end.
  int32_t Add(StoryStep step) {
    step.Line = _line;
    Scene().Steps.push_back(std::move(step));
    return static_cast<int32_t>(Scene().Steps.size()) - 1;
  }

  const StoryGrammar& _grammar;
  CompiledStory _story;
  std::vector<std::pair<std::size_t, int32_t>> _pauses;  // scene and step of those that the writer didn't write
  std::string _file;
  int32_t _line = 0;
};

}  // namespace

CompiledStory CompileStory(const std::vector<StorySource>& sources, const StoryGrammar& grammar) {
  Compiler compiler(grammar);
  for (const StorySource& source : sources) compiler.AddFile(source);
  return compiler.Finish();
}

// AddSpeaker stores the name under this id and AddText refers to it, so both must build it here.
std::string SpeakerTextID(std::string_view speaker) { return "speaker." + std::string(speaker); }
