using System.Numerics;
using Engine;
using zub.game.service.ModelRes;
using zub.res;
using zub.util;

namespace zub.ui.ext;

/// <summary>
/// Shows models among the parts of a dialog: they stand on its object and are drawn by the interface's own camera, just
/// above the canvas around them. They hide while the dialog is out of focus.
/// </summary>
[LuaClass("zub.ui.ext.UIModel"), Stored("zub.ui.ext.UIModel")]
public sealed partial class UIModel : Component, IModelLoadCallback
{
    /// <summary>In the order in which they were asked for.</summary>
    private readonly List<SubItem> items = [];

    private int curid;
    private bool blur;

    /// <summary>Whether the models hide while the dialog is out of focus.</summary>
    [Lua, Stored]
    public bool autoHide
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (blur) ShowModels(!value);
        }
    } = true;

    /// <summary>The place of the first model.</summary>
    [Lua]
    public Vector3 pos
    {
        get => First?.Pos ?? Vector3.Zero;
        set => First?.Pos = value;
    }

    [Lua]
    public Quaternion rot
    {
        get => First?.Rot ?? Quaternion.Identity;
        set => First?.Rot = value;
    }

    [Lua]
    public Vector3 scale
    {
        get => First?.Scale ?? Vector3.One;
        set => First?.Scale = value;
    }

    private SubItem? First => items is [var first, ..] ? first : null;

    [Lua]
    public void Show(string prefab, Vector3 pos, Vector3 scale, Quaternion rot, LuaFunction? onload) => ShowByPos(prefab, pos, scale, rot, onload);

    /// <summary>Shows one model instead of all others; the one that is there already only moves. Answers its number.</summary>
    /// <param name="onload">Called with the number, the path and the model's place when it has arrived.</param>
    [Lua]
    public int ShowByPos(string prefab, Vector3 pos, Vector3 scale, Quaternion rot, LuaFunction? onload) =>
        ShowInternal(prefab, "", pos, scale, rot, onload);

    /// <summary>The same with weapons.</summary>
    /// <param name="onweaponload">Is never called.</param>
    [Lua]
    public int ShowRoleByPos(
        string prefab, string? weapon, Vector3 pos, Vector3 scale, Quaternion rot, LuaFunction? onload, LuaFunction? onweaponload)
    {
        onweaponload?.SafeDispose();
        return ShowInternal(prefab, weapon ?? "", pos, scale, rot, onload);
    }

    /// <summary>Shows one more model.</summary>
    [Lua]
    public int AddByPos(string prefab, string? weapon, Vector3 pos, Vector3 scale, Quaternion rot, LuaFunction? onload) =>
        Add(prefab, new SubItem(curid++, null, weapon ?? "", onload) { Pos = pos, Scale = scale, Rot = rot });

    /// <summary>The model with that number; null before it has arrived and after it has gone.</summary>
    [Lua]
    public Transform? GetById(int id) => Find(id)?.Model;

    [Lua]
    public void SetPos(int id, Vector3 pos)
    {
        if (GetById(id) is { } model) model.LocalPosition = pos;
    }

    [Lua]
    public void SetRotation(int id, Quaternion rot)
    {
        if (GetById(id) is { } model) model.LocalRotation = rot;
    }

    [Lua]
    public void Remove(int id)
    {
        if (Find(id) is not { } item) return;
        items.Remove(item);
        item.Dispose();
    }

    /// <summary>A message of the dialog.</summary>
    public void OnBlur() => SetBlur(true);

    /// <summary>A message of the dialog.</summary>
    public void OnFocus() => SetBlur(false);

    /// <summary>Messages reach nobody who is hidden.</summary>
    protected override void WhenEnabled()
    {
        if (blur == PanelState.HasFocus(Object)) SetBlur(!blur);
    }

    /// <summary>A message of the pool: the next user of this part did not ask for its models.</summary>
    public void OnDespawn()
    {
        foreach (var item in items) item.Dispose();
        items.Clear();
    }

    protected override void WhenDestroyed()
    {
        OnDespawn();
        if (curid == 0) return;
        for (var i = Transform.ChildCount - 1; i >= 0; i--) GameObjectUtil.DisposeGameObject(Transform.Child(i).Object);
    }

    private SubItem? Find(int id) => items.Find(item => item.Id == id);

    private int ShowInternal(string prefab, string weapon, Vector3 pos, Vector3 scale, Quaternion rot, LuaFunction? onload)
    {
        var shown = items.Find(item => item.Shows(prefab, weapon));
        foreach (var item in items)
        {
            if (item != shown) item.Dispose();
        }
        items.RemoveAll(item => item != shown);
        if (shown == null) return Add(prefab, new SubItem(curid++, prefab, weapon, onload) { Pos = pos, Scale = scale, Rot = rot });

        onload?.SafeDispose();
        (shown.Pos, shown.Scale, shown.Rot) = (pos, scale, rot);
        return shown.Id;
    }

    private int Add(string prefab, SubItem item)
    {
        items.Add(item);
        ModelManager.GetInst().LoadModel(prefab, Object.Layer, OnLoad, this, [item]);
        return item.Id;
    }

    private void OnLoad(EngineObject? asset, object?[] param)
    {
        var (model, item) = (asset as SceneObject, (SubItem)param[0]!);
        if (model == null)
        {
            item.Forget();
            return;
        }
        if (!this.Alive() || !items.Contains(item))
        {
            LoggerHelper.Info("UIModel.onLoad   DisposeGameObject", false);
            GameObjectUtil.DisposeGameObject(model);
            return;
        }
        if (Object.GetUp<Canvas>() == null)
        {
            LoggerHelper.Error("UIModel.onLoad   trans:null", false);
            GameObjectUtil.DisposeGameObject(model);
            return;
        }
        AssetLoader2.Instance?.ReplaceShader(model);
        item.Place(model.Transform, Transform);
        if (autoHide && blur) model.SetActive(false);
        ModelManager.GetInst().LoadWeapon(model.Transform, item.Weapon, this);
        item.Tell();
    }

    private void SetBlur(bool value)
    {
        blur = value;
        if (autoHide) ShowModels(!value);
    }

    private void ShowModels(bool visible)
    {
        foreach (var item in items) item.Model?.Object.SetActive(visible);
    }
}
