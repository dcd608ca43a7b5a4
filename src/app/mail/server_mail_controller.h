#pragma once
#include <cstdint>
#include <deque>
#include <set>
#include <string>

#include "app/controllers/controller_base.h"
#include "engine/core/run/event.h"
#include "platform/records/mail_item.h"

class IPopupController;
class IRewardManager;
class PlatformServer;
struct ApplicationSettings;
struct EmptyData;

// Letters are listed until their read mark has arrived, and must not pay again. App-wide: a scene ends sooner.
struct PaidMails {
  std::set<int32_t> IDs;
};

// Looks into the player's mailbox on the server, pays what the letters bring, shows their messages one
// after another and marks them read.
class ServerMailController : public ControllerBase {
 public:
  explicit ServerMailController(Container& container);

  void UpdateController() override;
  void CheckForMail();  // now, or once the letters that are there are through
  bool HasQueuedMail() const { return !_mails.empty() || _checkMailboxInProgress; }

  Event<const MailItem&> OnMailItemReceived;
  Event<const MailboxData&> OnErrorDuringCheckMail;
  Event<const EmptyData&> OnErrorDuringMarkMailAsRead;

 private:
  void HandleMailbox(const MailboxData& reply);
  void HandleNextMail();
  void Handle(const MailItem& mail, const SupportMailBody& body);
  void Handle(const MailItem& mail, const CouponMailBody& body);
  void Handle(const MailItem&, const SocialMailBody&) { HandleNextMail(); }
  void MarkAsRead(int32_t id);
  void GiveReward(const std::string& payload, int32_t amount);
  void ShowMessage(const std::string& message);

  PlatformServer& _platformServer;
  IRewardManager& _rewardManager;
  IPopupController& _popupController;
  const ApplicationSettings& _applicationSettings;
  PaidMails& _paidMails;

  std::deque<MailItem> _mails;
  float _timer;  // seconds to the next look
  bool _isViewingMessage = false;
  bool _triggerNextQueued = false;
  bool _checkMailboxInProgress = false;
  bool _queueNewCheckMailbox = false;
};
