// Lets a client test fail if the code looks for a node that its layout lacks: players would miss a text or a
// control.
#include "engine/Layout.h"
#include <gtest/gtest.h>

static const auto reporter = onMissingNode = [](const std::string& error) { ADD_FAILURE() << error; };
