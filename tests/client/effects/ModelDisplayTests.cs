/*
 * Checks components that change how a model, a fish, a background or an animator looks. The
 * constructor gives the model a body with its own material, whose colour the fade tests read after
 * ticking the runner in steps of 0.1 s. Fades are started from C# through tasks or from Lua with a
 * callback, and both ways must report their end. Dispose clears the listeners, which the static
 * Messenger would otherwise carry into later tests.
 */
using System.Numerics;
using Engine;
using Gallery;
using zub;
using zub.evt;

namespace Client.Tests.effects;

/// <summary>Small parts that change how models are shown.</summary>
[Collection("engine")]
public sealed class ModelDisplayTests : IDisposable
{
    /// <summary>
    /// Field initialisers run in the order written, so this has to stay above the model, which is
    /// created in the engine.
    /// </summary>
    private readonly Headless engine = new();
    private readonly SceneObject model = new("model");
    private readonly Material body;

    public ModelDisplayTests()
    {
        var renderer = new SceneObject("body", model.Transform).Add<MeshRenderer>();
        // An alpha of 0.8 rather than 1 lets a test tell the restored colour from one that is
        // merely opaque.
        renderer.Shared = new Material(Shader.Find("Custom/role")!) { Color = new(1, 0.5f, 0, 0.8f) };
        body = renderer.Own!;
    }

    public void Dispose()
    {
        Messenger.Cleanup();
        engine.Dispose();
    }

    [Fact]
    public void A_model_fades_out_to_nothing_and_is_whole_again_in_its_pool()
    {
        var ends = 0;
        var end = model.FadeOutAsync(1);
        var fade = model.Get<ModelDisappear>()!;
        fade.OnComplete += () => ends++;
        // The fade starts from an alpha of 1 at once, not from the material's 0.8.
        Assert.Equal(1, body.Color.A);
        for (var i = 0; i < 5; i++) Runner.Tick(0.1f);
        Assert.InRange(body.Color.A, 0.5f, 0.7f);
        fade.Pause();
        // Three seconds would be more than enough to finish the fade if the pause did not hold.
        Runner.Tick(3);
        Assert.False(end.IsCompleted);
        fade.Resume();
        for (var i = 0; i < 10; i++) Runner.Tick(0.1f);
        Assert.Equal((0, 1, true), (body.Color.A, ends, end.IsCompletedSuccessfully));

        model.SendToAll("OnDespawn");
        Assert.Equal(new Color(1, 0.5f, 0, 0.8f), body.Color);
    }

    [Fact]
    public void Whoever_waits_for_a_fade_hears_of_its_end_whatever_ends_it()
    {
        // The second call replaces the first fade, whose task must end as a success and not as
        // cancelled, without a tick in between. Stop and the destruction of the model must do the
        // same for theirs.
        var (replaced, stopped) = (model.FadeInAsync(1), model.FadeInAsync(5));
        Assert.True(replaced.IsCompletedSuccessfully);
        Runner.Tick(0.1f);
        model.Get<ModelDisappear>()!.Stop();
        Assert.True(stopped.IsCompletedSuccessfully);
        var destroyed = model.FadeOutAsync(1);
        Life.DestroyNow(model);
        Assert.True(destroyed.IsCompletedSuccessfully);
    }

    [Fact]
    public void Scripts_fade_a_model_part_of_the_way()
    {
        var scripts = new SceneObject("scripts").Add<LuaManager>().luaState!;
        scripts.Set("model", model);
        // The callback counts its calls, so the 1 expected below shows that it ran exactly once in
        // the 1.5 s.
        scripts.DoString("fade = model:Add('zub.ModelDisappear') fade:DOAlpha(0.5, 1, function() ended = (ended or 0) + 1 end)");
        for (var i = 0; i < 15; i++) Runner.Tick(0.1f);
        Assert.Equal((0.5f, 1d), (body.Color.A, scripts.DoString("return ended")[0]));
        Assert.Equal(0.5, scripts.DoString("return fade.alpha")[0]);
    }

    [Fact]
    public void A_fish_shows_what_the_scripts_put_on_its_hook()
    {
        var fish = new SceneObject("fishing");
        GameContent.Load<SceneObject>("main/ui/fish", "fish").Copy().Transform.SetParent(fish.Transform, false);
        var told = new List<string>();
        Messenger.AddListener<string>(StoryEventType.FISH_EVENT, told.Add);
        Messenger.AddListener(StoryEventType.FISH_ANIM_END, () => told.Add("end"));
        // Scripts may prepare a screen before they show it.
        fish.SetActive(false);
        var player = fish.Add<OstrelPlayer>();
        // Played while the object is hidden; the request must be kept until it is shown, or
        // neither event would be heard.
        player.Play("bite", 2, 9, false, null);
        fish.SetActive(true);
        for (var i = 0; i < 5; i++) Runner.Tick(0.1f);
        Assert.Equal(["bite", "end"], told);

        var skeleton = fish.GetDown<SkeletonPlayer>()!;
        var tail = GameContent.Load<Sprite>("main/ui/fish", "fish_tail");
        // No attachment called "nothing" is checked afterwards; the call only has to return
        // without throwing.
        player.ChangeShin("lantern", "nothing", tail);
        player.curSkinName = "default";
        player.ChangeShin("lantern", "lantern", tail);
        Assert.Same(tail, skeleton.Skin.Find(skeleton.Slot("lantern"), "lantern")?.Sprite);
        player.ChangeSkin("default");
        Assert.NotSame(tail, skeleton.Skin.Find(skeleton.Slot("lantern"), "lantern")?.Sprite);
    }

    [Fact]
    public void A_background_slides_by_whole_pieces_and_clouds_lead_on_to_their_next_state()
    {
        var slide = model.Add<TransLateBackground>();
        model.Transform.LocalPosition = new Vector3(5, 7, 0);
        (slide.isMoveUp, slide.isMoveDown) = (true, true);
        for (var i = 0; i < 5; i++) Runner.Tick(0.1f);
        slide.isMoveUp = true;
        for (var i = 0; i < 15; i++) Runner.Tick(0.1f);
        // All requests together move the background by 920, from 7 to 927, and leave x and z as
        // they were.
        Assert.Equal(new Vector3(5, 927, 0), model.Transform.LocalPosition);

        var clouds = new SceneObject("clouds").Add<Animator>();
        // The behaviours are called directly, without a playing state, so the graph needs only the
        // parameter they set.
        clouds.Graph = new AnimatorGraph { Parameters = [new() { Name = "open", Kind = ParameterKind.Bool }] };
        new CloudBehaviour { action = "idle1" }.Exit(clouds, default, 0);
        Assert.True(clouds.Bool("open"));
        new OpenDoorBehaviour().Exit(clouds, default, 0);
        Assert.False(clouds.Bool("open"));
    }
}
