/*
 * Turns one .NET method, constructor or field access into code that a Lua call can run. Of,
 * Reading and Writing supply the declared types and a body that builds the expression of the
 * access. A MethodGroup ranks its forms by Cost, settles ties with IsMoreDerivedThan, then runs
 * Call on the best one or asks Refuse for the error. Call runs the delegate that Compile builds
 * from body on first need. The count passed in includes the object of an instance member, and
 * Before takes it off.
 */
using System.Linq.Expressions;
using System.Reflection;

namespace Engine;

/// <summary>
/// One form of a member that scripts can call. At its first call it is compiled to code that takes the arguments from
/// the stack and puts the results there, each by its declared type.
/// </summary>
internal sealed class Operation
{
    private readonly string name;
    /// <summary>
    /// Null for static members and constructors, which take no object from the stack.
    /// </summary>
    private readonly Type? self;
    private readonly Type result;
    /// <summary>
    /// All declared parameters, in order; given holds just those that scripts pass.
    /// </summary>
    private readonly OperationArgument[] arguments;
    private readonly OperationArgument[] given;
    private readonly int required;
    private readonly bool takesRest;
    private readonly Func<Expression?, Expression[], Expression> body;
    /// <summary>
    /// Set without a lock: two threads may both compile, and either delegate does the same work.
    /// </summary>
    private LuaCall? compiled;

    private Operation(string name, Type? self, Type result, OperationArgument[] arguments, Func<Expression?, Expression[], Expression> body)
    {
        (this.name, this.self, this.result, this.arguments, this.body) = (name, self, result, arguments, body);
        given = [.. arguments.Where(argument => !argument.IsResult)];
        // Just a number, so optional arguments have to come last: with one required of three, Cost
        // accepts one to three values.
        required = given.Count(argument => !argument.IsOptional);
        takesRest = given is [.., { TakesRest: true }];
    }

    /// <summary>How many values of the stack lie before the first argument.</summary>
    private int Before => self == null ? 0 : 1;

    public static Operation Of(MethodBase method) => method is ConstructorInfo constructor ? Of(constructor) : Of((MethodInfo)method);

    /// <summary>Whether a method takes its arguments from the stack itself, like a <see cref="LuaCall"/>.</summary>
    public static bool UsesStack(MethodInfo method) => method.GetParameters() is [{ } first, _] && first.ParameterType == typeof(LuaState);

    public static LuaCall OnStack(MethodInfo method)
    {
        if (method.IsStatic) return method.CreateDelegate<LuaCall>();
        var state = Expression.Parameter(typeof(LuaState));
        var count = Expression.Parameter(typeof(int));
        // The object is fetched first, but state and count go on unchanged, so the method still
        // finds its object at place 1 and counts it.
        var self = Expression.Call(state, nameof(LuaState.Self), [method.DeclaringType!], Expression.Constant(method.Name));
        return Expression.Lambda<LuaCall>(Expression.Call(self, method, state, count), state, count).Compile();
    }

    public static Operation Reading(FieldInfo field) =>
        new(field.Name, field.IsStatic ? null : field.DeclaringType, field.FieldType, [], (target, _) => Expression.Field(target, field));

    /// <summary>
    /// The declared result is void, so the value of the assignment is not pushed.
    /// </summary>
    public static Operation Writing(FieldInfo field) =>
        new(field.Name, field.IsStatic ? null : field.DeclaringType, typeof(void), [new OperationArgument(field)], (target, values) => Expression.Assign(Expression.Field(target, field), values[0]));

    private static Operation Of(MethodInfo method)
    {
        var self = method.IsStatic ? null : method.DeclaringType;
        OperationArgument[] arguments = [.. method.GetParameters().Select(parameter => new OperationArgument(parameter))];
        return new Operation(NameOf(method), self, method.ReturnType, arguments, (target, values) => Expression.Call(target, method, values));
    }

    /// <summary>As scripts write it: that of a property or event, not of its accessor.</summary>
    private static string NameOf(MethodInfo method) => method.IsSpecialName ? method.Name[(method.Name.IndexOf('_') + 1)..] : method.Name;

    private static Operation Of(ConstructorInfo constructor)
    {
        OperationArgument[] arguments = [.. constructor.GetParameters().Select(parameter => new OperationArgument(parameter))];
        return new Operation("New", null, constructor.DeclaringType!, arguments, (_, values) => Expression.New(constructor, values));
    }

    /// <summary>How well the arguments on the stack fit.</summary>
    public int Cost(LuaState s, int count)
    {
        // Without even an object this becomes -1, which is below any required number and so unfit.
        count -= Before;
        if (count < required || count > given.Length && !takesRest) return LuaValue.Unfit;
        // Taking a rest costs one conversion in advance, so a form with fixed arguments that fits
        // as well is preferred.
        var sum = takesRest ? LuaValue.Conversion : 0;
        for (var i = 0; i < count; i++)
        {
            // Stack places start at 1: the first argument lies at 1 for a static member and at 2
            // behind an object.
            var cost = TypeAt(i).Cost(s, i + 1 + Before);
            if (cost == LuaValue.Unfit) return LuaValue.Unfit;
            sum += cost;
        }
        return sum;
    }

    /// <summary>Compiles it, unless that has happened; any thread may do so.</summary>
    public LuaCall Prepare() => compiled ??= Compile();

    public int Call(LuaState s, int count)
    {
        try
        {
            // Nil arguments are looked for only after the native code has failed on a null, so
            // members that accept nil keep working. If none is missing, the exception passes
            // through unchanged.
            return Prepare()(s, count);
        }
        catch (Exception failure) when (failure is NullReferenceException or ArgumentNullException && MissingAt(s, count) is >= 0 and var missing)
        {
            throw new LuaError(Unfit(s, missing), "", failure);
        }
    }

    /// <summary>Whether each declared type is the other's or derives from it.</summary>
    public bool IsMoreDerivedThan(Operation other)
    {
        // Only the leading arguments that both have are compared. (string) beats (object), but
        // (string, object) and (object, string) do not beat each other, and MethodGroup then keeps
        // the earlier form. Equal types give false too.
        var differs = false;
        for (var i = 0; i < Math.Min(given.Length, other.given.Length); i++)
        {
            var (own, others) = (given[i].Type, other.given[i].Type);
            if (own == others) continue;
            if (!others.IsAssignableFrom(own)) return false;
            differs = true;
        }
        return differs;
    }

    /// <summary>Whether the object that the member belongs to comes first, as ':' passes it.</summary>
    public bool HasObject(LuaState s) => self == null || self.IsInstanceOfType(s.Objects.At(1));

    /// <summary>Why the arguments do not fit.</summary>
    public LuaError Refuse(LuaState s, int count)
    {
        // Checked first, because after a call with '.' the arguments sit one place too low and the
        // messages below would blame the wrong one.
        if (!HasObject(s)) return s.NotCalledOnObject(name);
        count -= Before;
        // Values beyond the declared arguments have no type to test, unless a rest takes them.
        for (var i = 0; i < Math.Min(count, takesRest ? count : given.Length); i++)
        {
            if (TypeAt(i).Cost(s, i + 1 + Before) == LuaValue.Unfit) return new LuaError(Unfit(s, i));
        }
        // Every argument fits its type by now, so the number is wrong. With three arguments, one
        // of them optional, the text says 2 to 3.
        var takes = required == given.Length ? $"{required}" : takesRest ? $"at least {required}" : $"{required} to {given.Length}";
        return new LuaError($"'{name}' takes {takes} arguments, got {Math.Max(count, 0)}");
    }

    /// <summary>
    /// The number in the message leaves out the object: #1 of an instance member is described from
    /// place 2.
    /// </summary>
    private string Unfit(LuaState s, int i) =>
        $"bad argument #{i + 1} to '{name}' ({TypeAt(i).Name} expected, got {LuaValue.Describe(s, i + 1 + Before)})";

    /// <summary>The first argument that native code cannot do without and that is nil or destroyed; -1 when there is none.</summary>
    private int MissingAt(LuaState s, int count)
    {
        // Arguments that the script left out are not reported, only those it passed.
        for (var i = 0; i < Math.Min(count - Before, given.Length); i++)
        {
            if (given[i].IsNeeded && TypeAt(i).ReadObject(s, i + 1 + Before) == null) return i;
        }
        return -1;
    }

    /// <summary>
    /// With (string, params int[]), index 0 is the string and each index from 1 on is a single int.
    /// </summary>
    private LuaValue TypeAt(int i) => takesRest && i >= given.Length - 1 ? given[^1].ItemValue! : given[i].Value;

    private LuaCall Compile()
    {
        var state = Expression.Parameter(typeof(LuaState), "state");
        var count = Expression.Parameter(typeof(int), "count");
        var variables = arguments.Select(argument => Expression.Variable(argument.Type)).ToArray();
        var steps = new List<Expression>();

        // A value type stays in its box here, so that the call can work on the box itself.
        var target = self == null ? null : Expression.Variable(self.IsValueType ? typeof(object) : self);
        if (target != null) steps.Add(Expression.Assign(target, Expression.Call(state, nameof(LuaState.Self), [target.Type], Expression.Constant(name))));
        var at = Before;
        for (var i = 0; i < arguments.Length; i++)
        {
            // An argument that is only a result takes no stack place, so at advances just for
            // those that are read.
            if (!arguments[i].IsResult) steps.Add(Expression.Assign(variables[i], arguments[i].Read(state, count, ++at)));
        }

        // Unbox refers to the value inside the box, so a changed field stays changed in the object
        // that the script holds. For a static member both sides are null and null is passed on.
        var call = body(target?.Type == self ? target : Expression.Unbox(target!, self!), variables);
        steps.Add(result == typeof(void) ? call : Push(state, result, call));
        var results = result == typeof(void) ? 0 : 1;
        for (var i = 0; i < arguments.Length; i++)
        {
            // Read after the call, so the variables hold what it wrote to them. A bool method with
            // one out argument that Returns pushes the bool, then that value, and reports 2.
            if (!arguments[i].Returns) continue;
            steps.Add(Push(state, variables[i].Type, variables[i]));
            results++;
        }
        // The last expression of a block is its value, here the number of results that a LuaCall
        // returns.
        steps.Add(Expression.Constant(results));
        return Expression.Lambda<LuaCall>(Expression.Block(target == null ? variables : [.. variables, target], steps), state, count).Compile();
    }

    /// <summary>
    /// The declared type picks the converter while compiling, not the type of the value at run
    /// time.
    /// </summary>
    private static Expression Push(Expression state, Type type, Expression value) =>
        Expression.Call(OperationArgument.ValueOf(type), nameof(LuaValue<>.Push), null, state, value);
}
