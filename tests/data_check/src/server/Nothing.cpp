// Test input, never compiled: tools/data_check must report line 2 (not in FeatureList.cpp).
extern const ServerFeature Server_Nothing{.enter = enter};
