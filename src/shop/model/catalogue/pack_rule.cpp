/*
 * Tests the text for each kind separately, so "L5" sets only Level, while one with both ':' and
 * '@' can set Date and Parts.
 */
#include "shop/model/catalogue/pack_rule.h"

#include "engine/core/data/text.h"

PackRule::PackRule(std::string_view text) {
  if (text.starts_with('L')) Level = ParseInt(text.substr(1));
  if (text.starts_with('Y')) StoryID = text.substr(1);
  if (text.starts_with('F')) DogID = text.substr(1);
  if (text.find(':') != text.npos) Date = DateTime::TryParse(text);
  if (text.find('@') != text.npos) Parts = Split(text, "@");
}
