#pragma once
#include <string>

#include "app/controllers/controller_base.h"

class TutorialNode;
struct ITutorialManager;

// Sets every tutorial going that the manager begins, and asks for those of the workshop, the flavours and the colours
// when these open.
class TutorialController : public ControllerBase {
 public:
  explicit TutorialController(Container& container);

  void HandleOnTutorialUnlock(const std::string& unlock);

 private:
  void HandleOnTutorialStarted(TutorialNode& tutorial);

  ITutorialManager& _tutorialManager;
};
