/*
 * Declares the content of the sample game to a `ContentBuild`. `Build` names each package by its
 * group, `main` or `res`, and its path, and passes a function that fills it, either a lambda here
 * or an `AddTo` or `Add` of the class that makes the content. Classes that are handed the whole
 * `build` instead declare their packages themselves. Scripts, texts and tables come last and
 * belong to the build rather than to a package named here.
 */
using System.Text.Json;
using BattleScene;
using Builder;
using CameraReform;
using Content.Art;
using Content.Chart;
using Content.Effects;
using Content.Island;
using Content.Models;
using Content.Models.Motions;
using Content.Scenes;
using Content.Screens;
using Content.Screens.Battle;
using Content.Shots;
using Content.Stories;
using Engine;

namespace Content;

/// <summary>Everything that the sample game consists of, package by package.</summary>
internal static class Contents
{
    public static void Build(ContentBuild build)
    {
        build.Deployment("content/deployment.json", needed: "socketKey");
        build.BuiltIn(package =>
        {
            package.Json<Dictionary<string, string>>("config", "content/texts/config.json");
            package.File("Version", "content/texts/Version.txt");
            package.Json<Dictionary<int, string>>("layers", "content/layers.json");
            package.File("words", "content/texts/words.tsv");
            package.Shaders("content/shaders");
            package.Materials("content/materials");
            package.Motions("content/motions");
            // The night sea and the widgets go into the built-in package and again into
            // `ui/common.qpk`, so a change to either class reaches both.
            NightSea.Add(package);
            Widgets.Add(package);

            // One `Blocks` serves the templates and the first scene of this package. Order matters
            // below: `SceneConfig` is added before `scene1`, whose composition fetches it from the
            // package by that name.
            var blocks = new Blocks(package);
            package.Template(VersionCheck.Compose(blocks));
            package.Template(VersionCheck.ComposeTitlePage(blocks));
            package.Template(ConfirmDialog.Compose(blocks));
            package.Template(AccountWindow.Compose(blocks));
            package.Data("SceneConfig", new SceneConfigObj { LocalScene = ["scene1", "main"] });
            package.Scene("scene1", FirstScene.Compose(blocks, package.Get<SceneConfigObj>("SceneConfig")));
            // What the client enters while it restarts; the roots of the first scene are still there.
            package.Scene("main", SceneObject.Template("main"));
        });
        build.Package("main", "ui/common.qpk", package =>
        {
            NightSea.Add(package);
            Widgets.Add(package);
            Icons.Add(package);
            UnitBars.Add(package);
        });
        // Templates composed here get a `Blocks` made from their own package, not the one used for
        // the built-in package.
        build.Package("main", "prefab02/common/labletips.qpk", package => package.Template(ShortNotice.Compose(new Blocks(package))));
        build.Package("main", "prefab02/common/lableuipop.qpk", PopLabel.AddTo);
        build.Package("main", "prefab/modelroot.qpk", package => package.Template(ModelStage.Compose()));
        build.Package("main", "atlas/keepers.qpk", Portraits.Add);
        build.Package("main", "atlas/goods.qpk", Goods.Add);
        build.Package("main", "atlas/digits.qpk", Digits.Add);
        build.Package("main", "atlas/buffs.qpk", BuffIcons.Add);
        build.Package("main", "atlas/skills.qpk", SkillPictures.Add);
        build.Package("main", "atlas/emoji.qpk", Emoji.Add);
        build.Package("main", "ui/fish.qpk", LanternFish.Add);
        build.Package("main", "ui/poptexts.qpk", PopTexts.AddTo);
        // Shown in place of a missing picture: nothing.
        build.Package("main", "uinew/atlas/jaxo_beijing_first/first.qpk", package => package.Picture("nil", () => Art.Picture.Draw(4, 4, static _ => { })));
        // Both entries derive from the package's `Words`, as does the script module declared near
        // the end, so a change to the words reaches them together.
        build.Package("main", "text/words.qpk", package =>
        {
            package.Text("languages", package.Words.Languages);
            package.Text("mox_chinese", package.Words.Numbered);
        });
        // Takes the build and not a package, so the package paths for dialogs are found in that
        // class, not in this list.
        Dialogs.Add(build);
        Sounds.Sounds.Add(build);
        build.Package("main", "db/skillanims.qpk", Ways.AddTo);
        build.Package("main", "data/battlecamera.qpk", SkillShots.AddTo);
        build.Setting("CameraSimpleSetting", new CameraSimpleSetting { Duration = 0.3f, BackDuration = 0.4f });
        // Gathers data from several sources in one package. `PopTexts` contributes twice: its
        // `AddTo` fills `ui/poptexts.qpk` above, while its banners go in here with a `Blocks` of
        // this package.
        build.Package("main", "data.qpk", package =>
        {
            package.Json<JsonElement>("IKData", "content/models/gaze/looks.json");
            package.Data("textdata", Palette.OfTexts());
            PopTexts.AddBanners(package, new Blocks(package));
        });
        // The name `IKData` occurs in `data.qpk` as well, but with another source: looks there,
        // shakes here. Whoever loads it has to pick the right package.
        build.Package("res", "resdata.qpk", package => package.Json<JsonElement>("IKData", "content/models/gaze/shakes.json"));
        build.Package("res", "role/motion.qpk", package => package.Motion("hero", HeroGraph.Compose()));
        Weapons.Add(build);
        // Each figure gets a package of its own, with a path made from its name: a figure named
        // `x` goes to `role/x.qpk`. Renaming a figure therefore moves its package, and a figure
        // added to `Keepers.All` or `Creatures.All` needs no line here.
        foreach (var figure in (Figure[])[.. Keepers.All, .. Creatures.All, Sheep.Figure]) build.Package("res", $"role/{figure.Name}.qpk", figure.AddTo);
        build.Package("res", "materials/role_binfeng.qpk", package => package.Materials("content/models/ice"));
        Drops.Add(build);
        build.Package("res", "fx/ef_mod_heroshadow.qpk", ContactShadow.AddTo);
        BattleEffects.Add(build);
        InterfaceEffects.Add(build);
        build.Package("res", "ui/zub_ef_ui_battle_lianxie_gy.qpk", ComboSign.AddTo);
        build.Package("res", "ui/worldstage_ui.qpk", RoleStage.AddTo);
        build.Package("res", "scene/scene_main.qpk", HomeIsland.AddTo);
        build.Package("res", "scene/fight_lantern.qpk", LanternArena.AddTo);
        build.Package("res", "story/first_light.qpk", FirstLight.AddTo);
        SeaChart.Add(build);
        ActivityPictures.Add(build);
        build.Scripts("content/lua");
        // Adds a module generated from the words, under the name that `Translations.Module` holds,
        // beside the scripts taken from the folder.
        build.Script(Translations.Module, build.Words.Script);
        build.Texts();
        build.Tables("content/tables");
    }
}
