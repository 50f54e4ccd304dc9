namespace Engine;

/// <summary>A package that is being opened. Disposing it before it is done closes the package as soon as it is there.</summary>
public sealed class PackageRequest : IRequest, IDisposable
{
    private bool disposed;

    internal PackageRequest(Task<Package> opening) => Finish(opening);

    public bool Done { get; private set; }

    /// <summary>Why there is no package; empty on success.</summary>
    public string Error { get; private set; } = "";

    public Package? Package { get; private set; }

    public void Dispose() => disposed = true;

    private async void Finish(Task<Package> opening)
    {
        try
        {
            var package = await opening;
            if (disposed) Life.DestroyNow(package);
            else Package = package.Listed();
        }
        catch (Exception e)
        {
            Error = e.Message;
        }
        Done = true;
    }
}
