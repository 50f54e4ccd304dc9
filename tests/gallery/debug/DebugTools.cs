/*
 * Fills the developers' window with sample content. The debug flag, a camera, an event system and
 * a script state come first, then DebugComponent.New makes the window's component, and only after
 * that can Record hand it commands. The log entries go to ConsoleLogs instead, which is a separate
 * instance.
 */
using ProtoCmd;
using zub;
using zub.ui.view;
using Qelix;

namespace Gallery.Debug;

/// <summary>The developers' window over a running game: commands were recorded, something has failed, scripts run.</summary>
internal static class DebugTools
{
    [GalleryScene("debug/window")]
    private static void Build()
    {
        InitConfig.IsDebug = true;
        var eye = new SceneObject("CameraUI").Add<Camera>();
        (eye.Background, eye.Orthographic) = (Shapes.Sea, true);
        new SceneObject("EventSystem").Add<EventSystem>();
        // Sets up script globals with fixed answers, and a server clock one hour ahead of the
        // local one. The entry in package.loaded lets a require of that name return Island without
        // looking for a file.
        new SceneObject("scripts").Add<LuaManager>().luaState!.DoString("""
            ServerTimeData = { getServerTime = function() return os.time() + 3600 end }
            DataKey = { OPEN_SERVER_TIME = 7 }
            DataRepo = { Get = function() return 1700000000 end }
            Island = { name = "灯塔岛", level = 12, lamps = { "north", "south" }, Light = function() end }
            package.loaded["Jaxo.model.Island"] = Island
            """);
        DebugComponent.New();
        Record();
        for (var i = 1; i <= 3; i++) ConsoleLogs.Instance.Add($"The bell of pier {i} rang twice\nat night", "", LogKind.Error);
        ConsoleLogs.Instance.Add("InvalidOperationException: 灯塔没有油了", Failure().ToString(), LogKind.Exception);
    }

    private static void Record()
    {
        // Needs DebugComponent.New to have run; without it there is no instance and the first
        // AddCmd fails.
        var tools = DebugComponent.Instance!;
        tools.AddCmd("1_12", new stMobileLoginUserCmd(), true);
        tools.AddCmd("1_4", new stServerReturnLoginSuccessCmd { key = "***" }, false);
        tools.AddCmd("14_1", new stChannelChatUserCmd { pstrName = "Ada", pstrChat = "谁有灯油？", dwTimestamp = 1700000000 }, true);
        tools.AddCmd("5_41", Books(), false);
        // The only entry whose body is a plain string and not a command object.
        tools.AddCmd("99_1", "Error Command", false);
    }

    private static stHeroBooksUserCmd Books()
    {
        var books = new stHeroBooksUserCmd();
        // Gives heroes 101, 102 and 103 with reward status 1, 0 and 1, so both values appear in
        // the list.
        for (var i = 1u; i <= 3; i++) books.data.Add(new t_HeroBook { heroid = 100 + i, rewardstatus = i % 2 });
        return books;
    }

    private static Exception Failure()
    {
        try
        {
            // Thrown and caught, not just created, because an exception gets its stack trace only
            // when thrown, and the log entry is made from its full text.
            throw new InvalidOperationException("灯塔没有油了");
        }
        catch (Exception failure)
        {
            return failure;
        }
    }
}
