/*
 * Reads the JSON of all levels into blobs that can be looked up by sanctuary level. The reader
 * first collects the viewers by name, then goes through the levels, where each config is built up
 * in layers from named rules and its thread's own fields. A rule or viewer name that the file
 * doesn't define stops the whole read with an InvalidDataError.
 */
#include "livestream/model/levels/live_stream_level_data.h"

#include <algorithm>
#include <map>

#include "engine/core/data/document.h"
#include "engine/core/data/json.h"
#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"

namespace {

class Reader {
 public:
  // Only a reference into the file is kept, so the document must outlive the reader.
  explicit Reader(const Document& file) : _rules(file["Rules"]) {
    const Document& viewers = file["Viewers"];
    // Viewers have to be ready before the first level is read, because configs look them up by
    // name. Configs that name the same viewer share one object.
    for (const std::string& name : viewers.Names()) _viewers[name] = ReadViewer(viewers[name]);
  }

  LevelGroupBlob ReadLevel(const Document& level) const {
    LevelGroupBlob blob{level["Level"].AsInt(), ReadThread(level["BossThread"])};
    for (const Document& thread : level["GrindLevels"].Items()) blob.GrindLevels.push_back(ReadThread(thread));
    return blob;
  }

 private:
  static PropertyDictionary ReadProperties(const Document& record) {
    PropertyDictionary properties;
    for (const std::string& key : record.Names()) properties.Set(key, record[key].AsText());
    return properties;
  }

  static LiveStreamCharacterRef ReadViewer(const Document& viewer) {
    return std::make_shared<LiveStreamCharacter>(ReadProperties(viewer["FavoriteFoodProperties"]),
                                                 ReadProperties(viewer["FavoriteToyProperties"]),
                                                 viewer["FavoriteDog"].AsText(), viewer["ProfilePic"].AsText());
  }

  // What a thread says holds for all its configs, over their rules.
  LiveStreamLevelThread ReadThread(const Document& thread) const {
    LiveStreamLevelThread read;
    // An entry is a text of rule names with spaces between them, applied from left to right. With
    // "a b", a field that both set ends up with b's value, and the thread's own value, laid on
    // last, beats both.
    for (const Document& rules : thread["Configs"].Items()) {
      LiveStreamLevelConfig& config = read.Configs.emplace_back();
      for (const std::string& name : Split(rules.AsText(), " ", false)) {
        // Without this check a misspelt name would pass unnoticed and leave the config with values
        // nobody chose.
        if (!_rules[name].Exists()) throw InvalidDataError("There are no stream rules \"" + name + "\"");
        LayOver(config, _rules[name]);
      }
      LayOver(config, thread);
    }
    for (const Document& prize : thread["RewardPool"].Items())
      read.RewardPool.RewardThreads.push_back(ReadPrize(prize));
    return read;
  }

  void LayOver(LiveStreamLevelConfig& config, const Document& fields) const {
    // A layer that has request threads replaces those of the layers below; one that has none
    // leaves them alone.
    if (fields["RequestThreads"].Exists()) config.RequestThreads.clear();
    ReadJson(fields.ToJson(), config);
    // The config's DESCRIBE leaves Characters out, so they are resolved here from names to
    // viewers. As with the request threads, a new list replaces the old one.
    if (fields["Characters"].Exists()) config.Characters.clear();
    for (const Document& name : fields["Characters"].Items()) {
      const auto viewer = _viewers.find(name.AsText());
      if (viewer == _viewers.end()) throw InvalidDataError("There is no viewer \"" + name.AsText() + "\"");
      config.Characters.push_back(viewer->second);
    }
  }

  static LiveStreamRewardThread ReadPrize(const Document& prize) {
    LiveStreamRewardThread thread{.PlayerSelects = prize["PlayerSelects"].AsBool(),
                                  .OverrideRewardDisplay = prize["OverrideRewardDisplay"].AsText(),
                                  .GoalToBeMet = prize["GoalToBeMet"].AsInt()};
    // A reward is a list: its name, trimmed, and two numbers that fall back to 1.
    for (const Document& reward : prize["Rewards"].Items())
      thread.Rewards.push_back({std::string(Trim(reward[0].AsText())), reward[1].AsInt(1), reward[2].AsInt(1)});
    return thread;
  }

  const Document& _rules;
  std::map<std::string, LiveStreamCharacterRef> _viewers;
};

}  // namespace

LiveStreamLevelData LiveStreamLevelData::Read(std::string_view json) {
  // Declared before the reader, which refers into it, and so destroyed after it.
  const Document file = Document::Parse(json);
  const Reader reader(file);
  LiveStreamLevelData data;
  for (const Document& level : file["Levels"].Items()) data.blobs.push_back(reader.ReadLevel(level));
  return data;
}

Maybe<const LevelGroupBlob> LiveStreamLevelData::GetLevelBlob(int32_t level) const {
  // If a level is listed twice, the first entry wins. The result points into blobs, so it holds
  // only as long as that list isn't changed; an unknown level gives null.
  const auto found = std::ranges::find(blobs, level, &LevelGroupBlob::Level);
  return found == blobs.end() ? nullptr : &*found;
}
