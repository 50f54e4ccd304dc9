namespace ProtoCmd;

/// <summary>The read cursor of the WebSocket codec, laid over one received message after another.</summary>
public sealed class ByteArrayWeb : ByteBuffer
{
    public ByteArrayWeb(bool isRecv) : base(isRecv)
    {
    }

    public ByteArrayWeb(byte[] buff) : base(buff)
    {
    }

    public void setBuffer(byte[] buffer) => Wrap(buffer);
}
