/*
 * Plays the child objects as frames: enabling it collects and hides them, then EachFrame adds up
 * frame time and calls Step once the sum exceeds 1 / m_fps. Step moves m_curIndex on and switches
 * the children. Disabling stops the play but keeps m_curIndex and m_delta, so the next run goes on
 * from there.
 */
using Engine;

namespace uiext;

/// <summary>Shows its children one after another, like the pages of a flip-book.</summary>
[LuaClass("uiext.UIFrameChild"), Stored("uiext.UIFrameChild")]
public sealed class UIFrameChild : Component
{
    private readonly List<SceneObject> m_childList = [];

    private bool m_play;
    private int m_curIndex;
    private float m_delta;

    /// <summary>Children a second.</summary>
    [Lua, Stored] public int m_fps { get; set; } = 3;

    [Lua, Stored] public bool m_loop { get; set; } = true;

    /// <summary>Whether a child stays until all have been shown.</summary>
    [Lua, Stored] public bool m_keepActive { get; set; } = true;

    /// <summary>Whether it plays as soon as it is enabled.</summary>
    [Stored] public bool m_auto { get; set; } = true;

    [Lua] public void Play() => m_play = true;

    protected override void WhenEnabled()
    {
        m_childList.Clear();
        for (var i = 0; i < Transform.ChildCount; i++)
        {
            m_childList.Add(Transform.Child(i).Object);
            m_childList[i].SetActive(false);
        }
        m_play |= m_auto;
    }

    protected override void WhenDisabled() => m_play = false;

    protected override void EachFrame()
    {
        // Children destroyed meanwhile leave the list, which can then end before m_curIndex; Step
        // checks for that.
        m_childList.RemoveAll(static child => !child.Alive());
        if (!m_play || m_fps <= 0 || m_childList.Count == 0) return;
        m_delta += Clock.Step;
        var pause = 1f / m_fps;
        if (m_delta <= pause) return;
        m_delta -= pause;
        Step();
    }

    private void Step()
    {
        if (m_curIndex < m_childList.Count) m_childList[m_curIndex].SetActive(m_keepActive);
        if (++m_curIndex >= m_childList.Count)
        {
            (m_curIndex, m_play) = (0, m_loop);
            // After the last child the index is 0 again and all are hidden, so the first shows
            // alone; without m_loop the play stops there.
            foreach (var child in m_childList) child.SetActive(false);
        }
        m_childList[m_curIndex].SetActive(true);
    }
}
