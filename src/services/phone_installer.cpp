/*
 * Fills a container with local versions of a phone's services, most under an interface, and with
 * the PhoneScreen that some of them are handed. Two services get their content from JSON files
 * through BindWithContent. The screen fetches its texts by key and also takes care of addresses
 * that no browser could open. The views are registered separately, by AddPhoneComponents and
 * InstallPhoneDisplay.
 */
#include "services/phone_installer.h"

#include "content/texts/i_localisation_manager.h"
#include "engine/core/data/json.h"
#include "engine/draw/asset_source.h"
#include "engine/outside/clipboard.h"
#include "engine/outside/device.h"
#include "engine/outside/phone/local/local_apple_sign_in_service.h"
#include "engine/outside/phone/local/local_facebook_service.h"
#include "engine/outside/phone/local/local_gallery_service.h"
#include "engine/outside/phone/local/local_games_service.h"
#include "engine/outside/phone/local/local_help_centre_service.h"
#include "engine/outside/phone/local/local_notification_service.h"
#include "engine/outside/phone/local/local_rewarded_video_service.h"
#include "engine/outside/phone/local/local_share_service.h"
#include "engine/outside/phone/local/local_web_view.h"
#include "engine/scene/files/component_types.h"
#include "services/view/phone/phone_banner_view.h"
#include "services/view/phone/phone_display.h"
#include "services/view/phone/phone_page_view.h"
#include "services/view/phone/phone_question_view.h"
#include "services/view/phone/phone_video_view.h"
#include "services/view/phone/web_page_view.h"

namespace {

// A service that is told in a file what a store or a help desk would know about the game.
template <class Service, class Interface, class Item>
void BindWithContent(Container& app, std::string file) {
  // The file name is held by copy, as the maker may run after this function has returned. The
  // container is held by reference and has to outlive the maker.
  app.BindMade<Service, Interface>([&app, file] {
    std::vector<Item> content;
    // The file has to hold a list whose entries can be read as Item.
    ReadJson(app.Get<AssetSource>().GetFile("", file), content);
    return std::make_shared<Service>(app.Get<PhoneScreen>(), std::move(content));
  });
}

// The player knows a browser that the system doesn't name.
void OfferAddress(PhoneScreen& screen, const std::string& address) {
  screen.Ask({.Title = screen.Say("PHONE_NO_BROWSER"),
              .Text = address,
              .Yes = screen.Say("PHONE_COPY"),
              .No = screen.Say("PHONE_CANCEL"),
              .Answered = {screen, [address](bool yes) {
                             // The address is a copy too, since the answer can come long after the
                             // caller's string is gone. A no leaves the clipboard as it was.
                             if (yes) Clipboard::SetText(address);
                           }}});
}

}  // namespace

void AddPhoneComponents() {
  ComponentTypes::Add<PhoneVideoView, PhonePageView, PhoneQuestionView, PhoneBannerView, WebPageView>();
}

void InstallPhone(Container& app) {
  // Made by hand because the screen needs a text lookup and a subscription besides its
  // construction.
  app.BindMade<PhoneScreen>([&app] {
    const auto screen = std::make_shared<PhoneScreen>(
        "HELP_DESK_GAME", [&app](std::string_view key) { return app.Get<ILocalisationManager>().GetString(key); });
    // Addresses are offered only once the screen has been made. The handler belongs to the screen
    // and holds a plain reference; a shared pointer in it would keep the screen alive through its
    // own subscription.
    Device::Current().OnNoBrowser.Add(
        *screen, [&screen = *screen](const std::string& address) { OfferAddress(screen, address); });
    return screen;
  });
  app.Bind<LocalRewardedVideoService, IRewardedVideoService>();
  app.Bind<LocalNotificationService, INotificationService>(Container::When::Start);
  BindWithContent<LocalGamesService, IGamesService, LocalGamesService::Entry>(app, "settings/store_achievements.json");
  app.Bind<LocalFacebookService, IFacebookService>();
  app.Bind<LocalAppleSignInService, IAppleSignInService>();
  app.Bind<LocalShareService, IShareService>();
  app.Bind<LocalGalleryService, IGalleryService>();
  BindWithContent<LocalHelpCentreService, IHelpCentreService, IHelpCentreService::Category>(app,
                                                                                            "settings/help_desk.json");
  // Bound without an interface, so its users ask for the class itself.
  app.Bind<LocalWebViewService>();
}

void InstallPhoneDisplay(Container& app) { app.Bind<PhoneDisplay>(Container::When::Start); }
