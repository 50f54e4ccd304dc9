/*
 * Gives the untyped Add and Remove of the hub a typed face, so that the compiler checks a
 * handler's form. Plain and answering listeners share one table, and the first handler fixes the
 * delegate type of its event. A handler of another type throws a ListenerException until the last
 * one is removed and the entry goes with it.
 */
namespace zub;

public static partial class Messenger
{
    /// <summary>
    /// Adding the same handler again moves it to the end: A, B and then A gives B, A. A null
    /// handler is logged and ignored.
    /// </summary>
    public static void AddListener(string eventType, Callback handler) => Add(eventType, handler);

    public static void AddListener<T>(string eventType, Callback<T> handler) => Add(eventType, handler);

    public static void AddListener<T, U>(string eventType, Callback<T, U> handler) => Add(eventType, handler);

    public static void AddListener<T, U, V>(string eventType, Callback<T, U, V> handler) => Add(eventType, handler);

    public static void AddListener<T, U, V, W>(string eventType, Callback<T, U, V, W> handler) => Add(eventType, handler);

    /// <summary>
    /// Handlers match by target and method, so pass the same method or a kept delegate. Null or an
    /// unknown event does nothing.
    /// </summary>
    public static void RemoveListener(string eventType, Callback handler) => Remove(eventType, handler);

    public static void RemoveListener<T>(string eventType, Callback<T> handler) => Remove(eventType, handler);

    public static void RemoveListener<T, U>(string eventType, Callback<T, U> handler) => Remove(eventType, handler);

    public static void RemoveListener<T, U, V>(string eventType, Callback<T, U, V> handler) => Remove(eventType, handler);

    /// <summary>
    /// Order matters here, since a request returns what the last handler in the chain gives.
    /// </summary>
    public static void AddReturnListener(string eventType, CallbackReturn handler) => Add(eventType, handler);

    public static void AddReturnListener<T>(string eventType, CallbackReturn<T> handler) => Add(eventType, handler);

    public static void AddReturnListener<T, U>(string eventType, CallbackReturn<T, U> handler) => Add(eventType, handler);

    public static void AddReturnListener<T, U, V>(string eventType, CallbackReturn<T, U, V> handler) => Add(eventType, handler);

    public static void RemoveReturnListener(string eventType, CallbackReturn handler) => Remove(eventType, handler);

    public static void RemoveReturnListener<T>(string eventType, CallbackReturn<T> handler) => Remove(eventType, handler);

    public static void RemoveReturnListener<T, U>(string eventType, CallbackReturn<T, U> handler) => Remove(eventType, handler);

    public static void RemoveReturnListener<T, U, V>(string eventType, CallbackReturn<T, U, V> handler) => Remove(eventType, handler);
}
