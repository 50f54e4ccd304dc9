using System.Numerics;
using CameraReform;
using zub.battlescene;
using zub.config;
using zub.skill;
using static zub.CameraAnimationResult;

namespace zub;

/// <summary>The simple way: the camera slides towards each caster and back.</summary>
public sealed partial class CameraAnimationManager
{
    private CameraState _state;
    private Vector3 _toPos, _startPos;
    private double _startTime;
    private SkillConfig _skillConfig = new();

    private enum CameraState
    {
        None = 0,
        MoveTo = 1,
        Back = 2,
    }

    private void SlideTo(Role caster, SkillConfig skill, SkillShowConfig? show, IBattleScene scene)
    {
        var way = (caster.Position - scene.mapCenter) * (show?.CameraMovefloat ?? 0);
        (_state, _skillConfig, _startTime) = (CameraState.MoveTo, skill, CombatTime.RealTime);
        _startPos = camera!.Transform.LocalPosition;
        _toPos = _originPos + new Vector3(way.X * _cameraSimpleSetting!.AdapterX, 0, way.Z * _cameraSimpleSetting.AdapterZ);
    }

    /// <summary>It finds its way home by itself; true once it is there.</summary>
    private bool Slide(CameraSimpleSetting simple)
    {
        var seconds = (float)(CombatTime.RealTime - _startTime);
        if (_state == CameraState.MoveTo)
        {
            CurPos = Vector3.Lerp(_startPos, _toPos, simple.MoveCurve.At(ShareOf(simple.Duration)));
            var end = simple.FixStartTime ? _skillConfig.starttm : _skillConfig.skillendtm;
            if (seconds >= end / 1000f) (_state, _startTime) = (CameraState.Back, CombatTime.RealTime);
        }
        else if (_state == CameraState.Back)
        {
            // Home is where it rests: a skill may have begun while the camera was still on its way.
            CurPos = Vector3.Lerp(_toPos, _originPos, simple.BackCurve.At(ShareOf(simple.BackDuration)));
            if (seconds >= simple.BackDuration) _state = CameraState.None;
        }
        return _state == CameraState.None;

        float ShareOf(float duration) => duration > 0 ? Math.Clamp(seconds / duration, 0, 1) : 1;
    }
}
