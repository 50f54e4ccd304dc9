/*
 * Guards what the client has agreed with its servers about message classes: which command number
 * belongs to which class, and how each class is laid out. The first test compares CommandFactory
 * with the table of groups and with the classes in Catalogue, in both directions. The second
 * writes all records out as text and compares its digest with the agreed one, so any renamed,
 * moved or retyped member makes it fail.
 */
using System.Security.Cryptography;
using System.Text;
using ProtoCmd;

namespace Client.Tests.proto;

public class CatalogueTests
{
    /// <summary>Command groups with the number of their messages, as agreed with the servers.</summary>
    private static readonly (int Group, int Messages)[] groups =
    [
        (1, 9), (2, 4), (3, 47), (4, 22), (5, 51), (6, 14), (8, 13), (9, 7), (10, 20), (13, 11), (14, 16), (15, 127), (16, 13),
        (21, 5), (23, 20), (24, 4), (25, 40), (35, 10), (37, 10), (42, 186), (43, 63), (49, 5), (54, 52), (58, 17), (59, 103),
        (64, 4), (66, 27), (69, 35), (70, 13), (71, 22), (73, 31), (75, 23), (77, 27), (78, 49), (79, 11), (80, 8), (81, 61),
        (82, 27), (83, 19), (84, 48), (85, 23),
    ];

    /// <summary>Digest of every class, member, tag and type. Servers and scripts rely on them letter for letter.</summary>
    private const string Agreed = "a42bc85b1f792efd2a032051122de481dcc57c2bbe6c6a147cd46dd7fee79468";

    [Fact]
    public void Every_command_finds_its_own_class()
    {
        // Every sub-number from 0 to 255 is tried in each group, and those with a class are
        // counted.
        var found = groups.Select(group => (group.Group, Enumerable.Range(0, 256).Count(sub => CommandFactory.getType(group.Group, sub) != null)));

        Assert.Equal(groups, found);
        // The counts in the table add up to 1297, so a message class in a group outside the table
        // shows here.
        Assert.Equal(1297, Catalogue.Messages.Count);
        // The way back: two classes with the same pair of numbers would fail, as only one of them
        // can be returned.
        Assert.All(Catalogue.Messages, type =>
        {
            var message = (BaseCmd)RecordType.Of(type).New();
            Assert.Same(type, CommandFactory.getType((int)message.cmdVal, (int)message.paramVal));
        });
        // Numbers without a class give null, not an exception.
        Assert.Null(CommandFactory.getType(37, 4));
        Assert.Null(CommandFactory.getType(-1));
    }

    [Fact]
    public void The_wire_contract_is_the_agreed_one()
    {
        var contract = new StringBuilder();
        foreach (var type in Catalogue.Records)
        {
            // A command adds its two numbers, as in "stHeroListUserCmd 5/2"; a plain record has
            // its name alone.
            var key = RecordType.Of(type).New() is BaseCmd command ? $" {command.cmdVal}/{command.paramVal}" : "";
            contract.Append(type.Name).Append(key).Append('\n');
            // Members are written in the order RecordType gives them, so that order is part of the
            // digest too.
            foreach (var member in RecordType.Of(type).Members) contract.Append($"{member.Tag} {member.Name} {Catalogue.Word(member.Type)}\n");
        }

        Assert.Equal(Agreed, Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(contract.ToString()))));
    }
}
