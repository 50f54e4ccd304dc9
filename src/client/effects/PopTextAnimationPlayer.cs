using System.Numerics;
using Engine;

namespace zub.anim;

/// <summary>Shows the floating texts of a battle.</summary>
public sealed class PopTextAnimationPlayer : Component
{
    /// <summary>Whether the kinds of text that the configuration lists stay hidden.</summary>
    public static bool OpenState { get; set; }

    /// <summary>The interface has no floating texts.</summary>
    public void AddUIPopText(string txt, Vector3 pos, bool isAdd)
    {
    }
}
