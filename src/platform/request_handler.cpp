/*
 * Gathers the headers and body of one request and hands it to the HTTP client.
 */
#include "platform/request_handler.h"

#include "engine/core/log/errors.h"
#include "engine/outside/device.h"

RequestHandler::RequestHandler(HttpClient& http, std::string uri)
    : _http(http), _request{.Url = std::move(uri)}, _platform(Device::Current().IsIPhone() ? "ios" : "android") {}

void RequestHandler::SetHeader(std::string_view key, std::string value) {
  // emplace doesn't overwrite, so the first value stays when this throws.
  if (!_request.Headers.emplace(key, std::move(value)).second) throw DuplicateKeyError(key);
}

void RequestHandler::PerformGet(Callback<HttpReply> handler) {
  _request.Headers["X-Client-Platform"] = _platform;
  // The request is moved out here, so a handler serves for one send.
  _http.Send(std::move(_request), std::move(handler));
}

void RequestHandler::PostJson(std::string payload, Callback<HttpReply> handler) {
  _request.Headers["Content-Type"] = "application/json";
  _request.Body = std::move(payload);
  PerformGet(std::move(handler));
}
