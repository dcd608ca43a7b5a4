/*
 * Adds a command that switches the game's language while it runs.
 */
#include "content/texts/i_localisation_manager.h"
#include "engine/core/data/enums.h"
#include "engine/core/log/errors.h"
#include "engine/scene/objects/scene.h"
#include "tools/drive/script.h"

namespace {

void AddLanguageLines(Script& script) {
  script.Add("language", "NAME", "the game speaks it from now on: German", [&script](const Words& words) {
    const auto language = ParseEnum<SystemLanguage>(words[0]);
    // A word that names no SystemLanguage ends here, before the manager is touched.
    if (!language) throw ArgumentError("There is no such language", words[0]);
    Scenes::Current().GetContainer().Get<ILocalisationManager>().UpdateCurrentLanguage(*language);
    // One frame runs before the command returns, so the next one meets the game after the switch.
    script.RunFrame();
  });
}

const Script::Lines languageLines(AddLanguageLines);

}  // namespace
