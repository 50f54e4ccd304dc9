/*
 * Pins down the bytes that MessageCodec writes and reads. Three tables feed the theories: what we
 * write, what others may write instead, and what must be refused, with bodies given as spaced hex
 * that Hex and Bytes convert. The remaining tests cover faults that a table cannot show: empty
 * list slots, bodies cut at each length, very deep nesting and a first use by many threads at
 * once. Damaged input must end in InvalidDataException, and another exception fails the test.
 */
using System.Runtime.Loader;
using ProtoCmd;
using Record = ProtoCmd.Record;

namespace Client.Tests.proto;

public class CodecTests
{
    /// <summary>Instances and the bytes that servers and scripts expect for them.</summary>
    public static readonly TheoryData<Record, string> Bodies = new()
    {
        { new stPingTimeTimerUserCmd(), "" },
        { new stPingTimeTimerUserCmd { dwTimestamp = 300 }, "18 AC 02" },
        { new stPingTimeTimerUserCmd { byCmd = 0 }, "08 00" },
        { new stTowerGiftAwardedInfo_S(), "22 00 2A 00" },
        { new t_Hero(), "2A 00 8A 01 00" },
        { new stHeroChangeUserCmd { data = new() }, "2A 05 2A 00 8A 01 00" },
        { new stHeroBookUpdateUserCmd { data = new() }, "32 00" },
        { new t_WorldArenaTeam { heroIDs = { 5 } }, "0A 01 05" },
        { new stTreasureAutoWear_R { heroid = 3, slot2Id = { 10, 0, 12 } }, "20 03 2A 03 0A 00 0C" },
        { new t_Amulet { uid = 7, id = -2, subAtt = { 1, -1 } }, "08 07 10 FE FF FF FF FF FF FF FF FF 01 28 01 28 FF FF FF FF FF FF FF FF FF 01" },
        { new stMoneyChangePropertyUserCmd { moneyType = 1, changeCount = -5, finalCount = 12.5 }, "20 01 28 FB FF FF FF FF FF FF FF FF 01 31 00 00 00 00 00 00 29 40" },
        { new t_MainUserData { moneys = { 0, 2 } }, "71 00 00 00 00 00 00 00 00 71 00 00 00 00 00 00 00 40" },
        { new t_TeamBasic { formation = new() }, "0A 00 1A 02 0A 00" },
        { new stQuestDaliyWeekUserCmd { rewardId = { 1, 2 }, rewardPointId = [1, 2], event2progress = { new() } }, "2A 02 01 02 3A 02 01 02 4A 00" },
        { new stQuestDaliyWeekUserCmd { rewardPointId = [] }, "2A 00 3A 00" },
        { new stCaveRankBase { damage = 1L << 32 }, "18 80 80 80 80 10" },
        { new stPalaceInfoUserCmd { buffid = { new() { buffid = 7 } } }, "42 02 08 07" },
        { new stPalaceGetBuffInfoUser_S { buffid = { 7 } }, "42 01 07" },
        { new stScoreArenaRivalsUserCmd { dwTimestamp = 1 }, "30 01" },
        { new stScoreArenaWeekScoreUpdateInfoUserCmd { actid = 7, weekScroe = 300 }, "08 07 38 AC 02" },
        { new stMartialGodHallBaseInfo(), "72 00 AA 01 00" },
        { new stChangeNameUserCmd { name = "abc" }, "22 03 61 62 63" },
    };

    /// <summary>Bodies in forms that we never write, and the body that the decoded message has.</summary>
    public static readonly TheoryData<Type, string, string> OtherForms = new()
    {
        { typeof(stTreasureAutoWear_R), "28 01 2A 01 02 28 AC 02 20 03", "20 03 2A 04 01 02 AC 02" },
        { typeof(t_Amulet), "2A 0B 01 FF FF FF FF FF FF FF FF FF 01", "28 01 28 FF FF FF FF FF FF FF FF FF 01" },
        { typeof(t_Amulet), "10 FF FF FF FF 0F", "10 FF FF FF FF FF FF FF FF FF 01" },
        { typeof(t_Amulet), "0D 07 00 00 00 11 FE FF FF FF FF FF FF FF", "08 07 10 FE FF FF FF FF FF FF FF FF 01" },
        { typeof(stMoneyChangePropertyUserCmd), "35 00 00 C0 3F", "31 00 00 00 00 00 00 F8 3F" },
        { typeof(stChangeFrameUserCmd), "20 01 20 02", "20 02" },
        { typeof(stHeroChangeUserCmd), "2A 02 08 01 2A 02 10 02", "2A 09 08 01 10 02 2A 00 8A 01 00" },
        { typeof(stQuestDaliyWeekUserCmd), "3A 01 01 3A 01 02", "2A 00 3A 01 02" },
        { typeof(stChangeNameUserCmd), "22 02 61 FF", "22 04 61 EF BF BD" },
        // Fields that the class does not know come back behind the known ones: a plain one, an over-long one, a group.
        { typeof(stChangeFrameUserCmd), "98 06 07 A0 06 87 00 A3 06 08 01 A3 06 0B 0C A4 06 A4 06 20 01", "20 01 98 06 07 A0 06 87 00 A3 06 08 01 A3 06 0B 0C A4 06 A4 06" },
        { typeof(stFriendListLoadResult), "42 08 0A 03 98 06 01 98 06 02 98 06 03", "42 08 0A 03 98 06 01 98 06 02 98 06 03" },
    };

    /// <summary>
    /// Bodies that must be refused: numbers cut short or too large, a field number of 0, a wrong
    /// wire type, lengths beyond the end, and groups left open or closed by another number. "20 80
    /// 80 80 80 10" holds 2^32, one more than a uint can take; "9B 06 A4 06" opens group 99 and
    /// closes group 100; the packed doubles in the last row have seven bytes where eight are
    /// needed.
    /// </summary>
    public static readonly TheoryData<Type, string> Damaged = new()
    {
        { typeof(stChangeFrameUserCmd), "20" },
        { typeof(stChangeFrameUserCmd), "20 80" },
        { typeof(stChangeFrameUserCmd), "00 01" },
        { typeof(stChangeFrameUserCmd), "20 FF FF FF FF FF FF FF FF FF 01" },
        { typeof(stChangeFrameUserCmd), "20 80 80 80 80 10" },
        { typeof(stChangeFrameUserCmd), "20 80 80 80 80 80 80 80 80 80 80 01" },
        { typeof(stChangeFrameUserCmd), "22 01 05" },
        { typeof(stChangeFrameUserCmd), "98 06" },
        { typeof(stChangeFrameUserCmd), "9E 06 01" },
        { typeof(stChangeFrameUserCmd), "9C 06" },
        { typeof(stChangeFrameUserCmd), "9B 06 A4 06" },
        { typeof(stChangeNameUserCmd), "22 FF FF FF FF 0F 61" },
        { typeof(stChangeNameUserCmd), "20 01" },
        { typeof(stHeroChangeUserCmd), "2B 08 01 2C" },
        { typeof(t_Amulet), "10 80 80 80 80 10" },
        { typeof(t_MainUserData), "72 07 00 00 00 00 00 00 00" },
    };

    /// <summary>
    /// In "18 AC 02" the first byte stands for field 3 with a plain number, and the rest is 44 + 2
    /// * 128 = 300. Decoding and encoding again must give the same bytes, which also proves that a
    /// member set to 0 ("08 00") is kept apart from one never set (nothing).
    /// </summary>
    [Theory, MemberData(nameof(Bodies))]
    public void A_record_has_the_agreed_bytes(Record record, string body)
    {
        var encoded = MessageCodec.Encode(record);

        Assert.Equal(body, Hex(encoded));
        Assert.Equal(body, Hex(MessageCodec.Encode(MessageCodec.Decode(record.GetType(), encoded))));
    }

    /// <summary>
    /// The body is read and written again, which brings it into our form. Items of a list may come
    /// singly or packed and are joined: "28 01", "2A 01 02" and "28 AC 02" become one packed field
    /// with 1, 2 and 300. Of a single number sent twice the last one stays, so "20 01 20 02" ends
    /// as "20 02".
    /// </summary>
    [Theory, MemberData(nameof(OtherForms))]
    public void Other_peers_may_write_otherwise(Type type, string body, string ours) =>
        Assert.Equal(ours, Hex(MessageCodec.Encode(MessageCodec.Decode(type, Bytes(body)))));

    /// <summary>
    /// Callers can tell bad input by this one type of exception, so a new check in the decoder has
    /// to throw it as well.
    /// </summary>
    [Theory, MemberData(nameof(Damaged))]
    public void A_damaged_body_gives_no_message(Type type, string body) =>
        Assert.Throws<InvalidDataException>(() => MessageCodec.Decode(type, Bytes(body)));

    /// <summary>
    /// Here the caller is at fault and not the data, hence InvalidOperationException and not the
    /// type that damaged bodies give.
    /// </summary>
    [Fact]
    public void An_empty_slot_in_a_list_is_an_error() =>
        Assert.Throws<InvalidOperationException>(() => MessageCodec.Encode(new stHeroListUserCmd { data = { null! } }));

    /// <summary>
    /// The fixed seed gives the same body in each run. A cut between two fields leaves a shorter
    /// but valid message, and a cut inside a field must throw InvalidDataException.
    /// </summary>
    [Fact]
    public void A_body_cut_anywhere_gives_a_message_or_a_plain_error()
    {
        var body = MessageCodec.Encode(Catalogue.Fill(typeof(stFightPveResultCmdS2C), new Random(1)));

        var failed = 0;
        for (var length = 0; length < body.Length; length++)
        {
            try
            {
                MessageCodec.Decode<stFightPveResultCmdS2C>(body.AsSpan(0, length));
            }
            catch (InvalidDataException)
            {
                failed++;
            }
        }

        // Not every cut may fail, since the empty body is a message without members. At least half
        // must, or the decoder would be accepting fields that were cut through.
        Assert.InRange(failed, body.Length / 2, body.Length - 1);
    }

    /// <summary>
    /// The two bytes open and close group 15, which this class does not know. A decoder that called
    /// itself for each level would run out of stack, and that would end the whole test run instead
    /// of failing one test.
    /// </summary>
    [Fact]
    public void A_million_nested_groups_are_passed_over()
    {
        const int Groups = 1_000_000;
        byte[] body = [.. Enumerable.Repeat((byte)0x7B, Groups), .. Enumerable.Repeat((byte)0x7C, Groups)];

        // Unknown fields are kept byte for byte. With the first half alone no group is ever
        // closed, and that is an error.
        Assert.Equal(body, MessageCodec.Encode(MessageCodec.Decode<stPingTimeTimerUserCmd>(body)));
        Assert.Throws<InvalidDataException>(() => MessageCodec.Decode<stPingTimeTimerUserCmd>(body.AsSpan(0, Groups)));
    }

    [Fact]
    public void Many_threads_may_use_the_classes_first()
    {
        // A second copy of the client, so that nothing has been used yet.
        var fresh = new AssemblyLoadContext("first use", isCollectible: true).LoadFromAssemblyPath(typeof(Record).Assembly.Location);
        // Types of the second copy are not those this test is compiled against, so a cast to
        // Record would fail. The methods are therefore found by name and called by reflection, and
        // only types of the runtime, such as int, Type and byte arrays, pass between the copies.
        var encode = fresh.GetType(typeof(MessageCodec).FullName!)!.GetMethod(nameof(MessageCodec.Encode), [fresh.GetType(typeof(Record).FullName!)!])!;
        var getType = fresh.GetType(typeof(CommandFactory).FullName!)!.GetMethod(nameof(CommandFactory.getType), [typeof(int), typeof(int)])!;
        // Nobody gets past the barrier until all eight threads have arrived, so that their first
        // calls fall together as nearly as possible.
        using var start = new Barrier(8);

        // Each thread writes to its own slot, so no lock is needed; the slots are read after every
        // thread has been joined.
        var bodies = new string[8];
        var threads = Enumerable.Range(0, 8).Select(i => new Thread(() =>
        {
            start.SignalAndWait();
            var type = (Type)getType.Invoke(null, [5, 2])!;
            bodies[i] = Hex((byte[])encode.Invoke(null, [Activator.CreateInstance(type)])!) + type.Name;
        })).ToList();
        threads.ForEach(thread => thread.Start());
        threads.ForEach(thread => thread.Join());

        // A new message has no member set and an empty body, so the name of the class is all that
        // remains. A stray byte or a wrong class would change the text.
        Assert.All(bodies, body => Assert.Equal("stHeroListUserCmd", body));
    }

    /// <summary>
    /// Two digits for each value, so 7 becomes "07" as in the tables.
    /// </summary>
    private static string Hex(byte[] bytes) => string.Join(' ', bytes.Select(value => value.ToString("X2")));

    private static byte[] Bytes(string hex) => Convert.FromHexString(hex.Replace(" ", ""));
}
