/*
 * Lets callers set a version text without knowing the view behind it.
 */
#pragma once
#include <string_view>

struct ILoadingVersionView {
  virtual ~ILoadingVersionView() = default;
  virtual void SetVersionText(std::string_view version) = 0;
};
