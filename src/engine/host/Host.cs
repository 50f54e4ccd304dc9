using System.Reflection;

namespace Engine;

/// <summary>The machine's own program around the game: it is called by name, and answers with messages to scene objects.</summary>
public static class Host
{
    private static readonly Dictionary<(string Class, string Field), object> objects = [];

    public static void Register(string className, string field, object target) => objects[(className, field)] = target;

    /// <summary>
    /// Calls, in a later frame, every public method of that name on an object's components that takes one text or
    /// nothing. Any thread may post.
    /// </summary>
    public static void Post(string objectName, string method, string text) =>
        MainThread.Post(() => Deliver(objectName, method, text));

    internal static object? Find(string className, string field) => objects.GetValueOrDefault((className, field));

    private static void Deliver(string objectName, string method, string text)
    {
        var receivers = new List<Component>();
        if (SceneObject.Find(objectName) is { ActiveInTree: true } target) target.GetAll(receivers);
        var delivered = false;
        foreach (var receiver in receivers)
        {
            foreach (var candidate in receiver.GetType().GetMethods(BindingFlags.Instance | BindingFlags.Public))
            {
                if (candidate.Name != method) continue;
                var parameters = candidate.GetParameters();
                if (parameters.Length > 1 || parameters.Length == 1 && parameters[0].ParameterType != typeof(string)) continue;
                delivered = true;
                try
                {
                    candidate.Invoke(receiver, BindingFlags.DoNotWrapExceptions, null, parameters.Length == 0 ? null : [text], null);
                }
                catch (Exception failure)
                {
                    Log.Exception(failure);
                }
            }
        }
        if (!delivered) Log.Error($"Nobody took the host's message {method} to {objectName}.");
    }
}
