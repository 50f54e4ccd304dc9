/*
 * Picks for SizeFitter whether an axis is left alone or takes the minimum or the preferred size.
 */
namespace Engine;

public enum FitMode
{
    None,
    Min,
    Preferred,
}
