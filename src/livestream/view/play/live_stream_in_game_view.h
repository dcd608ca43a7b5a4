/*
 * Offers the play window through an interface, so that its user can score in, count in and stop
 * the sound without knowing this class. The public calls start private tasks, while the private
 * handlers are bound to the executor's events and find their card by its request. Cards and
 * popouts are made as they are needed; the labels, clips and places come from the described
 * fields.
 */
#pragma once
#include <map>
#include <string>

#include "engine/motion/particle_view.h"
#include "engine/sound/sound_instance.h"
#include "livestream/view/interfaces/i_live_stream_in_game_view.h"
#include "livestream/view/play/live_stream_request_view.h"
#include "livestream/view/play/live_stream_score_bar.h"

class LiveStreamExecutor;
class LiveStreamManager;
struct IAudioInterface;

// The screen of a running stream: the viewers' cards, the score, the clock, and the cheers for a combo.
class LiveStreamInGameView : public Component, public virtual ILiveStreamInGameView {
 public:
  // Returns at once. The callback follows when the bar has caught up with the score and the label
  // has gone out.
  void PlayScoreIn(Callback<> callback) override { Start(ScoreIn(std::move(callback))); }
  void PlayCountIn(Callback<> callback) override { Start(CountIn(std::move(callback))); }
  void StartLiveStreamAudio() override;
  void StopLiveStreamAudio() override;
  void DestroySelf() override;  // hears no more of the executor

  void Initialise(Container& container) override;
  void OnCreate() override;
  void OnStart() override;
  void OnUpdate() override { UpdateVisuals(); }
  void OnDestroy() override;

 private:
  Task ScoreIn(Callback<> callback);
  Task CountIn(Callback<> callback);
  void UpdateVisuals();
  void ShowBigTimer(Object& place, int32_t number, float time);

  void HandleRequestStarted(const LiveStreamRequestRef& request, const LiveStreamRef& stream);
  void HandleRequestActivated(const LiveStreamRequestRef& request);
  void HandlePropertiesCompleted(const LiveStreamRequestRef& request, const LiveStreamRef&,
                                 const PropertyDictionary& matches);
  void HandleRequestBaseComplete(const LiveStreamRequestRef& request, const LiveStreamRef&);
  void HandleRequestEnded(const LiveStreamRequestRef& request, const LiveStreamRef&);
  void HandleRequestsCompleted(float score, int32_t combo);
  Handle<LiveStreamRequestView> FindCard(const LiveStreamRequestRef& request) const;
  void ShowRemaining();
  Task PopOut(float delay, Vector2 place, std::string key, std::string value);

  // spawnIn is the parent of the cards and _popouts that of the popouts, whose places are worked
  // out in its local space.
  Handle<Object> spawnIn, _popouts, _countInPlace, _countDownPlace;
  Handle<Label> timeText, bigTimerText, remainingText, _sanctuaryPowerLevelText;
  Handle<LiveStreamScoreBar> _scoreBar;
  Handle<ClipPlayer> _sanctuaryPowerLevelAnimation, SmallCombo, MedCombo;
  // Described like the handles, so these names are defaults that a scene file can replace.
  std::string _inAnimation = "SanctuaryPowerLevelIn", _outAnimation = "SanctuaryPowerLevelOut";
  Handle<ParticleView> _sanctuaryPowerLevelParticles;
  Template _popout;

  // Empty until Initialise fills them. OnCreate already reads the manager, so Initialise has to
  // run before it.
  Maybe<LiveStreamExecutor> _executor;
  Maybe<LiveStreamManager> _liveStreamManager;
  Maybe<IAudioInterface> _audioInterface;
  // Holds the requests that have started and not yet ended; a card on its way out is no longer in
  // it.
  std::map<LiveStreamRequestRef, Handle<LiveStreamRequestView>> requestViews;
  // Empty while no loop is held, which the start and stop methods test to make repeated calls
  // harmless.
  SoundInstance _loopingAudio;
  // Set and cleared by ScoreIn; while it is true UpdateVisuals changes nothing.
  bool _Paused = false;
  DESCRIBE(spawnIn, _popouts, _countInPlace, _countDownPlace, timeText, bigTimerText, remainingText,
           _sanctuaryPowerLevelText, _scoreBar, _sanctuaryPowerLevelAnimation, SmallCombo, MedCombo, _inAnimation,
           _outAnimation, _sanctuaryPowerLevelParticles, _popout)
};
