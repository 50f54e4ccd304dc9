/*
 * Lists the classes for scripts that make up a scene: objects, components, transforms and the
 * scenes themselves.
 */
namespace Engine;

internal static partial class Exposed
{
    /// <summary>
    /// A new member belongs in the string its type already has. The indexer overwrites without an
    /// error, so a type given twice here would keep only the names of its last entry.
    /// </summary>
    private static Dictionary<Type, string> Scene => new()
    {
        [typeof(EngineObject)] = "Id Name",
        [typeof(Life)] = "Destroy DestroyNow",
        [typeof(SceneObject)] = """
            New Find FindTagged Transform Rect Scene Layer Tag ActiveSelf ActiveInTree SetActive KeepAcrossScenes
            Copy Add Get
            """,
        [typeof(Component)] = "Object Transform Enabled IsActive Later CancelLater",
        [typeof(Transform)] = """
            Parent SetParent Child ChildCount Find Index SetLast
            LocalPosition LocalRotation LocalScale LocalEuler Position Rotation Euler WorldScale Forward Up Right
            PointToWorld PointToLocal DirToWorld DirToLocal Move Turn TurnAround LookAt
            """,
        [typeof(RectTransform)] = """
            anchorMin anchorMax pivot sizeDelta anchoredPosition AnchoredPosition3D offsetMin offsetMax Rect
            SetSize SetInset
            """,
        [typeof(Edge)] = "",
        [typeof(Scene)] = "Name Valid Loaded Roots",
        [typeof(Scenes)] = "Active Get",
        [typeof(IRequest)] = "Done",
    };
}
