/*
 * Swaps the sprite of the Image on its object m_fps times a second. Play fills the sprite list and
 * sets m_auto, which WhenStarted copies into m_play; while that is set, EachFrame moves m_curIndex
 * through the list.
 */
using Engine;

namespace uiext;

/// <summary>Shows sprites one after the other.</summary>
[Stored("uiext.UIFrameImages")]
public sealed class UIFrameImages : Component
{
    private Image? m_image;
    private bool m_play;
    private int m_curIndex;
    private float m_delta;

    [Stored] public int m_count { get; set; } = 3;

    [Stored] public int m_fps { get; set; } = 3;

    [Stored] public bool m_loop { get; set; } = true;

    /// <summary>Plays by itself from its first frame on.</summary>
    [Stored] public bool m_auto { get; set; } = true;

    [Stored] public List<Sprite> m_spriteList { get; set; } = [];

    /// <summary>Loads the sprites with a name and the numbers from 1 on.</summary>
    public void Play(string atlasName, string prefix, int length, bool auto)
    {
        m_spriteList.Clear();
        for (var i = 1; i <= length; i++)
        {
            var name = prefix + i;
            // A sprite that comes back null is left out, so with length 3 and one missing, m_count
            // becomes 2.
            if (AssetBundleHelper.LoadUI<Sprite>(ResUtil.GetBundleName(name + ".png"), name) is { } sprite) m_spriteList.Add(sprite);
        }
        (m_count, m_auto) = (m_spriteList.Count, auto);
    }

    public void Stop() => m_play = false;

    protected override void WhenStarted()
    {
        m_image = Object.Get<Image>();
        m_play = m_auto;
    }

    protected override void EachFrame()
    {
        if (!m_play || m_fps <= 0) return;
        m_delta += Clock.Step;
        if (m_delta <= 1f / m_fps) return;
        // The surplus counts towards the next sprite: at 3 a second, 0.35 leaves about 0.017.
        m_delta -= 1f / m_fps;
        m_curIndex++;
        // Past the end no sprite is assigned, so without m_loop the image keeps the last one.
        if (m_curIndex >= m_spriteList.Count) (m_curIndex, m_play) = (0, m_loop);
        else if (m_image.Alive()) m_image.Sprite = m_spriteList[m_curIndex];
    }
}
