using Engine;
using zub;

namespace Teskor;

/// <summary>Greys parts of the interface, and switches buttons off and on.</summary>
public static partial class LuaUtil
{
    [Lua] public static void SetGray(SceneObject obj, bool gray) => obj.GetOrAddComponent<GrayObject>().SetGray(gray);

    [Lua]
    public static void GrayUI(EngineObject? target)
    {
        if (ObjectOf(target) is { } go) SetGray(go, true);
    }

    [Lua]
    public static void RemoveUIGray(EngineObject? target)
    {
        if (ObjectOf(target) is { } go) SetGray(go, false);
    }

    /// <summary>Greys a button, which no longer moves or answers.</summary>
    [Lua]
    public static void DisableButton(Button? btn)
    {
        if (!btn.Alive()) return;
        GrayUI(btn);
        if (btn.Object.Get<ButtonAnimator>() is { } animator)
        {
            // A pressed button gets its size back at once: the next animator takes what it finds for the size at rest.
            animator.Enabled = false;
            Life.Destroy(animator);
        }
        btn.Enabled = false;
    }

    [Lua]
    public static void EnabButton(Button? btn)
    {
        if (!btn.Alive()) return;
        RemoveUIGray(btn);
        btn.Object.GetOrAddComponent<ButtonAnimator>();
        btn.Enabled = true;
    }

    /// <summary>Lets a button show by its animator that it is pressed.</summary>
    [Lua]
    public static void SetButtonAnimation(SceneObject go)
    {
        var button = go.Get<Button>() ?? throw new ArgumentException(go.Name + " is no button");
        go.GetOrAddComponent<Animator>().Graph = BuiltIn.Load<AnimatorGraph>("sfbutton");
        button.Look = PressLook.Animation;
    }
}
