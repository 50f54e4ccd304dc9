namespace zub;

/// <summary>Offers an event to the scripts; null means that they give no answer.</summary>
public delegate object? LuaCallback(string handler, object?[] param);
