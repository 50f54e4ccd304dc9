/*
 * Loads a tab's page and puts it below the content. Load raises the veil, marks the button as
 * loading and gets the page, either from the content's children or asynchronously from a package.
 * Arrive has Place enter the object in tabItems, and Complete shows or hides it; Fail ends a load
 * that brought no page. Both clear the button's status and lower the veil. LoadNow places a page
 * synchronously, without veil or status.
 */
using Engine;
using Teskor;
using uiext;
using zub.evt;
using zub.game.evt;
using zub.res;
using zub.util;

namespace zub.ui.ext;

/// <summary>Brings the pages. A veil that scripts show lies over the game so long.</summary>
public sealed partial class TabContainer
{
    /// <summary>Pages that the veil is up for.</summary>
    private readonly List<string> awaited = [];

    /// <summary>
    /// A load may still be on its way here; its later call of Lower finds no entry and sends no
    /// second message.
    /// </summary>
    protected override void WhenDisabled()
    {
        while (awaited.Count > 0) Lower(awaited[^1]);
    }

    private void Load(TableButton button)
    {
        var prefab = button.prefab;
        button.tabItemStatus = 1;
        awaited.Add(prefab);
        Messenger.Tell(UILayerEvent.SHOW_OR_HIDE_ASYNCVIEW_OF_PAGE, true, prefab);
        var (package, model) = StubTemplates.Find(prefab);
        if (button.findreference == 1) Arrive(button, FindPage(model), package);
        else if (package.Length == 0 || !AssetLoader2.Instance.Alive()) Fail(button);
        else AssetLoader2.Instance.LoadUIAsync(package, model, typeof(SceneObject), (template, _) =>
        {
            // Tabs with the same template can load at the same time. The first answer places the
            // page; the next finds it through PageOf and makes no second copy.
            if (!this.Alive() || !content.Alive()) Lower(prefab);
            else if (PageOf(prefab) is { } shared) Complete(button, shared);
            else Arrive(button, (template as SceneObject)?.Copy(), package);
        }, []);
    }

    private SceneObject? FindPage(string model)
    {
        for (var i = 0; i < (content?.ChildCount ?? 0); i++)
        {
            if (content!.Child(i) is { } child && child.Object.Name == model) return child.Object;
        }
        return null;
    }

    private void Arrive(TableButton button, SceneObject? go, string package)
    {
        if (!go.Alive())
        {
            Fail(button);
            return;
        }
        if (package.Length > 0) AssetLoader2.Instance?.Adopt(go, package);
        var page = Place(go, button.prefab);
        UICanvasLayerAddition.OrderInside(go, content!.Object);
        Complete(button, page);
        Messenger.Tell(UIEventType.UI_ASYNC_LOAD_SUCCESS, Name);
    }

    /// <summary>The page is there. The player may have chosen another tab meanwhile; then it stays hidden.</summary>
    private void Complete(TableButton button, TabItem page)
    {
        var id = button.Name;
        var isChosen = _curTab == id;
        button.tabItemStatus = 0;
        // The old page goes first, because both tabs may share one page: hidden afterwards, it
        // would vanish right after being shown.
        if (isChosen) HideLast();
        Lower(button.prefab);
        if (OnTabItemChange != null) OnTabItemChange(id, page.Object, isChosen);
        else page.Object.SetActive(isChosen);
        page.OnTabSwitch(true, id, context);
        OnTabChangeOn?.Invoke(curTab);
    }

    /// <summary>The tab has no page now; when it is chosen again, it asks again.</summary>
    private void Fail(TableButton button)
    {
        button.tabItemStatus = 0;
        if (_curTab == button.Name) HideLast();
        Lower(button.prefab);
        LoggerHelper.Error($"tab {button.Name}: failed to load page {button.prefab}", true);
    }

    private void Lower(string prefab)
    {
        // One entry stands for one load, so a prefab that two tabs wait for takes two calls to
        // clear.
        if (awaited.Remove(prefab)) Messenger.Tell(UILayerEvent.SHOW_OR_HIDE_ASYNCVIEW_OF_PAGE, false, prefab);
    }

    private TabItem? LoadNow(string prefab)
    {
        if (prefab.Length == 0 || !content.Alive()) return null;
        var (package, model) = StubTemplates.Find(prefab);
        return AssetLoader2.Instance?.LoadUI(package, model, typeof(SceneObject), null) is { } go ? Place(go, prefab) : null;
    }

    private TabItem Place(SceneObject go, string prefab)
    {
        // The scripts are bound before any OnTabSwitch reaches them; a behaviour with instantiate
        // already set is left as it is.
        if (go.Get<LuaBehaviour>() is { instantiate: false } behaviour)
        {
            behaviour.instantiate = true;
            behaviour.OnAwake();
        }
        GameObjectUtil.ChangeObjLayer(go.Transform, UIBase.UILAYER);
        go.Transform.SetParent(content, keepWorld: false);
        var page = go.Get<TabItem>();
        // A page that brings no place keeps its size, or fills the content if it stretches.
        if (page != null || (go.Rect is { } rect && StubTemplates.IsStretched(rect))) (page ??= go.Add<TabItem>()).Position();
        // An object without a TabItem gets one here and is not repositioned; tabItems and
        // OnTabSwitch need the component.
        return tabItems[prefab] = page ?? go.Add<TabItem>();
    }
}
