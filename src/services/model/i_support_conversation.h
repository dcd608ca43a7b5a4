#pragma once
#include <string>

// A conversation with the people who help players, where the scene has one.
//
//   if (const auto support = container.Find<ISupportConversation>()) support->ShowConversation(message, log, trace);
struct ISupportConversation {
  virtual ~ISupportConversation() = default;
  virtual void ShowConversation(const std::string& errorMessage, const std::string& logs,
                                const std::string& stackTrace) = 0;
};
