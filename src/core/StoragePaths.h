#pragma once

// The saved files, in the folder of the saves.
namespace StoragePaths
{
constexpr const char *GamePlay = "game_play_data.json", *Item = "item_data.json", *Tutorial = "tutorial_data.json",
                     *EveryDay = "every_day_storage_data.json", *User = "user_data.json",
                     *Account = "account_data.json";
constexpr const char* All[] = {GamePlay, Item, Tutorial, EveryDay, User, Account};
}
