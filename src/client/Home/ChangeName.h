// The box in which the player takes another name: the first time for nothing, then for diamonds.
#pragma once

void ChangeName_Callback(int code); // the server's answer
