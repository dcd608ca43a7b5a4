/*
 * Reads what a handler needs from the body and headers of its call, and puts together the JSON
 * text it answers with. The readers throw through Require, so a handler goes on only with values
 * that have passed their checks. ApiRecord keeps each member as finished JSON text, which lets
 * records and lists nest by joining strings.
 */
#include "backend/api_call.h"

#include <openssl/sha.h>

#include <algorithm>

#include "engine/outside/crypto.h"

int32_t ApiCall::Number(std::string_view member) const {
  const Document& value = Body[member];
  // The kind is checked before the conversion, so a text such as "3" is refused rather than read
  // as a number.
  Require(value.GetKind() == Document::Kind::Integer);
  return value.AsInt();
}

std::string ApiCall::OptionalText(std::string_view member) const {
  const Document& value = Body[member];
  Require(value.IsNull() || value.GetKind() == Document::Kind::Text);
  std::string text = value.AsText();
  Require(text.size() <= LongestText);
  return text;
}

std::string ApiCall::Text(std::string_view member) const {
  std::string text = OptionalText(member);
  Require(!text.empty());
  return text;
}

std::string ApiCall::TokenDigest() const {
  static constexpr std::string_view Scheme = "Bearer ";
  const std::string credentials = Request.Header("Authorization");
  // The prefix must match to the letter: "bearer x" counts as no token. What follows it is hashed,
  // since the tokens table holds digests of bare tokens.
  return credentials.starts_with(Scheme) ? Sha256(credentials.substr(Scheme.size())) : "";
}

ApiRecord::ApiRecord(const Document& document) {
  for (std::size_t i = 0; i < document.Names().size(); ++i)
    _members.emplace_back(document.Names()[i], document.Items()[i].ToJson());
}

ApiRecord& ApiRecord::SetJson(std::string_view name, std::string json) {
  // A member set twice keeps its first place and takes the newer text. The JSON goes in unchecked,
  // so callers must pass a complete value.
  const auto member = std::ranges::find(_members, name, &std::pair<std::string, std::string>::first);
  if (member != _members.end())
    member->second = std::move(json);
  else
    _members.emplace_back(name, std::move(json));
  return *this;
}

std::string ApiRecord::ToJson() const {
  std::string text = "{";
  for (const auto& [name, json] : _members) {
    if (text.size() > 1) text += ',';
    text += WriteJson(name) + ':' + json;
  }
  return text + '}';
}

std::string ToJsonList(const std::vector<std::string>& items) {
  std::string text = "[";
  for (const std::string& item : items) {
    if (text.size() > 1) text += ',';
    text += item;
  }
  return text + ']';
}

std::string Sha256(std::string_view text) {
  unsigned char digest[SHA256_DIGEST_LENGTH];
  SHA256(reinterpret_cast<const unsigned char*>(text.data()), text.size(), digest);
  return Crypto::ToBase64({reinterpret_cast<const char*>(digest), sizeof digest});
}
