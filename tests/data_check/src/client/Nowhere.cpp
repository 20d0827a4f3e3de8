// Looked at by the data check's own test, never compiled.
void leave() { UIManager_Show("Nowhere"); }
extern const ScreenCode Screen_Nowhere{.load = Nowhere_Load};
