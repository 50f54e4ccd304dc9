using Engine;

namespace zub.ui.common;

/// <summary>A picture that was taken from a package or from the web, and all that were given it and still exist.</summary>
internal sealed class PictureItem<TPicture, TUser>(TPicture? picture)
    where TPicture : EngineObject
    where TUser : EngineObject
{
    private readonly HashSet<TUser> users = [];
    private float removeTm;

    /// <summary>Null when the package has none of that name.</summary>
    public TPicture? Picture => picture;

    public void AddUser(TUser? user)
    {
        if (user.Alive()) users.Add(user);
    }

    /// <summary>
    /// Whether the picture can go: its users were found destroyed by an earlier look, and the grace since then is over.
    /// </summary>
    public bool IsUnused(float now, float grace)
    {
        if (users.Count == 0) return now > removeTm;
        // A destroyed image would keep its whole dialog in memory for as long as anybody shows the picture.
        users.RemoveWhere(static user => !user.Alive());
        if (users.Count == 0) removeTm = now + grace;
        return false;
    }
}
