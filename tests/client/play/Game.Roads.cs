using Engine;

namespace Client.Tests.play;

/// <summary>Ways that many players go.</summary>
internal sealed partial class Game
{
    /// <summary>Waits for the login, which asks who plays.</summary>
    public void SignIn(string account)
    {
        Until("question for an account", () => Shows("AccountWindow"));
        UseOwnServer();
        Write("AccountWindow", "Panel/Account", account);
        Press("AccountWindow", "Panel/Enter");
        Until("sign-in", () => Text("zub_login", "Foot/Account/Words") == account);
    }

    /// <summary>From the login to the main screen, with the first free name that is offered and without a guide.</summary>
    public void EnterIsland()
    {
        if (!Part("zub_login", "Foot/Rules/Agreed")!.Get<Toggle>()!.On) Press("zub_login", "Foot/Rules/Agreed");
        Press("zub_login", "Foot/Enter");
        Until("way into the game", () => Shows("new_keeper") || Shows("jaxo_mainui"));
        var isNew = Shows("new_keeper");
        if (isNew)
        {
            Press("new_keeper", "Panel/Begin");
            Until("story", () =>
            {
                if (Text("new_keeper", "Panel/Refusal").Length > 0)
                {
                    PressAtOnce("new_keeper", "Panel/Dice");
                    PressAtOnce("new_keeper", "Panel/Begin");
                }
                return Shows("story");
            });
            Press("story", "Skip");
        }
        Until("main screen", () => Shows("jaxo_mainui") && !Shows("zub_login"));
        if (isNew) Press("GuideSteps", "Bubble/Skip");
    }

    /// <summary>From the main screen into a battle, with the keepers who are lined up.</summary>
    public void SailToBattle()
    {
        SailToStage();
        Press("line_up", "Choice/Begin");
        Until("battle", () => Shows("battle"));
    }

    /// <summary>From the main screen to the next isle, where the keepers line up.</summary>
    public void SailToStage()
    {
        Press("jaxo_mainui", "Foot/Sail");
        Press("chart", "Panel/Sail");
        Until("line-up", () => Shows("line_up"));
    }

    /// <summary>From the chart to the main screen.</summary>
    public void SailHome()
    {
        Press("chart", "Back");
        Until("island", () => Shows("jaxo_mainui") && !Shows("chart"));
    }

    public void LeaveForAnotherAccount()
    {
        Press("jaxo_mainui", "Foot/Settings");
        Press("settings", "Panel/Account");
        Press("ConfirmDialog", "Panel/Continue");
        Until("end of the visit", () => !Shows("jaxo_mainui"));
    }

    /// <summary>The scripts know the usual port of the login server; this game's has another.</summary>
    public void UseOwnServer() => UseServer(loginPort ?? Servers.Login.Port);

    public static void UseServer(int port) =>
        LuaManager.Instance!.luaState!.DoString($"for _, server in ipairs(require('Jaxo/model/Servers').all) do server.port = {port} end");
}
