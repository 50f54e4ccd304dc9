/*
 * Checks what the builder says about hand-written tables and word lists that the client would
 * misread without a sound. TableProject writes tables to a temporary folder and reads them back
 * through AuthoredTable.ReadAll, and References then looks up the names that lead from one table
 * to another. Word lists go to Translations as plain strings. A mistake within one table or list
 * is thrown as a ContentException, whereas names that lead nowhere come back together as a list.
 */
using Builder;
using Builder.Publishing;
using Engine;
using zub.config;

namespace Client.Tests.builder;

public sealed class AuthoredTableTests
{
    /// <summary>The client would read each of these cells as another number, mostly as 0, and say nothing.</summary>
    [Theory]
    [InlineData("id\tscale\n1\t1\n2\t0,9", "(3): error : \"0,9\" in the column scale")]
    [InlineData("id\tscale\n1\t1e300", "(2): error : \"1e300\" in the column scale")]
    [InlineData("id\tmove\n1\t4294967298", "(2): error : \"4294967298\" in the column move")]
    [InlineData("id\toff\n1\t0|1,5|0", "(2): error : \"0|1,5|0\" in the column off")]
    [InlineData("id\tmove\n1", "(2): error : 1 cells for 2 columns")]
    [InlineData("id\tMove\n1\t1", "EffectConfig has no column Move")]
    [InlineData("id\tmove\tmove\n1\t1\t2", "two columns move")]
    [InlineData("id\tbind\n1\ta\\nb\n2\ta\\lb", "EffectConfig.tsv(3): error : \"a\\lb\" holds a backslash")]
    [InlineData("", "the first line must name the columns")]
    [InlineData("id\tscale\n7\t1\n8\t1\n7\t2", "(4): error : line 2 has the id 7, too")]
    public void A_mistake_in_a_table_is_named_with_its_place(string text, string mistake)
    {
        using var project = new TableProject(("EffectConfig", text));
        var message = Assert.Throws<ContentException>(() => project.Read()).Message;
        Assert.StartsWith("tables/EffectConfig.tsv", message);
        Assert.Contains(mistake, message);
    }

    [Fact]
    public void All_names_that_lead_nowhere_are_told_at_once()
    {
        // In the hits 0|101|104 the 101 has a row and 104 has none. The 0 has no row either, but
        // it is let through, and so is the empty cell of row 1002.
        using var project = new TableProject(
            ("SkillConfig", "id\tskillshowid\n100101\t1001\n100201\t1003"),
            ("SkillShowConfig", "id\thit\tstartSound\tcamerashow\n1001\t0|101|104\tswing\t7\n1002\t\tswng\t7|9"),
            ("EffectConfig", "id\tname\n101\tstrike"));

        // The file list stands for what has been built: swing is found as res/sound/swing.qpk and
        // shot 7 as camera_7.prefab, while swng and shot 9 match nothing.
        var mistakes = new References(project.Read(), ["res/fx/strike.qpk", "res/sound/swing.qpk", "camera_7.prefab"]).Mistakes();
        Assert.Equal(
        [
            "tables/SkillConfig.tsv(3): error : skillshowid: there is no SkillShowConfig 1003",
            "tables/SkillShowConfig.tsv(2): error : hit: there is no EffectConfig 104",
            "tables/SkillShowConfig.tsv(3): error : startSound: there is no sound swng",
            "tables/SkillShowConfig.tsv(3): error : camerashow: there is no shot 9",
        ], mistakes);
    }

    /// <summary>The client would take the second half of a text for its translation, or put no value into it.</summary>
    [Theory]
    [InlineData("中文\tEnglish\n攻击|防御\tattack", "攻击|防御")]
    [InlineData("中文\tEnglish\n灯", "灯")]
    [InlineData("中文\tEnglish\n灯\tlamp\n第%d波 / 共%s波\tWave %s of %d", "第%d波 / 共%s波")]
    [InlineData("中文\tEnglish\n灯油 +{0}\tOil", "灯油 +{0}")]
    [InlineData("中文\tEnglish\n一\\n二\tone\\ntwo\n灯\t\\lamp", "灯")]
    public void A_text_that_would_be_shown_wrongly_is_named_with_its_line(string words, string text) =>
        Assert.StartsWith($"words.tsv({words.Count(sign => sign == '\n') + 1}): error : \"{text}\"", Assert.Throws<ContentException>(() => new Translations("words.tsv", words)).Message);

    [Fact]
    public void A_line_break_in_a_text_reaches_player_and_script()
    {
        // The verbatim strings keep \n as a backslash and an n, as an author would type it; just
        // the "\n" between them ends a line.
        var words = new Translations("words.tsv", @"中文	English" + "\n" + @"先点灯\n再睡觉	Light first\nthen sleep");
        Assert.Equal("1|先点灯\n再睡觉|Light first\nthen sleep", words.Numbered);
        using var scripts = new LuaState(new LuaReader());
        scripts.Start();
        // Script ends in a return of its own, so it is wrapped in a function to be indexed at
        // once. Lua turns the \n of the key into a real line break, and its numbers arrive as
        // doubles, hence 1.0.
        Assert.Equal(1.0, scripts.DoString($"return (function() {words.Script} end)()['先点灯\\n再睡觉']")[0]);
    }

    /// <summary>
    /// Owns its folder and deletes it on Dispose, so a table must be read before the using ends.
    /// </summary>
    private sealed class TableProject : IDisposable
    {
        private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("tables");

        public TableProject(params (string Table, string Text)[] tables)
        {
            var sources = folder.CreateSubdirectory("tables").FullName;
            foreach (var (table, text) in tables) File.WriteAllText(Path.Combine(sources, table + ".tsv"), text);
        }

        public List<AuthoredTable> Read() => AuthoredTable.ReadAll(new Sources(folder.FullName), "tables", ConfigTables.All);

        public void Dispose() => folder.Delete(true);
    }
}
