// What the leak check needs to know of a program that draws: the graphics driver and the sound come in libraries that are
// loaded while it runs.
// NOLINTBEGIN(bugprone-reserved-identifier,readability-identifier-naming): a name that the sanitizer looks for

// It guesses how large the thread-local data of such a library is, and when those few bytes happen to begin a page it
// guesses wrong and crashes after the last test. It needs no guess: nothing of ours is kept alive from there alone.
extern "C" const char* __asan_default_options() { return "intercept_tls_get_addr=0"; }

// Where DISPLAY is set but no session bus runs, as in a container, libdbus forgets a text while it looks for one.
extern "C" const char* __lsan_default_suppressions() { return "leak:libdbus-1.so\n"; }
// NOLINTEND(bugprone-reserved-identifier,readability-identifier-naming)

// It names leaks by the library they lie in, and cannot once that has been unloaded.
extern "C" int dlclose(void*) { return 0; }
