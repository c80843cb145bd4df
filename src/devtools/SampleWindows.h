#pragma once

// Windows that close at once when there is nothing to show get something from now on.
void AddSampleWindows();
