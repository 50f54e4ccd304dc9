using System.Diagnostics.CodeAnalysis;
using System.Reflection;

namespace Engine;

/// <summary>Hands pointer events to the components that implement a handler interface.</summary>
public static class Events
{
    /// <summary>
    /// Calls every active component of <paramref name="o"/> that has the handler, in component order. An object that is
    /// handling this very event does not get it again: overlays pass events on to each other.
    /// </summary>
    /// <returns>Whether anybody was called.</returns>
    public static bool Send<T>(SceneObject o, PointerEvent e)
        where T : class
    {
        if (!Hears(o)) return false;
        using var handlers = Components<T>.Of(o);
        if (handlers.List.Count == 0 || !e.Enter(o, typeof(T))) return false;
        foreach (var handler in handlers.List)
        {
            try
            {
                if (((Component)(object)handler).IsActive()) Handler<T>.Call(handler, e);
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }
        e.Leave();
        return true;
    }

    /// <summary>Sends to the first object at or above <paramref name="o"/> that has the handler, and answers that object.</summary>
    public static SceneObject? SendUp<T>(SceneObject? o, PointerEvent e)
        where T : class
    {
        var target = HandlerOf<T>(o);
        return target != null && Send<T>(target, e) ? target : null;
    }

    /// <summary>The first object at or above <paramref name="o"/> with an active component of that kind.</summary>
    public static SceneObject? HandlerOf<T>(SceneObject? o)
        where T : class
    {
        if (!Hears(o)) return null;
        for (var at = o.Transform; at != null; at = at.Parent)
        {
            using var handlers = Components<T>.Of(at.Object);
            if (handlers.List.Count > 0) return at.Object;
        }
        return null;
    }

    /// <summary>What is switched off or destroyed, alone or with something above it, hears nothing.</summary>
    internal static bool Hears([NotNullWhen(true)] SceneObject? o) => o.Alive() && o.ActiveInTree && !o.IsSuspended;

    private static class Handler<T>
    {
        public static readonly Action<T, PointerEvent> Call = TheOnlyMethod().CreateDelegate<Action<T, PointerEvent>>();

        private static MethodInfo TheOnlyMethod()
        {
            var methods = typeof(T).GetMethods();
            return typeof(T).IsInterface && methods.Length == 1
                ? methods[0]
                : throw new ArgumentException($"{typeof(T).Name} is no handler: it needs to be an interface with one method.");
        }
    }
}
