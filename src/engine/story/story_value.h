#pragma once
#include <concepts>
#include <string>
#include <variant>

// What a story computes with: nothing (null), a text, a number or a truth value. Each can be read as any of the
// others, because some storages keep only texts.
//
//   StoryValue(3).AsText() == "3";  StoryValue("3").AsNumber() == 3;  StoryValue("False").AsBool() == false
class StoryValue {
 public:
  StoryValue() = default;
  StoryValue(std::string text) : _value(std::move(text)) {}
  StoryValue(const char* text) : _value(std::string(text)) {}
  StoryValue(bool truth) : _value(truth) {}
  template <class Number>
    requires std::integral<Number> || std::floating_point<Number>
  StoryValue(Number number) : _value(static_cast<double>(number)) {}

  bool IsNull() const { return std::holds_alternative<std::monostate>(_value); }
  bool IsText() const { return std::holds_alternative<std::string>(_value); }
  bool IsNumber() const { return std::holds_alternative<double>(_value); }
  bool IsBool() const { return std::holds_alternative<bool>(_value); }

  std::string AsText() const;  // null is "", truth values are "True" and "False"
  double AsNumber() const;     // 0 for null and for a text that is no number
  bool AsBool() const;         // false for null, 0, "" and the texts of false and 0

  bool operator==(const StoryValue&) const = default;  // of the same kind, too

 private:
  std::variant<std::monostate, std::string, double, bool> _value;
};
