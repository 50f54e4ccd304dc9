/*
 * Compares the program's message codec with a general library, where neither time nor allocated
 * bytes may exceed the library's. Run prepares one message, its encoded form and the library's
 * model once; Compare then has Best measure each side by itself. For decoding, both sides read the
 * bytes that the codec wrote, so the model must describe exactly the same tags and packing.
 */
using System.Diagnostics;
using ProtoBuf.Meta;
using ProtoCmd;

namespace Bench;

/// <summary>Encodes and decodes a list of 200 heroes with their equipment, beside a general protocol-buffer library.</summary>
internal static class HeroList
{
    private const int Heroes = 200;
    private const int Rounds = 15;
    private const int RunsARound = 100;

    [Suite("net")]
    private static void Run()
    {
        var message = Fill();
        var body = MessageCodec.Encode(message);
        var library = Describe();
        var buffer = new MemoryStream();

        Compare("encode",
            () => MessageCodec.Encode(message),
            () =>
            {
                // Setting the length to zero keeps the stream's memory, so later runs don't pay
                // for its growth.
                buffer.SetLength(0);
                library.Serialize(buffer, message);
                // Encode returns an array of its own, so the library's side has to make one, too.
                buffer.ToArray();
            });
        Compare("decode",
            () => MessageCodec.Decode<stHeroListUserCmd>(body),
            () => library.Deserialize<stHeroListUserCmd>(new ReadOnlySpan<byte>(body)));
    }

    private static void Compare(string what, Action ours, Action theirs)
    {
        var (ourTime, ourBytes) = Best(ours);
        var (theirTime, theirBytes) = Best(theirs);
        Measure.AtMost($"net.herolist.{what}.time", ourTime / theirTime, 1);
        Measure.AtMost($"net.herolist.{what}.bytes", (double)ourBytes / theirBytes, 1);
    }

    /// <summary>Time of the quickest round and the bytes that one run allocates.</summary>
    private static (double Time, long Bytes) Best(Action run)
    {
        var best = double.MaxValue;
        long bytes = 0;
        for (var round = 0; round < Rounds; round++)
        {
            var allocated = GC.GetAllocatedBytesForCurrentThread();
            var started = Stopwatch.GetTimestamp();
            for (var i = 0; i < RunsARound; i++) run();
            best = double.Min(best, Stopwatch.GetElapsedTime(started).TotalMicroseconds / RunsARound);
            // Each round overwrites the bytes, so those of the last remain, when one-time
            // allocations are over. The whole-number division drops small rests: 50 bytes in 100
            // runs count as 0.
            bytes = (GC.GetAllocatedBytesForCurrentThread() - allocated) / RunsARound;
        }
        return (best, bytes);
    }

    private static stHeroListUserCmd Fill()
    {
        var message = new stHeroListUserCmd { size = Heroes };
        // Ids and levels differ from hero to hero: the first has id 1001, level 1 and equipment 1
        // to 4, the last id 1200 and level 200.
        for (var i = 1u; i <= Heroes; i++)
        {
            var hero = new t_Hero { id = 1000 + i, level = i, starLevel = 5, qua = 4, fightPower = 90_000 + i, exp = 12_345, basePower = 80_000 };
            hero.equip.AddRange([i, i + 1, i + 2, i + 3]);
            hero.artifact.Add(new t_Artifact { id = i });
            hero.anima.Add(new t_Anima { id = i });
            message.data.Add(hero);
        }
        return message;
    }

    /// <summary>Tells the library the tags of our own declarations.</summary>
    private static RuntimeTypeModel Describe()
    {
        var model = RuntimeTypeModel.Create();
        Type[] types = [typeof(stHeroListUserCmd), typeof(t_Hero), typeof(t_Artifact), typeof(t_Anima), typeof(t_Amulet), typeof(tTreasure)];
        foreach (var type in types)
        {
            // Without the default behaviour the library adds no members by itself. They all come
            // from the codec's own description, which keeps the tags of both sides equal.
            var described = model.Add(type, applyDefaultBehaviour: false);
            foreach (var member in RecordType.Of(type).Members)
            {
                // Packed numbers share one tag and a length instead of having a tag each. Only
                // lists of uint are marked so.
                described.AddField(member.Tag, member.Name).IsPacked = member.Type == typeof(List<uint>);
            }
        }
        return model;
    }
}
