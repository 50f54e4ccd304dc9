/*
 * Draws the same two figures twice, through two cameras in the same place with the same view, the
 * lower one changed by MirrorCamera.
 */
using System.Numerics;
using Gallery.Roles;

namespace Gallery;

/// <summary>Two keepers, and below them the same two as a mirror shows them.</summary>
internal static class Mirror
{
    [GalleryScene("mirror")]
    private static void Show()
    {
        var straight = Heroes.Light(new Vector3(0, 4, -13), new Vector3(0, 0.8f, 0), 15);
        var mirrored = Shapes.Put<Camera>("mirror", default);
        // Copied before the viewports are set, so each camera ends with its own part: the mirror
        // from 0 to 0.495, the straight one from 0.505 to 1, with a strip of 0.01 between.
        mirrored.CopyFrom(straight);
        (mirrored.Transform.Position, mirrored.Transform.Rotation) = (straight.Transform.Position, straight.Transform.Rotation);
        (straight.Viewport, mirrored.Viewport) = (new Rect(0, 0.505f, 1, 0.495f), new Rect(0, 0, 1, 0.495f));
        mirrored.Object.Add<MirrorCamera>();
        var cast = new Cast();
        cast.Put(2, new Vector3(-0.9f, 0, 0), 150);
        cast.Put(0, new Vector3(0.9f, 0, 0), 180);
    }
}
