namespace Engine;

/// <summary>Assets that are being read. Disposing it before it is done leaves it without a result.</summary>
public sealed class AssetRequest : IRequest, IDisposable
{
    private bool disposed;

    internal AssetRequest(IReadOnlyList<AssetSlot> slots) => Finish(slots);

    public bool Done { get; private set; }

    /// <summary>The first asset; null when there is none.</summary>
    public EngineObject? Asset => All is [var first, ..] ? first : null;

    public EngineObject[] All { get; private set; } = [];

    public void Dispose() => disposed = true;

    /// <summary>
    /// Workers read all that may be read there, what the assets refer to included; the rest needs little time. Forced to
    /// yield, since a worker may be done before the caller even has the request.
    /// </summary>
    private async void Finish(IReadOnlyList<AssetSlot> slots)
    {
        await Task.Run(() =>
        {
            var seen = new HashSet<AssetSlot>();
            foreach (var slot in slots) slot.Prepare(seen);
        }).ConfigureAwait(ConfigureAwaitOptions.ForceYielding | ConfigureAwaitOptions.ContinueOnCapturedContext);
        if (!disposed) All = [.. slots.Select(slot => slot.Take()).OfType<EngineObject>()];
        Done = true;
    }
}
