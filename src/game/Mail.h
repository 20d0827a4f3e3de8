// Letters to the player. The server deletes them after some days.
#pragma once

constexpr int Mail_DaysKept = 15;
