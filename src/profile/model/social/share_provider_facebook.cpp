/*
 * Shares a picture in steps that each start the next: check the file, ask for the publish
 * permission, post to the feed, report the outcome. ShareLocalImage stores the callback,
 * HandleLogin continues when the permission is answered, and HandleResult ends the share. The
 * object must be owned by a shared_ptr, since the pending requests hold it through
 * shared_from_this.
 */
#include "profile/model/social/share_provider_facebook.h"

#include <algorithm>

#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "engine/outside/files.h"

namespace {
constexpr const char* PublishActions = "publish_actions";
constexpr const char* NotPosted = "Unable to post file to Facebook";
}  // namespace

bool ShareProviderFacebook::IsLoggedInForShare() {
  // The state is read again right after the request, so an initialisation that finishes later
  // still counts as no for this call. Whether the player is logged in is asked in AskToPublish.
  if (!_facebook.IsInitialized()) _facebook.Initialize(nullptr);
  return _facebook.IsInitialized();
}

bool ShareProviderFacebook::ShareLocalImage(const LocalImagePost& post, ShareCallback resultCallback) {
  // Stored before the checks, because CanRead and AskToPublish report their failures through it.
  _resultCallback = std::move(resultCallback);
  // The order matters: a missing file stops here without a report, while the other two steps make
  // their own.
  return Files::Exists(post.FilePath) && CanRead(post.FilePath) && AskToPublish(post.FilePath);
}

bool ShareProviderFacebook::CanRead(const std::string& filePath) const {
  try {
    // The bytes are dropped, as the post names the file by its path. An empty result falls through
    // to the same report as an exception.
    if (Files::Read(filePath)) return true;
  } catch (const FileError& error) {
    Log::Plain(Format("Facebook Share - Unable to open photo file : {0}\nException: {1}", {filePath, error.what()}));
  }
  TriggerResultCallback(ShareResult::SourceFileError, "Unable to open image file");
  return false;
}

bool ShareProviderFacebook::AskToPublish(const std::string& filePath) {
  if (!_facebook.IsLoggedIn()) {
    TriggerResultCallback(ShareResult::LogInError, "Not logged in to Facebook");
    return false;
  }
  try {
    // The request may be answered after this call, so it holds the object and its own copy of the
    // path.
    _facebook.LogInWithPublishPermissions(
        {PublishActions}, [self = shared_from_this(), filePath](const IFacebookService::LoginResult& login) {
          self->HandleLogin(login, filePath);
        });
    // Means only that the question has been put; the outcome comes through the callback.
    return true;
  } catch (const std::exception& error) {
    Log::Plain(
        Format("Facebook Share - Unable to post file to Facebook : {0}\nException: {1}", {filePath, error.what()}));
    // A request that fails to start is reported here, as no answer will follow.
    TriggerResultCallback(ShareResult::ServerPostError, NotPosted);
    return false;
  }
}

void ShareProviderFacebook::HandleLogin(const IFacebookService::LoginResult& login, const std::string& filePath) {
  if (_facebook.IsLoggedIn() && !login.Cancelled) {
    Log::Plain("Publish Permissions: IsLoggedIn, and not Cancelled");
    // A login can succeed without the permission, so the token's list is searched too.
    if (login.AccessToken && std::ranges::count(login.AccessToken->Permissions, PublishActions) > 0) {
      Log::Plain("Access token has publish_actions");
      // Returns at once, so that the report below is left to the failures.
      return _facebook.FeedShare(
          {.Picture = "file://" + filePath},
          [self = shared_from_this()](const IFacebookService::FeedResult& result) { self->HandleResult(result); });
    }
  }
  // Refusal, logout and a missing permission are all reported as Cancelled; the message shows
  // which flags were set.
  TriggerResultCallback(ShareResult::Cancelled,
                        Format("Failed to get publish permission {0}/{1}",
                               {_facebook.IsLoggedIn() ? "(Logged in)" : "Facebook not logged in",
                                login.Cancelled ? "Cancelled flag" : "(not cancelled)"}));
}

void ShareProviderFacebook::HandleResult(const IFacebookService::FeedResult& result) const {
  const auto report = [this](const std::string& line, ShareResult outcome, const std::string& message) {
    Log::Plain(line);
    TriggerResultCallback(outcome, message);
  };
  // The order decides: an error outranks a cancellation, and a cancelled share with an empty
  // response counts as Cancelled, not as a server error.
  if (!result.Error.empty())
    report("Facebook Share Error - " + result.Error, ShareResult::ServerResponseError, "Null response from server");
  else if (result.Cancelled)
    report("Facebook Share Cancelled - " + result.RawResult, ShareResult::Cancelled, NotPosted);
  else if (result.RawResult.empty())
    report("Empty response from Facebook server", ShareResult::ServerResponseError, "Empty response from server");
  else
    report("Facebook Share Success - " + result.RawResult, ShareResult::Success, "Success");
}
