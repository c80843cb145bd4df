#include "engine/TextField.h"
#include "state/AnalysisMgr.h"
#include "state/MainDataHandler.h"
#include "ui/WindowBase.h"

// What the player writes: letters to us, and codes that open presents.

namespace {

// Sends letters to us, and restores a game that was lost with its device.
class CustomerServiceWindow final : public WindowBase
{
    void Build() override
    {
        Node& column = MakeFrame({.title = GetText("UI_CustomerService_Title")});
        letter = &AddTextField(column, GetText("UI_CustomerService_Placeholder"), 8);
        auto buttons = AddButtons(column, {{.text = GetText("UI_CustomerService_Recover"), .tone = "blue"},
                                           {.text = GetText("Common_Send")}});
        buttons[0]->click.Add(*this, [] {
            WindowMgr::instance->ShowLoadingMask();
            MainDataHandler::instance->RecoverData([](bool succeeded, const std::string& message) {
                WindowMgr::instance->HideLoadingMask();
                if (!succeeded)
                    WindowMgr::instance->ShowToast(message);
            });
        });
        buttons[1]->click.Add(*this, [this] { Send(); });
    }

    void Send()                                         // a letter that doesn't arrive stays in the field
    {
        WindowMgr::instance->ShowLoadingMask();
        AnalysisMgr::FeedBack(*WindowMgr::instance, letter->Get(), [self = Ref(this)](bool isSent) {
            WindowMgr::instance->HideLoadingMask();
            WindowMgr::instance->ShowToast(GetText(isSent ? "showToast_Success" : "showToast_Error"));
            if (isSent && self)
                self->letter->Set("");
        });
    }

    void AddEvent() override { letter->Set(draft); }
    void Close() override
    {
        draft = letter->Get();
        TransOut();
    }

    static inline std::string draft;                    // kept, so that a tap beside the window loses nothing
    TextField* letter = nullptr;
};

const WindowTemplate<CustomerServiceWindow> Letters("CustomerServiceWindow");

class RedemptionCodeWindow final : public WindowBase
{
    void Build() override
    {
        Node& column = MakeFrame({.title = GetText("UI_RedemptionCode_Title")});
        AddStage(column, 230, "gift");
        AddPara(column, GetText("UI_RedemptionCode_Desc"), 24, Tone::Ink);
        TextField& code = AddTextField(column, GetText("UI_RedemptionCode_Placeholder"));
        AddButtons(column, {{.text = GetText("Common_Collect"), .tone = "yellow"}})[0]->click.Add(code, [&code] {
            // No codes have been given out yet.
            WindowMgr::instance->ShowToast(
                GetText(code.Get().empty() ? "UI_RedemptionCode_Placeholder" : "showToast_NoSuchCode"));
        });
    }
};

const WindowTemplate<RedemptionCodeWindow> Codes("RedemptionCodeWindow");

}
