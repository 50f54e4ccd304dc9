namespace Engine;

/// <summary>A class of the machine's own program, by its name; its registered objects are its fields.</summary>
public sealed class HostClass(string name) : IDisposable
{
    public T? Get<T>(string field) => HostObject.Convert<T>(Host.Find(name, field));

    /// <summary>Calls a method of the class itself: of the object that is registered without a field.</summary>
    public T? Call<T>(string method, object?[] args) =>
        new HostObject(Host.Find(name, "") ?? throw new HostError($"The host has no class {name} with methods.")).Call<T>(method, args);

    public void Dispose()
    {
    }
}
