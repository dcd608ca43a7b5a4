#pragma once
#include "profile/model/social/i_share_provider.h"

class IFacebookService;

// Posts a picture's file straight to a social network. The game itself shares through the phone's sheet instead.
//
//   ShareProvider(facebook).ShareLocalImage(SharePlatform::Facebook, {.FilePath = path}, {*this, report});
class ShareProvider {
 public:
  explicit ShareProvider(IFacebookService& facebook) : _facebook(facebook) {}

  // True when it is under way. The callback hears of every failure but that of a missing file.
  bool ShareLocalImage(SharePlatform targetPlatform, const LocalImagePost& post, const ShareCallback& callback) const;

  // Self-tests, which answer in the log.
  void TestFacebookShare() const;
  void TestImageShare(SharePlatform sharePlatform) const;
  static bool CopyTestFile(const std::string& sourceFile,
                           const std::string& destFile);  // from what comes with the program

 private:
  IFacebookService& _facebook;
};
