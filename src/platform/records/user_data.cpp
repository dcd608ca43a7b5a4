/*
 * Reads the replies that keep a part as raw JSON, and writes a player's data back out for the
 * cache. The saved game is cut from the reply as text and later put back the same way.
 */
#include "platform/records/user_data.h"

#include <simdjson.h>

#include "engine/core/data/json.h"
#include "engine/core/log/errors.h"

namespace {

// The member as it stands in the text, which is valid JSON.
std::string SavedGameIn(std::string_view json) {
  using namespace simdjson;
  // The byte order mark takes three bytes in UTF-8.
  if (json.starts_with("\uFEFF")) json.remove_prefix(3);
  ondemand::parser parser;
  // simdjson needs spare bytes after the text, hence the padded copy.
  const padded_string padded(json);
  ondemand::document document;
  ondemand::value game;
  if (parser.iterate(padded).get(document) || document["userGameBucket"].get(game)) return "{}";
  std::string_view text;
  if (to_json_string(game).get(text) || text == "null") return "{}";
  if (!text.starts_with('{')) throw InvalidDataError("The saved game is no record");
  return std::string(text);
}

}  // namespace

void JsonData::Read(std::string_view json) {
  // Called for its check and for the errors that it gathers; the document itself isn't needed.
  ReadDocument(json);
  jsonString = json;
}

void UserData::Read(std::string_view json) {
  ReadJson(json, *this);
  userGameBucketsJson = SavedGameIn(json);
}

std::string UserData::ToCachedJson() const {
  // The saved game goes in without quotes because it is already JSON.
  return "{\"serverVersion\":0,\"errors\":[],\"time\":" + std::to_string(time) +
         ",\"user\":" + WriteJson(user, JsonForm::Sent) + ",\"userGame\":" + WriteJson(userGame, JsonForm::Sent) +
         ",\"userGameBucket\":" + userGameBucketsJson + ",\"history\":" + WriteJson(history) + "}";
}
