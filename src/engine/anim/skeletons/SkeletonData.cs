namespace Engine;

/// <summary>A flat figure of pictures on bones, and how it moves. All measures are units of its player's object.</summary>
[Stored]
public sealed class SkeletonData : DataAsset
{
    /// <summary>Parents before their children.</summary>
    public SkeletonBone[] Bones = [];

    /// <summary>Places for pictures; later ones lie on top.</summary>
    public SkeletonSlot[] Slots = [];

    /// <summary>The first has everything; the others what they show instead.</summary>
    public SkeletonSkin[] Skins = [];

    public SkeletonAnimation[] Animations = [];
}
