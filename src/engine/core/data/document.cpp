/*
 * Turns JSON text into a tree of Document values that stands on its own, and reads values back out
 * leniently. Parsing copies the parser's tree recursively: scalars become a kind plus text, lists
 * fill _items, and records fill _names and _items side by side. The As methods for numbers and
 * truth values parse that text again when asked, so a number in quotes reads like a plain one.
 * Look-ups that find nothing return one shared empty Document, which keeps chained look-ups valid.
 */
#include "engine/core/data/document.h"

#include <algorithm>

#include "engine/core/data/json.h"
#include "engine/core/data/json_parser.h"
#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/core/values/values.h"

// Made with access to a Document's parts.
class DocumentReader {
 public:
  static Document Read(simdjson::dom::element value) {
    using simdjson::dom::element_type;
    Document document;
    switch (value.type()) {
      case element_type::NULL_VALUE:
        document._kind = Document::Kind::Null;
        break;
      case element_type::BOOL:
        Scalar(document, Document::Kind::Bool, ToText(bool(value)));
        break;
      case element_type::INT64:
        Scalar(document, Document::Kind::Integer, ToText(int64_t(value)));
        break;
      case element_type::UINT64:
        // Whole numbers above the int64_t range come here and keep their digits.
        Scalar(document, Document::Kind::Integer, ToText(uint64_t(value)));
        break;
      case element_type::DOUBLE:
        Scalar(document, Document::Kind::Number, ToText(double(value)));
        break;
      case element_type::STRING:
        Scalar(document, Document::Kind::Text, std::string(std::string_view(value)));
        break;
      case element_type::ARRAY:
        document._kind = Document::Kind::List;
        for (const auto item : simdjson::dom::array(value)) document._items.push_back(Read(item));
        break;
      case element_type::OBJECT:
        document._kind = Document::Kind::Record;
        // Name i belongs to item i. A repeated name is kept twice, and a look-up by name finds the
        // first.
        for (const auto [name, member] : simdjson::dom::object(value)) {
          document._names.emplace_back(name);
          document._items.push_back(Read(member));
        }
        break;
      default:  // kinds that the parser gives only when asked to
        break;
    }
    return document;
  }

 private:
  static void Scalar(Document& document, Document::Kind kind, std::string text) {
    document._kind = kind;
    document._text = std::move(text);
  }
};

namespace {
const Document Missing;
}

std::optional<Document> Document::TryParse(std::string_view text) {
  if (text.starts_with("\uFEFF")) text.remove_prefix(3);
  JsonParser parser;
  simdjson::dom::element root;
  if (parser.Parse(text).get(root)) return std::nullopt;
  // The elements point into the parser's memory, so the tree must be copied before parser goes out
  // of scope.
  return DocumentReader::Read(root);
}

Document Document::Parse(std::string_view text) {
  if (auto document = TryParse(text)) return *std::move(document);
  throw InvalidDataError("Not JSON: " + std::string(text.substr(0, 100)));
}

// A list has no names, so this gives Missing, as does a further look-up on Missing itself.
const Document& Document::operator[](std::string_view member) const {
  const auto found = std::ranges::find(_names, member);
  return found == _names.end() ? Missing : _items[static_cast<std::size_t>(found - _names.begin())];
}
const Document& Document::operator[](std::size_t index) const {
  return index < _items.size() ? _items[index] : Missing;
}

bool Document::AsBool(bool fallback) const {
  if (const auto flag = ParseBool(_text)) return *flag;
  const auto number = ParseDouble(_text);
  return number ? *number != 0 : fallback;
}
int64_t Document::AsInt64(int64_t fallback) const {
  // Tried before the double, which would round 9007199254740993 to 9007199254740992. A text such
  // as 5.5 goes on to the second step.
  if (const auto number = ParseInt64(_text)) return *number;
  const auto number = ParseDouble(_text);
  return number ? ToInt64(*number) : _kind == Kind::Bool ? AsBool() : fallback;
}
// The way through double costs no digits here: it holds int32_t values exactly, and rounding sets
// in above 2^53, far outside the result's range.
int32_t Document::AsInt(int32_t fallback) const { return ToInt(static_cast<double>(AsInt64(fallback))); }
double Document::AsDouble(double fallback) const {
  const auto number = ParseDouble(_text);
  return number ? *number : _kind == Kind::Bool ? AsBool() : fallback;
}
std::string Document::AsText(std::string_view fallback) const {
  return IsNull() || IsList() || IsRecord() ? std::string(fallback) : _text;
}

std::string Document::ToJson() const {
  switch (_kind) {
    case Kind::Missing:
    case Kind::Null:
      return "null";
    case Kind::Bool:
      return AsBool() ? "true" : "false";
    case Kind::Integer:
    case Kind::Number:
      return _text;
    case Kind::Text:
      return WriteJson(_text);
    case Kind::List:
    case Kind::Record:
      break;
  }
  std::string json(1, _kind == Kind::List ? '[' : '{');
  for (std::size_t i = 0; i < _items.size(); ++i) {
    if (i) json += ',';
    // Names are escaped like texts; a list has none to write.
    if (_kind == Kind::Record) json.append(WriteJson(_names[i])).append(":");
    json += _items[i].ToJson();
  }
  return json += _kind == Kind::List ? ']' : '}';
}
