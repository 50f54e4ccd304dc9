using Engine;
using zub.res;

namespace zub.Story;

/// <summary>Lays a colour over the story's picture, which grows or fades away.</summary>
[Stored]
public sealed class PlayableBloodPanel : ClipAsset
{
    public Color Color;

    /// <summary>How solid the colour is at the beginning and at the end, from 0 to 1.</summary>
    public float Start = 1, End = 0.5f;

    public override ClipBehaviour Create(TimelinePlayer player, SceneObject owner) => new Behaviour(this, owner);

    private sealed class Behaviour(PlayableBloodPanel panel, SceneObject RootObj) : ClipBehaviour
    {
        private ColorBloodEffect? _colorBlood;

        public override void Play()
        {
            if (_colorBlood.Alive() || RootObj.GetDown<Camera>(true) is not { } camera) return;
            _colorBlood = camera.Object.GetOrAddComponent<ColorBloodEffect>();
            _colorBlood.SetShader(AssetLoader2.ShaderOf("Custom/CameraEffect"));
        }

        public override void ProcessFrame() => Show(float.Lerp(panel.Start, panel.End, ClipDuration > 0 ? ClipTime / ClipDuration : 1));

        public override void Pause() => Show(0);

        private void Show(float alpha)
        {
            if (_colorBlood.Alive()) _colorBlood.Color = panel.Color with { A = alpha };
        }
    }
}
