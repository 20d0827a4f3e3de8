// Looked at by the data check's own test, never compiled.
extern const ServerFeature Server_Nothing{.enter = enter};
