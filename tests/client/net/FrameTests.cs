/*
 * Fixes the bytes of a command frame and checks how the codecs put commands together again from
 * pieces, damaged data and frames of extreme length. Frame writes one command with a codec of its
 * own; Read and ReadStream feed the bytes to the two readers, CmdBuilderWeb for arrays and
 * CmdBuilder for streams. Both hand commands to recvCallback, and Tell turns those into short
 * texts to compare. A command with a known class arrives twice, decoded and then raw, and others
 * just raw.
 */
using ProtoCmd;

namespace Client.Tests.net;

public class FrameTests
{
    private const int LargestBody = 65_530;

    /// <summary>
    /// The frame starts with four bytes, of which the first counts what follows them: 2 for the
    /// command, 18 and 03 (24 and 3), and 3 of data make 5. A key changes the fourth byte from 80
    /// to 90 and the five bytes behind it, but not the length.
    /// </summary>
    [Theory]
    [InlineData("", "050000800318010203")]
    [InlineData("Key", "05000090E8877683B4")]
    public void A_frame_has_the_agreed_bytes(string key, string expected)
    {
        var codec = new CmdBuilderWeb();
        codec.SetKey(key);

        codec.write(new ByteCmd { cmdVal = 24, paramVal = 3, data = [1, 2, 3] }, out var frame, out var length);

        Assert.Equal(expected, Convert.ToHexString(frame));
        Assert.Equal(frame.Length, length);
    }

    [Fact]
    public void Frames_cut_anywhere_give_the_same_commands()
    {
        // The last frame has no key, yet the reader with one must take it too, so a frame itself
        // tells whether it is encrypted.
        byte[] stream =
        [
            .. Frame(new stServerReturnLoginSuccessCmd { zone = "harbour" }),
            .. Frame(new ByteCmd { cmdVal = 42, paramVal = 7 }),
            .. Frame(new ByteCmd { cmdVal = 37, paramVal = 4, data = [9] }),
            .. Frame(new stKickOutUserCmd { reason = 2 }, key: ""),
        ];
        string[] expected = ["stServerReturnLoginSuccessCmd", "1/4 2207686172626F7572", "42/7 ", "37/4 09", "stKickOutUserCmd", "1/11 2002"];

        // Both ends are included, so Read also gets an empty array once before and once after the
        // whole stream.
        for (var cut = 0; cut <= stream.Length; cut++)
        {
            Assert.Equal(expected, Read(stream[..cut], stream[cut..]));
            Assert.Equal(expected, ReadStream(stream[..cut], stream[cut..]));
        }
        // The hardest cutting: every byte arrives alone, even those of the length.
        Assert.Equal(expected, Read([.. stream.Select(next => new[] { next })]));
    }

    [Fact]
    public void A_damaged_body_still_reaches_the_scripts()
    {
        // 0x20 announces a field whose value is missing. The decoded command is left out, the raw
        // one still comes, and the frame after it is read as usual.
        byte[] stream = [.. Frame(new ByteCmd { cmdVal = 1, paramVal = 4, data = [0x20] }), .. Frame(new stKickOutUserCmd())];

        Assert.Equal(["1/4 20", "stKickOutUserCmd", "1/11 "], Read(stream));
    }

    [Fact]
    public void A_frame_without_room_for_a_command_ends_the_connection()
    {
        List<string> received = [];
        var codec = new CmdBuilderWeb { recvCallback = cmd => received.Add(Tell(cmd)) };

        // The second frame claims a length of 1, less than the two bytes of a command. The good
        // frame before it has been delivered by the time this throws.
        Assert.Throws<InvalidDataException>(() => codec.read([.. Frame(new ByteCmd { cmdVal = 42 }, key: ""), 1, 0, 0, 0x80, 1, 1]));
        Assert.Equal(["42/0 "], received);
    }

    [Fact]
    public void A_command_too_long_for_a_frame_is_refused()
    {
        Assert.Equal(["42/1 " + new string('0', 2 * LargestBody)], Read(Frame(new ByteCmd { cmdVal = 42, paramVal = 1, data = new byte[LargestBody] })));
        // One byte more than the largest body. In the next line the text itself would fit, but not
        // with its field's tag and length.
        Assert.Throws<InvalidOperationException>(() => Frame(new ByteCmd { data = new byte[LargestBody + 1] }));
        Assert.Throws<InvalidOperationException>(() => Frame(new stChangeNameUserCmd { name = new string('x', LargestBody) }));
    }

    [Fact]
    public void Scripts_may_do_without_some_commands()
    {
        List<string> received = [];
        var codec = new CmdBuilderWeb { recvCallback = cmd => received.Add(Tell(cmd)) };
        // The key names stKickOutUserCmd, 1/11. Excluding it drops the raw copy, and the decoded
        // command still arrives.
        codec.SetLuaExcludeCmdDict(new() { [CommandFactory.GetCmdKey(1, 11)] = 1 });

        codec.read(Frame(new stKickOutUserCmd(), key: ""));

        Assert.Equal(["stKickOutUserCmd"], received);
    }

    /// <summary>
    /// Runs only on request, because of its length.
    /// </summary>
    [Fact(Explicit = true)]
    public void A_million_damaged_frames_do_no_harm()
    {
        // A fixed seed, so a failure can be repeated.
        var random = new Random(3);
        var samples = proto.Catalogue.Messages.Select(type => Frame((BaseCmd)proto.Catalogue.Fill(type, random), key: "")).ToArray();
        var codec = new CmdBuilderWeb();
        for (var i = 0; i < 1_000_000; i++)
        {
            var frame = random.GetItems(samples, 1)[0].ToArray();
            // Spoils one to four bytes, since the loop also runs for 0. They are those of a copy;
            // the samples stay whole.
            for (var damage = random.Next(4); damage >= 0; damage--) frame[random.Next(frame.Length)] = (byte)random.Next(256);
            codec.recvCallback = cmd =>
            {
                // Raw bodies are decoded and encoded once more outside the codec, where an
                // exception of another kind than InvalidDataException would surface.
                if (cmd is ByteCmd raw && CommandFactory.getType((int)raw.cmdVal, (int)raw.paramVal) is { } type) TryDecode(type, raw.data!);
            };
            try
            {
                codec.read(frame);
            }
            catch (InvalidDataException)
            {
                // After a broken frame the stream has no known start any more, so a new codec
                // begins. Without an exception the old one stays, and a length made too large
                // swallows the frames that follow.
                codec = new CmdBuilderWeb();
            }
        }
    }

    private static void TryDecode(Type type, byte[] body)
    {
        try
        {
            MessageCodec.Encode(MessageCodec.Decode(type, body));
        }
        catch (InvalidDataException)
        {
        }
    }

    private static byte[] Frame(BaseCmd cmd, string key = "harbour key")
    {
        // A new codec for each frame, so the encryption of one can't depend on the frames before
        // it.
        var codec = new CmdBuilderWeb();
        codec.SetKey(key);
        codec.write(cmd, out var frame, out _);
        return frame;
    }

    private static List<string> Read(params byte[][] messages)
    {
        List<string> received = [];
        var codec = new CmdBuilderWeb { recvCallback = cmd => received.Add(Tell(cmd)) };
        codec.SetKey("harbour key");
        foreach (var message in messages) codec.read([.. message]);
        return received;
    }

    private static List<string> ReadStream(params byte[][] segments)
    {
        List<string> received = [];
        var codec = new CmdBuilder { recvCallback = cmd => received.Add(Tell(cmd)) };
        codec.SetKey("harbour key");
        // Empty segments are left out, as read is expected to return true here for a stream that
        // has data.
        foreach (var segment in segments.Where(segment => segment.Length > 0)) Assert.True(codec.read(new MemoryStream(segment)));
        return received;
    }

    private static string Tell(BaseCmd cmd) =>
        cmd is ByteCmd raw ? $"{raw.cmdVal}/{raw.paramVal} {Convert.ToHexString(raw.ReadBuffer())}" : cmd.GetType().Name;
}
