namespace Engine;

/// <summary>How the network can be reached.</summary>
public enum Reach
{
    None,

    /// <summary>Over the phone carrier, which may cost the player money.</summary>
    Carrier,
    Local,
}
