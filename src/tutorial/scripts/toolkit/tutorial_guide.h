#pragma once
#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/run/container.h"
#include "tutorial/model/guidance_target_name.h"

class TutorialStep;
struct IGuidableObject;

// What the hand may point at, and with which gesture: KITCHEN_DOOR, {SOME_INV_STUB, DRAG}, {SHOP_ITEM, "FOOD_CAN"}.
struct Pointer {
  Pointer(GuidanceTargetName name, GuidanceType type = GuidanceType::TAP) : Target(NameOf(name)), Type(type) {}
  Pointer(GuidanceTargetName name, std::string_view which, GuidanceType type = GuidanceType::TAP)
      : Target(GuidanceTargetID(name, which)), Type(type) {}

  std::string Target;
  GuidanceType Type;
};

// How tutorials show things: the hand, the line and the pages of help, the guides, the blackout. In a scene without
// guidance all of it does nothing, nor does it in the studio: there the stream shows its own.
//
//   _guide.Avatar("AVATAR_KITCHEN", [this] { _guide.Point({KITCHEN_DOOR}); _guide.Text("TUTORIAL_BAKE_BISCUIT"); });
class TutorialGuide : public Tracked {
 public:
  explicit TutorialGuide(Container& container) : _container(container) {}

  // At the first of them that can be seen, or else at the way to them, or back into the house.
  void Point(std::vector<Pointer> ways) const;
  void PointAtPiece(const Pointer& piece) const;        // of furniture, to be placed
  void LeadToDogs(std::string_view zoneID = {}) const;  // of the house, if no zone is given; any drawer stays open
  void PointAt(Maybe<const IGuidableObject> view) const;

  void Text(std::string_view guidanceID) const;
  void Help(const std::string& guidanceID, std::string stepName) const;  // the line, and its page if the step lasts
  void Window(std::string_view guidanceID) const;
  void Avatar(std::string_view guidanceID, std::function<void()> then = [] {});  // then: if the step still runs

  void Blackout(std::string_view target) const;
  void ClearBlackout() const;

 private:
  template <class Service>
  Maybe<Service> FindAtHome() const;
  void Show(const std::vector<Pointer>& ways) const;
  Maybe<TutorialStep> RunningStep() const;

  Container& _container;
};
