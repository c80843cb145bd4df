#pragma once

struct DeviceConfig;

// One level of a device: what it gives, and the button that buys it.
void ShowDeviceDetail(const DeviceConfig& level);
