/*
 * Checks that Lua scripts and native code agree on messages: what a script encodes with pb,
 * MessageCodec can read, and a body that passes through a script comes back unchanged. It also
 * fixes the texts that scripts get for wrong calls and the hint about misspelt members. Each test
 * has its own engine, reader and interpreter, built in that order; the constructor prepares the
 * interpreter, and Run executes a script in it.
 */
using Engine;
using ProtoCmd;
using zub.ui.view;
using zub.util;

namespace Client.Tests.proto;

/// <summary>Messages and raw commands as scripts handle them, in the real interpreter.</summary>
[Collection("engine")]
public sealed class ScriptMessagesTests : IDisposable
{
    /// <summary>
    /// Field initialisers run from top to bottom and before the constructor, so the engine is there
    /// first. The state needs the reader, and an initialiser cannot refer to another instance
    /// field, so it is made in the constructor.
    /// </summary>
    private readonly Headless engine = new();
    private readonly LuaReader reader = new();
    private readonly LuaState state;

    public ScriptMessagesTests()
    {
        state = new LuaState(reader);
        state.Register();
        state.OpenModule("pb");
        state.Start();
        ScriptMessages.Register();
    }

    /// <summary>
    /// The reverse of the order of making: the state was built on the reader, and both were built
    /// while the engine was up.
    /// </summary>
    public void Dispose()
    {
        state.Dispose();
        reader.Dispose();
        engine.Dispose();
    }

    [Fact]
    public void Scripts_write_what_native_code_reads()
    {
        var body = Run("""
            local cmd = ByteCmd.New()
            cmd.cmdVal, cmd.paramVal = 25, 2
            cmd:WriteBuffer(pb.encode("stFriendListLoadResult", {
                size = 2, info = { { parentfield = { id = 7, name = "灯" } }, { spTake = 3 } },
            }))
            return cmd
            """);

        var cmd = Assert.IsType<ByteCmd>(body);
        // The data of the command is the bare message body, while its two numbers are kept beside
        // it, so it can be decoded without removing a head.
        var friends = MessageCodec.Decode<stFriendListLoadResult>(cmd.data);
        Assert.Equal((25u, 2u, 2u, 2), (cmd.cmdVal, cmd.paramVal, friends.size, friends.info.Count));
        Assert.Equal((7u, "灯", 3u), (friends.info[0].parentfield!.id, friends.info[0].parentfield!.name, friends.info[1].spTake));
    }

    [Fact]
    public void Every_message_passes_through_a_script_unchanged()
    {
        // Compiled once and then called for each message class. Name and body are arguments, so no
        // bytes have to be written into a script's text.
        using var pass = (LuaFunction)Run("""
            return function(name, body)
                local cmd = ByteCmd.New()
                cmd.data = pb.encode(name, pb.decode(name, body))
                return cmd
            end
            """)!;
        // One seeded generator serves all classes in their sorted order, so a failure comes back
        // with the same values.
        var random = new Random(5);
        Assert.All(Catalogue.Messages, type =>
        {
            var body = MessageCodec.Encode(Catalogue.Fill(type, random));
            Assert.Equal(body, ((ByteCmd)pass.Call(type.Name, body)!).data);
        });
    }

    /// <summary>
    /// The expected text need only be part of the error, so what the interpreter puts around it
    /// does not matter. In the last row the numbers of the command were never set, hence "0/0", and
    /// it is the 65531 bytes of body that make it too long.
    /// </summary>
    [Theory]
    [InlineData("pb.encode('stNothing', {})", "There is no message type 'stNothing'.")]
    [InlineData("pb.encode('stChangeNameUserCmd', { name = 5 })", "'name' takes a string, not a number.")]
    [InlineData("pb.encode('stHeroListUserCmd', { data = 5 })", "'data' takes a table, not a number.")]
    [InlineData("pb.encode('stHeroListUserCmd', { data = { true } })", "'data' takes a table, not a boolean.")]
    [InlineData("pb.encode('stMobileLoginUserCmd', { str = 5 })", "'str' takes a string, not a number.")]
    [InlineData("pb.decode('stChangeFrameUserCmd', ' ')", "A number is cut short or too long.")]
    [InlineData("pb.decode('stChangeFrameUserCmd', nil)", "bad argument #2 to 'decode' (string expected, got nil)")]
    [InlineData("Teskor.LuaUtil.SendCmd(nil)", "bad argument #1 to 'SendCmd' (ByteCmd expected, got nil)")]
    [InlineData("local cmd = ByteCmd.New() cmd:WriteBuffer((' '):rep(65531)) Teskor.LuaUtil.SendCmd(cmd)", "Command 0/0 is too long for a frame.")]
    public void A_wrong_call_says_what_is_wrong(string script, string message) =>
        Assert.Contains(message, Assert.Throws<LuaError>(() => Run(script)).Message);

    /// <summary>
    /// The same misspelt member is encoded twice, yet Single allows one line in the log. It also
    /// shows that level, which is spelt rightly, is not reported.
    /// </summary>
    [Fact]
    public void Whoever_debugs_hears_once_of_a_misspelt_member()
    {
        List<string> lines = [];
        InitConfig.IsDebug = true;
        LoggerHelper.OnLog = (line, _) => lines.Add(line);
        try
        {
            Run("for _ = 1, 2 do pb.encode('stHeroListUserCmd', { data = { { heroid = 7, level = 3 } } }) end");
        }
        finally
        {
            // Both settings are static, so they are put back even when the script throws;
            // otherwise later tests would go on writing to this list.
            InitConfig.IsDebug = false;
            LoggerHelper.OnLog = null;
        }
        Assert.Contains("t_Hero has an unknown field: heroid", Assert.Single(lines));
    }

    /// <summary>
    /// Gives the first result of the script, or null when it returns nothing.
    /// </summary>
    private object? Run(string script) => state.DoString(script).FirstOrDefault();
}
