#pragma once
#include "livestream/view/play/live_stream_request_view.h"

// The template of the play screen's cards.
class ViewInstaller_LiveStream : public Installer {
 public:
  void Install(Container& container) override { LiveStreamRequestView::Factory::Bind(container, _requestView); }

 private:
  Template _requestView;
  DESCRIBE(_requestView)
};
