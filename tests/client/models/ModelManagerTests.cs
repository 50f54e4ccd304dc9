/*
 * Asks ModelManager for roles, weapons, effects and shadows out of packages in a temporary store,
 * and checks who gets an answer, where things hang, and in what state a used model returns.
 * Loading goes on in the background, so a test asks and then waits: Load waits for its own answer,
 * Settle for the answers to earlier requests. The manager is one shared instance. Dispose
 * therefore removes the listeners and the pooled models before the store goes, or they would reach
 * into the next test.
 */
using System.Numerics;
using Client.Tests.res;
using Engine;
using Teskor;
using zub;
using zub.game.service.ModelRes;
using zub.util;

namespace Client.Tests.models;

/// <summary>Models out of real packages, on a role with a skeleton: "H_weapon01" and "H_weapon02" in its hands.</summary>
[Collection("engine")]
public sealed class ModelManagerTests : IDisposable
{
    /// <summary>
    /// Two packages hold a model named "sword", in different folders, so a bare name has to be
    /// completed with a folder.
    /// </summary>
    private readonly Store store = new(
        ("role/crab.qpk", [], Role),
        ("role/gone.qpk", [], () => Plain("gone")),
        ("weapon/sword.qpk", [], () => Plain("sword")),
        ("weapon/shield.qpk", [], () => Plain("shield")),
        ("magic/sword.qpk", [], () => Plain("sword")),
        ("fx/ef_mod_heroshadow.qpk", [], () => Plain("EF_mod_heroshadow")),
        ("fx/glow.qpk", [], () => Plain("glow")));

    private readonly ModelManager models = ModelManager.GetInst();

    /// <summary>Frames are much quicker here than in the game; nothing must be let go while a test waits.</summary>
    public ModelManagerTests() => models.setCanGcState(false);

    public void Dispose()
    {
        Messenger.Cleanup();
        models.ClearPoolModel();
        store.Dispose();
    }

    [Fact]
    public void Requests_for_one_role_share_a_load_and_each_gets_its_own_model()
    {
        var answers = new List<(SceneObject Model, int Number)>();
        // The capital letter must still lead to role/crab. Each request has its own layer and its
        // own number in param, to show that neither gets mixed up in the shared load.
        for (var i = 0; i < 3; i++) models.LoadRole("Crab", i + 4, (model, param) => answers.Add(((SceneObject)model!, (int)param[0]!)), null, [i]);
        Assert.Empty(answers);

        Store.Until(() => answers.Count > 0);
        Assert.Equal([0, 1, 2], answers.Select(answer => answer.Number));
        // Read from a child, because the layer has to go down the whole model and not stop at its
        // root.
        Assert.Equal([4, 5, 6], answers.Select(answer => answer.Model.Transform.Child(0).Object.Layer));
        Assert.Equal(3, answers.Select(answer => answer.Model).Distinct().Count());
    }

    [Fact]
    public void Every_request_for_a_missing_role_hears_of_it_and_a_later_one_tries_again()
    {
        var file = Folders.Data + "/" + store.Loader.resLoader.EntryOf("role/gone.qpk")!.GetFileName();
        // The package stays listed while its file is missing. "unlisted" below is the other case,
        // a name without an entry; both must answer with null.
        File.Move(file, file + ".away");
        var answers = new List<EngineObject?>();
        for (var i = 0; i < 2; i++) models.LoadRole("gone", 0, (model, _) => answers.Add(model), null, []);
        models.LoadRole("unlisted", 0, (model, _) => answers.Add(model), null, []);
        Store.Until(() => answers.Count == 3);
        Assert.Equal([null, null, null], answers);

        File.Move(file + ".away", file);
        // The failure must not be remembered: with the file back in place the same name loads.
        Assert.NotNull(Load("gone"));
    }

    /// <summary>
    /// A bar separates the two hands, and an empty or missing part leaves its hand empty. Spaces
    /// and capitals don't matter, a third part is dropped, and a folder may stand before the name
    /// with a slash or a semicolon.
    /// </summary>
    [Theory]
    [InlineData("sword|shield", "sword shield")]
    [InlineData(" Sword ", "sword -")]
    [InlineData("|shield|sword", "- shield")]
    [InlineData("magic;sword", "sword -")]
    [InlineData("weapon/shield|unlisted", "shield -")]
    [InlineData("", "- -")]
    public void Weapons_hang_in_the_hands(string weapons, string inHands)
    {
        var crab = Load("crab");
        models.LoadWeapon(crab.Transform, weapons);
        Settle();
        Assert.Equal(inHands, InHands(crab));
    }

    [Fact]
    public void A_model_that_was_given_back_comes_out_clean()
    {
        var crab = Load("crab");
        models.LoadWeapon(crab.Transform, "sword|shield");
        models.LoadShadow(crab.Transform);
        models.LoadEffect(crab.Transform, "H_weapon02", "fx/glow", "glow", null);
        Settle();
        // The skeleton, the pifeng and the shadow. The glow hangs on a bone and doesn't count
        // here.
        Assert.Equal(3, crab.Transform.ChildCount);
        LuaUtil.HideModelShadow(crab);
        GameObjectUtil.ChangeObjSorting(crab, 2001, 1);
        GameObjectUtil.ChangeObjLayer(crab.Transform, 5);

        GameObjectUtil.DisposeGameObject(crab);
        // The same object has to come back, otherwise the checks below would look at a fresh copy
        // and prove nothing.
        Assert.Same(crab, Load("crab"));
        Assert.Equal("- -", InHands(crab));
        Assert.Equal(2, crab.Transform.ChildCount);
        Assert.Equal(Vector3.Zero, crab.Transform.Position);
        var drawn = crab.Get<SpriteRenderer>()!;
        // 3 is the order that Role gives the renderer; the others are the values from before the
        // changes above.
        Assert.Equal((3, 0, null, 0), (drawn.SortingOrder, drawn.SortingLayer, drawn.Queue, crab.Transform.Child(0).Object.Layer));
        Assert.False(drawn.Values.Values.TryGet(Shader.PropertyId("_ProjVec"), out _));
    }

    /// <summary>The weapon was meant for whoever had the model before.</summary>
    [Fact]
    public void A_weapon_that_arrives_after_its_model_was_given_back_hangs_on_nobody()
    {
        var crab = Load("crab");
        models.LoadWeapon(crab.Transform, "sword");
        // The weapon is still on its way. Since the next user gets the very same object, comparing
        // objects is not enough to tell that the request has lapsed.
        GameObjectUtil.DisposeGameObject(crab);
        Assert.Same(crab, Load("crab"));
        Settle();
        Assert.Equal("- -", InHands(crab));
    }

    [Fact]
    public void An_effect_without_its_bone_stands_beside_the_model()
    {
        var (stage, crab, effects) = (new SceneObject("stage"), Load("crab"), new List<SceneObject?>());
        // The stage is where an effect ends up when its bone is not found, so the model needs a
        // parent here.
        crab.Transform.SetParent(stage.Transform);
        crab.Transform.LocalScale = new Vector3(2);
        // An empty name and "ROOT" mean the model itself, a known bone is found below it, and
        // "tail" doesn't exist.
        foreach (var bone in (string[])["", "ROOT", "H_weapon01", "tail"]) models.LoadEffect(crab.Transform, bone, "fx/glow", "glow", effects.Add);
        Settle();
        Assert.Equal(["crab(Clone)", "crab(Clone)", "H_weapon01", "stage"], effects.Select(effect => effect!.Transform.Parent!.Name));
        // Beside the model the effect doesn't inherit its scale, so it has to be given the same
        // one.
        Assert.Equal(new Vector3(2), effects[3]!.Transform.LocalScale);
    }

    [Fact]
    public void The_battle_may_begin_when_the_first_of_its_models_is_here()
    {
        var told = new List<string>();
        Messenger.AddListener(ModelManager.PRELOAD_SUCCESS, () => told.Add("models"));
        Messenger.AddListener(ModelManager.PRELOAD_AUDIO_SUCCESS, () => told.Add("sounds"));
        // One message for the whole list, not one for each package, and the unlisted one doesn't
        // hold it back.
        models.PreloadRes("role/crab,weapon/sword,role/unlisted");
        Assert.Empty(told);
        Settle();
        Assert.Equal(["models"], told);

        // Both packages are here already, so the message comes within the call, as it does for an
        // empty list. There is no wait before the check.
        models.PreloadRes("role/crab,weapon/sword");
        models.PreloadRes("");
        models.PreloadAudio("");
        Assert.Equal(["models", "models", "models", "sounds"], told);
    }

    [Fact]
    public void A_role_that_was_loaded_ahead_answers_at_once()
    {
        var ends = 0;
        // Neither the repeated name nor the unlisted one may keep the end from being told, and it
        // is told once: the total of 3 below leaves one for each call.
        models.PreLoadModel(["crab", "crab", "unlisted"], () => ends++);
        Store.Until(() => ends > 0);
        SceneObject? crab = null;
        models.LoadRole("crab", -1, (model, _) => crab = model as SceneObject, null, []);
        // No wait since the request, so the answer must have come from within LoadRole.
        Assert.NotNull(crab);
        models.PreLoadModel(["crab"], () => ends++);
        models.PreLoadModel([], () => ends++);
        Assert.Equal(3, ends);
    }

    [Fact]
    public void Who_waits_for_a_model_is_forgotten_with_all_models()
    {
        var answers = 0;
        models.LoadRole("crab", 0, (_, _) => answers++, null, []);
        // The load is still under way. Settle asks for the same package again, so an answer that
        // was still due would have arrived by the time of the check.
        models.ClearPoolModel();
        Settle();
        Assert.Equal(0, answers);
    }

    [Fact]
    public void Scripts_load_models_with_their_weapons()
    {
        using var state = new LuaState(new LuaReader());
        state.Register();
        state.Start();
        state.DoString("""
            local models = zub.game.service.ModelRes.ModelManager.GetInst()
            models:LoadRoleAndWeapon('crab', 5, 'sword', function(model, param) got = model.Name .. param[0] end, nil, {'!'})
            models:LoadModel('role/crab.qpk', 5, function(model) again = model.Layer end, {})
            models:LoadEffect(Engine.SceneObject.New('target').Transform, '', 'fx/glow', 'glow', function(effect) glow = effect.Name end)
            """);
        Settle();
        // The scripts' functions leave their results in globals. Layer 5 comes back as a double,
        // as a Lua number does.
        Assert.Equal(["crab(Clone)!", 5.0, "glow(Clone)"], state.DoString("return got, again, glow"));
    }

    private static AssetEntry Plain(string name) => AssetEntry.Template(new SceneObject(name));

    /// <summary>
    /// The hands lie two levels below the root, so finding a bone takes a search through the tree.
    /// InHands relies on the path skeleton/arms and on the order of the two bones.
    /// </summary>
    private static AssetEntry Role()
    {
        var role = new SceneObject("crab");
        var skeleton = new SceneObject("skeleton", role.Transform);
        var arms = new SceneObject("arms", skeleton.Transform);
        foreach (var bone in (string[])["H_weapon01", "H_weapon02"]) _ = new SceneObject(bone, arms.Transform);
        _ = new SceneObject("pifeng", role.Transform);
        role.Add<SpriteRenderer>().SortingOrder = 3;
        return AssetEntry.Template(role);
    }

    private static string InHands(SceneObject role)
    {
        var arms = role.Transform.Find("skeleton/arms")!;
        // Gives the name of the first thing in each hand without the ending that copies get, or
        // "-" for an empty hand.
        return string.Join(' ', Enumerable.Range(0, 2).Select(i => arms.Child(i).ChildCount == 0 ? "-" : arms.Child(i).Child(0).Name.Replace("(Clone)", "")));
    }

    private SceneObject Load(string role) => Load("role/" + role, role)!;

    private SceneObject? Load(string package, string name)
    {
        var answers = new List<EngineObject?>();
        // With -1 the model keeps the layer of its template.
        models.LoadModel(package, name, -1, (model, _) => answers.Add(model), null, []);
        Store.Until(() => answers.Count > 0);
        return answers[0] as SceneObject;
    }

    /// <summary>Waits for all that was asked for before: requests for one package are answered in their order.</summary>
    private void Settle()
    {
        // A test that asks for a further package must add it here, or Settle may return before
        // that answer. The unlisted names are in it for the requests that fail.
        foreach (var package in (string[])["role/crab", "role/unlisted", "weapon/sword", "weapon/shield", "weapon/unlisted", "magic/sword", "fx/ef_mod_heroshadow", "fx/glow"])
        {
            // The model goes straight back to its pool, so waiting leaves nothing in use. For an
            // unlisted package null is passed on.
            GameObjectUtil.DisposeGameObject(Load(package, package.Split('/')[1]));
        }
    }
}
