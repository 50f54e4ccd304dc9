namespace Engine;

/// <summary>
/// One asset of an open package, seen as one type. It is read when somebody first takes it and is the same object
/// from then on, until it is destroyed or nobody uses it any more.
/// </summary>
internal sealed class AssetSlot(Package package, PackagedAsset asset, AssetKind kind)
{
    private readonly Lock gate = new();
    private EngineObject? held;
    private WeakReference<EngineObject>? loose;
    private bool faultIsTold;

    public Package Package => package;

    public AssetKind Kind => kind;

    public PackagedAsset Asset => asset;

    /// <summary>The slot of the same package that was made before this one.</summary>
    public AssetSlot? Older { get; set; }

    /// <summary>The asset if it has been taken before.</summary>
    public EngineObject? Taken
    {
        get
        {
            lock (gate)
            {
                if (held == null) loose?.TryGetTarget(out held);
                return held.Alive() ? held : null;
            }
        }
    }

    /// <summary>Any thread for kinds that allow it.</summary>
    public EngineObject? Take()
    {
        lock (gate)
        {
            if (Taken is { } known) return known;
            held = null;
            try
            {
                Announce(kind.Read(new AssetSource(package, asset, package.Bytes(asset.Entry), Announce)));
            }
            catch (ObjectDisposedException) when (package.IsGone)
            {
                // It was closed meanwhile, for instance by the end of a game.
                held = null;
            }
            catch (Exception e)
            {
                held = null;
                if (!faultIsTold)
                {
                    Log.Error($"{package} holds a damaged {asset.Type} \"{asset.Name}\": {e.Message}");
                    Package.WhenDamaged?.Invoke(package);
                }
                faultIsTold = true;
            }
            return held;
        }
    }

    /// <summary>Reads on a worker what may be read there: the asset itself or, below it, what it refers to.</summary>
    public void Prepare(HashSet<AssetSlot> seen)
    {
        if (!seen.Add(this) || Taken != null) return;
        if (kind.AnyThread) Take();
        else package.Prepare(asset, seen);
    }

    /// <summary>From here on the asset lives only as long as somebody else refers to it.</summary>
    public void Loosen()
    {
        lock (gate)
        {
            if (held == null) return;
            if (loose == null) loose = new WeakReference<EngineObject>(held);
            else loose.SetTarget(held);
            held = null;
        }
    }

    private void Announce(EngineObject? made)
    {
        held = made;
        if (made != null) made.Name = asset.Name;
    }
}
