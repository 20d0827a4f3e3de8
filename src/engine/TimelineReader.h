// From the JSON of keyed frames, events and sequences to a timeline.
#pragma once
#include "engine/JsonReader.h"
#include "engine/LayoutPlan.h"

std::shared_ptr<Timeline> readTimeline(JsonReader& reader, const JsonAt& at, const NodePlan& root);
double readFps(JsonReader& reader, const JsonAt& at);
std::optional<int> readFrame(JsonReader& reader, const JsonAt& at);
