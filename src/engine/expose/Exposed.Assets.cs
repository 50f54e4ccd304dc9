/*
 * Lists the asset classes and the few members that scripts see of them.
 */
namespace Engine;

internal static partial class Exposed
{
    private static Dictionary<Type, string> Assets => new()
    {
        [typeof(TextAsset)] = "Bytes Text",
        [typeof(Mesh)] = "Bounds",
        [typeof(Layers)] = "Number",
    };
}
