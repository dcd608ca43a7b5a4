#include <csignal>
#include <iostream>

#include "backend/backend.h"

// The server alone, for games that are started with its address.
int main(int count, char** arguments) {
  if (count != 3) {
    std::cerr << "backend-server DATA_FOLDER CONTENT_FOLDER\n";
    return 2;
  }
  // Blocked before the server's threads begin, so that the signal comes here.
  sigset_t ending;
  sigemptyset(&ending);
  sigaddset(&ending, SIGINT);
  sigaddset(&ending, SIGTERM);
  pthread_sigmask(SIG_BLOCK, &ending, nullptr);
  try {
    const Backend backend({.DataFolder = arguments[1], .ContentFolder = arguments[2]});
    std::cout << backend.Address() << std::endl;
    int signal = 0;
    sigwait(&ending, &signal);
  } catch (const std::exception& error) {
    std::cerr << error.what() << "\n";
    return 1;
  }
}
