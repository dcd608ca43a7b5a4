#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

// JSON whose form isn't fixed, such as replies of a server. Members keep their order. What is
// missing reads as an empty value, so that a chain of look-ups needs no checks:
//
//   const Document reply = Document::Parse(text);
//   if (reply["user"]["id"].AsInt64() > 0) ...
class Document {
 public:
  enum class Kind { Missing, Null, Bool, Integer, Number, Text, List, Record };

  Document() = default;
  static Document Parse(std::string_view text);  // throws InvalidDataError when the text is not JSON
  static std::optional<Document> TryParse(std::string_view text);

  Kind GetKind() const { return _kind; }
  bool Exists() const { return _kind != Kind::Missing; }
  bool IsNull() const { return _kind == Kind::Missing || _kind == Kind::Null; }
  bool IsRecord() const { return _kind == Kind::Record; }
  bool IsList() const { return _kind == Kind::List; }

  const Document& operator[](std::string_view member) const;
  const Document& operator[](std::size_t index) const;
  std::size_t Size() const { return _items.size(); }                // of a list or record
  const std::vector<Document>& Items() const { return _items; }     // of a list, or the members' values
  const std::vector<std::string>& Names() const { return _names; }  // of a record

  // The value, read as generously as stored fields are; the fallback where it can't be.
  bool AsBool(bool fallback = false) const;
  int32_t AsInt(int32_t fallback = 0) const;
  int64_t AsInt64(int64_t fallback = 0) const;
  double AsDouble(double fallback = 0) const;
  std::string AsText(std::string_view fallback = {}) const;  // of any scalar; null gives the fallback

  std::string ToJson() const;  // compact, in the order in which it was read

 private:
  friend class DocumentReader;

  Kind _kind = Kind::Missing;
  std::string _text;  // of a text; of a number as it was written
  std::vector<std::string> _names;
  std::vector<Document> _items;
};
