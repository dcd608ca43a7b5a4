/*
 * Sends gets and posts through one HttpClient that all instances share, and hands each outcome to
 * the caller's callback as a Response. CreateRequest checks the address and merges the headers,
 * then Send passes the request on and ties its reply to the current abort count. What is thrown
 * before the request is under way reaches the same callback through RaiseErrorResponse, so callers
 * need no try block around a call.
 */
#include "platform/web_gl_http_client.h"

#include "engine/core/data/text.h"
#include "engine/core/log/log.h"

namespace {

using Response = WebGLHttpClient::Response;

struct Dispatcher {
  HttpClient http;
  int abortions = 0;
};
Dispatcher& GetDispatcher() {
  static Dispatcher dispatcher;
  return dispatcher;
}

void Send(HttpRequest request, std::function<void(HttpReply)> finish) {
  Dispatcher& dispatcher = GetDispatcher();
  // The count is copied at sending and compared when the reply comes: a request sent at 2 is
  // dropped if Abort has made it 3 since.
  dispatcher.http.Send(std::move(request), [=, &dispatcher, abortions = dispatcher.abortions](HttpReply reply) {
    if (abortions == dispatcher.abortions) finish(std::move(reply));
  });
}

std::string ErrorOf(const HttpReply& reply) { return reply.Status == 0 ? reply.Error : "HTTP " + ToText(reply.Status); }

Response WithContent(Response response, std::string data, std::size_t length) {
  response.Data = std::move(data);
  response.ContentLength = response.TotalContentRead = static_cast<int64_t>(length);
  return response;
}

}  // namespace

void WebGLHttpClient::GetString(const std::string& uri, Callback<Response> responseCallback) try {
  HttpRequest request = CreateRequest(uri);
  Log::Plain("RunGetString.SendWebRequest()");
  Send(std::move(request), [responseCallback](HttpReply reply) {
    const std::string result = reply.Status == 0   ? "Network Error"
                               : reply.IsSuccess() ? ToText(reply.Status)
                                                   : "Http Error";
    Log::Plain("RunGetString Result = " + result);
    if (!reply.IsSuccess()) return responseCallback({.StatusCode = reply.Status, .ReasonPhrase = ErrorOf(reply)});
    // Counted before the call below, because the body is moved away there. Post counts bytes
    // instead.
    const std::size_t letters = ToLetters(reply.Body).size();
    responseCallback(WithContent({.StatusCode = reply.Status}, std::move(reply.Body), letters));
  });
} catch (const std::exception&) {
  RaiseErrorResponse(responseCallback);
}

void WebGLHttpClient::Post(const std::string& uri, const std::string& postContent,
                           Callback<Response> responseCallback) try {
  Log::Plain(uri);  // never the content, which can hold tokens
  HttpRequest request = CreateRequest(uri);
  // emplace leaves an entry that exists, so a content type from Headers or CustomHeaders wins over
  // this one.
  request.Headers.emplace("Content-Type", "application/json");
  request.Headers.emplace("accept", "application/json");
  request.Body = postContent;
  Send(std::move(request), [responseCallback](HttpReply reply) {
    Response response = {.StatusCode = reply.Status};
    if (!reply.IsSuccess()) {
      response.ReasonPhrase = ErrorOf(reply);
      Log::Plain(Format("WebGLHttpClient.IsNetworkError:{0}, IsHttpError:{1}, Error:{2}",
                        {reply.Status == 0, reply.Status != 0, response.ReasonPhrase}));
    }
    // Unlike GetString, a failed post still passes on the body it received.
    const std::size_t length = reply.Body.size();
    responseCallback(WithContent(std::move(response), std::move(reply.Body), length));
  });
} catch (const std::exception&) {
  RaiseErrorResponse(responseCallback);
}

void WebGLHttpClient::Abort() {
  // Raised before the client aborts, so a reply delivered during Abort is already outdated.
  ++GetDispatcher().abortions;
  GetDispatcher().http.Abort();
}

HttpRequest WebGLHttpClient::CreateRequest(const std::string& uri) const {
  if (!uri.starts_with("http://") && !uri.starts_with("https://")) throw ArgumentError("Not a web address.", "uri");
  HttpRequest request = {.Url = uri};
  // CustomHeaders come second and replace a header of the same name. Only names are logged, not
  // values.
  for (const auto* headers : {&Headers, &CustomHeaders})
    for (const auto& [name, value] : *headers) {
      request.Headers[name] = value;
      Log::Plain("Header " + name);
    }
  return request;
}

void WebGLHttpClient::RaiseErrorResponse(const Callback<Response>& responseCallback) try {
  // Rethrows the exception being handled to learn its type, so this may only be called from within
  // a catch block.
  throw;
} catch (const std::exception& error) {
  Log::Plain(std::string("WebGLHttpClient.RaiseErrorResponse ") + error.what());
  responseCallback({.Exception = std::current_exception()});
}
