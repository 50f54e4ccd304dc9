using System.Numerics;

namespace Engine;

/// <summary>Shader properties with their values. There are few of them, so a list does.</summary>
internal sealed class PropertyValues
{
    private readonly List<PropertyValue> values = [];

    /// <summary>The property that holds a texture's scale (x, y) and offset (z, w).</summary>
    public static string PlaceOf(string texture) => texture + "Place";

    public void Set(int id, Vector4 v) => Set(new PropertyValue { Id = id, Vector = v });

    public void Set(int id, Texture? v) => Set(new PropertyValue { Id = id, Texture = v });

    public bool TryGet(int id, out PropertyValue value)
    {
        foreach (var each in values)
        {
            if (each.Id != id) continue;
            value = each;
            return true;
        }
        value = default;
        return false;
    }

    public void CopyFrom(PropertyValues other)
    {
        values.Clear();
        values.AddRange(other.values);
    }

    public void Clear() => values.Clear();

    /// <summary>Keeps only textures and one other value.</summary>
    public void ForgetNumbers(int except) => values.RemoveAll(value => value.Texture == null && value.Id != except);

    private void Set(PropertyValue value)
    {
        for (var i = 0; i < values.Count; i++)
        {
            if (values[i].Id != value.Id) continue;
            values[i] = value;
            return;
        }
        values.Add(value);
    }
}
