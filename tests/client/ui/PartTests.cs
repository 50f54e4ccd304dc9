/*
 * Checks small components through the scripts that steer them or the values they leave in the
 * scene. Each test gets its own Headless engine and Lua state; Lua callbacks write to a table
 * through add, and Heard reads it back. Ask hands a component to a script under its object's name.
 * Components are set up first and then given a Runner.Tick to act, so values they read at their
 * start must be in place before it. The shared collection keeps these classes from running at the
 * same time, as they use the same static engine.
 */
using System.Numerics;
using Engine;
using uiext;
using zub.ui.component;
using zub.ui.ext;

namespace Client.Tests.ui;

/// <summary>Small parts of templates that work together with the scripts.</summary>
[Collection("engine")]
public sealed class PartTests : IDisposable
{
    /// <summary>
    /// Field initialisers run in the order of the text, so the engine stands before the next line
    /// creates a scene object in it.
    /// </summary>
    private readonly Headless frames = new();
    private readonly LuaState scripts = new SceneObject("scripts").Add<LuaManager>().luaState!;

    /// <summary>
    /// table.concat takes strings and numbers alone; passing a boolean or nil to add raises a Lua
    /// error.
    /// </summary>
    public PartTests() => scripts.DoString("log = {}  function add(...) log[#log + 1] = table.concat({...}, ' ') end");

    /// <summary>
    /// Reading empties the log, so each check sees what was added since the last one, and a second
    /// read gives "".
    /// </summary>
    private string Heard => (string)scripts.DoString("local all = table.concat(log, ', ')  log = {}  return all")[0]!;

    public void Dispose() => frames.Dispose();

    [Fact]
    public void A_notice_stays_hidden_until_its_manager_shows_it()
    {
        scripts.DoString("""
            local items = {}
            NoticeManager = {
                Register = function(item) items[item.id] = item  add('registered', item.id) end,
                Remove = function(item) items[item.id] = nil  add('removed', item.id) end,
                Show = function(id) items[id].Object:SetActive(true) end,
            }
            """);
        var notice = new SceneObject("dot").Add<NoticeItem>();
        // The id is set before the tick because registration, which files the item under its id,
        // happens there. Showing it later must not register it again, hence the empty log.
        notice.id = "mail";
        Runner.Tick();
        Assert.Equal((false, "registered mail"), (notice.Object.ActiveSelf, Heard));

        scripts.DoString("NoticeManager.Show('mail')");
        Runner.Ticks(2);
        Assert.Equal((true, ""), (notice.Object.ActiveSelf, Heard));

        Life.Destroy(notice.Object);
        Runner.Tick();
        Assert.Equal("removed mail", Heard);
    }

    [Fact]
    public void Scripts_hear_of_a_new_size_whether_they_fail_or_not_and_read_the_guides_state()
    {
        var clip = new SceneObject("clip", rect: true).Add<AutoClip>();
        // The script becomes the body of a function whose parameter is the object's name, so that
        // name must be a valid Lua identifier. The error comes after add, to show that a failing
        // callback is still heard and does not stop the frame.
        Ask("clip.onRectChange = function() add('resized')  error('faulty') end", clip);
        clip.Object.Rect!.sizeDelta = new Vector2(300, 40);
        Runner.Tick();
        Assert.Equal("resized", Heard);

        var guide = new SceneObject("guide").Add<GuideInfOut>();
        Ask("add(guide:GetGuideInfo())  guide:SetOn('0')  guide:SetTp('3')  add(guide:GetGuideInfo())  guide:SetNone()  add(guide:GetGuideInfo())", guide);
        Assert.Equal("1_0, 0_3, 0_0", Heard);
    }

    [Fact]
    public void Scripts_hear_which_item_of_a_list_was_clicked()
    {
        var list = new SceneObject("list").Add<ListView>();
        (list.ItemPrefab, list.selectable, list.Data) = (new SceneObject("item"), true, new ListData(["a", "b"]));
        list.ItemPrefab.Add<Row>();
        // Both callbacks are set before the first tick, or "ready" would be missed. Indexes count
        // from 0 here, so 1 brings "b".
        Ask("list.OnListReady = function() add('ready') end  list.OnItemClick = function(index, element) add(index, element) end", list);
        Runner.Tick();
        Ask("list:onItemClick(1)  add(list.lastSelected)", list);
        Assert.Equal("ready, 1 b, 1", Heard);
    }

    [Theory]
    [InlineData(0.256f, "26%")]
    [InlineData(1, "100%")]
    public void A_slider_writes_its_value(float value, string expected)
    {
        var label = new SceneObject("label", rect: true).Add<UiText>();
        // The fraction is turned into a whole percentage: 0.256 is 25.6 and is written as 26%.
        label.Object.Add<ShowSliderValue>().UpdateLabel(value);
        Assert.Equal(expected, label.text);
    }

    [Fact]
    public void A_fixed_depth_counts_for_a_canvas_or_for_all_renderers_below()
    {
        var panel = new SceneObject("panel", new SceneObject("root", rect: true).Add<Canvas>().Transform, rect: true).Add<UIDepth>();
        panel.order = 7;
        var model = new SceneObject("model").Add<UIDepth>();
        (model.order, model.isUI) = (9, false);
        var part = new SceneObject("part", model.Transform).Add<SpriteRenderer>();
        Runner.Tick();
        // The test gives a Canvas to the root but none to the panel, so this one comes with
        // UIDepth. With isUI off, the order goes to the renderer of the child instead.
        var canvas = panel.Object.Get<Canvas>()!;
        Assert.Equal((true, 7, 9), (canvas.OverrideSorting, canvas.SortingOrder, part.SortingOrder));
    }

    /// <summary>Runs a script that knows the component by its object's name.</summary>
    private void Ask(string script, Component component) =>
        ((LuaFunction)scripts.DoString($"return function({component.Name}) {script} end")[0]!).Call(component);

    private sealed class Row : ItemRender
    {
        public override void UpdateData(object? data)
        {
        }
    }
}
