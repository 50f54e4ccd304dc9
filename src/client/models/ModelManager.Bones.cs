using Engine;

namespace zub.game.service.ModelRes;

/// <summary>The named places of a model that other things hang on.</summary>
public sealed partial class ModelManager
{
    private const string RootName = "root";

    /// <summary>
    /// A bone of a model, whose first child holds the skeleton; "root" is the model itself. Of several bones with one name
    /// the last one counts.
    /// </summary>
    public static Transform? findGuadian(Transform target, string wpName)
    {
        if (target.ChildCount == 0) return null;
        return IsRoot(wpName) ? target : FindBelow(target.Child(0), wpName);
    }

    /// <summary>A node of that name: this one, or the last one below it.</summary>
    public static Transform? findSpChild(Transform node, string chName) => node.Name == chName ? node : FindBelow(node, chName);

    /// <summary>Lists everything below a part by its name; of equal names the last one counts.</summary>
    public static void ListBones(Dictionary<string, Transform> bones, Transform? root)
    {
        for (var i = 0; i < root?.ChildCount; i++)
        {
            var child = root.Child(i);
            bones[child.Name] = child;
            ListBones(bones, child);
        }
    }

    /// <summary>Shows or hides a model's cape.</summary>
    public static void ShowModelPifeng(Transform target, bool isShow) => target.Find("pifeng")?.Object.SetActive(isShow);

    private static bool IsRoot(string name) => name.Equals(RootName, StringComparison.OrdinalIgnoreCase);

    private static Transform? FindBelow(Transform node, string name)
    {
        for (var i = node.ChildCount - 1; i >= 0; i--)
        {
            if (findSpChild(node.Child(i), name) is { } found) return found;
        }
        return null;
    }
}
