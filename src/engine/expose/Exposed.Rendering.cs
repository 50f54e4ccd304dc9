/*
 * Lists the drawing classes that scripts see, among them cameras, lights, renderers, materials and
 * textures.
 */
namespace Engine;

internal static partial class Exposed
{
    /// <summary>
    /// A type belongs in one group only: All joins the groups without looking for duplicates, so a
    /// second entry elsewhere would pass the type to LuaBindings.Show twice, each time with just a
    /// part of its names.
    /// </summary>
    private static Dictionary<Type, string> Rendering => new()
    {
        [typeof(Camera)] = """
            Main CullingMask Depth FieldOfView OrthoSize Near Far Orthographic Background Target
            WorldToScreen ScreenToWorld WorldToViewport ViewportToWorld
            """,
        [typeof(Light)] = "Color Intensity",
        [typeof(Renderer)] = "SortingLayer SortingOrder Queue Bounds Shared Own",
        [typeof(SpriteRenderer)] = "Sprite Color Size",
        [typeof(SkinnedRenderer)] = "",
        [typeof(ParticleSystem)] = "Speed StartSize MaxParticles Play Pause Stop Clear",
        [typeof(LineRenderer)] = "SetPoint SetPoints Width WorldSpace",
        [typeof(Material)] = "Has Float Vector ColorOf TextureOf Set Keyword Copy Shader Queue Color MainTexture",
        [typeof(Shader)] = "Find",
        [typeof(Texture)] = "Width Height",
        [typeof(Sprite)] = "Texture Rect Pivot Border",
        [typeof(SceneLook)] = "Fog FogColor FogStart FogEnd Samples",
    };
}
