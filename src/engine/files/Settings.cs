/*
 * Keeps named values in memory as JSON elements and mirrors them in one file. The first use loads
 * the file; getters look a key up and fall back to the given default when it is absent or of
 * another kind. Set and Delete change the dictionary and start a timer, whose Save writes
 * everything. One lock guards this state, since the timer runs on another thread.
 */
using System.Text.Json;

namespace Engine;

/// <summary>
/// Values that outlive the program. A change is on disk one second later at the latest; the file is replaced whole, so
/// that a killed program loses no older value.
/// </summary>
public static class Settings
{
    private const float WriteAfterSeconds = 1;

    private static readonly Lock access = new();
    private static Dictionary<string, JsonElement>? values;
    private static Timer? writing;
    private static bool isChanged;

    internal static string Path => Folders.Data + "/settings.json";

    /// <summary>
    /// A number that is no whole 32-bit value also gives the default: a stored 2.5 reads as d.
    /// </summary>
    public static int Int(string k, int d = 0) => Find(k) is { ValueKind: JsonValueKind.Number } value && value.TryGetInt32(out var number) ? number : d;

    public static float Float(string k, float d = 0) => Find(k) is { ValueKind: JsonValueKind.Number } value ? value.GetSingle() : d;

    public static string Text(string k, string d = "") => Find(k) is { ValueKind: JsonValueKind.String } value ? value.GetString()! : d;

    public static bool Has(string k) => Find(k) != null;

    public static void Set(string k, int v) => Store(k, JsonSerializer.SerializeToElement(v));

    /// <summary>
    /// JSON has no NaN or infinity and the serializer would throw on them, so they are stored as 0.
    /// </summary>
    public static void Set(string k, float v) => Store(k, JsonSerializer.SerializeToElement(float.IsFinite(v) ? v : 0));

    public static void Set(string k, string v) => Store(k, JsonSerializer.SerializeToElement(v));

    public static void Delete(string k)
    {
        lock (access)
        {
            if (Loaded().Remove(k)) WriteSoon();
        }
    }

    /// <summary>Writes changes now. What cannot be written stays to be written with the next change or at exit.</summary>
    public static void Save()
    {
        lock (access)
        {
            writing?.Dispose();
            writing = null;
            if (!isChanged) return;
            try
            {
                Write();
                // Cleared only once Write has succeeded; after a failure the mark stays and the
                // next Save tries again.
                isChanged = false;
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                Log.Error("Settings could not be written: " + failure.Message);
            }
        }
    }

    /// <summary>Saves, and reads the file anew at the next use.</summary>
    internal static void Close()
    {
        Save();
        lock (access) (values, isChanged) = (null, false);
    }

    private static JsonElement? Find(string key)
    {
        lock (access) return Loaded().TryGetValue(key, out var value) ? value : null;
    }

    private static void Store(string key, JsonElement value)
    {
        lock (access)
        {
            Loaded()[key] = value;
            WriteSoon();
        }
    }

    private static void WriteSoon()
    {
        isChanged = true;
        // A timer already running is kept, so further changes do not put the write off: changes at
        // 0 and 0.9 seconds are both written at about 1.
        writing ??= new Timer(_ => Save(), null, TimeSpan.FromSeconds(WriteAfterSeconds), Timeout.InfiniteTimeSpan);
    }

    private static void Write() => WholeFile.Write(Path, static path =>
    {
        using var file = File.Create(path);
        JsonSerializer.Serialize(file, new SortedDictionary<string, JsonElement>(Loaded(), StringComparer.Ordinal));
        // Forces the bytes through to the disk before the file is closed.
        file.Flush(true);
    });

    /// <summary>
    /// The caller must hold the lock. A missing or unreadable file, or one that holds just null,
    /// gives an empty dictionary.
    /// </summary>
    private static Dictionary<string, JsonElement> Loaded()
    {
        if (values != null) return values;
        try
        {
            if (File.Exists(Path)) values = JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(File.ReadAllBytes(Path));
        }
        catch (Exception failure) when (failure is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Error($"The settings cannot be read and begin anew: {failure.Message}");
            KeepDamaged();
        }
        return values ??= [];
    }

    /// <summary>
    /// Moves the unreadable file aside, because the next write would otherwise replace it; an older
    /// damaged copy is overwritten.
    /// </summary>
    private static void KeepDamaged()
    {
        try
        {
            File.Move(Path, Path + ".damaged", true);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error("The old settings cannot be kept: " + failure.Message);
        }
    }
}
