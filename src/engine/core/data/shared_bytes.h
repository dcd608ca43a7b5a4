#pragma once
#include <memory>
#include <string>
#include <string_view>

// Text or bytes that stay where they are as long as anybody holds them, such as a part of a mapped file.
// From any thread.
class SharedBytes {
 public:
  SharedBytes() = default;  // nothing, which isn't the same as an empty text
  SharedBytes(std::shared_ptr<const std::string> text) : _view(*text), _owner(std::move(text)) {}
  SharedBytes(std::string_view view, std::shared_ptr<const void> owner) : _view(view), _owner(std::move(owner)) {}

  std::string_view View() const { return _view; }
  operator std::string_view() const { return _view; }
  const std::shared_ptr<const void>& Owner() const { return _owner; }
  explicit operator bool() const { return _owner != nullptr; }

 private:
  std::string_view _view;
  std::shared_ptr<const void> _owner;
};
