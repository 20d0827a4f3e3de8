// Test input, never compiled: tools/data_check must report line 2 (no such screen) and 3 (not in ScreenList).
void leave() { UIManager_Show("Nowhere"); }
extern const ScreenCode Screen_Nowhere{.load = Nowhere_Load};
