using System.Text;

namespace zub.util;

/// <summary>
/// The cipher of server frames and packaged texts. Every call starts the key stream afresh, so each buffer is
/// enciphered on its own. One object serves one call at a time.
/// </summary>
public sealed class RC4Crypto
{
    private const int StateLength = 256;

    private byte[]? mBox;
    private byte[] mBoxTemp = [];

    public bool CanEncrypt => mBox != null;

    /// <summary>Sets the key; an empty one leaves the key that is set.</summary>
    public void Init(string? pass)
    {
        if (string.IsNullOrEmpty(pass)) return;
        mBox = GetKey(Encoding.UTF8.GetBytes(pass), StateLength);
        mBoxTemp = new byte[StateLength];
    }

    /// <summary>Enciphers <paramref name="len"/> bytes in place, from <paramref name="start"/> on.</summary>
    public void EncryptEx(byte[]? data, int start, int len)
    {
        if (data == null || mBox == null || len <= 0) return;
        var range = data.AsSpan(start, len);
        var box = mBoxTemp;
        mBox.CopyTo(box, 0);
        byte i = 0, j = 0;
        foreach (ref var value in range)
        {
            i++;
            var a = box[i];
            j += a;
            var b = box[j];
            box[i] = b;
            box[j] = a;
            value ^= box[(byte)(a + b)];
        }
    }

    public void DecryptEx(byte[]? data, int start, int len) => EncryptEx(data, start, len);

    private static byte[] GetKey(byte[] pass, int kLen)
    {
        var box = new byte[kLen];
        for (var k = 0; k < kLen; k++) box[k] = (byte)k;
        for (int i = 0, j = 0; i < kLen; i++)
        {
            j = (j + box[i] + pass[i % pass.Length]) % kLen;
            (box[i], box[j]) = (box[j], box[i]);
        }
        return box;
    }
}
