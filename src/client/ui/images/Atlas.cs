using Engine;

namespace zub.ui.component;

/// <summary>Sprites of a template that its images show by name.</summary>
[Stored("zub.ui.component.Atlas")]
public sealed class Atlas : Component
{
    public List<Sprite?> sprites = [];

    private Dictionary<string, Sprite>? spriteDict;

    /// <summary>Null when there is none of that name; of several the last one counts.</summary>
    public Sprite? GetSprite(string name) => (spriteDict ??= ByName()).GetValueOrDefault(name);

    private Dictionary<string, Sprite> ByName()
    {
        var named = new Dictionary<string, Sprite>();
        foreach (var sprite in sprites)
        {
            if (sprite.Alive()) named[sprite.Name] = sprite;
        }
        return named;
    }
}
