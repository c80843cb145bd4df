#pragma once

#include "core/Singleton.h"
#include "engine/Routine.h"

#include <functional>
#include <optional>
#include <string>

// The publisher's platform on the phone. On other machines a local stand-in takes its place and answers like it, in a
// later frame.
class TarvikSdkMgr : public Singleton<TarvikSdkMgr>, public Owner
{
public:
    // What the platform says of a player who signed in; none when that failed.
    struct Account
    {
        std::string id, name, avatar;

        void Members(auto& record)
        {
            record("id", id);
            record("name", name);
            record("avatar", avatar);
        }
    };
    using Answer = std::function<void(std::optional<Account>)>;

    // Signs the player in and keeps the open id. An answer that never comes counts as a failure after some seconds; the
    // game starts in any case.
    Routine Login();

    std::function<void(Answer)> signIn;                 // the stand-in, unless somebody else answers

private:
    void SignInLocally(Answer answer);
};
