using System.Buffers;

namespace ProtoCmd;

/// <summary>
/// Plain members that travel together, alone as a <see cref="Message"/> or nested in one. A record is declared by its
/// tagged properties and nothing else: numbers start at 0, texts and lists empty, single records and bytes null.
/// </summary>
public abstract class Record
{
    private ArrayBufferWriter<byte>? extensionObject;

    /// <summary>Fields that a newer peer sent and this class does not know, raw and in order of arrival.</summary>
    public ArrayBufferWriter<byte>? GetExtensionObject(bool createIfMissing) =>
        createIfMissing ? extensionObject ??= new() : extensionObject;
}
