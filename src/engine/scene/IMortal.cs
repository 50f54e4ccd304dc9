namespace Engine;

/// <summary>What can end while references to it remain.</summary>
internal interface IMortal
{
    bool Exists { get; }
}
