using zub.util;

namespace zub;

/// <summary>
/// The event hub through which the subsystems meet: listeners and broadcasts find each other by an event's name and
/// the exact types of its arguments. Every event is declared once, as a constant with its arguments in the comment behind
/// it. The scripts are asked first, and any answer of theirs ends an event. Main thread only.
/// The client raises its events by <see cref="Tell(string)"/>, where each listener fails alone. By
/// <see cref="Broadcast(string)"/>, which scripts use, the first failure ends the event.
/// </summary>
public static partial class Messenger
{
    private static readonly Dictionary<string, Delegate> eventTable = [];
    private static readonly List<string> permanentMessages = [];

    /// <summary>Offers events to the scripts; null while no script listens.</summary>
    public static LuaCallback? luaCallback { get; set; }

    /// <summary>All listeners of all events.</summary>
    internal static int ListenerCount => eventTable.Values.Sum(static chain => chain.GetInvocationList().Length);

    /// <summary>Keeps the listeners of an event through every clean-up.</summary>
    public static void MarkAsPermanent(string eventType) => permanentMessages.Add(eventType);

    /// <summary>Removes all listeners except those of permanent events.</summary>
    public static void Cleanup()
    {
        foreach (var eventType in eventTable.Keys.Except(permanentMessages).ToList()) eventTable.Remove(eventType);
    }

    public static void PrintEventTable()
    {
        Engine.Log.Info("\t\t\t=== MESSENGER PrintEventTable ===");
        foreach (var (eventType, chain) in eventTable) Engine.Log.Info("\t\t\t" + eventType + "\t\t" + chain);
        Engine.Log.Info("\n");
    }

    public static BroadcastException CreateBroadcastSignatureException(string eventType) =>
        new($"Broadcasting message \"{eventType}\" but listeners have a different signature than the broadcaster.");

    /// <summary>Puts a handler at the end of its event's chain, where it stands only once.</summary>
    private static void Add(string eventType, Delegate? handler)
    {
        if (handler == null)
        {
            LoggerHelper.Error("handler is null,eventType:" + eventType, true);
            return;
        }
        OnListenerAdding(eventType, handler);
        eventTable[eventType] = Delegate.Combine(Delegate.Remove(eventTable.GetValueOrDefault(eventType), handler), handler)!;
    }

    private static void Remove(string eventType, Delegate? handler)
    {
        if (handler == null || !eventTable.TryGetValue(eventType, out var chain)) return;
        OnListenerRemoving(eventType, handler);
        if (Delegate.Remove(chain, handler) is { } rest) eventTable[eventType] = rest;
        else eventTable.Remove(eventType);
    }

    private static void OnListenerAdding(string eventType, Delegate listenerBeingAdded)
    {
        if (!eventTable.TryGetValue(eventType, out var chain) || chain.GetType() == listenerBeingAdded.GetType()) return;
        throw new ListenerException(
            $"Attempting to add listener with inconsistent signature for event type {eventType}. Current listeners have "
            + $"type {chain.GetType().Name} and listener being added has type {listenerBeingAdded.GetType().Name}");
    }

    private static void OnListenerRemoving(string eventType, Delegate listenerBeingRemoved)
    {
        var chain = eventTable[eventType];
        if (chain.GetType() == listenerBeingRemoved.GetType()) return;
        throw new ListenerException(
            $"Attempting to remove listener with inconsistent signature for event type {eventType}. Current listeners "
            + $"have type {chain.GetType().Name} and listener being removed has type {listenerBeingRemoved.GetType().Name}");
    }

    /// <summary>A listener's signature differs from that of its event.</summary>
    public sealed class ListenerException(string message) : Exception(message);

    /// <summary>The listeners of a requested value have another signature than the request.</summary>
    public sealed class BroadcastException(string message) : Exception(message);
}
