// Never compiled: tests that tools/data_check reports both lines, because the screen Nowhere doesn't exist.
void leave() { UIManager_Show("Nowhere"); }
extern const ScreenCode Screen_Nowhere{.load = Nowhere_Load};
