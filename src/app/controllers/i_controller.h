#pragma once

class ControllerBase;

struct IController {
  virtual ~IController() = default;
  virtual void InitialiseChildController(ControllerBase& controller) = 0;
};

// The root of a scene's controllers; each scene's container binds one.
struct IMasterGameController : virtual IController {};
