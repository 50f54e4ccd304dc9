/*
 * Supplies the components and plain classes with which the asset tests try what a template can
 * store, from numbers to references and lists of mixed classes.
 */
using System.Numerics;

namespace Engine.Tests.assets;

internal enum Mood
{
    Calm,
    Merry,
}

/// <summary>Holds one field of every kind that templates store.</summary>
[Stored("Keeper")]
internal sealed class Keeper : Component
{
    public int Count;
    public ulong Far;
    public float Share;
    public string Words = "";
    public Mood Mood;
    public Vector3 Place;
    public Color Tint;
    public Rect Area;
    public Padding Rim;
    public Curve? Rise;
    public SceneObject? Sign;
    public Keeper? Friend;
    public EngineObject? Anything;
    public TextAsset? Beacon;
    public List<Tool> Tools = [];
    public Vector2[] Path = [];

    /// <summary>
    /// A private field is stored because of its mark; Hide and Hidden let a test set and read it.
    /// </summary>
    [Stored] private int hidden;

    public int Hidden => hidden;

    public bool Created { get; private set; }

    public void Hide(int value) => hidden = value;

    protected override void WhenCreated() => Created = true;
}

/// <summary>Only the program's own package may hold one.</summary>
[Stored("Warden", OnlyBuiltIn = true)]
internal sealed class Warden : Component;

internal class Tool
{
    public string Name = "";
}

/// <summary>
/// Lies in a List&lt;Tool&gt;, so its class must be stored with the item for Oil and Owner to come
/// back.
/// </summary>
[Stored("Lamp")]
internal sealed class Lamp : Tool
{
    public int Oil;
    public Keeper? Owner;
}
