#pragma once
#include <cstdint>
#include <exception>
#include <map>
#include <string>

#include "engine/outside/http.h"

// The platform requests' way out of a browser, where the phones' client can't run.
class WebGLHttpClient {
 public:
  struct Response {
    int32_t StatusCode = 0;
    std::string ReasonPhrase;  // of a failure
    std::string Data;          // the text of a get, the bytes of a post
    int64_t ContentLength = 0;
    int64_t TotalContentRead = 0;
    std::exception_ptr Exception;  // set, and nothing else, when the request couldn't be started
  };

  std::map<std::string, std::string> Headers;        // by their standard names
  std::map<std::string, std::string> CustomHeaders;  // identity and the like

  void GetString(const std::string& uri, Callback<Response> responseCallback);
  void Post(const std::string& uri, const std::string& postContent, Callback<Response> responseCallback);
  static void Abort();  // of all clients; their callbacks never run

 private:
  HttpRequest CreateRequest(const std::string& uri) const;
  static void RaiseErrorResponse(const Callback<Response>& responseCallback);
};
