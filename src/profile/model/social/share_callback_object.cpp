/*
 * Turns a plug-in's text into a ShareMessage, field by field, and logs both. What is missing keeps
 * its default, so a result counts as ServerPostError until a word says otherwise.
 */
#include "profile/model/social/share_callback_object.h"

#include "engine/core/data/enums.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"

namespace {
ShareResult ResultOf(const std::string& word) {
  // Case doesn't matter, and an unknown word counts as a failed post.
  if (ToLower(word) == "success") return ShareResult::Success;
  return ToLower(word) == "cancelled" ? ShareResult::Cancelled : ShareResult::ServerPostError;
}
}  // namespace

ShareMessage ShareMessage::Parse(const std::string& message) {
  Log::Plain(Format("ShareCallbackObject received message \"{0}\"", {message}));
  ShareMessage read;
  // Five fields or more, as when a text holds a dash of its own, leave the whole message at its
  // defaults.
  if (const std::vector<std::string> fields = Split(message, "-"); !fields.empty() && fields.size() <= 4) {
    read.ActionName = fields[0];
    if (fields.size() >= 2) read.Result = ResultOf(fields[1]);
    if (fields.size() >= 3) read.Reason = GetBlockData(fields[2], "Reason");
    if (fields.size() == 4) read.Data = GetBlockData(fields[3], "Data");
  }
  Log::Plain(Format("ShareCallbackObject:\nActionName:{0}\nResult:{1}\nReason:{2}\nData:{3}",
                    {read.ActionName, NameOf(read.Result), read.Reason, read.Data}));
  return read;
}

std::string ShareMessage::GetBlockData(const std::string& sourceString, const std::string& expectedBlock) {
  const std::vector<std::string> parts = Split(sourceString, ":");
  // "Reason:none" gives "none". Another label, or a second colon, gives "Invalid format".
  return parts.size() == 2 && ToLower(parts[0]) == ToLower(expectedBlock) ? parts[1] : "Invalid format";
}
