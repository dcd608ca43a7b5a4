/*
 * Chooses the provider for a platform, makes sure that it is ready, and hands it the picture.
 * Refusals made here go to the callback before the method returns false; after that the provider
 * does the reporting. The self-tests use the same path with a picture that comes with the program,
 * and write to the log.
 */
#include "profile/model/social/share_provider.h"

#include "engine/core/data/enums.h"
#include "engine/core/data/text.h"
#include "engine/core/run/frame.h"
#include "engine/outside/files.h"
#include "engine/outside/packed_files.h"
#include "profile/model/social/share_provider_facebook.h"
#include "profile/model/social/share_provider_twitter.h"

bool ShareProvider::ShareLocalImage(SharePlatform targetPlatform, const LocalImagePost& post,
                                    const ShareCallback& callback) const {
  // Shared ownership is needed: the Facebook provider holds on to itself through shared_from_this
  // while its requests run, long after this pointer has gone.
  std::shared_ptr<IShareProvider> provider;
  if (targetPlatform == SharePlatform::Facebook) provider = std::make_shared<ShareProviderFacebook>(_facebook);
  if (targetPlatform == SharePlatform::Twitter) provider = std::make_shared<ShareProviderTwitter>();
  // Instagram and Native end here, as no provider is made for them.
  if (!provider)
    callback(ShareResult::InvalidProvider, Format("{0} share platform not implemented", {NameOf(targetPlatform)}));
  else if (!provider->IsLoggedInForShare())
    callback(ShareResult::LogInError, "ShareProviderUser not logged in");
  else
    return provider->ShareLocalImage(post, callback);
  // Reached only after one of the two refusals above has been reported.
  return false;
}

void ShareProvider::TestFacebookShare() const {
  Frame::Guard([this] { Log::Plain(Format("Result from Android AAR:{0}", {_facebook.GetPluginMessage()})); });
}

void ShareProvider::TestImageShare(SharePlatform sharePlatform) const {
  Log::Plain(Format("Running {0} share test", {NameOf(sharePlatform)}));
  // Providers take a path, so the packed picture is first written out as a file of its own.
  const std::string name = "testimage.png", copy = Files::DataFolder() + "/" + name;
  // CopyTestFile has logged the reason already.
  if (!CopyTestFile(name, copy)) return;
  ShareLocalImage(sharePlatform, {copy, name, "A test from the sanctuary", "#Hollowmere"},
                  [](ShareResult result, const std::string& message) {
                    // Captures nothing, so it may run after the test has returned.
                    Log::Plain(Format("Share image result = {0}, with message {1}", {NameOf(result), message}));
                  });
}

bool ShareProvider::CopyTestFile(const std::string& sourceFile, const std::string& destFile) {
  try {
    const SharedBytes file = PackedFiles::Resources()->Read(sourceFile);
    // Thrown so that a missing file and a failed write end in the same log line and the same
    // false.
    if (!file) throw FileError("There is no such file");
    Files::Write(destFile, file);
    Log::Plain(Format("Success copying file from {0} ==> {1}", {sourceFile, destFile}));
    return true;
  } catch (const std::exception& error) {
    Log::Plain(Format("Failed to copy file from {0} ==> {1}\n{2}", {sourceFile, destFile, error.what()}));
    return false;
  }
}
