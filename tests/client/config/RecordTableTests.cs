/*
 * Checks that the Read methods of the config records turn SQLite cells into the types of their
 * fields. The first case goes through ConfigTables.All, stores the same cells in every column of a
 * table in memory and compares each field with what its column type calls for. Tables and fields
 * are found by name through reflection, so a new table in the schema is covered as well.
 */
using System.Reflection;
using SQLiteWrapper;
using zub.config;

namespace Client.Tests.config;

public sealed class RecordTableTests
{
    /// <summary>
    /// Each entry has an SQL literal and what the field types make of it. A real with a fraction
    /// gives 0 as int, not -2, and 4294967298 = 2^32 + 2 keeps its low 32 bits, 2. Lists split at
    /// each |, and items that are empty or no number become 0.
    /// </summary>
    private static readonly (string Sql, int Int, float Real, string Text, int[] Ints, string[] Texts)[] cells =
    [
        ("7", 7, 7, "7", [7], ["7"]),
        ("-2.5", 0, -2.5f, "-2.5", [0], ["-2.5"]),
        ("3.0", 3, 3, "3", [3], ["3"]),
        ("'1||x|4'", 0, 0, "1||x|4", [1, 0, 0, 4], ["1", "", "x", "4"]),
        ("'灯屿'", 0, 0, "灯屿", [0], ["灯屿"]),
        ("null", 0, 0, "", [], [""]),
        ("x''", 0, 0, "", [], [""]),
        ("4294967298", 2, 2, "2", [2], ["2"]),
    ];

    /// <summary>Every column of every table, filled with every form of cell, arrives as its field's type has it.</summary>
    [Fact]
    public void A_cell_of_any_form_arrives_in_the_type_of_its_column()
    {
        var file = new SQLiteBase(":memory:", false);
        foreach (var table in ConfigTables.All)
        {
            // Untyped columns keep each cell in the form in which it was stored.
            file.ExecuteNonQuery($"create table {table.Name}({string.Join(',', table.Columns.Select(column => $"\"{column.Name}\""))})");
            foreach (var cell in cells)
            {
                file.ExecuteNonQuery($"insert into {table.Name} values({string.Join(',', table.Columns.Select(_ => cell.Sql))})");
            }

            using var rows = file.ExecuteQuery("select * from " + table.Name);
            foreach (var cell in cells)
            {
                Assert.True(rows.Step());
                // The record class must bear the table's name, or the lookup gives null and the
                // case fails here.
                var record = (IConfigObj)Activator.CreateInstance(typeof(ConfigAsset).Assembly.GetType("zub.config." + table.Name)!)!;
                record.Read(rows);
                foreach (var column in table.Columns)
                {
                    // Only -2.5 has a fraction within a list, so float[] can take its other
                    // expected values from Ints.
                    object expected = column.Type switch
                    {
                        "int" => cell.Int,
                        "float" => cell.Real,
                        "text" => cell.Text,
                        "int[]" => cell.Ints,
                        "float[]" => cell.Sql == "-2.5" ? new[] { -2.5f } : cell.Ints.Select(item => (float)item).ToArray(),
                        _ => cell.Texts,
                    };
                    Assert.Equal(expected, Field(record, column.Name));
                }
            }
        }
        file.CloseDatabase();
    }

    [Fact]
    public void A_table_that_lacks_columns_leaves_their_fields_empty()
    {
        var file = new SQLiteBase(":memory:", false);
        file.ExecuteNonQuery("create table SkillConfig(ID, mec3, casttype); insert into SkillConfig values(5, '1.5|2', '')");
        using var rows = file.ExecuteQuery("select * from SkillConfig");
        rows.Step();
        var skill = new SkillConfig();
        skill.Read(rows);

        // The column is called ID here, so names are matched by exact case and id stays 0.
        Assert.Equal(0, skill.id);
        Assert.Null(skill.name);
        Assert.Null(skill.strategy);
        // An empty text makes an empty list, while a missing column leaves null.
        Assert.Equal([], skill.casttype!);
        Assert.Equal([1.5f, 2f], skill.mec(3)!);
        Assert.Null(skill.mec(4));
        Assert.Null(skill.mec(11));
        Assert.Equal([3], skill.mecDict.Keys);
    }

    private static object? Field(IConfigObj record, string column)
    {
        var type = record.GetType();
        if (type.GetProperty(column) is { } plain) return plain.GetValue(record);
        // A numbered column such as mec3 has no property of its own: its digits are cut off and
        // passed as the argument, as in mec(3).
        var stem = column.TrimEnd([.. "0123456789"]);
        return type.GetMethod(stem, BindingFlags.Public | BindingFlags.Instance)!
            .Invoke(record, [int.Parse(column[stem.Length..])]);
    }
}
