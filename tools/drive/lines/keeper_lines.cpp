/*
 * Registers one command that builds a new Keeper for each call and returns what its LookIn
 * reports.
 */
#include "tools/drive/keeper/keeper.h"
#include "tools/drive/script.h"

namespace {

void AddKeeperLines(Script& script) {
  script.Add("lookin", "", "as the first line: the keeper's next visit, by touches alone ",
             [&script](const Words&) { return Keeper(script).LookIn(); });
}
const Script::Lines keeperLines(AddKeeperLines);

}  // namespace
