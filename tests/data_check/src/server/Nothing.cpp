// Never compiled: tests that tools/data_check reports a feature that FeatureList.cpp doesn't name.
extern const ServerFeature Server_Nothing{.enter = enter};
