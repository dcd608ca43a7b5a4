#pragma once
#include <functional>
#include <memory>

#include "engine/core/run/event.h"
#include "engine/core/values/date_time.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"
#include "ui/buttons/button_view.h"
#include "ui/elements/localised_text.h"

class BuffInstance;
class TimeManager;

// Shows one running buff: its picture, and its time anew every second.
class BuffItemView : public Component {
 public:
  using Buff = std::shared_ptr<const BuffInstance>;
  template <class View>
  using FactoryOf = std::function<Handle<View>(Buff buff, Object& parent)>;

  void Setup(Buff buff);

  void Initialise(Container& container) override;
  void OnUpdate() override;

 private:
  virtual void Describe(const BuffInstance&) {}
  virtual void ShowTime(TimeSpan left, int32_t duration) = 0;
  void UpdateTimer();

  Handle<Image> _buffImage;
  Buff _buff;
  Maybe<TimeManager> _timeManager;
  float _timer = 0;
  DESCRIBE(_buffImage)
};

// An icon of the strip, whose ring fills as the time runs out.
class BuffDisplayView : public BuffItemView {
 public:
  using Factory = FactoryOf<BuffDisplayView>;
  Event<> OnBuffInfoRequested;

  void OnCreate() override;

 private:
  void ShowTime(TimeSpan left, int32_t duration) override;

  Handle<ButtonView> _button;
  Handle<Image> _timerImage;
  DESCRIBE_MORE(BuffItemView, _button, _timerImage)
};

// A row of the panel that explains them.
class BuffDescriptionView : public BuffItemView {
 public:
  using Factory = FactoryOf<BuffDescriptionView>;

 private:
  void Describe(const BuffInstance& buff) override;
  void ShowTime(TimeSpan left, int32_t duration) override;

  Handle<LocalisedText> _nameText, _descriptionText;
  Handle<Label> _timerText;
  DESCRIBE_MORE(BuffItemView, _nameText, _descriptionText, _timerText)
};
