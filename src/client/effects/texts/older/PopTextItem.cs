using System.Numerics;
using zub.config;

namespace zub.anim;

/// <summary>A floating number of <see cref="PopTextPlayer"/> that is shown a moment later.</summary>
public sealed class PopTextItem
{
    public string txt { get; set; } = "";

    public Vector3 pos { get; set; }

    public ColorTableConfig? cfg { get; set; }

    /// <summary>Game time from which it waits.</summary>
    public float startTime { get; set; }
}
