/*
 * The timer or CheckForMail starts a look into the mailbox, and the reply fills a queue from which
 * one letter at a time is opened. Opening pays the gift, notes the letter's id, saves the game and
 * marks the letter read after the save. A letter with a message holds up the queue until its
 * window is closed; one without lets the next follow at once. No new request is sent while letters
 * wait or another request is under way.
 */
#include "app/mail/server_mail_controller.h"

#include <algorithm>

#include "app/settings/application_settings.h"
#include "app/state/game_server_data.h"
#include "app/state/persistence_manager.h"
#include "economy/model/i_reward_manager.h"
#include "engine/core/data/enums.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "engine/core/run/clock.h"
#include "platform/platform_server.h"
#include "ui/scenes/i_scene_loader.h"

namespace {

// After a window is closed, the next letter waits until the timer is below this. With 50 seconds
// left to the next look, that takes a little over 45.
constexpr float MostSecondsBeforeNextMail = 5;

// A kind that is missing here is refused with an error in the log, so a new one that letters may
// bring has to be added.
bool IsPayable(RewardTypes type) {
  switch (type) {
    case RewardTypes::HC:
    case RewardTypes::SC:
    case RewardTypes::Item:
    case RewardTypes::UnlockRecipe:
    case RewardTypes::Dog:
    case RewardTypes::Furniture:
    case RewardTypes::DogSkin:
    case RewardTypes::Bundle:
      return true;
    default:
      return false;
  }
}

}  // namespace

// The list of paid letters is a reference into the saved game, so changes to it go along with the
// next save. The timer starts full: the first look of its own accord comes after one whole
// CheckMailFrequency. Visitors may be missing, and letters then open without waiting for a turn.
ServerMailController::ServerMailController(Container& container)
    : _platformServer(container.Get<PlatformServer>()),
      _rewardManager(container.Get<IRewardManager>()),
      _popupController(container.Get<IPopupController>()),
      _visitors(container.Find<Visitors>()),
      _sceneLoader(container.Get<ISceneLoader>()),
      _applicationSettings(container.Get<ApplicationSettings>()),
      _persistenceManager(container.Get<PersistenceManager>()),
      _paidMails(container.Get<GameServerData>().GameplayData.PaidMails),
      _timer(_applicationSettings.CheckMailFrequency) {}

void ServerMailController::UpdateController() {
  _timer -= Clock::Delta();
  // While a letter waits to be tried again, no look into the mailbox is due, even if the timer has
  // run below zero.
  if (_triggerNextQueued) {
    if (_timer < MostSecondsBeforeNextMail) {
      _triggerNextQueued = false;
      HandleNextMail();
    }
  } else if (_timer <= 0 || _queueNewCheckMailbox) {
    // If letters are still queued this only notes that a look is wanted, and the next update tries
    // again. The timer is set back each time, so it stays full until the request is sent.
    LookIntoMailbox();
    _timer = _applicationSettings.CheckMailFrequency;
  }
}

void ServerMailController::CheckForMail() {
  _isMailAwaited = true;
  LookIntoMailbox();
  // The open window goes on to the next letter when it is closed.
  if (_isViewingMessage) return;
  _visit.End();  // and wait anew as somebody who is awaited
  HandleNextMail();
}

void ServerMailController::LookIntoMailbox() {
  _queueNewCheckMailbox = HasQueuedMail();
  if (_queueNewCheckMailbox) return;
  _checkMailboxInProgress = true;
  _platformServer.CheckMailbox({*this, [this](const MailboxData& reply) { HandleMailbox(reply); }});
}

void ServerMailController::HandleMailbox(const MailboxData& reply) {
  _checkMailboxInProgress = false;
  if (reply.HasErrors()) return OnErrorDuringCheckMail(reply);
  // Taken before the letters are added: the queue is set going only if it stood still.
  const bool wasEmpty = _mails.empty();
  // An id that the server no longer lists can't be paid again and is dropped. With 7 and 9 paid
  // and a reply of 9 and 12, 7 is forgotten, 9 is marked once more and 12 is queued. An empty
  // reply leaves the list alone.
  if (!reply.mailItems.empty())  // as it always is offline
    std::erase_if(_paidMails, [&](int32_t id) { return !std::ranges::count(reply.mailItems, id, &MailItem::id); });
  for (const MailItem& mail : reply.mailItems) {
    if (std::ranges::count(_paidMails, mail.id) > 0)
      MarkAsRead(mail.id);
    else
      _mails.push_back(mail);
  }
  if (wasEmpty) HandleNextMail();
}

void ServerMailController::HandleNextMail() {
  // The player's wait is over only when nothing is queued, under way or planned.
  if (!HasQueuedMail() && !_queueNewCheckMailbox) _isMailAwaited = false;
  if (_mails.empty() || _isViewingMessage) return;
  // If something is in the way, UpdateController tries again later.
  _triggerNextQueued = IsPlayerAddressed();
  if (_triggerNextQueued) return;
  if (!_visitors) return OpenNextMail();
  _visit.Begin(*_visitors, {*this, [this] { OpenNextMail(); }},
               _isMailAwaited ? Visitors::Turn::Awaited : Visitors::Turn::Usual);
}

void ServerMailController::OpenNextMail() {
  const MailItem mail = std::move(_mails.front());
  _mails.pop_front();
  // A social letter has an empty Handle, but is noted and marked read like the others.
  std::visit([&](const auto& body) { Handle(mail, body); }, mail.data);
  // Both the gift and this id have to be in the game before it is saved. A save with the gift
  // alone would let it be paid again, and one with the id alone would lose it.
  _paidMails.push_back(mail.id);
  _persistenceManager.SaveGame({*this, [this, id = mail.id] { MarkAsRead(id); }});
  // The visit then lasts until the window is closed.
  if (_isViewingMessage) return;
  _visit.End();
  HandleNextMail();
}

// A letter would cover a guide who speaks.
bool ServerMailController::IsPlayerAddressed() const {
  return _popupController.IsPopupOpen() || _sceneLoader.IsUILoaded(UIScene::GuidanceAvatarUI);
}

void ServerMailController::Handle(const MailItem& mail, const SupportMailBody& body) {
  GiveReward(body.data, body.amount);
  OnMailItemReceived(mail);
  ShowMessage(body.message);
}

void ServerMailController::Handle(const MailItem& mail, const CouponMailBody& body) {
  std::string message;
  // Coupons for other games are skipped. Each one that fits pays one gift and raises the event, so
  // a letter can raise it more than once; the first message that isn't empty is shown.
  for (const auto& [game, coupon] : body.coupons) {
    if (!EqualsIgnoreCase(game, "Hollowmere")) continue;
    if (message.empty()) message = coupon.messageText;
    GiveReward(coupon.giftId, 1);
    OnMailItemReceived(mail);
  }
  ShowMessage(message);
}

// Offline that waits until the mailbox lists the letter again. If another device has gone on with the game by then, the
// gift is paid into that one.
void ServerMailController::MarkAsRead(int32_t id) {
  if (!_platformServer.IsOnline()) return;
  const auto check = [this](const EmptyData& reply) {
    if (!reply.HasErrors({Constants::ERROR_MAILITEM_NOT_FOUND})) return;
    Log::Plain(Format("Marking mailbox as read has errors!:{0} / {1}", {reply.ErrorText(), reply.StatusCode}));
    OnErrorDuringMarkMailAsRead(reply);
  };
  _platformServer.MarkAsRead(id, {*this, check});
}

// "HC", "SC", or a kind of reward and an item: "Item|biscuit". "N" stands for nothing.
void ServerMailController::GiveReward(const std::string& payload, int32_t amount) {
  if (payload.empty() || payload == "N") return;
  const RewardDisplayParams display{.IsOverDialogs = true};  // the letter opens at the same time
  if (EqualsIgnoreCase(payload, "HC")) return _rewardManager.GiveReward(RewardTypes::HC, "", amount, display);
  if (EqualsIgnoreCase(payload, "SC")) return _rewardManager.GiveReward(RewardTypes::SC, "", amount, display);

  // Split at the first bar: "Item|biscuit" gives the kind "Item" and the item "biscuit".
  const std::size_t bar = payload.find('|');
  if (bar == std::string::npos) return Log::Error("Malformed Mail payload: " + payload);
  const auto type = ParseEnum<RewardTypes>(payload.substr(0, bar), EnumReading::Exact, true);
  if (!type) return Log::Error("Unknown Mail payload RewardType: " + payload);
  if (!IsPayable(*type)) return Log::Error("Unhandled Mail payload RewardType: " + payload);
  Log::Plain("Giving mail reward " + payload);
  const bool hasOwnShow = *type == RewardTypes::Bundle;  // whatever is in it
  _rewardManager.GiveReward(*type, payload.substr(bar + 1), amount,
                            hasOwnShow ? std::nullopt : IRewardManager::Display(display));
}

void ServerMailController::ShowMessage(const std::string& message) {
  // The flag stays false, which lets OpenNextMail go on at once.
  if (message.empty()) return;
  _isViewingMessage = true;
  const auto close = [this] {
    _isViewingMessage = false;
    // The next letter is left to UpdateController, so it doesn't open while this window is still
    // closing.
    _triggerNextQueued = true;
    _visit.End();
  };
  _popupController.ShowDialog({.Title = "ADMIN_MAIL_MESSAGE",
                               .Message = message,
                               .SkipMessageLocalisation = true,
                               .Img = PopupImg::Happy,
                               .OnCloseTap = {*this, close}});
}
