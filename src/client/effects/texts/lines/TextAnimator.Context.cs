using System.Numerics;
using Engine;

namespace Qelix;

public sealed partial class TextAnimator
{
    /// <summary>How all characters of a text look at a time.</summary>
    public sealed class Context
    {
        public float lastTime { get; private set; }

        public float curTime
        {
            get;
            set
            {
                lastTime = field;
                field = value;
            }
        }

        public Color colorBlend { get; set; } = new(1, 1, 1, 1);

        public Color colorOverlay { get; set; }

        public float alpha { get; set; } = 1;

        /// <summary>Degrees.</summary>
        public float angle { get; set; }

        public float scale { get; set; } = 1;

        public Vector2 offset { get; set; }

        public float textSpace { get; set; }
    }

    /// <summary>A character in its place.</summary>
    private sealed class CharData
    {
        public Vector2 size;
        public Vector2 pos;

        /// <summary>Null for a character that the sheet lacks.</summary>
        public Sprite? sprite;

        /// <summary>Its place as a share of the line's length.</summary>
        public float xPos;
    }
}
