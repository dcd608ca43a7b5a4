#pragma once
#include <string>

#include "engine/core/run/callback.h"
#include "engine/core/run/event.h"

// A web page inside one of the game's windows, which has it from the template `webView`. Pages may talk to the game.
class IWebView {
 public:
  virtual ~IWebView() = default;
  virtual bool IsInitialised() const = 0;
  virtual void Load(const std::string& address) = 0;  // in place of one that is still loading
  virtual const std::string& GetAddress() const = 0;  // of the page that is shown, whose messages are heard
  virtual void RunScript(const std::string& script, Callback<std::string> done) = 0;  // in the page

  Event<> OnLoaded;                     // never for a page that fails
  Event<const std::string&> OnMessage;  // from the page
  Event<const std::string&> OnAddressChanged;
  Event<const std::string&> OnTerminated;  // with the reason: the page is gone, another view is needed
};
