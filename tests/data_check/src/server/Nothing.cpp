// Test input, never compiled: tools/data_check must report that FeatureList.cpp lacks this feature.
extern const ServerFeature Server_Nothing{.enter = enter};
