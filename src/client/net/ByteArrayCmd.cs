using ProtoCmd;

namespace zub.Common;

/// <summary>A command whose body is kept as it came.</summary>
public sealed class ByteArrayCmd : stNullUserCmd
{
    public ByteArray? data;
}
