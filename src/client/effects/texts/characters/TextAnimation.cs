using System.Numerics;
using Engine;

namespace Qelix;

/// <summary>How the characters of a text move. Each character has a copy of its own.</summary>
public sealed class TextAnimation : XTimeline
{
    /// <summary>Whether it was ever sampled.</summary>
    public bool HasSetData { get; private set; }

    /// <summary>Samples the time for one character, which gets the <paramref name="result"/>.</summary>
    public void Simple(float time, ProcessData result)
    {
        foreach (var track in Tracks)
        {
            foreach (var cell in track.Cells)
            {
                if (cell is TextAnimationCell movement) movement.Data = result;
            }
        }
        HasSetData = true;
        Simple(time);
    }

    /// <summary>How one character looks at a time.</summary>
    public sealed class ProcessData
    {
        public ProcessData() => Reset();

        public int CharIndex { get; set; }

        /// <summary>Of the whole text.</summary>
        public int CharLength { get; set; }

        public Color ColorBlend { get; set; }

        public Color ColorOverlay { get; set; }

        public float Alpha { get; set; }

        /// <summary>Degrees.</summary>
        public float Angle { get; set; }

        public float Scale { get; set; }

        public Vector2 Position { get; set; }

        /// <summary>Between this character and the one before.</summary>
        public float TextSpace { get; set; }

        public void Reset()
        {
            (ColorBlend, ColorOverlay) = (Color.White, default);
            (Alpha, Angle, Scale, Position, TextSpace) = (1, 0, 1, Vector2.Zero, 0);
        }
    }
}
