/*
 * Answers whether a reply counts as failed, and takes the error codes out of replies that read
 * themselves. A reply has errors if its status isn't a success or if any code is left in its list.
 */
#include "platform/records/returned_data.h"

#include <algorithm>

#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "platform/constants.h"

bool ReturnedData::Has(int32_t error) const { return std::ranges::find(errors, error) != errors.end(); }

bool ReturnedData::HasErrors() const { return !IsSuccessStatusCode || !errors.empty(); }

bool ReturnedData::HasErrors(std::initializer_list<int32_t> ignored) const {
  // Works on a copy, so the reply keeps its codes. Each ignored code strikes out one match: with
  // errors 5,5 and 5 ignored, one 5 is left and the answer is true.
  std::vector<int32_t> left = errors;
  for (const int32_t error : ignored)
    if (const auto found = std::ranges::find(left, error); found != left.end()) left.erase(found);
  return !IsSuccessStatusCode || !left.empty();
}

bool ReturnedData::HasErrors(bool inOfflineMode) const {
  return inOfflineMode ? HasErrors({Constants::OFFLINE_OK, Constants::OFFLINE_NOPE}) : HasErrors();
}

std::string ReturnedData::ErrorText() const {
  std::vector<std::string> texts;
  for (const int32_t error : errors) texts.push_back(ToText(error));
  return Join(texts, ",");
}

Document ReturnedData::ReadDocument(std::string_view json) {
  Document document = Document::Parse(json);
  if (!document.IsRecord()) throw InvalidDataError("The reply is no record.");
  // The codes are added to those already in the list.
  for (const Document& error : document["errors"].Items()) errors.push_back(error.AsInt());
  return document;
}
