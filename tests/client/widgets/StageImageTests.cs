/*
 * Checks which role a StageImage shows and when it gives its stage back, and how a LightBehaviour
 * follows a finger. The store answers for one stage with a camera and for two roles. ShowRole only
 * asks for a role, so the tests pump frames with Store.Until until target is set. All images lie
 * on one canvas, while their stages hang under a common root. The model pool outlives a single
 * test and is emptied before the store goes.
 */
using System.Numerics;
using Client.Tests.res;
using Engine;
using Gallery;
using zub.game.service.ModelRes;
using zub.ui.ext;

namespace Client.Tests.widgets;

/// <summary>Roles on small stages of their own, whose camera looks 30 degrees aside.</summary>
[Collection("engine")]
public sealed class StageImageTests : IDisposable
{
    private readonly Store store = new(
        ("ui/worldstage_ui.qpk", [], Stage),
        ("role/crab.qpk", [], () => Role("crab")),
        ("role/eel.qpk", [], () => Role("eel")));

    private readonly Transform canvas = Panel.Open().Transform;

    public StageImageTests() => ModelManager.GetInst().setCanGcState(false);

    public void Dispose()
    {
        ModelManager.GetInst().ClearPoolModel();
        store.Dispose();
    }

    [Fact]
    public void A_role_looks_into_the_camera_until_another_one_comes()
    {
        var image = Put();
        var picture = image.Object.Get<RawImage>()!;
        // Both roles are asked for before either has come, so the later request must win, and the
        // picture stays off until then.
        Show(image, "role/eel");
        Show(image, "role/crab");
        Assert.False(picture.Enabled);
        Store.Until(() => image.target != null);
        var crab = image.target!;
        // The eye of the stage is turned by 30 degrees, so a role that faces it stands at 30 + 180
        // = 210. The rotation that Show passes is the identity and adds nothing.
        Assert.Equal((1, "crab(Clone)", 210), (Stages, crab.Name, MathF.Round(crab.Transform.LocalEuler.Y)));
        Assert.True(picture.Enabled && picture.Texture == image.camera!.Target && picture.Texture!.Width == 200);

        Assert.Equal(1000.01f, Floor(crab));
        Show(image, "role/crab");
        // Neither the same role again nor an empty name may replace the model. The ticks give a
        // wrong replacement time to appear.
        Show(image, "");
        Runner.Ticks(3);
        Assert.Same(crab, image.target);

        Show(image, "role/eel");
        Store.Until(() => image.target?.Name == "eel(Clone)");
    }

    [Fact]
    public void Every_image_has_its_own_stage_and_gives_it_back()
    {
        var given = Put();
        Show(given, "role/crab");
        // Destroyed before its role has come: below, its target must still be null and its stage
        // must not be counted.
        given.Destroy();
        StageImage[] images = [Put(), Put()];
        // Destroy leaves an image usable, so the same two are shown again on later visits. The
        // last visit destroys the object of one instead, which must free the stage and its film
        // too.
        for (var visit = 0; visit < 3; visit++)
        {
            foreach (var image in images) Show(image, "role/crab");
            Store.Until(() => images.All(image => image.target != null));
            Assert.Equal((2, null), (Stages, given.target));
            Assert.True(Vector3.Distance(images[0].target!.Transform.Position, images[1].target!.Transform.Position) > 100);
            images[0].Object.SetActive(false);
            Assert.Equal((false, true), (images[0].camera!.IsActive(), images[1].camera!.IsActive()));
            images[0].Object.SetActive(true);

            var film = images[1].camera!.Target;
            images[0].Destroy();
            if (visit < 2) images[1].Destroy();
            else Life.Destroy(images[1].Object);
            Runner.Tick();
            Assert.Equal((0, false), (Stages, film.Alive()));
        }
    }

    [Fact]
    public void A_light_swings_with_a_drag_and_back_again()
    {
        var light = new SceneObject("light").Add<LightBehaviour>();
        (light.directionOff, light.Transform.LocalEuler) = (new Vector3(0, 80, 0), new Vector3(0, 20, 0));
        Pointer(0, 100);
        Pointer(2, 350);
        // 250 pixels turn the light by 40 degrees, from 20 to 60, thus 0.16 degrees a pixel. The
        // 600 pixels of the next move would make 96, but directionOff ends the swing at 80, hence
        // 100.
        Assert.Equal(60, Turn());
        Pointer(2, 700);
        Assert.Equal(100, Turn());
        Pointer(1, 700);
        Runner.Tick();
        Assert.Equal(76, Turn());

        // Caught on its way, it goes on from where it is.
        Pointer(0, 300);
        Assert.Equal(76, Turn());
        Pointer(2, 250);
        Assert.Equal(68, Turn());
        Pointer(1, 250);
        Runner.Ticks(30);
        Assert.Equal(20, light.Transform.LocalEuler.Y, 0.001f);

        float Turn() => MathF.Round(light.Transform.LocalEuler.Y);
    }

    private static int Stages => SceneObject.Find("/nodestroy/StageRoot")!.Transform.ChildCount;

    /// <summary>
    /// Action 0 puts the finger down, 2 moves it and 1 lifts it. Each event gets a tick of its own,
    /// so that no two fall into one frame.
    /// </summary>
    private static void Pointer(int action, float x)
    {
        Injector.Touch(action, x, 600);
        Runner.Tick();
    }

    private static AssetEntry Stage()
    {
        var stage = new SceneObject("WorldStage_ui");
        var eye = new SceneObject("eye", stage.Transform);
        eye.Transform.LocalEuler = new Vector3(0, 30, 0);
        eye.Add<Camera>();
        new SceneObject("light", eye.Transform).Transform.LocalEuler = new Vector3(50, 0, 0);
        return AssetEntry.Template(stage);
    }

    private static AssetEntry Role(string name)
    {
        var role = new SceneObject(name);
        role.Add<SpriteRenderer>();
        return AssetEntry.Template(role);
    }

    /// <summary>The height on which its shadow falls.</summary>
    private static float? Floor(SceneObject role)
    {
        var values = new PropertyBlock();
        role.Get<SpriteRenderer>()!.GetBlock(values);
        // Null when the block lacks the property, so a shadow height that was not set fails the
        // comparison.
        return values.Values.TryGet(Shader.PropertyId("_ProjOffset"), out var height) ? height.Vector.X : null;
    }

    private static void Show(StageImage image, string role) => image.ShowRole(role, Vector3.One, Vector3.One, Quaternion.Identity, true);

    private StageImage Put() => Panel.Put<RawImage>(canvas, 0, 0, 200, 300).Object.Add<StageImage>();
}
