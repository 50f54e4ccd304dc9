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
using Content.Screens.Bag;
using Content.Screens.Battle;
using Content.Screens.Chat;
using Content.Screens.Friends;
using Content.Screens.Guide;
using Content.Screens.Home;
using Content.Screens.Keepers;
using Content.Screens.Letters;
using Content.Screens.Login;
using Content.Screens.Settings;
using Content.Screens.Shop;
using Content.Screens.Stories;
using Content.Screens.Tools;
using Content.Screens.Voyage;
using Content.Shots;
using Content.Stories;
using Engine;

namespace Content;

/// <summary>Everything that the sample game consists of, package by package.</summary>
internal static class Contents
{
    public static void Build(ContentBuild build)
    {
        build.CopyToProgram("content/deployment.json");
        build.BuiltIn(package =>
        {
            package.File("config", "content/texts/config.json");
            package.File("Version", "content/texts/Version.txt");
            package.File("layers", "content/layers.json");
            package.File("words", "content/texts/words.tsv");
            package.Shaders("content/shaders");
            package.Materials("content/materials");
            package.Motions("content/motions");
            package.Picture("sea", NightSea.Draw);
            package.Picture("coast", NightSea.DrawCoast);
            Widgets.Add(package);

            var blocks = new Blocks(package);
            package.Template(VersionCheck.Compose(blocks));
            package.Template(ConfirmDialog.Compose(blocks));
            package.Template(AccountWindow.Compose(blocks));
            package.Data("SceneConfig", new SceneConfigObj { LocalScene = ["scene1", "main"] });
            package.Scene("scene1", FirstScene.Compose(blocks, package.Get<SceneConfigObj>("SceneConfig")));
            // What the client enters while it restarts; the roots of the first scene are still there.
            package.Scene("main", SceneObject.Template("main"));
        });
        build.Package("main", "ui/common.qpk", package =>
        {
            package.Picture("sea", NightSea.Draw);
            package.Picture("coast", NightSea.DrawCoast);
            Widgets.Add(package);
            Icons.Add(package);
            UnitBars.Add(package);
        });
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
        var words = new Translations(File.ReadAllText(build.Sources.PathOf("content/texts/words.tsv")));
        build.Package("main", "text/words.qpk", package =>
        {
            package.Text("languages", words.Languages);
            package.Text("mox_chinese", words.Numbered);
        });
        AddPlaces(build, words);
        Sounds.Sounds.Add(build);
        build.Package("main", "db/skillanims.qpk", Ways.AddTo);
        build.Package("main", "data/battlecamera.qpk", SkillShots.AddTo);
        build.Setting("CameraSimpleSetting", new CameraSimpleSetting { Duration = 0.3f, BackDuration = 0.4f });
        build.Package("main", "data.qpk", package =>
        {
            package.File("IKData", "content/models/gaze/looks.json");
            package.Data("textdata", Palette.OfTexts());
            PopTexts.AddBanners(package, new Blocks(package));
        });
        build.Package("res", "resdata.qpk", package => package.File("IKData", "content/models/gaze/shakes.json"));
        build.Package("res", "role/motion.qpk", package => package.Motion("hero", HeroGraph.Compose()));
        foreach (var weapon in Weapons.All.Keys) build.Package("res", $"weapon/{weapon}.qpk", package => Weapons.AddTo(package, weapon));
        foreach (var figure in (Figure[])[.. Keepers.All, .. Creatures.All, Sheep.Figure]) build.Package("res", $"role/{figure.Name}.qpk", figure.AddTo);
        build.Package("res", "materials/role_binfeng.qpk", package => package.Materials("content/models/ice"));
        foreach (var drop in Drops.All.Keys) build.Package("res", $"role/{drop}.qpk", package => Drops.AddTo(package, drop));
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
        words.Check(build.Sources, "content/lua");
        build.Script("Jaxo/words", words.Script);
        build.Texts(words);
        build.Tables("content/tables");
    }

    private static void AddPlaces(ContentBuild build, Translations words)
    {
        // The client opens this one by its path.
        Dialogs("ui/module/denglu/prefab/zub_login.qpk", Login.Compose);
        Dialogs("ui/login.qpk", Servers.Compose, Servers.ComposeLine, NewKeeper.Compose, Fog.Compose);
        Dialogs("ui/home.qpk", MainScreen.Compose, SettingsScreen.Compose);
        Dialogs("ui/battle.qpk", UnitBar.ComposeSelf, UnitBar.ComposeEnemy, UnitBar.ComposeTrigger);
        Dialogs("ui/guide.qpk", GuideSteps.Compose);
        Dialogs("ui/chat.qpk", ChatScreen.Compose, ChatScreen.ComposeLine);
        Dialogs("ui/friends.qpk", FriendList.Compose, FriendList.ComposeLine);
        Dialogs("ui/story.qpk", StoryScreen.Compose, TalkBubble.ComposeRoot, TalkBubble.Compose);
        Dialogs("ui/tools.qpk", GmScreen.Compose);
        Dialogs("ui/fight.qpk", BattleScreen.Compose, BattleScreen.ComposeHero, BattleScreen.ComposePause, BattleScreen.ComposeResult, BattleScreen.ComposeResultHero);
        Dialogs("ui/bag.qpk", BagScreen.Compose, BagScreen.ComposePage, ThingCard.Compose, GainsDialog.Compose);
        Dialogs("ui/letters.qpk", LetterList.Compose, LetterList.ComposeLine, Letter.Compose);
        Dialogs("ui/shop.qpk", ShopScreen.Compose, ShopScreen.ComposePicture, ShopScreen.ComposeGoods, ShopScreen.ComposeCharge);
        Dialogs("ui/voyage.qpk", ChartScreen.Compose, ChartScreen.ComposePin, LineUpScreen.Compose, LineUpScreen.ComposeCard, LineUpScreen.ComposeName);
        Dialogs("ui/keepers.qpk", KeeperList.Compose, KeeperList.ComposeCard, KeeperPage.Compose);

        void Dialogs(string package, params Func<Blocks, SceneObject>[] screens) => build.Package("main", package, draft =>
        {
            var blocks = new Blocks(draft, words);
            foreach (var compose in screens) draft.Template(compose(blocks));
        });
    }
}
