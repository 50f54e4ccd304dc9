/*
 * Holds the client's folders to a layered order and its events to their declared argument types.
 * Both tests go through one set of rules made from the list of rooms: one expects no broken room,
 * the other hands a compilation to EventUses. Records runs the generator that makes the table
 * classes, and supplies them to the rules as syntax trees.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Text;
using Tables;

namespace Client.Tests;

/// <summary>The rooms of the client, from the cellar to the roof. What is new finds its room here, too.</summary>
public sealed class RoomTests
{
    private static readonly string[] rooms =
    [
        "core", "platform", "config", "proto", "res", "scripts", "stage", "audio", "models", "notice", "net", "timelines",
        "cameras", "ui", "widgets", "effects", "roles", "actors", "battle", "surface", "debug", "start",
    ];

    /// <summary>
    /// Each room names just its predecessor, so "platform" maps to "core" and "core" to nothing;
    /// moving an entry changes what it may use.
    /// </summary>
    private readonly FolderRules rules =
        new("Client", rooms.Index().ToDictionary(room => room.Item, room => room.Index == 0 ? [] : new[] { rooms[room.Index - 1] }), Records);

    [Fact]
    public void Every_room_compiles_with_just_the_rooms_below_it()
    {
        var broken = rules.Broken();
        Assert.True(broken.Count == 0, string.Join('\n', broken.Take(20)));
    }

    [Fact]
    public void Events_are_raised_and_heard_as_they_are_declared()
    {
        var wrong = new EventUses(rules.Compile(rooms[^1])).Wrong(rules.Place);
        Assert.True(wrong.Count == 0, string.Join('\n', wrong));
    }

    /// <summary>The record classes of the configuration tables.</summary>
    private static IEnumerable<SyntaxTree> Records(string sources)
    {
        var schema = new Schema(Path.Combine(sources, "config", "tables.schema"));
        // The compilation is empty and the schema the only input, so the trees are the generated
        // ones alone.
        return CSharpGeneratorDriver.Create([new RecordGenerator().AsSourceGenerator()], [schema])
            .RunGenerators(CSharpCompilation.Create("Client")).GetRunResult().GeneratedTrees;
    }

    private sealed class Schema(string path) : AdditionalText
    {
        public override string Path => path;

        public override SourceText GetText(CancellationToken cancellationToken = default) => SourceText.From(File.ReadAllText(path));
    }
}
