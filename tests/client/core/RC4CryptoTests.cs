/*
 * Checks RC4Crypto against known RC4 results. Init sets the key, then EncryptEx and DecryptEx
 * change a range of a buffer in place, given by offset and length. Each call starts the key stream
 * anew, so the two sides need not process the same calls in step.
 */
using System.Text;
using zub.util;

namespace Client.Tests.core;

public sealed class RC4CryptoTests
{
    [Theory]
    [InlineData("Key", "Plaintext", "BBF316E8D940AF0AD3")]
    [InlineData("Wiki", "pedia", "1021BF0420")]
    [InlineData("Secret", "Attack at dawn", "459448701A190F4FA514250A38D4")]
    public void Every_call_reproduces_the_published_vector_and_leaves_other_bytes_alone(string key, string plain, string cipher)
    {
        var crypto = new RC4Crypto();
        crypto.Init(key);
        // The second round uses the same object. A key stream carried over from the first would
        // give another cipher text.
        for (var call = 0; call < 2; call++)
        {
            var frame = Encoding.ASCII.GetBytes("head" + plain + "tail");
            // The offset 4 skips "head". The checks on both ends catch a range that is off by one.
            crypto.EncryptEx(frame, 4, plain.Length);
            Assert.Equal("head", Encoding.ASCII.GetString(frame, 0, 4));
            Assert.Equal(cipher, Convert.ToHexString(frame, 4, plain.Length));
            Assert.Equal("tail", Encoding.ASCII.GetString(frame, frame.Length - 4, 4));
            crypto.DecryptEx(frame, 4, plain.Length);
            Assert.Equal("head" + plain + "tail", Encoding.ASCII.GetString(frame));
        }
    }

    [Fact]
    public void An_empty_key_changes_nothing()
    {
        var crypto = new RC4Crypto();
        crypto.Init("");
        Assert.False(crypto.CanEncrypt);
        byte[] data = [1, 2, 3];
        crypto.EncryptEx(data, 0, 3);
        Assert.Equal([1, 2, 3], data);

        crypto.Init("Key");
        // An empty key does not replace an earlier one: the result below is still that of "Key".
        crypto.Init("");
        // The assignment is evaluated before the call, so data refers to the array that is
        // enciphered in place.
        crypto.EncryptEx(data = "Plaintext"u8.ToArray(), 0, 9);
        Assert.Equal("BBF316E8D940AF0AD3", Convert.ToHexString(data));
    }
}
