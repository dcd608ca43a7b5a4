/*
 * Walks through a folder of compiled stories and collects every fault in a sorted set. Faults that
 * show in a single step are found first, then each scene that starts a story is walked along all
 * its ways, carrying a StoryPath of what is known by then. One walk looks at how the story ends
 * and gathers the actors that it names; a further walk for each actor follows whether it is on the
 * stage. The passes share the sets of reached scenes, event variables and unlocked posts, so their
 * order matters: each set must be filled over all scripts before it is read.
 */
#include "story_checker.h"

#include <algorithm>
#include <set>

#include "engine/core/data/text.h"
#include "engine/story/compiler/wording.h"
#include "story_folder.h"
#include "story_marks.h"
#include "story_step_checker.h"

namespace {

using Argument = StoryArgument;
using Kinds = StoryExpression::Type;
using Steps = StoryStep::Type;
using Names = std::set<std::string>;

constexpr std::string_view Close = "CloseDialogue", EventPrefix = "$EVENT_";
// The notes of a path never grow past this, even where a story goes round in a loop and adds the
// same actor each time.
constexpr std::size_t MostOfOneName = 2;  // that are counted on the stage

// A kind of actor, and the words that bring one, need one and take one away.
struct Cast {
  std::string_view Name, AddedBy;
  // For dogs Needed and Leaving are the same, so FollowActor never takes a dog off the stage
  // again. For the other kinds they differ, and Leaving removes one entry.
  Argument New, Needed, Leaving;
};
constexpr Cast Casts[] = {
    {"dog", "AddDog", Argument::NewDog, Argument::StageDog, Argument::StageDog},
    {"sprite", "AddSprite", Argument::NewSprite, Argument::Sprite, Argument::LeavingSprite},
    {"skeleton", "AddSpine", Argument::NewSkeleton, Argument::Skeleton, Argument::LeavingSkeleton},
    {"person", "AddNPC", Argument::NewPerson, Argument::Person, Argument::LeavingPerson},
    {"emote", "PlayEmote", Argument::NewEmote, Argument::Emote, Argument::LeavingEmote}};
// MentionsOf, CheckPaths and Add compare with this pointer, so the dog must stay first in Casts.
constexpr const Cast* Dogs = &Casts[0];

// Of points into Casts, so comparing pointers is enough to tell the kinds apart: a sprite and a
// person of the same name are two actors, and each is followed by itself.
struct Actor {
  const Cast* Of;
  std::string Name;
  auto operator<=>(const Actor&) const = default;
};
struct Mention {
  Actor Who;
  Argument As;
};

// The step must have a value at this place. Where the path can't tell the value, the text of a
// default StoryValue stands in.
std::string WordOf(const StoryStep& step, std::size_t place, const StoryPath& path) {
  return path.Evaluate(step.Values[place]).value_or(StoryValue()).AsText();
}

// Pairs the kinds of a command's arguments with the words in the same places, and keeps those that
// name an actor. Other steps, and commands that FindStoryCommand doesn't know, mention nobody.
std::vector<Mention> MentionsOf(const StoryStep& step, const StoryPath& path) {
  const auto command = step.Is == Steps::Command ? FindStoryCommand(step.Name) : nullptr;
  std::vector<Mention> mentions;
  // A command can be written with too few or too many words, so only places that both lists have
  // are read.
  for (std::size_t i = 0; command && i < std::min(command->Arguments.size(), step.Values.size()); ++i) {
    const Argument kind = command->Arguments[i];
    // A point can be given by naming a dog, and that dog then has to be on the stage like one that
    // is named outright.
    if (kind == Argument::Point && StoryContent::NamesDog(WordOf(step, i, path)))
      mentions.push_back({{Dogs, WordOf(step, i, path)}, Argument::StageDog});
    for (const Cast& cast : Casts)
      if (kind == cast.New || kind == cast.Needed || kind == cast.Leaving)
        mentions.push_back({{&cast, WordOf(step, i, path)}, kind});
  }
  // A mention without a name can't be told from another, so there is nobody to follow.
  std::erase_if(mentions, [](const Mention& mention) { return mention.Who.Name.empty(); });
  return mentions;
}

// The command must be a known one, since the result of the search is used untested. Tokens()
// counts the command's own name: with 3 values it has to be 4.
bool IsWhole(const StoryStep& command) { return FindStoryCommand(command.Name)->Tokens() == command.Values.size() + 1; }
bool IsClose(const StoryStep& step) { return step.Is == Steps::Command && step.Name == Close; }
// Exactly two values are asked for because CheckPaths reads places 0 and 1 without a further test.
bool UnlocksPost(const StoryStep& step) {
  return step.Is == Steps::Command && step.Name.starts_with("UnlockStoryElement") && step.Values.size() == 2;
}

void AddReadVariables(const StoryExpression& expression, Names& names) {
  if (expression.Is == Kinds::Variable) names.insert(expression.Text);
  for (const StoryExpression& operand : expression.Operands) AddReadVariables(operand, names);
}

// Variables are read in three ways: in expressions, as the plain text given to ReplaceDogSkin, and
// in marks within the English text of a choice.
Names ReadVariables(const StoryProgram& program, const StoryStep& step) {
  Names names;
  for (const StoryExpression& value : step.Values) {
    AddReadVariables(value, names);
    if (step.Is == Steps::Command && step.Name == "ReplaceDogSkin" && value.Text.starts_with('$') &&
        value.Is == Kinds::Text)
      names.insert(value.Text);
    // A mark such as [$worn] has 7 characters, and the 5 from place 1 on are the name $worn.
    // [$time] is left out, as no story has to set it.
    if (const auto text = program.Texts.find(value.Text); step.Is == Steps::Choose && text != program.Texts.end())
      for (const std::string& mark : MarksOf(text->second.English))
        if (mark.starts_with("[$") && mark != "[$time]") names.insert(mark.substr(1, mark.size() - 2));
  }
  return names;
}

// The order of steps doesn't count: a variable is in the set if any of the scenes sets it
// anywhere.
Names SetVariables(const std::vector<const StoryScene*>& scenes) {
  Names names;
  for (const StoryScene* scene : scenes)
    for (const StoryStep& step : scene->Steps)
      if (step.Is == Steps::Set) names.insert(step.Name);
  return names;
}

// The list is both the answer and the queue of scenes still to be searched. If A goes to B and C,
// and B goes back to A, it grows from A to A, B, C and ends there, since a scene that is listed
// isn't added again. Names without a scene are passed over.
std::vector<const StoryScene*> ReachedFrom(const StoryProgram& program, const StoryScene& start) {
  std::vector<const StoryScene*> scenes{&start};
  for (std::size_t i = 0; i < scenes.size(); ++i)
    for (const StoryStep& step : scenes[i]->Steps)
      if (const auto next = step.Is == Steps::Go || step.Is == Steps::Call ? program.FindScene(step.Name) : nullptr)
        if (!std::ranges::count(scenes, next.Get())) scenes.push_back(next.Get());
  return scenes;
}

// Serves for one call of Check, which moves the problems out at its end. Being a set, they come
// out sorted, and a fault that is found twice, as in a shared scene that is part of several
// programs, is told once.
class Checker {
 public:
  // Both are kept by reference and must outlive the checker.
  Checker(const StoryFolder& folder, const StoryContent& content) : _folder(folder), _content(content) {}

  std::set<SourceProblem> Check(StoriesWanted wanted) {
    if (wanted == StoriesWanted::All) CheckRows();
    _problems.insert(_folder.Problems.begin(), _folder.Problems.end());
    if (_folder.Problems.empty())  // or else the lines that were left out would seem to be gone
      _problems.insert(_folder.TranslationProblems.begin(), _folder.TranslationProblems.end());
    // This must be through with all scripts before the next pass, because a story may read an
    // event's variable that only a later script sets.
    ForEachScene([&](const StoryScript&, const StoryScene& scene) { CheckSteps(scene); });
    ForEachScene([&](const StoryScript& script, const StoryScene& scene) { CheckIfStart(script, scene); });
    // Scenes are known by name alone here, so a shared scene counts as reached in every script
    // once one story leads to it.
    ForEachScene([&](const StoryScript&, const StoryScene& scene) {
      if (!_reached.contains(scene.Name))
        _problems.insert(
            {scene.File, scene.Line,
             Format("nothing reaches the scene \"{0}\": no row of DogYarn starts it, and no story goes to it",
                    {scene.Name})});
    });
    // The walks have gathered the unlocked posts by now. With parts of the folder left out, a post
    // might be unlocked by just what is gone, so nothing is said.
    if (wanted == StoriesWanted::All && _folder.Problems.empty()) CheckPosts();
    return std::move(_problems);
  }

 private:
  // Sets _program for the visitor. The methods that use _program may therefore only run inside a
  // visit.
  template <class Visit>
  void ForEachScene(const Visit& visit) {
    for (const StoryScript& script : _folder.Scripts) {
      _program = &script.Story.Program;
      for (const StoryScene& scene : _program->Scenes) visit(script, scene);
    }
  }

  void CheckRows() {
    for (const StoryContent::Row& row : _content.Rows()) {
      const auto script = std::ranges::find(_folder.Scripts, row.Script, &StoryScript::Name);
      if (script == _folder.Scripts.end() || !script->Story.Program.FindScene(row.Scene))
        _problems.insert(
            {row.File, row.Line, Format("there is no scene \"{0}\" in {1}.story", {row.Scene, row.Script})});
    }
  }

  void CheckPosts() {
    for (const StoryContent::Post& post : _content.Posts())
      if (!_unlockedPosts.contains(post.ID))
        _problems.insert({post.File, post.Line, Format("no story unlocks the post \"{0}\"", {post.ID})});
  }

  // Finds what is wrong whatever the way to the step. The path is empty and no dog is given, so
  // faults that depend on values or on the story's dog are left to CheckPaths.
  void CheckSteps(const StoryScene& scene) {
    const StoryPath nothingKnown;
    for (const StoryStep& step : scene.Steps) {
      if (step.Is == Steps::Set && step.Name.starts_with(EventPrefix)) _eventVariables.insert(step.Name);
      for (std::string& problem : StoryStepChecker(_content, *_program, nothingKnown, "").Check(step))
        _problems.insert({scene.File, step.Line, std::move(problem)});
    }
  }

  // A story starts at a scene that has a row or is marked as a start; other scenes are only looked
  // at on the way from one of these. If several rows name the scene, the first one gives the dog.
  void CheckIfStart(const StoryScript& script, const StoryScene& scene) {
    const auto row = std::ranges::find_if(_content.Rows(), [&](const StoryContent::Row& row) {
      return row.Script == script.Name && row.Scene == scene.Name;
    });
    if (row == _content.Rows().end() && !scene.IsStart) return;
    if (!scene.Arguments.empty())
      _problems.insert({scene.File, scene.Line, "a story starts here, so nobody gives this scene its values"});

    const std::vector<const StoryScene*> scenes = ReachedFrom(*_program, scene);
    for (const StoryScene* reached : scenes) _reached.insert(reached->Name);
    const Names variables = SetVariables(scenes);
    for (const StoryScene* reached : scenes) CheckVariables(*reached, variables, scene.Name);

    StoryPath start{{{&scene}}};
    // The story's own variables begin with an empty value. Those of events get no entry, because
    // an earlier story may have set them to something.
    for (const std::string& name : variables)
      if (!name.starts_with(EventPrefix)) start.Known[name] = {};
    // CheckPaths runs once, before the loop, and each actor that it answers then gets a walk of
    // its own.
    for (const Actor& actor : CheckPaths(start, row == _content.Rows().end() ? "" : row->Dog))
      FollowActor(start, actor);
  }

  // Only those of events outlast a story.
  void CheckVariables(const StoryScene& scene, const Names& set, const std::string& story) {
    // A name passes if a scene of this story sets it, or if it belongs to an event and any script
    // sets it.
    for (const StoryStep& step : scene.Steps)
      for (const std::string& name : ReadVariables(*_program, step))
        if (!set.contains(name) && !_eventVariables.contains(name))
          _problems.insert({scene.File, step.Line,
                            Format("{0} is read, but {1} never sets it{2}", {name, story, Suggestion(name, set)})});
  }

  // Answers who is named on the way.
  std::set<Actor> CheckPaths(const StoryPath& start, const std::string& dog) {
    std::set<Actor> actors;
    bool canEnd = !_folder.Problems.empty();  // a way may lead through what was left out
    WalkStory(*_program, start, [&](const StoryStep& step, StoryPath& path) {
      // Return ends the story only in the first scene; with more frames it goes back to the
      // caller.
      canEnd |= IsClose(step) || (step.Is == Steps::Return && path.Frames.size() == 1);
      // In this walk the notes hold nothing but the mark that the story was closed. FollowActor
      // uses them differently, but begins again from a start without notes.
      const bool isClosed = !path.Notes.empty();
      if (isClosed &&
          (step.Is == Steps::Line || step.Is == Steps::Choose || step.Is == Steps::Command || step.Is == Steps::Do)) {
        Report(path, step, "this comes after [CloseDialogue], when the story is over");
        return false;
      }
      // Set after isClosed was read, so the closing command isn't reported itself, while a second
      // one on the same way is.
      if (IsClose(step)) path.Notes.emplace_back(Close);
      // Only stories with a dog, and so with a row in DogYarn, count as unlocking. The dog and the
      // post's word are joined by "_", as in the IDs of StoryPosts.
      if (!dog.empty() && UnlocksPost(step)) _unlockedPosts.insert(WordOf(step, 0, path) + "_" + WordOf(step, 1, path));
      if (step.Is == Steps::Return && path.Frames.size() == 1 && !isClosed)
        Report(path, step,
               Format("the story can end here, in \"{0}\", without [CloseDialogue]", {path.Frames[0].Scene->Name}));
      // The same check as in CheckSteps, now with the values of this way and the story's dog.
      // Steps that already have a problem are passed over, or each way would tell it anew.
      for (const std::string& problem : StoryStepChecker(_content, *_program, path, dog).Check(step))
        if (!IsFaulty(path, step)) Report(path, step, problem);
      // A dog that isn't listed is left out, since following it would only add a second complaint
      // about the same wrong name.
      for (Mention& mention : MentionsOf(step, path))
        if (mention.Who.Of != Dogs || _content.Check(Argument::Dog, mention.Who.Name, {}).empty())
          actors.insert(std::move(mention.Who));
      return true;
    });
    const StoryScene& first = *start.Frames[0].Scene;
    if (!canEnd)
      _problems.insert({first.File, first.Line, "this story goes round in circles: no way leads to [CloseDialogue]"});
    return actors;
  }

  // One at a time, or a party of guests who may or may not come would make thousands of stages. The path's notes have
  // an entry for each actor of that name: a skeleton's bundle and name.
  void FollowActor(const StoryPath& start, const Actor& actor) {
    WalkStory(*_program, start, [&](const StoryStep& step, StoryPath& path) {
      for (const auto& [who, kind] : MentionsOf(step, path)) {
        if (who != actor) continue;
        if (kind == actor.Of->New) {
          Add(actor, step, path);
        } else if (path.Notes.empty()) {
          // The way is given up here, so that later lines don't repeat that the same actor is
          // absent.
          Report(path, step,
                 Format("{0}: the {1} \"{2}\" isn't on the stage on every way to this line ({3} brings it)",
                        {step.Name, actor.Of->Name, actor.Name, actor.Of->AddedBy}));
          return false;
        } else if (kind != actor.Of->Needed) {
          // Takes the oldest entry. With two sprites of one name, the first removal leaves one,
          // and the name can still be used.
          path.Notes.erase(path.Notes.begin());
        } else if (kind == Argument::Skeleton && IsWhole(step)) {
          CheckOfSkeleton(step, path);
        }
      }
      // What comes after the close is CheckPaths' business.
      return !IsClose(step);
    });
  }

  void Add(const Actor& actor, const StoryStep& step, StoryPath& path) {
    // A dog can be there once only, while other actors may share a name.
    if (actor.Of == Dogs && !path.Notes.empty())
      return Report(path, step, actor.Name + " is on the stage already, and would be there twice");
    // Places are read only when all words are there, so 1 to 4 can't lie beyond the values.
    const auto word = [&](std::size_t place) { return IsWhole(step) ? WordOf(step, place, path) : ""; };
    // Such an emote doesn't stay, so a later line can't count on it. A word that ParseBool can't
    // read gives no value, which isn't equal to false, and the emote is then added.
    const bool isOverAtOnce = actor.Of->New == Argument::NewEmote && ParseBool(word(3)) == false && word(4) == "false";
    if (isOverAtOnce || path.Notes.size() == MostOfOneName) return;
    // For a skeleton the note is its bundle and name, as in "park bench", which CheckOfSkeleton
    // splits at the blank. For other actors only the number of notes matters.
    path.Notes.push_back(actor.Of->New == Argument::NewSkeleton ? word(1) + " " + word(2) : "");
  }

  // Checks an animation or skin against the skeleton that was brought under this actor's name,
  // which only the walk can know. If two share the name, the older one decides.
  void CheckOfSkeleton(const StoryStep& step, const StoryPath& path) {
    const std::vector<Argument>& kinds = FindStoryCommand(step.Name)->Arguments;
    if (kinds.size() < 2 || (kinds[1] != Argument::SkeletonAnimation && kinds[1] != Argument::SkeletonSkin)) return;
    const std::vector<std::string> from = Split(path.Notes[0], " ");
    if (const auto word = path.Evaluate(step.Values[1]))
      if (const std::string problem =
              _content.Check(kinds[1], word->AsText(), {.Bundle = from[0], .Skeleton = from[1]});
          !problem.empty())
        Report(path, step, step.Name + ": " + problem);
  }

  // A problem without text sorts before those with one, so lower_bound lands on the first problem
  // of this line if there is any. A step in a called scene is never held to be faulty here, so
  // that Report can add who called it.
  bool IsFaulty(const StoryPath& path, const StoryStep& step) const {
    const std::string& file = path.Frames.back().Scene->File;
    const auto next = _problems.lower_bound({file, step.Line});
    return path.Frames.size() == 1 && next != _problems.end() && next->File == file && next->Line == step.Line;
  }

  // In a scene that was called, the fault may be the caller's.
  void Report(const StoryPath& path, const StoryStep& step, const std::string& text) {
    SourceProblem problem{path.Frames.back().Scene->File, step.Line, text};
    // If the fault stands here without a caller, it is the scene's own, and naming callers would
    // only repeat it.
    if (_problems.contains(problem)) return;
    // Next is already past the step that made the call, hence - 1. With calls inside calls, the
    // line named is the one in the scene where the story starts.
    if (const StoryPath::Frame& first = path.Frames[0]; path.Frames.size() > 1)
      problem.Text +=
          Format(", when called from {0}:{1}", {first.Scene->File, first.Scene->Steps[first.Next - 1].Line});
    _problems.insert(std::move(problem));
  }

  const StoryFolder& _folder;
  const StoryContent& _content;
  const StoryProgram* _program = nullptr;  // the one that is being checked
  // These gather over all scripts: scenes by name, variables with their $, and posts as dog and
  // word joined by "_".
  Names _reached, _eventVariables, _unlockedPosts;
  std::set<SourceProblem> _problems;
};

}  // namespace

std::vector<std::string> CheckStories(const std::filesystem::path& folder, const StoryContent& content,
                                      StoriesWanted wanted) {
  // Needs a name of its own, because the checker keeps a reference to it.
  const StoryFolder stories = ReadStoryFolder(folder);
  std::vector<std::string> problems;
  for (const SourceProblem& problem : Checker(stories, content).Check(wanted)) problems.push_back(problem.ToString());
  return problems;
}
