// The leak check names leaks by the library they lie in, and cannot once the graphics driver has been unloaded.
extern "C" int dlclose(void*) { return 0; }
