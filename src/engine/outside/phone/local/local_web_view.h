#pragma once
#include <vector>

#include "engine/core/run/container.h"
#include "engine/outside/http.h"
#include "engine/outside/phone/i_web_view.h"
#include "engine/outside/phone/local/web_page.h"

// What all web views of the program share: how a test wants them to behave, and what they have been asked for.
class LocalWebViewService {
 public:
  enum class Behaviour { Works, Silent, Crashes };  // silent: no load ever ends
  Behaviour Next = Behaviour::Works;
  std::vector<std::string> Requested;

  Event<> OnCrash;                   // raise it to end the pages that are there
  Event<const std::string&> OnPost;  // or to let them post this
};

// Stands in where there is no web view: fetches a page and reads it, for a view to draw. It runs no script, but takes
// any as the one that lets this page's messages through.
class LocalWebView : public IWebView, public Tracked {
 public:
  explicit LocalWebView(LocalWebViewService& service);
  ~LocalWebView() override { _http.Abort(); }

  bool IsInitialised() const override { return true; }
  void Load(const std::string& address) override;
  const std::string& GetAddress() const override { return _address; }
  void RunScript(const std::string& script, Callback<std::string> done) override;

  const WebPage& GetPage() const { return _page; }
  Event<> OnPageChanged;
  void Post(const std::string& message);  // for the page; heard in the next frame

 private:
  void TakeReply(const std::string& asked, const HttpReply& reply);
  void SetPage(std::string address, WebPage page);
  void Crash();

  LocalWebViewService& _service;
  HttpClient _http;
  int32_t _loads = 0;  // only the latest counts
  std::string _address;
  WebPage _page;
  bool _isHeard = false, _hasCrashed = false;
};
