namespace Engine;

public sealed partial class Package
{
    /// <summary>
    /// Lets go of all assets that nothing but their package refers to. The garbage collector finds them, and what they
    /// hold beside managed memory is freed over the next frames.
    /// </summary>
    public static void FreeUnused()
    {
        foreach (var package in open)
        {
            for (var slot = package.newest; slot != null; slot = slot.Older) slot.Loosen();
        }
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
    }
}
