/*
 * Works out where a skeleton's bones stand and which part each slot shows, at a time of an
 * animation or at rest. The constructor resolves names to indexes once, then fills in the rest
 * pose. ShowParts and Move later start over from the rest data, so time may jump either way. The
 * arrays are sized once, so the data must keep its numbers of bones and slots.
 */
using System.Numerics;

namespace Engine;

/// <summary>How a skeleton stands at one moment.</summary>
internal sealed class SkeletonPose
{
    private readonly SkeletonData data;
    /// <summary>
    /// −1 = no parent; otherwise smaller than the bone's own index, which Move relies on.
    /// </summary>
    private readonly int[] parents;
    private readonly int[] slotBones;
    private readonly Matrix3x2[] places;
    private readonly string[] parts;

    public SkeletonPose(SkeletonData data)
    {
        this.data = data;
        parents = [.. data.Bones.Select((bone, i) => Parent(bone, i))];
        slotBones = [.. data.Slots.Select(slot => Bone(slot.Bone))];
        places = new Matrix3x2[data.Bones.Length];
        parts = new string[data.Slots.Length];
        ShowParts(null, 0);
        Move(null, 0);
    }

    public SkeletonData Data => data;

    /// <summary>The name of the part that a slot shows.</summary>
    public string PartOf(int slot) => parts[slot];

    /// <summary>From a slot's bone to the skeleton.</summary>
    public Matrix3x2 PlaceOf(int slot) => slotBones[slot] >= 0 ? places[slotBones[slot]] : Matrix3x2.Identity;

    public bool TryFind(string bone, out Matrix3x2 place)
    {
        var found = Bone(bone);
        place = found >= 0 ? places[found] : default;
        return found >= 0;
    }

    /// <summary>Each slot shows its part of rest, or what the animation has switched it to.</summary>
    public void ShowParts(SkeletonAnimation? animation, float time)
    {
        for (var i = 0; i < parts.Length; i++) parts[i] = data.Slots[i].Part;
        if (animation == null) return;
        foreach (var change in animation.Parts)
        {
            // Later entries overwrite earlier ones: with switches of one slot at 0.2 and 0.5, time
            // 0.5 shows the second. The cast makes a negative slot huge, so one comparison rejects
            // both ends.
            if (change.Time <= time && (uint)change.Slot < parts.Length) parts[change.Slot] = change.Part;
        }
    }

    public void Move(SkeletonAnimation? animation, float time)
    {
        for (var i = 0; i < places.Length; i++)
        {
            var bone = data.Bones[i];
            var track = TrackOf(animation, bone.Name);
            var turn = track?.Turn?.At(time) ?? bone.Turn;
            var place = Matrix3x2.CreateScale(track?.Width?.At(time) ?? bone.Scale.X, track?.Height?.At(time) ?? bone.Scale.Y)
                * Matrix3x2.CreateRotation(turn * MathX.Degree)
                * Matrix3x2.CreateTranslation(track?.X?.At(time) ?? bone.Place.X, track?.Y?.At(time) ?? bone.Place.Y);
            // The parent's place is already new in this pass. A bone at (1, 0) under a parent at
            // (2, 0) turned by 90 degrees lands at (2, 1).
            places[i] = parents[i] >= 0 ? place * places[parents[i]] : place;
        }
    }

    private static BoneTrack? TrackOf(SkeletonAnimation? animation, string bone)
    {
        if (animation == null) return null;
        foreach (var track in animation.Bones)
        {
            if (track.Bone == bone) return track;
        }
        return null;
    }

    private int Parent(SkeletonBone bone, int place)
    {
        var parent = Bone(bone.Parent);
        // An unknown name gives −1, which passes only if the name is empty; a bone that names
        // itself or a later one fails the first test.
        if (parent < place && (parent >= 0 || bone.Parent == "")) return parent;
        Log.Warn($"Skeleton \"{data.Name}\": the parent \"{bone.Parent}\" of bone \"{bone.Name}\" does not stand before it. The bone hangs on nothing.");
        return -1;
    }

    /// <summary>
    /// The first of equal names wins; −1 when there is none.
    /// </summary>
    private int Bone(string name)
    {
        for (var i = 0; i < data.Bones.Length; i++)
        {
            if (data.Bones[i].Name == name) return i;
        }
        return -1;
    }
}
