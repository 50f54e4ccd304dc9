namespace Engine;

/// <summary>
/// The members of engine classes that scripts see, one file for each folder of the engine. Scripts know the classes as
/// <c>Engine.SceneObject</c> and so on; New stands for the constructors. Members of base classes need no repeating.
/// </summary>
internal static partial class Exposed
{
    private static readonly Lazy<bool> shown = new(() =>
    {
        foreach (var (type, members) in All)
        {
            LuaBindings.Show(type, "Engine." + type.Name, members.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries));
        }
        return true;
    });

    public static IEnumerable<KeyValuePair<Type, string>> All => [.. Base, .. Scene, .. Assets, .. Audio, .. Input, .. Tweening, .. Animation, .. Rendering, .. Interface];

    /// <summary>Shows them to every interpreter that opens from now on.</summary>
    public static void Show() => _ = shown.Value;
}
