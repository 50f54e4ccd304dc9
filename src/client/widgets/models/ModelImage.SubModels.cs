using System.Numerics;
using Engine;
using uiext;

namespace zub.ui.ext;

/// <summary>Small models and effects in the image's picture, each over a part of the interface that lies on the image.</summary>
public sealed partial class ModelImage
{
    private SubModelImage? subImg;

    /// <summary>Begins with an empty stage for them.</summary>
    [Lua] public void CreateStub() => OnStage(BeginSubModels);

    /// <param name="onload">Called with the part, the model, <paramref name="prefabId"/> and the camera.</param>
    /// <param name="isHideOnBlur">Whether it hides while the dialog is without the focus.</param>
    /// <param name="depth">The way from the camera; −1 = the offset's z.</param>
    [Lua]
    public void ShowSub(
        string prefab, SceneObject target, Vector3 offset, Vector3 scale, Quaternion rot, LuaFunction? onload, string prefabId, bool isHideOnBlur, float depth) =>
        OnStage(() =>
        {
            if (subImg == null) BeginSubModels();
            if (target.Alive()) subImg!.Add(prefab, target, mr!.camera, offset, scale, rot, onload, prefabId, isHideOnBlur, depth);
            else onload?.SafeDispose();
        });

    [Lua]
    public void OnDestroyAllModelBySub()
    {
        if (IsPutOff(OnDestroyAllModelBySub)) return;
        sequence?.Kill();
        subImg?.RemoveAllModel();
    }

    private void BeginSubModels()
    {
        FitLens();
        subImg?.RemoveAllModel();
        subImg = new SubModelImage(mr!.cont ?? mr.Transform, Object.Rect!);
    }
}
