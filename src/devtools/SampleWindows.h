#pragma once

// From now on, windows that close at once when there is nothing to show get samples.
void AddSampleWindows();
