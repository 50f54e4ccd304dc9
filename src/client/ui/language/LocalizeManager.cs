namespace zub;

/// <summary>Knows everything on the screen that depends on the language.</summary>
public sealed class LocalizeManager
{
    private readonly List<LocalizeBase> _items = [];

    public void Add(LocalizeBase item) => _items.Add(item);

    public void Remove(LocalizeBase item) => _items.Remove(item);

    public void UpdateLocalization()
    {
        foreach (var item in _items.ToArray()) item.OnLocalizationChange();
    }
}
