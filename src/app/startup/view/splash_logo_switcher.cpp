/*
 * Chooses among the child objects by the language that is set when Initialise runs.
 */
#include "app/startup/view/splash_logo_switcher.h"

#include "content/texts/i_localisation_manager.h"
#include "engine/core/data/enums.h"
#include "engine/scene/objects/object.h"

void SplashLogoSwitcher::Initialise(Container& container) {
  const SystemLanguage language = container.Get<ILocalisationManager>().Language();
  const Handle<Object> own = Owner().Find("Logo_" + NameOf(language));
  // Each child is switched on or off here, so one with any other name goes dark as well.
  for (Object* logo : Owner().Children()) logo->SetActive(own ? own == logo : logo->Name == "Logo");
}
