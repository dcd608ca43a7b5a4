/*
 * Builds a single request step by step: headers, platform and gate are set first, then PerformGet
 * or PostJson sends it.
 */
#pragma once
#include <string>
#include <string_view>

#include "engine/outside/http.h"

// One request to the platform server.
class RequestHandler {
 public:
  explicit RequestHandler(HttpClient& http, std::string uri);

  // Has to come before sending, since the platform header is written only then.
  void OverridePlatform(std::string platform) { _platform = std::move(platform); }
  void SetHeader(std::string_view key, std::string value);  // throws DuplicateKeyError for one that it has
  void UnsetHeader(const std::string& key) { _request.Headers.erase(key); }
  void WaitAt(std::shared_ptr<const HttpGate> gate) { _request.Gate = std::move(gate); }

  void PerformGet(Callback<HttpReply> handler);
  void PostJson(std::string payload, Callback<HttpReply> handler);

 private:
  // Not owned; it must outlive this handler.
  HttpClient& _http;
  HttpRequest _request;
  std::string _platform;
};
