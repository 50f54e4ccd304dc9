/*
 * Sets up what a battle needs without a window: packages in a Store, a sample database, a script
 * state and a BattleController that listens for broadcasts. A test calls Begin, puts units on the
 * field as Lua tables with Put or PutAll, runs frames with Pass or Store.Until, and looks at
 * Scene, Loaded and Complaints. Tables, messages, clock and open scenes are static and shared with
 * other tests, so Dispose quits the battle and puts them back. The private methods at the end
 * build the models, effects and interface parts for the packages.
 */
using System.Collections.Immutable;
using CameraReform;
using Client.Tests.config;
using Client.Tests.res;
using Engine;
using Qelix;
using zub;
using zub.anim;
using zub.battlescene;
using zub.BattleScene;
using zub.config;
using zub.evt;
using zub.game.evt;
using zub.game.service;
using zub.game.service.ModelRes;
using zub.model;
using zub.skill;
using zub.skill.SkillAnimaShow;
using zub.ui.view;
using zub.util;

namespace Client.Tests.battle;

/// <summary>
/// Battles with real packages, tables and scripts, and without a window. Hero 1 is a crab with a sword, 2 a moth, 3 a hero
/// whose model is lost, 4 one without a row. Each test adds the rows that it needs; "spark" and "line" are effects, "text" and
/// "banner" float over heads. "ghost" is a model and an effect whose material misses its shader.
/// </summary>
internal sealed class BattleRig : IDisposable
{
    /// <summary>
    /// These rows go in before those of the test. The crab has a destroyTm of 1000 and the moth 0,
    /// so both kinds are at hand.
    /// </summary>
    private static readonly string[] usual =
    [
        "insert into MapConfig(id, shadow) values(1, 0)",
        "insert into DupswitchConfig(id, allyskillcamera) values(9999, 7)",
        "insert into HeroConfig(id, name, tp, model, shadowscale, destroyTm) values(1, 'crab', 1, 'crab', 1, 1000)",
        "insert into HeroConfig(id, name, tp, model, shadowscale, destroyTm) values(2, 'moth', 1, 'moth', 1, 0)",
        "insert into HeroConfig(id, name, tp, model) values(3, 'lost', 1, 'lost')",
    ];

    /// <summary>
    /// Each entry is a package path, the packages it depends on, and a function that makes one
    /// asset. A path that is listed twice, such as "ui/bars.qpk", holds two assets. PathMapAsset
    /// says in which package an interface part is found, so a new part needs an entry there as well
    /// as its package.
    /// </summary>
    private readonly Store store = new(
        ("role/crab.qpk", [], () => Model("crab")),
        ("role/moth.qpk", [], () => Model("moth")),
        ("resdata.qpk", [], () => Store.Text("IKData", "{}")),
        ("role/baoxiang_skin.qpk", [], () => Plain("baoxiang_skin")),
        ("role/gold_skin.qpk", [], () => Plain("gold_skin")),
        ("role/qiandai_skin.qpk", [], () => Plain("qiandai_skin")),
        ("role/w_yang_skin.qpk", [], () => Model("w_yang_skin")),
        ("weapon/sword.qpk", [], () => Plain("sword")),
        ("fx/spark.qpk", [], () => Plain("spark")),
        ("fx/line.qpk", [], Line),
        ("role/ghost.qpk", ["materials/ghost.qpk"], Ghost),
        ("fx/ghost.qpk", ["materials/ghost.qpk"], Ghost),
        ("materials/ghost.qpk", [], () => new AssetEntry("ghost", nameof(Material), "{ \"Shader\": \"lost\" }"u8.ToArray())),
        ("db/skillanims.qpk", [], () => AssetEntry.Data("arc", new SkillAnimData
        {
            yPos = new Curve(new CurveKey(0, 0), new CurveKey(0.5f, 1), new CurveKey(1, 0)),
            zPos = new Curve(),
            xScale = new Curve(new CurveKey(0, 1), new CurveKey(0.5f, 1.5f), new CurveKey(1, 1)),
        })),
        ("fx/ef_mod_heroshadow.qpk", [], () => Plain("EF_mod_heroshadow")),
        ("data/battlecamera.qpk", [], CameraShotTests.Shots),
        ("camera/flight.qpk", [], CameraShotTests.Flight),
        ("db/editorsetting.qpk", [], () => AssetEntry.Data("CameraSimpleSetting", new CameraSimpleSetting())),
        ("db/editorsetting.qpk", [], () => AssetEntry.Data("PathMapAsset", new PathMap
        {
            Objs =
            [
                new() { Bundle = "ui/text.qpk", Keys = ["text.prefab"] },
                new() { Bundle = "ui/banner.qpk", Keys = ["banner.prefab"] },
                new() { Bundle = "ui/bars.qpk", Keys = ["Zub_SelfBloodItem.prefab", "Zub_EnemyBloodItem.prefab"] },
            ],
        })),
        ("ui/text.qpk", ["ui/motion.qpk"], FloatingText),
        ("ui/motion.qpk", [], () => AssetEntry.Data("motion", new TAData { _tracks = [new() { _cells = [new TAFadeOut { _length = 0.6f }] }] })),
        ("ui/banner.qpk", [], () => Banner("banner")),
        ("ui/bars.qpk", [], () => Bar("Zub_SelfBloodItem")),
        ("ui/bars.qpk", [], () => Bar("Zub_EnemyBloodItem")),
        ("data.qpk", [], () => Banner("SkillNameAnimation1")));

    private readonly SampleDatabase tables;
    private readonly LuaState scripts = new(new LuaReader());
    /// <summary>
    /// Replaced as a whole and not changed in place, because log messages may come from other
    /// threads while a test reads the list.
    /// </summary>
    private ImmutableList<string> complaints = [];
    /// <summary>
    /// Field initialisers run before the body of the constructor, so this still sees the speed that
    /// was set before the rig makes it 1.
    /// </summary>
    private readonly float speedBefore = InitConfig.TimeScaleLua;

    public BattleRig(params string[] rows)
    {
        tables = new SampleDatabase([.. usual, .. rows]);
        InitConfig.TimeScaleLua = 1;
        ConfigAsset.Instance.Open(tables.Path);
        scripts.Start();
        CombatTime.Init();
        CombatTime.Start();
        // Hooked up before the controller is made, so that complaints from its start are noted
        // too.
        Log.OnAny += Note;
        Messenger.AddListener(BattleEventType.BATTLE_ROLE_LOAD_END, () => Loaded++);
        Controller = new BattleController();
        // Touches both singletons now, so that whatever they create on first use is already there
        // when a test records Standing.
        _ = (ModelManager.GetInst(), SkillTimeAnim.Instance);
    }

    public BattleController Controller { get; }

    /// <summary>
    /// There is no scene before Begin, so ask for it only afterwards.
    /// </summary>
    public IBattleScene Scene => Controller.mainScene!;

    /// <summary>How often the units of a battle were said to be there.</summary>
    public int Loaded { get; private set; }

    /// <summary>From any thread; a list that was taken stays as it is.</summary>
    public ImmutableList<string> Complaints => complaints;

    public void ForgetComplaints() => complaints = [];

    /// <summary>The names of all that stands in the open scenes.</summary>
    public static IEnumerable<string> Standing => Scenes.Open.SelectMany(static scene => scene.Roots).Select(static root => root.Name).Order();

    /// <summary>
    /// The default of 1 is the map that has a row among the usual ones; another map needs its own
    /// row.
    /// </summary>
    public void Begin(int map = 1) => Messenger.Broadcast(SceneEventType.START_SCENE, new CampaignSceneInfo { tp = 1, sceneId = map });

    /// <summary>Changes the tables; whoever asks for a row from now on gets the new one.</summary>
    public void Write(params ReadOnlySpan<string> statements)
    {
        // The database is closed while its file is written and then opened again at the same path.
        ConfigAsset.Instance.Dispose();
        tables.Write(statements);
        ConfigAsset.Instance.Open(tables.Path);
    }

    /// <summary>A unit as scripts describe it; those from 512 on are enemies.</summary>
    public static string Unit(uint id, uint hero, int x = 0, string more = "") => FormattableString.Invariant(
        $"{{unitID={id}, unitSide={(id < 512 ? 1 : 2)}, hero={{id={hero}, level=1, weaponName='sword'}}, posx={x}, posy=2000, hp=1000, hpMax=1000, angerMax=1000, modelScale=1, {more}}}");

    /// <summary>
    /// Runs the text as a Lua expression. The table belongs to the caller, who has to dispose of
    /// it.
    /// </summary>
    public LuaTable Table(string fields) => (LuaTable)scripts.DoString("return " + fields)[0]!;

    public void Put(params ReadOnlySpan<string> units)
    {
        // Joins the units into one Lua list; without any it is "{}", an empty field. The table is
        // gone when Put returns, so the scene has to read it during OnUnitList.
        using var list = Table($"{{{string.Join(',', units)}}}");
        Scene.OnUnitList(list, "");
    }

    /// <summary>Puts units on the field and waits until they are there.</summary>
    public void PutAll(params ReadOnlySpan<string> units)
    {
        // The count is taken before Put, since units whose models are at hand may be reported
        // during the call, and waiting for a further report would then not end.
        var before = Loaded;
        Put(units);
        Store.Until(() => Loaded > before);
    }

    public void Pass(float seconds)
    {
        // The margin of 0.001 absorbs rounding in the sum: a total that ends a hair below 0.5
        // counts as 0.5 and adds no frame. Zero seconds run none.
        for (var at = 0f; at < seconds - 0.001f; at += Clock.RealStep) Runner.Tick();
    }

    public void Dispose()
    {
        // Comes first, so that complaints during the clearing up are not noted.
        Log.OnAny -= Note;
        // The battle is quit while its messages, tables, scripts and packages still exist, as
        // quitting may need them.
        if (FightUtil.curScene is { } scene) scene.QuitScene(true);
        InitConfig.TimeScaleLua = speedBefore;
        Messenger.Cleanup();
        ModelManager.GetInst().ClearPoolModel();
        SceneUtil.ClearNoDestroy();
        // One more frame lets the engine finish what was removed above before the scripts, tables
        // and packages go.
        Runner.Tick();
        scripts.Dispose();
        tables.Dispose();
        store.Dispose();
    }

    private static AssetEntry Plain(string name) => AssetEntry.Template(SceneObject.Template(name));

    private static AssetEntry Line()
    {
        var line = SceneObject.Template("line");
        line.Add<LineRenderer>();
        return AssetEntry.Template(line);
    }

    /// <summary>
    /// The bones hang under "skeleton" and not under the root, so the model has one direct child,
    /// which matters to the count of parts in BattleLoadTests.
    /// </summary>
    private static AssetEntry Model(string name)
    {
        var model = SceneObject.Template(name);
        model.Add<Animator>();
        var skeleton = SceneObject.Template("skeleton", model);
        foreach (var bone in (string[])["XueTiao", "H_weapon01"]) SceneObject.Template(bone, skeleton);
        return AssetEntry.Template(model);
    }

    /// <summary>Moves the textures of its material.</summary>
    private static AssetEntry Ghost() => new("ghost", nameof(SceneObject), """
        { "name": "ghost", "transform": {}, "components": [{ "class": "Engine.Animator" }, { "class": "UVanimation" }, { "class": "Engine.SkinnedRenderer", "fields": {
          "materials": [{ "package": "materials/ghost.qpk", "asset": "ghost", "type": "Material" }] } }] }
        """u8.ToArray());

    /// <summary>
    /// The animation of the line lies in another package, which is why the entry for "ui/text.qpk"
    /// names "ui/motion.qpk" as a dependency. Its fade has a length of 0.6.
    /// </summary>
    private static AssetEntry FloatingText() => new("text", nameof(SceneObject), """
        { "name": "text", "transform": { "size": [100, 100] }, "components": [{ "class": "Qelix.TAGroup" }], "children": [
          { "name": "line", "transform": { "size": [100, 100] }, "components": [{ "class": "Qelix.TextAnimator", "fields": {
            "_data": { "package": "ui/motion.qpk", "asset": "motion", "type": "DataAsset" } } }] }] }
        """u8.ToArray());

    private static AssetEntry Banner(string name)
    {
        var banner = SceneObject.Template(name, rect: true);
        // Both components sit on the same object, and the animation is given its text here because
        // no package file fills the field.
        banner.Add<SkillNameAnimation>().text = banner.Add<FieldText>();
        return AssetEntry.Template(banner);
    }

    private static AssetEntry Bar(string name)
    {
        var bar = SceneObject.Template(name, rect: true);
        SceneObject.Template("buffBind", bar, rect: true);
        var values = SceneObject.Template("BloodPar", bar, rect: true);
        // Every value gets a group of its own with one image per part, so the slow health bar is
        // at BloodPar/Hp/Slow. The names are the link to the code that drives the bar and must
        // stay as they are.
        foreach (var (value, parts) in ((string, string[])[])[("Hp", ["Hp", "Slow", "Cache"]), ("Anger", ["Anger"]), ("Shield", ["Shield", "ShieldSlow"])])
        {
            var group = SceneObject.Template(value, values, rect: true);
            foreach (var part in parts) SceneObject.Template(part, group, rect: true).Add<Image>();
        }
        return AssetEntry.Template(bar);
    }

    private void Note(string text, string stack, LogKind kind)
    {
        // Plain messages are left out; warnings, errors and other kinds count as complaints.
        if (kind is LogKind.Log) return;
        // Keeps the first line of the message. Update tries again if another thread has replaced
        // the list in between, so no complaint is lost; the function may therefore run more than
        // once and must do nothing but build the new list.
        ImmutableInterlocked.Update(ref complaints, lines => lines.Add(text.Split('\n')[0]));
    }
}
