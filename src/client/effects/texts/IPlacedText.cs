using System.Numerics;

namespace zub.anim;

/// <summary>Something over a head beside which others must find their place.</summary>
internal interface IPlacedText
{
    /// <summary>Where it began, before it made way for others.</summary>
    Vector3 birthPos { get; }

    Vector3 showPos { get; }

    /// <summary>Makes way for another one.</summary>
    void Stop();
}
