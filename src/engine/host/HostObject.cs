/*
 * Calls methods of a wrapped object by name through reflection and converts what they return. Both
 * forms of Call go through Invoke, which lets a HostRecorder answer for itself and otherwise
 * reports a missing method, unfitting arguments or an error inside as a HostError. The generic
 * form then hands the result to Convert, which HostClass uses for registered objects too.
 */
using System.Globalization;
using System.Reflection;

namespace Engine;

/// <summary>An object of the machine's own program, called by the names of its methods.</summary>
public class HostObject : IDisposable
{
    private readonly object target;

    internal HostObject(object target) => this.target = target;

    public void Call(string method, object?[] args) => Invoke(method, args);

    public T? Call<T>(string method, object?[] args) => Convert<T>(Invoke(method, args));

    public void Dispose() => GC.SuppressFinalize(this);

    /// <summary>
    /// A fitting value passes unchanged before wrapping or conversion is tried; an error of
    /// ChangeType leaves as it is, not as a HostError.
    /// </summary>
    internal static T? Convert<T>(object? result) => result switch
    {
        null => default,
        T fitting => fitting,
        _ when typeof(T) == typeof(HostObject) => (T)(object)new HostObject(result),
        _ => (T)System.Convert.ChangeType(result, typeof(T), CultureInfo.InvariantCulture),
    };

    private object? Invoke(string name, object?[] args)
    {
        if (target is HostRecorder recorder) return recorder.Answer(name, args);
        var method = Array.Find(target.GetType().GetMethods(), method => method.Name == name && method.GetParameters().Length == args.Length)
            ?? throw new HostError($"The host has no method {name} with {args.Length} arguments.");
        try
        {
            return method.Invoke(target, args);
        }
        catch (TargetInvocationException failure)
        {
            throw new HostError($"The host's method {name} failed: {failure.InnerException!.Message}", failure.InnerException);
        }
        catch (ArgumentException failure)
        {
            throw new HostError($"The host's method {name} takes other arguments: {failure.Message}", failure);
        }
    }
}
