/*
 * Places the entrance among the furniture, shows it as hidden, flagged or dug, and turns a tap on
 * it into a sound and an event.
 */
#include "economy/view/dig/lucky_dig_entrance_view.h"

#include "app/audio/i_audio_interface.h"
#include "ui/widgets/widget_templates.h"
#include "world/view/view_constants.h"

void InGameLuckyDigEntranceViewFactory::Install(Container& container) {
  BindTemplateFactory<ILuckyDigEntranceView>(container, _entrance, Owner());
}

void LuckyDigEntranceView::SetPosition(Vector2 position, Vector2Int intPos) {
  Owner().SetPosition(Vector3{position.x, position.y, 0});
  // Later renderers get higher orders: a start of 50 gives 50, 51, 52, so the parts stay stacked
  // as they are listed.
  int32_t order = ViewConstants::CalcSortOrder(intPos, ViewConstants::FurnitureRenderOrder::Furniture);
  for (const Handle<SpriteView>& renderer : Renderers) renderer->Order = order++;
}

void LuckyDigEntranceView::SetEntranceStatus(LuckyDigEntranceStatus status) {
  using enum LuckyDigEntranceStatus;
  Display->SetActive(status != Hidden);
  // Goes with the display, so that a hidden entrance can't be tapped.
  Collider->SetEnabled(status != Hidden);
  if (status == Hidden) return;
  FlagMound->SetActive(status != Dug);
  Hole->SetActive(status == Dug);
  if (status != Dug) FlagRenderer->Picture = status == VideoFlag ? Flag_Video : Flag_HC;
}

void LuckyDigEntranceView::OnPointerClick() {
  if (!LimitClick()) return;
  Owner().GetContainer().Get<IAudioInterface>().PlayOneShot("event:/DogSFX/Generic/Scratch");
  OnButtonTap();
}
