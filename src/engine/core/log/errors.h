#pragma once
#include <stdexcept>
#include <string>
#include <string_view>

// Misuse of a class, each kind a type of its own, so that callers and tests can tell them apart.
// The text names the parameter where there is one: "Value cannot be null. (Parameter 'key')".

class ArgumentError : public std::logic_error {
 public:
  explicit ArgumentError(std::string_view text, std::string_view parameter = {});
  const std::string& Parameter() const { return _parameter; }

 private:
  std::string _parameter;
};
class NullArgumentError : public ArgumentError {
 public:
  explicit NullArgumentError(std::string_view parameter) : ArgumentError("Value cannot be null.", parameter) {}
};
class OutOfRangeError : public ArgumentError {
 public:
  explicit OutOfRangeError(std::string_view parameter,
                           std::string_view text = "Specified argument was out of the range of valid values.")
      : ArgumentError(text, parameter) {}
};
class DuplicateKeyError : public ArgumentError {
 public:
  explicit DuplicateKeyError(std::string_view key);
};

class InvalidOperationError : public std::logic_error {
  using logic_error::logic_error;
};
class InvalidCastError : public std::logic_error {
  using logic_error::logic_error;
};
class NotImplementedError : public std::logic_error {
  using logic_error::logic_error;
};
class MissingKeyError : public std::runtime_error {
 public:
  explicit MissingKeyError(std::string_view key);
};
class InvalidDataError : public std::runtime_error {
  using runtime_error::runtime_error;
};
