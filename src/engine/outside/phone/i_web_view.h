#pragma once
#include <functional>
#include <memory>
#include <string>

#include "engine/core/callback.h"
#include "engine/core/event.h"
#include "engine/core/values.h"

// A web page inside the game, drawn by the phone over a part of the screen. Pages may talk to the game.
class IWebView {
 public:
  virtual ~IWebView() = default;
  virtual bool IsInitialised() const = 0;
  virtual void Load(const std::string& address) = 0;
  virtual void RunScript(const std::string& script, Callback<std::string> done) = 0;  // in the page
  virtual void Show(Rect place) = 0;                                                  // in pixels of the screen
  virtual void Hide() = 0;

  Event<> OnLoaded;                     // the whole page is there
  Event<const std::string&> OnMessage;  // from the page
  Event<const std::string&> OnAddressChanged;
  Event<const std::string&> OnTerminated;  // with the reason: the page is gone, another view is needed
};

class IWebViewService {
 public:
  virtual ~IWebViewService() = default;
  virtual std::unique_ptr<IWebView> Create() = 0;
};

// Stands in where there is no web view: every page loads and is empty. A test plays the page by raising the
// view's events.
class LocalWebView : public IWebView, public Tracked {
 public:
  bool Loads = true;
  std::string Address;

  bool IsInitialised() const override { return true; }
  void Load(const std::string& address) override;
  void RunScript(const std::string& script, Callback<std::string> done) override;
  void Show(Rect) override {}
  void Hide() override {}
};

class LocalWebViewService : public IWebViewService {
 public:
  std::function<void(LocalWebView&)> Prepare;  // each new view, before it is used
  std::unique_ptr<IWebView> Create() override;
};
