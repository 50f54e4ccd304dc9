/*
 * Checks how LuaBehaviour ties a scene object to the Lua class table Shop: its life hooks, bound
 * parts, clicks and the release of what scripts lend. The constructor builds the canvas and a Shop
 * whose hooks write to a log through add. Tests shape an inactive blueprint with Template and
 * Part, copy it under the canvas with Bound, drive the copy from C# or Lua, and compare Log or the
 * result of Run. What is set on a blueprint must be set before Bound, because the copy runs the
 * script's Awake while it is being made. Starting and destroying finish in Runner.Tick, so tests
 * tick before they look.
 */
using Client.Tests.surface;
using Engine;
using Teskor;
using zub;
using zub.util;

namespace Client.Tests.ui;

/// <summary>Objects that are bound to classes of the scripts.</summary>
public sealed class PanelTests : ScriptSurface
{
    private readonly SceneObject canvas = new("canvas", rect: true);

    /// <summary>
    /// Marking the module as loaded makes a Lua require of that name return at once instead of
    /// searching for a file, so the global Shop table is the class that panels find. The hooks log
    /// select('#', ...), which counts nil arguments too: "Awake 1" means one argument was passed,
    /// whatever its value. xUnit builds a new instance for every test, so a test may replace hooks
    /// without disturbing the next.
    /// </summary>
    public PanelTests()
    {
        canvas.Add<Canvas>();
        canvas.Add<UiRaycaster>();
        new SceneObject("events").Add<EventSystem>();
        State.DoString("""
            package.loaded['panels.Shop'] = true
            Shop = {}
            for _, name in ipairs({ 'Awake', 'Start', 'OnEnable', 'OnDisable', 'OnFocus', 'OnBlur', 'OnClose', 'OnAni' }) do
                Shop[name] = function(...) add(name, select('#', ...)) end
            end
            """);
    }

    [Fact]
    public void A_panel_tells_its_class_of_its_whole_life()
    {
        // Two OnHide calls and the destruction leave two OnClose entries, so one of the three adds
        // nothing. The object is already inactive when it is destroyed, which is why OnDisable is
        // logged once.
        var panel = Bound(Template("panel"));
        panel.OnShow();
        Runner.Tick();
        panel.OnFocus();
        panel.OnBlur();
        panel.Object.SetActive(false);
        panel.OnHide();
        panel.OnHide();
        panel.OnShow();
        Life.Destroy(panel.Object);
        Runner.Tick();
        Assert.Equal("Awake 1, OnEnable 0, Start 0, OnFocus 1, OnBlur 1, OnDisable 0, OnClose 0, OnClose 0", Log);
    }

    [Fact]
    public void Its_parts_lie_in_the_table_by_name_until_it_is_gone()
    {
        var template = Template("panel");
        var behaviour = template.Get<LuaBehaviour>()!;
        var (title, row, card) = (Part("title", template), Part("row", template), Part("card", template));
        // The sub item is a table of its own inside Shop, reached by its bound names, as in
        // Shop.rows[2].label. Lua counts from 1, so index 2 is the second entry of objArr; the
        // same row is listed twice to show that both slots are filled.
        row.Add<LuaSubItem>().bindObjs = [new BindItem { name = "label", obj = title }];
        card.Add<LuaBehaviour>().instantiate = false;
        behaviour.bindObjs =
        [
            new BindItem { name = "title", obj = title },
            new BindItem { name = "card", obj = card.Get<LuaBehaviour>() },
            new BindItem { name = "rows", objArr = [row.Get<LuaSubItem>()!, row.Get<LuaSubItem>()!] },
            new BindItem { name = "plain", objArr = [title, row] },
        ];
        var panel = Bound(template);
        Assert.Equal("title panel(Clone) card title row true", Run(
            "Shop.title.Name, Shop.gameObject.Name, Shop.card.gameObject.Name, Shop.rows[2].label.Name, Shop.plain[1].Name, Shop.lb:GetSelf() == Shop"));

        // The names must go from the table because Shop outlives the panel: a script that kept
        // them would reach destroyed objects. This includes gameObject and lb, which were never
        // listed in bindObjs.
        Life.Destroy(panel.Object);
        Runner.Tick();
        Assert.Equal("nil nil nil nil nil nil", Run("Shop.title, Shop.gameObject, Shop.card, Shop.rows, Shop.plain, Shop.lb"));
    }

    [Fact]
    public void A_script_binds_a_part_that_its_template_left_unbound()
    {
        var template = Template("panel");
        // With instantiate off, OnAwake leaves Inited false and calls no hook, though luaFile can
        // already be read. Once the script turns it on, a second OnAwake does the binding, hence a
        // single "Awake 1" after "false panels/Shop".
        template.Get<LuaBehaviour>()!.instantiate = false;
        State.Set("part", template.Copy().Get<LuaBehaviour>());
        State.DoString("part:OnAwake()  add(part.Inited, part.luaFile)  part.instantiate = true  part:OnAwake()  add(part.self == Shop)");
        Assert.Equal("false panels/Shop, Awake 1, true", Log);
    }

    [Fact]
    public void Clicks_reach_the_function_with_its_arguments()
    {
        var template = Template("panel");
        Part("buy", template).Add<Image>();
        var panel = Bound(template);
        State.Set("buy", panel.Transform.Find("buy")!.Object);
        // Arguments given at binding come first and the clicked object follows them. The trailing
        // nil must hold its place: were it dropped, target would arrive as kind and the log could
        // not read "3 nil true true".
        State.DoString("""
            local goods = { name = 'lamp' }
            Shop.lb:AddClick(buy, function(count, kind, target, e) add(count, kind, target == buy, e ~= nil) end, 3, nil)
            """);
        Frames.Click(panel.Transform.Find("buy")!.Object);
        // The table comes before the function's other arguments, giving "lamp 5 true". The second
        // click logs nothing from the first function, so the new binding replaced it; after
        // ClearClick the third click logs nothing at all.
        State.DoString("Shop.lb:AddSelfClick(buy, function(self, count, target) add(self.name, count, target == buy) end, { name = 'lamp' }, 5)");
        Frames.Click(panel.Transform.Find("buy")!.Object);
        State.DoString("Shop.lb:ClearClick()");
        Frames.Click(panel.Transform.Find("buy")!.Object);
        Assert.Equal("Awake 1, OnEnable 0, Start 0, 3 nil true true, lamp 5 true", Log);
    }

    /// <summary>As the entries of a list do that is filled anew.</summary>
    [Theory]
    [InlineData("AddSelfClick")]
    [InlineData("AddClick2")]
    public void A_button_whose_click_binds_it_again_keeps_its_size_however_fast_it_is_pressed(string call)
    {
        var template = Template("panel");
        Part("buy", template).Add<Image>();
        var buy = Bound(template).Transform.Find("buy")!.Object;
        buy.Add<UIClickInfo>().no_off = true;
        State.Set("buy", buy);
        // The function binds itself again from inside its own click. If a binding took the scale
        // of a half-finished press as the full size, the error would grow over the four clicks;
        // switching the object off and on must still leave a scale of 1.
        State.DoString($"function bind() Shop.lb:{call}(buy, bind, nil) end  bind()");
        for (var i = 0; i < 4; i++) Frames.Click(buy);
        buy.SetActive(false);
        buy.SetActive(true);
        Assert.Equal(1, buy.Transform.LocalScale.X, 0.01f);
    }

    [Fact]
    public void A_click_without_its_part_or_its_function_is_named_in_the_log()
    {
        var template = Template("panel");
        Part("buy", template);
        State.Set("buy", Bound(template).Transform.Find("buy")!.Object);
        var warnings = new List<string>();
        void Note(string text, string stack, LogKind kind) => warnings.Add(text);
        Mistakes.Forget();
        // Log alone would mean the inherited script log, so the engine's class is written with its
        // namespace. The event is static and outlives this test, so the handler has to be taken
        // off again.
        Engine.Log.OnMain += Note;
        // Shop.sell and Shop.Buy are both nil. The first message can name just the panel, while
        // the second also names the part, since that one exists.
        State.DoString("Shop.lb:AddClick(Shop.sell, print)  Shop.lb:AddClick(buy, Shop.Buy)");
        Engine.Log.OnMain -= Note;
        Assert.Equal(
            ["chunk:1: panels/Shop: a click is bound to a part that does not exist", "chunk:1: panels/Shop: a click on \"buy\" is bound to a function that does not exist"],
            warnings);
    }

    [Theory]
    [InlineData("AddClick", "script")]
    [InlineData("AddClick2", "button script")]
    public void A_click_takes_a_buttons_place_or_comes_beside_it(string call, string heard)
    {
        var template = Template("panel");
        Part("buy", template).Add<Image>();
        var panel = Bound(template);
        var buy = panel.Transform.Find("buy")!.Object;
        var clicks = new List<string>();
        buy.Add<Button>().Clicked.Add(() => clicks.Add("button"));
        State.Set("buy", buy);
        State.Set("heard", (Action)(() => clicks.Add("script")));
        State.DoString($"Shop.lb:{call}(buy, function() heard() end)");
        Frames.Click(buy);
        // Sorting makes the result independent of which handler ran first; the test fixes who
        // hears the click, not the order.
        Assert.Equal(heard, string.Join(' ', clicks.Order()));
    }

    [Fact]
    public void An_instance_of_its_own_is_passed_first_and_errors_stay_inside()
    {
        // New gives each panel a table that falls back to Shop, so hooks receive it as self and
        // OnEnable now counts 1 argument instead of 0. Start raises an error that must neither
        // reach the test nor keep the later OnClick from running.
        State.DoString("""
            Shop.New = function() return setmetatable({ id = 7 }, { __index = Shop }) end
            Shop.Awake = function(self, lb) add('Awake', self.id, lb:GetSelf() == self) end
            Shop.Start = function(self) error('broken') end
            Shop.OnClick = function(self, go) add('OnClick', self.id, go.Name) end
            """);
        var template = Template("panel");
        template.Get<LuaBehaviour>()!.singleton = false;
        var panel = Bound(template);
        Runner.Tick();
        panel.OnClickEvent(panel.Object);
        Assert.Equal("Awake 7 true, OnEnable 1, OnClick 7 panel(Clone)", Log);
    }

    [Fact]
    public void A_list_takes_no_item_that_is_on_its_way_out()
    {
        var list = Part("list", canvas).Add<LuaList>();
        for (var i = 0; i < 5; i++) Part("item" + i, list.Object).Add<LuaBehaviour>().instantiate = false;
        // No tick lies between the two calls, so the three items dropped by the first are still
        // leaving when five are asked for. The answer has five places: the two kept items, then
        // null where a dying item might have been handed out.
        var first = list.UpdateItems(2);
        var again = list.UpdateItems(5);
        Assert.Equal(first, again[..2]);
        Assert.All(again[2..], Assert.Null);
    }

    /// <summary>Functions that scripts lend to timers, events and buttons are called exactly while they are registered.</summary>
    [Fact]
    public void A_lent_function_is_called_exactly_while_it_is_registered()
    {
        var button = Part("button", canvas).Add<Button>();
        State.Set("button", button);
        TimerManager2.Tick();
        // The functions are kept in globals because removal has to pass the same function that was
        // registered; a new closure from heard('timer') would be a different value.
        State.DoString("""
            function heard(what) return function() add(what) end end
            timer, event, press = heard('timer'), heard('event'), heard('press')
            zub.util.TimerManager2.AddTimer(0, 5, timer)
            Teskor.LuaMessenger.AddListener('x', event)
            button.Clicked:Add(press)
            """);
        Once();
        // A collection between two rounds shows that a registration by itself keeps its function
        // callable. The log therefore holds the three names twice, and nothing from the round
        // after the removal.
        Collect();
        Once();
        State.DoString("""
            zub.util.TimerManager2.DelTimer(timer)
            Teskor.LuaMessenger.RemoveListener('x', event)
            button.Clicked:Remove(press)
            """);
        Once();
        Assert.Equal("timer, event, press, timer, event, press", Log);

        void Once()
        {
            Thread.Sleep(12);
            TimerManager2.Tick();
            Messenger.Broadcast("x");
            button.Press();
        }
    }

    [Fact]
    public void Ten_thousand_panels_leave_no_script_memory_behind()
    {
        var template = Template("panel");
        template.Get<LuaBehaviour>()!.singleton = false;
        Part("buy", template);
        // The click closure captures self and the script never clears it, so destroying the panel
        // has to let go of it. The listener is the script's own duty and is removed in OnClose.
        State.DoString("""
            Shop = {
                New = function() return setmetatable({}, { __index = Shop }) end,
                Awake = function(self, lb)
                    lb:AddClick(lb.Transform:Find('buy').Object, function() return self end)
                    Teskor.LuaMessenger.AddListener('x', Shop.Heard)
                end,
                Heard = function() end,
                OnClose = function(self) Teskor.LuaMessenger.RemoveListener('x', Shop.Heard) end,
            }
            """);
        // A first batch lets tables and caches grow to their working size, so that the measurement
        // sees growth per panel alone. The 20 rounds of 500 may then add 100 KB, about 10 bytes a
        // panel.
        OpenAndClose(500);
        var before = State.MemoryKb;
        for (var round = 0; round < 20; round++) OpenAndClose(500);
        // One table for each panel would be a thousand.
        Assert.InRange(State.MemoryKb, 0, before + 100);

        void OpenAndClose(int panels)
        {
            for (var i = 0; i < panels; i++)
            {
                Life.Destroy(Bound(template).Object);
                // Destroyed panels are cleared away in batches, at i = 0, 50, up to 450; those
                // after the last tick go in Collect.
                if (i % 50 == 0) Runner.Tick();
            }
            Collect();
        }
    }

    /// <summary>Lets both collectors take what nobody holds.</summary>
    private void Collect()
    {
        // References run between the two heaps: a Lua collection can free a .NET object, and a
        // finalizer can in turn release something in Lua. One pass frees just one link of such a
        // chain, so the passes are repeated.
        for (var i = 0; i < 3; i++)
        {
            State.Collect();
            GC.Collect();
            GC.WaitForPendingFinalizers();
            Runner.Tick();
        }
    }

    private LuaBehaviour Bound(SceneObject template) => template.Copy(canvas.Transform).Get<LuaBehaviour>()!;

    /// <summary>A panel of the class Shop, to copy from.</summary>
    private static SceneObject Template(string name)
    {
        // Adding the component here logs no Awake; the one entry that the tests expect comes from
        // the copy.
        var template = SceneObject.Template(name, rect: true);
        template.Add<LuaBehaviour>().luaFile = "panels/Shop";
        return template;
    }

    private static SceneObject Part(string name, SceneObject parent) => new(name, parent.Transform, rect: true);
}
