/*
 * Checks things that take their place from something else: models filmed for an interface image,
 * interface parts that follow a model or hero, and a backdrop that follows the screen's size. The
 * tests move the leader, run frames and compare where the follower ends up, often through the
 * cameras' screen coordinates. They share a running engine and a canvas. Pooled models come from
 * the model manager, to which a test must first add the template.
 */
using System.Numerics;
using Common;
using Engine;
using Gallery;
using uiext;
using zub;
using zub.game.service.ModelRes;
using zub.util;

namespace Client.Tests.widgets;

/// <summary>Parts of the interface, and models beside it, that follow something else.</summary>
[Collection("engine")]
public sealed class FollowerTests : IDisposable
{
    private const string Lamp = "fx/lamp";

    /// <summary>
    /// Field initializers run in order, and the canvas below needs the engine that this one starts.
    /// </summary>
    private readonly Headless frames = new();
    private readonly Transform canvas = Panel.Open().Transform;

    public void Dispose() => frames.Dispose();

    [Fact]
    public void A_filmed_model_stands_in_the_picture_where_its_part_lies_on_the_image()
    {
        var template = new SceneObject("lamp");
        ModelManager.GetInst().AddTemplate(Lamp, template);
        var image = Panel.Put<RawImage>(canvas, 100, 200, 400, 300).Object.Rect!;
        var icon = Panel.PutImage(image, null, 40, 60, 20, 20).Object;
        var eye = new SceneObject("eye").Add<Camera>();
        eye.Target = new RenderTexture(800, 600); // as on a screen with two pixels a unit
        eye.Transform.Position = new Vector3(1500, 20, 5);
        var stage = new SceneObject("stage").Transform;
        var models = new SubModelImage(stage, image);

        var first = Add(icon, depth: 7, isHideOnBlur: true);
        // The icon's middle is 40 + 10 = 50 from the image's left and 60 + 10 = 70 from its top,
        // which is 300 - 70 = 230 from its bottom.
        AssertStandsAt(50, 230, 7);
        icon.Rect!.anchoredPosition += new Vector2(100, -30);
        Runner.Ticks(2);
        AssertStandsAt(150, 200, 7);

        // A part has one model. The offset's z can be the way from the camera.
        Assert.Equal(first + 1, Add(icon, depth: -1, isHideOnBlur: false));
        AssertStandsAt(155, 200, 12);
        canvas.Object.SendDown("OnBlur");
        // This model was added without isHideOnBlur, so the message must leave it visible.
        Assert.True(Only().ActiveSelf);
        Life.Destroy(icon);
        Runner.Ticks(2);
        Assert.Equal(0, stage.ChildCount);

        // A negative depth makes the helper pass the offset whose z holds the distance.
        uint Add(SceneObject part, float depth, bool isHideOnBlur) => models.Add(
            Lamp, part, eye, depth < 0 ? new Vector3(5, 0, 12) : default, Vector3.One, Quaternion.Identity, null, "", isHideOnBlur, depth);

        SceneObject Only()
        {
            Assert.Equal(1, stage.ChildCount);
            return stage.Child(0).Object;
        }

        void AssertStandsAt(float x, float y, float depth)
        {
            // The target has two pixels for each unit of the image, so x and y are doubled; z is
            // the distance from the camera.
            var place = eye.WorldToScreen(Only().Transform.Position);
            Assert.True(Vector3.Distance(new Vector3(2 * x, 2 * y, depth), place) < 0.1f, place.ToString());
        }
    }

    /// <summary>A pooled model soon stands somewhere for somebody else.</summary>
    [Theory]
    [InlineData("name")]
    [InlineData("pin")]
    [InlineData("thing")]
    public void Who_follows_a_model_lets_it_go_when_it_goes_back_to_its_pool(string kind)
    {
        ModelManager.GetInst().AddTemplate(Lamp, SceneObject.Template("lamp"));
        var (model, eye) = (Take(), new SceneObject("eye").Add<Camera>());
        eye.CullingMask = 1;
        eye.Transform.Position = new Vector3(0, 0, -10);
        var follower = Panel.Put<RawImage>(canvas, 0, 0, 100, 40).Object;
        // The follower sleeps while it gets its component and target, so it first wakes with both
        // in place.
        follower.SetActive(false);
        if (kind == "name") follower.Add<UIFollow>().target = model.Transform;
        else if (kind == "thing") follower.Add<FollowTargetPosition>().target = model.Transform;
        else
        {
            var pin = follower.Add<UI3DPositionLocker>();
            pin.frameUpdate = true;
            pin.SetLockTarget(model.Transform, eye, null);
        }
        follower.SetActive(true);
        Assert.True(Moves());
        GameObjectUtil.DisposeGameObject(model);
        // The pool must hand out the very same object, or the check below would move a model that
        // nobody had followed.
        Assert.Same(model, Take());
        Assert.False(Moves());

        bool Moves()
        {
            Runner.Ticks(2);
            // Two frames pass before the place is noted, so that movement still due from earlier
            // is not taken for an answer to this step.
            var before = follower.Transform.Position;
            model.Transform.Position += Vector3.One;
            Runner.Ticks(2);
            return before != follower.Transform.Position;
        }

        static SceneObject Take()
        {
            SceneObject? taken = null;
            // The callback has to run within the call, as the result is returned at once; the
            // template added before makes that possible.
            ModelManager.GetInst().LoadModel(Lamp, 0, (asset, _) => taken = (SceneObject)asset!, null, []);
            return taken!;
        }
    }

    [Fact]
    public void A_name_stays_over_its_hero_as_the_right_cameras_see_both()
    {
        // Layers are bits in a camera's mask: 1 << 3 = 8 films the hero and 1 << 5 = 32 the name.
        const int World = 3, Interface = 5;
        var ui = Put(1 << Interface);
        (ui.Orthographic, canvas.Object.Get<Canvas>()!.Mode, canvas.Object.Get<Canvas>()!.Camera) = (true, CanvasMode.Camera, ui);
        var eye = Put(1 << World);
        eye.Transform.Position = new Vector3(0, 3, -10);
        // Neither one that films everything nor one with a picture of its own.
        Put(-1);
        // This mask is 8 | 32 = 40, so the camera sees both layers, but it draws into its own
        // texture and must not be chosen.
        Put(1 << World | 1 << Interface).Target = new RenderTexture(10, 10);
        var hero = new SceneObject("hero") { Layer = World };
        var name = Panel.Put<UIFollow>(canvas, 0, 0, 100, 40);
        name.Object.Layer = Interface;
        Runner.Ticks(2);
        name.target = hero.Transform;
        Runner.Ticks(2);
        // A target given to a follower that is already enabled does not place it yet; it is
        // switched off and on below to make it start.
        Assert.NotEqual(PlaceOf(eye, hero), PlaceOf(ui, name.Object));

        name.Enabled = false;
        name.Enabled = true;
        for (var step = 0; step < 3; step++)
        {
            hero.Transform.Position += new Vector3(0.5f, 0.2f, 1);
            Runner.Tick();
            Assert.Equal(PlaceOf(eye, hero), PlaceOf(ui, name.Object));
        }

        // The hero now stands one unit behind the eye, where a projection can still give a point
        // on the screen; the name must be out of sight instead.
        hero.Transform.Position = eye.Transform.Position - Vector3.UnitZ;
        Runner.Tick();
        var (away, screen) = (ui.WorldToScreen(name.Transform.Position), new Rect(0, 0, Screen.Width, Screen.Height));
        Assert.False(screen.Contains(new Vector2(away.X, away.Y)));

        static Vector2 PlaceOf(Camera seenBy, SceneObject part)
        {
            var place = seenBy.WorldToScreen(part.Transform.Position);
            // Two cameras reach the same spot by different sums, so places are compared in whole
            // pixels.
            return Vector2.Round(new Vector2(place.X, place.Y));
        }

        static Camera Put(int mask)
        {
            var camera = new SceneObject("camera").Add<Camera>();
            camera.CullingMask = mask;
            return camera;
        }
    }

    [Fact]
    public void A_backdrop_keeps_its_picture_while_it_is_hidden()
    {
        var image = Panel.Put<RawImage>(canvas, 0, 0, 750, 1334);
        var backdrop = image.Object.Add<CloudBack>();
        backdrop.Show();
        var picture = image.Texture!;
        backdrop.Hide();
        // Hiding takes the texture off the image but does not destroy it: the next Show must bring
        // back the same object.
        Assert.Equal((false, null), (image.Object.ActiveSelf, image.Texture));
        backdrop.Show();
        Assert.Equal((true, picture, Screen.Width), (image.Object.ActiveSelf, image.Texture, picture.Width));
        (Screen.Width, Screen.Height) = (1600, 900);
        Runner.Tick();
        // The picture is resized in place, so the reference taken at the start stays valid.
        Assert.Equal((1600, 900), (picture.Width, picture.Height));
        Life.Destroy(image.Object);
        Runner.Tick();
        Assert.False(picture.Alive());
    }
}
