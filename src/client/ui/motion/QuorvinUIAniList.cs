using Engine;

namespace uiext;

/// <summary>Collects the parts of a list that come in shortly after it appeared, and tells each its turn.</summary>
[Stored("uiext.QuorvinUIAniList")]
public sealed class QuorvinUIAniList : Component
{
    /// <summary>Seconds in which parts belong to the list's appearance.</summary>
    private const float Gathering = 0.5f;

    private readonly List<QuorvinUIAni> mTransList = [];

    public bool IsCanItemsPlay { get; private set; }

    /// <summary>False when the part is there already.</summary>
    public bool Register(QuorvinUIAni ani)
    {
        if (mTransList.Contains(ani)) return false;
        mTransList.Add(ani);
        return true;
    }

    /// <summary>The turn of a part, from 0: by rows and columns, or by columns only.</summary>
    public int GetSortIndex(QuorvinUIAni ani, bool isV)
    {
        mTransList.RemoveAll(static part => !part.Alive());
        mTransList.Sort(isV ? TranSortV : TranSortH);
        return Math.Max(0, mTransList.IndexOf(ani));
    }

    /// <summary>The upper row first, and in a row from left to right.</summary>
    public static int TranSortV(QuorvinUIAni left, QuorvinUIAni right)
    {
        var rows = Rounded(right.Transform.LocalPosition.Y).CompareTo(Rounded(left.Transform.LocalPosition.Y));
        return rows != 0 ? rows : TranSortH(left, right);
    }

    public static int TranSortH(QuorvinUIAni left, QuorvinUIAni right) =>
        Rounded(left.Transform.LocalPosition.X).CompareTo(Rounded(right.Transform.LocalPosition.X));

    protected override void WhenEnabled()
    {
        IsCanItemsPlay = true;
        Later(EndGathering, Gathering);
    }

    protected override void WhenDisabled()
    {
        CancelLater(EndGathering);
        IsCanItemsPlay = true;
    }

    private void EndGathering()
    {
        IsCanItemsPlay = false;
        mTransList.Clear();
    }

    private static int Rounded(float place) => (int)(place + 0.5f);
}
