#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/run/callback.h"
#include "engine/core/run/container.h"
#include "engine/core/run/event.h"
#include "engine/scene/objects/object.h"

// A set of objects that come and go together, with a container of their own. One full scene is there
// at a time; windows and events' scenes lie over it.
class Scene : public Tracked {
 public:
  const std::string& Name() const { return _name; }
  bool IsFull() const { return _isFull; }
  bool IsLoaded() const { return _phase == Object::Phase::Live; }
  const std::vector<Object*>& Roots() const { return _roots; }
  Container& GetContainer() const { return *_container; }
  Handle<Object> Find(std::string_view path) const;  // from the roots down: "KitchenUI/MainPanel"
  template <class T>
  Handle<T> GetInRoots() const {  // on a root itself
    for (const Object* root : _roots)
      if (const Handle<T> found = root->Get<T>()) return found;
    return nullptr;
  }

 private:
  friend class Object;
  friend class ObjectLife;
  friend class Scenes;
  Scene(std::string name, bool isFull) : _name(std::move(name)), _isFull(isFull) {}

  std::string _name;
  bool _isFull;
  Object::Phase _phase = Object::Phase::Built;
  std::vector<Object*> _roots;
  std::unique_ptr<Container> _container;
};

// What is to be loaded, and how it is tied to the rest.
struct SceneLoad {
  std::string name;
  std::string parentContainer = {};                // by name; otherwise the full scene's, or the app's for a full scene
  std::string containerName = {};                  // under which later scenes find this one's
  std::function<void(Container&)> bind = nullptr;  // more for the scene's container, before its installers
  Callback<Handle<Scene>> loaded = nullptr;        // after OnEnable, before the services' Initialize; none if it failed
};

// All that is loaded. Loads answer in a later frame. A change of the full scene is only noted when
// it is asked for: the frame runs to its end, loads still under way for the old scene are dropped,
// and the new scene is built when the old one has gone for good. A second wish waits for the first.
class Scenes {
 public:
  static void Open(SceneLoad load);    // over the current full scene
  static void Change(SceneLoad load);  // instead of it
  static void Close(Scene& scene, Callback<> closed = nullptr);

  static Scene& Current();                           // the full one
  static bool IsChanging();                          // from the wish until the new one is there
  static Scene& Lasting();                           // its objects outlive every change
  static const std::vector<Scene*>& All();           // the lasting one, the full one, then in the order of loading
  static Handle<Scene> Find(std::string_view name);  // the last loaded of that name
  static Handle<Object> FindObject(
      std::string_view path);  // in all scenes, the latest first; a plain name at any depth

  static Container& App();  // the container that outlives every scene

  static Event<Scene&> OnLoaded;  // any scene, before its own callback
  static Event<> OnChanged;       // it has gone with all its windows; the new one isn't built yet

  // Where scenes come from: scene files, or a test. Ready when what the scene shows at once is there.
  class Source {
   public:
    virtual ~Source() = default;
    virtual bool IsReady(
        const std::string& name) = 0;  // asked each frame until it is; throws when there is no such scene
    virtual void Build(const std::string& name, Scene& scene) = 0;
  };
  static void SetSource(std::unique_ptr<Source> source);

  static void Start(std::function<void(Container&)> installApp);  // the app's container, and the frame's steps
  static void End();                                              // everything, as at the program's end

 private:
  static void UpdateOpening();
  static void UpdateChange();
  static bool IsReady(const SceneLoad& load);
  static void Build(const SceneLoad& load, bool isFull);
  static void EndNow(Scene& scene);
  static void Bury();
  static void ForEachContainer(void (Container::*call)());
};

// A copy of a template in a running scene: built while inactive, then given a container with its
// arguments, initialised, and active when Build returns. Used by scene files and by factories.
Object& BuildObject(Object& parent, const std::function<Object&(Object& parent)>& build,
                    const std::function<void(Container&)>& bind = nullptr);
