namespace Engine;

/// <summary>A package that is being opened. Disposing the request closes the package, be it there already or not yet.</summary>
public sealed class PackageRequest : IRequest, IDisposable
{
    private bool disposed;

    internal PackageRequest(Task<Package> opening) => Finish(opening);

    public bool Done { get; private set; }

    /// <summary>Why there is no package; empty on success.</summary>
    public string Error { get; private set; } = "";

    public Package? Package { get; private set; }

    public void Dispose()
    {
        disposed = true;
        if (Package.Alive()) Life.DestroyNow(Package);
    }

    private async void Finish(Task<Package> opening)
    {
        try
        {
            var package = await opening.ConfigureAwait(ConfigureAwaitOptions.ForceYielding | ConfigureAwaitOptions.ContinueOnCapturedContext);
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
