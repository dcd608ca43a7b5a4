/*
 * Leads objects and components through their lives. Attach initialises a component once its object
 * has left the Built phase, and UpdateActivity creates, enables or disables it as its switch and
 * the objects above demand. On the way Enlist and Enable fill the shared lists from which
 * StartWaiting and the update calls work. End marks a destroyed object at once, while Bury makes
 * the last calls later and clears the lists. Handlers may change the tree or these lists while
 * they run, so loops go by index or over Handles.
 */
#include "engine/scene/objects/object_life.h"

#include "engine/core/run/frame.h"
#include "engine/scene/objects/scene.h"

namespace {

int32_t buildings = 0;
std::vector<Handle<Component>> waitingForStart;
std::vector<Component*> fixedUpdated, updated, lateUpdated;
std::vector<Object*> ended;

template <class Function>
void ForEachBelow(Object& object, const Function& function) {
  // The size is asked for on each round, as the function may add components or children, which
  // would invalidate iterators.
  for (std::size_t i = 0; i < object.Components().size(); ++i) function(*object.Components()[i]);
  for (std::size_t i = 0; i < object.Children().size(); ++i) ForEachBelow(*object.Children()[i], function);
}

// The list may grow inside the calls.
void CallShown(const std::vector<Component*>& components, void (Component::*hook)()) {
  // Hidden ones are skipped but stay listed; only Bury takes components out, once they have ended.
  for (std::size_t i = 0; i < components.size(); ++i)
    if (Component* const component = components[i]; component->IsShown() && component->IsAlive())
      Frame::Guard([&] { (component->*hook)(); });
}

}  // namespace

ObjectLife::Building::Building() { ++buildings; }
ObjectLife::Building::~Building() { --buildings; }
// While a Building exists, new objects begin as Built and Attach passes over their components. The
// counter lets them nest: the end of an inner one doesn't release the outer.
Object::Phase ObjectLife::PhaseFor(Object::Phase ofParent) { return buildings ? Object::Phase::Built : ofParent; }

void ObjectLife::Install(const Object& object, Container& container) {
  for (const Handle<Installer>& installer : object.GetAllInChildren<Installer>())
    Frame::Guard([&] { installer->Install(container); });
}

bool ObjectLife::HasInstaller(const Object& object) { return static_cast<bool>(object.GetInChildren<Installer>()); }

// The phase must change first, since Attach returns at once for Built objects. Initialised is not
// yet Live, so MarkActivity keeps the object inactive and no OnCreate runs before Activate.
void ObjectLife::Initialise(Object& object) {
  SetPhase(object, Object::Phase::Initialised);  // what is added from here on is initialised at once
  std::vector<Handle<Component>> components;     // which may end or move inside each other's calls
  ForEachBelow(object, [&](Component& component) { components.push_back(&component); });
  for (const Handle<Component>& component : components)
    if (component) Attach(*component);
}

void ObjectLife::Activate(Object& object) {
  SetPhase(object, Object::Phase::Live);
  UpdateActivity(object);
}

void ObjectLife::SetPhase(Object& object, Object::Phase phase) {
  object._phase = phase;
  for (Object* child : object._children) SetPhase(*child, phase);
}

void ObjectLife::SetScene(Object& object, Scene& scene) {
  // Relies on a whole subtree sharing one scene, so a move within the scene needs no walk.
  if (object._scene == &scene) return;
  object._scene = &scene;
  for (Object* child : object._children) SetScene(*child, scene);
}

void ObjectLife::Attach(Component& component) {
  const Object& owner = *component._owner;
  if (owner._phase == Object::Phase::Built) return;
  if (!component._isInitialised) {
    // Set before the call, so that an Attach from inside Initialise doesn't initialise it twice.
    component._isInitialised = true;
    Frame::Guard([&] { component.Initialise(owner.GetContainer()); });
  }
  // Initialise may have ended the component itself.
  if (component.IsAlive()) UpdateActivity(component);
}

// First everything is marked, so that a handler sees the whole as it is going to be; then all
// OnCreate run, then all OnEnable. What handlers change meanwhile has its calls inside theirs.
void ObjectLife::UpdateActivity(Object& object) {
  static std::vector<Handle<Component>> changed;  // of all calls under way, the innermost last; keeps its memory
  const std::size_t first = changed.size();
  // Each call works on its own stretch of the list. If the outer one holds entries 0 to 4 and a
  // handler shows an object with two components, the inner call uses 5 and 6 and cuts the list
  // back to 5.
  MarkActivity(object, changed);
  const std::size_t end = changed.size();
  // Each entry is tested again, as an earlier handler may have ended the component or hidden its
  // object. Disabled components are created here too; their switch only holds back OnEnable.
  for (std::size_t i = first; i < end; ++i)
    if (changed[i] && changed[i]->_owner->_isActive) Enlist(*changed[i]);
  for (std::size_t i = first; i < end; ++i)
    if (changed[i]) UpdateActivity(*changed[i]);
  changed.resize(first);
}

// What comes into something that has ended never lives: it goes with it.
void ObjectLife::MarkActivity(Object& object, std::vector<Handle<Component>>& changed) {
  const Object* const parent = object._parent;
  const bool isActiveAbove = parent ? parent->_isActive && parent->IsAlive() : object._scene->IsAlive();
  const bool isActive = object._isActiveSelf && object._phase == Object::Phase::Live && isActiveAbove;
  // If this object stays as it was, so does what lies below; a switch further down makes its own
  // call when it is turned.
  if (isActive == object._isActive) return;
  object._isActive = isActive;
  for (const auto& component : object._components) changed.push_back(component.get());
  for (Object* child : object._children) MarkActivity(*child, changed);
}

void ObjectLife::UpdateActivity(Component& component) {
  const Object& owner = *component._owner;
  if (owner._isActive && owner.IsAlive()) Enlist(component);
  // Worked out after Enlist, so that an OnCreate which switches its component off gets no
  // OnEnable.
  const bool isActive = component._isEnabled && owner._isActive && owner.IsAlive() && component.IsAlive();
  // Because of this comparison OnEnable and OnDisable take turns, however often an update is asked
  // for.
  if (isActive == component._isActive) return;
  if (isActive)
    Enable(component);
  else
    Disable(component);
}

void ObjectLife::Enlist(Component& component) {
  if (component._isCreated) return;
  // Set before OnCreate, which may lead back here. It also keeps the component from entering the
  // update lists twice.
  component._isCreated = true;
  if (component._hooks.fixedUpdate) fixedUpdated.push_back(&component);
  if (component._hooks.update) updated.push_back(&component);
  if (component._hooks.lateUpdate) lateUpdated.push_back(&component);
  Frame::Guard([&] { component.OnCreate(); });
}

void ObjectLife::Enable(Component& component) {
  component._isActive = true;
  // Shown, hidden and shown again before its start, a component still waits in the list only once.
  if (!component._isStarted && !std::exchange(component._isWaitingForStart, true))
    waitingForStart.push_back(&component);
  Frame::Guard([&] { component.OnEnable(); });
}

void ObjectLife::Disable(Component& component) {
  component._isActive = false;
  Frame::Guard([&] { component.OnDisable(); });
}

void ObjectLife::End(Object& object) {
  EndAll(object);
  // Only the top of the destroyed part is listed; Bury walks down from it.
  ended.push_back(&object);
}

void ObjectLife::EndAll(Object& object) {
  ForEachBelow(object, [](Component& component) { component.EndLife(); });
  const auto endObject = [](const auto& self, Object& ending) -> void {
    ending.EndLife();
    for (Object* child : ending.Children()) self(self, *child);
  };
  endObject(endObject, object);
}

void ObjectLife::StartWaiting() {
  // An OnStart may enable further components; they join the end of the list and start in this same
  // run.
  for (std::size_t i = 0; i < waitingForStart.size(); ++i) {
    const Handle<Component> component = waitingForStart[i];
    // One of these calls may take a picture, and that starts the others. Who is hidden again waits anew.
    if (!component || !std::exchange(component->_isWaitingForStart, false) || !component->_isActive) continue;
    component->_isStarted = true;
    Frame::Guard([&] { component->OnStart(); });
  }
  waitingForStart.clear();
}

void ObjectLife::FixedUpdate() { CallShown(fixedUpdated, &Component::OnFixedUpdate); }
void ObjectLife::Update() { CallShown(updated, &Component::OnUpdate); }
void ObjectLife::LateUpdate() { CallShown(lateUpdated, &Component::OnLateUpdate); }

void ObjectLife::Bury() {
  if (ended.empty()) return;
  for (std::size_t i = 0; i < ended.size(); ++i) Bury(*ended[i]);  // their last calls may end others
  ended.clear();
  // This still reads the ended components, so their memory has to outlast the three erasures.
  const auto hasEnded = [](const Component* component) { return !component->IsAlive(); };
  std::erase_if(fixedUpdated, hasEnded);
  std::erase_if(updated, hasEnded);
  std::erase_if(lateUpdated, hasEnded);
}

void ObjectLife::Bury(Object& object) {
  // Everything below is disabled before the first OnDestroy runs, so that no handler there meets a
  // neighbour that is still active.
  ForEachBelow(object, [](Component& component) {
    if (component._isActive) Disable(component);
  });
  ForEachBelow(object, [](Component& component) {
    // What was never active had no OnCreate, so it gets no OnDestroy either.
    if (component._isCreated) Frame::Guard([&] { component.OnDestroy(); });
  });
  EndAll(object);  // what came into it after its end, too
  FreeLater(&object);
}
