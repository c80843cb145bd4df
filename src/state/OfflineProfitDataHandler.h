#pragma once

#include <cstdint>

// What the park earned while the game was closed, and how full it is on return.
class OfflineProfitDataHandler
{
public:
    static inline OfflineProfitDataHandler* instance = nullptr;

    void UpdateData(int64_t away);                      // seconds; at start-up, and when the machine slept

    int64_t GetOfflineTimeSec() const { return offlineTimeSec; }
    bool IsShowWindow() const;
    bool IsShowAdButton() const;

    float GetMaxTime() const;                           // hours that are paid at most
    bool IsMaxTime() const;
    float GetPaidMinutes() const;                       // of the absence
    float GetEveryMinMultiples() const;
    float GetAdMultiples() const;

    float GetMoneyValue();                              // stays the same until it is paid
    void OfflineAddMoney(bool isMultiples);             // pays only once
    int64_t GetOwedSec() const { return isPaid ? 0 : offlineTimeSec; }
    bool IsOwed() const { return IsShowWindow() && !isPaid; }

    int GetInitGuestNumber() const;

private:
    int64_t offlineTimeSec = 0;
    float getMoneyValue = 0;
    bool isPaid = false;
};
