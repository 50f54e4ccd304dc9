using System.Numerics;
using Engine;

namespace uiext;

/// <summary>A fan of cards around the own pivot. The one at angle 0 is chosen: it lies on top and stands out.</summary>
[LuaClass("uiext.WheelScroll"), Stored("uiext.WheelScroll")]
public sealed class WheelScroll : Carousel
{
    private RectTransform? chosen;

    /// <summary>Whether the chosen card lies on top.</summary>
    private bool showSel;
    private float selectLenOff;
    private float curGap;

    /// <summary>The gap with which the wheel began to come to rest.</summary>
    private float thrownGap;

    /// <summary>The cards from the lowest to the uppermost.</summary>
    private int[] drawn = [];

    /// <summary>Called with the card that comes to rest at angle 0, counted from 1.</summary>
    [Lua] public LuaFunction? onSelect { get; set => LuaHandles.Replace(ref field, value); }

    /// <summary>Degrees a frame, at 60 frames a second, on the way to a card that the scripts chose.</summary>
    [Lua] public float ROLL_STEP { get; set => field = NotNegative(value, nameof(ROLL_STEP)); } = 2;

    /// <summary>Degrees between cards that the player turns.</summary>
    [Lua] public float ROLL_CARD_GAP { get; set; } = 20;

    /// <summary>Degrees between cards at rest.</summary>
    [Lua] public float NORMAL_CARD_GAP { get; set; } = 23;

    /// <summary>Cards further round pile up here.</summary>
    [Lua] public float MAX_ANGLE { get; set => field = NotNegative(value, nameof(MAX_ANGLE)); } = 120;

    /// <summary>The place of the card at angle 0.</summary>
    [Lua] public Vector3 RADIUS { get; set; } = new(260, 0, 0);

    /// <summary>How far the chosen card stands out.</summary>
    [Lua] public float SELECT_LEN_OFF { get; set; } = 50;

    /// <summary>Kept for the scripts.</summary>
    [Lua] public float SPEED_DECREASE { get; set; } = 20;

    /// <summary>The share of its speed that a thrown wheel keeps from frame to frame, at 60 frames a second.</summary>
    [Lua] public float SPEED_DECREASE_RATIO { get; set; } = 0.85f;

    /// <summary>Seconds that the wheel takes to come to rest.</summary>
    [Lua] public float SHOW_TIME { get; set; } = 0.3f;

    /// <summary>The chosen card, or the one in front when that has ended.</summary>
    private int selIdx
    {
        get => Array.IndexOf(childrens, chosen) is >= 0 and var at ? at : Front;
        set => chosen = childrens[value];
    }

    protected override float Gap => curGap;

    protected override float Kept => SPEED_DECREASE_RATIO;

    protected override float SlowestThrow => 10;

    protected override float SettleSeconds => SHOW_TIME;

    [Lua]
    public void Init()
    {
        TakeChildren();
        curGap = NORMAL_CARD_GAP;
    }

    /// <summary>Chooses a card, counted from 0, at once or by turning the wheel.</summary>
    [Lua]
    public void Select(int idx, bool anim)
    {
        if (childrens.Length == 0) Init();
        if (!HasChildren() || idx < 0 || idx >= childrens.Length) return;
        selIdx = idx;
        if (anim)
        {
            (showSel, selectLenOff, status) = (false, 0, Status.ROLLING);
            return;
        }
        StandOut();
        Rest(idx);
    }

    protected override float PlaceOf(Vector2 point) => float.RadiansToDegrees(MathF.Atan2(point.Y, point.X));

    /// <summary>The shorter way round.</summary>
    protected override float Way(float from, float to) => MathF.IEEERemainder(to - from, 360);

    protected override void WhenHeld() => (selectLenOff, showSel, curGap) = (0, false, ROLL_CARD_GAP);

    protected override void WhenSettling()
    {
        (selIdx, thrownGap) = (Front, curGap);
        onSelect?.Run(selIdx + 1);
    }

    protected override void Settling(float done)
    {
        showSel = done > 0.5f;
        selectLenOff = done * SELECT_LEN_OFF;
        curGap = float.Lerp(thrownGap, NORMAL_CARD_GAP, done);
    }

    protected override void Turn()
    {
        var steps = Wrap(selIdx - Front);
        if (steps > CountAfter) steps -= childrens.Length;
        var left = Place + steps * curGap;
        var step = ROLL_STEP * UsualFrames * Clock.Step;
        Roll(-Math.Clamp(left, -step, step));
        if (MathF.Abs(left) <= step) Settle();
    }

    protected override void Arrange()
    {
        var count = childrens.Length;
        if (drawn.Length != count) drawn = new int[count];
        var after = CountAfter;
        for (var j = 0; j < count; j++)
        {
            var steps = j <= after ? j : j - count;
            var card = Wrap(Front + j);
            Put(card, Math.Clamp(Place + steps * curGap, -MAX_ANGLE, MAX_ANGLE));
            drawn[after - steps] = card;
        }
        if (showSel) LayOnTop();
        for (var i = 0; i < count; i++) childrens[drawn[i]].Index = i;
    }

    protected override void WhenDisabled()
    {
        if (status == Status.NORMAL || !HasChildren()) return;
        // The scripts know of this card.
        StandOut();
        Rest(selIdx);
    }

    protected override void WhenDestroyed() => onSelect = null;

    private static float NotNegative(float value, string name) =>
        value >= 0 ? value : throw new ArgumentOutOfRangeException(name, value, "It cannot be negative.");

    private void StandOut() => (showSel, selectLenOff, curGap) = (true, SELECT_LEN_OFF, NORMAL_CARD_GAP);

    private void Put(int card, float angle)
    {
        var turn = MathX.FromEuler(new Vector3(0, 0, angle));
        var place = Vector3.Transform(card == selIdx ? RADIUS with { X = RADIUS.X + selectLenOff } : RADIUS, turn);
        childrens[card].anchoredPosition = new Vector2(place.X, place.Y);
        childrens[card].LocalRotation = turn;
    }

    private void LayOnTop()
    {
        var at = Array.IndexOf(drawn, selIdx);
        Array.Copy(drawn, at + 1, drawn, at, drawn.Length - at - 1);
        drawn[^1] = selIdx;
    }
}
