namespace Engine;

/// <summary>
/// Copies what somebody else has sent or packed. What goes on beyond its limit is an <see cref="InvalidDataException"/>: a few
/// packed bytes can stand for more than any machine holds.
/// </summary>
public static class StreamLimits
{
    private const int PieceLength = 81_920;

    public static void CopyAtMost(this Stream from, long most, Stream into)
    {
        var piece = new byte[PieceLength];
        for (int read; (read = from.Read(piece)) > 0;)
        {
            most = Left(most, read);
            into.Write(piece, 0, read);
        }
    }

    public static async Task<byte[]> ReadAtMost(this Stream from, long most, CancellationToken stop)
    {
        using var all = new MemoryStream();
        var piece = new byte[PieceLength];
        for (int read; (read = await from.ReadAsync(piece, stop)) > 0;)
        {
            most = Left(most, read);
            all.Write(piece, 0, read);
        }
        return all.ToArray();
    }

    private static long Left(long most, int read) => most >= read ? most - read : throw new InvalidDataException("The data goes on beyond its limit.");
}
