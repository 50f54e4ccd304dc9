/*
 * Fades the brightness of an effect on the story's camera in a straight line over the clip: Play
 * finds or adds the effect, ProcessFrame sets it, and Pause puts it back to 1.
 */
using Engine;
using zub.res;

namespace zub.Story;

/// <summary>Lets the story's picture become darker or brighter: 1 is as bright as it is, 0 is black.</summary>
[Stored]
public sealed class PlayableBrightness : ClipAsset
{
    /// <summary>At the beginning, and at the end.</summary>
    public float init_brightness = 1, brightness = 0.5f;

    public override ClipBehaviour Create(TimelinePlayer player, SceneObject owner) => new Behaviour(this, owner);

    private sealed class Behaviour(PlayableBrightness wanted, SceneObject RootObj) : ClipBehaviour
    {
        private ColorAdjustEffect? _colorAdjust;

        public override void Play()
        {
            // Playing again keeps the effect found before; without a child named Camera the clip
            // changes nothing.
            if (_colorAdjust.Alive() || RootObj.Transform.Find("Camera") is not { } camera) return;
            _colorAdjust = camera.Object.GetOrAddComponent<ColorAdjustEffect>();
            _colorAdjust.shader = AssetLoader2.ShaderOf("Custom/ColorAdjustEffect");
        }

        /// <summary>
        /// From 1 to 0.5, a quarter of the clip gives 0.875. A clip without length shows its end
        /// value at once.
        /// </summary>
        public override void ProcessFrame() => Show(float.Lerp(wanted.init_brightness, wanted.brightness, ClipDuration > 0 ? ClipTime / ClipDuration : 1));

        public override void Pause() => Show(1);

        private void Show(float brightness)
        {
            if (_colorAdjust.Alive()) _colorAdjust.brightness = brightness;
        }
    }
}
