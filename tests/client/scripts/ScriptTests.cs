/*
 * Runs Lua snippets against the registered C# services and checks what comes back or what was
 * noted on the way. The constructor registers the services, starts the state and defines a Lua
 * function add, which joins its arguments with spaces and appends them to a global table; Log
 * reads that table back as one comma-separated string. ReadService brings in Lua services from the
 * content folder where a test needs them. Messengers and timers are static, so each test ends by
 * emptying them.
 */
using Engine;
using Teskor;
using zub;
using zub.util;

namespace Client.Tests.scripts;

/// <summary>What scripts do with the services of the core.</summary>
[Collection("engine")]
public sealed class ScriptTests : IDisposable
{
    private readonly Headless frames = new();
    private readonly LuaState state;

    public ScriptTests()
    {
        state = new LuaState(new LuaReader());
        state.Register();
        state.Start();
        state.DoString("log = {}  function add(...) log[#log + 1] = table.concat({...}, ' ') end");
    }

    private string Log => (string)state.DoString("return table.concat(log, ', ')")[0]!;

    /// <summary>
    /// The static messengers and the timer manager can still hold Lua functions, so they are
    /// emptied while the state that owns those functions is alive.
    /// </summary>
    public void Dispose()
    {
        LuaMessenger.Cleanup();
        Messenger.Cleanup();
        TimerManager2.Reset();
        state.Dispose();
        frames.Dispose();
    }

    /// <summary>
    /// Left(1, 33) is 2 because a 32-bit shift uses only the low five bits of its count, 33 &amp;
    /// 31 = 1; Right(-8, 1) keeps the sign and gives -4. 3725 seconds are 1 h, 2 min and 5 s, while
    /// 90000 seconds, a day and an hour, show the day alone.
    /// </summary>
    [Theory]
    [InlineData("zub.BitHelper.And(12, 10), zub.BitHelper.Left(1, 33), zub.BitHelper.Right(-8, 1), zub.BitHelper.Not(0)", "8 2 -4 -1")]
    [InlineData("zub.Extension.IsNum('-3.5'), zub.Extension.TrimEndString('abc.txt', '.txt'), zub.Extension.NormalizeToInt(-4)", "true abc -1")]
    [InlineData("#CommonLib.zlib.ZlibUtil.Compress('a\\0\\255') > 8, CommonLib.zlib.ZlibUtil.Decompress(CommonLib.zlib.ZlibUtil.Compress('a\\0\\255')) == 'a\\0\\255'", "true true")]
    [InlineData("util.ZipUtil.GetStringByString(util.ZipUtil.GZipCompressString('灯屿'))", "灯屿")]
    [InlineData("zub.util.TimerManager2.getTimeFmt(3725), zub.util.TimerManager2.getTimeStr(90000)", "01:02:05 1天")]
    [InlineData("zub.util.ChannelConstant.gameId, zub.util.ChannelConstant.New() ~= nil, zub.util.ReportUtil.affiliate", "78 true wifi")]
    [InlineData("zub.ZubPlayerPrefs.GetString('none', 'x'), zub.ZubPlayerPrefs.HasKey('none'), zub.GameSetting.GetQuality()", "x false 1")]
    [InlineData("zub.util.GameObjectUtil.GetPath(Engine.SceneObject.New('a')), zub.SceneHelper.GetTranInScene('none', 'a')", "/a nil")]
    [InlineData("pcall(zub.Extension.ToInitialUpper, '')", "false")]
    public void Every_call_gives_its_answer(string call, string answer)
    {
        // The number of words in the answer decides how many results are compared, so no single
        // expected value may contain a space. The loop counts up to that number instead of using
        // #r, which keeps a trailing nil visible as "nil". For the pcall case only "false" is
        // compared and the error message is dropped.
        var results = state.DoString($"local r = {{{call}}}  local t = {{}}  for i = 1, {answer.Split(' ').Length} do t[i] = tostring(r[i]) end  return table.concat(t, ' ')");
        Assert.Equal(answer, results[0]);
    }

    [Fact]
    public void A_timer_is_cancelled_by_the_function_it_calls()
    {
        state.DoString("""
            local timers = zub.util.TimerManager2
            function kept() add('kept') end
            function gone() add('gone') end
            timers.AddTimer(0, 0, kept)
            timers.AddTimer(0, 1, gone)
            timers.DelTimer(gone)
            timers.CallNextFrame(function() add('next frame') end)
            """);
        // The pauses let real time pass between ticks. Three ticks would show a timer that wrongly
        // repeats, as "kept" must appear just once. Sorting leaves open which of the two calls
        // comes first.
        for (var i = 0; i < 3; i++, Thread.Sleep(2)) TimerManager2.Tick();
        Assert.Equal(["kept", "next frame"], Log.Split(", ").Order());
    }

    [Fact]
    public void A_failing_timer_names_the_calls_that_led_there()
    {
        var entry = "";
        LoggerHelper.OnLog = (line, _) => entry = line;
        state.DoString("""
            local function light(lamp) lamp.isLit = true end
            zub.util.TimerManager2.CallNextFrame(function()
                light(nil)
            end)
            """);
        TimerManager2.Tick();
        LoggerHelper.OnLog = null;
        Assert.Matches("chunk:1: attempt to index local 'lamp'[^§]*chunk:3: in function", entry);
    }

    [Fact]
    public void A_misspelt_listener_is_told_where_it_is_added()
    {
        ReadService("Signal");
        var error = Assert.Throws<LuaError>(() => state.DoString("local changed = Signal.New()\nchanged:Add(misspelt) add('late')"));
        Assert.StartsWith("chunk:2: ", error.Message);
    }

    [Fact]
    public void A_failing_listener_is_logged_and_the_others_hear()
    {
        ReadService("Signal");
        var entry = "";
        LoggerHelper.OnLog = (line, _) => entry += line;
        // Indexing the number 7 makes the first listener fail; the second must still get the same
        // value.
        state.DoString("""
            LuaUtil = Teskor.LuaUtil
            local changed = Signal.New()
            changed:Add(function(lamp) lamp.isLit = true end)
            changed:Add(function(lamp) add('heard', lamp) end)
            changed:Send(7)
            """);
        LoggerHelper.OnLog = null;
        Assert.Equal("heard 7", Log);
        Assert.Contains("chunk:3: attempt to index local 'lamp'", entry);
    }

    [Fact]
    public void Scripts_hear_events_first_and_raise_their_own()
    {
        var heard = new List<string>();
        Messenger.AddListener<int, string>("both", (number, text) => heard.Add(number + text));
        // first is added twice for 'both' but noted once per event. The unnamed listener returns
        // false for 2, which keeps "2b" from the C# listener although first has already heard it.
        // The script's broadcast of 'scripts only' leaves no entry, though first listens for it.
        // Once first is removed, event 4 reaches C# alone, and removing nil from an unknown event
        // does no harm.
        state.DoString("""
            local events = Teskor.LuaMessenger
            function first(...) add('first', ...) end
            events.AddListener('both', first)
            events.AddListener('both', first)
            events.AddListener('both', function(n) if n == 2 then return false end end)
            events.AddListener('scripts only', first)
            """);
        Messenger.Broadcast("both", 1, "a");
        Messenger.Broadcast("both", 2, "b");
        state.DoString("Teskor.LuaMessenger.Broadcast('both', 3, 'c') Teskor.LuaMessenger.Broadcast('scripts only')");
        state.DoString("Teskor.LuaMessenger.RemoveListener('both', first) Teskor.LuaMessenger.RemoveListener('none', nil)");
        Messenger.Broadcast("both", 4, "d");
        Assert.Equal("first 1 a, first 2 b, first 3 c", Log);
        Assert.Equal(["1a", "3c", "4d"], heard);
    }

    [Fact]
    public void A_listener_that_goes_or_renews_itself_while_it_is_called_takes_no_event_from_others()
    {
        state.DoString("""
            local events = Teskor.LuaMessenger
            local function closes() add('closes')  events.RemoveListener('change', closes) end
            local function renews() add('renews')  events.RemoveListener('change', renews)  events.AddListener('change', renews) end
            local function late() add('late') end
            events.AddListener('change', closes)
            events.AddListener('change', renews)
            events.AddListener('change', function() add('stays')  events.AddListener('change', late) end)
            """);
        Messenger.Broadcast("change");
        Messenger.Tell("change");
        // With each function called once a round, the first four entries belong to Broadcast and
        // the last three to Tell. A removal costs no neighbour its turn, renews keeps its place
        // before stays, and late is heard in the very round that adds it.
        Assert.Equal("closes, renews, stays, late, renews, stays, late", Log);
    }

    /// <summary>Even while what it listened to is told.</summary>
    [Fact]
    public void A_closed_dialog_hears_nothing_whatever_its_own_end_does()
    {
        ReadService("Signal");
        ReadService("Hearing");
        // The closing listener is added before those of the dialogs, so in the second round both
        // dialogs close while changed is still being sent, and neither may note that signal. The
        // failing OnClose of bag gives false but must end its hearing all the same; shop has none
        // of its own, yet after Give the call succeeds.
        state.DoString("""
            Messenger = Teskor.LuaMessenger
            changed = Signal.New()
            local bag, shop = { OnClose = function() error('broken') end }, {}
            changed:Add(function(closes)
                if closes then add('closed', tostring(pcall(bag.OnClose)), tostring(pcall(shop.OnClose))) end
            end)
            for _, dialog in ipairs({ bag, shop }) do
                Hearing.Give(dialog)
                dialog.Hears(changed, function() add('signal') end)
                dialog.Hears('lit', function() add('event') end)
            end
            """);
        foreach (var closes in (string[])["false", "true", "false"])
        {
            state.DoString($"changed:Send({closes})");
            Messenger.Broadcast("lit");
        }
        Assert.Equal("signal, signal, event, event, closed false true", Log);
    }

    /// <summary>
    /// Runs the service's source and stores the first value it returns as a global under the file's
    /// name, which is how the snippets reach it.
    /// </summary>
    private void ReadService(string name)
    {
        var source = File.ReadAllText(Path.GetFullPath($"../../content/lua/service/{name}.lua", Folders.Packaged));
        state.Set(name, state.DoString(source)[0]);
    }
}
