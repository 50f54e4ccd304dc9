/*
 * Lists which screens go into which package and has the build make them. Add calls its local
 * function Package once for each path, passing the Compose methods whose results belong there.
 * Each method receives a Blocks bound to that package's draft and returns one root, which is
 * stored as a template. The pictures that Blocks looks up must be in the draft or in a package of
 * its tree built before, so the shared widgets have to come first.
 */
using Builder;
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
using Engine;

namespace Content.Screens;

/// <summary>The packages that hold the screens and dialogs of the game's places.</summary>
internal static class Dialogs
{
    public static void Add(ContentBuild build)
    {
        // The client opens this one by its path.
        Package("ui/module/denglu/prefab/zub_login.qpk", Login.Login.Compose);
        Package("ui/login.qpk", Servers.Compose, Servers.ComposeLine, NewKeeper.Compose, Fog.Compose);
        Package("ui/home.qpk", MainScreen.Compose, SettingsScreen.Compose);
        Package("ui/battle.qpk", UnitBar.ComposeSelf, UnitBar.ComposeEnemy, UnitBar.ComposeTrigger);
        Package("ui/guide.qpk", GuideSteps.Compose);
        Package("ui/chat.qpk", ChatScreen.Compose, ChatScreen.ComposeLine);
        Package("ui/friends.qpk", FriendList.Compose, FriendList.ComposeLine);
        // ComposeRoot takes no Blocks, so a lambda that ignores the argument fits it to the list.
        Package("ui/story.qpk", StoryScreen.Compose, static _ => TalkBubble.ComposeRoot(), TalkBubble.Compose);
        Package("ui/tools.qpk", GmScreen.Compose);
        Package("ui/fight.qpk", BattleScreen.Compose, BattleScreen.ComposeHero, BattleScreen.ComposePause, BattleScreen.ComposeResult, BattleScreen.ComposeResultHero);
        Package("ui/bag.qpk", BagScreen.Compose, BagScreen.ComposePage, ThingCard.Compose, GainsDialog.Compose);
        Package("ui/letters.qpk", LetterList.Compose, LetterList.ComposeLine, Letter.Compose);
        Package("ui/shop.qpk", ShopScreen.Compose, ShopScreen.ComposePicture, ShopScreen.ComposeGoods, ShopScreen.ComposeCharge);
        Package("ui/voyage.qpk", ChartScreen.Compose, ChartScreen.ComposePin, LineUpScreen.Compose, LineUpScreen.ComposeCard, LineUpScreen.ComposeName);
        Package("ui/keepers.qpk", KeeperList.Compose, KeeperList.ComposeCard, KeeperPage.Compose);

        // A new screen needs only its Compose method added to a list above.
        void Package(string package, params Func<Blocks, SceneObject>[] screens) => build.Package("main", package, draft =>
        {
            // One Blocks serves all screens of a package, so their picture lookups and warnings
            // about missing translations go to the same draft.
            var blocks = new Blocks(draft, draft.Words);
            foreach (var compose in screens) draft.Template(compose(blocks));
        });
    }
}
