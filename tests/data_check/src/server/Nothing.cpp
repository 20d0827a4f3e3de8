// Test input, never compiled: tools/data_check must report that FeatureList.cpp lacks line 2.
extern const ServerFeature Server_Nothing{.enter = enter};
