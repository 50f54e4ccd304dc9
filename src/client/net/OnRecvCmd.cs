namespace ProtoCmd;

/// <summary>Receives the commands that a codec has read.</summary>
public delegate void OnRecvCmd(BaseCmd cmd);
