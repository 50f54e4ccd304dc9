/*
 * Runs Lua test code and gives it the calls by which it reports to the controller. DoLuaFile and
 * the "test" command both end in RunTest, which wraps the code if needed and executes it at once.
 * Logs, errors and results are sent as they come, and log lines are also kept until PyGetLog
 * fetches them. A failed run is not thrown to the caller but noted in errorFlag, which stays "2"
 * until SetErrorFlag changes it.
 */
using System.Globalization;
using Engine;
using zub;
using zub.sdk;
using zub.ui.view;
using zub.util;

// Running test code, and what it reports.
public sealed partial class WeTestManager
{
    /// <summary>
    /// Both the opening that RunTest puts before bare code and the mark by which it knows code that
    /// is already wrapped.
    /// </summary>
    private const string TestStart = "RunTest(function()";

    private readonly List<string> _pyLogList = [];
    private int _doFileTimes;

    /// <summary>"2" after an error; otherwise what scripts have set.</summary>
    private string errorFlag = "1";

    /// <summary>Runs test code at once and gives back what was run.</summary>
    [Lua] public string DoLuaFile(string code) => "back__" + RunTest(code);

    [Lua]
    public void Log(string text)
    {
        _pyLogList.Add(text);
        Send(new() { tp = "log", data = text });
    }

    /// <summary>All lines since the last call, each with a "$" behind it.</summary>
    [Lua]
    public string PyGetLog()
    {
        LoggerHelper.Error("_pyLogList count:" + _pyLogList.Count.ToString(CultureInfo.InvariantCulture), false);
        var lines = string.Concat(_pyLogList.Select(line => line + "$"));
        _pyLogList.Clear();
        return lines;
    }

    [Lua] public void OnTestResult(bool success, int ln, string log) => Send(new() { tp = "result", data = log, result = success, ln = ln });

    [Lua]
    public void Error(string text)
    {
        LoggerHelper.Error("test log:" + text, false);
        Send(new() { tp = "error", data = text });
    }

    [Lua] public string GetErrorFlag() => errorFlag;

    /// <summary>
    /// Gives back the new value, not the former one. A test that wants a fresh verdict must set the
    /// flag first, as RunTest does not reset it.
    /// </summary>
    [Lua] public string SetErrorFlag(string flag) => errorFlag = flag;

    [Lua] public void SetFileTimes() => _doFileTimes++;

    [Lua] public string GetFileTimes() => _doFileTimes.ToString(CultureInfo.InvariantCulture);

    [Lua] public string GetLogFilePath() => LoggerHelper.LogWriter.FilePath;

    [Lua] public string GetLogFileName() => string.Create(CultureInfo.InvariantCulture, $"log_{DateTime.Now:yyyyMMdd}.txt");

    [Lua] public string GetMemory() => AndroidUtil.GetMemInfo();

    /// <summary>Seconds of the run, memory of the process, bytes of the managed heap and frames a second.</summary>
    [Lua]
    public string GetCurInfo()
    {
        // Line breaks are removed so that the answer stays on one line.
        var memory = GetMemory().Split(':')[0].ReplaceLineEndings("");
        // Takes what stands before the first slash: "59.80 FPS/0.051" gives "59.80 " with its
        // space. Without the object or its text the last field is empty.
        var speed = SceneObject.Find("/Root/UIRoot/Text")?.Get<UiText>()?.text.Split('/')[0].Replace("FPS", "");
        return string.Create(CultureInfo.InvariantCulture, $"{Clock.Now},{memory},{GC.GetTotalMemory(false)},{speed}");
    }

    [Lua] public string TestFun(string name) => name + "_back";

    [Lua] public string LuaTest(string str) => "back_" + str;

    [Lua]
    public string SwitchCount()
    {
        // The same event as the "return_login" command.
        Messenger.Tell(zub.game.evt.UIEventType.RESTART_GAME);
        return "SwitchCount over";
    }

    /// <summary>The server's answer to a check of heroes.</summary>
    [Lua] public void OnDebugInfo(string tag, string msg) => Send(new() { tp = "pro_text_back", data = msg, data2 = _proTextFlag });

    private string RunTest(string text)
    {
        if (!InitConfig.IsDebug) throw new InvalidOperationException("Only debug clients run test code.");
        var code = text.Trim();
        if (!code.StartsWith(TestStart, StringComparison.Ordinal)) code = $"{TestStart}\n {code} \nreturn true;\nend)";
        try
        {
            LuaManager.Instance!.Require(Functions);
            LuaManager.Instance.luaState!.DoString(code);
        }
        catch (LuaError failure)
        {
            // Only Lua's own errors are caught; others reach the caller. The code is returned
            // after a failure too, so the flag alone tells the outcome.
            errorFlag = "2";
            LoggerHelper.Error("call lua file error:" + failure.Message, false);
        }
        return code;
    }

    private void NoteStatus(string message)
    {
        // A second way to the error mark, for failures that are known only from the text of a
        // message.
        if (message.Contains("test_lua_error", StringComparison.Ordinal)) errorFlag = "2";
    }
}
