using System.Numerics;
using Engine;
using zub.util;

namespace zub.display;

/// <summary>
/// A display object in a tree of its kind, with an object of the scene that follows it there. It can go back to a pool, and
/// begins anew when it is set up.
/// </summary>
public class GameSprite : IPoolObj
{
    private const float HalfAlpha = 0.6f;

    private static readonly int alphaId = Shader.PropertyId("_Alpha");

    private readonly List<GameSprite> childrens = [];
    private GameSprite? _parent;
    private Action<IPoolObj>? _disposeHandler;
    private bool disposed;
    private float maxZ;

    public GameSprite()
    {
        obj = new SceneObject();
        obj.Name = GetType().Name + obj.Id;
    }

    public GameSprite(string name) => obj = new SceneObject(name);

    public SceneObject obj { get; private set; }

    public Action<IPoolObj> DisposeHandler { set => _disposeHandler = value; }

    /// <summary>Hears of sprites that come and go here and below.</summary>
    public Action? OnContentChange { get; set; }

    public string name { get => obj.Name; set => obj.Name = value; }

    public bool visible { get => obj.ActiveSelf; set => obj.SetActive(value); }

    /// <summary>Seen from its parent, as are the next ones.</summary>
    public Vector3 Position { get => trans.LocalPosition; set => trans.LocalPosition = value; }

    public float x { get => Position.X; set => Position = Position with { X = value }; }

    public float y { get => Position.Y; set => Position = Position with { Y = value }; }

    public float z { get => Position.Z; set => Position = Position with { Z = value }; }

    public Quaternion rotation { get => trans.LocalRotation; set => trans.LocalRotation = value; }

    /// <summary>Setting it gives the other two axes their usual size.</summary>
    public float scaleY { get => trans.LocalScale.Y; set => trans.LocalScale = new Vector3(1, value, 1); }

    public bool semiTransparent
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (!obj.Alive()) return;
            foreach (var renderer in obj.GetAllDown<Renderer>()) renderer.Own?.Set(alphaId, value ? HalfAlpha : 1);
        }
    }

    /// <summary>How near to the viewer it reaches, by what <see cref="RecalcZ"/> found last and by where it stands.</summary>
    public float MaxZ => Math.Max(maxZ, -trans.Position.Z);

    private Transform trans => obj.Transform;

    /// <summary>Takes a sprite, which stands here as it stood where it was.</summary>
    public GameSprite addChild(GameSprite sprite)
    {
        sprite._parent?.childrens.Remove(sprite);
        sprite._parent = this;
        childrens.Add(sprite);
        sprite.trans.SetParent(trans, keepWorld: false);
        NotifyContentChange();
        return sprite;
    }

    /// <summary>Gives the sprite back, or null when it is not here.</summary>
    public GameSprite? removeChild(GameSprite sprite)
    {
        if (!childrens.Remove(sprite)) return null;
        sprite._parent = null;
        sprite.trans.SetParent(null);
        NotifyContentChange();
        return sprite;
    }

    /// <summary>Forgets its sprites; their objects stay below this one.</summary>
    public void detachChildren()
    {
        foreach (var child in childrens) child._parent = null;
        childrens.Clear();
    }

    public bool contains(GameSprite sprite) => childrens.Contains(sprite);

    public void NotifyContentChange()
    {
        for (var at = this; at != null; at = at._parent) at.OnContentChange?.Invoke();
    }

    /// <summary>Moves it over the ground.</summary>
    public virtual void SetPos(float x, float y) => Position = Position with { X = x, Z = y };

    public void SetPos(float x, float y, float z) => Position = new Vector3(x, y, z);

    /// <summary>Moves it to a pixel of the map.</summary>
    public void SetPixelPos(float x, float y) => SetPos(PathUtil.pixel2RealX(x), PathUtil.pixel2RealZ(-y));

    /// <summary>Finds how far it and its sprites reach, by what these found last.</summary>
    public void RecalcZ()
    {
        maxZ = trans.Position.Z;
        foreach (var child in childrens) maxZ = Math.Max(maxZ, child.maxZ);
    }

    public virtual void SetupObject(params object?[] setupParameters)
    {
        disposed = false;
        if (!obj.Alive()) obj = new SceneObject(GetType().Name);
        obj.SetActive(true);
        obj.Layer = 0;
        trans.SetParent(null);
        (trans.Position, trans.Rotation, trans.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
    }

    public virtual void Dispose()
    {
        if (disposed) return;
        disposed = true;
        semiTransparent = false;
        if (obj.Alive()) trans.SetParent(null);
        _parent?.childrens.Remove(this);
        _parent = null;
        if (_disposeHandler != null) _disposeHandler(this);
        else Life.Destroy(obj);
    }
}
