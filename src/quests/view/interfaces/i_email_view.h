#pragma once
#include <memory>
#include <string>

#include "engine/core/values/date_time.h"
#include "ui/buttons/i_button_view.h"
#include "ui/i_view.h"

class EmailChain;
class Object;
class QuestInstance;

// A row of the computer's list: a quest, or the placeholder that counts down to the next request.
struct IEmailView : virtual IView {
  Event<IEmailView&> OnEmailTappedHandler;
  Event<std::shared_ptr<QuestInstance>> OnRefreshTapedHandler;  // null from the placeholder
  Event<> OnPlaceHolderExpiredHandler;                          // in every frame from then on

  virtual std::shared_ptr<QuestInstance> GetQuestInstance() const = 0;  // null for the placeholder
  virtual std::shared_ptr<EmailChain> GetEmailChain() const = 0;        // or null
  virtual std::string EmailChainID() const = 0;                         // empty without a chain
  virtual bool IsRoutineEmail() const = 0;
  virtual IButtonView& GetButtonView() const = 0;

  virtual void SetParent(Object& parent) = 0;  // as its first child
  virtual void SetPlaceholderTimer(DateTime readyTime) = 0;
  virtual void PlayNewEmailSlide() = 0;
  virtual void PlayEmailDoneSlide() = 0;
};
