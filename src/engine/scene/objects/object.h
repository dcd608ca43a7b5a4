#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/values/affine.h"
#include "engine/scene/objects/component.h"

class RectTransform;
class Scene;

// A thing in a scene: a name, a place in its parent, children, and components that make it what it
// is. Hidden objects are found like all others. Look-ups of what may be missing answer with a
// Handle, whose -> throws:
//
//   Owner().Find("ContentPanel/Title")->Get<Label>()->SetText(title);
//
// Destroy takes effect at once for all who look; OnDisable, OnDestroy and the memory follow at the
// end of the frame, so that a button can destroy its own window.
class Object : public Tracked {
 public:
  ~Object();  // by the end of the frame only: call Destroy

  std::string Name;

  // A new object, active at once; its components' OnStart comes before their first update.
  static Object& Create(std::string name, Object& parent);
  static Object& Create(std::string name, Scene& scene);
  void Destroy();
  void DestroyChildren();

  Scene& GetScene() const { return *_scene; }
  Container& GetContainer() const;                          // the nearest above: a copy's own, a window's, the scene's
  void SetContainer(std::unique_ptr<Container> container);  // its own, which ends with it
  bool HasContainer() const { return _container != nullptr; }

  // --- activity
  bool IsActiveSelf() const { return _isActiveSelf; }
  bool IsActive() const { return _isActive; }  // with all that it lies in
  void SetActive(bool isActive);

  // --- family
  Object* Parent() const { return _parent; }
  const std::vector<Object*>& Children() const { return _children; }
  enum class Keep { WorldPlace, LocalPlace };
  void SetParent(Object& parent, Keep keep = Keep::WorldPlace);
  void MoveTo(Scene& scene);  // to its roots, with all below
  int32_t SiblingIndex() const;
  void SetSiblingIndex(int32_t index);   // beyond the end means last
  bool IsIn(const Object& other) const;  // below it, or the same

  Handle<Object> Find(std::string_view path) const;      // "Panel/Title", from the children down
  Handle<Object> FindDeep(std::string_view name) const;  // the first of that name, depth first
  std::string Path() const;                              // for messages: "KitchenUI/MainPanel/Title"

  // --- components: by class or by interface
  template <class T, class... Arguments>
  T& Add(Arguments&&... arguments) {
    auto component = std::make_unique<T>(std::forward<Arguments>(arguments)...);
    T& added = *component;
    Add(std::move(component), Component::Hooks::Of<T>());
    return added;
  }
  void Add(std::unique_ptr<Component> component, Component::Hooks hooks);

  template <class T>
  Handle<T> Get() const {
    for (const auto& component : _components)
      if (T* const found = As<T>(*component)) return found;
    return nullptr;
  }
  template <class T>
  T& GetOrAdd() {
    if (const Handle<T> found = Get<T>()) return *found;
    return Add<T>();
  }
  template <class T>
  Handle<T> GetInParents() const {  // this object first
    for (const Object* object = this; object; object = object->_parent)
      if (const Handle<T> found = object->Get<T>()) return found;
    return nullptr;
  }
  template <class T>
  Handle<T> GetInChildren() const {  // this object first, depth first, hidden ones too
    if (const Handle<T> found = Get<T>()) return found;
    for (const Object* child : _children)
      if (const Handle<T> found = child->GetInChildren<T>()) return found;
    return nullptr;
  }
  template <class T>
  std::vector<Handle<T>> GetAllInChildren() const {
    std::vector<Handle<T>> found;
    ForEachInChildren<T>([&](T& component) { found.push_back(&component); });
    return found;
  }
  template <class T, class Function>
  void ForEachInChildren(const Function& function) const {
    for (const auto& component : _components)
      if (T* const match = As<T>(*component)) function(*match);
    for (const Object* child : _children) child->ForEachInChildren<T>(function);
  }
  const std::vector<std::unique_ptr<Component>>& Components() const { return _components; }

  // --- place: y up, degrees counterclockwise; z only decides between things of equal order
  Vector3 LocalPosition() const;
  Vector3 LocalScale() const { return _scale; }
  float LocalRotation() const { return _degrees; }
  void SetLocalPosition(Vector3 position);
  void SetLocalPosition(Vector2 position) { SetLocalPosition({position.x, position.y, _position.z}); }
  void SetLocalScale(Vector3 scale);
  void SetLocalScale(float scale) { SetLocalScale({scale, scale, 1}); }
  void SetLocalRotation(float degrees);

  Vector3 Position() const;  // in the world
  float Rotation() const { return World().Degrees(); }
  void SetPosition(Vector3 position);
  void SetPosition(Vector2 position) { SetPosition({position.x, position.y, Position().z}); }
  void SetRotation(float degrees);
  float OwnZ() const { return _position.z; }
  Vector2 WorldScale() const { return World().Scale(); }
  Affine World() const;  // from this object's space to the world
  Vector2 ToWorld(Vector2 local) const { return World() * local; }
  Vector2 ToLocal(Vector2 world) const { return World().Inverse() * world; }

  RectTransform* GetRect() const { return _rect; }  // none for plain things in the world

  // Where a canvas fills its camera's view, all below it has places within the canvas; only the way
  // from there to the world changes with the camera.
  class Space {
   public:
    virtual Affine ToWorld() const = 0;

   protected:
    ~Space() = default;
  };
  void SetSpace(const Space* space);

 private:
  friend class ObjectLife;
  friend class RectTransform;
  friend class Scene;
  friend class Scenes;

  Object(std::string name, Scene& scene, Object* parent);

  template <class T>
  static T* As(Component& component) {
    if constexpr (std::is_same_v<T, Component>)
      return &component;
    else
      return dynamic_cast<T*>(&component);
  }

  enum class Phase : uint8_t { Built, Initialised, Live };

  void Moved();                   // it or something it hangs on has another place
  const Affine& InSpace() const;  // brings the rectangle up to date, too
  void Detach();
  void SiblingsChanged() const;  // their order, number or activity
  std::vector<Object*>& Siblings() const;

  Scene* _scene;
  Object* _parent;
  std::vector<Object*> _children;
  std::vector<std::unique_ptr<Component>> _components;
  std::unique_ptr<Container> _container;

  Vector3 _position, _scale{1, 1, 1};
  float _degrees = 0;
  RectTransform* _rect = nullptr;
  const Space* _space = nullptr;            // its own, if it is the root of one
  mutable const Space* _inWhich = nullptr;  // the nearest one: its own or that of an object above
  mutable Affine _inSpace;
  mutable bool _isPlaced = false;  // these two are right; then they are for all above, too

  Phase _phase;
  bool _isActiveSelf = true, _isActive = false;
};
