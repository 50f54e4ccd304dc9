/*
 * Bits that combine: Bold | Italic is 1 | 2 = 3, BoldItalic.
 */
namespace Engine;

[Flags]
public enum TextStyle
{
    Normal = 0,
    Bold = 1,
    Italic = 2,
    BoldItalic = 3,
}
