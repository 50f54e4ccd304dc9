using Engine;
using zub.ui;

namespace uiext;

/// <summary>
/// A part of the interface that effects follow. They are seen while it is, and while its dialog has the focus; they end
/// with it.
/// </summary>
[Stored("uiext.UIEffectTarget")]
public sealed class UIEffectTarget : Component
{
    private readonly List<UIEffectFollow> parents = [];
    private bool blur;

    /// <summary>Whether the dialog had the focus when this part was last seen: nobody tells hidden parts of a change.</summary>
    private bool hadFocus = true;

    /// <summary>Whether the effects hide while the dialog is without the focus.</summary>
    [Stored]
    public bool isHideOnBlur
    {
        get;
        set
        {
            field = value;
            if (!value && blur) OnFocus();
        }
    } = true;

    public bool IsBlur() => blur;

    public void AddParent(UIEffectFollow f)
    {
        if (!parents.Contains(f)) parents.Add(f);
        if (blur || !IsActive()) f.Hide();
    }

    public void RemoveParent(UIEffectFollow f) => parents.Remove(f);

    public void OnBlur()
    {
        if (!isHideOnBlur) return;
        blur = true;
        ShowFollowers(false);
    }

    public void OnFocus()
    {
        blur = false;
        ShowFollowers(IsActive());
    }

    /// <summary>A message of the pool: the next user of this part did not ask for its effects.</summary>
    public void OnDespawn() => RemoveFollowers();

    protected override void WhenEnabled()
    {
        var hasFocus = PanelState.HasFocus(Object);
        if (hasFocus != hadFocus) blur = !hasFocus && isHideOnBlur;
        ShowFollowers(!blur);
    }

    protected override void WhenDisabled()
    {
        hadFocus = PanelState.HasFocus(Object);
        ShowFollowers(false);
    }

    /// <summary>Followers move in this part's turn, which comes after that of the list that scrolls it.</summary>
    protected override void EachLateFrame()
    {
        foreach (var follower in parents) follower.Place();
    }

    protected override void WhenDestroyed() => RemoveFollowers();

    private void ShowFollowers(bool shown)
    {
        for (var i = parents.Count - 1; i >= 0; i--)
        {
            if (!parents[i].Alive()) parents.RemoveAt(i);
            else if (shown) parents[i].Show();
            else parents[i].Hide();
        }
    }

    private void RemoveFollowers()
    {
        while (parents.Count > 0)
        {
            var last = parents[^1];
            parents.RemoveAt(parents.Count - 1);
            if (last.Alive()) last.OnRemove();
        }
    }
}
