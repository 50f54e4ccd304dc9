namespace Server.web;

/// <summary>Ways in which a web address fails on purpose, as long as its path holds a text.</summary>
internal sealed class WebFaults
{
    private readonly Lock access = new();
    private readonly List<Fault> faults = [];

    public enum Kind
    {
        Refuse,

        /// <summary>A page that tells of a wrong address.</summary>
        Missing,
        Damage,
        Cut,
        Delay,
    }

    /// <param name="count">How many requests it hits; the rest are answered as usual.</param>
    public void Add(string pathPart, Kind kind, int count = int.MaxValue, TimeSpan delay = default)
    {
        lock (access) faults.Add(new Fault(pathPart, kind, delay) { Left = count });
    }

    public void Clear()
    {
        lock (access) faults.Clear();
    }

    internal (Kind Kind, TimeSpan Delay)? Take(string path)
    {
        lock (access)
        {
            var fault = faults.Find(fault => fault.Left > 0 && path.Contains(fault.PathPart, StringComparison.Ordinal));
            if (fault == null) return null;
            fault.Left--;
            return (fault.Kind, fault.Delay);
        }
    }

    private sealed record Fault(string PathPart, Kind Kind, TimeSpan Delay)
    {
        public int Left { get; set; }
    }
}
