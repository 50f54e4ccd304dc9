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

        public Color colorBlend { get; set; } = Color.White;

        public Color colorOverlay { get; set; }

        public float alpha { get; set; } = 1;

        /// <summary>Degrees.</summary>
        public float angle { get; set; }

        public float scale { get; set; } = 1;

        public Vector2 offset { get; set; }

        public float textSpace { get; set; }

        /// <summary>Kept for who looks at single characters, like the next one.</summary>
        public int CharIndex { get; set; }

        public int CharLength { get; set; }

        /// <summary>Looks like an untouched text again, at the same time.</summary>
        public void Reset()
        {
            (colorBlend, colorOverlay, alpha) = (Color.White, default, 1);
            (angle, scale, offset, textSpace) = (0, 1, default, 0);
        }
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
