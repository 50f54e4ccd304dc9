namespace Engine;

/// <summary>An object that nobody but scripts uses: it is disposed when Lua's collector finds that they have left it.</summary>
internal interface IOwnedByScripts : IDisposable;
