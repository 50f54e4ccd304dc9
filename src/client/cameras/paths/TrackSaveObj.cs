/*
 * Turns a built path into JSON text, and such text back into data from which TrackManager.Fetch
 * can build it. Save checks the file's place, has Convert copy the track's local places, turns and
 * fields of view, and writes the result. Read goes the other way for TrackManager.Create. Both use
 * the same options, so names and points are read as they were written.
 */
using System.Numerics;
using System.Text.Json;
using System.Text.Json.Serialization;
using Engine;

namespace Model;

/// <summary>
/// A path as its text has it. Places are those below what holds the part, angles are degrees.
/// </summary>
public sealed class TrackSaveObj
{
    public const string Extension = ".bezier";

    /// <summary>
    /// The data lies in public fields, which the serializer skips without IncludeFields. The
    /// annotations make it reject null for a member such as Nodes, but not for an array's element;
    /// Read checks those.
    /// </summary>
    private static readonly JsonSerializerOptions format = new() { IncludeFields = true, RespectNullableAnnotations = true, Converters = { new PointText() } };

    public TrackSaveNode[] Nodes = [];
    public TrackRotSaveNode[] RotNodes = [];
    public TrackFovSaveNode[] FovNodes = [];

    /// <summary>The path's name, which its file bears.</summary>
    [JsonIgnore] public string FileName = "";

    /// <summary>Writes a path into a file below the game's own folder, unless it has no section.</summary>
    public static void Save(TrackRoot track, string path)
    {
        if (track.Nodes.Length < 2) return;
        var file = Path.GetFullPath(path, Folders.Data);
        // The path is already resolved, so ../a.bezier throws here, before a folder is made or a
        // file written. The slash keeps out a neighbour whose name merely begins like the
        // folder's.
        if (!file.StartsWith(Folders.Data + "/", StringComparison.Ordinal)) throw new ArgumentException($"{path} lies outside of the game's folder.", nameof(path));
        var data = Convert(track);
        data.FileName = Path.GetFileNameWithoutExtension(file);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, JsonSerializer.Serialize(data, format));
    }

    /// <summary>
    /// A missing point becomes 0, 0, 0 below its node, which is the node's own place, so the
    /// section keeps its corner.
    /// </summary>
    public static TrackSaveObj Convert(TrackRoot track) => new()
    {
        Nodes = Array.ConvertAll(track.Nodes, static node => new TrackSaveNode
        {
            Position = node.LocalPosition,
            CtrlPoint1 = { Position = node.CtrlPoint1?.LocalPosition ?? default },
            CtrlPoint2 = { Position = node.CtrlPoint2?.LocalPosition ?? default },
        }),
        RotNodes = Array.ConvertAll(track.RotNodes, static key => new TrackRotSaveNode { Percent = key.Percent, Rotation = AnglesOf(key) }),
        FovNodes = Array.ConvertAll(track.FovNodes, static key => new TrackFovSaveNode { Percent = key.Percent, Fov = key.Fov }),
    };

    internal static TrackSaveObj Read(string text)
    {
        var data = JsonSerializer.Deserialize<TrackSaveObj>(text, format);
        // The text null gives no data at all; it counts as one null part and ends in the same
        // exception.
        IEnumerable<object?> parts = data == null ? [null] : [.. data.Nodes, .. data.RotNodes, .. data.FovNodes];
        return parts.Contains(null) ? throw new JsonException("a part is null") : data!;
    }

    /// <summary>Turns give their angles back only nearly, and a file that is read and written again must not change.</summary>
    private static Vector3 AnglesOf(TrackRotNode key)
    {
        // Three decimals swallow the drift: 89.99999 becomes 90.
        var angles = key.Transform.LocalEuler;
        return new Vector3(MathF.Round(angles.X, 3), MathF.Round(angles.Y, 3), MathF.Round(angles.Z, 3));
    }

    /// <summary>Writes a point as {"x":1,"y":2,"z":3}.</summary>
    private sealed class PointText : JsonConverter<Vector3>
    {
        public override Vector3 Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            var point = JsonElement.ParseValue(ref reader);
            return new Vector3(At("x"), At("y"), At("z"));

            // The kind is checked first because TryGetProperty throws a different exception on a
            // value such as [1,2,3]. Names are case-sensitive and must match those in Write.
            float At(string axis) => point.ValueKind == JsonValueKind.Object && point.TryGetProperty(axis, out var value) && value.TryGetSingle(out var number)
                ? number
                : throw new JsonException($"a point lacks its {axis}");
        }

        public override void Write(Utf8JsonWriter writer, Vector3 point, JsonSerializerOptions options)
        {
            writer.WriteStartObject();
            writer.WriteNumber("x", point.X);
            writer.WriteNumber("y", point.Y);
            writer.WriteNumber("z", point.Z);
            writer.WriteEndObject();
        }
    }
}
