namespace zub.game;

/// <summary>Serves one kind of message in a command processor.</summary>
public delegate void CmdHandler<T>(T cmd);
