#pragma once

#include "engine/Owner.h"

// Tells the cloud service every 30 seconds how far the player has come, and every 180 seconds gives it a copy of the
// saves. Nothing waits for its answers: what fails is sent again the next time. Without an address it does nothing.
class RemoteData : public Owner
{
public:
    void Start();

private:
    void ReportRemoteData();
    void SaveRemoteStorage();

    int saveRemoteCount = 0;                            // reports since the last copy
};
