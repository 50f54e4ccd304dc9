/*
 * Moves level points between levelData and a Lua script. Load fills levelData when the component
 * starts; editing then goes on in pointList, so Save writes only what SaveLevelList has already
 * taken over into levelData. The two share isLoaded, which tells Save whether the existing file's
 * points were read.
 */
using System.Globalization;
using System.Numerics;
using System.Text;
using Engine;
using zub;

// The script that holds the points. Script authors' own files go before the published ones.
public sealed partial class MouseClickPos
{
    private const string Module = "Jaxo/model/guanqia/Jaxo_LevelPointData";

    private bool isLoaded;

    private static string FilePath => $"{Folders.Data}/lua/{Module}.lua";

    /// <summary>Writes the points of all sections. A file that could not be read before stays beside the new one.</summary>
    public void Save()
    {
        var text = new StringBuilder("local pointData ={").AppendLine();
        foreach (var point in levelData.Values.SelectMany(section => section))
        {
            num++;
            // The invariant culture keeps a point as the decimal sign; a decimal comma would split
            // one coordinate into two Lua arguments.
            text.AppendLine(CultureInfo.InvariantCulture, $"  [{point.id}]={{")
                .AppendLine(CultureInfo.InvariantCulture, $"        id = {point.id},")
                .AppendLine(CultureInfo.InvariantCulture, $"        pos = Vector3.New({point.pos.X},{point.pos.Y},0)")
                .AppendLine("    },");
        }
        text.AppendLine("}").AppendLine("return pointData");

        Directory.CreateDirectory(Path.GetDirectoryName(FilePath)!);
        // The first write sets isLoaded, so a second Save doesn't replace the ".old" copy with the
        // file just made.
        if (!isLoaded && File.Exists(FilePath)) File.Move(FilePath, FilePath + ".old", overwrite: true);
        File.WriteAllText(FilePath, text.ToString());
        isLoaded = true;
    }

    private void Load()
    {
        try
        {
            if (LuaManager.Instance?.luaState?.DoString($"return require '{Module}'") is not [LuaTable points, ..]) return;
            foreach (var (_, value) in points.Pairs())
            {
                if (value is not LuaTable point || point["pos"] is not Vector3 pos) continue;
                var id = point.Whole("id");
                // Whole division gives the section: 30012 / 10000 is 3.
                if (!levelData.TryGetValue(id / PointsOfSection, out var section)) levelData[id / PointsOfSection] = section = [];
                section.Add(new PosData(null, id, pos));
            }
            // Lua promises no order for pairs, so each section is sorted by number.
            foreach (var section in levelData.Values) section.Sort(static (a, b) => a.id.CompareTo(b.id));
            isLoaded = true;
        }
        catch (LuaError failure)
        {
            Log.Warn("No level points were loaded: " + failure.Message);
        }
    }
}
