using System.Numerics;
using Engine;
using uiext;
using zub.util;

namespace zub.ui.ext;

/// <summary>
/// Shows a live model in a flat image of the interface. The first call asks for a <see cref="ModelRoot"/>; whatever is
/// asked until it arrives waits and then happens in its order.
/// </summary>
[LuaClass("zub.ui.ext.ModelImage"), Stored("zub.ui.ext.ModelImage")]
public sealed partial class ModelImage : FilmedImage
{
    private static readonly Quaternion usualLight = MathX.FromEuler(new Vector3(11.4f, -3, 17.44f));

    private readonly List<Action> waiting = [];
    private bool isAsked;

    private int _origRttSize;
    private float _cameraScale = 1;
    private float _origOrthoSize = 5;
    private bool reuse;
    private bool isChangeShader;
    private bool isSpin;

    /// <summary>Called with a model's place and path when it has arrived.</summary>
    [Lua] public LuaFunction? onload { get; set => LuaHandles.Replace(ref field, value); }

    /// <summary>Called when the camera has come where <see cref="cameraTargetPos"/> says.</summary>
    [Lua] public LuaFunction? onCamareMoved { get; set => LuaHandles.Replace(ref field, value); }

    [Lua, Stored] public Vector3 cameraTargetPos { get; set; }

    /// <summary>Seconds before the camera moves, and seconds that it takes.</summary>
    [Lua, Stored] public float waitTime { get; set; }

    [Lua, Stored] public float moveTime { get; set; }

    [Lua, Stored] public string rootTemplate { get; set; } = "prefab/ModelRoot";

    [Lua] public void Show(string prefab) => Show2(prefab, Vector3.Zero, Vector3.One, Quaternion.Identity, "", usualLight, null);

    [Lua]
    public void ShowRole(string prefab, Vector3 pos, Vector3 scale, Quaternion rot, bool isChangeShader)
    {
        this.isChangeShader = isChangeShader;
        Show2(prefab, pos, scale, rot, "", usualLight, null);
    }

    [Lua]
    public void ShowRole(string prefab, Vector3 pos, Vector3 scale, Quaternion rot, bool isChangeShader, bool isSpin, string? anim) =>
        ShowRole(prefab, pos, scale, rot, isChangeShader, isSpin, anim, usualLight, null);

    [Lua]
    public void ShowRole(string prefab, Vector3 pos, Vector3 scale, Quaternion rot, bool isChangeShader, bool isSpin, string? anim, Quaternion lightRot) =>
        ShowRole(prefab, pos, scale, rot, isChangeShader, isSpin, anim, lightRot, null);

    [Lua]
    public void ShowRole(
        string prefab, Vector3 pos, Vector3 scale, Quaternion rot, bool isChangeShader, bool isSpin, string? anim, Quaternion lightRot, string? weaponName)
    {
        (this.isChangeShader, this.isSpin) = (isChangeShader, isSpin);
        Show2(prefab, pos, scale, rot, anim, lightRot, weaponName);
    }

    [Lua]
    public void ShowRoleList(string[] prefab, Vector3 pos, Vector3 scale, Quaternion rot, bool isChangeShader)
    {
        this.isChangeShader = isChangeShader;
        foreach (var path in prefab) Show2(path, pos, scale, rot, "", usualLight, null);
    }

    /// <param name="reuse">Keeps the models that are there already.</param>
    [Lua]
    public void ShowModelByReuse(string prefab, bool reuse)
    {
        this.reuse = reuse;
        Show(prefab);
    }

    /// <param name="origSize">Height of an image in which the effect has its own size; 0 = the camera stays as it is.</param>
    [Lua]
    public void ShowFx(string prefab, int origSize, float scale, Vector3 pos)
    {
        (_origRttSize, _cameraScale) = (origSize, scale);
        Show2(prefab, pos, Vector3.One, Quaternion.Identity, "", usualLight, null);
    }

    [Lua]
    public void Show2(string prefab, Vector3 pos, Vector3 scale, Quaternion rot, string? anim, Quaternion lightRot, string? weaponName)
    {
        // At once: what is written to them while the stage is on its way comes later.
        (_pos, _scale, _rot, _anim) = (pos, scale, rot, anim);
        OnStage(() => SetMr2(prefab, lightRot, weaponName));
    }

    [Lua]
    public void SetAnimator(string name)
    {
        if (animator.Alive()) animator.SetBool(name, true);
    }

    [Lua]
    public void SetActive(bool b)
    {
        if (mr.Alive()) ShowStage(mr, b);
        else waiting.Add(() => SetActive(b));
    }

    internal override void End()
    {
        sequence?.Kill();
        subImg?.RemoveAllModel();
        ModelImageManager.instance.remove(this);
        (onload, onCamareMoved) = (null, null);
    }

    /// <summary>Does it as soon as there is a stage.</summary>
    private void OnStage(Action step)
    {
        if (mr.Alive())
        {
            step();
            return;
        }
        waiting.Add(step);
        if (isAsked) return;
        isAsked = true;
        ModelImageManager.instance.add(this, Arrive);
    }

    /// <summary>Does it at once, or when a show call has brought a stage.</summary>
    private void OnCamera(Action<Camera> step)
    {
        if (!mr.Alive()) waiting.Add(() => OnCamera(step));
        else if (mr.camera is { } camera) step(camera);
    }

    /// <summary>Whether it takes its place behind show calls that wait for the stage.</summary>
    private bool IsPutOff(Action step)
    {
        if (waiting.Count == 0) return false;
        waiting.Add(step);
        return true;
    }

    private void Arrive(ModelRoot? stage)
    {
        isAsked = false;
        Action[] steps = [.. waiting];
        waiting.Clear();
        if (stage == null) return;
        Enter(stage);
        if (stage.camera is { } camera) _origOrthoSize = camera.OrthoSize;
        foreach (var step in steps)
        {
            try
            {
                step();
            }
            catch (Exception failure)
            {
                LoggerHelper.Except(failure, Name + ": a call that waited for the stage");
            }
        }
    }
}
