#pragma once
#include "app/audio/ambience_manager.h"
#include "app/settings/lighting_settings.h"
#include "app/state/game_server_data.h"
#include "engine/core/log/log.h"
#include "events/common/controller/event_start_popup_controller.h"
#include "events/core/lt_event.h"
#include "stories/controller/scene/dog_interaction_controller.h"
#include "tutorial/controller/guidance/guidance_controller.h"
#include "ui/popups/popup_visit.h"
#include "ui/scenes/i_scene_loader.h"
#include "world/controller/atmosphere/atmospheric_controller.h"
#include "world/controller/atmosphere/time_of_day_controller.h"
#include "world/model/seasons.h"
#include "world/view/interfaces/i_main_light_view.h"

// An event that makes a show of itself: it may begin with a popup, dress the sanctuary, tell stories and sell packs.
// Its tuning has the shop's overrides, and its save is a FestiveEventSavedState and an EventStoryMemory.
//
//   class CinnamonBunEvent : public FestiveEvent<CinnamonBunTuningData, CinnamonBunSaveData> { ... };
template <class TTuning, class TSave>
class FestiveEvent : public LTEvent<TTuning, TSave> {
  using Base = LTEvent<TTuning, TSave>;

 public:
  // Whoever has found its window needs no popup that tells of it.
  void HandleWindowOpened() {
    CloseStartPopup();
    this->SaveData().IsStartPopupDue = false;
  }

 protected:
  // Once, when it starts for this player. A pack's limit holds for a run.
  void BeginRun() {
    this->SaveData().PlayerStartEventTime = this->_timeManager->GetTime();
    this->LogEventStartAnalytic();
    Container& scene = this->GetContainer();
    auto& bought = scene.Get<GameServerData>().GameplayData.SkusPurchased;
    for (const std::string& pack : this->TuningData().ShopPacks)
      if (bought.HasKey(pack)) bought.SetValue(pack, 0);
    this->SaveData().IsStartPopupDue = ShouldShowEventStartPopup;
    if (ShouldShowEventStartPopup && IsInSanctuary()) ShowStartPopup();  // not over a stream or a story
  }

  // Where there are no guides it counts as heard.
  void LetGuideSpeak(std::string guidanceID, Callback<> onHeard, Visitors::Turn turn = Visitors::Turn::Awaited) {
    const auto guides = this->GetContainer().template Find<GuidanceController>();
    if (!guides) return onHeard();
    const Callback<> heard(*this, [this, onHeard] {
      _guidesVisit.End();
      onHeard();
    });
    _guidesVisit.Begin(this->GetContainer().template Get<Visitors>(),
                       {*guides, [=] { guides->ShowGuidanceAvatar(guidanceID, heard); }}, turn);
  }

  void CloseStartPopup() {
    if (_startPopup) std::exchange(_startPopup, nullptr)->Destroy();
  }

  // Season, light and music stay until the scene ends.
  void SetUpScene() {
    Container& scene = this->GetContainer();
    if (const auto stage = scene.Find<DogInteractionController>())
      stage->RegisterVariableStorageTarget(this->UniqueID(), this->SaveData());
    if (EventSeason != Seasons::Undefined) scene.Get<AtmosphericController>().SetCurrentSeason(EventSeason);
    if (OverrideLighting && scene.Find<IMainLightView>())  // day and night are where the zones are
      scene.Get<TimeOfDayController>().OverrideLighting(LightingSettings);
    if (!IsInSanctuary()) return;
    auto& ambience = scene.Get<AmbienceManager>();
    if (!NighttimeMusic.empty()) ambience.OverrideNighttimeMusic(NighttimeMusic);
    if (!DaytimeMusic.empty()) ambience.OverrideDaytimeMusic(DaytimeMusic);
    ambience.OverrideAmbienceEvents(InteriorAmbience, ExteriorAmbience);
    if (this->SaveData().IsStartPopupDue && !_startPopup) ShowStartPopup();  // its turn didn't come on the last visit
  }

  bool IsInSanctuary() const { return this->GetContainer().template Get<ISceneLoader>().IsInSanctuary(); }

 private:
  void ShowStartPopup() {
    if (EventStartPopupSceneName.empty() || EventStartPopupSceneBundle.empty())
      return Log::Warning("Event start popup data missing");
    Container& scene = this->GetContainer();
    const auto popup = scene.Make<EventStartPopupController>();
    _startPopup = popup.get();
    popup->OnShown.Add(*this, [this] { this->SaveData().IsStartPopupDue = false; });
    popup->OnCloseRequested.Add<&ControllerBase::Destroy>(*popup);
    scene.Get<IMasterGameController>().InitialiseChildController(*popup);
    popup->ShowPopupScene(EventStartPopupSceneName);
  }

  Seasons EventSeason = Seasons::Undefined;
  bool OverrideLighting = false;
  ::LightingSettings LightingSettings;
  std::string NighttimeMusic, DaytimeMusic, InteriorAmbience, ExteriorAmbience;  // none: the usual
  bool ShouldShowEventStartPopup = false;
  std::string EventStartPopupSceneName, EventStartPopupSceneBundle;
  Handle<ControllerBase> _startPopup;
  PopupVisit _guidesVisit;

  DESCRIBE_MORE(Base, EventSeason, OverrideLighting, LightingSettings, NighttimeMusic, DaytimeMusic, InteriorAmbience,
                ExteriorAmbience, ShouldShowEventStartPopup, EventStartPopupSceneName, EventStartPopupSceneBundle)
};
