namespace Engine;

/// <summary>
/// Managed code as scripts call it: the arguments lie on the stack from 1 to <paramref name="count"/>; it pushes its
/// results and returns how many there are.
/// </summary>
internal delegate int LuaCall(LuaState state, int count);
