// Never compiled: tools/data_check must report line 2 (no such screen) and line 3 (not in ScreenList.cpp).
void leave() { UIManager_Show("Nowhere"); }
extern const ScreenCode Screen_Nowhere{.load = Nowhere_Load};
