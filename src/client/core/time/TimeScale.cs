using Engine;

namespace zub.util;

/// <summary>
/// Owns the speed of game time. Whoever wants another speed claims it and gives only the own claim back; of several the
/// newest counts, and without one the game runs at its usual speed. While the window is minimised game time stands
/// still, whatever is claimed.
/// </summary>
public static class TimeScale
{
    private const float Usual = 1;

    private static readonly List<Claim> claims = [];

    /// <summary>What the clock goes back to when the window does.</summary>
    private static float speedBefore;

    /// <summary>Whether the window is minimised.</summary>
    public static bool IsHalted
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            // Scripts may give the engine a speed without a claim, before and meanwhile.
            if (value) (speedBefore, Clock.Scale) = (Clock.Scale, 0);
            else if (Clock.Scale == 0) Clock.Scale = speedBefore;
        }
    }

    private static float Current => claims.Count > 0 ? claims[^1].Speed : Usual;

    /// <summary>Asks for a speed until the claim is disposed of. Its speed may change meanwhile.</summary>
    public static Claim Take(float speed)
    {
        var claim = new Claim();
        claims.Add(claim);
        claim.Speed = speed;
        return claim;
    }

    /// <summary>Ends all claims. What their owners still do with them changes nothing.</summary>
    public static void Reset()
    {
        claims.Clear();
        Apply();
    }

    private static void Apply()
    {
        if (IsHalted) speedBefore = Current;
        else Clock.Scale = Current;
    }

    public sealed class Claim : IDisposable
    {
        /// <summary>1 is the usual speed. Game time never runs backwards.</summary>
        public float Speed
        {
            get;
            set
            {
                field = value > 0 ? value : 0;
                Apply();
            }
        }

        public void Dispose()
        {
            claims.Remove(this);
            Apply();
        }
    }
}
