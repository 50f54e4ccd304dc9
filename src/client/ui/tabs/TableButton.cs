using Engine;

namespace zub.ui.ext;

/// <summary>A tab, on a toggle that shares its group with the other tabs. Its object's name is the tab's id.</summary>
[Stored("zub.ui.ext.TableButton")]
public sealed class TableButton : Component
{
    /// <summary>Path of the page's template; only its last part counts.</summary>
    public string prefab = "";

    public TabContainer? container;

    /// <summary>1: the page is no template but lies in the container's content already, under the template's name.</summary>
    public int findreference;

    /// <summary>1 while the page is on its way.</summary>
    internal int tabItemStatus;

    public void Bind(TabContainer container)
    {
        this.container = container;
        container.Register(this);
    }

    protected override void WhenCreated()
    {
        if (container.Alive()) container.Register(this);
    }

    protected override void WhenStarted()
    {
        if (Object.Get<Toggle>() is not { } toggle) return;
        toggle.Changed.Add(Switch);
        if (toggle.On) Switch(true);
    }

    private void Switch(bool on)
    {
        if (container.Alive()) container.Switch(on, this, isForced: false);
    }
}
