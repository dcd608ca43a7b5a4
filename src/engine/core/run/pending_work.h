#pragma once
#include <atomic>
#include <cstdint>
#include <functional>

// Counts the work on other threads whose answer will come through MainThread::Post: requests, files,
// pictures. A scripted game lets a frame wait until there is none, so that the same script shows the
// same every time. What a server holds back until the game's clock moves on has to be left out:
//
//   while (PendingWork::Count() > backend.LateReplies()) std::this_thread::sleep_for(100us);
namespace PendingWork {

inline std::atomic<int> Works = 0;

inline void Begin() { ++Works; }  // before the work is handed over
inline void End() { --Works; }    // once its answer is posted
inline int Count() { return Works; }

// Which thread is done first must not show in a scripted game either. There the answers are held until a frame is
// about to begin, and then posted in the order in which they were asked for.
uint64_t TakeTurn();                                       // when asking
void Answer(uint64_t turn, std::function<void()> answer);  // from any thread, in place of MainThread::Post
void HoldAnswers(bool areHeld);
void PostHeldAnswers();

}  // namespace PendingWork
