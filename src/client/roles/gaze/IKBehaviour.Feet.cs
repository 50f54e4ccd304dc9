/*
 * Moves the feet of a shaking model through two limb solvers, which are made at the first shake
 * with feet and reused afterwards. DoShake calls MoveFeet to start the paths, while its fades
 * drive FeetWeight.
 */
using System.Numerics;
using Engine;

namespace zub;

/// <summary>The feet of a model that shakes from below.</summary>
public sealed partial class IKBehaviour
{
    private LimbIK? _leftFootIK;
    private LimbIK? _rightFootIK;

    /// <summary>
    /// Skips feet not made yet: DoShake sets 0 before the first MoveFeet, so Foot itself starts
    /// them at 0.
    /// </summary>
    private float FeetWeight
    {
        set
        {
            if (_leftFootIK.Alive()) _leftFootIK.Weight = value;
            if (_rightFootIK.Alive()) _rightFootIK.Weight = value;
        }
    }

    private void MoveFeet(IKShakeData shake, float time, int ways)
    {
        if (!_t.Alive()) return;
        var bones = _t.Get<RoleBoneBindings>();
        if (!_leftFootIK.Alive()) _leftFootIK = Foot("__LeftIK", bones?.LThigh, bones?.LCalf, bones?.LFoot, "L");
        if (!_rightFootIK.Alive()) _rightFootIK = Foot("__RightIK", bones?.RThigh, bones?.RCalf, bones?.RFoot, "R");
        _leftFootIK.IsLeft = true;
        Step(_leftFootIK, shake.LeftFootFrom, shake.LeftFootTo, time, ways);
        Step(_rightFootIK, shake.RightFootFrom, shake.RightFootTo, time, ways);
    }

    /// <summary>
    /// The made object is its own target, so moving it leads the foot.
    /// </summary>
    private LimbIK Foot(string name, Transform? thigh, Transform? calf, Transform? foot, string side)
    {
        var made = new SceneObject(name).Add<LimbIK>();
        (made.Target, made.Root, made.Weight) = (made.Transform, _t!.Transform, 0);
        made.Thigh = thigh ?? GetBone($"Bip01 {side} Thigh");
        made.Calf = calf ?? GetBone($"Bip01 {side} Calf");
        made.Foot = foot ?? GetBone($"Bip01 {side} Foot");
        return made;
    }

    private void Step(LimbIK foot, Vector3 from, Vector3 to, float time, int ways)
    {
        var place = _t!.Transform.Position;
        // Ends a former shake's move, which would otherwise compete for the position.
        Tweens.Kill(foot.Transform);
        foot.Transform.Position = place + from;
        foot.Enabled = true;
        // With a Duration of 1 and 2 ways, time is 0.5: there, back, then off.
        foot.Transform.Move(place + to, time).Loops(ways, backAndForth: true).OnDone(() => foot.Enabled = false);
    }

    private void DisposeFeet()
    {
        if (_leftFootIK.Alive()) Life.Destroy(_leftFootIK.Object);
        if (_rightFootIK.Alive()) Life.Destroy(_rightFootIK.Object);
    }
}
