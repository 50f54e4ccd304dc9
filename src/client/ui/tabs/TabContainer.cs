using Engine;

namespace zub.ui.ext;

/// <summary>
/// Shows one page at a time below <see cref="content"/>, that of the tab which is on. Pages are loaded when their tab is
/// chosen for the first time; until then the page before stays.
/// </summary>
[LuaClass("zub.ui.ext.TabContainer"), Stored("zub.ui.ext.TabContainer")]
public sealed partial class TabContainer : Component
{
    /// <summary>The pages by the paths of their templates; tabs with the same template share one.</summary>
    private readonly Dictionary<string, TabItem> tabItems = [];

    private string firstTab = "";
    private string _curTab = "";
    private bool started;

    // The tab that was switched off last, until its page is hidden.
    private string falseTabId = "";
    private string falseTabPrefab = "";

    [Lua, Stored] public Transform? content { get; set; }

    /// <summary>Whether every page is loaded with its tab, and not when it is chosen.</summary>
    [Lua, Stored] public bool IsLoadAllItem { get; set; }

    [Lua] public Dictionary<string, TableButton> tabButtons { get; set; } = [];

    /// <summary>Handed to the pages' scripts with every switch.</summary>
    [Lua] public object? context { get; set; }

    /// <summary>Called with the chosen tab when its page is there.</summary>
    [Lua] public Action<string>? OnTabChangeOn { get; set; }

    /// <summary>Shows and hides the pages in the container's place: tab, page, and whether it is shown.</summary>
    [Lua] public Action<string, SceneObject, bool>? OnTabItemChange { get; set; }

    [Lua] public string curTab => _curTab.Length > 0 ? _curTab : firstTab;

    [Lua("_Register")]
    public void Register(TableButton button)
    {
        tabButtons[button.Name] = button;
        if (firstTab.Length == 0 && button.Transform.Parent?.Child(0) == button.Transform)
        {
            firstTab = button.Name;
            if (started) ShowTab(firstTab, false);
        }
        if (IsLoadAllItem && (PageOf(button.prefab) ?? LoadNow(button.prefab)) is { } page) page.Object.SetActive(false);
    }

    /// <summary>Chooses a tab; before the start it only becomes the first one. False when there is none of this name.</summary>
    /// <param name="isForceRefrash">Shows the page again if it is shown already.</param>
    [Lua]
    public bool ShowTab(string? tab, bool isForceRefrash)
    {
        if (!started)
        {
            SetFirst(tab);
            return true;
        }
        if (tab == null || !tabButtons.TryGetValue(tab, out var button) || !button.Alive()) return false;
        var toggle = button.Object.Get<Toggle>();
        if (toggle != null) toggle.On = true;
        Switch(true, button, isForceRefrash);
        return toggle != null;
    }

    [Lua] public SceneObject? GetTabGo(string tabName) => tabButtons.GetValueOrDefault(tabName)?.Object;

    /// <param name="firstTab">Null: whichever it is now.</param>
    [Lua] public void SetFirst(string? firstTab) => this.firstTab = firstTab ?? this.firstTab;

    /// <summary>A tab went on or off. The one that goes off is always told first.</summary>
    internal void Switch(bool on, TableButton button, bool isForced)
    {
        var (id, prefab) = (button.Name, button.prefab);
        if (!on)
        {
            HideLast();
            (falseTabId, falseTabPrefab) = (id, prefab);
            return;
        }
        // Its own arrival goes on from here; the page before stays so long.
        if (_curTab == id && button.tabItemStatus != 0) return;
        if (_curTab == id && !isForced)
        {
            HideLast();
            return;
        }
        _curTab = id;
        if (PageOf(prefab) is { } page)
        {
            HideLast();
            Show(page, id, true);
        }
        else if (prefab.Length == 0)
        {
            HideLast();
        }
        else
        {
            if (button.tabItemStatus == 0) Load(button);
            return;
        }
        OnTabChangeOn?.Invoke(curTab);
    }

    protected override void WhenStarted()
    {
        started = true;
        if (firstTab.Length > 0) ShowTab(firstTab, false);
    }

    private TabItem? PageOf(string prefab) => tabItems.TryGetValue(prefab, out var page) && page.Alive() ? page : null;

    private void HideLast()
    {
        var (id, prefab) = (falseTabId, falseTabPrefab);
        falseTabId = falseTabPrefab = "";
        if (id.Length > 0 && PageOf(prefab) is { } page) Show(page, id, false);
    }

    private void Show(TabItem page, string id, bool on)
    {
        if (OnTabItemChange != null) OnTabItemChange(id, page.Object, on);
        else page.Object.SetActive(on);
        page.OnTabSwitch(on, id, context);
    }
}
