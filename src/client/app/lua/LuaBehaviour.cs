using Engine;

namespace Teskor;

/// <summary>Ties an object to a class of the scripts.</summary>
public sealed class LuaBehaviour : Component
{
    /// <summary>Binds the object to its scripts.</summary>
    public void OnAwake()
    {
    }

    /// <summary>Tells the scripts, once, that the panel is closed.</summary>
    public void OnHide()
    {
    }
}
