#pragma once

struct GamePlayStorageModel;

// The buses full of pupils: the first is free, the others cost an advert, up to ten a day.
class SchoolGuestDataHandler
{
public:
    static inline SchoolGuestDataHandler* instance = nullptr;

    void Init(GamePlayStorageModel& storage) { this->storage = &storage; }

    bool CanComeToday() const;
    bool IsFreeSchoolGuestUsed() const;
    void UseFreeSchoolGuest();
    void StartSchoolBusEvent();                         // lets the pupils in

private:
    GamePlayStorageModel* storage = nullptr;
};
