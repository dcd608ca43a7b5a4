/*
 * Turns the data's list of elements into objects under SpawnIn. A rebuild destroys the old
 * objects, gives each element a ticket and calls its factory, whose answer arrives in
 * HandleCreated, at once or later. While tickets are open, a further change only sets _reload, and
 * the rebuild starts when the last ticket has been settled.
 */
#include "ui/hud/section/extensible_hud_section_view.h"

#include "engine/core/run/frame.h"

void ExtensibleHUDSectionView::OnStart() {
  _data = &GetContainer().Get<IExtensibleHUDSectionData>();
  _data->OnElementAdded.Add(*this, [this](const ExtensibleHUDElementData&) { SpawnAll(); });
  _data->OnElementRemoved.Add<&ExtensibleHUDSectionView::HandleElementRemoved>(*this);
  SpawnAll();
}

void ExtensibleHUDSectionView::SpawnAll() {
  _reload = !_awaited.empty();
  if (_reload) return;
  for (const auto& [id, element] : std::exchange(_HUDElements, {}))
    if (element) element->Destroy();

  // Equal priorities keep the order in which they were inserted: A, B, C with priorities 1, 3, 1
  // stand as B, A, C.
  std::multimap<int32_t, ExtensibleHUDElementData, std::greater<>> byPriority;
  for (const ExtensibleHUDElementData& element : _data->GetElements())
    if (!element.ID.empty()) byPriority.emplace(element.Priority, element);
  _order.clear();
  for (const auto& [priority, element] : byPriority) {
    _order.push_back(element.ID);
    _awaited[++_lastTicket] = {element.ID, element.CreateFunction};
  }
  // Loops over a copy, since a factory that answers at once takes its ticket out of _awaited
  // during the loop.
  for (const auto& [number, creation] : std::map(_awaited)) {
    const auto created = [this, ticket = number](Handle<IExtensibleHUDElement> element) {
      HandleCreated(ticket, element);
    };
    const CreateElement& create = creation.CreateFunction;
    // An empty callback or a false from Guard counts as an answer with no element, so that its
    // ticket doesn't hold up later rebuilds.
    if (!create || !Frame::Guard([&] { create(SpawnIn, {*this, created}); })) created(nullptr);
  }
}

void ExtensibleHUDSectionView::HandleCreated(int32_t ticket, const Handle<IExtensibleHUDElement>& element) {
  const auto creation = _awaited.extract(ticket);
  // The ticket has gone because its element was removed or it was answered before, so an object
  // that comes now is destroyed.
  if (!creation) {
    if (element) element->GetTransform().Destroy();
    return;
  }
  if (element) {
    element->GetTransform().SetParent(*SpawnIn, Object::Keep::LocalPlace);
    _HUDElements[creation.mapped().ID] = &element->GetTransform();
  }
  // Answers may come in any order, so the places are dealt out afresh each time: with A, B, C in
  // _order and only A and C here, they get 0 and 1.
  int32_t place = 0;
  for (const std::string& id : _order)
    if (const auto shown = _HUDElements.find(id); shown != _HUDElements.end() && shown->second)
      shown->second->SetSiblingIndex(place++);
  GoOnIfAllArrived();
}

void ExtensibleHUDSectionView::HandleElementRemoved(const std::string& id) {
  // Gives up the removed element's tickets first, so that SpawnAll waits only for the others, or
  // rebuilds at once if there are none.
  std::erase_if(_awaited, [&](const auto& awaited) { return awaited.second.ID == id; });
  SpawnAll();
}

// One whose owner has ended will never answer.
void ExtensibleHUDSectionView::OnUpdate() {
  if (std::erase_if(_awaited, [](const auto& awaited) { return !awaited.second.CreateFunction; }) > 0)
    GoOnIfAllArrived();
}

void ExtensibleHUDSectionView::GoOnIfAllArrived() {
  if (_reload && _awaited.empty()) SpawnAll();
}

void ExtensibleHUDSectionView::RemoveElement(const std::string& id) {
  if (const auto element = _HUDElements.extract(id); element && element.mapped()) element.mapped()->Destroy();
}
