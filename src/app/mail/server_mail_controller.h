#pragma once
#include <cstdint>
#include <deque>
#include <string>
#include <vector>

#include "app/controllers/controller_base.h"
#include "engine/core/run/event.h"
#include "platform/records/mail_item.h"
#include "ui/i_popup_controller.h"
#include "ui/popups/popup_visit.h"

class IRewardManager;
class ISceneLoader;
class PersistenceManager;
class PlatformServer;
struct ApplicationSettings;
struct EmptyData;

// Looks into the player's mailbox on the server, pays what the letters bring, shows their messages one
// after another and marks them read. They take turns with whatever else comes unasked. A letter is listed until its
// mark has arrived, which is only sent once the game is saved with the gift and with the note that it was given:
// whenever the program ends, it is paid once.
class ServerMailController : public ControllerBase {
 public:
  explicit ServerMailController(Container& container);

  void UpdateController() override;
  void CheckForMail();  // for a letter that the player awaits; now, or once those that are there are through
  bool HasQueuedMail() const { return !_mails.empty() || _checkMailboxInProgress; }

  Event<const MailItem&> OnMailItemReceived;
  Event<const MailboxData&> OnErrorDuringCheckMail;
  Event<const EmptyData&> OnErrorDuringMarkMailAsRead;

 private:
  void LookIntoMailbox();
  void HandleMailbox(const MailboxData& reply);
  void HandleNextMail();
  void OpenNextMail();
  bool IsPlayerAddressed() const;
  void Handle(const MailItem& mail, const SupportMailBody& body);
  void Handle(const MailItem& mail, const CouponMailBody& body);
  void Handle(const MailItem&, const SocialMailBody&) {}
  void MarkAsRead(int32_t id);
  void GiveReward(const std::string& payload, int32_t amount);
  void ShowMessage(const std::string& message);

  PlatformServer& _platformServer;
  IRewardManager& _rewardManager;
  IPopupController& _popupController;
  const Maybe<Visitors> _visitors;
  ISceneLoader& _sceneLoader;
  const ApplicationSettings& _applicationSettings;
  PersistenceManager& _persistenceManager;
  std::vector<int32_t>& _paidMails;

  PopupVisit _visit;
  std::deque<MailItem> _mails;
  float _timer;  // seconds to the next look
  bool _isMailAwaited = false;
  bool _isViewingMessage = false;
  bool _triggerNextQueued = false;
  bool _checkMailboxInProgress = false;
  bool _queueNewCheckMailbox = false;
};
