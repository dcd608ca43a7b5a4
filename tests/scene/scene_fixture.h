/*
 * Lets scene tests write their scenes as functions and follow the life of components. Enter and
 * Open store the builder under a name first, then ask Scenes for that name and run a frame, in
 * which Source looks the builder up and calls it. Both count on the scene standing after that one
 * frame, so AreReady has to be true when they are called.
 */
#pragma once
#include <gtest/gtest.h>

#include <map>

#include "engine/core/run/frame.h"
#include "engine/scene/objects/scene.h"

// Scenes written as functions, and a diary in which their components note what happens to them.
class SceneTest : public testing::Test {
 protected:
  using Builder = std::function<void(Scene&)>;

  SceneTest() {
    Scenes::Start([](Container&) {});
    Scenes::SetSource(std::make_unique<Source>(*this));
    // The diary is static and outlives a test, so notes written after the last reading of the
    // previous one must go.
    Diary().clear();
  }
  ~SceneTest() override { Scenes::End(); }

  static std::vector<std::string>& Diary() {
    static std::vector<std::string> diary;
    return diary;
  }
  // Empties the diary as well, so a reading holds only what has happened since the one before.
  static std::vector<std::string> ReadDiary() { return std::exchange(Diary(), {}); }

  // Notes every step of its life with its object's name.
  class Diarist : public Component {
   public:
    ~Diarist() override { Note("freed"); }
    void Initialise(Container&) override {
      // Kept as a copy, because the destructor still needs the name when the owner may be gone.
      _name = Owner().Name;
      Note("initialise");
    }
    void OnCreate() override { Note("create"); }
    void OnEnable() override { Note("enable"); }
    void OnStart() override { Note("start"); }
    void OnUpdate() override {
      if (NotesUpdates) Note("update");
    }
    void OnDisable() override { Note("disable"); }
    void OnDestroy() override { Note("destroy"); }
    // Off unless a test asks for it, as otherwise every frame would add a line for each enabled
    // diarist.
    bool NotesUpdates = false;

   private:
    void Note(const std::string& what) { Diary().push_back(_name + " " + what); }
    std::string _name;
  };

  static void RunFrames(int count = 1) {
    while (count--) Frame::Run(1 / 60.0);
  }

  Scene& Enter(const std::string& name, Builder build) {
    Scenes_[name] = std::move(build);
    Scenes::Change({.name = name});
    RunFrames();
    return Scenes::Current();
  }
  Scene& Open(const std::string& name, Builder build) {
    Scenes_[name] = std::move(build);
    Scenes::Open({.name = name});
    RunFrames();
    return *Scenes::Find(name);
  }

  std::map<std::string, Builder> Scenes_;
  bool AreReady = true;

 private:
  class Source : public Scenes::Source {
   public:
    explicit Source(SceneTest& test) : _test(test) {}
    bool IsReady(const std::string&) override { return _test.AreReady; }
    // at throws for a name that neither Enter nor Open has stored, instead of building an empty
    // scene.
    void Build(const std::string& name, Scene& scene) override { _test.Scenes_.at(name)(scene); }

   private:
    SceneTest& _test;
  };
};
