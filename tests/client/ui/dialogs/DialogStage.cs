/*
 * Sets up what a dialog test needs: engine, interpreter, UI root, event system, panel packages and
 * a UIController over a fresh layer. The constructor runs in a fixed order, since the scripts need
 * the interpreter and the controller needs the defined panels. Tests then send messages with Show
 * and Hide, tap the screen, let time pass and read Log. The engine and the messengers are shared
 * by the whole process, so each stage must be disposed before the next test.
 */
using System.Numerics;
using Client.Tests.res;
using Engine;
using Gallery;
using Teskor;
using zub;
using zub.game;
using zub.ui;
using zub.ui.view;
using zub.util;

namespace Client.Tests.ui.dialogs;

/// <summary>
/// The dialog stack over an empty game, with the client's interpreter and a few panels in packages. Each panel has one
/// coloured button; what the scripts hear lands in a log.
/// </summary>
internal sealed class DialogStage : IDisposable
{
    public const int Width = 400;
    public const int Height = 600;

    public DialogStage(RunMode mode, params (string Name, Color Color, float X, string Settings)[] dialogs)
    {
        // A test that failed while it was being set up has left the engine open.
        Runner.Close();
        Runner.Open(mode, Width, Height, "");
        State = new SceneObject("scripts").Add<LuaManager>().luaState!;
        var root = new SceneObject("UIRoot", new SceneObject("Root").Transform, rect: true);
        root.Add<Canvas>();
        root.Add<UiRaycaster>();
        new SceneObject("events").Add<EventSystem>();

        // define registers a panel's modules as loaded, so no script files are needed, and keeps
        // its settings under the name with Ctrl added. The click handler logs "clicked" only if
        // the gift, the button and an event all arrive, otherwise "wrong".
        State.DoString("""
            log, settings, opened = {}, {}, {}
            function add(...) log[#log + 1] = table.concat({ ... }, ' ') end
            UIController = { GetUIConfig = function(name) return settings[name] end }
            function show(name, data)
                local request = zub.ui.ctrl.ShowDialogData.New()
                request.data = data
                Teskor.LuaMessenger.Broadcast('ui.show.dialog', name, request)
            end
            function hide(name) Teskor.LuaMessenger.Broadcast('lua.ui.hide.dialog', name) end
            function define(name, config)
                package.loaded['panels.' .. name], package.loaded['Jaxo.ctrl.' .. name .. 'Ctrl'] = true, true
                settings[name .. 'Ctrl'] = config
                _G[name .. 'Ctrl'] = { OnCreate = function(data) opened[name] = (opened[name] or 0) + 1 end }
                _G[name] = {
                    Awake = function(lb)
                        local button = lb.Transform:Find('button').Object
                        lb:AddClick(button, function(gift, go, e) add(name, gift, go == button and e ~= nil and 'clicked' or 'wrong') end, 'gift')
                    end,
                    OnFocus = function() add(name, 'focus') end,
                    OnBlur = function() add(name, 'blur') end,
                    OnClose = function() add(name, 'closed') end,
                }
            end
            """);
        var isReady = false;
        OwnPackages.Open([.. dialogs.Select(dialog => Panel(dialog.Name, dialog.Color, dialog.X))], () => isReady = true);
        // The panels have to be in open packages before any dialog is asked for.
        Store.Until(() => isReady);
        // The settings text is placed inside the braces of a Lua table: "fullscreen = true"
        // becomes { fullscreen = true }, and an empty text gives a table without entries.
        foreach (var (name, _, _, settings) in dialogs) State.DoString($"define('{name}', {{ {settings} }})");
        InitConfig.UseLuaUi = true;
        Controller = new UIController { uiLayer = Layer, binder = new Binder() };
    }

    public LuaState State { get; }

    public UILayer Layer { get; } = new();

    public UIController Controller { get; }

    /// <summary>What the scripts have heard since the last question.</summary>
    public string Log => (string)State.DoString("local all = table.concat(log, ', ')  log = {}  return all")[0]!;

    public void Show(params ReadOnlySpan<string> names)
    {
        foreach (var name in names) State.DoString($"show('{name}')");
    }

    public void Hide(string name) => State.DoString($"hide('{name}')");

    /// <summary>
    /// Works only for a dialog that is open; for others there is no window to return.
    /// </summary>
    public UIBase Window(string name) => Layer.getUICtrl(name)!.win!;

    /// <summary>
    /// Press and release fall into separate frames, so the event system sees both. A different
    /// releaseAt lifts the finger at another x, at the same height.
    /// </summary>
    public static void Tap(int x, int y, int? releaseAt = null)
    {
        Runner.Tick();
        Injector.Touch(0, x, y);
        Runner.Tick();
        Injector.Touch(1, releaseAt ?? x, y);
        Runner.Tick();
    }

    /// <summary>Lets game time go by, and the stack look at what it keeps.</summary>
    public void Pass(float seconds)
    {
        // The end is measured on the game clock, not in frames. CheckDelPanel is called after each
        // frame, so panels whose time is up are dropped along the way.
        for (var end = Clock.Now + seconds; Clock.Now < end;)
        {
            Runner.Tick();
            Layer.CheckDelPanel();
        }
    }

    public void Dispose()
    {
        // The camera, both messengers and the timers are static and would reach into the next
        // test. They are cleared before the engine closes.
        CameraManager.MainCamera = null;
        LuaMessenger.Cleanup();
        Messenger.Cleanup();
        TimerManager2.Reset();
        Runner.Close();
    }

    private static SceneObject Panel(string name, Color color, float x)
    {
        var panel = new SceneObject(name, rect: true);
        // The panel stays inactive until its script file and button are in place, because Awake
        // looks for a child called "button".
        panel.SetActive(false);
        panel.Add<LuaBehaviour>().luaFile = "panels/" + name;
        var button = new SceneObject("button", panel.Transform, rect: true);
        (button.Rect!.sizeDelta, button.Rect.anchoredPosition) = (new Vector2(100, 100), new Vector2(x, 0));
        button.Add<Image>().Color = color;
        panel.SetActive(true);
        return panel;
    }
}
