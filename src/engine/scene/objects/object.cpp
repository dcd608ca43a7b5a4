/*
 * Keeps the tree of scene objects, their components and their places. Placement is lazy: a change
 * calls Moved, which marks the object and what is placed below it as out of date, and InSpace
 * recomputes on the next read, parents first. Changes of parent or scene relink the object, settle
 * its place and only then let ObjectLife update its activity, so that handlers meet it where it is
 * going to be.
 */
#include "engine/scene/objects/object.h"

#include "engine/core/log/errors.h"
#include "engine/scene/layout/rect_transform.h"
#include "engine/scene/objects/object_life.h"
#include "engine/scene/objects/scene.h"

namespace {

// Where an object lies in the world, whatever it hangs on.
class WorldPlace {
 public:
  explicit WorldPlace(const Object& object)
      : _position(object.Position()), _degrees(object.Rotation()), _scale(object.WorldScale()) {}
  void Restore(Object& object) const {
    const Vector2 above = object.Parent() ? object.Parent()->WorldScale() : Vector2{1, 1};
    // World scale 2 under a parent of scale 4 gives 0.5. Under a parent scaled to 0 no local scale
    // could restore it, so 0 is taken instead of dividing by zero.
    object.SetLocalScale({above.x ? _scale.x / above.x : 0, above.y ? _scale.y / above.y : 0, object.LocalScale().z});
    object.SetRotation(_degrees);
    object.SetPosition(_position);
  }

 private:
  Vector3 _position;
  float _degrees;
  Vector2 _scale;
};

}  // namespace

Object::Object(std::string name, Scene& scene, Object* parent)
    : Name(std::move(name)),
      _scene(&scene),
      _parent(parent),
      _phase(ObjectLife::PhaseFor(parent ? parent->_phase : scene._phase)) {
  Siblings().push_back(this);
}

Object::~Object() {
  if (_container) _container->Dispose();  // while its views are still there
  // Children are owned through these raw pointers. Whoever leaves the list through Detach is no
  // longer deleted here.
  for (const Object* child : _children) delete child;
}

Object& Object::Create(std::string name, Object& parent) {
  Object& object = *new Object(std::move(name), parent.GetScene(), &parent);
  // Makes the still empty object active if what it lies in is, so that components added next are
  // created and enabled inside Add.
  ObjectLife::UpdateActivity(object);
  return object;
}

Object& Object::Create(std::string name, Scene& scene) {
  Object& object = *new Object(std::move(name), scene, nullptr);
  ObjectLife::UpdateActivity(object);
  return object;
}

void Object::Destroy() {
  if (!IsAlive()) return;
  // Only the list of siblings loses it. _parent stays, so that GetContainer and Path still climb
  // from it during its last calls.
  Detach();
  ObjectLife::End(*this);
}

// The loop ends because each Destroy detaches its child from _children.
void Object::DestroyChildren() {
  if (!IsAlive()) return;  // they have ended with it
  while (!_children.empty()) _children.back()->Destroy();
}

Container& Object::GetContainer() const {
  for (const Object* object = this; object; object = object->_parent)
    if (object->_container) return *object->_container;
  return _scene->GetContainer();
}

void Object::SetContainer(std::unique_ptr<Container> container) { _container = std::move(container); }

void Object::SetActive(bool isActive) {
  if (_isActiveSelf == isActive || !IsAlive()) return;
  _isActiveSelf = isActive;
  ObjectLife::UpdateActivity(*this);
  SiblingsChanged();
}

// --- family

std::vector<Object*>& Object::Siblings() const { return _parent ? _parent->_children : _scene->_roots; }

void Object::Detach() {
  std::erase(Siblings(), this);
  SiblingsChanged();
}

void Object::SiblingsChanged() const {
  if (_parent) Layout::Mark(*_parent);
}

void Object::SetParent(Object& parent, Keep keep) {
  if (_parent == &parent || !IsAlive()) return;
  // Checked before anything changes, so a throw leaves the tree as it was. IsIn is also true for
  // the object itself.
  if (parent.IsIn(*this)) throw InvalidOperationError("An object can't lie in itself: " + Path());
  // Must be taken while the object still hangs on its old parent.
  const WorldPlace place(*this);
  Detach();
  _parent = &parent;
  parent._children.push_back(this);
  ObjectLife::SetScene(*this, *parent._scene);
  // The cached placement still comes from the old parent, and with Keep::LocalPlace nothing later
  // would drop it.
  Moved();
  if (keep == Keep::WorldPlace) place.Restore(*this);
  SiblingsChanged();
  ObjectLife::UpdateActivity(*this);
}

void Object::MoveTo(Scene& scene) {
  if ((!_parent && _scene == &scene) || !IsAlive()) return;
  const WorldPlace place(*this);
  // Siblings() picks its list by _parent and _scene, so this has to come before either changes.
  Detach();
  _parent = nullptr;
  scene._roots.push_back(this);
  ObjectLife::SetScene(*this, scene);
  Moved();
  place.Restore(*this);
  ObjectLife::UpdateActivity(*this);
}

// For an object that was detached by Destroy, this is the number of siblings left.
int32_t Object::SiblingIndex() const {
  const auto& siblings = Siblings();
  return static_cast<int32_t>(std::find(siblings.begin(), siblings.end(), this) - siblings.begin());
}

void Object::SetSiblingIndex(int32_t index) {
  if (!IsAlive()) return;
  auto& siblings = Siblings();
  std::erase(siblings, this);
  // The size is read after the erase: of three siblings two are left, so index 5 becomes 2, the
  // end. Negative indices mean first.
  siblings.insert(siblings.begin() + std::clamp<int32_t>(index, 0, static_cast<int32_t>(siblings.size())), this);
  SiblingsChanged();
}

bool Object::IsIn(const Object& other) const {
  for (const Object* object = this; object; object = object->_parent)
    if (object == &other) return true;
  return false;
}

Handle<Object> Object::Find(std::string_view path) const {
  const std::size_t end = path.find('/');
  const std::string_view name = path.substr(0, end);
  for (Object* child : _children) {
    if (child->Name != name) continue;
    if (end == std::string_view::npos) return child;
    // Names needn't be unique. If the first "Panel" has no "Title", the search goes on with the
    // next "Panel".
    if (const Handle<Object> found = child->Find(path.substr(end + 1))) return found;
  }
  return nullptr;
}

Handle<Object> Object::FindDeep(std::string_view name) const {
  for (Object* child : _children) {
    if (child->Name == name) return child;
    if (const Handle<Object> found = child->FindDeep(name)) return found;
  }
  return nullptr;
}

std::string Object::Path() const { return _parent ? _parent->Path() + '/' + Name : Name; }

void Object::Add(std::unique_ptr<Component> component, Component::Hooks hooks) {
  // Set first, since SetLocalPosition and Attach below reach the object through it.
  component->_owner = this;
  component->_hooks = hooks;
  Component& added = *component;
  _components.push_back(std::move(component));
  if (const auto rect = dynamic_cast<RectTransform*>(&added)) {
    rect->SetLocalPosition(_position);  // a plain thing keeps its place
    _rect = rect;
    Moved();
    SiblingsChanged();
  }
  // Comes last because it may run Initialise, OnCreate and OnEnable, which can then find the
  // component and its rectangle on the object.
  ObjectLife::Attach(added);
}

// --- place

Vector3 Object::LocalPosition() const {
  // With a rectangle, x and y follow from the anchors and change with the parent's size; _position
  // then supplies only z.
  if (!_rect) return _position;
  const Vector2 position = _rect->LocalPosition();
  return {position.x, position.y, _position.z};
}

void Object::SetLocalPosition(Vector3 position) {
  _position = position;
  if (_rect) _rect->SetLocalPosition(position);
  Moved();
}

void Object::SetLocalScale(Vector3 scale) {
  _scale = scale;
  Moved();
}

void Object::SetLocalRotation(float degrees) {
  _degrees = degrees;
  Moved();
}

Vector3 Object::Position() const {
  const Affine world = World();
  float z = 0;
  // Depths simply add up, untouched by scale or rotation. SetPosition reverses this: z 5 under a
  // parent at 3 is stored as 2.
  for (const Object* object = this; object; object = object->_parent) z += object->_position.z;
  return {world.tx, world.ty, z};
}

void Object::SetPosition(Vector3 position) {
  const Vector2 local = _parent ? _parent->ToLocal(position) : Vector2(position);
  SetLocalPosition({local.x, local.y, position.z - (_parent ? _parent->Position().z : 0)});
}

void Object::SetRotation(float degrees) { SetLocalRotation(degrees - (_parent ? _parent->Rotation() : 0)); }

Affine Object::World() const {
  // Has to run before _inWhich is read, because it sets that too.
  const Affine& inSpace = InSpace();
  // The way out of the space is asked for on each call and never cached, so a camera can move
  // without a call to Moved.
  return _inWhich ? _inWhich->ToWorld() * inSpace : inSpace;
}

void Object::SetSpace(const Space* space) {
  _space = space;
  Moved();
}

// Whoever is placed has been placed after all above it, so below an unplaced one nobody is.
void Object::Moved() {
  // A second move before the next read ends here, without another walk through the children.
  if (!_isPlaced) return;
  _isPlaced = false;
  if (_rect) Layout::Moved(*_rect);
  for (Object* child : _children) child->Moved();
}

const Affine& Object::InSpace() const {
  if (_isPlaced) return _inSpace;
  // Placing the parent first keeps the rule that a placed object has only placed ones above it, on
  // which Moved relies.
  const Affine above = _parent ? _parent->InSpace() : Affine{};
  // Needed before Shifted, which reads the size.
  if (_rect) _rect->UpdateSize();
  _inWhich = _space ? _space : _parent ? _parent->_inWhich : nullptr;
  // The root of a space is its origin: its own position, rotation, scale and shift are left out,
  // and its children are placed from there.
  _inSpace = _space ? Affine{} : above * Affine::Of(LocalPosition(), _degrees, _scale);
  if (_rect && !_space) _inSpace = _inSpace * _rect->Shifted();
  _isPlaced = true;
  return _inSpace;
}
