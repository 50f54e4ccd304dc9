/*
 * Checks which models a UIModel holds, how they follow the sorting and focus of their dialog, and
 * how they go back to the pool. Models come through the shared ModelManager, so a request may be
 * answered later than it is made. Show and Add therefore wait in Settled until their own request
 * must have been answered. Each request yields a number, by which a model is found, moved and
 * removed. The pool is emptied before the store is disposed.
 */
using System.Numerics;
using Client.Tests.res;
using Engine;
using zub.game.service.ModelRes;
using zub.res;
using zub.ui;
using zub.ui.ext;
using zub.util;

namespace Client.Tests.widgets;

/// <summary>Models among the parts of a dialog. Each is one sprite, drawn at order 3 by itself.</summary>
[Collection("engine")]
public sealed class UIModelTests : IDisposable
{
    private readonly Store store = new(
        ("role/crab.qpk", [], () => Model("crab")),
        ("role/eel.qpk", [], () => Model("eel")),
        ("weapon/net.qpk", [], () => Model("net")));

    private readonly Canvas dialog = new SceneObject("dialog", rect: true).Add<Canvas>();
    private readonly UIModel shown;

    public UIModelTests()
    {
        ModelManager.GetInst().setCanGcState(false);
        (dialog.OverrideSorting, dialog.SortingOrder) = (true, 10);
        shown = new SceneObject("page", dialog.Transform, rect: true).Add<UIModel>();
    }

    /// <summary>
    /// Names of the direct children in their order, which shows both which models are there and
    /// which were replaced.
    /// </summary>
    private string Models => string.Join(' ', Enumerable.Range(0, shown.Transform.ChildCount).Select(i => shown.Transform.Child(i).Name.Replace("(Clone)", "")));

    public void Dispose()
    {
        ModelManager.GetInst().ClearPoolModel();
        store.Dispose();
    }

    [Fact]
    public void A_shown_model_replaces_all_others_and_one_that_is_there_only_moves()
    {
        var eel = Add("role/eel");
        for (var i = 0; i < 2; i++) Add("role/crab");
        Assert.Equal("eel crab crab", Models);
        shown.SetPos(eel, Vector3.UnitY);
        Assert.Equal((Vector3.UnitY, null), (shown.pos, shown.GetById(99)));
        shown.Remove(eel);
        // Removing a number that is already gone must do nothing, least of all take one of the
        // crabs.
        shown.Remove(eel);
        Assert.Equal("crab crab", Models);

        var number = Show("role/eel");
        var model = shown.GetById(number);
        Assert.Equal("eel", Models);
        // The same path again keeps number and model and only moves it, so nothing has to be
        // awaited.
        Assert.Equal(number, shown.ShowByPos("role/eel", Vector3.UnitX, new Vector3(2), Quaternion.Identity, null));
        Assert.Equal((model, Vector3.UnitX, new Vector3(2)), (shown.GetById(number), model!.LocalPosition, model.LocalScale));
        // A role with a weapon is not the same as the role alone, so it gets a new number.
        Assert.NotEqual(number, shown.ShowRoleByPos("role/eel", "net", default, Vector3.One, Quaternion.Identity, null, null));
    }

    [Fact]
    public void Late_and_missing_models_leave_nothing_behind()
    {
        // Not awaited: the eel is answered while the crab is already wanted, and must not appear
        // beside it.
        shown.ShowByPos("role/eel", default, Vector3.One, Quaternion.Identity, null);
        Show("role/crab");
        Assert.Equal("crab", Models);

        var before = Show("role/gone");
        Assert.Equal("", Models);
        // A model that failed to load does not count as being there, so the same path is asked for
        // anew under another number.
        Assert.NotEqual(before, shown.ShowByPos("role/gone", default, Vector3.One, Quaternion.Identity, null));
    }

    [Fact]
    public void The_next_user_of_a_pooled_part_sees_the_same_model_come_again()
    {
        Show("role/crab");
        // Despawning must also forget the path; otherwise the next request would take the crab as
        // still shown and load nothing.
        shown.Object.SendDown("OnDespawn");
        Assert.Equal("", Models);
        Show("role/crab");
        Assert.Equal("crab", Models);
    }

    [Fact]
    public void Models_are_drawn_above_their_dialog_wherever_it_goes_and_given_back_as_they_were()
    {
        var sprite = shown.GetById(Show("role/crab"))!.Object.Get<SpriteRenderer>()!;
        // The dialog's 10 plus 1; the sprite's own order of 3 is not added.
        Assert.Equal(11, sprite.SortingOrder);
        (dialog.SortingOrder, dialog.SortingLayer) = (30, 1);
        Runner.Tick();
        Assert.Equal((31, 1), (sprite.SortingOrder, sprite.SortingLayer));

        // The model goes back to the pool and must not die with its parent. Its order of 3 and
        // layer 0 have to return, as the next user expects them.
        Life.Destroy(dialog.Object);
        Runner.Tick();
        Assert.True(sprite.Alive());
        Assert.Equal((3, 0), (sprite.SortingOrder, sprite.SortingLayer));
    }

    [Fact]
    public void Models_hide_while_their_dialog_is_out_of_focus_whenever_they_come()
    {
        var part = new SceneObject("part", shown.Transform);
        part.Add<UIModelObj>().target = new SceneObject("icon", shown.Transform, rect: true).Transform;
        var model = shown.GetById(Show("role/crab"))!.Object;
        Runner.Tick();
        Focus(false);
        Assert.False(model.ActiveSelf || part.ActiveSelf);
        // This model comes after the blur and sends for no message of its own, so it has to be
        // hidden on arrival.
        Add("role/eel");
        Assert.DoesNotContain(Enumerable.Range(0, shown.Transform.ChildCount), i => shown.Transform.Child(i).Name.StartsWith("eel") && shown.Transform.Child(i).Object.ActiveSelf);

        // The page is off when the focus comes back.
        shown.Object.SetActive(false);
        Focus(true);
        shown.Object.SetActive(true);
        Assert.True(model.ActiveSelf && part.ActiveSelf);

        // Without autoHide a blur leaves the models on.
        shown.autoHide = false;
        Focus(false);
        Assert.True(model.ActiveSelf);
    }

    /// <summary>An entry of a list takes the models on it along into its pool.</summary>
    [Fact]
    public void A_model_that_somebody_else_has_now_is_left_alone()
    {
        var number = Show("role/crab");
        var crab = shown.GetById(number)!.Object;
        // Gives the crab back to the pool behind the back of the UIModel, which still knows its
        // number.
        crab.Get<PoolGameObject>()!.Dispose();
        SceneObject? other = null;
        ModelManager.GetInst().LoadModel("role/crab", 0, (model, _) => other = model as SceneObject, []);
        // The new owner gets the very same object, and gets it at once. A move or removal through
        // the old number would now hit a stranger's model.
        Assert.Same(crab, other);
        shown.pos = Vector3.One;
        shown.Remove(number);
        Assert.Equal((Vector3.Zero, true), (crab.Transform.LocalPosition, crab.ActiveSelf));
    }

    [Fact]
    public void Scripts_hear_once_of_each_model()
    {
        using var state = new LuaState(new LuaReader());
        state.Register();
        state.Start();
        var show = (LuaFunction)state.DoString("""
            heard, missing = '', ''
            return function(models)
              local at, one, none = Vector3.New(1, 2, 3), Vector3.New(1, 1, 1), Quaternion.New(0, 0, 0, 1)
              for i = 1, 2 do models:ShowRoleByPos('role/crab', 'net', at, one, none, function(id, path, model) heard = heard .. id .. path .. model.Name .. i end, print) end
              models:AddByPos('role/eel', '', at, one, none, function(id, path) missing = missing .. id .. tostring(path) end)
            end
            """)[0]!;
        show.Run(shown);
        Store.Until(() => shown.Transform.ChildCount == 2);
        Store.Until(() => !"".Equals(state.Get("missing")));
        // The second request for the crab equals the first, so it neither calls its listener nor
        // uses up a number: only i = 1 is heard with 0, and the eel gets 1. The eel's listener
        // finds nil as its second argument.
        Assert.Equal(["0role/crabcrab(Clone)1", "1nil"], state.DoString("return heard, missing"));
    }

    private static AssetEntry Model(string name)
    {
        var model = new SceneObject(name);
        model.Add<SpriteRenderer>().SortingOrder = 3;
        return AssetEntry.Template(model);
    }

    private int Show(string path) => Settled(path, shown.ShowByPos(path, default, Vector3.One, Quaternion.Identity, null));

    /// <summary>
    /// Unlike Show, it leaves the models that are already there.
    /// </summary>
    private int Add(string path) => Settled(path, shown.AddByPos(path, "", default, Vector3.One, Quaternion.Identity, null));

    /// <summary>Requests for one package are answered in their order.</summary>
    private static int Settled(string path, int number)
    {
        var isAnswered = false;
        ModelManager.GetInst().LoadModel(path, 0, (model, _) =>
        {
            isAnswered = true;
            GameObjectUtil.DisposeGameObject(model as SceneObject);
        }, []);
        Store.Until(() => isAnswered);
        return number;
    }

    private void Focus(bool focused)
    {
        (dialog.Object.Get<PanelState>() ?? dialog.Object.Add<PanelState>()).Focused = focused;
        dialog.Object.SendDown(focused ? "OnFocus" : "OnBlur");
    }
}
