namespace zub.net;

public sealed class CloseEventArgs(ushort code, string reason) : EventArgs
{
    public ushort Code => code;

    public string Reason => reason;

    /// <summary>Never set: no close handshake is followed to its end.</summary>
    public bool WasClean => false;

    public CloseStatusCode StatusCode => Enum.IsDefined((CloseStatusCode)code) ? (CloseStatusCode)code : CloseStatusCode.Unknown;
}
