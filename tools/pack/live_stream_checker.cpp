/*
 * Looks up the names in the live streams' file among the references, the scene templates and the
 * file's own viewers and rules. The file is held twice: as a document to walk through, and as text
 * in which GoTo finds the line of a member. Check goes through viewers, rules and levels in turn,
 * while GoTo sets the line that Report puts before each problem. Problems are collected, so one
 * slip doesn't hide the next.
 */
#include "live_stream_checker.h"

#include <algorithm>

#include "engine/core/data/text.h"
#include "source_file.h"

namespace {

class Checker {
 public:
  Checker(const std::filesystem::path& path, const References& references, const SceneChecker& scenes)
      : _path(path.string()),
        _text(ReadSource(path, "{}")),
        _file(Document::Parse(_text)),
        _references(references),
        _scenes(scenes) {}

  std::vector<std::string> Check() {
    // GoTo runs before the check it feeds, so problems within a viewer bear the line of its name.
    for (const std::string& name : _file["Viewers"].Names()) CheckViewer(GoTo(name, _file["Viewers"]));
    for (const std::string& name : _file["Rules"].Names()) CheckFields(GoTo(name, _file["Rules"]));
    for (const Document& level : _file["Levels"].Items()) {
      if (level["BossThread"].Exists()) CheckThread(level["BossThread"]);
      for (const Document& thread : level["GrindLevels"].Items()) CheckThread(thread);
    }
    return _problems;
  }

 private:
  void CheckViewer(const Document& viewer) {
    Expect("picture in yarnsprites", viewer["ProfilePic"]);
    Expect("DogDescription", viewer["FavoriteDog"]);
    for (const Document* favorites : {&viewer["FavoriteFoodProperties"], &viewer["FavoriteToyProperties"]})
      for (const std::string& key : favorites->Names()) {
        // A key such as "size" is reported by IsProperty itself; its value is then passed over, as
        // there is no kind to look it up in.
        if (!IsProperty(key)) continue;
        Expect(key == "shape" ? "DogItemCategories" : "DogItem", (*favorites)[key]);
      }
  }

  // Serves both the named rules and the threads, which may carry the same fields themselves.
  void CheckFields(const Document& config) {
    for (const Document& dog : config["ForcedDogs"].Items()) Expect("DogDescription", dog);
    for (const Document& action : config["Actions"].Items()) Expect("one of Feed Toy Pat Any", action);
    for (const Document& viewer : config["Characters"].Items())
      if (!_file["Viewers"][viewer.AsText()].Exists()) Report("there is no viewer \"" + viewer.AsText() + "\"");
    // Called only for its report; the answer doesn't matter here.
    for (const Document& thread : config["RequestThreads"].Items())
      for (const Document& property : thread["validProperties"].Items()) IsProperty(property.AsText());
  }

  void CheckThread(const Document& thread) {
    // One entry may hold several names: "calm evening" is looked up as the two rules "calm" and
    // "evening".
    for (const Document& config : GoTo("Configs", thread).Items())
      for (const std::string& name : Split(config.AsText(), " ", false))
        if (!_file["Rules"][name].Exists()) Report("there are no rules \"" + name + "\"");
    CheckFields(thread);
    for (const Document& prize : GoTo("RewardPool", thread).Items()) CheckPrize(prize);
  }

  void CheckPrize(const Document& prize) {
    const std::string display = prize["OverrideRewardDisplay"].AsText();
    if (!display.empty() && !_scenes.HasTemplate(display)) Report("there is no template \"" + display + "\"");
    // A reward is a list of item, quantity and weight. A blank item isn't looked up, and a number
    // left out counts as 1, so ["Bone"] passes while ["Bone", 0] is reported.
    for (const Document& reward : prize["Rewards"].Items()) {
      if (!Trim(reward[0].AsText()).empty()) Expect("DogItem", reward[0]);
      if (reward[1].AsInt(1) < 1 || reward[2].AsInt(1) < 1) Report("a prize's quantity and weight are 1 at least");
    }
  }

  bool IsProperty(const std::string& key) {
    const bool isOne = key == "shape" || key == "flavor" || key == "color";
    if (!isOne) Report("there is no property \"" + key + "\"");
    return isOne;
  }

  // Missing answers with an empty text if the name is there, or else with the words that end the
  // sentence.
  void Expect(const std::string& kind, const Document& name) {
    if (const std::string missing = _references.Missing(kind, name.AsText()); !missing.empty())
      Report("there is no " + missing);
  }

  // The member, whose line is that of the problems from now on.
  const Document& GoTo(const std::string& member, const Document& record) {
    // If the member isn't there the line stays as it was, so later problems bear the last line
    // that was found.
    if (record[member].Exists()) _line = LineOf(_text, member, _position);
    return record[member];
  }

  void Report(const std::string& problem) { _problems.push_back(_path + ":" + std::to_string(_line) + ": " + problem); }

  const std::string _path, _text;
  // Parsed from _text, so it has to be declared after it: members are initialised in the order of
  // their declaration.
  const Document _file;
  const References& _references;
  const SceneChecker& _scenes;
  std::size_t _position = 0;
  // Holds until GoTo finds its first member.
  int _line = 1;
  std::vector<std::string> _problems;
};

}  // namespace

std::vector<std::string> CheckLiveStreams(const std::filesystem::path& file, const References& references,
                                          const SceneChecker& scenes) {
  return Checker(file, references, scenes).Check();
}
