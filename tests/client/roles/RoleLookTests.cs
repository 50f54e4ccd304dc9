/*
 * Checks the looks that are laid over a unit's model, such as ice, glow, gold, grey and fading,
 * and above all how they end. Tests get a unit and its renderer from Put, switch looks on and off,
 * and compare the shared material by reference or read shader properties through Value. Materials
 * come from the store some time after they are asked for, so tests wait with Store.Until before
 * they judge. Pass runs the engine for fades, which also need the static FightCamera; Dispose
 * clears that for the next test.
 */
using System.Numerics;
using Client.Tests.config;
using Client.Tests.res;
using Engine;
using Gallery.Roles;
using zub;
using zub.config;

namespace Client.Tests.roles;

[Collection("engine")]
public sealed class RoleLookTests : IDisposable
{
    /// <summary>
    /// Ways to start a look, by the name under which the test case is listed. A new entry becomes a
    /// new case through Looks, but it must change the shared material, _BaseColor or _RimLight, or
    /// the test's wait will not see it.
    /// </summary>
    private static readonly Dictionary<string, Action<Role>> looks = new()
    {
        ["ice"] = unit => unit.UpdateMatrialForPetrifaction(true),
        ["glow"] = unit => unit.UpdateMatrialForInvincibilityBuff(true),
        ["burning"] = unit => unit.ctrl!.StartBurnEffect(0.2f),
        ["darkness"] = unit => unit.SetRoleGray(true, 0),
        ["a hit"] = unit => unit.ctrl!.ShowHit("", default, 0),
        ["a flash"] = unit => unit.ctrl!.NeedRender().PlayHurt(1),
    };

    private readonly Store store = new(("materials/role_binfeng.qpk", [], Ice), ("material/gold/body.qpk", [], Gold));

    public static TheoryData<string> Looks => [.. looks.Keys];

    public void Dispose()
    {
        // The camera is static and would outlive the test, so that a later fade would no longer
        // wait for one.
        CameraManager.FightCamera = null;
        store.Dispose();
    }

    /// <summary>A model goes back to its pool in the middle of a look, and the next unit gets it.</summary>
    [Theory]
    [MemberData(nameof(Looks))]
    public void Nothing_of_a_look_stays_on_a_model_that_goes_back(string look)
    {
        var (unit, skin) = Put();
        // The shader is kept beside the material, because a look could also change the shader
        // inside the same material object, which comparing references would miss.
        var (own, shader) = (skin.Shared, skin.Shared!.Shader);
        looks[look](unit);
        Store.Until(() => skin.Shared != own || Value(skin, "_BaseColor") != default || Value(skin, "_RimLight") != default);

        unit.ctrl!.LeaveModel();
        Assert.Equal((own, shader), (skin.Shared, skin.Shared!.Shader));
        Assert.Equal((default, default), (Value(skin, "_BaseColor"), Value(skin, "_RimLight")));
    }

    [Fact]
    public void Ice_that_comes_when_its_buff_is_over_stays_off()
    {
        var (unit, skin) = Put();
        var own = skin.Shared;
        unit.UpdateMatrialForPetrifaction(true);
        // Switched off again before the material can be used. The 40 ticks then give a late
        // arrival time to do harm.
        unit.UpdateMatrialForPetrifaction(false);
        Runner.Ticks(40);
        Assert.Same(own, skin.Shared);
        unit.UpdateMatrialForPetrifaction(true);
        Store.Until(() => skin.Shared != own);
        // The material must come back even while the model is inactive.
        unit.body!.Object.SetActive(false);
        unit.UpdateMatrialForPetrifaction(false);
        Assert.Same(own, skin.Shared);
    }

    [Fact]
    public void A_cold_unit_is_still_blue_when_its_ice_has_gone()
    {
        var (unit, skin) = Put();
        unit.ctrl!.NeedRender().SetColor(Color.Black);
        unit.UpdateMatrialForPetrifaction(true);
        Store.Until(() => skin.Shared!.Name == "role_binfeng");
        // The tint is not carried over to the ice, but it has to be remembered: once the ice is
        // gone, black is back without another SetColor.
        Assert.NotEqual(Color.Black, skin.Own!.ColorOf(Shader.PropertyId("_MainColor")));
        unit.UpdateMatrialForPetrifaction(false);
        Assert.Equal(Color.Black, skin.Own!.ColorOf(Shader.PropertyId("_MainColor")));
    }

    [Fact]
    public void Ice_leaves_the_other_look_of_a_hero()
    {
        // The value 'gold' is also the folder in the store from which the material is loaded.
        using var tables = new SampleDatabase("insert into HeroConfig(id, changebody) values(1, 'gold')");
        ConfigAsset.Instance.Open(tables.Path);
        var (unit, skin) = Put();
        unit.cfg = ConfigAsset.Instance.GetById<HeroConfig>(1);
        var own = skin.Shared;
        unit.UpdateMaterialForChangeBody(true);
        Store.Until(() => skin.Shared != own);
        var gold = skin.Shared;
        // Ice lies over gold, and its end uncovers gold again. In the second round gold ends
        // underneath: the ice must stay, and its end must then lead to the model's own material,
        // not to the gold remembered earlier.
        unit.UpdateMatrialForPetrifaction(true);
        Store.Until(() => skin.Shared != gold);
        unit.UpdateMatrialForPetrifaction(false);
        Assert.Same(gold, skin.Shared);

        unit.UpdateMatrialForPetrifaction(true);
        Store.Until(() => skin.Shared != gold);
        var ice = skin.Shared;
        unit.UpdateMaterialForChangeBody(false);
        Assert.Same(ice, skin.Shared);
        unit.UpdateMatrialForPetrifaction(false);
        Assert.Same(own, skin.Shared);
        // Closed before the database, which goes at the end of the method; Dispose of this class
        // does not do it.
        ConfigAsset.Instance.Dispose();
    }

    [Fact]
    public void A_fade_waits_for_the_picture_of_the_battle_and_never_goes_back()
    {
        var (unit, skin) = Put();
        unit.SetRoleAlpha(false, 1);
        // No camera yet, so half of the one-second fade may pass without a value being written.
        Pass(0.5f);
        Assert.Equal(default, Value(skin, "_AlphaScale"));

        var camera = new SceneObject("camera").Add<Camera>();
        camera.Object.Add<CameraEffect>();
        CameraManager.FightCamera = camera;
        Pass(0.7f);
        // The fade counts from the camera's arrival: 0.7 of 1 second leaves about 0.3. Had the
        // first half second counted, it would be 0 by now.
        var half = Value(skin, "_AlphaScale").X;
        Assert.InRange(half, 0.2f, 0.4f);
        unit.SetRoleAlpha(false, 1);
        Pass(0.1f);
        // The repeated order starts a new second, which alone would stand at 0.9 after 0.1. As a
        // fade out may not brighten the unit, it holds at about 0.3 until the new fade has come
        // down to that.
        Assert.Equal(half, Value(skin, "_AlphaScale").X);
        Pass(1);
        Assert.Equal((0, 19), (Value(skin, "_AlphaScale").X, unit.roleLay));

        // What comes meanwhile is as little seen as the rest.
        var hat = new SceneObject("hat", unit.body).Add<MeshRenderer>();
        unit.SetWeapon(hat.Object);
        Assert.Equal((0, 19), (Value(hat, "_AlphaScale").X, hat.Object.Layer));
        unit.SetRoleAlpha(true, 0);
        // A duration of 0 takes effect without a tick. Layer 13 is for a unit that is seen, 19 for
        // one that has faded out.
        Assert.Equal((1, 13), (Value(skin, "_AlphaScale").X, unit.roleLay));

        // Shown at once, it is whole and stays so.
        unit.SetRoleAlpha(false, 1);
        Pass(0.5f);
        unit.ShowRoleObjVisible(true);
        Pass(1);
        Assert.Equal((1, 13), (Value(skin, "_AlphaScale").X, unit.roleLay));

        // Hidden at once, it is whole again when the end of a stage shows everybody.
        unit.SetRoleAlpha(false, 1);
        Pass(0.5f);
        unit.ShowRoleObjVisible(false);
        unit.SetLayer(13);
        Assert.Equal(1, Value(skin, "_AlphaScale").X);

        // Hidden at once, it comes slowly if it shall.
        unit.ShowRoleObjVisible(false);
        // The slow return begins near 0, although the fade before it was cut off halfway, and
        // reaches about 0.5 after half its second.
        unit.SetRoleAlpha(true, 1);
        Assert.InRange(Value(skin, "_AlphaScale").X, 0, 0.1f);
        Pass(0.5f);
        Assert.InRange(Value(skin, "_AlphaScale").X, 0.4f, 0.6f);
    }

    [Fact]
    public void A_fading_unit_leaves_no_garbage()
    {
        CameraManager.FightCamera = new SceneObject("camera").Add<Camera>();
        CameraManager.FightCamera.Object.Add<CameraEffect>();
        // Start-up allocations must be over before the empty scene is measured; the two seconds
        // after SetRoleAlpha do the same for the fade. The lambdas are static so that they capture
        // nothing.
        Pass(2);
        var before = Garbage.Of(static () => Pass(1));
        var (unit, skin) = Put();
        unit.SetRoleAlpha(false, 60);
        Pass(2);
        Assert.Equal(before, Garbage.Of(static () => Pass(1)));
        // Three of 60 seconds make 0.95. The bounds prove that the fade was really running while
        // garbage was counted, neither waiting nor finished.
        Assert.InRange(Value(skin, "_AlphaScale").X, 0.8f, 0.99f);
    }

    private static (Role Unit, SkinnedRenderer Skin) Put()
    {
        var unit = new Role();
        unit.SetBody(new Cast().Put(0, default, 0).Object, false);
        return (unit, unit.body!.Object.GetDown<SkinnedRenderer>()!);
    }

    /// <summary>
    /// Gold and ice have the same shader and no other settings, so tests tell them apart by
    /// reference or name.
    /// </summary>
    private static AssetEntry Gold() => new("body", nameof(Material), "{ \"Shader\": \"Custom/role\" }"u8.ToArray());

    private static AssetEntry Ice() => new("role_binfeng", nameof(Material), "{ \"Shader\": \"Custom/role\" }"u8.ToArray());

    /// <summary>
    /// A property that is not in the block reads as zero, so default means that it was not set or
    /// was set to zero.
    /// </summary>
    private static Vector4 Value(Renderer renderer, string property)
    {
        var block = new PropertyBlock();
        renderer.GetBlock(block);
        return block.Values.TryGet(Shader.PropertyId(property), out var found) ? found.Vector : default;
    }

    private static void Pass(float seconds)
    {
        // The small allowance keeps rounding errors in the sum from adding a tick.
        for (var at = 0f; at < seconds - 0.001f; at += Clock.RealStep) Runner.Tick();
    }
}
