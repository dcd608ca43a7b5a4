#include "engine/outside/phone/local/local_web_view.h"

#include "engine/core/data/text.h"
#include "engine/core/run/frame.h"
#include "engine/outside/phone/local/answer_later.h"
#include "engine/outside/web_address.h"

LocalWebView::LocalWebView(LocalWebViewService& service) : _service(service) {
  service.OnCrash.Add<&LocalWebView::Crash>(*this);
  service.OnPost.Add<&LocalWebView::Post>(*this);
}

void LocalWebView::Load(const std::string& address) {
  using enum LocalWebViewService::Behaviour;
  _service.Requested.push_back(address);
  _http.Abort();
  const int32_t load = ++_loads;
  if (_hasCrashed || _service.Next == Silent) return;
  if (_service.Next == Crashes) return Crash();
  const auto url = WebAddress::Encode(address);
  if (!url) return Log::Warning("Not a web address, so it isn't loaded: " + address);
  _http.Send({.Url = *url, .MostBytes = MostWebBytes}, {*this, [=, this](HttpReply reply) {
                                                          if (load == _loads) TakeReply(*url, reply);
                                                        }});
}

void LocalWebView::TakeReply(const std::string& asked, const HttpReply& reply) {
  if (!reply.IsSuccess())
    return Log::Warning(Format("{0} isn't loaded: {1}", {asked, reply.Status ? ToText(reply.Status) : reply.Error}));
  if (!WebAddress::IsSameSite(asked, reply.Url)) return Log::Warning(asked + " leads to another site");
  SetPage(reply.Url, WebPage::Parse(reply.Body, reply.Url));
  const Handle self(this);
  OnAddressChanged(reply.Url);
  if (self) OnLoaded();
}

void LocalWebView::SetPage(std::string address, WebPage page) {
  _address = std::move(address);
  _page = std::move(page);
  _isHeard = false;
  OnPageChanged();
}

void LocalWebView::RunScript(const std::string&, Callback<std::string> done) {
  AnswerLater(done, "");
  if (_address.empty() || std::exchange(_isHeard, true)) return;
  for (const std::string& message : _page.Posts) Post(message);
}

void LocalWebView::Post(const std::string& message) {
  if (_isHeard) Frame::Tasks().After(*this, NextFrame(), [this, message] { OnMessage(message); });
}

void LocalWebView::Crash() {
  if (std::exchange(_hasCrashed, true)) return;
  ++_loads;
  SetPage("", {});
  Frame::Tasks().After(*this, NextFrame(), [this] { OnTerminated("Crashed"); });
}
