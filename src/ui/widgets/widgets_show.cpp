/*
 * Fills a scene's carousel, tab strips, tooltip and icon with sample content when it starts.
 */
#include "ui/widgets/widgets_show.h"

#include "ui/carousel/carousel.h"
#include "ui/widgets/icon_and_value.h"
#include "ui/widgets/tab_view.h"
#include "ui/widgets/tooltip_view.h"

void WidgetsShow::OnStart() {
  const Handle<Carousel> carousel = Owner().GetInChildren<Carousel>();
  // Walks a copy of the list, because the children move into the carousel during the loop.
  for (Object* page : std::vector(_pages->Children())) carousel->AddItem(*page->GetRect());
  for (const Handle<TabView>& strip : Owner().GetAllInChildren<TabView>()) {
    // The first index without a tab ends the loop.
    for (int32_t index = 0; strip->GetTab(index); ++index) strip->RegisterTabClickEvent(index, {});
    strip->SetFixedReady();
  }
  Owner().GetInChildren<TooltipView>()->ShowTooltip("Gone. He says he never had one.", 0);
  Owner().GetInChildren<IconAndValue>()->SetDeltaText("+3");
}
