namespace Engine;

/// <summary>Opens a native module when a script first requires it: puts it on the stack and returns 1.</summary>
public delegate int LuaOpener(LuaState state);
