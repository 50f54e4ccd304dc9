using Builder;

namespace Content.Island;

/// <summary>The soft dark spot on the ground that the client lays under every model.</summary>
internal static class ContactShadow
{
    private const string Name = "EF_mod_heroshadow";

    public static void AddTo(PackageDraft package)
    {
        var spot = new Spots();
        spot.Shadow(0, 0, 0, 0.62f, 0.5f, strength: 170);
        package.Mesh("shadow", spot.ToMesh());
        package.Materials("content/island/shadow");
        package.Template(package.Shape(Name, null, "shadow", "shadow"));
    }
}
