/*
 * Checks how the shared ConfigAsset reads records from SQLite files, and how the constant and
 * skill helpers build on it. A case writes a SampleDatabase, opens its path in the reader and asks
 * by key, field or condition. Disposing the sample also disposes ConfigAsset.Instance, so a case
 * has to open its own file first.
 */
using SQLiteWrapper;
using zub.cfgutil;
using zub.config;

namespace Client.Tests.config;

/// <summary>The reader is one per process, so these cases follow one another.</summary>
[Collection("engine")]
public sealed class ConfigReaderTests
{
    /// <summary>
    /// xUnit builds the class anew for each case, so this takes the instance that is current then.
    /// </summary>
    private readonly ConfigAsset reader = ConfigAsset.Instance;

    [Fact]
    public void A_single_record_is_read_once_and_kept()
    {
        using var database = new SampleDatabase("insert into HeroConfig(id, name) values(7, '守灯人')");
        reader.Open(database.Path);

        var hero = reader.GetById<HeroConfig>(7);
        Assert.Equal("守灯人", hero?.name);
        Assert.Same(hero, reader.GetById<HeroConfig>(7));
        Assert.Equal("守灯人", reader.GetById<HeroConfig>("7")?.name);
        Assert.Null(reader.GetById<HeroConfig>(8));
        // The text is compared with the id as one value; as part of the query it would match hero
        // 7.
        Assert.Null(reader.GetById<HeroConfig>("7' or '1'='1"));
    }

    [Fact]
    public void Records_of_a_repeated_key_come_in_stored_order()
    {
        // The keys go in as 2, 0, 1, so sorting by key would give 0.25 before 0.5 and fail.
        using var database = new SampleDatabase("insert into ShakeDataConfig(id, key, value) values(3, 2, 0.5), (4, 0, 9), (3, 1, 0.25)");
        reader.Open(database.Path);

        Assert.Equal([0.5f, 0.25f], reader.GetAll<ShakeDataConfig>(3).Select(frame => frame.value));
        Assert.Equal(3, reader.GetLen<ShakeDataConfig>());
        Assert.Same(reader.GetAll<ShakeDataConfig>(), reader.GetAll<ShakeDataConfig>());
        // CacheAll counts the two different ids, GetLen the three rows.
        Assert.Equal(2, reader.CacheAll<ShakeDataConfig>());
        Assert.Equal(0.25f, reader.GetById<ShakeDataConfig>(3)?.value);

        var seen = new HashSet<ShakeDataConfig>();
        var keys = new List<int>();
        // WalkAll refills one object for each row, so the key must be copied inside the loop; a
        // kept reference would show a later row.
        foreach (var frame in reader.WalkAll<ShakeDataConfig>())
        {
            seen.Add(frame);
            keys.Add(frame.key);
        }
        Assert.Equal([2, 0, 1], keys);
        Assert.Single(seen);
    }

    [Fact]
    public void Conditions_bind_values_and_refuse_columns_that_the_table_lacks()
    {
        using var database = new SampleDatabase("insert into SoundConfig(id, name) values(9, 'click'), (10, 'it''s')");
        reader.Open(database.Path);

        Assert.Equal(10, Assert.Single(reader.getByField<SoundConfig>("name", "it's")).id);
        Assert.Equal(9, Assert.Single(reader.GetByCond<SoundConfig>("name = ? and id < 10", "click")).id);
        // A column name cannot be bound like a value, so it has to be one of the table's columns.
        Assert.Throws<ArgumentException>(() => reader.getByField<SoundConfig>("1=1 or name", "x"));
    }

    [Fact]
    public void Without_a_database_single_records_are_missing_and_constants_are_asked_again_later()
    {
        Assert.Null(reader.GetById<ConstantsConfig>(801));
        Assert.Equal(0, ConstantsConfigUtil.GetFloatVal(801));

        using var database = new SampleDatabase("insert into ConstantsConfig values(801, '', '0.5'), (812, '', '3||9')");
        reader.Open(database.Path);
        // The 0 given without a database must not have been kept, or it would come back here.
        Assert.Equal(0.5f, ConstantsConfigUtil.GetFloatVal(801));
        Assert.Equal(9, ConstantsConfigUtil.GetIntValByIndex(812, 2));
        Assert.Equal(0, ConstantsConfigUtil.GetIntValByIndex(812, 3));
        // '3||9' splits into "3", "" and "9": index 2 gives 9, index 3 lies past the end and gives
        // 0, and the empty item at 1 is no number and throws.
        Assert.Throws<FormatException>(() => ConstantsConfigUtil.GetIntValByIndex(812, 1));

        reader.Dispose();
        Assert.NotSame(reader, ConfigAsset.Instance);
        Assert.Equal("", ConstantsConfigUtil.GetVal(801));
    }

    [Theory]
    [InlineData("2|300|4", 1.9f, 1.7f)]
    [InlineData("5|300|4", 1.9f, 0f)]
    [InlineData("4|250", 0f, 0f)]
    [InlineData("", 0f, 0f)]
    public void Repeated_casts_last_for_all_their_intervals(string casttype, float effects, float animation)
    {
        using var database = new SampleDatabase($"insert into SkillConfig(id, casttype, starttm, synctime) values(1203, '{casttype}', 500, 200)");
        reader.Open(database.Path);

        // For 2|300|4 the effects last 500 + 200 + 4 * 300 = 1900 ms, and the animation leaves out
        // the synctime of 200, which gives 1.7 s. Type 5 has the effect time alone; fewer than
        // three parts give 0.
        Assert.Equal(effects, SkillConfigUtil.GetSkillEffectLiveTime(1203), 5);
        Assert.Equal(animation, SkillConfigUtil.GetSkillAnimaLiveTime(1203), 5);
    }

    [Fact]
    public void A_missing_file_or_table_is_an_error_with_its_name()
    {
        Assert.Contains("nowhere.db", Assert.Throws<SqliteException>(() => reader.Open("/nowhere.db")).Message);
        Assert.False(reader.ready);

        using var database = new SampleDatabase("drop table HeroConfig");
        reader.Open(database.Path);
        Assert.Contains("HeroConfig", Assert.Throws<SqliteException>(() => reader.GetById<HeroConfig>(1)).Message);
        // On a missing table a numeric key throws, while a text key gives null and a list is
        // empty.
        Assert.Null(reader.GetById<HeroConfig>("1"));
        Assert.Empty(reader.GetAll<HeroConfig>(1));
    }
}
