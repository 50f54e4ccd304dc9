/*
 * Binds script functions to presses on parts of the panel by giving each part a ClickListener. The
 * adding methods check the part with IsThere and go through Listen, which fills the listener and
 * notes it in a set; AddClick and AddSelfClick also switch off the part's Button on the way.
 * ClearClick recycles the noted listeners, and WhenDestroyed calls it before it unbinds the table.
 * Closing by a button or by a lost selection leads to OnClose and needs no ClickListener.
 */
using System.Diagnostics.CodeAnalysis;
using Engine;
using uiext;
using zub;
using zub.cfgutil;
using zub.evt;
using zub.util;

namespace Teskor;

/// <summary>Lets objects of the panel call the scripts when they are pressed.</summary>
public sealed partial class LuaBehaviour
{
    private const float PressedSize = 0.85f;
    private const string WithoutEffect = "NoClickEffect";

    private readonly HashSet<ClickListener> clicks = [];

    [Lua]
    public void AddClick(SceneObject? go, LuaFunction luafunc, params object?[]? param)
    {
        if (IsThere(go, luafunc)) ReplaceButton(go, luafunc, null, param);
    }

    [Lua]
    public void AddSelfClick(SceneObject? go, LuaFunction luafunc, LuaTable? self, params object?[]? param)
    {
        if (IsThere(go, luafunc)) ReplaceButton(go, luafunc, self, param);
    }

    /// <summary>A click beside that of a button; it shrinks only where the object asks for it.</summary>
    [Lua]
    public void AddClick2(SceneObject? go, LuaFunction luafunc, params object?[]? param)
    {
        if (!IsThere(go, luafunc)) return;
        var listener = Listen(go, luafunc, null, param);
        // Overrides what Listen has just set: a "NoClickEffect" parameter and the object's own
        // ratio do not count here, and without UIClickInfo the flag is false.
        listener.noclickfffect = go.Get<UIClickInfo>()?.no_off ?? false;
        listener.size = PressedSize;
    }

    /// <summary>Takes all clicks away that were given through this component.</summary>
    [Lua]
    public void ClearClick()
    {
        foreach (var listener in clicks)
        {
            // A part can be destroyed before the panel is, and its listener goes with it.
            if (listener.Alive()) listener.Recycle();
        }
        clicks.Clear();
    }

    /// <summary>Plays a sound as loud as its record says.</summary>
    [Lua]
    public void playSound(string soundName)
    {
        Messenger.Tell(AudioEventType.PLAY_SOUND, soundName, 0f, (byte)0, SoundConfigUtil.VolumeOf(soundName));
    }

    [Lua]
    public void SetCloseBt(Button button)
    {
        // Removing first leaves one handler when the same button is set twice.
        button.Clicked.Remove(OnClose);
        button.Clicked.Add(OnClose);
    }

    /// <summary>Closes the panel when the player presses beside it.</summary>
    [Lua]
    public void SetCloseOnClickOutside()
    {
        var listener = Object.GetOrAddComponent<DeselectListener>();
        EventSystem.Current?.Select(Object);
        listener.actOnDeselect = OnClose;
    }

    private bool IsThere([NotNullWhen(true)] SceneObject? go, LuaFunction? function)
    {
        // A missing function is only reported. The result depends on the object alone, so the
        // listener is still filled, with null.
        if (!go.Alive()) TellMistake("a click is bound to a part that does not exist");
        else if (function == null) TellMistake($"a click on \"{go.Name}\" is bound to a function that does not exist");
        return go.Alive();
    }

    private void TellMistake(string text) => Mistakes.Tell($"{(luaFile.Length > 0 ? luaFile : Object.Name)}: {text}");

    private ClickListener ReplaceButton(SceneObject go, LuaFunction function, LuaTable? receiver, object?[]? param)
    {
        if (go.Get<Button>() is { } button) button.Enabled = false;
        return Listen(go, function, receiver, param);
    }

    private ClickListener Listen(SceneObject go, LuaFunction function, LuaTable? receiver, object?[]? param)
    {
        // An object has one listener, so a later binding replaces the function, receiver and
        // parameters of an earlier one.
        var listener = go.GetOrAddComponent<ClickListener>();
        var info = go.Get<UIClickInfo>();
        listener.Enabled = true;
        listener.onclick = function;
        listener.self = receiver;
        listener.param = param;
        listener.selftrans = go.Transform;
        listener.TakeSize();
        // UIClickInfo decides where there is one; otherwise null parameters give true, and
        // parameters with "NoClickEffect" give false.
        listener.noclickfffect = info?.no_off ?? param?.Contains(WithoutEffect) != true;
        listener.size = info?.ratio > 0 ? info.ratio : PressedSize;
        clicks.Add(listener);
        return listener;
    }
}
