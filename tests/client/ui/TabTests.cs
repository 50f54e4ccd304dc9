/*
 * Checks a strip of tabs whose pages are loaded from packages when they are chosen. The
 * constructor puts up four tabs and opens packages for three of them, so "lost" has no page to
 * fetch. Lua stubs and a message listener write into one script-side log: "wait" and "there" frame
 * a page's loading, "on" and "off" are what the page's script hears. Tests choose tabs with Press
 * or ShowTab, wait until Shown names the expected page, and compare Take with the exact order of
 * events.
 */
using Client.Tests.res;
using Client.Tests.surface;
using Engine;
using Gallery;
using Teskor;
using zub;
using zub.evt;
using zub.ui.ext;

namespace Client.Tests.ui;

/// <summary>Tabs that a player presses, with pages out of packages that tell their scripts.</summary>
public sealed class TabTests : ScriptSurface
{
    private readonly TabContainer strip;

    public TabTests()
    {
        // Marking pages.Page as loaded lets the global Page table stand in for a script file. New
        // gives each page its own table that falls back on Page, and the context arrives as the
        // last word, hence "on bag !".
        State.DoString("""
            package.loaded['pages.Page'] = true
            Page = { Awake = function(_, lb) end }
            Page.New = function() return setmetatable({}, { __index = Page }) end
            Page.OnTabOn = function(self, id, context) add('on', id, context) end
            Page.OnTabOff = function(self, id) add('off', id) end
            """);
        // The event carries a path of which the first six characters are cut off, leaving the bare
        // tab name for the log.
        Messenger.AddListener<bool, string>(UILayerEvent.SHOW_OR_HIDE_ASYNCVIEW_OF_PAGE, (isUp, page) => State.DoString($"add('{(isUp ? "wait" : "there")}', '{page[6..]}')"));
        var isReady = false;
        OwnPackages.Open([Page("hero"), Page("bag"), Page("shop")], () => isReady = true);
        Store.Until(() => isReady);
        strip = TabStrips.Put(Panel.Open().Transform, ("hero", "1"), ("bag", "2"), ("shop", "3"), ("lost", "4"));
        strip.context = "!";
    }

    /// <summary>
    /// Joins the names of the active children only, so it is empty when no page is up and holds two
    /// names if two pages overlap.
    /// </summary>
    private string Shown => string.Join(' ', Enumerable.Range(0, strip.content!.ChildCount).Select(strip.content.Child).Where(page => page.Object.ActiveSelf).Select(page => page.Object.Name.Replace("(Clone)", "")));

    [Fact]
    public void The_page_before_stays_until_the_new_one_is_there()
    {
        Assert.True(strip.ShowTab("bag", false));
        Store.Until(() => Shown == "bag");
        Assert.Equal("wait bag, there bag, on bag !", Take());

        // The old page hears "off" as soon as loading begins but stays visible until the new one
        // has come, so the screen is not empty in between.
        Press("hero");
        Assert.Equal("bag", Shown);
        Store.Until(() => Shown == "hero");
        Assert.Equal("wait hero, off bag, there hero, on hero !", Take());

        // This page was loaded before, so the change is immediate and logs no "wait" or "there".
        // Choosing the current tab again with false, or an unknown name, adds nothing to the log.
        Press("bag");
        Assert.Equal("bag", Shown);
        Press("bag");
        Assert.True(strip.ShowTab("bag", false));
        Assert.False(strip.ShowTab("unknown", false));
        Assert.Equal("off hero, on bag !", Take());
        // With true even the current tab is told again.
        strip.ShowTab("bag", true);
        Assert.Equal("on bag !", Take());

        // The script's way: the old page stays, too. Who goes on to a third tab meanwhile does not see the second.
        strip.ShowTab("shop", false);
        Assert.Equal("bag", Shown);
        Press("hero");
        // Three children mean that the shop page has arrived as well, though hero was chosen after
        // it and must remain the only one shown.
        Store.Until(() => strip.content!.ChildCount == 3);
        Assert.Equal(("hero", "hero"), (Shown, strip.curTab));
    }

    [Fact]
    public void A_dialog_that_opens_for_no_tab_in_particular_shows_the_first()
    {
        strip.ShowTab(null, false);
        strip.SetFirst(null);
        Store.Until(() => Shown == "hero");
    }

    [Fact]
    public void A_page_that_does_not_come_leaves_no_veil_and_is_asked_for_again()
    {
        // One frame starts loading the first tab without any choice. Switching the strip off must
        // still send "there", or the veil would remain.
        Runner.Tick();
        strip.Object.SetActive(false);
        Assert.Equal("wait hero, there hero", Take());
        strip.Object.SetActive(true);
        Store.Until(() => Shown == "hero");
        Take();

        // The second round must log "wait lost" again, which shows that the failed page is not
        // remembered as loaded. There is no "on lost", since no page came to hear it.
        for (var i = 0; i < 2; i++)
        {
            Press("lost");
            Store.Until(() => Shown == "");
            Press("hero");
            Assert.Equal("wait lost, off hero, there lost, on hero !", Take());
        }
    }

    [Fact]
    public void A_listener_that_fails_keeps_no_page_back()
    {
        // Both listeners throw when the loading messages go out. The log and the page must come
        // out just as they do without them.
        State.DoString("""
            for _, name in ipairs { 'show.or.hide.asyncview', 'ui.async.load.success' } do
                Teskor.LuaMessenger.AddListener(name, function() error('slip') end)
            end
            """);
        strip.ShowTab("bag", false);
        Store.Until(() => Shown == "bag");
        Assert.Equal("wait bag, there bag, on bag !", Take());
    }

    [Fact]
    public void Pages_may_be_there_before_they_are_chosen()
    {
        // Bag is loaded ahead through Register, while lost gets a ready child under content and
        // findreference set to 1. Neither may be visible before it is chosen.
        strip.IsLoadAllItem = true;
        strip.Register(strip.GetTabGo("bag")!.Get<TableButton>()!);
        var own = TabStrips.Page("lost");
        own.Transform.SetParent(strip.content, keepWorld: false);
        own.SetActive(false);
        strip.GetTabGo("lost")!.Get<TableButton>()!.findreference = 1;
        Assert.Equal("", Shown);

        strip.SetFirst("bag");
        Runner.Tick();
        // No "wait" or "there" appears, because the page was fetched before the choice.
        Assert.Equal(("bag", "on bag !"), (Shown, Take()));
        Press("lost");
        Assert.Equal(("lost", "wait lost, off bag, there lost"), (Shown, Take()));
    }

    private static SceneObject Page(string id)
    {
        var page = TabStrips.Page(id);
        var behaviour = page.Add<LuaBehaviour>();
        (behaviour.luaFile, behaviour.singleton, behaviour.instantiate) = ("pages/Page", false, false);
        return page;
    }

    private void Press(string tab) => Frames.Click(strip.GetTabGo(tab)!);

    /// <summary>
    /// Reads the log and then empties it, so each comparison covers only what happened since the
    /// one before.
    /// </summary>
    private string Take()
    {
        var log = Log;
        State.DoString("log = {}");
        return log;
    }
}
