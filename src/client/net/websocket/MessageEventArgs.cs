/*
 * Carries one message from the receiving task to the handlers of OnMessage, as bytes or as text.
 */
using System.Text;

namespace zub.net;

/// <summary>A whole received message; the other form is made when first asked for.</summary>
public sealed class MessageEventArgs : EventArgs
{
    private byte[]? bytes;
    private string? text;

    public MessageEventArgs(Opcode opcode, byte[] bytes)
    {
        Opcode = opcode;
        this.bytes = bytes;
    }

    public MessageEventArgs(Opcode opcode, string text)
    {
        Opcode = opcode;
        this.text = text;
    }

    public Opcode Opcode { get; }

    /// <summary>
    /// Each constructor sets one of the two fields, so the other can be made from it as UTF-8 and
    /// is then kept.
    /// </summary>
    public string Data => text ??= Encoding.UTF8.GetString(bytes!);

    public byte[] RawData => bytes ??= Encoding.UTF8.GetBytes(text!);

    public bool IsBinary => Opcode == Opcode.Binary;

    public bool IsText => Opcode == Opcode.Text;
}
