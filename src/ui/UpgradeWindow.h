#pragma once

#include "core/ParkIds.h"
#include "ui/WindowBase.h"

#include <map>

// Where everything is bought: levels of devices, properties of buildings, new areas. It opens on the areas when one can
// be unlocked, and closes when something has been bought, so that the park can show it.
class UpgradeWindow final : public PageBase
{
public:
    enum Tab { Devices, Buildings, Areas };
    void OnTagClick(Tab tab) { tabs.choose(tab); }
    Button& GetTagBtn(Tab tab) const { return *tabs.buttons[size_t(tab)]; }

    // These scroll to the button that they return; none if it is not there.
    Button* GetFirstItemOfDevice(parkObjIdEnum device);
    Button* GetUnlockBtnOfZone(parkObjIdEnum zone);

private:
    void Build() override;
    void AddEvent() override;

    void FillDevices(Node& page);
    void FillBuildings(Node& page);
    void FillAreas(Node& page);

    Tabs tabs, kinds;
    std::vector<List> deviceLists;
    std::optional<List> areaList;
    std::map<parkObjIdEnum, Node*> groups, zones;
};

// A group on the device page: a device with its levels, four of which show until it is unfolded.
Node& AddDeviceGroup(Node& list, parkObjIdEnum device);
