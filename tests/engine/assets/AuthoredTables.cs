/*
 * Checks that mistakes in authored tables and word lists end in a ContentException that names the
 * faulty spot. For tables, a project with a single file is written to a temporary folder and read
 * by Database.Make; word lists go straight to Translations as text.
 */
using Builder;
using Builder.Publishing;
using zub.config;

namespace Engine.Tests.Assets;

public sealed class AuthoredTables
{
    /// <summary>The client would read each of these cells as another number, mostly as 0, and say nothing.</summary>
    [Theory]
    [InlineData("id\tscale\n1\t1\n2\t0,9", "line 3: \"0,9\" in the column scale")]
    [InlineData("id\tscale\n1\t1e300", "line 2: \"1e300\" in the column scale")]
    [InlineData("id\tmove\n1\t4294967298", "line 2: \"4294967298\" in the column move")]
    [InlineData("id\toff\n1\t0|1,5|0", "line 2: \"0|1,5|0\" in the column off")]
    [InlineData("id\tmove\n1", "line 2: 1 cells for 2 columns")]
    [InlineData("id\tMove\n1\t1", "EffectConfig has no column Move")]
    [InlineData("id\tmove\tmove\n1\t1\t2", "two columns move")]
    [InlineData("", "the first line must name the columns")]
    public void A_mistake_in_a_table_is_named_with_its_place(string text, string mistake)
    {
        var project = Directory.CreateTempSubdirectory("tables");
        File.WriteAllText(project.CreateSubdirectory("tables").FullName + "/EffectConfig.tsv", text);

        var message = Assert.Throws<ContentException>(() => Database.Make(new Sources(project.FullName), "tables", ConfigTables.All)).Message;
        Assert.StartsWith("tables/EffectConfig.tsv", message);
        // Among the cases, 4294967298 is 2^32 + 2, which would wrap to 2 in 32 bits.
        Assert.Contains(mistake, message);
        project.Delete(true);
    }

    /// <summary>The client would take the second half of a text for its translation.</summary>
    [Theory]
    [InlineData("中文\tEnglish\n攻击|防御\tattack", "攻击|防御")]
    [InlineData("中文\tEnglish\n灯", "灯")]
    public void A_text_that_would_be_shown_in_the_wrong_language_is_named(string words, string text) =>
        Assert.Contains($"\"{text}\"", Assert.Throws<ContentException>(() => new Translations(words)).Message);
}
