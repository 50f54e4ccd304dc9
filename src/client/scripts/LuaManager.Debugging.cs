/*
 * Offers two ways to attach a debugger, both of which do nothing unless the client is a debug one.
 * Each first makes the socket modules available, then leaves the debugger's address in a global of
 * the scripts' state. Past the debug check they need an open state, because State throws once
 * Close has run.
 */
using Engine;
using zub.ui.view;

/// <summary>Remote debuggers for script authors. They let another program drive the scripts, so only debug clients have them.</summary>
public sealed partial class LuaManager
{
    private const int DebuggerPort = 7003;

    public void OpenLuaSocket()
    {
        LuaConst.openLuaSocket = true;
        State.Preload("socket.core", LuaOpen_Socket_Core);
        State.Preload("mime.core", LuaOpen_Mime_Core);
    }

    public static int LuaOpen_Socket_Core(LuaState state) => state.OpenModule("socket.core");

    public static int LuaOpen_Mime_Core(LuaState state) => state.OpenModule("mime.core");

    public void OpenZbsDebugger(string ip)
    {
        if (!InitConfig.IsDebug) return;
        // A missing folder ends the call before the scripts' state is touched.
        if (!Directory.Exists(LuaConst.zbsDir))
        {
            Log.Warn("ZeroBraneStudio not install or LuaConst.zbsDir not right");
            return;
        }
        OpenLuaSocket();
        State.AddSearchPath(LuaConst.zbsDir);
        State.Set("DebugServerIp", ip);
    }

    public void OpenLuaIdeDebugger(string ip)
    {
        if (!InitConfig.IsDebug) return;
        OpenLuaSocket();
        // Must precede DoString, since the script below reads this global as it runs.
        State.Set("DebugServerIp", ip);
        // Only the port is pasted into the text, as 7003; the address travels through the global
        // and needs no quoting.
        State.DoString($"""
            print("start luadebug")
            local step = require("luaide/LuaDebugjit")(DebugServerIp, {DebuggerPort})
            print("luadebug started:", step)
            Timer.new(step, 1, -1)
            """);
    }
}
