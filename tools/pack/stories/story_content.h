#pragma once
#include <filesystem>
#include <map>
#include <memory>
#include <optional>
#include <set>
#include <string>
#include <vector>

#include "content/stories/story_words.h"
#include "engine/motion/skeleton_data.h"
#include "tools/pack/references.h"

// What the words of a story can name, and what is wrong with one that names something else.
class StoryContent {
 public:
  // What is known beside a word; each is empty where it isn't.
  struct Context {
    std::string Dog, Bundle, RewardType;  // earlier words of the same command
    std::string Skeleton;                 // of the actor that it names; that lies in Bundle
    std::string StoryDog;
  };
  struct Row {
    std::string Script, Scene, Dog;
    std::string File;
    int32_t Line;
  };
  struct Post {
    std::string ID, File;
    int32_t Line;
  };

  // For the stories that go into this bundle.
  StoryContent(const std::filesystem::path& assets, const std::string& bundle, const References& references);

  const std::vector<Row>& Rows() const { return _rows; }
  const std::vector<Post>& Posts() const { return _posts; }
  std::string Check(StoryArgument kind, const std::string& word, const Context& context) const;  // or nothing

  static bool NamesDog(const std::string& place) { return place.find("DOG") != place.npos; }

 private:
  std::string CheckValue(StoryArgument kind, const std::string& word) const;
  std::string CheckPoint(const std::string& word, bool isOfDog) const;
  std::string CheckListed(const std::string& what, const std::string& list, const std::string& word) const;
  std::string CheckInBundle(const std::string& what, const std::string& word, const std::string& bundle) const;
  std::string CheckMaterial(const std::string& word, const std::string& bundle) const;
  std::string CheckTitlePicture(const std::string& word, const std::string& dog) const;
  std::string CheckOfSkeleton(StoryArgument kind, const std::string& word, const std::string& bundle,
                              const std::string& name) const;
  std::string CheckReward(const std::string& type, const std::string& word) const;
  bool IsDog(const std::string& id) const { return _references.NamesOf("DogDescription").contains(id); }

  const References& _references;
  std::vector<Row> _rows;
  std::vector<Post> _posts;
  std::string _emotes;  // their skeleton
  std::set<std::string> _favourites;
  mutable std::map<std::string, std::shared_ptr<const SkeletonData>> _skeletons;
};
