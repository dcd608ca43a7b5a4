#pragma once
#include "engine/core/run/frame.h"
#include "tests/game/stories/story_fixture.h"

// A stage on which a story has paused for good, so that a test can give the commands itself.
class StageTest : public StoryTest {
 protected:
  static constexpr float FrameSeconds = 0.05f;

  StageTest() {
    BeginStory("[SetBackground zones Story_Gate]\n[FadeIn]\n[Wait 100000]");
    Play("seconds 2", "step 50");
  }

  TaskRun Begin(Task task) { return Frame::Tasks().Start(*this, std::move(task)); }
  // The seconds until its end.
  float Finish(const TaskRun& run) {
    int32_t frames = 0;
    for (; run.IsRunning() && frames < 400; ++frames) Play("frames 1");
    EXPECT_FALSE(run.IsRunning()) << "It holds up the story";
    return static_cast<float>(frames) * FrameSeconds;
  }
  float Run(Task task) { return Finish(Begin(std::move(task))); }

  static Handle<Object> OnStage(const std::string& path) { return Scenes::Current().Find("Stage/" + path); }
  static auto Near(Vector2 point) {
    return testing::FieldsAre(testing::FloatNear(point.x, 0.002f), testing::FloatNear(point.y, 0.002f));
  }
  static Vector2 PlaceOf(const Handle<Object>& object) { return object->Position(); }
};
