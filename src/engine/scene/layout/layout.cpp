/*
 * Queues rectangles whose layout may be out of date and works the queue off in Update. Mark notes
 * a real change, while Moved only asks for a check, and Update skips the work if the size is still
 * the one that the last pass stored. A pass starts at the outermost group, whichever rectangle was
 * marked, and clears the marks of all it has arranged.
 */
#include "engine/scene/layout/layout.h"

#include "engine/scene/layout/layout_group.h"

namespace {

constexpr int MostRounds = 8;  // a group in a plain element waits for the round after the one that sizes that

// Handles, since a rectangle may be gone before its turn comes.
std::vector<Handle<RectTransform>>& Marked() {
  static std::vector<Handle<RectTransform>> marked;
  return marked;
}

}  // namespace

// One pass over the groups that lie directly in one another: the widths are measured from the inside
// out and given from the outside in, then the heights that follow from them.
struct LayoutPass {
  static void Run(RectTransform& rect) {
    // A child's new wish can change every group around it, so the pass starts at the top of the
    // unbroken chain of groups.
    RectTransform* root = &rect;
    while (root->Parent() && GroupOf(*root->Parent())) root = root->Parent();
    for (const Axis axis : {Axis::X, Axis::Y}) {
      Measure(*root, axis);
      // Widths are final before any height is measured; a grid's rows, for one, depend on its
      // width.
      Place(*root, axis);
    }
    Finish(*root);
  }

 private:
  static LayoutGroup* GroupOf(const RectTransform& rect) {
    if (rect.LayoutPart.Arrangers == 0) return nullptr;
    const Handle<LayoutGroup> group = rect.Owner().Get<LayoutGroup>();
    return group && group->IsActive() ? group.Get() : nullptr;
  }

  static void Measure(RectTransform& rect, Axis axis) {
    LayoutGroup* const group = GroupOf(rect);
    if (!group) return;
    // Once a pass; the y axis works with the same children.
    if (axis == Axis::X) group->FindChildren();
    // Children first, because the group's own Measure may read what they have just stored in
    // _wanted.
    for (RectTransform* child : group->_children) Measure(*child, axis);
    group->_wanted[static_cast<std::size_t>(axis)] = group->Measure(axis);
  }

  static void Place(RectTransform& rect, Axis axis) {
    if (rect.LayoutPart.Arrangers == 0) return;
    // Before the group places anything, since it reads this size to do so.
    if (const Handle<ContentSize> content = rect.Owner().Get<ContentSize>(); content && content->IsActive())
      if (axis == Axis::X ? content->Width : content->Height)
        LayoutGroup::Resize(rect, axis, LayoutGroup::WantedBy(rect, axis).Preferred);
    if (LayoutGroup* const group = GroupOf(rect)) {
      group->Place(axis);
      for (RectTransform* child : group->_children) Place(*child, axis);
    }
  }

  static void Finish(RectTransform& rect) {
    if (rect.LayoutPart.Arrangers == 0) return;
    // Stored for the comparison in Update. Entries of these rectangles that still wait in the
    // queue are skipped once IsMarked is false.
    rect.LayoutPart.Size = rect.Size();
    rect.LayoutPart.IsMarked = rect.LayoutPart.HasChanged = false;
    if (const LayoutGroup* const group = GroupOf(rect))
      for (RectTransform* child : group->_children) Finish(*child);
  }
};

void Layout::Mark(const Object& object) {
  RectTransform* rect = object.GetRect();
  // Whoever arranges nothing passes the mark to its parent, but no further up.
  if (rect && rect->LayoutPart.Arrangers == 0) rect = rect->Parent();
  if (!rect || rect->LayoutPart.Arrangers == 0) return;
  rect->LayoutPart.HasChanged = true;
  Moved(*rect);
}

void Layout::Moved(RectTransform& rect) {
  // While the mark is set, further calls add no second entry.
  if (rect.LayoutPart.Arrangers > 0 && !std::exchange(rect.LayoutPart.IsMarked, true)) Marked().push_back(&rect);
}

void Layout::Update() {
  static std::vector<Handle<RectTransform>> marked;
  for (int round = 0; round < MostRounds && !Marked().empty(); ++round) {
    // Marks made during this round go into the other list, so the one being walked doesn't grow.
    // They come up in the next round, or after the last one in the next call.
    marked.swap(Marked());
    for (const Handle<RectTransform>& rect : marked) {
      if (!rect || !rect->LayoutPart.IsMarked) continue;
      rect->LayoutPart.IsMarked = false;
      if (rect->Owner().IsActive() && (rect->LayoutPart.HasChanged || rect->Size() != rect->LayoutPart.Size))
        LayoutPass::Run(*rect);
    }
    marked.clear();
  }
}

void Layout::AddArranger(const Object& object) {
  // Counted first, or Mark would pass over this element and go to its parent.
  ++Existing(object.GetRect())->LayoutPart.Arrangers;
  Mark(object);
}

void Layout::RemoveArranger(const Object& object) { --Existing(object.GetRect())->LayoutPart.Arrangers; }
