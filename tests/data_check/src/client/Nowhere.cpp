// Test input, never compiled: tools/data_check must report lines 2 to 6, but not line 7.
void leave() { UIManager_Show("Nowhere"); }                              // no such screen
extern const ScreenCode Screen_Nowhere{.load = Nowhere_Load};            // not in ScreenList.cpp
int price(const CfgRow& row) { return row.getInt("SelPrice"); }          // no such column
std::string name(const CfgRow& row) { return row.getText("SellPrice"); } // contains numbers
int stamina() { return GetConfig("MaxStamnia", 999); }                   // no such setting
int all(const CfgRow& row) { return row.getInt("SellPrice") * GetConfig("MaxStamina", 999); }
