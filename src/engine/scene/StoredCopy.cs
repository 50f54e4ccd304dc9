using System.Collections;

namespace Engine;

/// <summary>Copies stored fields, with copies of their records, lists and arrays; assets are shared.</summary>
internal static class StoredCopy
{
    /// <param name="twins">For each object of the copied tree its copy: references within the tree point there.</param>
    public static void Fill(object from, object to, IReadOnlyDictionary<EngineObject, EngineObject> twins)
    {
        foreach (var field in StoredClass.Of(from.GetType()).Fields) field.Set(to, Value(field.Get(from), twins));
    }

    private static object? Value(object? value, IReadOnlyDictionary<EngineObject, EngineObject> twins)
    {
        switch (value)
        {
            case null or string or Curve or Delegate:
                return value;
            case EngineObject reference:
                return twins.GetValueOrDefault(reference, reference);
            case Array array:
                var copy = (Array)array.Clone();
                if (IsPlain(array.GetType().GetElementType()!)) return copy;
                for (var i = 0; i < copy.Length; i++) copy.SetValue(Value(copy.GetValue(i), twins), i);
                return copy;
            case IList list:
                var items = (IList)Activator.CreateInstance(value.GetType())!;
                foreach (var item in list) items.Add(Value(item, twins));
                return items;
        }
        if (IsPlain(value.GetType())) return value;
        var record = StoredClass.New(value.GetType());
        Fill(value, record, twins);
        return record;
    }

    /// <summary>Numbers, enums, vectors, colours: values without references.</summary>
    private static bool IsPlain(Type type) =>
        type.IsPrimitive || type.IsEnum || type.IsValueType && !type.IsDefined(typeof(StoredAttribute), false) && type.Namespace is "System.Numerics" or "Engine" or "System";
}
