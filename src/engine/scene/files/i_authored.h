#pragma once

// A component that does an author's work on its object while a scene file is built, each time the file has set its
// fields. What the file says after that, or a file that uses it as a template, holds. Nothing is initialised yet.
class IAuthored {
 public:
  virtual void OnAuthored() = 0;

 protected:
  ~IAuthored() = default;
};
