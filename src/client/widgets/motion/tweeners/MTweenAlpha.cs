/*
 * Fades the graphics of the objects below this one, leaving out those on the object itself. Each
 * step of MTweener ends in OnUpdate, which sets alpha, and that writes to every living graphic in
 * a list gathered once.
 */
using Engine;

/// <summary>Fades all graphics below an object.</summary>
[Stored("MTweenAlpha")]
public sealed class MTweenAlpha : MTweener
{
    /// <summary>Found when they are first needed.</summary>
    private List<Graphic>? list;
    private float _alpha;

    [Stored] public float from { get; set; } = 1;

    [Stored] public float to { get; set; } = 1;

    public float alpha
    {
        get
        {
            // The first living graphic speaks for all; with none, the value set last is given.
            if (Graphics.Find(static graphic => graphic.Alive()) is { } first) _alpha = first.Color.A;
            return _alpha;
        }
        set
        {
            _alpha = value;
            foreach (var graphic in Graphics)
            {
                if (graphic.Alive()) graphic.Color = graphic.Color with { A = value };
            }
        }
    }

    private List<Graphic> Graphics
    {
        get
        {
            // Later calls reuse this list, so graphics may have died since; hence the checks for
            // life in alpha.
            if (list != null) return list;
            list = [];
            Object.GetAllDown(list, inactive: true);
            list.RemoveAll(graphic => graphic.Object == Object);
            return list;
        }
    }

    public static MTweenAlpha Begin(SceneObject go, float duration, float alpha) =>
        Begin<MTweenAlpha>(go, duration, tweener => (tweener.from, tweener.to) = (tweener.alpha, alpha));

    public override void SetStartToCurrentValue() => from = alpha;

    public override void SetEndToCurrentValue() => to = alpha;

    /// <summary>
    /// The curve may lead outside 0 to 1; the clamp keeps the result between both ends.
    /// </summary>
    protected override void OnUpdate(float factor, bool isFinished) => alpha = float.Lerp(from, to, Math.Clamp(factor, 0, 1));
}
