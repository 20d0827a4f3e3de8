// Reads a timeline from the JSON of its keyframes, events and sequences.
#pragma once
#include "engine/JsonReader.h"
#include "engine/LayoutPlan.h"

std::shared_ptr<Timeline> readTimeline(JsonReader& reader, const JsonAt& at, const NodePlan& root);
double readFps(JsonReader& reader, const JsonAt& at);
std::optional<int> readFrame(JsonReader& reader, const JsonAt& at);
