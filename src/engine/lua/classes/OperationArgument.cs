using System.Linq.Expressions;
using System.Reflection;

namespace Engine;

/// <summary>One declared argument of an operation.</summary>
internal sealed class OperationArgument
{
    private readonly ParameterInfo? declaration;
    private readonly FieldInfo? kept;
    private readonly object? fallback;

    /// <summary>What is written to a field.</summary>
    public OperationArgument(FieldInfo field) => (kept, Type) = (field, field.FieldType);

    public OperationArgument(ParameterInfo parameter)
    {
        declaration = parameter;
        Type = parameter.ParameterType.IsByRef ? parameter.ParameterType.GetElementType()! : parameter.ParameterType;
        IsResult = parameter.IsOut;
        Returns = parameter.ParameterType.IsByRef && !parameter.IsIn;
        TakesRest = parameter.IsDefined(typeof(ParamArrayAttribute));
        IsOptional = parameter.HasDefaultValue || TakesRest;
        fallback = parameter.HasDefaultValue ? parameter.DefaultValue : null;
    }

    public Type Type { get; }

    /// <summary>Only comes out.</summary>
    public bool IsResult { get; }

    public bool Returns { get; }

    public bool IsOptional { get; }

    /// <summary>Declared without null. Scripts may pass nil all the same; many operations do without.</summary>
    public bool IsNeeded
    {
        get
        {
            var context = new NullabilityInfoContext();
            var declared = kept != null ? context.Create(kept) : context.Create(declaration!);
            return (TakesRest ? declared.ElementType! : declared).WriteState == NullabilityState.NotNull;
        }
    }

    /// <summary>
    /// Whether nil is refused at once: a field or property would keep it, and fail when nobody knows who wrote it. Texts do
    /// without.
    /// </summary>
    private bool RefusesNil => (kept != null || IsProperty) && !Type.IsValueType && Type != typeof(string) && IsNeeded;

    /// <summary>Whether it is what a property is set to.</summary>
    private bool IsProperty => declaration?.Member is MethodInfo { IsSpecialName: true } setter && setter.Name.StartsWith("set_") && setter.GetParameters().Length == 1;

    /// <summary>Takes all further arguments as an array.</summary>
    public bool TakesRest { get; }

    public LuaValue Value => field ??= LuaValue.Of(Type);

    public LuaValue? ItemValue => field ??= TakesRest ? LuaValue.Of(Type.GetElementType()!) : null;

    public static Expression ValueOf(Type type)
    {
        // Made before the code that uses it is compiled, it is a constant there.
        LuaValue.Of(type);
        return Expression.Field(null, typeof(LuaValue<>).MakeGenericType(type), nameof(LuaValue<>.Only));
    }

    /// <summary>Code that takes the argument from its place on the stack.</summary>
    public Expression Read(Expression state, Expression count, int at)
    {
        if (TakesRest) return Expression.Call(typeof(OperationArgument), nameof(Rest), [Type.GetElementType()!], state, count, Expression.Constant(at));

        Expression read = Expression.Call(ValueOf(Type), nameof(LuaValue<>.Read), null, state, Expression.Constant(at));
        if (declaration?.GetCustomAttribute<GameFileAttribute>() is { } file) read = Expression.Call(typeof(ScriptFiles), nameof(ScriptFiles.Reach), null, read, Expression.Constant(file.Writes));
        if (RefusesNil) return Expression.Coalesce(read, Expression.Throw(Expression.New(typeof(ArgumentNullException)), Type));
        if (!IsOptional) return read;
        Expression missing = fallback == null ? Expression.Default(Type) : Expression.Convert(Expression.Constant(fallback), Type);
        return Expression.Condition(Expression.GreaterThanOrEqual(count, Expression.Constant(at)), read, missing);
    }

    private static T?[] Rest<T>(LuaState s, int count, int from)
    {
        // A script can hand on an array that it got.
        if (count == from && s.Objects.At(from) is T[] whole) return whole;
        var rest = new T?[Math.Max(count - from + 1, 0)];
        for (var i = 0; i < rest.Length; i++) rest[i] = LuaValue<T>.Only.Read(s, from + i);
        return rest;
    }
}
