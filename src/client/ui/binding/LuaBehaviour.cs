using Engine;
using uiext;
using zub;

namespace Teskor;

/// <summary>
/// Ties an object to a class of the scripts: it gives the class's table the object and its named parts, and then calls
/// the table's functions through the object's life.
/// </summary>
[LuaClass("Teskor.LuaBehaviour"), Stored("Teskor.LuaBehaviour")]
public sealed partial class LuaBehaviour : Component
{
    private const float HideSeconds = 2f;

    public PanelType PanelType;

    /// <summary>The module of the class; its last part is the class's name.</summary>
    [Lua] public string luaFile = "";

    public List<BindItem> bindObjs = [];

    /// <summary>One global table serves the class; otherwise every object gets an instance, which is passed first.</summary>
    [Lua] public bool singleton = true;

    /// <summary>Whether it binds itself; otherwise a parent does it, or a script that sets this and calls <see cref="OnAwake"/>.</summary>
    [Lua] public bool instantiate = true;

    private string data = "";
    private Package? bundle;
    private bool bClosed;
    private string luaClass = "";

    /// <summary>The bound table.</summary>
    [Lua] public LuaTable? self { get; private set; }

    [Lua] public LuaTable? tb => self;

    /// <summary>Whether it is bound.</summary>
    [Lua] public bool Inited { get; internal set; }

    /// <summary>Whether it has been created and not yet started.</summary>
    [Lua] public bool BeAwaked { get; private set; }

    [Lua] public bool autoPlayShowTween { get; set; } = true;

    [Lua] public bool autoPlayHideTween { get; set; } = true;

    /// <summary>Called on close with the length of the closing movement.</summary>
    public Action<float>? closeAct { get; set; }

    [Lua] public LuaTable? GetSelf() => self;

    /// <summary>Plays the opening movement, and lets the panel close again.</summary>
    [Lua]
    public void OnShow()
    {
        if (singleton && autoPlayShowTween) DoShowTween();
        bClosed = false;
    }

    [Lua] public void DoShowTween() => PanelMotion.Show(Object, null);

    [Lua] public void OnFocus() => CacheCallMethod("OnFocus", this);

    [Lua] public void OnBlur() => CacheCallMethod("OnBlur", this);

    /// <summary>Tells the scripts, once, that the panel is closed.</summary>
    [Lua]
    public void OnHide()
    {
        if (bClosed) return;
        bClosed = true;
        CallMethod("OnClose");
    }

    /// <summary>Plays the closing movement; the panel's window closes with it.</summary>
    [Lua]
    public void OnClose()
    {
        if (autoPlayHideTween) PanelMotion.Hide(Object, closeAct, HideSeconds);
        else closeAct?.Invoke(0);
    }

    [Lua] public void OnAni() => CallMethod("OnAni");

    [Lua] public void OnClick() => CallMethod("OnClick");

    [Lua] public void OnClickEvent(SceneObject go) => CallMethod("OnClick", go);

    [Lua] public void Call(string name) => CallMethod(name);

    [Lua] public void Call(string name, bool flag) => CallMethod(name, flag);

    /// <summary>Hands over a text and a package that ends with this component.</summary>
    [Lua]
    public void OnInit(Package bundle, string text) => (this.bundle, data) = (bundle, text);

    [Lua] public SceneObject? GetGameObject(string name) => bundle?.Load(name, typeof(SceneObject)) as SceneObject;

    [Lua] public void WinForCopy(string text) => App.Clipboard = text;

    protected override void WhenCreated()
    {
        foreach (var part in H5AssetsManager.prefabSubDict.GetValueOrDefault(ResUtil.GetBundleName(Name.Replace("(Clone)", "") + ".prefab")) ?? []) H5AssetsManager.AddSubPrefabRef(part);
        BeAwaked = true;
        OnAwake();
    }

    protected override void WhenStarted()
    {
        if (!singleton) DoShowTween();
        CallMethod("Start");
        BeAwaked = false;
    }

    protected override void WhenEnabled() => CallMethod("OnEnable");

    protected override void WhenDisabled() => CallMethod("OnDisable");

    protected override void WhenDestroyed()
    {
        OnHide();
        bundle?.Unload(true);
        ClearClick();
        Unbind();
        foreach (var function in funcCache.Values) function?.Dispose();
        funcCache.Clear();
    }
}
