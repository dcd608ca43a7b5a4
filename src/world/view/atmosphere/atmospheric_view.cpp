/*
 * Shows the current season's decorations and hides the others, by going through all five nodes on
 * each call.
 */
#include "world/view/atmosphere/atmospheric_view.h"

#include "engine/core/data/enums.h"
#include "engine/core/log/log.h"
#include "engine/scene/objects/object.h"

void AtmosphericView::SetSeason(Seasons season) {
  Log::Plain("Setting Season = " + NameOf(season));
  const auto show = [&](const char* node, std::initializer_list<Seasons> seasons) {
    // A zone without such a child is passed over.
    if (const auto object = Owner().Find(node)) object->SetActive(std::ranges::find(seasons, season) != seasons.end());
  };
  using enum Seasons;
  // Undefined falls back to summer.
  show("Summer", {Undefined, Summer, Autumn});  // the last leaves of summer, too
  show("Autumn", {Autumn});
  show("Winter", {Winter, Christmas});
  show("Spring", {Spring});
  show("Halloween", {Halloween});
}
