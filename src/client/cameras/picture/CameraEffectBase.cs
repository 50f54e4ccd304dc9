using System.Numerics;
using Engine;
using zub.res;

/// <summary>Draws over the picture of the camera on its object, with the shader that all of its kind share.</summary>
public abstract class CameraEffectBase : PostEffectBase
{
    protected const int PicturePass = 0, DarkPass = 1, LightPass = 2;

    private const string ShaderName = "Custom/CameraEffect";

    private static readonly int blendColorId = Shader.PropertyId("_BlendColor"), alphaId = Shader.PropertyId("_A");

    /// <summary>How much of another picture lies over that of the camera, from 0 to 1.</summary>
    public float alpha
    {
        get => Material?.Float(alphaId) ?? 0;
        set => Material?.Set(alphaId, value);
    }

    protected Camera? cam
    {
        get => field.Alive() ? field : field = Object.Get<Camera>();
        private set;
    }

    /// <summary>The colour that lies over the picture while it is dark; its alpha says how dark.</summary>
    public void SetDarkColor(Color c) => Material?.Set(blendColorId, c);

    protected override void WhenCreated()
    {
        if (!shader.Alive()) shader = AssetLoader2.ShaderOf(ShaderName);
    }

    /// <summary>Takes a picture of this size unless there is one; true if it is a new one.</summary>
    protected static bool MakeTex(ref RenderTexture? rt, int w, int h)
    {
        if (rt != null && rt.Width == w && rt.Height == h) return false;
        ReleaseTex(ref rt);
        rt = RenderTexture.Take(w, h);
        return true;
    }

    protected static void ReleaseTex(ref RenderTexture? rt)
    {
        rt?.Release();
        rt = null;
    }

    /// <summary>A camera that looks as this one does and adds its layers to what is already drawn.</summary>
    protected Camera CreateSubCamera(string name, float depth, int cullingMask, bool enabled)
    {
        var holder = new SceneObject(name);
        holder.Transform.SetParent(Transform, false);
        var sub = holder.Add<Camera>();
        if (cam != null) sub.CopyFrom(cam);
        (holder.Transform.LocalPosition, holder.Transform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        (sub.DepthTexture, sub.Clear, sub.CullingMask, sub.Depth, sub.Enabled) = (false, ClearMode.Nothing, cullingMask, depth, enabled);
        return sub;
    }
}
