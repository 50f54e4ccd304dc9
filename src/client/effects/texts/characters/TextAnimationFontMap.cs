using Engine;

namespace Qelix;

/// <summary>The pictures of characters. Of a character that is listed twice, the later picture counts.</summary>
public sealed class TextAnimationFontMap : Component
{
    /// <summary>One character each.</summary>
    public List<string> _keys = [];

    public Sprite?[] _sprites = [];

    private readonly Dictionary<string, int> _key2Index = [];

    /// <summary>Null for a character without a picture.</summary>
    public Sprite? Get(string key) => _key2Index.TryGetValue(key, out var at) && at < _sprites.Length ? _sprites[at] : null;

    public void RefreshKeyIndex()
    {
        _key2Index.Clear();
        for (var i = 0; i < _keys.Count; i++) _key2Index[_keys[i]] = i;
    }
}
