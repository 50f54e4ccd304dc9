/*
 * Drives dialogs through scripts, messenger events and simulated presses on a windowless
 * DialogStage, then checks layer orders, focus, the script log and which panels still exist. Xunit
 * makes a new instance for each test case, so the field initialiser gives every case its own stage
 * and Dispose ends it. A test usually sets script hooks, calls Show, Hide or a broadcast, lets
 * time run by stage.Pass or Runner ticks, and asserts afterwards. Reading stage.Log also empties
 * it, so a test reads it once to drop old entries and again to see what the next act wrote.
 */
using System.Numerics;
using Engine;
using uiext;
using zub;
using zub.game.evt;
using zub.game.service.ModelRes;
using zub.ui;
using zub.ui.ctrl;
using zub.ui.ext;
using zub.ui.view;

namespace Client.Tests.ui.dialogs;

/// <summary>Dialogs as scripts open them and players press them.</summary>
[Collection("engine")]
public sealed class DialogTests : IDisposable
{
    private const int Middle = DialogStage.Width / 2;
    private const int Line = DialogStage.Height / 2;

    /// <summary>
    /// The number after the colour shifts a dialog: with Green at 50, a press at Middle + 25 falls
    /// on both Green and Red, while one at Middle - 25 falls on Red alone. The text holds the
    /// settings that put a dialog in another band, keep its panel longer or fix its order.
    /// </summary>
    private readonly DialogStage stage = new(
        RunMode.NoWindow,
        ("Red", new Color(1, 0, 0, 1), 0, ""),
        ("Green", new Color(0, 1, 0, 1), 50, ""),
        ("Kept", new Color(0, 0, 1, 1), 0, "delayDestroyTm = 2"),
        ("High", new Color(1, 1, 0, 1), 140, "layerType = 3"),
        ("Bar", new Color(1, 1, 1, 1), -140, "noStack = true"),
        ("Fixed", new Color(1, 1, 1, 1), 140, "orderLayerNum = 3000"));

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Dialogs_lie_in_their_bands_in_the_order_of_their_opening()
    {
        stage.Show("Red", "Green", "High", "Kept");
        // Ordinary dialogs start at 100 and go up by 20, while High has a band from 1000. Kept
        // opens after High and still gets 140, so a dialog in the higher band uses up no place in
        // the lower one.
        Assert.Equal([100, 120, 1000, 140], new[] { "Red", "Green", "High", "Kept" }.Select(name => stage.Window(name).LayerOrder));
        // Steps of 20 from 140 would pass 999 after some 43 openings, so 200 of them succeed only
        // if places in the band are given out anew.
        for (var i = 0; i < 200; i++)
        {
            stage.Show(i % 2 == 0 ? "Red" : "Green");
            Assert.InRange(stage.Window(i % 2 == 0 ? "Red" : "Green").LayerOrder, 100, 999);
        }
        // The last round, 199, is odd and shows Green, so Green must end above Red, and Kept,
        // which was not shown again, below both.
        Assert.True(stage.Window("Green").LayerOrder > stage.Window("Red").LayerOrder);
        Assert.True(stage.Window("Red").LayerOrder > stage.Window("Kept").LayerOrder);
    }

    /// <summary>Nobody here acts on them.</summary>
    [Theory]
    [InlineData("model.preload.success")]
    [InlineData("battle.skill.anima.play", "true")]
    public void Events_that_scripts_raise_for_each_other_are_heard(string name, string arguments = "")
    {
        // The arguments are pasted in as script text, so "true" arrives as a boolean, and the
        // comma is left out when there are none. The listener has to be added before the broadcast
        // to hear it.
        stage.State.DoString($$"""
            Teskor.LuaMessenger.AddListener('{{name}}', function() add('heard') end)
            Teskor.LuaMessenger.Broadcast('{{name}}'{{(arguments == "" ? "" : ", " + arguments)}})
            """);
        Assert.Equal("heard", stage.Log);
    }

    [Fact]
    public void A_dialog_keeps_its_fixed_order_when_others_open_above_it()
    {
        // The second Show of Red lifts it over Green while Fixed stays open, so a fixed 3000 must
        // neither change nor upset the order of the others.
        stage.Show("Red", "Fixed", "Green", "Red");
        Assert.Equal(3000, stage.Window("Fixed").LayerOrder);
        Assert.True(stage.Window("Red").LayerOrder > stage.Window("Green").LayerOrder);
    }

    [Fact]
    public void A_press_reaches_only_the_dialog_on_top_and_answers_once()
    {
        stage.Show("Red", "Green");
        _ = stage.Log;
        DialogStage.Tap(Middle + 25, Line);
        Assert.Equal("Green gift clicked", stage.Log);
        DialogStage.Tap(Middle - 25, Line);
        Assert.Equal("Red gift clicked", stage.Log);
        // A press that is let go at 390 gives no click. The empty log also shows that the tap
        // before it left no late second answer.
        DialogStage.Tap(Middle - 25, Line, releaseAt: 390);
        Assert.Equal("", stage.Log);
    }

    [Fact]
    public void The_dialog_below_goes_on_when_one_closes_even_under_a_bar()
    {
        stage.Show("Red", "Green", "Bar");
        _ = stage.Log;
        // Bar opened last and is still there, yet Red has to regain focus: a noStack dialog does
        // not count as the one on top.
        stage.Hide("Green");
        Assert.Equal("Green closed, Red focus", stage.Log);

        // Shown again, it can be covered again.
        stage.Show("Green", "Red");
        _ = stage.Log;
        // Red was opened after Green and covers it, so raising Green has to blur Red before Green
        // gets focus. That works only if Red counts as focused again after its earlier return.
        stage.Show("Green");
        Assert.Equal("Red blur, Green focus", stage.Log);
    }

    /// <summary>As scripts open it above every dialog.</summary>
    [Fact]
    public void A_bar_that_opens_by_itself_hides_no_model_and_no_effect_of_the_dialog_below()
    {
        const string lamp = "fx/lamp";
        ModelManager.GetInst().AddTemplate(lamp, new SceneObject("lamp"));
        var effects = new SceneObject("effects").Add<UIEffectLayer>();
        // Opening a dialog now brings up Bar as well. The test on the name keeps Bar from opening
        // itself again without end.
        stage.State.DoString("function UIController.OpenTopCommonBack(name) if name ~= 'Bar' then show('Bar') end end");
        stage.Show("Red");
        // Model and effect both hang on Red's button, so what covers Red's panel decides whether
        // they are seen: Bar must leave them alone, Green must hide them.
        var part = stage.Window("Red").NowUIPanel!.Transform.Find("button")!.Object;
        var models = part.Add<UIModel>();
        var model = models.GetById(models.ShowByPos(lamp, default, Vector3.One, Quaternion.Identity, null))!.Object;
        var effect = effects.ItemGo(effects.Add(lamp, effects.AddStub(part, default, Vector3.One, Quaternion.Identity), default, Vector3.One, Quaternion.Identity))!;
        Assert.Equal((true, true), Seen());
        stage.Show("Green");
        Assert.Equal((false, false), Seen());
        stage.Hide("Green");
        Assert.Equal((true, true), Seen());

        (bool Model, bool Effect) Seen()
        {
            // Visibility is read after two frames, so that the components have had a chance to
            // follow the change.
            Runner.Ticks(2);
            return (model.ActiveInTree, effect.ActiveInTree);
        }
    }

    /// <summary>
    /// The expected time is the larger of the movement and delayDestroyTm: Red has no delay and
    /// stays 0.4 seconds, while Kept stays 2 seconds with a movement of 0 or of 0.4.
    /// </summary>
    [Theory]
    [InlineData("Red", 0.4f, 0.4f)]
    [InlineData("Kept", 0, 2)]
    [InlineData("Kept", 0.4f, 2)]
    public void A_closed_panel_is_kept_for_the_longer_of_its_times(string name, float movement, float kept)
    {
        stage.Show(name);
        var window = (LuaUIBase)stage.Window(name);
        var panel = window.NowUIPanel;
        // Shown again halfway through, the window must take back the same panel. Passing twice the
        // time afterwards proves that the reopening also called off the pending removal.
        window.onClose(movement);
        stage.Pass(kept / 2);
        stage.Show(name);
        Assert.Same(panel, window.NowUIPanel);
        stage.Pass(kept * 2);
        Assert.True(window.visible);

        window.onClose(movement);
        // Looks just before and just after the limit: for Kept the panel is still there at 1.9
        // seconds and gone at 2.1.
        stage.Pass(kept - 0.1f);
        Assert.Same(panel, window.NowUIPanel);
        stage.Pass(0.2f);
        Assert.Null(window.NowUIPanel);
    }

    [Theory]
    [InlineData("Red", "OnHide")]
    [InlineData("Kept", "DelayHide")]
    public void Going_back_leads_to_the_main_screen_even_when_the_dialog_fails_on_its_way_out(string dialog, string function)
    {
        // Red leaves through OnHide and Kept, which has a delay, through DelayHide, so each case
        // breaks the function that its dialog runs on the way out.
        stage.State.DoString($$"""
            {{dialog}}Ctrl.{{function}} = function() error('broken') end
            UIController.OnEnterMainScene = function() add('home') end
            """);
        stage.Show(dialog);
        stage.State.DoString("Teskor.LuaMessenger.Broadcast('return.to.pre.panel')");
        // Compares the end of the log alone, since opening and closing may have written entries
        // before it.
        Assert.EndsWith("home", stage.Log);
    }

    [Fact]
    public void A_dialog_whose_script_closes_it_once_more_is_closed_once()
    {
        // OnClose asks for a second hide while the first is still running. The log must hold
        // exactly one 'hidden', so the nested call may not run OnHide again.
        stage.State.DoString("RedCtrl.OnHide = function() add('hidden') end  Red.OnClose = function() hide('Red') end");
        stage.Show("Red");
        stage.Hide("Red");
        Assert.Equal("hidden", stage.Log);
    }

    /// <summary>By its own scripts, at moments that nobody thinks of.</summary>
    [Theory]
    [InlineData("Red.Awake = function() hide('Red') end  show('Red')", "Green")]
    [InlineData("Red.OnClose = function() Red.OnClose = nil  show('Red') end  show('Red')  hide('Red')", "Red")]
    [InlineData("show('Red')  destroy('Red')  hide('Red')", "Green")]
    [InlineData("Green.OnBlur = function() hide('Red') end  show('Red')  show('Green')  show('Red')", "Green")]
    public void A_dialog_is_open_or_closed_as_was_asked_last(string script, string top)
    {
        stage.State.Set("destroy", (Action<string>)(name => Life.DestroyNow(stage.Window(name).NowUIPanel)));
        stage.Show("Green");
        // Three cases act in the middle of another act: Red is hidden within its own Awake, shown
        // within its own OnClose, or hidden by Green's OnBlur. The second sets OnClose to nil
        // first, so that a later close does not open Red again. The remaining case destroys the
        // panel before the hide, which must still bring Green back on top.
        stage.State.DoString(script);
        Assert.Equal((top, top), (stage.Layer.getCurPaneName(), stage.Layer.getCurVisiblePaneName()));
        // Asks for the panel object itself, since the layer's names could be right while a closed
        // panel stays on screen or an open one is dead.
        Assert.Equal(top == "Red", SceneObject.Find("Red(Clone)") is { ActiveInTree: true } red && red.Alive());
    }

    [Fact]
    public void A_dialog_that_opens_because_another_one_does_has_a_place_of_its_own()
    {
        // OnBlur runs while Red is still opening. Kept must get 140 then, not the 120 that Red is
        // taking.
        stage.State.DoString("Green.OnBlur = function() show('Kept') end");
        stage.Show("Green", "Red");
        Assert.Equal([100, 120, 140], new[] { "Green", "Red", "Kept" }.Select(name => stage.Window(name).LayerOrder));
    }

    [Fact]
    public void A_dialog_that_opens_while_all_others_close_can_be_closed_like_any()
    {
        // Green opens from within the closing of all dialogs. It must survive that, and going back
        // must then close it and leave the layer empty.
        stage.State.DoString("RedCtrl.OnHide = function() show('Green') end");
        stage.Show("Red");
        stage.State.DoString("Teskor.LuaMessenger.Broadcast('ui.hide.all.dialog')");
        Assert.True(stage.Layer.DialogIsOpen("Green"));
        stage.State.DoString("Teskor.LuaMessenger.Broadcast('return.to.pre.panel')");
        Assert.Equal("", stage.Layer.getCurPaneName());
    }

    [Fact]
    public void Dialogs_may_close_others_as_they_come_back()
    {
        stage.Show("Kept", "Red", "Green", "High");
        // The listener is added after the dialogs are hidden, so it reacts to their return. High
        // then closes Red and Green in the middle of that return, and Kept must still be open
        // afterwards.
        stage.State.DoString("""
            Teskor.LuaMessenger.Broadcast('ui.no.display.all.dialog')
            Teskor.LuaMessenger.AddListener('dialog.visible', function(name) if name == 'High' then hide('Red') hide('Green') end end)
            """);
        Messenger.Broadcast(UIEventType.YES_DISPLAY_ALL_DIALOG);
        Assert.Equal((true, false), (stage.Layer.DialogIsOpen("Kept"), stage.Layer.DialogIsExistBol("Red")));
    }

    [Fact]
    public void A_panel_slides_to_where_its_parts_belong_in_the_window_as_it_is_now()
    {
        stage.Show("Kept");
        var window = (LuaUIBase)stage.Window("Kept");
        var part = new SceneObject("mianban", window.NowUIPanel!.Transform, rect: true).Rect!;
        // Anchored to the bottom centre, the part has a resting place that depends on the panel's
        // height. The second slide, after the resize to 400 by 900, therefore fails if it uses
        // positions remembered from the first.
        part.anchorMin = part.anchorMax = new Vector2(0.5f, 0);
        Slide();
        window.NowUIPanel.Rect!.sizeDelta = new Vector2(400, 900);
        Slide();

        void Slide()
        {
            // onInitMovePos has to come before movePanel, and half a second is enough for the
            // slide to end.
            window.onInitMovePos();
            window.movePanel();
            stage.Pass(0.5f);
            Assert.Equal(Vector2.Zero, part.anchoredPosition);
        }
    }

    [Fact]
    public void A_dialog_comes_and_goes_while_the_game_is_paused()
    {
        // With game time at a standstill, a slide or a delayed removal that counted scaled time
        // would never finish.
        Clock.Scale = 0;
        stage.Show("Red");
        var window = (LuaUIBase)stage.Window("Red");
        var part = new SceneObject("mianban", window.NowUIPanel!.Transform, rect: true).Transform;
        window.onInitMovePos();
        window.movePanel();
        Assert.NotEqual(0, part.LocalPosition.Y);
        Wait();
        Assert.Equal(0, part.LocalPosition.Y);

        window.onClose(0.4f);
        Wait();
        Assert.Null(window.NowUIPanel);

        // Waits by the real clock and asks for removals after each tick. Half a second outlasts
        // both the slide and the 0.4 given to onClose.
        void Wait()
        {
            for (var end = Clock.RealNow + 0.5f; Clock.RealNow < end;)
            {
                Runner.Tick();
                stage.Layer.CheckDelPanel();
            }
        }
    }

    [Theory]
    [InlineData("GreenCtrl.OnCreate = function() error('broken') end", "Green")]
    [InlineData("GreenCtrl.OnCreate = function() hide('Green') end", "Green")]
    [InlineData("define('Missing')", "Missing")]
    public void A_dialog_that_cannot_begin_leaves_the_one_below_to_the_player(string cause, string name)
    {
        stage.State.DoString(cause);
        stage.Show("Red");
        stage.Show(name);
        Runner.Tick();
        // Whether its script throws, closes it at once or has merely been defined, the dialog must
        // leave neither a controller nor a panel, and Red must be current again.
        Assert.Equal((null, "Red"), (stage.Layer.getUICtrl(name), stage.Layer.getCurPaneName()));
        Assert.Null(SceneObject.Find(name + "(Clone)"));
        Assert.Contains("Red focus", stage.Log);
        DialogStage.Tap(Middle + 25, Line);
        Assert.Equal("Red gift clicked", stage.Log);

        // Going back once must empty the layer. An entry left by the failed dialog would still be
        // there after Red has closed.
        stage.State.DoString("Teskor.LuaMessenger.Broadcast('return.to.pre.panel')");
        Assert.Equal("", stage.Layer.getCurPaneName());
    }

    /// <summary>A client whose dialogs are native classes.</summary>
    [Fact]
    public void Native_dialogs_open_by_the_names_of_their_classes()
    {
        InitConfig.UseLuaUi = false;
        var made = new List<Chest>();
        // The key follows from the name in Show: "gifts/Chest" gets the namespace in front, a dot
        // for the slash and "Ctrl" at the end. The list shows how often a controller is made.
        stage.Controller.ctrlClasses["zub.ui.ctrl.gifts.ChestCtrl"] = () =>
        {
            made.Add(new Chest());
            return made[^1];
        };
        stage.Show("Red", "gifts/Chest", "gifts/Chest");
        var chest = Assert.Single(made);
        // Two calls of Show make one controller and fill it twice. It is found under "Green", the
        // name of its window, not under "gifts/Chest".
        Assert.Equal((true, 2, chest), (chest.win.visible, chest.Fillings, stage.Layer.getUICtrl("Green")));
        Assert.Null(stage.Layer.getUICtrl("Red"));

        stage.State.DoString("Teskor.LuaMessenger.Broadcast('ui.hide.dialog', 'gifts/Chest')");
        Assert.Equal((false, null), (chest.win.visible, stage.Layer.getUICtrl("Green")));
        stage.Show("gifts/Chest");
        // Shown after a hide, the same controller is filled a third time.
        Assert.Equal((true, 3), (chest.win.visible, chest.Fillings));
        stage.State.DoString("Teskor.LuaMessenger.Broadcast('ui.dialog.closed')");
        Assert.Null(stage.Layer.getUICtrl("Green"));
    }

    /// <summary>
    /// Borrows Green's panel for its window and counts the calls of initUI, which comes with every
    /// Show, also when the dialog is already open.
    /// </summary>
    private sealed class Chest : BaseUICtrl
    {
        public override UIBase win { get; } = new LuaUIBase("Green", "Green");

        public override UICtrlConfig config { get; } = new() { layerType = (int)UIStackType.HIGHER };

        public int Fillings { get; private set; }

        protected override void initUI(ShowDialogData? data) => Fillings++;
    }
}
