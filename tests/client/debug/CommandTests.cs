/*
 * Checks how ServerCmdDataNew turns a command into a tree of typed members and into coloured text.
 * One test compares the text of hand-made commands, the other builds every concrete Message
 * subclass by reflection and looks for the name of each member. Filled builds those messages, and
 * Plain takes out the colour tags and puts bars for line breaks, so that an expected tree fits on
 * few lines.
 */
using System.Collections;
using System.Text.RegularExpressions;
using ProtoCmd;
using zub;
using Record = ProtoCmd.Record;

namespace Client.Tests.debug;

/// <summary>Recorded commands as developers read them.</summary>
public sealed class CommandTests
{
    [Fact]
    public void A_command_is_a_tree_of_its_members()
    {
        var books = new stHeroBookUpdateUserCmd { result = 2 };
        var list = new stHeroBooksUserCmd { data = { new t_HeroBook { heroid = 101 } } };
        Assert.Equal(
            """
            UInt32 cmdVal 5|UInt32 paramVal 42|UInt32 timestampVal 0|UInt32 byCmd 5|UInt32 byParam 42|UInt32 dwTimestamp 0|UInt32 reason 0|UInt32 result 2|t_HeroBook data |
            """, Plain(new ServerCmdDataNew("5_42", books, false)));
        // The unset record stays in the tree as a last field without a value, which is why the
        // text above ends in a bare t_HeroBook data.
        Assert.Null(((CmdDataField)new ServerCmdDataNew("5_42", books, false).Data[^1]).Value);
        Assert.EndsWith(
            "List data 1-----------|       t_HeroBook ------------|              UInt32 heroid 101|              UInt32 rewardstatus 0|              UInt32 hasget 0|||",
            Plain(new ServerCmdDataNew("5_41", list, false)));
        Assert.Equal(("Error", ""), (new ServerCmdDataNew("9_9", "Error Command", true).TypeName, Plain(new ServerCmdDataNew("9_9", "Error Command", true))));
    }

    [Fact]
    public void Every_message_of_the_game_can_be_looked_at()
    {
        foreach (var type in typeof(Message).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Message)) && !type.IsAbstract))
        {
            var text = new ServerCmdDataNew("1_1", Filled(type), true).ToString();
            Assert.All(RecordType.Of(type).Members, member => Assert.Contains($" {member.Name}", text));
        }
    }

    /// <summary>
    /// Gives each growable list one element, so that the members of its elements are written out
    /// too. Goes down through nested records, so a type that contains itself would never end.
    /// </summary>
    private static Record Filled(Type type)
    {
        var record = RecordType.Of(type).New();
        foreach (var property in type.GetProperties())
        {
            if (property.GetValue(record) is IList { IsReadOnly: false, IsFixedSize: false } list)
            {
                var element = property.PropertyType.GetGenericArguments()[0];
                list.Add(element.IsSubclassOf(typeof(Record)) ? Filled(element) : Activator.CreateInstance(element));
            }
            else if (property.PropertyType.IsSubclassOf(typeof(Record))) property.SetValue(record, Filled(property.PropertyType));
        }
        return record;
    }

    /// <summary>Without colours, the lines in a row.</summary>
    private static string Plain(ServerCmdDataNew command) =>
        Regex.Replace(command.ToString(), "</?color[^>]*>", "").Replace(Environment.NewLine, "|");
}
