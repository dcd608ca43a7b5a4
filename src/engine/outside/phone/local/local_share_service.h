#pragma once
#include <set>
#include <vector>

#include "engine/core/data/shared_bytes.h"
#include "engine/core/run/container.h"
#include "engine/outside/phone/i_share_service.h"
#include "engine/outside/phone/local/outbox.h"

class PhoneScreen;

// Stands in where there is no share sheet: shows the text and the picture, and copies both to the outbox.
class LocalShareService : public IShareService, public Tracked {
 public:
  explicit LocalShareService(Container& container);

  std::set<std::string> InstalledApps;
  std::vector<Request> Shared;  // in this run

  bool IsInstalled(const std::string& app) const override { return InstalledApps.contains(app); }
  void Share(const Request& request, Callback<Reply> done) override;

 private:
  void Offer(const Request& request, const SharedBytes& picture, const Callback<Reply>& done);
  void Send(const Request& request, const SharedBytes& picture, const Callback<Reply>& done);

  PhoneScreen& _screen;
  std::optional<BackgroundJobs> _reader;  // from the first picture on
  Outbox _outbox;
};
