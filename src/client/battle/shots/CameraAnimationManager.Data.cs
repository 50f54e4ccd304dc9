using System.Globalization;
using CameraReform;
using Engine;
using zub.config;
using zub.res;

namespace zub;

/// <summary>The authored shots, and which of them each skill plays.</summary>
public sealed partial class CameraAnimationManager
{
    private readonly Dictionary<int, CameraAnimation> _animations = [];

    /// <summary>By the skill's row.</summary>
    private readonly Dictionary<int, Pos2CameraAnimation> _skillCameraShow = [];

    private CameraSimpleSetting? _cameraSimpleSetting;

    /// <summary>Loads the setting and then the shots. The tables may have changed since the last start, too.</summary>
    public void LoadAll(Action? callback)
    {
        _animations.Clear();
        _skillCameraShow.Clear();
        AssetLoader2.Instance!.LoadUIAsync("db/editorsetting.qpk", "CameraSimpleSetting", typeof(CameraSimpleSetting), (setting, _) =>
        {
            _cameraSimpleSetting = setting as CameraSimpleSetting;
            AssetLoader2.Instance!.LoadAllUIAsset("data/battlecamera.qpk", typeof(SceneObject), (assets, _) =>
            {
                foreach (var asset in assets ?? [])
                {
                    if (asset is SceneObject template && template.Get<CameraAnimation>() is { } animation) UpdateDataSource(animation);
                }
                callback?.Invoke();
            });
        }, []);
    }

    public void UpdateDataSource(CameraAnimation data) => _animations[data.id] = data;

    /// <summary>The shot of a skill for each place on the battle's grid from which it may be cast.</summary>
    private readonly record struct Pos2CameraAnimation(KeyValuePair<int, int>[] pos2AnimationId)
    {
        private static readonly int[] slots = [1, 2, 3, 4, 5, 6, 11, 12, 13, 14];

        /// <summary>Reads "7|8|…", one shot a place; the last one also holds for the places that are left.</summary>
        public static Pos2CameraAnimation Read(SkillShowConfig show)
        {
            var ids = Array.ConvertAll(show.camerashow!.Split('|'), text => int.TryParse(text, CultureInfo.InvariantCulture, out var id)
                ? id
                : throw new InvalidDataException($"SkillShowConfig {show.id}: \"{text}\" in camerashow is no number of a shot"));
            return new([.. slots.Select((slot, i) => KeyValuePair.Create(slot, ids[Math.Min(i, ids.Length - 1)]))]);
        }

        public CameraAnimation? Find(Role caster, Dictionary<int, CameraAnimation> animations)
        {
            var place = (int)((caster.unitInfo?.gridPos ?? 0) % 100);
            foreach (var (slot, id) in pos2AnimationId)
            {
                if (slot == place && animations.TryGetValue(id, out var animation)) return animation;
            }
            return null;
        }
    }
}
