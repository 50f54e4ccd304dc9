using System.Numerics;
using Engine;
using zub.game.service.ModelRes;
using zub.res;
using zub.util;

namespace zub.ui.ext;

/// <summary>The models that are shown. One that went back to its pool meanwhile belongs to somebody else and is left alone.</summary>
public sealed partial class ModelImage
{
    private static readonly int projOffset = Shader.PropertyId(ModelShader.Ground);

    private List<ModelUse> models = [];
    private ModelUse shown;
    private Animator? animator;

    /// <summary>How often all models went. What was asked for before then is no longer wanted when it arrives.</summary>
    private int clearings;

    private string? _prefab;
    private string? _weaponName;
    private string? _anim;

    /// <summary>Every model that arrived and was not given back. <see cref="OnDestroyAllModel"/> spares those that a script has left out.</summary>
    [Lua]
    public IReadOnlyList<SceneObject> modelList
    {
        get => models.Where(static model => model.GoesOn).Select(static model => model.Target.Object).ToArray();
        set => models = [.. value.OfType<SceneObject>().Select(static model => new ModelUse(model.Transform))];
    }

    private protected override Transform? Shown => shown.Held;

    [Lua]
    public void OnDestroyModel(int index)
    {
        sequence?.Kill();
        models.RemoveAll(static model => !model.GoesOn);
        // What is gone may be asked for again.
        if (shown.Equals(models[index])) _prefab = "";
        Release(models[index]);
    }

    [Lua]
    public void OnDestroyAllModel()
    {
        if (IsPutOff(OnDestroyAllModel)) return;
        sequence?.Kill();
        while (models.Count > 0) Release(models[^1]);
        (shown, _prefab) = (default, "");
        clearings++;
    }

    /// <summary>Shows a skeleton of pictures, filmed flat. Nobody is told when it has come.</summary>
    [Lua]
    public void ConstructLive2D(string prefab, Vector3 pos, Vector3 scale, Quaternion rot)
    {
        (_pos, _scale, _rot) = (pos, scale, rot);
        OnStage(() =>
        {
            if (mr!.camera is { } camera) (camera.Orthographic, camera.OrthoSize) = (true, _origOrthoSize);
            Change(prefab, null, (asset, param) =>
            {
                if (Take(asset, (string)param[0]!) != null) BeginMove();
            });
        });
    }

    private void SetMr2(string prefab, Quaternion lightRot, string? weaponName)
    {
        if (mr!.lightTran is { } light) light.LocalRotation = lightRot;
        FitLens();
        Change(prefab, weaponName, OnLoad);
    }

    private void Change(string? prefab, string? weaponName, LoadAssetCallback arrived)
    {
        prefab ??= "";
        if (prefab == _prefab && weaponName == _weaponName && !reuse)
        {
            (pos, scale, rot) = (_pos, _scale, _rot);
            return;
        }
        (_prefab, _weaponName) = (prefab, weaponName);
        if (!reuse) Release(shown);
        if (prefab.Length == 0) return;
        var asked = clearings;
        ModelManager.GetInst().LoadModel(prefab, mr!.Object.Layer, (asset, param) =>
        {
            if (asked == clearings) arrived(asset, param);
            else GameObjectUtil.DisposeGameObject(asset as SceneObject);
        }, weaponName == null ? [prefab] : [prefab, weaponName]);
    }

    /// <summary>Effects keep their size on an image of another height.</summary>
    private void FitLens()
    {
        if (_origRttSize > 0 && mr!.camera is { } camera && Object.Rect is { } rect)
            (camera.Orthographic, camera.OrthoSize) = (true, _origOrthoSize * rect.Rect.Height / _origRttSize / _cameraScale);
    }

    private void OnLoad(EngineObject? asset, object?[] param)
    {
        var path = (string)param[0]!;
        if (Take(asset, path) is not { } model) return;
        ModelManager.GetInst().LoadShadow(model.Transform);
        if (param is [_, string { Length: > 0 } weapon]) ModelManager.GetInst().LoadWeapon(model.Transform, weapon);
        var arrived = shown;
        onload?.Run(model.Transform, path);
        // The script may have given it back.
        if (arrived.GoesOn) BeginMove();
    }

    /// <summary>Null when it did not come, or when another one is wanted by now.</summary>
    private SceneObject? Take(EngineObject? asset, string path)
    {
        var model = asset as SceneObject;
        if (!this.Alive() || !mr.Alive() || path != _prefab && !reuse)
        {
            GameObjectUtil.DisposeGameObject(model);
            return null;
        }
        if (!reuse) Release(shown);
        if (model != null) Place(model);
        // The same path may be asked for again.
        else _prefab = null;
        return model;
    }

    private void Place(SceneObject model)
    {
        AssetLoader2.Instance?.ReplaceShader(model);
        model.SetActive(true);
        model.Transform.SetParent(mr!.cont, keepWorld: false);
        (model.Transform.LocalPosition, model.Transform.LocalScale, model.Transform.LocalRotation) = (_pos, _scale, _rot);
        shown = new ModelUse(model.Transform);
        models.Add(shown);
        animator = model.Get<Animator>();
        if (animator != null && !string.IsNullOrEmpty(_anim)) animator.Play(_anim);
        _anim = null;
        if (isSpin)
        {
            var spin = Object.GetOrAddComponent<ModelSpin>();
            (spin.Enabled, spin.m_target) = (true, model.Transform);
        }
        if (isChangeShader) LayShadowsDown(model);
    }

    private static void LayShadowsDown(SceneObject model)
    {
        foreach (var material in model.GetAllDown<Renderer>(inactive: true).SelectMany(renderer => renderer.SharedAll))
        {
            if (material.Has(projOffset)) material.Set(projOffset, 0f);
        }
    }

    private void Release(ModelUse model)
    {
        models.Remove(model);
        if (shown.Equals(model)) (shown, animator) = (default, null);
        // A drag across this image would turn it wherever it is shown next.
        if (Object.Get<ModelSpin>() is { } spin && spin.m_target == model.Target) spin.m_target = null;
        GameObjectUtil.DisposeGameObject(model.Held?.Object);
    }
}
