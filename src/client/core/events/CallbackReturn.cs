namespace zub;

/// <summary>A listener that answers a request for a value, with up to three arguments.</summary>
public delegate object? CallbackReturn();

public delegate object? CallbackReturn<T>(T arg1);

public delegate object? CallbackReturn<T, U>(T arg1, U arg2);

public delegate object? CallbackReturn<T, U, V>(T arg1, U arg2, V arg3);
