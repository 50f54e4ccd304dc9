using System.Reflection;

namespace Engine;

/// <summary>Calls of methods by name.</summary>
public sealed partial class SceneObject
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Dictionary<(Type, string, Type?), MethodInfo?> methods = [];

    /// <summary>
    /// Calls the method of that name on every component that has one without a parameter or for this argument, as long
    /// as this object is active.
    /// </summary>
    public void Send(string message, object? arg = null)
    {
        if (!ActiveInTree || IsGone) return;
        var receivers = ListPool<Component>.Take();
        receivers.AddRange(components);
        Deliver(receivers, message, arg);
    }

    /// <summary>The same for all active objects of the tree.</summary>
    public void SendDown(string message, object? arg = null)
    {
        if (ActiveInTree) SendTo(this, message, arg, hidden: false);
    }

    /// <summary>The same for all objects of the tree, hidden ones too.</summary>
    public void SendToAll(string message, object? arg = null) => SendTo(this, message, arg, hidden: true);

    private static void SendTo(SceneObject tree, string message, object? arg, bool hidden)
    {
        if (tree.IsGone) return;
        var receivers = ListPool<Component>.Take();
        tree.Collect(receivers, hidden);
        Deliver(receivers, message, arg);
    }

    private static void Deliver(List<Component> receivers, string message, object? arg)
    {
        foreach (var receiver in receivers)
        {
            if (MethodOf(receiver.GetType(), message, arg) is not { } method) continue;
            try
            {
                method.Invoke(receiver, BindingFlags.DoNotWrapExceptions, null, method.GetParameters().Length == 0 ? null : [arg], null);
            }
            catch (Exception failure)
            {
                Log.Exception(failure);
            }
        }
        ListPool<Component>.Return(receivers);
    }

    /// <summary>The most derived method that fits; with an argument rather one that takes it, without one the bare one.</summary>
    private static MethodInfo? MethodOf(Type type, string name, object? arg)
    {
        var key = (type, name, arg?.GetType());
        if (methods.TryGetValue(key, out var known)) return known;

        MethodInfo? found = null;
        for (var at = type; at != typeof(Component) && found == null; at = at.BaseType!)
        {
            foreach (var method in at.GetMethods(Own))
            {
                if (method.Name != name || !Takes(method.GetParameters(), arg)) continue;
                if (found == null || method.GetParameters().Length == (arg == null ? 0 : 1)) found = method;
            }
        }
        return methods[key] = found;
    }

    private static bool Takes(ParameterInfo[] parameters, object? arg) => parameters switch
    {
        [] => true,
        [var only] when arg == null => !only.ParameterType.IsValueType,
        [var only] => only.ParameterType.IsInstanceOfType(arg),
        _ => false,
    };
}
