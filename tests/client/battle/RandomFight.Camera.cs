using System.Numerics;
using Engine;
using zub;
using zub.BattleScene;

namespace Client.Tests.battle;

// Who moves the camera, and where it has to stand when nobody does.
internal sealed partial class RandomFight
{
    /// <summary>Rows of views: where the map has its camera, and where a script may lead it.</summary>
    private const int Home = 8, Aside = 9;

    private static readonly Pose home = new(new(0, 8, -20), new(20, 0, 0), 45), aside = new(new(-15, 14, -10), new(20, 0, 0), 40);

    private ExpectedCamera view = null!;

    /// <summary>The authored clips whose end nobody has told yet.</summary>
    private readonly HashSet<int> clips = [];

    private void OrderCamera()
    {
        var goal = new Pose(new(random.Next(-20, 20), random.Next(5, 20), random.Next(-30, -10)), new(random.Next(40), random.Next(-60, 60), 0), random.Next(30, 60));
        var what = random.Next(12);
        story += $"\n{Clock.Now:0.00} camera {what} {goal}";
        switch (what)
        {
            case 0 or 1:
                EffectUtil.DirectlySetCameraPos(goal.Turn, goal.Place, goal.View, true, random.Next(1, 15) / 10f, random.Next(4), random.Next(3) / 10f, null);
                view.Goes(goal);
                break;
            case 2:
                EffectUtil.DirectlySetCameraPos(goal.Turn, goal.Place, goal.View, false, 0, 0, 0, null);
                view.Goes(goal);
                break;
            case 3:
                CameraMoveOnWay.MoveTo(Aside, view.Camera);
                view.Goes(aside);
                break;
            case 4:
                CameraMoveOnWay.SetTo(Home, view.Camera);
                view.Goes(home);
                break;
            case 8:
                const float distance = 20;
                EffectUtil.SetCameraPos(goal.Turn, default, distance, random.Next(2) == 0, random.Next(1, 15) / 10f, 0, goal.View);
                view.Goes(goal with { Place = -distance * Vector3.Transform(Vector3.UnitZ, MathX.FromEuler(goal.Turn)) });
                break;
            case 5:
                CameraMoveOnWay.Break();
                if (view.Mover == null) view.Stands();
                break;
            case 6:
                EffectUtil.EndCameraTween();
                if (view.Mover == null) view.Stands();
                break;
            case 9:
                PlayClip();
                break;
            case 10:
                PlayStages();
                break;
            case 11:
                EffectUtil.StopCustomAnim();
                break;
            default:
                var isFree = view.Mover is null or CameraAnimationManager;
                FightUtil.DisposeCameraAnimation();
                FightUtil.ResetCameraAnimation();
                if (isFree) view.Goes(home with { View = view.Camera.FieldOfView });
                break;
        }
    }

    /// <summary>Leads the camera to <see cref="CameraShotTests.Flight"/>'s end, and tells that once, also if it is cut off.</summary>
    private void PlayClip()
    {
        var clip = random.Next();
        clips.Add(clip);
        EffectUtil.cameraCtrl!.animator ??= view.Camera.Object.Add<Animator>();
        EffectUtil.SetCameraAnim("camera/flight", "flight", () => Assert.True(clips.Remove(clip), story + "\nThe end of a clip was told twice."));
        view.Flies();
    }

    /// <summary>To a unit, nearer and back to where the first of such moves has begun.</summary>
    private void PlayStages()
    {
        const string rest = "\"bs\":null,\"bd\":null,\"pc\":null,\"zc\":null,\"fc\":null,\"fp\":1,\"fy\":1,\"f\":null,\"sc\":null";
        var stages = new SkillCameraAnimData();
        Assert.True(stages.FromString($$"""
            {"a":{"t":0.0,"d":0.3,"z":null,{{rest}}}, "t":null, "s":null,
             "z":{"t":0.1,"d":0.4,"z":0.4,{{rest}}}, "b":{"t":0.8,"d":0.3,"z":null,{{rest}}} }
            """));
        view.Returns();
        var move = new SkillCameraAnim();
        EffectUtil.cameraCtrl!.SetCustomAnim(move);
        move.Start(Clock.Now, stages, units.Values.FirstOrDefault()?.Role.body, null, default, random.Next(1, 4));
    }

    private readonly record struct Pose(Vector3 Place, Vector3 Turn, float View)
    {
        public bool IsNear(Pose other) =>
            Vector3.Distance(Place, other.Place) < 0.01f && MathF.Abs(View - other.View) < 0.01f
            && MathF.Abs(Quaternion.Dot(MathX.FromEuler(Turn), MathX.FromEuler(other.Turn))) > 0.99999f;
    }

    /// <summary>The newest wish of scripts counts; a shot that they allow brings the camera home.</summary>
    private sealed class ExpectedCamera(Camera camera)
    {
        /// <summary>Where the camera was when somebody began to move it, and where it has to end.</summary>
        private Pose rest = home, end = home;

        /// <summary>Led away by stages, which bring it back.</summary>
        private bool isAway;

        public Camera Camera => camera;

        public ICameraMover? Mover => CameraOwner.Of(camera).Mover;

        private Pose Here => new(camera.Transform.LocalPosition, camera.Transform.LocalEuler, camera.FieldOfView);

        public void Goes(Pose goal) => (end, isAway) = (goal, false);

        public void Stands() => Goes(Here);

        public void Flies() => Goes(Here with { Place = Here.Place with { X = 10 } });

        public void Returns()
        {
            if (!isAway) Stands();
            isAway = true;
        }

        public void See(string story)
        {
            if (Mover is CameraAnimationManager) end = home with { View = camera.FieldOfView };
            if (Mover != null) return;
            (rest, isAway) = (Here, false);
            Assert.True(rest.IsNear(end), $"{story}\n{Clock.Now:0.00} nobody moves the camera, which is at {rest} instead of {end}");
        }

        /// <summary>Whoever still moves the camera is cut off, and it returns to where it was before.</summary>
        public void BeginQuit()
        {
            if (Mover != null) end = rest;
        }

        public void EndQuit(string story)
        {
            Assert.True(Mover == null, $"{story}\n{Mover} still has the camera");
            See(story);
        }
    }
}
