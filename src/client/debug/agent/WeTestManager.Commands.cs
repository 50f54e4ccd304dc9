/*
 * Carries out the JSON commands that arrive on the controller's line. TakeCommand reads a message,
 * keeps it while it needs scripts that are not running, and hands it to Execute, which picks the
 * action by kind. Searches and component checks are answered at once through Send. Checks of
 * heroes go to the server as chat texts, and their answer comes back later through OnDebugInfo,
 * marked with the flag that was set here.
 */
using System.Globalization;
using System.Text.Json;
using ProtoCmd;
using SQLiteWrapper;
using zub;
using zub.config;
using zub.game;
using zub.game.evt;
using zub.test;
using zub.util;

// What the controller asks for, one command a frame.
public sealed partial class WeTestManager
{
    private const string Functions = "test/functions";

    /// <summary>The command whose turn it is.</summary>
    private ClientData? command;

    /// <summary>Which of the two checks of heroes was asked for last.</summary>
    private string _proTextFlag = "";

    private static bool ScriptsRun => LuaManager.Instance is { luaState: not null };

    private static string Json(ClientData message) => JsonSerializer.Serialize(message, PlainJson.Options);

    /// <summary>
    /// Kinds whose actions call LuaManager without checking it. A new kind that does so belongs
    /// here, or it can meet a null instance during a restart.
    /// </summary>
    private static bool NeedsScripts(string kind) => kind is "skip_guide" or "Pro_Text" or "Pro1_Text" or "test";

    private void TakeCommand()
    {
        try
        {
            // A new message is read only when none is held, so a waiting command keeps its place
            // and later ones stay queued behind it.
            if (command == null && client?.getMsg() is { Length: > 0 } text) command = JsonSerializer.Deserialize<ClientData>(text);
            // While the game restarts, there are no scripts.
            if (command == null || NeedsScripts(command.tp) && !ScriptsRun) return;
            var next = command;
            // Cleared before it runs, so that a command that throws is not tried again in the next
            // frame.
            command = null;
            Execute(next);
        }
        catch (Exception failure)
        {
            LoggerHelper.Error("A command of the test controller failed: " + failure.Message, false);
        }
    }

    private void Execute(ClientData command)
    {
        // A kind that is unknown, or whose condition fails, does nothing and sends no answer.
        switch (command.tp)
        {
            case "validate_comp":
                // Answers in either case: a missing object and a missing component both give a
                // false result.
                Send(new() { tp = command.tp, data = command.data, data2 = command.data2, result = FindByPath(command.data)?.Get(command.data2) != null });
                break;
            case "toggle_target_visible" when FindByPath(command.data) is { } target:
                // Flips the object's own state, so below an inactive parent it stays unseen either
                // way.
                target.SetActive(!target.ActiveSelf);
                break;
            case "skip_guide":
                LuaManager.CallMethod("GuideListenerPanel", "CloseGuide");
                break;
            case "return_login":
                Messenger.Tell(UIEventType.RESTART_GAME);
                break;
            case "relogin":
                Messenger.Tell(UIEventType.SWITCH_ACCOUT, false);
                break;
            case "gm":
                SendGm(command.data);
                break;
            // The condition itself calls the scripts, but only once the kind has matched. Here
            // they give the hero that is put into the command, while for "Pro1_Text" they give the
            // whole command.
            case "Pro_Text" when AskHeroes("getCurHero") is { } hero:
                _proTextFlag = "1";
                SendGm($"//chkeffect type=1 pet=0 hero={hero}|0|0|0|0|0");
                break;
            case "Pro1_Text" when AskHeroes("getSelectHeros") is { } check:
                _proTextFlag = "2";
                SendGm(check);
                break;
            case "search_item" when ConfigAsset.Instance.ready:
                Answer(command.tp, Named<ItemConfig>(command.data).Select(item => (item.id, item.name)));
                break;
            case "search_hero" when ConfigAsset.Instance.ready:
                // The number sent for a hero is its stoneid, where items send their id.
                Answer(command.tp, Named<HeroConfig>(command.data).Select(hero => (hero.stoneid, hero.name)));
                break;
            case "add_item_back" when int.TryParse(command.data, CultureInfo.InvariantCulture, out var id) && ConfigAsset.Instance.GetById<ItemConfig>(id) is { } item:
                Send(new() { tp = command.tp, data = item.name ?? "", data2 = item.id.ToString(CultureInfo.InvariantCulture) });
                break;
            case "test":
                RunTest(command.data);
                break;
            case "mode":
                Switch(command.data, command.data2);
                break;
        }
    }

    /// <summary>Game masters' commands go as texts on the channel of the world.</summary>
    private static void SendGm(string text) => Messenger.Broadcast<BaseCmd>(ServerHandler.SEND_CMD, new stChannelChatUserCmd { dwType = enumChatType.CHAT_TYPE_WORLD, pstrChat = text });

    /// <summary>Lets the scripts listen for the answer, and asks them which heroes are meant.</summary>
    private static string? AskHeroes(string function)
    {
        // The instance is there because TakeCommand holds these kinds back until scripts run. An
        // empty answer becomes null, which makes the condition in Execute fail, so no check is
        // sent.
        LuaManager.Instance!.Require(Functions);
        LuaManager.CallMethod("WeTest", "AddListener");
        return Convert.ToString(LuaManager.CallMethod("WeTest", function), CultureInfo.InvariantCulture) is { Length: > 0 } heroes ? heroes : null;
    }

    /// <summary>Rows with a text in their name; what has a meaning in patterns is a character like any other.</summary>
    private static List<T> Named<T>(string part) where T : class, IConfigObj, new()
    {
        // The backslash must come first, or those put before % and _ would be doubled. "5%_"
        // becomes "5\%\_". An empty part gives the pattern "%%", which fits any name.
        var pattern = part.Replace(@"\", @"\\").Replace("%", @"\%").Replace("_", @"\_");
        return ConfigAsset.Instance.GetByCond<T>(@"name like ? escape '\'", new SqlValue($"%{pattern}%"));
    }

    /// <summary>
    /// Rows are sent as "12:Sword|15:Shield". When nothing is found the message still goes out,
    /// with empty data.
    /// </summary>
    private void Answer(string kind, IEnumerable<(int Id, string? Name)> found) =>
        Send(new() { tp = kind, data = string.Join('|', found.Select(row => string.Create(CultureInfo.InvariantCulture, $"{row.Id}:{row.Name}"))) });
}
