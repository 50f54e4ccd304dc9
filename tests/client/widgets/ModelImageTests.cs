/*
 * Covers ModelImage, which shows a live model in an interface picture: the model stands on a stage
 * under the root of ModelImageManager, where a camera films it for the texture of a RawImage. One
 * test goes through a dialog of the game; the others open the gallery page turning-models without
 * a window and wait with Store.Until for models to load. They compare stages, cameras and models
 * before and after an image changes or goes. The class has no Dispose, so the gallery tests close
 * the engine themselves, at the start and at the end.
 */
using System.Numerics;
using Client.Tests.play;
using Client.Tests.res;
using Engine;
using Gallery;
using zub.game.service.ModelRes;
using zub.ui.ext;

namespace Client.Tests.widgets;

/// <summary>Live models in pictures: on the page of a keeper, and side by side in the gallery.</summary>
[Collection("engine")]
public sealed class ModelImageTests
{
    [Fact]
    public void A_dialog_shows_its_model_and_gives_everything_back()
    {
        using var game = new Game();
        game.SignIn("ada");
        game.EnterIsland();
        game.Press("jaxo_mainui", "Foot/Keepers");
        // The second visit repeats the first, so a stage left over from it would show in the
        // count.
        for (var visit = 0; visit < 2; visit++)
        {
            game.Press("keeper_list", "Page/Cards/*");
            game.Until("model", () => SceneObject.FindFirst<ModelImage>()?.target != null);
            // Never seen without its weapon.
            Assert.Equal(1, ModelManager.findGuadian(SceneObject.FindFirst<ModelImage>()!.target!.Transform, Bones.Weapons[0])!.ChildCount);
            Assert.Equal(1, ModelImageManager.instance.root.ChildCount);
            var shown = SceneObject.FindFirst<ModelImage>()!;
            shown.Show("role/dark_01");
            game.Until("other model", () => shown.target?.Name.StartsWith("dark_01") == true);
            // Show puts the new model in place of the old one, so the list is back at one entry.
            Assert.Single(shown.modelList);
            shown.ConstructLive2D("role/dark_02", default, Vector3.One, Quaternion.Identity);
            game.Until("flat model", () => shown.target?.Name.StartsWith("dark_02") == true);
            Assert.Equal((1, true), (shown.target!.Transform.Parent!.ChildCount, ModelImageManager.instance.root.Object.GetDown<Camera>()!.Orthographic));

            game.Press("keeper_page", "Back");
            // Leaving may destroy the page or merely switch it off; either counts as its end.
            game.Until("end of the page", () => !shown.Alive() || !shown.IsActive());
        }
        game.Press("keeper_list", "Back");
        game.Until("end of the stages", () => ModelImageManager.instance.root.ChildCount == 0);
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// Camera, field of view, position and scale are set before the first wait for the model, and
    /// must be found on the model and its camera once it has come.
    /// </summary>
    [Fact]
    public void Calls_before_there_is_a_stage_wait_in_line_and_a_drag_turns_only_the_own_model()
    {
        Runner.Close();
        Catalogue.Open("turning-models", RunMode.NoWindow);
        Store.Until(() => SceneObject.FindFirst<ModelImage>() != null);
        var image = Panel.Put<RawImage>(SceneObject.Find("canvas")!.Transform, 0, 0, 100, 100).Object.Add<ModelImage>();
        image.SetCamera(Vector3.UnitY, Quaternion.Identity);
        image.ShowRole("role/keeper_01", default, Vector3.One, Quaternion.Identity, false, true, null);
        image.SetCameraFieldofView("20");
        (image.pos, image.scale) = (Vector3.UnitX, new Vector3(2));
        Store.Until(() => image.target != null);
        var model = image.target!;
        Assert.Equal((Vector3.UnitX, new Vector3(2)), (model.Transform.LocalPosition, model.Transform.LocalScale));
        var camera = model.GetUp<ModelRoot>()!.camera!;
        Assert.Equal((Vector3.UnitY, 20), (camera.Transform.LocalPosition, camera.FieldOfView));

        var spin = image.Object.Get<zub.util.ModelSpin>()!;
        var drag = new PointerEvent(null) { Delta = new Vector2(90, 0) };
        spin.OnDrag(drag);
        Assert.NotEqual(Quaternion.Identity, model.Transform.LocalRotation);
        // The image gives up its model, but the old object can still be read. If the next drag
        // turned it, the spin would still have hold of it.
        image.OnDestroyAllModel();
        var left = model.Transform.LocalRotation;
        spin.OnDrag(drag);
        Assert.Equal(left, model.Transform.LocalRotation);

        var empty = Panel.Put<RawImage>(SceneObject.Find("canvas")!.Transform, 0, 0, 100, 100).Object.Add<ModelImage>();
        // Asked for and given up at once. The later request on the other image serves as the
        // clock: when that has its model, this one would have had time to get its own.
        empty.ShowModelByReuse("role/dark_01", true);
        empty.OnDestroyAllModel();
        // Show has to switch the spin on again.
        spin.Enabled = false;
        image.Show("role/dark_01");
        Store.Until(() => image.target != null);
        Assert.Equal((null, true), (empty.target, spin.Enabled));
        Runner.Close();
    }

    /// <summary>
    /// What the script sets in onload counts for the model that has just come, so the camera goes
    /// to (0, 1, -2). Which models go is also left to the script, which can shorten modelList
    /// before it calls OnDestroyAllModel.
    /// </summary>
    [Fact]
    public void A_script_that_hears_of_a_model_decides_on_the_camera_and_on_the_models_that_go()
    {
        Runner.Close();
        Catalogue.Open("turning-models", RunMode.NoWindow);
        Store.Until(() => SceneObject.FindFirst<ModelImage>()?.target != null);
        using var scripts = new LuaState(new LuaReader());
        scripts.Register();
        scripts.Start();
        var image = Panel.Put<RawImage>(SceneObject.Find("canvas")!.Transform, 0, 0, 100, 100).Object.Add<ModelImage>();
        scripts.Set("image", image);
        scripts.DoString("""
            image.onload = function()
                image.moveTime = 0.1
                image.cameraTargetPos = Vector3.New(0, 1, -2)
            end
            image:ShowModelByReuse('role/keeper_01', true)
            """);
        Store.Until(() => image.target != null);
        var camera = image.target!.GetUp<ModelRoot>()!.camera!.Transform;
        Runner.Ticks(30);
        Assert.Equal(new Vector3(0, 1, -2), camera.LocalPosition);

        scripts.DoString("image:Show('role/keeper_02')");
        // The earlier model stays beside the new one here, while in the dialog test Show leaves a
        // single one.
        Store.Until(() => image.modelList.Count == 2);
        var kept = image.target!;
        // The list read here is the C# one, which starts at 0. OnDestroyAllModel ends what is
        // listed, so the second model, now off the list, stays alive though the image lets go of
        // it.
        scripts.DoString("""
            image.modelList = { image.modelList[0] }
            image:OnDestroyAllModel()
            """);
        Assert.Equal((0, null, true), (image.modelList.Count, image.target, kept.ActiveInTree));

        // Who takes the model away at once wants no move for it.
        scripts.DoString("""
            image:RecoverCamarePos()
            image.onload = function() heard = true  image:OnDestroyAllModel() end
            image:Show('role/keeper_03')
            """);
        Store.Until(() => scripts.DoString("return heard")[0] != null);
        Runner.Ticks(30);
        // The earlier callback had set a move to (0, 1, -2). Had it begun again for this model,
        // the camera would have left zero within the 30 frames.
        Assert.Equal(Vector3.Zero, camera.LocalPosition);
        Runner.Close();
    }

    /// <summary>
    /// Switching the whole object off and on must not undo SetActive(false) on the image: its
    /// picture is seen again when the image itself is switched on.
    /// </summary>
    [Fact]
    public void An_image_without_its_stage_is_empty()
    {
        Runner.Close();
        Catalogue.Open("turning-models", RunMode.NoWindow);
        var image = SceneObject.Find("canvas")!.GetDown<ModelImage>()!;
        Store.Until(() => image.target != null);
        foreach (var isSeen in (bool[])[false, true])
        {
            image.SetActive(isSeen);
            image.Object.SetActive(false);
            image.Object.SetActive(true);
            Assert.Equal(isSeen, image.Object.Get<RawImage>()!.IsActive());
        }
        Runner.Close();
    }

    /// <summary>
    /// Camera and model stand on the stage and not under the image, so switching off the image's
    /// object does not reach them by itself. The camera has to be stopped on purpose, while the
    /// model keeps its animation state.
    /// </summary>
    [Fact]
    public void Behind_another_dialog_nothing_is_filmed_but_the_model_goes_on()
    {
        Runner.Close();
        Catalogue.Open("turning-models", RunMode.NoWindow);
        var image = SceneObject.Find("canvas")!.GetDown<ModelImage>()!;
        Store.Until(() => image.target != null);
        image.ShowRole("role/keeper_06", default, Vector3.One, Quaternion.Identity, false, false, "win");
        Store.Until(() => image.target != null);
        var (camera, motion) = (image.target!.GetUp<ModelRoot>()!.camera!, image.target!.Get<Animator>()!);
        var state = motion.State(0).ShortHash;
        foreach (var isSeen in (bool[])[false, true])
        {
            image.Object.SetActive(isSeen);
            Runner.Tick();
            Assert.Equal((isSeen, state), (camera.IsActive(), motion.State(0).ShortHash));
        }
        Runner.Close();
    }

    /// <summary>As on a page of a dialog that the player never turned to.</summary>
    [Fact]
    public void An_image_that_nobody_ever_saw_gives_its_stage_back()
    {
        Runner.Close();
        Catalogue.Open("turning-models", RunMode.NoWindow);
        Store.Until(() => SceneObject.FindFirst<ModelImage>()?.target != null);
        var stages = ModelImageManager.instance.root;
        Store.Until(() => stages.ChildCount == 3);
        var page = Panel.Put<RawImage>(SceneObject.Find("canvas")!.Transform, 0, 0, 100, 100).Object;
        // Switched off before the component is added, so the component is never enabled. Its
        // stage, the fourth beside the three of the page, must be given back all the same.
        page.SetActive(false);
        page.Add<ModelImage>().Show("role/keeper_01");
        Store.Until(() => stages.ChildCount == 4);
        Life.Destroy(page);
        Runner.Ticks(3);
        Assert.Equal(3, stages.ChildCount);
        Runner.Close();
    }

    /// <summary>
    /// Even visits destroy an image that has its model, odd ones an image whose two requests may
    /// still be loading. After one frame its stage and texture must be gone, and in the end the
    /// three images of the page must hold the same models as before.
    /// </summary>
    [Fact]
    public void Images_that_come_and_go_in_one_frame_leave_the_others_and_nothing_else()
    {
        Runner.Close();
        Catalogue.Open("turning-models", RunMode.NoWindow);
        var images = new List<ModelImage>();
        Store.Until(() =>
        {
            // The canvas may not be there yet in the first frames.
            SceneObject.Find("canvas")?.GetAllDown(images);
            return images.Count(static image => image.target != null) == 3;
        });
        var models = images.ConvertAll(static image => image.target);
        var canvas = SceneObject.Find("canvas")!.Transform;
        var stages = ModelImageManager.instance.root;
        for (var visit = 0; visit < 50; visit++)
        {
            var image = Panel.Put<RawImage>(canvas, 0, 0, 100, 100).Object.Add<ModelImage>();
            image.Show("role/keeper_01");
            image.Show("role/keeper_02");
            if (visit % 2 == 0) Store.Until(() => image.target != null);
            // Fetched before the image is destroyed, as it can't be asked for its texture
            // afterwards.
            var film = image.Object.Get<RawImage>()!.Texture;
            Life.Destroy(image.Object);
            Runner.Tick();
            Assert.Equal((3, false), (stages.ChildCount, film.Alive()));
        }
        Assert.Equal(models, images.ConvertAll(static image => image.target));

        // A restart ends the stages before the dialogs.
        var films = images.ConvertAll(static image => image.Object.Get<RawImage>()!.Texture);
        zub.util.SceneUtil.ClearNoDestroy();
        Runner.Tick();
        Assert.DoesNotContain(films, static film => film.Alive());
        Runner.Close();
    }
}
