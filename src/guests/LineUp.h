#pragma once

#include "engine/Routine.h"
#include "park/ServiceLine.h"

class Guest;

// A guest joins a queue, moves up in it, and waits for its turn:
//
//     ServeReply reply = co_await LineUp(guest, desk.queue);
//     if (!reply)
//         co_return;                                   // the queue was full
//
// A guest whose wait is dropped leaves the queue.
Wait<ServeReply> LineUp(Guest& guest, CommonObjLineUpMgr& queue);
inline Wait<ServeReply> LineUp(Guest& guest, ServiceLine& line) { return LineUp(guest, line.queue); }
