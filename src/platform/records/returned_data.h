#pragma once
#include <cstdint>
#include <initializer_list>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/data/described.h"
#include "engine/core/data/document.h"
#include "engine/core/data/json.h"

// What every reply of the platform server has. A request that failed has no success, one that the
// server refused has codes of Constants::errors; the answers that the client gives while it is
// offline have its own codes.
struct ReturnedData {
  std::vector<int32_t> errors;
  int32_t StatusCode = 0;
  bool IsSuccessStatusCode = false;

  bool Has(int32_t error) const;
  bool HasErrors() const;
  bool HasErrors(std::initializer_list<int32_t> ignored) const;  // each stands for one occurrence
  bool HasErrors(bool inOfflineMode) const;                      // in it, an answer given offline is no error
  std::string ErrorText() const;                                 // "41,5"

  DESCRIBE(errors, StatusCode, IsSuccessStatusCode)

 protected:
  Document ReadDocument(std::string_view json);  // takes the errors from it; throws InvalidDataError
};

// Throws InvalidDataError. Replies that keep a part as text read themselves.
template <class Reply>
Reply ReadReply(const std::string& json, Reply reply = {}) {
  if constexpr (requires { reply.Read(json); })
    reply.Read(json);
  else
    ReadJson(json, reply);
  return reply;
}
