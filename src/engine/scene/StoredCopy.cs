using System.Collections;

namespace Engine;

/// <summary>Copies stored fields, with copies of their records, lists and arrays; assets are shared.</summary>
/// <param name="twins">
/// For each object of the copied tree its copy, so that references within the tree stay within; copied records join it.
/// </param>
internal sealed class StoredCopy(Dictionary<object, object> twins)
{
    public void Fill(object from, object to)
    {
        foreach (var field in StoredClass.Of(from.GetType()).Fields) field.Set(to, Value(field.Get(from)));
    }

    private object? Value(object? value)
    {
        if (value == null || StoredKinds.IsValue(value.GetType())) return value;
        if (twins.TryGetValue(value, out var twin)) return twin;
        return value switch
        {
            EngineObject => value,
            Array array => Items(array),
            IList list => Items(list),
            _ => Record(value),
        };
    }

    private Array Items(Array array)
    {
        var copy = (Array)array.Clone();
        if (StoredKinds.IsValue(array.GetType().GetElementType()!)) return copy;
        for (var i = 0; i < copy.Length; i++) copy.SetValue(Value(copy.GetValue(i)), i);
        return copy;
    }

    private IList Items(IList list)
    {
        var copy = (IList)Activator.CreateInstance(list.GetType())!;
        foreach (var item in list) copy.Add(Value(item));
        return copy;
    }

    private object Record(object record)
    {
        var copy = StoredClass.New(record.GetType());
        if (!record.GetType().IsValueType) twins[record] = copy;
        Fill(record, copy);
        return copy;
    }
}
