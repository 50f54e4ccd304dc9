/*
 * Runs the calls stored with an event by finding their methods by name through reflection. A
 * derived event checks HasWired and hands its value, or null, to RunWired, which picks the
 * argument for each call; Run then finds the method and Fit converts the argument to the
 * parameter's type.
 */
using System.Globalization;
using System.Reflection;

namespace Engine;

/// <summary>What the events of widgets share: calls that templates connect with them, by the method's name.</summary>
public abstract class WiredEvent
{
    private const BindingFlags AnyMethod = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    [Stored("wired")] internal WiredCall[] Wired { get; set; } = [];

    private protected bool HasWired => Wired.Length > 0;

    private protected void RunWired(object? value)
    {
        foreach (var call in Wired)
        {
            if (!call.Target.Alive()) continue;
            try
            {
                Run(call.Target, call.Method, call.Value.Length > 0 ? call.Value : value);
            }
            catch (Exception e)
            {
                // Reflection wraps what the called method throws, so the inner exception is the
                // one that tells the cause; a failed conversion in Fit arrives unwrapped.
                Log.Exception((e as TargetInvocationException)?.InnerException ?? e);
            }
        }
    }

    /// <summary>A method without parameters fits any event.</summary>
    private static void Run(EngineObject target, string name, object? value)
    {
        // Climbs the base types one by one because reflection on a derived type leaves out the
        // private methods of its bases.
        for (var type = target.GetType(); type != null; type = type.BaseType)
        {
            foreach (var member in type.GetMember(name, MemberTypes.Method, AnyMethod))
            {
                var method = (MethodInfo)member;
                var parameters = method.GetParameters();
                if (parameters.Length > 1) continue;
                method.Invoke(target, parameters.Length == 0 ? null : [Fit(value, parameters[0].ParameterType)]);
                return;
            }
        }
        Log.Warn($"An event of the interface calls {target.GetType().Name}.{name}, which does not exist.");
    }

    private static object? Fit(object? value, Type wanted)
    {
        if (value == null || wanted.IsInstanceOfType(value)) return value;
        // The text "0.5" becomes the float 0.5 under any system culture.
        return value is string text && wanted.IsEnum ? Enum.Parse(wanted, text) : Convert.ChangeType(value, wanted, CultureInfo.InvariantCulture);
    }
}
