using System.Numerics;
using Gallery.Roles;
using Gallery.Screens;
using zub.game.service.ModelRes;

namespace Gallery.Effects;

/// <summary>A story on the island: an animator leads the camera and the actors, a timeline lets them walk and talk.</summary>
internal static class Story
{
    [GalleryScene("story")]
    private static void Show()
    {
        Island.Night();
        SceneObject.Find("Keepers")!.SetActive(false);
        SceneObject.FindTagged("MainCamera")!.SetActive(false);

        var story = new SceneObject("story");
        var camera = new SceneObject("Camera", story.Transform).Add<Camera>();
        (camera.FieldOfView, camera.Near, camera.Far, camera.Object.Tag) = (36, 1, 260, "MainCamera");
        var cast = new Cast();
        var (girl, elder) = (Enter("girl", 0), Enter("elder", 2));
        Watch(girl, elder);
        Watch(elder, girl);

        var player = story.Add<TimelinePlayer>();
        player.Bindings = [new() { Name = "bubble", Target = Bubble() }, new() { Name = "girl", Target = girl }];
        player.Tracks =
        [
            new() { Clips = [new() { Start = 2, Duration = 2.6f, Clip = new WalkClip { Actor = "girl" } }] },
            new()
            {
                Clips =
                [
                    Line(0.2f, 2.6f, "阿篷：今晚的灯塔怎么这么亮？"), Line(4.8f, 3, "老灯：因为有人在等它的光。"),
                    Line(8.2f, 2.2f, "阿篷：那我也留下来。"), Line(10.8f, 3, "老灯：……拿好灯油，别洒了。"),
                ],
            },
        ];
        story.Add<Animator>().Graph = Ways();
        player.Play();

        Animator Enter(string name, int keeper)
        {
            var actor = cast.Put(keeper, default, 0);
            actor.Object.Name = name;
            actor.Transform.SetParent(story.Transform, false);
            return actor;
        }

        static TimelineClip Line(float start, float duration, string words) => new() { Start = start, Duration = duration, Clip = new TalkClip { Words = words } };
    }

    private static void Watch(Animator actor, Animator other)
    {
        var look = actor.Object.Add<LookIK>();
        (look.Head, look.Target, look.BodyWeight) = (Bone(actor, "Bip01 Head"), Bone(other, "Bip01 Head"), 0.2f);
        look.Body = [Bone(actor, "Bip01 Spine"), Bone(actor, "Bip01 Neck")];

        static Transform Bone(Animator figure, string name) => ModelManager.findGuadian(figure.Transform, name)!;
    }

    private static UiText Bubble()
    {
        var canvas = Panel.Open().Transform;
        canvas.Child(0).Object.SetActive(false);
        var words = Panel.PutText(Panel.PutImage(canvas, Panel.Frame, 50, 1110, 650, 130, ImageKind.Sliced).Transform, "", 40, 0, 570, 130, 34);
        words.Alignment = 3;
        return words;
    }

    /// <summary>From the tower down to the girl, who comes up to the elder.</summary>
    private static AnimatorGraph Ways() => new()
    {
        Clips =
        [
            new()
            {
                Name = "story",
                Length = 14,
                Tracks =
                [
                    new() { Path = "Camera", Field = "position", Curves = [Way((0, 0.6f), (3.6f, -0.55f)), Way((0, 3.4f), (3.6f, 1.75f)), Way((0, -13), (3.6f, -9.3f), (14, -8.5f))] },
                    new() { Path = "Camera", Field = "rotation", Curves = [Way((0, -7), (3.6f, 7)), Way((0, 0)), Way((0, 0))] },
                    new() { Path = "girl", Field = "position", Curves = [new Curve(new(2, -3.8f, 0, 0.97f), new(4.6f, -1.3f, 0.97f)), Way((0, 0)), Way((0, -1.6f))] },
                    new() { Path = "girl", Field = "rotation", Curves = [Way((0, 0)), Way((4.5f, 90), (5, 130)), Way((0, 0))] },
                    new() { Path = "elder", Field = "position", Curves = [Way((0, 0.2f)), Way((0, 0)), Way((0, -1.5f))] },
                    new() { Path = "elder", Field = "rotation", Curves = [Way((0, 0)), Way((3, 190), (4, 228)), Way((0, 0))] },
                ],
            },
        ],
        Layers = [new() { Name = "Base", States = [new() { Name = "story", Clip = "story" }] }],
    };

    private static Curve Way(params (float Time, float Value)[] points) => new([.. points.Select(point => new CurveKey(point.Time, point.Value))]);

    private sealed class WalkClip : ClipAsset
    {
        public string Actor = "";

        public override ClipBehaviour Create(TimelinePlayer player, SceneObject owner) => new Behaviour(player.Resolve<Animator>(Actor)!);

        private sealed class Behaviour(Animator actor) : ClipBehaviour
        {
            public override void Play() => actor.SetBool("walk", true);

            public override void Pause() => actor.SetBool("walk", false);
        }
    }

    private sealed class TalkClip : ClipAsset
    {
        public string Words = "";

        public override ClipBehaviour Create(TimelinePlayer player, SceneObject owner) => new Behaviour(player.Resolve<UiText>("bubble")!, Words);

        /// <summary>The words appear one by one.</summary>
        private sealed class Behaviour(UiText bubble, string words) : ClipBehaviour
        {
            private const float LettersASecond = 14;

            private SceneObject Panel => bubble.Transform.Parent!.Object;

            public override void Created() => Panel.SetActive(false);

            public override void Play() => Panel.SetActive(true);

            public override void ProcessFrame() => bubble.text = words[..Math.Min(words.Length, (int)(3 + ClipTime * LettersASecond))];

            public override void Pause() => Panel.SetActive(false);
        }
    }
}
