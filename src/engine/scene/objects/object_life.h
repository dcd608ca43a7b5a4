#pragma once
#include <vector>

#include "engine/scene/objects/object.h"

// Leads objects through their life (component.h names the steps) and keeps the lists of those that
// are updated each frame. Used by objects, scenes and cameras only.
class ObjectLife {
 public:
  // What is created within its scope waits for Initialise and Activate, however long it takes.
  class Building {
   public:
    Building();
    ~Building();
  };
  static Object::Phase PhaseFor(Object::Phase ofParent);

  static void Install(const Object& object, Container& container);
  static bool HasInstaller(const Object& object);
  static void Initialise(Object& object);  // and all below
  static void Activate(Object& object);    // likewise: from now on it lives

  static void Attach(Component& component);            // added to an object that may live already
  static void SetScene(Object& object, Scene& scene);  // with all below
  static void UpdateActivity(Object& object);
  static void UpdateActivity(Component& component);
  static void End(Object& object);  // at once for all who look; the rest at the end of the frame

  static void StartWaiting();
  static void FixedUpdate();
  static void Update();
  static void LateUpdate();
  static void Bury();  // OnDisable and OnDestroy of what has ended; then its memory may go

 private:
  static void SetPhase(Object& object, Object::Phase phase);
  static void Enlist(Component& component);
  static void Enable(Component& component);
  static void Disable(Component& component);
  static void MarkActivity(Object& object, std::vector<Handle<Component>>& changed);
  static void EndAll(Object& object);
  static void Bury(Object& object);
};
