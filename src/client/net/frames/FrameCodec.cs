using System.Buffers.Binary;
using zub.game;
using zub.util;

namespace ProtoCmd;

/// <summary>
/// Frames of the game-server protocol: a 4-byte header (content length in the low 16 bits, bit 28 for enciphered
/// content, bit 31 always set), then the content: sub-command, command group and body. The key stream starts afresh for
/// each frame. The two transports differ only in how bytes reach the read buffer and leave the write buffer.
/// </summary>
public abstract class FrameCodec
{
    private protected const int LargestFrame = 65_536;

    /// <summary>Commands that may wait for the main thread. A server that sends more than the game can ever take is cut off.</summary>
    private const int MostWaiting = 20_000;

    private const int HeaderSize = 4;
    private const int CommandSize = 2;
    private const int BodyStart = HeaderSize + CommandSize;
    private const uint FrameMark = 1u << 31, EncipheredMark = 1u << 28, LengthMask = 0xFFFF;

    private protected readonly byte[] writeBuff = new byte[LargestFrame];

    private readonly RC4Crypto rcRead = new();
    private readonly RC4Crypto rcWrite = new();
    private Dictionary<int, int>? luaExcludeDict;
    private uint m_contentLen;
    private bool m_isEncrypt;
    private int cnt;

    public OnRecvCmd? recvCallback { get; set; }

    /// <summary>Sets the key of both directions; an empty text leaves them as they are.</summary>
    public void SetKey(string? key)
    {
        rcRead.Init(key);
        rcWrite.Init(key);
    }

    internal static void RequireFewWaiting(int count)
    {
        if (count > MostWaiting) throw new InvalidDataException($"More than {MostWaiting} commands wait; the server sends too many.");
    }

    internal static void RequireFit(ByteCmd cmd)
    {
        if (cmd.data?.Length > LargestFrame - BodyStart) throw new InvalidOperationException($"Command {cmd.cmdVal}/{cmd.paramVal} is too long for a frame.");
    }

    /// <summary>Keys of commands that are not handed on as raw bytes.</summary>
    public void SetLuaExcludeCmdDict(Dictionary<int, int>? dict) => luaExcludeDict = dict;

    /// <summary>Builds the frame of <paramref name="cmd"/> at the start of <see cref="writeBuff"/> and gives its length.</summary>
    private protected int WriteFrame(BaseCmd cmd)
    {
        writeBuff[HeaderSize] = (byte)cmd.paramVal;
        writeBuff[HeaderSize + 1] = (byte)cmd.cmdVal;
        var length = WriteBody(cmd);
        var marks = rcWrite.CanEncrypt ? FrameMark | EncipheredMark : FrameMark;
        BinaryPrimitives.WriteUInt32LittleEndian(writeBuff, marks | (uint)(length - HeaderSize));
        rcWrite.EncryptEx(writeBuff, HeaderSize, length - HeaderSize);
        return length;
    }

    private int WriteBody(BaseCmd cmd)
    {
        if (cmd is not ByteCmd raw) return MessageCodec.Encode((Message)cmd, writeBuff, BodyStart);
        RequireFit(raw);
        var body = raw.data ?? [];
        body.CopyTo(writeBuff, BodyStart);
        return BodyStart + body.Length;
    }

    /// <summary>Hands out every complete frame of <paramref name="m_buffer"/>; the rest stays unread in it.</summary>
    private protected void ReadFrames(ByteBuffer m_buffer)
    {
        while (true)
        {
            if (m_contentLen == 0)
            {
                if (m_buffer.size() < HeaderSize + CommandSize) return;
                var header = m_buffer.readUnsignedInt();
                m_isEncrypt = (header & EncipheredMark) != 0;
                m_contentLen = header & LengthMask;
                if (m_contentLen < CommandSize) throw new InvalidDataException($"A frame of {m_contentLen} bytes holds no command.");
            }
            if (m_buffer.size() < m_contentLen) return;

            var next = m_buffer.position + (int)m_contentLen;
            if (m_isEncrypt) rcRead.DecryptEx(m_buffer._buffer, m_buffer.position, (int)m_contentLen);
            HandOut(m_buffer, next);
            m_buffer.position = next;
            m_contentLen = 0;
        }
    }

    private void HandOut(ByteBuffer m_buffer, int next)
    {
        var byParam = m_buffer.readUnsignedByte();
        var byCmd = m_buffer.readUnsignedByte();
        cnt++;
        var body = m_buffer._buffer.AsSpan(m_buffer.position..next);
        if (IsHandledNatively(byCmd, byParam) && CommandFactory.getType(byCmd, byParam) is { } type)
        {
            try
            {
                recvCallback!((BaseCmd)MessageCodec.Decode(type, body));
            }
            catch (Exception error)
            {
                LogFailure($"Deserialize  cnt:{cnt}, tp1:{byCmd},tp2:{byParam}", $"len:{m_contentLen},remain:{m_buffer.remains()},size:{m_buffer.size()} error:{error}");
            }
        }
        if (luaExcludeDict?.ContainsKey(CommandFactory.GetCmdKey(byCmd, byParam)) == true) return;
        recvCallback!(new ByteCmd { cmdVal = byCmd, paramVal = byParam, data = body.ToArray() });
    }

    private protected abstract void LogFailure(string command, string details);

    private static bool IsHandledNatively(byte byCmd, byte byParam) =>
        ServerHandler.curUseCmdDic.TryGetValue(byCmd, out var handled) && handled.Contains(byParam);
}
