/*
 * Keeps the loaded scenes in one shared state that stands from Start to End, and works on it from
 * the frame's steps. Open and Change only queue a load; UpdateOpening and UpdateChange take it out
 * once the source is ready and pass it to Build, which installs, initialises and activates its
 * objects in that order. Close takes a scene off the list at once, but its container and memory
 * stay until Bury. BuildObject leads a single copy through the same stages inside a running scene.
 */
#include "engine/scene/objects/scene.h"

#include <deque>

#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"
#include "engine/core/run/frame.h"
#include "engine/scene/layout/layout.h"
#include "engine/scene/objects/object_life.h"

Event<Scene&> Scenes::OnLoaded;
Event<> Scenes::OnChanged;

namespace {

struct Loaded {
  std::vector<Scene*> scenes;  // the lasting one first
  std::unique_ptr<Container> app;
  std::unique_ptr<Scenes::Source> source;
  std::vector<SceneLoad> opening;                      // in the order of asking
  std::deque<SceneLoad> changes;                       // the first may be under way
  bool isArriving = false;                             // the old scene has gone, the first change's isn't there yet
  std::vector<std::pair<Scene*, Callback<>>> closing;  // at the end of the frame
  struct : Tracked {
  } steps;  // owns the work in the frame's steps
};
std::unique_ptr<Loaded> loaded;

Loaded& TheLoaded() { return *Existing(loaded.get()); }

}  // namespace

Handle<Object> Scene::Find(std::string_view path) const {
  const std::size_t end = path.find('/');
  for (Object* root : _roots) {
    if (root->Name != path.substr(0, end)) continue;
    if (end == std::string_view::npos) return root;
    // Roots may share a name: when the rest of the path isn't below this one, the next root of
    // that name is tried.
    if (const Handle<Object> found = root->Find(path.substr(end + 1))) return found;
  }
  return nullptr;
}

void Scenes::Start(std::function<void(Container&)> installApp) {
  End();
  loaded = std::make_unique<Loaded>();
  loaded->app = std::make_unique<Container>();
  // Must stay first in the list, as UpdateChange ends whatever comes after it. It never goes
  // through Build, so its container and phase are set here by hand.
  Scene& lasting = *loaded->scenes.emplace_back(new Scene("", false));
  lasting._container = std::make_unique<Container>(loaded->app.get());
  lasting._phase = Object::Phase::Live;
  if (installApp) installApp(*loaded->app);

  Frame::Add(Step::Input, loaded->steps, &Scenes::UpdateOpening);
  Frame::Add(Step::Start, loaded->steps, &ObjectLife::StartWaiting);
  Frame::Add(Step::Tick, loaded->steps, [] { ForEachContainer(&Container::Tick); });
  Frame::Add(Step::Fixed, loaded->steps, &ObjectLife::FixedUpdate);
  Frame::Add(Step::Update, loaded->steps, &ObjectLife::Update);
  // A second round, for what has begun to wait since the Start step.
  Frame::Add(Step::LateUpdate, loaded->steps, &ObjectLife::StartWaiting);
  Frame::Add(Step::LateUpdate, loaded->steps, [] { ForEachContainer(&Container::LateTick); });
  Frame::Add(Step::LateUpdate, loaded->steps, &ObjectLife::LateUpdate);
  Frame::Add(Step::End, loaded->steps, &Scenes::Bury);
  Frame::Add(Step::Draw, loaded->steps, &Layout::Update);
  Frame::Add(Step::Between, loaded->steps, &Scenes::UpdateChange);
  loaded->app->Start();
  loaded->app->Initialize();
}

void Scenes::End() {
  if (!loaded) return;
  while (!loaded->scenes.empty()) EndNow(*loaded->scenes.back());
  // Only after the scenes, whose containers have this one above them.
  loaded->app->Dispose();
  FreeEnded();
  loaded = nullptr;
}

void Scenes::SetSource(std::unique_ptr<Source> source) { TheLoaded().source = std::move(source); }
Container& Scenes::App() { return *TheLoaded().app; }
// While End runs the list can be empty though loaded still stands, and front() of an empty vector
// is undefined.
Scene& Scenes::Lasting() { return *Existing(TheLoaded().scenes.empty() ? nullptr : loaded->scenes.front()); }
const std::vector<Scene*>& Scenes::All() { return TheLoaded().scenes; }

Scene& Scenes::Current() {
  for (Scene* scene : All())
    if (scene->IsFull()) return *scene;
  throw InvalidOperationError("No full scene is loaded");
}

Handle<Scene> Scenes::Find(std::string_view name) {
  const auto found =
      std::find_if(All().rbegin(), All().rend(), [&](const Scene* scene) { return scene->Name() == name; });
  return found == All().rend() ? nullptr : Handle(*found);
}

Handle<Object> Scenes::FindObject(std::string_view path) {
  for (auto scene = All().rbegin(); scene != All().rend(); ++scene)
    if (const Handle<Object> found = (*scene)->Find(path)) return found;
  // Reached only when no scene has the path from its roots down, so an exact path in an old scene
  // wins over a deeper match in a newer one.
  for (auto scene = All().rbegin(); scene != All().rend(); ++scene)
    for (const Object* root : (*scene)->Roots())
      if (const Handle<Object> found = root->FindDeep(path)) return found;
  return nullptr;
}

void Scenes::Open(SceneLoad load) { TheLoaded().opening.push_back(std::move(load)); }

void Scenes::Change(SceneLoad load) { TheLoaded().changes.push_back(std::move(load)); }

bool Scenes::IsChanging() { return !TheLoaded().changes.empty(); }

// --- building

void Scenes::UpdateOpening() {
  if (loaded->isArriving) return;  // asked for since the old scene has gone: for the new one
  for (std::size_t i = 0; i < loaded->opening.size();) {
    if (!IsReady(loaded->opening[i])) {
      ++i;
      continue;
    }
    // Moved out and erased before Build, whose callbacks may call Open and so make the vector
    // reallocate. The index stays, since the next load has slid into its place.
    const SceneLoad load = std::move(loaded->opening[i]);
    loaded->opening.erase(loaded->opening.begin() + static_cast<std::ptrdiff_t>(i));
    Build(load, false);
  }
}

// An error counts as ready, so that the load leaves its queue and Build can answer it with none.
// Otherwise a wrong name would hold up all changes behind it.
bool Scenes::IsReady(const SceneLoad& load) {
  try {
    return Existing(loaded->source.get())->IsReady(load.name);
  } catch (...) {
    return true;  // building it says what is wrong
  }
}

void Scenes::Build(const SceneLoad& load, bool isFull) {
  Scene& scene = *loaded->scenes.emplace_back(new Scene(load.name, isFull));
  try {
    // Current() throws when there is no full scene, so a scene meant to lie over one then fails
    // here unless it names its parent.
    Container& parent = !load.parentContainer.empty() ? *App().Named(load.parentContainer)
                        : isFull                      ? App()
                                                      : Current().GetContainer();
    scene._container = std::make_unique<Container>(&parent);
    if (!load.containerName.empty()) scene._container->AddName(load.containerName);
    {
      const ObjectLife::Building building;
      Existing(loaded->source.get())->Build(load.name, scene);
    }
    if (load.bind) load.bind(*scene._container);
  } catch (...) {
    Log::Exception(std::current_exception());
    // Ends what was built so far at once; OnLoaded isn't raised for it.
    EndNow(scene);
    load.loaded(nullptr);
    return;
  }
  std::vector<Handle<Object>> roots(scene._roots.begin(), scene._roots.end());  // some may go inside another's calls
  // All roots install before the first is initialised, so the order of roots doesn't decide which
  // bindings an earlier one finds.
  for (const Handle<Object>& root : roots) ObjectLife::Install(*root, *scene._container);
  scene._phase = Object::Phase::Initialised;
  for (const Handle<Object>& root : roots)
    if (root) ObjectLife::Initialise(*root);
  scene._container->Start();
  scene._phase = Object::Phase::Live;
  // The first roots now stand in the list twice: A and B, with C made meanwhile, give A B A B C.
  // Activate is therefore called again on those that live already.
  roots.insert(roots.end(), scene._roots.begin(), scene._roots.end());  // and new ones have come
  for (const Handle<Object>& root : roots)
    if (root) ObjectLife::Activate(*root);
  // One of its own may have closed it meanwhile; then the answer is none.
  if (scene.IsAlive()) Frame::Guard([&] { OnLoaded(scene); });
  Frame::Guard([&] { load.loaded(&scene); });
  // A scene closed in one of these callbacks keeps its memory until Bury, so it can still be
  // asked.
  if (scene.IsAlive()) scene._container->Initialize();
}

// --- ending

void Scenes::Close(Scene& scene, Callback<> closed) {
  // A scene that was closed before answers at once instead of at the end of the frame, and can't
  // enter the closing list twice.
  if (!scene.IsAlive()) return closed();
  while (!scene._roots.empty()) scene._roots.back()->Destroy();
  scene.EndLife();
  std::erase(loaded->scenes, &scene);
  loaded->closing.emplace_back(&scene, std::move(closed));
}

void Scenes::Bury() {
  // Comes before the containers are disposed, so that OnDisable and OnDestroy still find theirs.
  ObjectLife::Bury();
  // The list is swapped for an empty one first: a callback that closes another scene adds to the
  // new list, which waits for the next Bury.
  for (const auto& [scene, closed] : std::exchange(loaded->closing, {})) {
    // There is none when Build failed before making it.
    if (scene->_container) scene->_container->Dispose();
    while (!scene->_roots.empty()) scene->_roots.back()->Destroy();  // its last calls may have made some
    FreeLater(scene);
    Frame::Guard([&closed = closed] { closed(); });
  }
  // Once more, for the objects destroyed in the loop above.
  ObjectLife::Bury();
}

void Scenes::EndNow(Scene& scene) {
  Close(scene);
  Bury();
  FreeEnded();
}

void Scenes::UpdateChange() {
  if (loaded->changes.empty()) return;
  // The old scenes go once, on the first call for a wish; in later frames the flag leaves only the
  // question whether the new one is ready.
  if (!loaded->isArriving) {
    loaded->isArriving = true;
    while (loaded->scenes.size() > 1) EndNow(*loaded->scenes.back());
    // Drops even what the old scenes asked for in their last calls. What OnChanged asks for comes
    // after this and is kept for the new scene.
    loaded->opening.clear();
    Frame::Guard([] { OnChanged(); });
  }
  if (!IsReady(loaded->changes.front())) return;
  const SceneLoad load = std::move(loaded->changes.front());
  loaded->changes.pop_front();
  loaded->isArriving = false;
  Build(load, true);
}

void Scenes::ForEachContainer(void (Container::*call)()) {
  (loaded->app.get()->*call)();
  // By index, since a call may close a scene, and erasing from the vector would invalidate
  // iterators.
  for (std::size_t i = 0; i < loaded->scenes.size(); ++i) (loaded->scenes[i]->GetContainer().*call)();
}

// --- copies

Object& BuildObject(Object& parent, const std::function<Object&(Object&)>& build,
                    const std::function<void(Container&)>& bind) {
  // Tells old children from new ones if something throws: with 3 before and 5 now, two are
  // destroyed from the back. The count is needed because build may throw before it returns an
  // object.
  const std::size_t before = parent.Children().size();
  Object* object = nullptr;
  try {
    {
      const ObjectLife::Building building;
      object = &build(parent);
    }
    if (bind || ObjectLife::HasInstaller(*object))
      object->SetContainer(std::make_unique<Container>(&parent.GetContainer()));
    if (bind) bind(object->GetContainer());
  } catch (...) {
    while (parent.Children().size() > before) parent.Children().back()->Destroy();  // half of it may be there
    // Unlike a scene's Build, the error goes on to the caller.
    throw;
  }
  if (object->HasContainer()) ObjectLife::Install(*object, object->GetContainer());
  ObjectLife::Initialise(*object);
  if (object->HasContainer()) object->GetContainer().Start();
  ObjectLife::Activate(*object);
  if (object->HasContainer()) object->GetContainer().Initialize();
  return *object;
}
